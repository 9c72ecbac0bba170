import type { ServerData } from '../../src/platform/ServerList';
import { NEWCOMERS_ZONE } from '../world/servers';
import { Clock, dayOf, midnight, nextHour } from './Clock';
import { Player } from './Player';
import type { RoleStart } from './RoleState';
import type { Features } from './ServerFeature';

const FIRST_ROLE_ID = 1_000_001;
/** Days since the servers opened when the world begins. */
const OPENED_BEFORE = { newcomers: 0, veterans: 6 };
const LEVEL = { newcomers: 30, veterans: 108 };

/** Everything that the server remembers; gone when it stops. */
export class World {
  readonly clock: Clock;
  readonly startedAt: number;
  readonly players: Player[] = [];

  constructor(
    readonly features: Features,
    start?: number,
  ) {
    this.clock = new Clock(start);
    this.startedAt = this.now();
    this.clock.repeat(
      (now) => nextHour(now, [0]),
      () => {
        for (const player of this.players) for (const { dayBegins } of features.list) dayBegins?.(player);
      },
    );
    for (const { start } of features.list) start?.(this);
  }

  now(): number {
    return this.clock.now();
  }

  /** Everybody hears the time first: what has happened meanwhile is read by it. */
  moveTo(time: number): void {
    this.clock.moveTo(time);
    for (const { session } of this.players) session?.send(10010, { now: this.now() });
  }

  /** The level that everybody on a server together has reached. */
  levelOf(zoneId: number): number {
    return zoneId === NEWCOMERS_ZONE ? LEVEL.newcomers : LEVEL.veterans;
  }

  /** The midnight before a server opened. */
  openedAt(zoneId: number): number {
    return midnight(this.startedAt, -(zoneId === NEWCOMERS_ZONE ? OPENED_BEFORE.newcomers : OPENED_BEFORE.veterans));
  }

  /** Days of a server, counted from 1. */
  dayOn(zoneId: number, time = this.now()): number {
    return dayOf(time) - dayOf(this.openedAt(zoneId)) + 1;
  }

  /** An account has a role on each server that it plays on. */
  find(account: string, zoneId: number): Player | undefined {
    return this.players.find((player) => player.account === account && player.role.zone_id === zoneId);
  }

  findById(id: number): Player | undefined {
    return this.players.find((player) => player.id === id);
  }

  /** As server lists tell them: by role id, or an empty list. */
  rolesOn(zoneId: number, account: string): ServerData['roles'] {
    const own = this.players.filter((player) => player.role.zone_id === zoneId && player.account === account);
    if (!own.length) return [];
    return Object.fromEntries(own.map(({ id, role, lastSeen }) => [id, { lv: role.lev, login_time: lastSeen }]));
  }

  create(start: Omit<RoleStart, 'id'>): Player {
    const player = new Player({ ...start, id: FIRST_ROLE_ID + this.players.length }, this);
    this.players.push(player);
    for (const { begins } of this.features.list) begins?.(player);
    return player;
  }
}

/** What a feature knows of the whole world: `const rooms = partOfWorld(() => new Rooms())`, then `rooms(world)`. */
export function partOfWorld<Part>(create: (world: World) => Part): (world: World) => Part {
  const parts = new WeakMap<World, Part>();
  return (world) => {
    if (!parts.has(world)) parts.set(world, create(world));
    return parts.get(world)!;
  };
}
