import type { ServerData } from '../../src/platform/ServerList';
import { Clock, nextHour } from './Clock';
import { Player } from './Player';
import type { RoleStart } from './RoleState';
import type { ServerFeature } from './ServerFeature';

const FIRST_ROLE_ID = 1_000_001;
const OPENED_BEFORE = 6 * 86_400;

/** Everything that the server remembers; gone when it stops. */
export class World {
  readonly clock = new Clock();
  readonly openedAt = this.now() - OPENED_BEFORE;
  readonly players: Player[] = [];

  constructor(readonly features: readonly ServerFeature[] = []) {
    this.clock.repeat(
      (now) => nextHour(now, [0]),
      () => {
        for (const player of this.players) for (const { dayBegins } of features) dayBegins?.(player);
      },
    );
    for (const { start } of features) start?.(this);
  }

  now(): number {
    return this.clock.now();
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
    const player = new Player({ ...start, id: FIRST_ROLE_ID + this.players.length }, this);
    this.players.push(player);
    return player;
  }
}
