import { embattleType } from '../../../../src/battle/formation/EmbattleConst';
import { EFunOpenLevel } from '../../../../src/common/global/GlobalConst';
import type { ContestIds } from '../../../../src/features/warlords/contest';
import { int64 } from '../../../../src/net/int64';
import type { Payload, SendSchemas } from '../../../../src/net/schema';
import { answerTo, type Refusal } from '../../answers';
import type { Reward } from '../../goodsRules';
import { sendMail } from '../../mail';
import { partOf, type Player } from '../../Player';
import type { Replies } from '../../ServerFeature';
import { partOfWorld, type World } from '../../World';
import { type LineUp, rosterOf, setLineUp } from '../heroes/roster';
import { Evening, type Heralds } from './Evening';
import { bracketPlace, CHAMPION, type Entrant, type Match, type Mode, SELECTION, winsOf } from './Tournament';

/** How far the tournament is while nobody fights. */
export enum EContestStatus {
  none = 0,
  running = 1,
  ended = 2,
  /** For the next one; where several servers meet, for the votes. */
  waiting = 3,
  /** Where several servers meet. */
  far = 4,
}

type Question<Kind extends keyof ContestIds> = Payload<SendSchemas[ContestIds[Kind] & keyof SendSchemas]>;

export interface ContestRules {
  ids: ContestIds;
  mode: Mode;
  /** Who comes, the best first. */
  entrantsOf(world: World, zone: number, start: number): number[];
  /** Who can be among them, where that is easier to tell. */
  candidatesOf?(world: World): readonly number[];
  /** When the next one begins, and when the last one did before the world began; nothing for servers that had none. */
  nextStart(world: World, zone: number): number;
  lastStart(world: World, zone: number): number | undefined;
  /** While none runs; `last` began the last one. */
  statusAt(world: World, zone: number, last: number | undefined): EContestStatus;
  /** What a rank brings, and with what words. */
  rewardsOf(rank: number): Reward[];
  letter: { subject: string; text(rank: number): string };
  /** What each coin becomes in the end. */
  coin: Reward;
}

/** Players from this level on hear of tournaments. */
const LEVEL = EFunOpenLevel.warlords;
const TOP = 4;
const ANNOUNCED = 3;
const PLACES = [1, 2, 3, 4, 5, 6];
const HOUR = 3600;
/** Likes of other people within an hour, for the champion; each place below has a quarter less. */
const LIKES = { hourly: 6, most: 90, less: 0.25 };

enum ENews {
  none,
  /** He doesn't know yet how he did. */
  due,
  /** His client has been told that he doesn't: it will ask. */
  told,
}

/** A tournament that comes again and again, and what it tells the players of each server. */
export class Contest implements Heralds {
  private readonly evenings = partOfWorld(() => new Map<number, { now?: Evening; last?: Evening }>());
  private readonly recordOf = partOf(() => ({ best: 0, news: ENews.none }));

  constructor(private readonly rules: ContestRules) {}

  /** The evening of a server that runs or was the last, and the last that came to its end. */
  private of(world: World, zone: number): { now?: Evening; last?: Evening } {
    const all = this.evenings(world);
    if (!all.has(zone)) {
      const start = this.rules.lastStart(world, zone);
      const evening = start === undefined ? undefined : this.make(world, zone, start);
      all.set(zone, evening ? { now: evening, last: evening } : {});
    }
    return all.get(zone)!;
  }

  protected make(world: World, zone: number, start: number): Evening {
    return new Evening(world, this.rules.mode, () => this.rules.entrantsOf(world, zone, start), start);
  }

  protected nowOf({ world, role }: Player): Evening | undefined {
    return this.of(world, role.zone_id).now;
  }

  /** The last that came to its end. */
  lastOf(world: World, zone: number): Evening | undefined {
    return this.of(world, zone).last;
  }

  /** Who isn't away, and old enough. */
  listeners({ players }: World, zone?: number): Player[] {
    return players.filter(({ role, session }) => session && role.lev >= LEVEL && (zone ?? role.zone_id) === role.zone_id);
  }

  private listenersOf(evening: Evening): Player[] {
    return this.listeners(evening.world).filter((player) => this.nowOf(player) === evening);
  }

  // ---- The evening

  announce(world: World, zone: number): void {
    if (!world.clock.isBehind) for (const player of this.listeners(world, zone)) player.send(this.rules.ids.soon, {});
  }

  begin(world: World, zone: number): void {
    const known = this.of(world, zone);
    known.now?.forgetFights();
    known.now = this.make(world, zone, world.now());
    known.now.begin(this, this.rules.candidatesOf?.(world));
  }

