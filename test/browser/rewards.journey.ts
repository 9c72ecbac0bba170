/*
 * Gives the player an item directly in the sandbox and checks that the client pops it up and opens
 * its description on a tap.
 */
import { expect, it } from 'vitest';
import { give } from '../../sandbox/game/wealth';
import { useGameClient } from './journey';

const POPUP = 1;
const WHETSTONE = 63;

const game = useGameClient();

it('what the server gives is shown, and told about on a tap', async () => {
  const { client, player } = game;
  give(player, [{ base_id: WHETSTONE, num: 12_000 }], POPUP);
  const popup = 'backpackGetAwardTipsUi';
  // 万 is ten thousand, so 12,000 pieces read as 1.2万.
  await client.waitFor(popup, 'goodsGroup', ({ text }) => text.includes('1.2万'));
  await client.tap(popup, 'goodsGroup_item');
  await client.waitFor('backpackNormalItemTips');
  expect(await client.views()).toContain(popup);
});
