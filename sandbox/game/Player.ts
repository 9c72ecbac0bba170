import { randomFrom } from '../../artwork/kit/random';
import type { Payload, RecvSchemas } from '../../src/net/schema';
import { NEWCOMERS_ZONE } from '../world/servers';
import type { DeedKind } from '../world/deeds';
import { Deeds } from './Deeds';
import { Outbox } from './Outbox';
import { newRole, type RoleStart, type RoleState } from './RoleState';
import type { Session } from './Session';
import { Storages } from './Storages';
import type { World } from './World';

/** One player's role and everything that belongs to it, whether he is here or not. Features keep their own part: `partOf`. */
export class Player {
  readonly id: number;
  readonly account: string;
  readonly createdAt: number;
  /** When he last came or went. */
  lastSeen: number;
  /** In all visits that are over. */
  secondsOnline = 0;
  readonly role: RoleState;
  readonly storages: Storages;
  readonly deeds: Deeds;
  /** Where he plays; nothing while he is away. */
  session: Session | undefined;
  /** The ids of all messages that his client has ever sent. */
  readonly asked = new Set<number>();
  readonly outbox = new Outbox(() => (this.session?.isInGame ? this.session : undefined));
  private readonly dice = new Map<string, () => number>();

  constructor(
    start: RoleStart,
    readonly world: World,
  ) {
    this.createdAt = this.lastSeen = world.now();
    this.id = start.id;
    this.account = start.account;
    this.role = newRole(start);
    this.storages = new Storages(this.isNewcomer);
    this.deeds = new Deeds(this.isNewcomer);
  }

  /** He began with almost nothing, and is led by the hand. */
  get isNewcomer(): boolean {
    return this.role.zone_id === NEWCOMERS_ZONE;
  }

  /**
   * Tells his client, after everything that the request has changed. Each message goes out once, as it was last sent; those
   * with one id that speak of different things say so by a number, `about`.
   */
  send<Id extends keyof RecvSchemas>(id: Id, data: Payload<RecvSchemas[Id]>, about?: number): void {
    this.outbox.answer(id, data, about);
  }

  /** He has done something so many times, or reached a value. */
  did(kind: DeedKind, value = 1): void {
    this.deeds.report(kind, value, this.world.now());
    for (const { deed } of this.world.features.list) deed?.(this, kind, value);
  }

  /** A number from 0 up to 1. Each purpose has a row of its own, the same in every run. */
  chance(purpose: string): number {
    let roll = this.dice.get(purpose);
    if (!roll) {
      const seed = [...purpose].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) | 0, this.id);
      this.dice.set(purpose, (roll = randomFrom(seed)));
    }
    return roll();
  }

  pick<T>(purpose: string, list: readonly T[]): T {
    return list[Math.floor(this.chance(purpose) * list.length)];
  }
}

/**
 * A feature's own part of what is known of a player: `const levies = partOf(() => new TaxState())`, then `levies(player)`.
 * With `dayOf` or `weekOf` it begins anew each day or week.
 */
export function partOf<Part>(create: (player: Player) => Part, periodOf?: (time: number) => number): (player: Player) => Part {
  const parts = new WeakMap<Player, { period: number | undefined; part: Part }>();
  return (player) => {
    const period = periodOf?.(player.world.now());
    let known = parts.get(player);
    if (!known || known.period !== period) parts.set(player, (known = { period, part: create(player) }));
    return known.part;
  };
}