  phaseBegins(evening: Evening): void {
    const isNews = evening.told() > 0 && !evening.phase!.isFight;
    for (const player of this.listenersOf(evening)) {
      this.tell(player);
      if (isNews) this.tellResults(player);
    }
  }

  /** A game is over: whoever looks at the bracket or at his own match sees it. */
  protected tellResults(player: Player): void {
    player.send(this.rules.ids.bracket, this.bracket(player));
    const evening = this.nowOf(player);
    if (evening?.phase && evening.tournament.find(player.id)) player.send(this.rules.ids.match, this.match(player));
  }

  /** How it stands now: phases pass while a line is cut, too. */
  tell(player: Player): void {
    const { status, match, guess } = this.rules.ids;
    const evening = this.nowOf(player);
    player.send(status, this.status(player));
    if (!evening?.phase || player.role.lev < LEVEL) return;
    if (evening.tournament.find(player.id)) player.send(match, this.match(player));
    player.send(guess, this.guess(player));
  }

  sidesChanged(evening: Evening): void {
    for (const player of this.listenersOf(evening)) player.send(this.rules.ids.guessSides, { list: this.guess(player).list });
  }

  won({ world }: Evening, id: number, coin: number): void {
    world.findById(id)?.send(this.rules.ids.coins, { coin });
  }

  ends(evening: Evening): void {
    const { world, tournament, purses } = evening;
    const { letter, coin, rewardsOf, ids } = this.rules;
    const here = world.players.filter((player) => this.nowOf(player) === evening);
    // Also where nobody has played yet.
    for (const known of this.evenings(world).values()) if (known.now === evening) known.last = evening;
    // One that has passed unseen isn't fought to tell of it: no player took part, and whoever wants to see it asks.
    for (const player of here) {
      const rank = tournament.hasBegun && tournament.ids.includes(player.id) ? this.rankOf(player) : 0;
      const record = this.recordOf(player);
      record.news = rank ? ENews.due : ENews.none;
      if (rank) {
        record.best = Math.min(record.best || rank, rank);
        sendMail(player, letter.subject, letter.text(rank), rewardsOf(rank));
      }
      const coins = purses.get(player.id)?.coins;
      if (coins) {
        const goods = [{ base_id: coin.base_id, num: coins * coin.num }];
        sendMail(player, '竞猜金币折算', `本次竞猜剩余金币${coins}枚，已为主公折算，请查收。`, goods);
      }
    }
    const listeners = this.listenersOf(evening);
    for (const player of listeners) {
      this.tell(player);
      if (tournament.hasBegun) this.tellResults(player);
    }
    if (world.clock.isBehind || !listeners.length) return;
    const top_list = tournament.ranks.slice(0, ANNOUNCED).map(({ team }, i) => {
      const { rid: role_id, zone_id, name, lev, looks } = team;
      return { pos: i + 1, role_id, zone_id, name, lev, looks };
    });
    for (const player of listeners) player.send(ids.end, { top_list });
  }

  /** 0 for who wasn't in the last one. */
  private rankOf(player: Player): number {
    const last = this.lastOf(player.world, player.role.zone_id)?.tournament;
    return last?.ids.includes(player.id) ? last.ranks.findIndex(({ id }) => id === player.id) + 1 : 0;
  }

  // ---- What the client is told

  status(player: Player) {
    const { world, role } = player;
    const evening = this.nowOf(player);
    const phase = evening?.phase;
    if (phase) {
      const { stage, round: trial_loop, isFight, game: battle_loop, end } = phase;
      const battle = { battle_status: isFight ? 2 : 1, battle_loop, battle_status_end_time: end };
      return { status: EContestStatus.running, end_time: 0, stage, trial_loop, ...battle };
    }
    return {
      status: this.rules.statusAt(world, role.zone_id, evening?.startsAt),
      end_time: this.rules.nextStart(world, role.zone_id),
      stage: 0,
      trial_loop: 0,
      battle_status: 0,
      battle_loop: 0,
      battle_status_end_time: 0,
    };
  }

  /** The game that is fought can be watched at once; its winner counts when it is over. */
  private sides(evening: Evening, match: Match) {
    const games = evening.gamesOf(match);
    const record_id = int64.from(evening.recordOf(evening.gamesOf(match, true).at(-1)));
    const list = match.sides.map(({ team }, i) => {
      const { rid: role_id, zone_id, name, lev, fc, looks, pos_list, hero_list } = team;
      const win = winsOf(games, i);
      return { role_id, zone_id, name, lev, fc, result: win === match.needed ? 1 : 0, win, looks, pos_list, hero_list };
    });
    return { record_id, list };
  }

