/*
 * Plays the office through the client and checks the sandbox player's figures beside what the
 * screen says. The journey calls heroes twice for tokens, then has one hero of the roster offered
 * a substitute and accepts it. Labels are waited for along the way, because the screen follows the
 * server with a delay.
 */
import { expect, it, vi } from 'vitest';
import { rosterOf } from '../../sandbox/game/features/heroes/roster';
import { amountOf, give } from '../../sandbox/game/wealth';
import { useGameClient } from './journey';

const TOWN = 'cityMainUi';
const OFFICE = 'generalOfficeSystemUi';
const REWARD = 'backpackGetAwardTipsUi';
const TOKEN = 1000120;
const EXCHANGE_JADE = 1000130;

const game = useGameClient();

it('heroes are called from the fire, and once more; one goes and another takes its place', async () => {
  const { client, player } = game;
  give(player, [{ base_id: EXCHANGE_JADE, num: 100 }]);
  const tokens = amountOf(player, TOKEN);
  await client.tap(TOWN, 'func1');
  await client.tap(OFFICE, 'item1_realmGroup');
  await client.tap(OFFICE, 'zhaohuanBtn');
  await client.tap(REWARD, 'rightBtn');
  await client.waitFor(OFFICE, 'tokenLabel', ({ text }) => text === String(tokens - 2));
  await client.tap(REWARD, 'leftBtn');

  await client.tap(OFFICE, 'itemGroup2');
  await client.tap(OFFICE, 'goodsList_0_item1');
  await client.tap(OFFICE, 'zhihuanBtn');
  const hero = await vi.waitUntil(() => rosterOf(player).heroes.find(({ replace_status }) => replace_status), 10_000);
  // Copied before the swap is confirmed: the same roster object is read again at the end, and must
  // then have another id and the proposed name at the old level.
  const { base_id, lev } = hero;
  const { text: proposed } = await client.waitFor(OFFICE, 'rightItem_nameLabel', ({ text }) => text !== '');
  await client.tap(OFFICE, 'rightItem_baocunBtn');
  await client.waitFor(OFFICE, 'leftItem_nameLabel', ({ text }) => text === proposed);
  expect([hero.base_id === base_id, hero.name, hero.lev]).toEqual([false, proposed, lev]);
});
