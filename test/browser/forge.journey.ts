/*
 * Makes one sword and one silk bag at the smith's, by taps, and checks the result in the server's
 * own count of items. Level and coins are set first, and the popup is awaited before each count,
 * so that the server has already answered.
 */
import { expect, it } from 'vitest';
import { amountOf, setRole } from '../../sandbox/game/wealth';
import { useGameClient } from './journey';

const FORGE = 'combSystemUi';
const PICKER = 'combSilkChoiceUi';
const POPUP = 'backpackGetAwardTipsUi';
const [SWORD, BETTER_SWORD, SEWN] = [5001010, 5002010, 9060010];

const game = useGameClient();

it('the smith makes a sword of three, and a silk bag of three others', async () => {
  const { client, player } = game;
  await game.setLevel(90);
  setRole(player, { coin: 20_000_000 });
  const swords = amountOf(player, SWORD);
  await client.tap('cityMainUi', 'func8');
  await client.waitFor(FORGE, 'tabList_2');
  // The number is lowered to 1 tap by tap, so that exactly three swords are used up: with 5
  // before, 2 remain.
  while (Number(await client.text(FORGE, 'numtxt')) > 1) await client.tap(FORGE, 'btn2');
  await client.tap(FORGE, 'CombEquipUi_combBtn');
  await client.waitFor(POPUP);
  expect([amountOf(player, SWORD), amountOf(player, BETTER_SWORD)]).toEqual([swords - 3, 1]);
  // The function runs inside the page and cannot see this file's constants, so the window's name
  // is passed in.
  await client.page.evaluate((forge) => window.client!.closeOthers(forge), FORGE);

  await client.tap(FORGE, 'tabList_2');
  await client.tap(FORGE, 'CombSilkUi_material0');
  for (const i of [0, 1, 2]) await client.tap(PICKER, `goodsList_${i}`);
  await client.tap(PICKER, 'okBtn');
  await client.waitUntilClosed(PICKER);
  await client.tap(FORGE, 'CombSilkUi_combBtn');
  await client.waitFor(POPUP);
  expect(amountOf(player, SEWN)).toBe(1);
});
