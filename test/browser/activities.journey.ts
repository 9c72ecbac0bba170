import { expect, it } from 'vitest';
import { lettersOf } from '../../sandbox/game/mail';
import { give } from '../../sandbox/game/wealth';
import { PropsConst } from '../../src/player/items/PropsConst';
import { useGameClient } from './journey';

const TOWN = 'cityMainUi';
const ACTIVITIES = 'desenoActivityUi';
const LEVY = 'taxesLevyUi';
const MARKET = 'cycleExchangeShopUi';
const PURCHASE = 'cycleExchangeShopBatchBuyUi';
const QUESTION = 'aletNormalUi';
const PACKS = 'limitedTimeGiftUi';
const FUNDS = 'overFlowFundsUi';
const REWARD = 'backpackGetAwardTipsUi';

const RACE = 3;

const game = useGameClient();

async function takeReward(): Promise<void> {
  await game.client.tap(REWARD, 'img2');
  await game.client.waitUntilClosed(REWARD);
}

it('tokens buy goods until the market has none left', async () => {
  const { client } = game;
  await client.tap(TOWN, 'LimitedTimeActivities');
  await client.tap(ACTIVITIES, 'tabList_3_tabBtn');
  await client.tap(ACTIVITIES, 'goBtn');
  await client.waitFor(MARKET, 'shopList_2');
  await client.drag(MARKET, 'content', 0, -150);
  await client.tap(MARKET, 'shopList_2_item1_buyGroup');
  await client.tap(PURCHASE, 'btn4');
  await client.tap(PURCHASE, 'okBtn');
  await takeReward();
  await client.waitFor(MARKET, 'roleAssetLab', ({ text }) => text === '70');
  await client.waitFor(MARKET, 'shopList_2_item1_stampImg');
});

it('one more levy reaches a target, and what waits when the race ends comes by mail', async () => {
  const { client, player } = game;
  await client.tap(TOWN, 'LimitedTimeActivities');
  await client.tap(ACTIVITIES, 'tabList_1_tabBtn');
  await client.tap(ACTIVITIES, 'list_1_goBtn');
  await client.tap(LEVY, 'tier1_levyBtn');
  await client.tap(LEVY, 'closeBtn');
  await client.tap(ACTIVITIES, 'list_1_gainBtn');
  await takeReward();
  player.world.features.words.get('活动')!(player, RACE, 0);
  await client.waitFor(ACTIVITIES, 'timeLab', ({ text }) => text.endsWith('活动已结束'));
  const letters = lettersOf(player).map(({ subject }) => subject);
  expect(letters.slice(-2)).toEqual(['税金征收目标奖励', '税金征收排行奖励']);
});

it('a new level offers its pack, and one tap leads there', async () => {
  const { client, player } = game;
  give(player, [{ base_id: PropsConst.BASE_ID_EXP, num: 900_000 }]);
  // The new level is shown for some seconds, then the question follows.
  await client.tap(QUESTION, 'okBtn');
  await client.waitFor(PACKS, 'buyBtn', ({ text }) => text === '328元');
  await client.tap(PACKS, 'buyBtn');
  await takeReward();
  await client.waitFor(PACKS, 'buyBtn', ({ text }) => text === '已购买');
});

it('a fund gives today’s reward, then that of the day that was missed', async () => {
  const { client } = game;
  await client.tap(TOWN, 'premiumFund');
  for (const day of ['当前累计：3天', '补领第2天']) {
    await client.waitFor(FUNDS, 'dayLab', ({ text }) => text === day);
    await client.tap(FUNDS, 'getBtn');
    await takeReward();
  }
  await client.waitFor(FUNDS, 'getBtn', ({ text }) => text === '已领取');
});
