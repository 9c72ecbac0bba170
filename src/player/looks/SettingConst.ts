/** What a look of a player is; its value is an id, a level for `vip`. */
export enum lookType {
  head = 1,
  headBorder = 2,
  figure = 3,
  title = 4,
  /** The office level, 0 for none. */
  vip = 5,
  /** Behind the player's lines in the chat. */
  bubble = 6,
}

export const SettingConst = { lookType } as const;
