import { embattleType } from '../../../../src/battle/formation/EmbattleConst';
import { randomFrom } from '../../../../artwork/kit/random';
import type { LineUp } from '../heroes/roster';
import { lengthOf } from '../fights/records';
import { asNow, storedFights } from '../fights/stored';
import { type Profile, profileOf } from '../../people';
import type { World } from '../../World';
import { type Entrant, type Game, type Match, type Mode, type Step, Tournament, winnerOf } from './Tournament';

/** Seconds before the first game of a match, before its others, and at least for each. */
const TIME = { bets: 60, pause: 30, fight: 60 };
/** No evening lasts longer. */
const LONGEST = 6000;

/** Coins at the beginning of each match, and what a right bet brings. */
const COINS = 100;
const GAIN = 1.5;

/** One step of the evening: first everybody gets ready, then it is fought. */
interface Phase {
  step: number;
  isFight: boolean;
  end: number;
}

/** What somebody has to bet, and on whom he has. */
interface Purse {
  coins: number;
  on: number;
  stake: number;
}

/** What happens outside when something has happened here. */
export interface Heralds {
  phaseBegins(evening: Evening): void;
  /** Between two games somebody has changed his places. */
  sidesChanged(evening: Evening): void;
  /** Somebody has won so many coins. */
  won(evening: Evening, id: number, coins: number): void;
  ends(evening: Evening): void;
}

/** An evening from the first round to the champion, on the server's clock. */
export class Evening {
  readonly tournament: Tournament;
  readonly purses = new Map<number, Purse>();
  /** The match on which everybody bets. */
  betMatch: Match | undefined;
  /** Who has liked which of the best. */
  readonly likes = new Map<number, Set<number>>();
  private current: Phase | undefined;
  private readonly stored: number[] = [];

  constructor(
    readonly world: World,
    mode: Mode,
    idsOf: () => readonly number[],
    readonly startsAt: number,
  ) {
    const teamOf = (id: number): Profile => {
      const team = profileOf(id, world, embattleType.warlords)!;
      return asNow(team.pos_list.length ? team : profileOf(id, world)!);
    };
    this.tournament = new Tournament(mode, idsOf, startsAt, teamOf, (id) => world.findById(id) !== undefined);
  }

  /**
   * Runs by itself to its end. One that nobody has seen is over at once: it is fought when somebody asks. Who comes may
   * not be known before other fights: then `candidates` says who can.
   */
  begin(heralds: Heralds, candidates = this.tournament.ids): void {
    const { clock } = this.world;
    // They come as they are now.
    const players = candidates.filter((id) => this.world.findById(id) && this.tournament.find(id));
    if (players.length || !clock.isPast(this.startsAt + LONGEST)) this.enter(0, false, heralds);
    else heralds.ends(this);
  }

  /** Everybody knows who will meet; nothing has begun. */
  expect(): this {
    this.current = { step: 0, isFight: false, end: this.startsAt };
    return this;
  }

  get phase(): (Phase & Step) | undefined {
    return this.current && { ...this.current, ...this.tournament.steps[this.current.step] };
  }

  /** Steps whose results everybody may know; with `watched`, also that of the fight that is shown. */
  told(watched = false): number {
    if (!this.current) return this.tournament.steps.length;
    return this.current.step + (watched && this.current.isFight ? 1 : 0);
  }

  gamesOf({ games, first }: Match, watched = false): readonly Game[] {
    const told = this.told(watched);
    this.tournament.fightUntil(told);
    return games.slice(0, Math.max(told - first, 0));
  }

  /** Where a game can be seen again. */
  recordOf(game: Game | undefined): number {
    if (!game) return 0;
    if (!game.recordId) this.stored.push((game.recordId = storedFights(this.world).store(game.start, true)));
    return game.recordId;
  }

  /** Another evening begins. */
  forgetFights(): void {
    for (const id of this.stored.splice(0)) storedFights(this.world).drop(id);
  }

  /** From the next game on. */
  place(entrant: Entrant, pos_list: LineUp): void {
    entrant.team = { ...entrant.team, pos_list: [...pos_list] };
  }

  purseOf(id: number): Purse {
    if (!this.purses.has(id)) this.purses.set(id, { coins: COINS, on: 0, stake: 0 });
    return this.purses.get(id)!;
  }

  private enter(step: number, isFight: boolean, heralds: Heralds): void {
    const { clock } = this.world;
    const isFirst = this.tournament.steps[step].game === 1;
    const end = clock.now() + (isFight ? this.fightTime(step) : isFirst ? TIME.bets : TIME.pause);
    this.current = { step, isFight, end };
    if (!isFight && isFirst) this.openBets(step);
    clock.at(end, () => this.leave(step, isFight, heralds));
    if (clock.isPast(end)) return;
    heralds.phaseBegins(this);
    if (!isFight && !isFirst && this.rearrange(step)) heralds.sidesChanged(this);
  }

  /** Whatever players watch comes to its end. */
  private fightTime(step: number): number {
    const { tournament, world, betMatch } = this;
    const isWatched = (match: Match) => match === betMatch || match.sides.some(({ id }) => world.findById(id));
    tournament.fightUntil(step + 1);
    const games = tournament
      .matchesIn(step)
      .flatMap((match) => (isWatched(match) ? (match.games[step - match.first] ?? []) : []));
    return Math.max(TIME.fight, ...games.map(({ start }) => lengthOf(start)));
  }

  private leave(step: number, isFight: boolean, heralds: Heralds): void {
    if (!isFight) {
      this.enter(step, true, heralds);
      return;
    }
    const next = this.tournament.next(step);
    this.settle(heralds);
    if (next !== undefined) {
      this.enter(next, false, heralds);
      return;
    }
    this.current = undefined;
    heralds.ends(this);
  }

  // ---- Bets

  /** On the pair nearest in power; nobody who is here could lose on purpose. */
  private openBets(step: number): void {
    const isHere = ({ id }: Entrant) => Boolean(this.world.findById(id)?.session);
    const distance = ({ sides: [one, other] }: Match) => Math.abs(one.team.fc - other.team.fc);
    const [nearest] = this.tournament
      .matchesIn(step)
      .filter(({ sides }) => !sides.some(isHere))
      .sort((a, b) => distance(a) - distance(b));
    this.betMatch = nearest;
    for (const purse of this.purses.values()) Object.assign(purse, { coins: Math.max(purse.coins, COINS), on: 0, stake: 0 });
  }

  private settle(heralds: Heralds): void {
    const winner = this.betMatch && winnerOf(this.betMatch);
    if (!winner) return;
    for (const [id, purse] of this.purses) {
      const won = purse.on === winner.id ? Math.ceil(purse.stake * GAIN) : 0;
      purse.stake = 0;
      purse.coins += won;
      if (won) heralds.won(this, id, won);
    }
  }

  /** Whoever has lost the last game tries it in another order. */
  private rearrange(step: number): boolean {
    const match = this.betMatch;
    if (!match || winnerOf(match)) return false;
    const loser = match.sides[1 - match.games.at(-1)!.won];
    const places = loser.team.pos_list;
    if (places.length < 2 || this.world.findById(loser.id)) return false;
    const first = Math.floor(randomFrom(this.startsAt + step)() * places.length);
    const second = (first + 1) % places.length;
    const other = new Map([
      [first, places[second].pos],
      [second, places[first].pos],
    ]);
    this.place(
      loser,
      places.map(({ pos, id }, i) => ({ pos: other.get(i) ?? pos, id })),
    );
    return true;
  }
}
