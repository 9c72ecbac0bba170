// The client's features know each other: they load in the order of this file.
import '../../../src/features/activities/feature';
import { expect, it } from 'vitest';
import { randomFrom } from '../../../artwork/kit/random';
import { activityIds, activityStatus } from '../../../src/features/activities/DesenoActivityConst';
import { KNOT_TABS, MOON_TABS, SPRING_TABS } from '../../../src/features/activities/festivals/festivalTabs';
import { keeperOf } from '../../../src/features/activities/festivals/FestivalModel';
import { MidAutumnActivityModel } from '../../../src/features/activities/festivals/MidAutumnActivityModel';
import { PropitiousActivityModel } from '../../../src/features/activities/festivals/PropitiousActivityModel';
import { SwingGiftModel } from '../../../src/features/activities/festivals/SwingGiftModel';
import { ETaskState } from '../../../src/player/goals/Goal';
import { useServer } from '../../../test/server';
import { EDeed } from '../../world/deeds';
import { FESTIVAL_TASKS, LEAST_A_DAY, OFFERED } from '../../world/festivals';
import { HeadlessClient } from '../HeadlessClient';
import { lettersOf } from '../mail';
import { amountOf } from '../wealth';
import { recharge } from './recharge';

const server = await useServer();
const { world } = server;
const { activity_id1201, activity_id2601, activity_id2701 } = activityIds;
const { open } = activityStatus;

const say = ({ player }: HeadlessClient, festival: number) => world.features.words.get('节日')!(player, festival);
const nextDay = () => world.clock.moveTo(new Date(world.now() * 1000).setHours(24, 0, 1, 0) / 1000);
const running = (client: HeadlessClient): number[] =>
  client.answer(19002, {}).activity_list.flatMap(({ activity_id, status }) => (status === open ? [activity_id] : []));

type Item = { base_id: number; quantity: number };
interface Due {
  status: number;
  items: Item[];
  claim(): { res: number };
}

/** All that festivals give for deeds and payments, as the server tells it. */
function rewards(client: HeadlessClient): Due[] {
  const rows = <Row extends { status: number; items?: Item[] }>(list: Row[], claim: (row: Row) => { res: number }): Due[] =>
    list.map((row) => ({ status: row.status, items: row.items ?? [], claim: () => claim(row) }));
  const days = client.answer(19150, {});
  const tasks = [...FESTIVAL_TASKS.values()].flat();
  return [
    ...rows(client.answer(19155, {}).list, ({ id }) => client.answer(19156, { id })).map((due, i) => {
      const { id } = client.answer(19155, {}).list[i];
      const [base_id, quantity] = tasks.find((task) => task.id === id)!.reward;
      return { ...due, items: [{ base_id, quantity }] };
    }),
    ...rows(client.answer(19145, {}).list, ({ day }) => client.answer(19146, { day })),
    ...rows(client.answer(19140, {}).list, ({ id }) => client.answer(19141, { id })),
    ...rows(client.answer(19081, {}).list, ({ id }) => client.answer(19082, { id })),
    ...rows(client.answer(19040, { activity_id: activity_id1201 }).acc_list, ({ money }) =>
      client.answer(19042, { activity_id: activity_id1201, money }),
    ),
    ...rows(days.list, ({ day }) => client.answer(19151, { day })),
    ...rows(days.tar_list, ({ day }) => client.answer(19152, { day })),
  ];
}

const sumOf = (goods: readonly Item[]): Record<number, number> => {
  const sums: Record<number, number> = {};
  for (const { base_id, quantity } of goods) sums[base_id] = (sums[base_id] ?? 0) + quantity;
  return sums;
};

/** Of these only one may be open. */
const EXCLUSIVE = [
  [801, 802],
  [1001, 1002, 1003, 1004],
  [1602, 1603],
  [1901, 1902],
  [2001, 2002],
];
const WINDOWS = [
  { model: new SwingGiftModel(), tabs: SPRING_TABS },
  { model: new MidAutumnActivityModel(), tabs: MOON_TABS },
  { model: new PropitiousActivityModel(), tabs: KNOT_TABS },
];

