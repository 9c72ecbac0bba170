import type { friendRelationType } from '../../src/social/friends/FriendConst';
import type { ServerData } from '../../src/platform/ServerList';
import { newRole, type RoleStart, type RoleState } from './RoleState';
import { Storages } from './Storages';
import { TaxState } from './TaxState';
import { TownState } from './TownState';
import { VipState } from './VipState';

/** One player's role and everything that belongs to it. Features add their own part. */
export class Player {
  readonly id: number;
  readonly account: string;
  readonly role: RoleState;
  readonly storages = new Storages();
  readonly town = new TownState();
  readonly taxes = new TaxState();
  readonly vip = new VipState();
  /** Friends and blacklisted players by their ids. */
  readonly relations = new Map<number, friendRelationType>();
  lastLogin: number;

  constructor(
    start: RoleStart,
    readonly createdAt: number,
  ) {
    this.lastLogin = createdAt;
    this.id = start.id;
    this.account = start.account;
    this.role = newRole(start);
  }
}

const now = () => Math.floor(Date.now() / 1000);

const FIRST_ROLE_ID = 1_000_001;
const OPENED_BEFORE = 6 * 86_400;

/** Everything that the server remembers; gone when it stops. */
export class World {
  readonly openedAt = now() - OPENED_BEFORE;
  private readonly players: Player[] = [];

  now(): number {
    return now();
  }

  /** An account has a role on each server that it plays on. */
  find(account: string, zoneId: number): Player | undefined {
    return this.players.find((player) => player.account === account && player.role.zone_id === zoneId);
  }

  findById(id: number): Player | undefined {
    return this.players.find((player) => player.id === id);
  }

  hasName(name: string): boolean {
    return this.players.some(({ role }) => role.name === name);
  }

  /** As server lists tell them: by role id, or an empty list. */
  rolesOn(zoneId: number): ServerData['roles'] {
    const here = this.players.filter(({ role }) => role.zone_id === zoneId);
    if (!here.length) return [];
    return Object.fromEntries(here.map(({ id, role, lastLogin }) => [id, { lv: role.lev, login_time: lastLogin }]));
  }

  create(start: Omit<RoleStart, 'id'>): Player {
    const player = new Player({ ...start, id: FIRST_ROLE_ID + this.players.length }, now());
    this.players.push(player);
    return player;
  }
}
