/*
 * Checks the frame around the game's windows: the bottom bar, the running news and the currency
 * display. Both tests share one logged-in client, and only the news is started from the server.
 */
import { it } from 'vitest';
import { announce } from '../../sandbox/game/features/news';
import { useGameClient } from './journey';

const game = useGameClient();

it('the bottom bar leads from function to function, and the news run above it', async () => {
  const { client } = game;
  await client.tap('mainUpUi', 'funcBtn3');
  await client.waitFor('backpackSystemUi');
  await client.waitUntilClosed('cityMainUi');
  // The braces carry a text and its colour; the client must resolve them, so the plain words are
  // what is awaited.
  announce(game.player.world, '{str_1,赵云,#ffba00}来也');
  await client.waitFor('mainUpUi', 'noticeGroup', ({ text }) => text.includes('赵云来也'));
  await client.tap('mainUpUi', 'funcBtn1');
  await client.waitFor('cityMainUi');
  await client.waitUntilClosed('backpackSystemUi');
});

it('free taxes make the player richer, and their red dot goes', async () => {
  const { client } = game;
  await client.waitFor('mainUpUi', 'currencyGroup1_redImg');
  const before = await client.text('mainUpUi', 'currencyGroup1_countLabel');
  await client.tap('mainUpUi', 'currencyGroup1_addBtn');
  await client.tap('taxesLevyUi', 'tier1_levyBtn');
  // parseInt reads the leading digits and drops any unit after them, so the figures compare
  // rightly only while both labels use the same unit.
  await client.waitFor('mainUpUi', 'currencyGroup1_countLabel', ({ text }) => parseInt(text, 10) > parseInt(before, 10));
  await client.waitFor('mainUpUi', 'currencyGroup1_redImg', ({ visible }) => !visible);
});
