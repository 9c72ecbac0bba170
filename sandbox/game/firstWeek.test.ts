import { expect, it, onTestFinished, vi } from 'vitest';
import { ERecruitType } from '../../src/features/recruit/RecruitConst';
import { fromFrontToBack } from '../world/lineUps';
import { ITEMS } from '../world/items';
import { GROUP } from '../world/items/goods';
import { usualPower } from '../world/roleLevels';
import { NEWCOMERS_ZONE } from '../world/servers';
import { nextHour } from './Clock';
import { campaignOf, quickFightsLeft } from './features/campaign';
import { type Hero, rosterOf } from './features/heroes/roster';
import { SHEETS } from './features/heroes/worth';
import { closedServer, HeadlessClient, type Message } from './HeadlessClient';

/** What a player takes who reads and looks around; a quick one needs half. */
const SECONDS = { lesson: 120, fight: 50, round: 7, growing: 90, tap: 4, draw: 24 };
const EVENING = { hour: 20, minutes: 90 };
const VISITS = { hours: [8, 20], minutes: 15 };
/** So far the guides lead. On the way they have the player raise these heroes so often, by the city that waits then. */
const LESSONS = 5;
const TAUGHT: Readonly<Record<number, readonly [hero: number, taps: number]>> = { 2: [204060, 2], 9: [205040, 1] };
const SLOTS = [1, 2, 3, 4];
/** So much a player does after a defeat before he tries again. */
const TAPS = 3;
/** Who doesn't grow gives up after so many defeats. */
const PATIENCE = 6;

const isDone = (said: Message[]) => said.some(({ data }) => data?.res === 1);

/** A newcomer who plays by requests, without a screen. */
class Newcomer {
  readonly lost: number[] = [];
  won = 0;
  seconds = 0;
  private readonly player;
  private readonly campaign;
  private readonly roster;

  constructor(
    private readonly client: HeadlessClient,
    private readonly grows: boolean,
  ) {
    this.player = client.player;
    this.campaign = campaignOf(this.player);
    this.roster = rosterOf(this.player);
  }

  get stage(): number {
    return this.campaign.stage;
  }

  get power(): number {
    return this.player.role.fc;
  }

  get level(): number {
    return this.player.role.lev;
  }

  private goTo(time: number): void {
    this.player.world.clock.moveTo(time);
    this.client.heard();
  }

  private take(seconds: number): void {
    this.seconds += seconds;
    this.goTo(this.player.world.now() + seconds);
  }

  /** Comes at this hour, and fights on until his time is over or nothing helps. */
  visit(hour: number, minutes: number): void {
    this.goTo(nextHour(this.player.world.now(), [hour]));
    const end = this.seconds + minutes * 60;
    for (this.collect(); this.seconds < end;) {
      if (this.fight()) {
        this.won++;
        this.learn();
        this.collect();
      } else if (this.grows ? !this.grow() : this.lost.length % PATIENCE === 0) return;
    }
  }

  private fight(): boolean {
    const { client, campaign, stage } = this;
    if (campaign.waiting) client.ask(14108, { chapter_id: campaign.waiting });
    const said = client.ask(14102, {});
    const record = said.find(({ id }) => id === 14002);
    expect(record, `the way to city ${campaign.stage} is open`).toBeDefined();
    const lesson = stage <= LESSONS ? SECONDS.lesson : 0;
    this.take(SECONDS.fight + SECONDS.round * Number(record!.data.round) + lesson);
    if (!isDone(said)) this.lost.push(stage);
    return isDone(said);
  }

  /** Challenges the easiest rival in the arena. */
  duel(): boolean {
    const [{ order, id }] = this.client.answer(14201, {}).enemy_list;
    return this.client.ask(14202, { order, id }).find((message) => message.id === 14002)!.data.result === 1;
  }

  private learn(): void {
    const [id, taps] = TAUGHT[this.stage] ?? [];
    const pupil = this.roster.heroes.find(({ base_id }) => base_id === id);
    for (let i = 0; pupil && i < taps!; i++) this.raise(pupil);
  }

  /** The chest, the levy, awards and draws; then the best six take their places. */
  private collect(): void {
    const { client, player, campaign } = this;
    client.ask(14103, {});
    client.ask(30702, { type: 1 });
    for (let id = 1; id <= campaign.stage; id++) client.ask(14104, { id });
    client.ask(17051, { id: 205040, num: 1 });
    if (!this.grows && campaign.stage > LESSONS + 1) return;
    if (player.role.lev > 3 && player.role.gold < 220) client.ask(30402, { type: ERecruitType.famous, times: 1 });
    while ([10, 1].some((times) => isDone(client.ask(30402, { type: ERecruitType.war, times })))) this.take(SECONDS.draw);
    this.lineUp();
  }

