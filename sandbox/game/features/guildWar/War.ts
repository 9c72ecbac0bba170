import { randomFrom } from '../../../../artwork/kit/random';
import { EGuildWarTeamType, LEAST_LEVEL, ROADS } from '../../../../src/features/guildWar/GuildWarConst';
import { type Profile, profileOf, powerOf } from '../../people';
import type { World } from '../../World';
import { asNow } from '../fights/stored';
import type { Guild } from '../guild/guilds';
import { strengthOf } from '../guild/members';
import { rosterOf } from '../heroes/roster';
import { FIGHT_TIME, Road } from './battle';

/** Wars that no player fights in last so long. */
const USUAL_LENGTH = 10 * FIGHT_TIME;
/** The columns have met before the gates open: soon the first fight is decided, and then one every minute. */
const FIRST_BLOWS = ROADS.map((_, i) => 10 - FIGHT_TIME + (i * FIGHT_TIME) / ROADS.length);
/** How far luck changes what power says. */
const LUCK = 0.3;
/** People place their teams from morning to evening. */
const DAYTIME = 15 * 3600;

const isAble = ({ lev }: { lev: number }) => lev >= LEAST_LEVEL;

/** Whether somebody can place a team: people have one line-up, players choose among all their heroes. */
export function canPlace(id: number, world: World): boolean {
  const player = world.findById(id);
  return player ? rosterOf(player).heroes.some(isAble) : profileOf(id, world)!.hero_list.every(isAble);
}

/** Somebody's team on its road. */
export interface Team {
  owner: number;
  type: EGuildWarTeamType;
  road: number;
  /** When it is placed. */
  from: number;
  /** How it goes into the battle; nothing while it can still change. */
  mustered?: Profile;
}

export const teamOf = ({ owner, type, mustered }: Team, world: World): Profile => mustered ?? profileOf(owner, world, type)!;

const fcOf = (team: Team, world: World) => (world.findById(team.owner) ? teamOf(team, world).fc : powerOf(team.owner, world));

/** A guild in a war, and its teams. */
export class Side {
  teams: Team[] = [];
  /** Members who place no team today. */
  private readonly resting = new Set<number>();

  constructor(
    readonly guild: Guild,
    private readonly dawn: number,
    private readonly world: World,
  ) {
    this.gather();
    this.spread();
  }

  get hasPlayers(): boolean {
    return [...this.guild.members.keys()].some((id) => this.world.findById(id));
  }

  /** Who joins brings a team, who leaves takes his along. */
  gather(): void {
    const { guild, world } = this;
    this.teams = this.teams.filter(({ owner }) => guild.members.has(owner));
    for (const owner of guild.members.keys()) {
      if (world.findById(owner) || this.resting.has(owner) || this.teams.some((team) => team.owner === owner)) continue;
      if (!canPlace(owner, world)) continue;
      const random = randomFrom(owner + this.dawn);
      this.teams.push({
        owner,
        type: EGuildWarTeamType.duiwu1,
        road: ROADS[Math.floor(random() * ROADS.length)],
        from: this.dawn + Math.floor(random() * DAYTIME),
      });
    }
  }

  /** Where no player leads, the roads get about equal power around what players have chosen. */
  spread(): void {
    const { guild, world } = this;
    // Nobody is left in a guild that has ended.
    if (!guild.members.size || world.findById(guild.leader)) return;
    const isPlayers = ({ owner }: Team) => world.findById(owner) !== undefined;
    const power = new Map<number, number>(ROADS.map((road) => [road, 0]));
    const put = (team: Team) => power.set(team.road, power.get(team.road)! + fcOf(team, world));
    this.teams.filter(isPlayers).forEach(put);
    const others = this.teams.filter((team) => !isPlayers(team)).sort((a, b) => fcOf(b, world) - fcOf(a, world));
    for (const team of others) {
      team.road = [...power].sort((a, b) => a[1] - b[1])[0][0];
      put(team);
    }
  }

  /** For each of the rivals' teams the one comes that is nearest in power; who is left rests. */
  match(rivals: readonly Team[]): void {
    const { world } = this;
    const left = [...this.teams];
    for (const rival of rivals) {
      const distance = (team: Team) => Math.abs(fcOf(team, world) - fcOf(rival, world));
      const nearest = left.reduce((best, team) => (distance(team) < distance(best) ? team : best));
      left.splice(left.indexOf(nearest), 1);
    }
    for (const { owner } of left) this.resting.add(owner);
    this.teams = this.teams.filter((team) => !left.includes(team));
    this.spread();
  }

  /** From now on nothing that happens to heroes changes the battle. */
  muster(): void {
    this.gather();
    this.spread();
    for (const team of this.teams) team.mustered = asNow(teamOf(team, this.world));
  }

  /** Those that are there by now. */
  placed(road?: number): Team[] {
    const now = this.world.now();
    return this.teams.filter((team) => team.from <= now && (road === undefined || team.road === road));
  }
}

/** Two guilds meet; one alone goes on without a fight. */
export class War {
  /** Where players look on. */
  roads: readonly Road[] = [];
  /** As they stand on the roads: players see their guild on the left. */
  opponents: readonly Side[] = [];
  end = Infinity;
  private victor: Side | undefined;

  constructor(
    readonly sides: readonly Side[],
    /** Of the peak war; 0 for all others. */
    readonly stage: number,
    readonly isCls: boolean,
  ) {
    const [few, many] = sides.toSorted((a, b) => a.teams.length - b.teams.length);
    many?.match(few.teams);
  }

  get hasPlayers(): boolean {
    return this.sides.some((side) => side.hasPlayers);
  }

  sideOf(guild: Guild): Side | undefined {
    return this.sides.find((side) => side.guild === guild);
  }

  rivalOf(side: Side): Side | undefined {
    return this.sides.find((other) => other !== side);
  }

  /** All is decided now, and told until `end`. */
  fight(begin: number, world: World): void {
    if (Number.isFinite(this.end)) return;
    this.opponents = this.sides.toSorted((a, b) => Number(b.hasPlayers) - Number(a.hasPlayers));
    const [one, other] = this.opponents;
    this.end = begin;
    this.victor = one;
    if (!other) return;
    const [ours, theirs] = [strengthOf(one.guild, world), strengthOf(other.guild, world)];
    const seed = begin + one.guild.id;
    if (!this.hasPlayers) {
      this.end = begin + USUAL_LENGTH;
      if (ours * (1 + (randomFrom(seed)() - 0.5) * LUCK) < theirs) this.victor = other;
      return;
    }
    const on = (side: Side, road: number) => side.teams.flatMap((team) => (team.road === road ? [teamOf(team, world)] : []));
    this.roads = ROADS.map(
      (road, i) => new Road([on(one, road), on(other, road)], ours < theirs ? 0 : 1, seed + road, begin + FIRST_BLOWS[i], world),
    );
    this.end = Math.max(...this.roads.map(({ end }) => end));
    if (this.roads.filter((road) => road.at(this.end).loser === 0).length > 1) this.victor = other;
  }

  isOver(now: number): boolean {
    return now >= this.end;
  }

  /** Nobody before the last road is decided. */
  victorAt(now: number): Side | undefined {
    return this.isOver(now) ? this.victor : undefined;
  }
}
