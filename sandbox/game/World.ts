/** One player's role and everything that belongs to it. Features add their own part. */
export interface Player {
  id: number;
  account: string;
  name: string;
  sex: number;
  level: number;
  vipLevel: number;
  createdAt: number;
}

const now = () => Math.floor(Date.now() / 1000);

const FIRST_ROLE_ID = 1_000_001;
const OPENED_BEFORE = 6 * 86_400;

/** Everything that the server remembers; gone when it stops. */
export class World {
  readonly openedAt = now() - OPENED_BEFORE;
  private readonly players = new Map<string, Player>();

  now(): number {
    return now();
  }

  find(account: string): Player | undefined {
    return this.players.get(account);
  }

  create(account: string, name: string, sex: number): Player {
    const player: Player = { id: FIRST_ROLE_ID + this.players.size, account, name, sex, level: 1, vipLevel: 0, createdAt: now() };
    this.players.set(account, player);
    return player;
  }
}
