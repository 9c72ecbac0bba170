import { expect, it } from 'vitest';
import { useServer } from '../../../test/server';
import { type GuardTable, mainGuardData } from '../../../src/features/idle/hangupTables';
import { PropsConst } from '../../../src/player/items/PropsConst';
import { contentOf } from '../../world/tables';
import { rewardsOf } from '../goodsRules';
import { HeadlessClient } from '../HeadlessClient';
import { goldFor } from '../RoleState';
import { amountOf, setRole } from '../wealth';
import { campaignOf } from './campaign';
import { cityProfile } from './campaign/cities';
import { newHero, rosterOf, setLineUp } from './heroes/roster';

const server = await useServer();

const { stageData } = contentOf(mainGuardData) as GuardTable;
const HOUR = 3600;

it('the chest fills by itself up to its limit, and pays each minute once', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  const row = stageData[58];
  const before = amountOf(player, PropsConst.BASE_ID_HERO_EXP);
  const said = client.ask(14103, {});
  expect(said.map(({ id }) => id).slice(-2)).toEqual([14103, 14106]);
  expect(said.at(-1)!.data).toMatchObject({ res: 3 * HOUR, type: 1 });
  expect(amountOf(player, PropsConst.BASE_ID_HERO_EXP) - before).toBe(180 * row.pm_hero_exp);
  expect(client.ask(14103, {})).toEqual([{ id: 14103, data: expect.objectContaining({ res: 0 }) as unknown }]);
  server.world.clock.moveTo(server.world.now() + 40 * HOUR);
  client.heard();
  // Eight hours, and one for each VIP level.
  expect(client.ask(14103, {}).find(({ id }) => id === 14106)!.data).toMatchObject({ res: (8 + player.role.vip_lev) * HOUR });
});

it('cities fall one after another; after a chapter the next one is opened first', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  const campaign = campaignOf(player);
  const roster = rosterOf(player);
  const strong = [205010, 105010, 405020, 305010, 205040, 405010].map((base_id, i) =>
    Object.assign(newHero(900 + i, { base_id, star: 10, stage: 6, lev: 250 })),
  );
  roster.heroes.push(...strong);
  setLineUp(
    player,
    1,
    strong.map(({ id }, i) => ({ pos: i + 1, id })),
  );
  client.heard();
  const ids: number[] = [];
  for (const stage of [58, 59, 60]) {
    const said = client.ask(14102, {});
    ids.push(...said.map(({ id }) => id).filter((id) => id === 17021 || id >= 14000));
    expect(campaign.hasBeaten(stage)).toBe(true);
  }
  expect(ids.slice(-4)).toEqual([17021, 14102, 14107, 14002]);
  expect(client.answer(14102, {})).toMatchObject({ res: 2, msg: '请先开启下一章' });
  expect(client.answer(14108, { chapter_id: 8 })).toMatchObject({ res: 0 });
  expect(client.answer(14108, { chapter_id: 7 })).toMatchObject({ res: 1, next_id: 61 });
  expect(client.answer(14104, { id: 60 })).toMatchObject({ res: 1 });
  expect(client.answer(14104, { id: 60 })).toMatchObject({ res: 0, msg: '奖励已领取' });
  expect(client.answer(14104, { id: 65 })).toMatchObject({ res: 0 });
});

it('quick fights are free, then bought, then over, until the day ends', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  setRole(player, { gold: 1000, travel: 21_990 });
  const { lev } = player.role;
  const spent = () => 1000 + goldFor(lev, player.role.lev) - player.role.gold;
  const shown = rewardsOf(stageData[58].show_reward).map(({ base_id }) => ({ base_id, had: amountOf(player, base_id) }));
  const answers = Array.from({ length: 12 }, () => client.ask(14105, {}).find(({ id }) => id === 14105)!.data as { res: number });
  expect(answers.map(({ res }) => res)).toEqual([...Array<number>(11).fill(1), 0]);
  expect(shown.filter(({ base_id, had }) => amountOf(player, base_id) === had)).toEqual([]);
  expect([spent(), player.role.travel]).toEqual([20 * 36, 22_000]);
  server.world.clock.moveTo(server.world.now() + 24 * HOUR);
  expect(client.heard().filter(({ id }) => id === 14101)).toMatchObject([{ data: { left_free_count: 3, left_buy_count: 8 } }]);
});

it('each city is stronger than the one before, and the veteran meets his match two chapters on', () => {
  const powers = Array.from({ length: 200 }, (_, i) => cityProfile(i + 1).fc);
  expect(powers).toEqual([...powers].sort((a, b) => a - b));
  const client = new HeadlessClient(server);
  const wins = (stage: number) => {
    Object.assign(campaignOf(client.player), { stage, waiting: 0 });
    return (client.ask(14102, {}).find(({ id }) => id === 14102)!.data as { res: number }).res === 1;
  };
  const winsAt = (stage: number) => Array.from({ length: 10 }, () => wins(stage)).filter(Boolean).length;
  expect(winsAt(58)).toBeGreaterThan(7);
  expect(winsAt(74)).toBeLessThan(3);
});
