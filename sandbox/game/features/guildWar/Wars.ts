import { nextWeekday } from '../../Clock';
import { partOfWorld, type World } from '../../World';
import { type Guild, guildsOf } from '../guild/guilds';
import { strengthOf } from '../guild/members';
import { Boxes } from './Boxes';
import { canPlace, Side, War } from './War';

/** Mondays, Wednesdays and Fridays; on the last of them guilds of all servers meet. */
const WAR_DAYS = [1, 3, 5];
const FRIDAY = 5;
const HOUR = 3600;
const WEEK = 7 * 86_400;
/** The hours at which phases begin, and the seconds since the first of them. */
export const [DAWN, MARCH, BATTLE] = [3, 19, 20];
export const TIMES = { march: (MARCH - DAWN) * HOUR, battle: (BATTLE - DAWN) * HOUR, midnight: (24 - DAWN) * HOUR };
const LEAST_MEMBERS = 5;
/** So many guilds begin the peak war; neighbours in power meet first. */
const PEAK = 8;

/** When this day of the week has last begun. */
const dawnBefore = (now: number, day: number): number => nextWeekday(now - WEEK, day, DAWN);
/** When the last war day has begun. */
export const lastDawn = (now: number): number => Math.max(...WAR_DAYS.map((day) => dawnBefore(now, day)));
/** From the final's battle until the next Monday there can be a champion. */
export const isAfterFinal = (now: number): boolean =>
  now >= dawnBefore(now, FRIDAY) + TIMES.battle && lastDawn(now) === dawnBefore(now, FRIDAY);

/** A guild in the bracket: its quarter, from 1, and what has become of it. */
export interface Entry {
  stage: number;
  quarter: number;
  group: number;
  guild: Guild;
  result: -1 | 0 | 1;
}

/** The wars of the last war day, and the peak war of its week. */
class Wars {
  list: War[] = [];
  dawn = 0;
  /** By servers, then by stages; in order of the quarters. */
  private readonly peaks = new Map<number, War[][]>();
  readonly boxes = new Map<Side, Boxes>();

  constructor(private readonly world: World) {
    const now = world.now();
    const monday = dawnBefore(now, 1);
    for (const day of WAR_DAYS) {
      const dawn = nextWeekday(monday - 1, day, DAWN);
      if (dawn <= now) this.begin(dawn);
      if (dawn + TIMES.battle <= now) for (const war of this.list) war.fight(dawn + TIMES.battle, world);
    }
  }

  /** Guilds find their rivals. */
  begin(dawn: number): void {
    if (this.dawn === dawn) return;
    for (const { roads } of this.list) for (const road of roads) road.forget(this.world);
    this.boxes.clear();
    this.dawn = dawn;
    const day = new Date(dawn * 1000).getDay();
    const strongest = this.guilds();
    const peak = this.beginPeak(WAR_DAYS.indexOf(day), strongest);
    const others = strongest.filter((guild) => !peak.some((war) => war.sideOf(guild)));
    const isCls = isFinalDay(dawn);
    const zones = isCls
      ? [others]
      : [...new Set(others.map(({ zone }) => zone))].map((zone) => others.filter((one) => one.zone === zone));
    this.list = [...peak, ...zones.flatMap((guilds) => this.paired(guilds, isCls))];
  }

  /** Those that can take part, the strongest first. */
  private guilds(): Guild[] {
    const { world } = this;
    const canFight = ({ members }: Guild) => [...members.keys()].filter((id) => canPlace(id, world)).length >= LEAST_MEMBERS;
    const powers = new Map(
      guildsOf(world)
        .list.filter(canFight)
        .map((guild) => [guild, strengthOf(guild, world)]),
    );
    return [...powers].sort((a, b) => b[1] - a[1]).map(([guild]) => guild);
  }

  private side(guild: Guild): Side {
    return new Side(guild, this.dawn, this.world);
  }

  /** Neighbours in power meet. A player's guild always finds a rival. */
  private paired(guilds: readonly Guild[], isCls: boolean): War[] {
    const sides = guilds.map((guild) => this.side(guild));
    if (sides.length % 2)
      sides.splice(
        Math.max(
          sides.findLastIndex(({ hasPlayers }) => !hasPlayers),
          0,
        ),
        1,
      );
    return sides.flatMap((side, i) => (i % 2 ? [] : [new War([side, sides[i + 1]], 0, isCls)]));
  }

  // ---- The peak war

  private beginPeak(stage: number, strongest: readonly Guild[]): War[] {
    if (!stage) {
      this.peaks.clear();
      for (const zone of new Set(strongest.map((guild) => guild.zone))) this.peaks.set(zone, []);
    }
    return [...this.peaks].flatMap(([zone, stages]) => {
      const own = strongest.filter((guild) => guild.zone === zone);
      const guilds = stage ? this.victors(stages[stage - 1]) : own.slice(0, PEAK);
      const isThere = (guild: Guild | undefined): guild is Guild =>
        guild !== undefined && guildsOf(this.world).list.includes(guild);
      const wars = guilds.flatMap((_, i) =>
        i % 2
          ? []
          : [
              new War(
                [guilds[i], guilds[i + 1]].filter(isThere).map((guild) => this.side(guild)),
                stage + 1,
                false,
              ),
            ],
      );
      stages.push(wars);
      return wars;
    });
  }

  private victors(wars: readonly War[] = []): (Guild | undefined)[] {
    return wars.map((war) => war.victorAt(this.world.now())?.guild);
  }

  /** Who has won a war stands in the next stage at once. */
  bracket(zone: number): Entry[] {
    const now = this.world.now();
    const stages = this.peaks.get(zone) ?? [];
    const quarterOf = (guild: Guild) => stages[0].findIndex((war) => war.sideOf(guild)) + 1;
    return stages.flatMap((wars, i) => {
      const fought = wars.flatMap((war) => {
        const victor = war.victorAt(now)?.guild;
        return war.sides.map(({ guild }, place): Entry => {
          const result = victor ? (victor === guild ? 1 : -1) : 0;
          return { stage: i + 1, quarter: quarterOf(guild), group: place + 1, guild, result };
        });
      });
      const next = i + 1 === stages.length && i + 1 < WAR_DAYS.length ? this.victors(wars) : [];
      const waiting = next.flatMap((guild): Entry[] =>
        guild ? [{ stage: i + 2, quarter: quarterOf(guild), group: 1, guild, result: 0 }] : [],
      );
      return [...fought, ...waiting];
    });
  }

  champion(zone: number): Guild | undefined {
    return this.peaks.get(zone)?.[2]?.[0]?.victorAt(this.world.now())?.guild;
  }

  isFinal(war: War): boolean {
    return war.stage === WAR_DAYS.length;
  }

  // ---- The day

  warOf(guild: Guild | undefined): War | undefined {
    return guild && this.list.find((war) => war.sideOf(guild));
  }

  muster(): void {
    for (const war of this.list) if (war.hasPlayers) for (const side of war.sides) side.muster();
  }
}

export const isFinalDay = (time: number): boolean => new Date(time * 1000).getDay() === FRIDAY;
export const isWarDay = (time: number): boolean => WAR_DAYS.includes(new Date(time * 1000).getDay());

/** They are made up when somebody first asks: most worlds never hear of them. */
const holder = partOfWorld(() => ({ wars: undefined as Wars | undefined }));
export const warsOf = (world: World): Wars => (holder(world).wars ??= new Wars(world));
export const knownWars = (world: World): Wars | undefined => holder(world).wars;
export type { Wars };