  /** Who has more stars gets the place, and all that was spent on the one before him. */
  private lineUp(): void {
    const { client, roster } = this;
    const best = new Map(roster.heroes.toSorted((a, b) => a.fc - b.fc).map((hero) => [hero.base_id, hero]));
    const six = [...best.values()].sort((a, b) => b.star - a.star || b.fc - a.fc).slice(0, 6);
    const places = fromFrontToBack(six.map(({ base_id }) => SHEETS.get(base_id)!));
    client.ask(14010, { type: 1, sign: 0, list: places.map(({ id }, i) => ({ pos: i + 1, id: best.get(id)!.id })) });
    for (const old of roster.heroes.filter((hero) => hero.lev > 5 && !six.includes(hero))) {
      client.ask(20012, { ids: [{ id: old.id }] });
      for (const hero of six) while (hero.lev < old.lev && this.raise(hero));
    }
  }

  private raise({ id }: Hero): boolean {
    return isDone(this.client.ask(20005, { id })) || isDone(this.client.ask(20004, { id }));
  }

  /** After a defeat; false when there is nothing left to grow by. */
  private grow(): boolean {
    this.take(SECONDS.growing);
    let taps = 0;
    for (let gained = 1; taps < TAPS && gained; taps += gained) gained = this.tap() || (this.fightQuickly() ? this.tap() : 0);
    return taps >= 1;
  }

  private fightQuickly(): boolean {
    const { left_free_count, left_buy_count } = quickFightsLeft(this.player);
    return (left_free_count > 0 || left_buy_count > 5) && isDone(this.client.ask(14105, {}));
  }

  /** Better clothes, a breakthrough or five levels for the weakest; less than 1 where the money ends. */
  private tap(): number {
    this.take(SECONDS.tap);
    for (const type of SLOTS) this.client.ask(17053, { type });
    const team = this.roster.lineUp(1).map(({ id }) => this.roster.find(id)!);
    if (team.map((hero) => this.dress(hero)).includes(true)) return 1;
    for (const hero of team.toSorted((a, b) => a.lev - b.lev)) {
      const { lev } = hero;
      if (this.raise(hero)) return (hero.lev - lev) / 5 || 1;
    }
    return 0;
  }

  private dress(hero: Hero): boolean {
    const dressed = SLOTS.map((slot) => {
      const worn = hero.eqm_list.find(({ pos }) => pos === slot)?.base_id ?? 0;
      const better = this.player.storages.bag.find(
        ({ base_id: id }) => ITEMS[id].group === GROUP.equipment && ITEMS[id].type === slot && id > worn,
      );
      return !!better && isDone(this.client.ask(20010, { hero_id: hero.id, item_id: better.id }));
    });
    return dressed.includes(true);
  }
}

/** After his first evening. */
async function begin(grows: boolean): Promise<Newcomer> {
  vi.setSystemTime(new Date(2026, 0, 5, 18));
  const server = await closedServer();
  onTestFinished(() => {
    server.world.clock.stop();
    vi.useRealTimers();
  });
  const newcomer = new Newcomer(new HeadlessClient(server, '主公', NEWCOMERS_ZONE), grows);
  newcomer.visit(EVENING.hour, EVENING.minutes);
  return newcomer;
}

/** Half an hour a day; the cities that he has come to. */
const week = (newcomer: Newcomer): number[] =>
  Array.from({ length: 7 }, () => {
    for (const hour of VISITS.hours) newcomer.visit(hour, VISITS.minutes);
    return newcomer.stage;
  });

it('a diligent newcomer has an evening of fights, loses at times, and always gets on', async () => {
  const newcomer = await begin(true);
  const { won, lost, seconds } = newcomer;
  expect(seconds / 60, 'minutes of the evening').toBeGreaterThan(50);
  expect(won, 'victories').toBeGreaterThan(11);
  expect(won, 'victories').toBeGreaterThan(lost.length);
  expect([8, 9, 10, 11, 12], 'the first city that holds').toContain(lost[0]);
  expect([newcomer.level >= 8, newcomer.duel()], 'the arena is open, and somebody there can be beaten').toEqual([true, true]);

  const days = [newcomer.stage, ...week(newcomer)];
  const standstill = days.findIndex((stage, day) => days[day + 3] === stage);
  expect(standstill, `three days at one city: ${days.join(' ')}`).toBe(-1);
  expect(Math.abs(days.at(-1)! - 33), `city ${days.at(-1)} after a week`).toBeLessThan(8);
  expect(Math.abs(newcomer.power / usualPower(newcomer.level) - 1), 'his power, beside the usual').toBeLessThan(0.2);
});

it('who never upgrades stands still near the end of the first chapter', async () => {
  const newcomer = await begin(false);
  week(newcomer);
  expect([10, 11, 12, 13]).toContain(newcomer.stage);
});
