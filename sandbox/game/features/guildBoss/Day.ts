import { randomFrom } from '../../../../artwork/kit/random';
import { ERoundFightType } from '../../../../src/battle/FightConst';
import { BOSS_DAY, unitOfDay } from '../../../world/guildFoes';
import { dayOf, midnight } from '../../Clock';
import { nameOf, powerOf, profileOf } from '../../people';
import { partOfWorld, type World } from '../../World';
import { usualHurt } from '../guild/boss';
import { guildOf, guildsOf } from '../guild/guilds';

export const LEVEL = 100;
const DAMAGE_PER_POINT = 100;
/** How much stronger or weaker somebody is than usual: with blows, and when he takes points from others. */
const SPREAD = { blow: 0.1, plunder: 0.35 };
/** So many lines everybody may still read. */
const NEWS = 30;
const SHARE = 10_000;

/** What somebody has earned today, and taken from others. */
export interface Points {
  boss: number;
  snatch: number;
}
export interface Plunder {
  isWon: boolean;
  by: number;
  from: number;
  score: number;
  time: number;
}

interface Due {
  time: number;
  run: () => void;
}

export const totalOf = ({ boss, snatch }: Points): number => boss + snatch;

/** The phases of a day as server times; each ends when the next begins. */
export const phasesOn = (now: number) => {
  const zero = midnight(now);
  return {
    challenge: [zero + BOSS_DAY.boss_start_time, zero + BOSS_DAY.boss_end_time + 1],
    plunder: [zero + BOSS_DAY.snatch_start_time, zero + BOSS_DAY.snatch_end_time],
  } as const;
};

/** People stay as strong as they are: each fights once against a boss. */
const usual = new Map<string, number>();
function hurtOf(id: number, unitId: number, world: World): number {
  const key = `${id} ${unitId}`;
  if (!usual.has(key)) usual.set(key, usualHurt(unitId, LEVEL, profileOf(id, world)!, ERoundFightType.guildBoss));
  return usual.get(key)!;
}

/** One day of a server: everybody's points, and what people will still do by themselves. */
export class Day {
  readonly number: number;
  readonly unitId: number;
  readonly points = new Map<number, Points>();
  readonly blows: { id: number; damage: number }[] = [];
  readonly plunders: Plunder[] = [];
  private readonly due: Due[] = [];
  private readonly planned = new Set<number>();
  private readonly random: () => number;

  constructor(
    readonly zone: number,
    private readonly world: World,
    /** Players hear of it. */
    private readonly told: (plunder: Plunder) => void,
  ) {
    this.number = dayOf(world.now());
    this.unitId = unitOfDay(this.number);
    this.random = randomFrom(this.number * 31 + zone);
    const { challenge, plunder } = phasesOn(world.now());
    for (const guild of guildsOf(world).on(zone)) {
      for (const id of guild.members.keys()) {
        if (world.findById(id)) continue;
        this.plan(BOSS_DAY.boss_times, challenge, () => this.strikes(id));
        this.plan(BOSS_DAY.snatch_times, plunder, (time) => this.plundersSomebody(id, time));
      }
    }
    this.sort();
  }

  private plan(times: number, [from, to]: readonly [number, number], run: (time: number) => void): void {
    for (let i = 0; i < times; i++) {
      const time = Math.floor(from + this.random() * (to - from));
      this.due.push({ time, run: () => run(time) });
    }
  }

  private sort(): void {
    this.due.sort((a, b) => a.time - b.time);
  }

  /** Somebody tries the player's defence, too; not before he has come. */
  private expect(player: number): void {
    if (this.planned.has(player)) return;
    this.planned.add(player);
    const [from, to] = phasesOn(this.world.now()).plunder;
    const now = this.world.now();
    if (now < to) this.plan(BOSS_DAY.snatch_times, [Math.max(from, now), to], (time) => this.visits(player, time));
    this.sort();
  }

  /** Does what has happened until now. */
  catchUp(): this {
    for (const { id, role } of this.world.players) if (role.zone_id === this.zone) this.expect(id);
    while (this.due.length && this.due[0].time <= this.world.now()) this.due.shift()!.run();
    return this;
  }

  /** When somebody does something next. */
  get next(): number | undefined {
    return this.due[0]?.time;
  }

  // ---- Points

  pointsOf(id: number): Points {
    if (!this.points.has(id)) this.points.set(id, { boss: 0, snatch: 0 });
    return this.points.get(id)!;
  }

  /** Who has any, the best first. */
  get ranking(): { id: number; score: number }[] {
    const all = [...this.points].map(([id, points]) => ({ id, score: totalOf(points) }));
    return all.filter(({ id, score }) => score > 0 && guildOf(id, this.world)).sort((a, b) => b.score - a.score || a.id - b.id);
  }

  earn(id: number, damage: number): number {
    const score = Math.floor(damage / DAMAGE_PER_POINT);
    this.pointsOf(id).boss += score;
    note(this.blows, { id, damage });
    return score;
  }

  /** A won fight moves a share; what was taken before goes first. */
  plunder(by: number, from: number, isWon: boolean, time: number): number {
    const theirs = this.pointsOf(from);
    const score = isWon ? Math.floor((totalOf(theirs) * BOSS_DAY.snatch_rate) / SHARE) : 0;
    const taken = Math.min(score, theirs.snatch);
    theirs.snatch -= taken;
    theirs.boss -= score - taken;
    this.pointsOf(by).snatch += score;
    const plunder = { isWon, by, from, score, time };
    note(this.plunders, plunder);
    this.told(plunder);
    return score;
  }

  // ---- What people do

  private luck(spread: number): number {
    return 1 - spread + 2 * spread * this.random();
  }

  private strikes(id: number): void {
    const luck = this.luck(SPREAD.blow);
    if (guildOf(id, this.world)) this.earn(id, Math.round(hurtOf(id, this.unitId, this.world) * luck));
  }

  private tries(by: number, from: number, time: number): void {
    const isWon = powerOf(by, this.world) * this.luck(SPREAD.plunder) > powerOf(from, this.world);
    this.plunder(by, from, isWon, time);
  }

  private plundersSomebody(id: number, time: number): void {
    const guild = guildOf(id, this.world);
    const others = this.ranking.filter((one) => guildOf(one.id, this.world) !== guild && !this.world.findById(one.id));
    const target = others[Math.floor(this.random() * others.length)];
    if (guild && target) this.tries(id, target.id, time);
  }

  /** Somebody of another guild who stands near him. */
  private visits(player: number, time: number): void {
    const guild = guildOf(player, this.world);
    const { ranking } = this;
    const place = ranking.findIndex(({ id }) => id === player);
    const near = ranking.slice(Math.max(place - 12, 0), place + 13).filter(({ id }) => guildOf(id, this.world) !== guild);
    const visitor = near[Math.floor(this.random() * near.length)];
    if (guild && place >= 0 && visitor && !this.world.findById(visitor.id)) this.tries(visitor.id, player, time);
  }
}

function note<News>(list: News[], news: News): void {
  list.push(news);
  if (list.length > NEWS) list.shift();
}

const days = partOfWorld(() => new Map<number, Day>());

/** The day that a server has now, as far as it has come. */
export function today(zone: number, world: World, told: (plunder: Plunder) => void): Day {
  let day = days(world).get(zone);
  if (day?.number !== dayOf(world.now())) days(world).set(zone, (day = new Day(zone, world, told)));
  return day!.catchUp();
}

export const calledIn = (world: World, id: number): string => world.findById(id)?.role.name ?? nameOf(id);
