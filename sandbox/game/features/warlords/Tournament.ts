import { randomFrom } from '../../../../artwork/kit/random';
import type { ERoundFightType } from '../../../../src/battle/FightConst';
import { sceneFor } from '../../../world/fightScenes';
import type { Profile } from '../../people';
import { aftermath, type FightStart, seedFrom } from '../fights/records';

/** The selection, and the champion behind the last match. */
export const SELECTION = 1;
export const CHAMPION = 7;
const FIRST_STAGE = 2;
const FINAL = 6;
/** So many are left after the selection, in groups of so many. */
const QUALIFIED = 32;
const GROUP = 8;
const GAMES = 3;

/** Somebody as he came: what he fights with stays the same to the end, but for the places of his heroes. */
export interface Entrant {
  id: number;
  team: Profile;
  /** Won in the selection. */
  wins: number;
  /** The last stage that he has reached. */
  stage: number;
  /** Among the last 32, from the first group's first match to the last one's last. */
  place: number;
}

/** A game that was fought, and the place of who has won it in the match. */
export interface Game {
  start: FightStart;
  won: number;
  /** Once somebody wants to see it again. */
  recordId?: number;
}

export interface Match {
  sides: readonly [Entrant, Entrant];
  games: Game[];
  /** The step of its first game. */
  first: number;
  /** Victories that decide it. */
  needed: number;
}

/** What is fought at the same time: a round of the selection, or one game of each match of a stage. */
export interface Step {
  stage: number;
  /** Of the selection. */
  round: number;
  game: number;
  /** Counts rounds of the selection and stages alike. */
  heat: number;
}

/** How a tournament differs from others. */
export interface Mode {
  type: ERoundFightType;
  /** Whoever has dealt more damage wins a game that doesn't end. */
  isCounted?: boolean;
  /** Rounds of the selection; without any, 32 come. */
  rounds: number;
  /** Puts the last 32 into their places. */
  draw(qualified: readonly Entrant[], random: () => number): readonly Entrant[];
}

export function shuffled<T>(list: readonly T[], random: () => number): T[] {
  const left = [...list];
  return list.map(() => left.splice(Math.floor(random() * left.length), 1)[0]);
}

const inPairs = (list: readonly Entrant[]): (readonly [Entrant, Entrant])[] =>
  list.flatMap((one, i) => (i % 2 ? [] : [[one, list[i + 1]] as const]));

export const winsOf = (games: readonly Game[], side: number): number => games.filter(({ won }) => won === side).length;
export const winnerOf = ({ games, sides, needed }: Match): Entrant | undefined =>
  sides.find((_, side) => winsOf(games, side) === needed);

/** Who meets whom, and who wins. Whatever nobody asks for isn't fought. */
export class Tournament {
  readonly steps: readonly Step[];
  private known: readonly number[] | undefined;
  private made: Entrant[] | undefined;
  private readonly heats: Match[][] = [];
  private fought = 0;
  private ranked: Entrant[] | undefined;
  private readonly random: () => number;

  /** Who comes is asked when somebody needs it, and `teamOf` once for everybody. */
  constructor(
    private readonly mode: Mode,
    private readonly idsOf: () => readonly number[],
    readonly startsAt: number,
    private readonly teamOf: (id: number) => Profile,
    private readonly isPlayer: (id: number) => boolean,
  ) {
    this.random = randomFrom(startsAt);
    const { rounds } = mode;
    const selection = Array.from({ length: rounds }, (_, i) => ({ stage: SELECTION, round: i + 1, game: 1, heat: i }));
    const stages = Array.from({ length: (FINAL - SELECTION) * GAMES }, (_, i) => {
      const stage = FIRST_STAGE + Math.floor(i / GAMES);
      return { stage, round: 0, game: (i % GAMES) + 1, heat: rounds + stage - FIRST_STAGE };
    });
    this.steps = [...selection, ...stages];
  }

  get ids(): readonly number[] {
    return (this.known ??= this.idsOf());
  }

  get entrants(): readonly Entrant[] {
    return (this.made ??= this.ids.map((id) => ({ id, team: this.teamOf(id), wins: 0, stage: SELECTION, place: 0 })));
  }

