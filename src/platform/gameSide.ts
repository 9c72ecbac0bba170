/** What of the player's role the login and the platforms tell others. */
interface KnownRole {
  name: string;
  lev: number;
  vip_lev: number;
  zone_id: number;
}

/** What the login asks of the game, which arrives after it and fills this in. */
export const gameSide = {
  /** Nothing until the player has entered the game. */
  role: (): KnownRole | undefined => undefined,
  showNoticeIcon: (_isShown: boolean): void => {},
  /** An announcement for the town; without a text there is none. */
  announce: (_title?: string, _text?: string): void => {},
};