  match(player: Player) {
    const evening = this.nowOf(player);
    const step = evening?.phase?.step;
    const match = step === undefined ? undefined : evening!.tournament.matchOf(player.id, step);
    const is_join = evening?.tournament.ids.includes(player.id) ? 1 : 0;
    return { is_join, ...(match ? this.sides(evening!, match) : { record_id: new int64(), list: [] }) };
  }

  guess(player: Player) {
    const evening = this.nowOf(player);
    if (!evening?.phase) return { record_id: new int64(), guess_coin: 0, guess_tar_id: new int64(), list: [] };
    const { betMatch } = evening;
    const { coins, on } = evening.purseOf(player.id);
    const match = betMatch ? this.sides(evening, betMatch) : { record_id: new int64(), list: [] };
    return { guess_coin: coins, guess_tar_id: int64.from(on), ...match };
  }

  /** Whose bracket everybody sees. */
  protected shownTo(player: Player): Evening | undefined {
    return this.nowOf(player);
  }

  /** From the last 32 on; who has gone through stands in the next stage, too. */
  bracket(player: Player) {
    const evening = this.shownTo(player);
    if (!evening) return { list: [] };
    const { tournament } = evening;
    const told = evening.told();
    tournament.fightUntil(told);
    const entryOf = (stage: number, entrant: Entrant, win: number, result: number) => {
      const { rid: id, zone_id, name, lev, looks } = entrant.team;
      const place = bracketPlace(entrant);
      return { stage, ...place, c_group: place.zone, id, zone_id, name, lev, looks, win, result };
    };
    const begun = tournament.steps.flatMap(({ stage, game }, step) =>
      stage > SELECTION && game === 1 && step <= told ? tournament.matchesIn(step).map((match) => ({ stage, match })) : [],
    );
    const list = begun.flatMap(({ stage, match }) => {
      const games = evening.gamesOf(match);
      return match.sides.map((entrant, i) => {
        const win = winsOf(games, i);
        return entryOf(stage, entrant, win, win === match.needed ? 1 : 0);
      });
    });
    const champion = told === tournament.steps.length ? tournament.ranks[0] : undefined;
    return { list: champion ? [...list, entryOf(CHAMPION, champion, 0, 0)] : list };
  }

  top(player: Player) {
    const evening = this.lastOf(player.world, player.role.zone_id);
    const record = this.recordOf(player);
    const isNews = record.news !== ENews.none;
    if (isNews) record.news = ENews.told;
    const best = evening?.tournament.ranks.slice(0, TOP) ?? [];
    const own = best.findIndex(({ id }) => id === player.id);
    return {
      rank: this.rankOf(player),
      max_rank: record.best,
      worship: own < 0 ? 0 : this.likesOf(evening!, own + 1),
      is_recent_record: isNews ? 0 : 1,
      top_list: best.map(({ team: { zone_id, name, looks } }, i) => {
        const is_worship = evening!.likes.get(player.id)?.has(i + 1) ? 1 : 0;
        return { pos: i + 1, zone_id, name, worship: this.likesOf(evening!, i + 1), is_worship, looks };
      }),
    };
  }

  /** Other people like, too. */
  private likesOf({ likes, startsAt, world }: Evening, pos: number): number {
    const hours = Math.floor((world.now() - startsAt) / HOUR);
    const others = Math.min(hours * LIKES.hourly, LIKES.most) * (1 - LIKES.less * (pos - 1));
    return Math.floor(others) + [...likes.values()].filter((places) => places.has(pos)).length;
  }

  games(player: Player, stage: number, id: number) {
    const evening = this.shownTo(player);
    const { steps } = evening?.tournament ?? { steps: [] };
    const step = steps.findIndex((one) => one.stage === stage);
    const match = stage > SELECTION && evening && step >= 0 && step <= evening.told() && evening.tournament.matchOf(id, step);
    if (!match) return { his_list: [] };
    return {
      his_list: evening.gamesOf(match).map((game) => ({
        record_id: int64.from(evening.recordOf(game)),
        role_list: [game.start.attacker, game.start.defender].map(({ rid: role_id, zone_id, name, fc, hero_list }, i) => {
          return { role_id, zone_id, name, fc, result: game.won === i ? 1 : 0, hero_list };
        }),
      })),
    };
  }