  find(id: number): Entrant | undefined {
    return this.ids.includes(id) ? this.entrants.find((one) => one.id === id) : undefined;
  }

  /** Who meets in a step. */
  matchesIn(step: number): readonly Match[] {
    const { heat, game } = this.steps[step];
    const first = step - game + 1;
    this.fightUntil(first);
    return (this.heats[heat] ??= this.pairsFor(this.steps[first], first));
  }

  matchOf(id: number, step: number): Match | undefined {
    return this.ids.includes(id) ? this.matchesIn(step).find(({ sides }) => sides.some((one) => one.id === id)) : undefined;
  }

  get hasBegun(): boolean {
    return this.fought > 0;
  }

  /** All steps before this one. */
  fightUntil(step: number): void {
    while (this.fought < step) {
      const matches = this.matchesIn(this.fought++);
      for (const match of matches) if (!winnerOf(match)) this.fight(match);
    }
  }

  /** The step that follows; games that no match needs are left out. */
  next(step: number): number | undefined {
    this.fightUntil(step + 1);
    const isIdle = this.steps[step + 1]?.game === GAMES && this.matchesIn(step).every(winnerOf);
    const next = step + (isIdle ? 2 : 1);
    return next < this.steps.length ? next : undefined;
  }

  /** The best first: by how far they came, by victories in the selection, by power. */
  get ranks(): readonly Entrant[] {
    this.fightUntil(this.steps.length);
    return (this.ranked ??= [...this.entrants].sort((a, b) => b.stage - a.stage || b.wins - a.wins || b.team.fc - a.team.fc));
  }

  /** Whatever has happened: operators try out what follows from a rank. */
  give(id: number, rank: number): void {
    const winner = this.find(id) ?? { id, team: this.teamOf(id), wins: 0, stage: SELECTION, place: 0 };
    const others = this.ranks.filter((one) => one.id !== id);
    this.ranked = [...others.slice(0, rank - 1), winner, ...others.slice(rank - 1)];
  }

  /** All matches that have begun. */
  get matches(): readonly Match[] {
    return this.heats.flat();
  }

  private pairsFor({ stage, round }: Step, first: number): Match[] {
    const pairs = inPairs(stage === SELECTION ? this.rivals(round) : this.left(stage));
    const needed = stage === SELECTION ? 1 : 2;
    return pairs.map(([a, b]) => ({
      sides: this.isPlayer(b.id) && !this.isPlayer(a.id) ? [b, a] : [a, b],
      games: [],
      first,
      needed,
    }));
  }

  /** Who has won equally often meets. */
  private rivals(round: number): Entrant[] {
    return Array.from({ length: round }, (_, wins) =>
      shuffled(
        this.entrants.filter((one) => one.wins === wins),
        this.random,
      ),
    ).flat();
  }

  /** By their places, which bring winners of neighbouring matches together. */
  private left(stage: number): Entrant[] {
    if (stage === FIRST_STAGE) {
      const best = [...this.entrants].sort((a, b) => b.wins - a.wins || b.team.fc - a.team.fc).slice(0, QUALIFIED);
      this.mode.draw(best, this.random).forEach((one, place) => (one.place = place));
      for (const one of best) one.stage = FIRST_STAGE;
    }
    return this.entrants.filter((one) => one.stage === stage).sort((a, b) => a.place - b.place);
  }

  private fight(match: Match): void {
    const [{ team: attacker }, { team: defender }] = match.sides;
    const seed = seedFrom(this.random());
    const scene = sceneFor(seed);
    const { type, isCounted } = this.mode;
    const start: FightStart = { type, isCounted, scene, attacker, defender, seed, startTime: this.startsAt };
    match.games.push({ start, won: aftermath(start).isWon ? 0 : 1 });
    const winner = winnerOf(match);
    if (!winner) return;
    if (this.steps[match.first].stage === SELECTION) winner.wins++;
    else winner.stage = this.steps[match.first].stage + 1;
  }
}

/** Where in the bracket somebody stands, all counted from 1: his group, his first match there, and his side in it. */
export const bracketPlace = ({ place }: Entrant) => ({
  zone: Math.floor(place / GROUP) + 1,
  zone_s: Math.floor((place % GROUP) / 2) + 1,
  group: (place % 2) + 1,
});
