/*
 * Buys in the bazaar and the shop, and plays the wheel, checking prices and rewards. Prices are
 * read from the labels on screen, never written into the tests, and then compared with the purse
 * shown or with what the sandbox player owns. Amounts are taken just before the step that changes
 * them, so the differences belong to that step.
 */
import { expect, it } from 'vitest';
import { amountOf } from '../../sandbox/game/wealth';
import { useGameClient } from './journey';

const TOWN = 'cityMainUi';
const SHOP = 'shopUi';
const BAZAAR = 'marketUi';
const WHEEL = 'treasureUi';
const REWARD = 'backpackGetAwardTipsUi';
const GOLD = 2;
const EXPLORE = 8;
const RECRUITING = 1000070;
const TRAVEL = 1000160;

const game = useGameClient();
/**
 * Reads the amounts anew at each call, in the order of the ids, so two calls can be compared as
 * arrays.
 */
const owned = (...ids: number[]) => ids.map((id) => amountOf(game.player, id));
const priceOf = async (view: string, place: string) => Number(await game.client.text(view, `${place}_priceLabel`));

it('the bazaar takes the price that it shows', async () => {
  const { client } = game;
  await client.tap(TOWN, 'func6');
  await client.tap(BAZAAR, 'tabBtn2');
  const souls = Number(await client.text(BAZAAR, 'purse'));
  const price = await priceOf(BAZAAR, 'goodsList_1_item2');
  await client.tap(BAZAAR, 'goodsList_1_item2_buyGroup');
  await client.tap('aletNormalUi', 'okBtn');
  await client.waitFor(BAZAAR, 'goodsList_1_item2_stampImg');
  await client.waitFor(BAZAAR, 'purse', ({ text }) => text === String(souls - price));
});

it('ten at once are the day’s share; another shop lays out other goods', async () => {
  const { client } = game;
  await client.tapHouse('func3');
  const [gold, tokens] = owned(GOLD, RECRUITING);
  const price = await priceOf(SHOP, 'goodsList_0_item1');
  await client.tap(SHOP, 'goodsList_0_item1_buyGroup');
  await client.tap('shopBatchBuyUi', 'btn4');
  await client.tap('shopBatchBuyUi', 'okBtn');
  // The purchase is complete once the label shows 10/10; reading the player's gold earlier could
  // catch the old amount.
  await client.waitFor(SHOP, 'goodsList_0_item1_limitLabel', ({ text }) => text.includes('10/10'));
  expect(owned(GOLD, RECRUITING)).toEqual([gold - price * 10, tokens + 10]);
  await client.tap(SHOP, 'tabBtn6');
  // Refreshing is proved by any change of the list's text, so the old text has to be taken first.
  const before = await client.text(SHOP, 'goodsList');
  await client.tap(SHOP, 'refreshBtn');
  await client.waitFor(SHOP, 'goodsList', ({ text }) => text !== before);
});

it('the wheel stops with a reward, and fills a chest with luck', async () => {
  const { client } = game;
  const [points] = owned(EXPLORE);
  await client.tap(TOWN, 'luckyRoulette');
  await client.tap(WHEEL, 'oneBtn');
  await client.waitFor(REWARD);
  expect(owned(EXPLORE)).toEqual([points + 10]);
  await client.goToTown();
  await client.tap(TOWN, 'luckyRoulette');
  // Counted after the spin, so that whatever the wheel gave does not mix with the three from the
  // box.
  const [tickets] = owned(TRAVEL);
  await client.tap(WHEEL, 'box2');
  await client.waitFor(REWARD);
  expect(owned(TRAVEL)).toEqual([tickets + 3]);
});
