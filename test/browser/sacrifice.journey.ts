/*
 * Gives up heroes and then seals at the altar, comparing the amounts promised in the confirming
 * window with what arrives. Both journeys pick the pieces, note the promised text before agreeing,
 * and then check the popup or the sandbox player. The counter label is awaited between steps, so a
 * tap is not sent before the last choice has registered.
 */
import { expect, it } from 'vitest';
import { rosterOf } from '../../sandbox/game/features/heroes/roster';
import { useGameClient } from './journey';

const ALTAR = 'resolveSystemUi';
const POPUP = 'backpackGetAwardTipsUi';

const game = useGameClient();

async function openAltar(): Promise<void> {
  const { client } = game;
  await client.tapHouse('func4');
}

it('heroes are given up at the temple, and what was spent on them comes back', async () => {
  const { client, player } = game;
  const before = rosterOf(player).heroes.length;
  await openAltar();
  await client.tap(ALTAR, 'btn1');
  await client.waitFor(ALTAR, 'choiceNumLabel', ({ text }) => text.endsWith('8/8'));
  // Tapping a chosen hero takes him out again: 8 become 7, which is why the roster shrinks by 7
  // below.
  await client.tap(ALTAR, 'goodsList_0_item2');
  await client.waitFor(ALTAR, 'choiceNumLabel', ({ text }) => text.endsWith('7/8'));
  await client.tap(ALTAR, 'btn2');
  const promised = await client.text('heroResolveRewardUi', 'goodsList');
  await client.tap('heroResolveRewardUi', 'okBtn');
  await client.waitFor(POPUP, 'goodsGroup', ({ text }) => promised.split(' ').every((amount) => text.includes(amount)));
  expect(rosterOf(player).heroes.length).toBe(before - 7);
});

it('seals become souls there, from the level on that opens them', async () => {
  const { client, player } = game;
  await game.setLevel(75);
  const souls = player.role.ware_soul;
  await openAltar();
  await client.tap(ALTAR, 'tabList_1_tabBtn');
  // Places 0 and 1 are chosen, then the second tap on 0 undoes it, which leaves 1/8.
  for (const place of [0, 1, 0]) await client.tap(ALTAR, `SealResolveUi_goodsList_${place}_item`);
  await client.waitFor(ALTAR, 'SealResolveUi_choiceNumLabel', ({ text }) => text.endsWith('1/8'));
  await client.tap(ALTAR, 'SealResolveUi_btn2');
  const promised = await client.text('sealResolveRewardUi', 'goodsList');
  await client.tap('sealResolveRewardUi', 'okBtn');
  // The first place is empty: the reward comes all the same.
  await client.waitFor(POPUP, 'goodsGroup', ({ text }) => text.includes(promised));
  // The list must hold a bare number here; any other text would become NaN and fail.
  expect(player.role.ware_soul - souls).toBe(Number(promised));
});