  result(player: Player) {
    const record = this.recordOf(player);
    if (record.news === ENews.told) record.news = ENews.none;
    const matches = this.lastOf(player.world, player.role.zone_id)?.tournament.matches ?? [];
    const own = this.rankOf(player) ? matches.filter(({ sides }) => sides.some(({ id }) => id === player.id)) : [];
    const games = own.flatMap(({ games: all, sides }) => all.map(({ won }) => sides[won].id === player.id));
    return { rank: this.rankOf(player), join: games.length, win: games.filter(Boolean).length };
  }

  // ---- What the player does

  bet(player: Player, id: number, num: number) {
    const evening = this.nowOf(player);
    const purse = evening?.phase && evening.purseOf(player.id);
    const refusal = this.betRefusal(player, id, num);
    if (!refusal) Object.assign(purse!, { coins: purse!.coins - num, on: id, stake: num });
    return { ...answerTo(refusal), guess_coin: purse?.coins ?? 0, id: int64.from(id) };
  }

  private betRefusal(player: Player, id: number, num: number): Refusal {
    const evening = this.nowOf(player);
    const phase = evening?.phase;
    if (!phase || phase.isFight || phase.game > 1) return '此阶段不能竞猜';
    if (!evening.betMatch?.sides.some((one) => one.id === id)) return '该玩家不在本轮竞猜中';
    const { coins, on } = evening.purseOf(player.id);
    if (on) return '本轮已经竞猜过了';
    if (num < 1) return '请选择竞猜金币';
    return num > coins ? '竞猜金币不足' : undefined;
  }

  like(player: Player, pos: number) {
    const likes = this.lastOf(player.world, player.role.zone_id)?.likes;
    const liked = likes?.get(player.id) ?? new Set<number>();
    const refusal = !likes || !(pos >= 1 && pos <= TOP) ? '暂无玩家上榜' : liked.has(pos) ? '已经点赞过了' : undefined;
    if (!refusal) likes!.set(player.id, liked.add(pos));
    return { ...answerTo(refusal), pos };
  }

  /** A refused order has moved the figures on the client's page already. */
  order(player: Player, list: LineUp): void {
    const { ids } = this.rules;
    const evening = this.nowOf(player);
    const entrant = evening?.phase && evening.tournament.find(player.id);
    const own = entrant?.team.pos_list ?? [];
    const isSame = list.length === own.length && own.every(({ id }) => list.some((one) => one.id === id));
    const isPlaced = list.every(({ pos }) => PLACES.includes(pos)) && new Set(list.map(({ pos }) => pos)).size === list.length;
    const refusal = !entrant
      ? '当前没有比赛'
      : evening!.phase!.isFight
        ? '战斗阶段无法调整阵容'
        : isSame && isPlaced
          ? ''
          : '站位有误';
    player.send(ids.order, { msg: refusal || '阵容已调整，下一局生效' });
    if (refusal) player.send(ids.match, this.match(player));
    else {
      // Who has left him since still fights here, but not in his own line-up.
      const roster = rosterOf(player);
      const kept = list.filter(({ id }) => roster.find(id));
      if (kept.length) setLineUp(player, embattleType.warlords, kept);
      evening!.place(entrant!, list);
    }
  }

  /** Its answers, by the numbers of the questions. */
  get replies(): Replies {
    const { ids } = this.rules;
    const answers: [id: number, answer: (player: Player, question: never) => void][] = [
      [ids.status, (player) => player.send(ids.status, this.status(player))],
      [ids.match, (player) => player.send(ids.match, this.match(player))],
      [ids.guess, (player) => player.send(ids.guess, this.guess(player))],
      [ids.bracket, (player) => player.send(ids.bracket, this.bracket(player))],
      [ids.bet, (player, { id, num }: Question<'bet'>) => player.send(ids.bet, this.bet(player, id.dataNum, num))],
      [ids.top, (player) => player.send(ids.top, this.top(player))],
      [ids.like, (player, { pos }: Question<'like'>) => player.send(ids.like, this.like(player, pos))],
      [
        ids.games,
        (player, { stage, role_id }: Question<'games'>) => player.send(ids.games, this.games(player, stage, role_id.dataNum)),
      ],
      [ids.result, (player) => player.send(ids.result, this.result(player))],
      [ids.order, (player, { list }: Question<'order'>) => this.order(player, list)],
    ];
    return Object.fromEntries(answers);
  }

  /** When the running phase ends. */
  phaseEnd(player: Player): number | undefined {
    return this.nowOf(player)?.phase?.end;
  }
}
