/*
 * Checks locked and unlocked houses in the town and its scrolling, once for each window size.
 * Levels are set in the sandbox, and the client has to follow without a reload.
 */
import { expect, it } from 'vitest';
import { setRole } from '../../sandbox/game/wealth';
import { useGameClient } from './journey';

const TOWN = 'cityMainUi';

const game = useGameClient();

it.each([
  ['a phone', 360, 780],
  ['a desktop window', 900, 640],
])('players walk through the town on %s', async (_, width, height) => {
  const { client, player } = game;
  await client.resize(width, height);
  // One level short of the 8 that the tip names.
  setRole(player, { lev: 7 });
  await client.waitFor(TOWN, 'func10_lock');
  await client.tapHouse('func10');
  await client.waitForTip('8级解锁');

  // Beyond the right edge until the panorama has been scrolled.
  expect(await client.part(TOWN, 'func11')).toMatchObject({ tappable: false });
  await client.findHouse('func11');
  setRole(player, { lev: 10 });
  await client.waitFor(TOWN, 'func11_lock', ({ visible }) => !visible);
  await client.tap(TOWN, 'func11');
  await client.tap('crossFightUi', 'retBtn');

  const { rect: left } = await client.waitFor(TOWN, 'func11');
  await client.tap('mainUpUi', 'funcBtn3');
  await client.tap('mainUpUi', 'funcBtn1');
  const { rect: found } = await client.waitFor(TOWN, 'func11');
  // With 0 digits the two places may differ by less than half a pixel, so the panorama has kept
  // its scroll while other windows were open.
  expect(found.x).toBeCloseTo(left.x, 0);
});
