import { randomFrom } from '../../../../artwork/kit/random';
import { ERoundFightType } from '../../../../src/battle/FightConst';
import { sceneFor } from '../../../world/fightScenes';
import type { Profile } from '../../people';
import type { World } from '../../World';
import { aftermath, type FightStart, type Lives, seedFrom } from '../fights/records';
import { storedFights } from '../fights/stored';

/** Seconds that the world is told of each fight: it can be watched to its end meanwhile. */
export const FIGHT_TIME = 180;
/** A team that wins fights once more. */
const MOST_FIGHTS = 2;

type SideIndex = 0 | 1;
type Pair<T> = readonly [T, T];

/** A team as it fights, with the wounds that it has brought along. */
interface Contender {
  team: Profile;
  lives?: Lives;
  fights: number;
}

/** The strongest fight first. */
export const inOrder = <Team extends Pick<Profile, 'fc'>>(teams: readonly Team[]): Team[] =>
  teams.toSorted((a, b) => b.fc - a.fc);

/** One fight, and who waited behind the two. */
export interface Bout {
  pair: Pair<Profile>;
  waiting: Pair<readonly Profile[]>;
  /** Where it is stored. */
  record: number;
  winner: SideIndex;
}

/** How a road stands at a time. */
export interface RoadState {
  left: Pair<number>;
  fought: readonly Bout[];
  running: Bout | undefined;
  waiting: Pair<readonly Profile[]>;
  loser: SideIndex | undefined;
}

/** The fight for a road: it is decided at once, and told in time. */
export class Road {
  readonly bouts: Bout[] = [];
  readonly total: Pair<number>;
  private readonly loser: SideIndex;
  /** Teams that still stood before each fight, and after the last. */
  private readonly standing: Pair<number>[] = [];

  constructor(
    teams: Pair<readonly Profile[]>,
    /** Where nobody stands it has lost. */
    weaker: SideIndex,
    seed: number,
    private readonly begin: number,
    world: World,
  ) {
    const random = randomFrom(seed);
    this.total = [teams[0].length, teams[1].length];
    const queueOf = (list: readonly Profile[]): Contender[] => inOrder(list).map((team) => ({ team, fights: 0 }));
    const queues: Pair<Contender[]> = [queueOf(teams[0]), queueOf(teams[1])];
    const note = () => this.standing.push([queues[0].length, queues[1].length]);
    note();
    while (queues[0].length && queues[1].length) {
      const [one, other] = [queues[0].shift()!, queues[1].shift()!];
      const start = startOf(one, other, seedFrom(random()), begin + this.bouts.length * FIGHT_TIME);
      const { isWon, attacker, defender } = aftermath(start);
      const winner: SideIndex = isWon ? 0 : 1;
      const waiting: Pair<Profile[]> = [queues[0].map(({ team }) => team), queues[1].map(({ team }) => team)];
      this.bouts.push({ pair: [one.team, other.team], waiting, record: storedFights(world).store(start, true), winner });
      const again = isWon ? { ...one, lives: attacker } : { ...other, lives: defender };
      if (++again.fights < MOST_FIGHTS) queues[winner].push(again);
      note();
    }
    const last = this.bouts.at(-1);
    const isEmpty = [!queues[0].length, !queues[1].length];
    this.loser = !isEmpty[0] ? 1 : !isEmpty[1] ? 0 : last ? ((1 - last.winner) as SideIndex) : weaker;
  }

  get end(): number {
    return this.begin + this.bouts.length * FIGHT_TIME;
  }

  /** When its fights are decided. */
  get decisions(): number[] {
    return this.bouts.map((_, i) => this.begin + (i + 1) * FIGHT_TIME);
  }

  at(time: number): RoadState {
    const over = Math.min(Math.max(Math.floor((time - this.begin) / FIGHT_TIME), 0), this.bouts.length);
    const running = this.bouts[over];
    return {
      left: this.standing[over],
      fought: this.bouts.slice(0, over),
      running,
      waiting: running?.waiting ?? [[], []],
      loser: time >= this.end ? this.loser : undefined,
    };
  }

  /** Nobody will look at its fights any more. */
  forget(world: World): void {
    for (const { record } of this.bouts) storedFights(world).drop(record);
  }
}

const startOf = (one: Contender, other: Contender, seed: number, startTime: number): FightStart => ({
  type: ERoundFightType.guildWar,
  scene: sceneFor(seed),
  attacker: one.team,
  defender: other.team,
  seed,
  startTime,
  isCounted: true,
  lives: { ...(one.lives && { attacker: one.lives }), ...(other.lives && { defender: other.lives }) },
});