it('for two rounds of three festivals all that is reached is paid once, and each town button leads somewhere', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  const random = randomFrom(11);
  const products = Object.values(OFFERED).flat();
  const kinds = [...new Set([...FESTIVAL_TASKS.values()].flat().map(({ counts }) => counts))];
  const stars = [6, 7, 8, 9, 10].flatMap((star) => [EDeed.raised + star, EDeed.newHeroRaised + star]);
  say(client, 1);
  for (let day = 0; day < 42; day++) {
    const there = running(client);
    for (const row of EXCLUSIVE) expect(there.filter((id) => row.includes(id)).length).toBeLessThan(2);
    for (const { model, tabs } of WINDOWS) {
      const isShown = there.some((id) => keeperOf(id) === model);
      expect(!isShown || tabs.some(({ activities }) => activities.some((id) => there.includes(id)))).toBe(true);
    }

    const isBusy = random() < 0.8;
    for (let i = 0; isBusy && i < 12; i++) player.did(kinds[Math.floor(random() * kinds.length)], 1 + Math.floor(random() * 4));
    if (random() < 0.4) player.did(stars[Math.floor(random() * stars.length)]);
    if (random() < 0.5) recharge(player, products[Math.floor(random() * products.length)].charge_id);
    for (const due of rewards(client)) {
      if (random() < 0.6) continue;
      expect([due.claim().res, due.claim().res]).toEqual([due.status === ETaskState.finish ? 1 : 0, 0]);
    }

    const left = rewards(client).filter(({ status }) => status === ETaskState.finish);
    const before = [...lettersOf(player)];
    nextDay();
    const letters = lettersOf(player).filter((letter) => !before.includes(letter) && letter.subject.startsWith('节日'));
    const isLast = day % 7 === 6;
    const sent = sumOf(letters.flatMap(({ goods }) => goods.map(({ base_id, num }) => ({ base_id, quantity: num }))));
    expect([day, sent]).toEqual([day, isLast ? sumOf(left.flatMap(({ items }) => items)) : {}]);
  }
});

it('who stays away is not paid for the days he missed', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  say(client, 1);
  nextDay();
  for (const { day, status } of client.answer(19145, {}).list) if (status === 1) client.answer(19146, { day });
  Object.assign(player, { session: undefined, lastSeen: world.now() });
  for (let day = 0; day < 7; day++) nextDay();
  expect(lettersOf(player).filter(({ subject }) => subject === '节日签到奖励')).toEqual([]);
});

it('what is sold goes up to its limit, and payments count towards both ladders', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  const heard = (id: number) => client.heard().findLast((message) => message.id === id)?.data;
  say(client, 2);
  const [pack] = client.answer(19076, { activity_id: activity_id2601 }).list;
  const { base_id, quantity } = pack.items[1];
  const before = amountOf(player, base_id);
  for (let i = 0; i < pack.limit; i++) recharge(player, pack.charge_id);
  expect(heard(19077)).toMatchObject({ res: 1, charge_id: pack.charge_id, buy_times: pack.limit });
  // Beyond it a payment brings gold alone.
  recharge(player, pack.charge_id);
  expect(amountOf(player, base_id) - before).toBe(pack.limit * quantity);

  const ladder = () => client.answer(19150, {});
  expect([ladder().day, ladder().is_charge]).toEqual([1, 1]);
  nextDay();
  const cheap = OFFERED[activity_id2701][2].charge_id;
  for (let yuan = 0; yuan < LEAST_A_DAY; yuan += 30) {
    expect([ladder().day, ladder().is_charge]).toEqual([1, 0]);
    recharge(player, cheap);
  }
  expect([ladder().day, ladder().is_charge]).toEqual([2, 1]);
});
