import { afterEach, expect, it } from 'vitest';
import { setRole } from '../../sandbox/game/wealth';
import { useClients } from './journey';

const TOWN = 'cityMainUi';

const clients = useClients();
afterEach(() => clients.closeAll());

it.each([
  ['a phone', { width: 360, height: 780 }],
  ['a desktop window', { width: 900, height: 640 }],
])('players walk through the town on %s', async (_, size) => {
  const client = await clients.open(size);
  await client.enterGame();
  const player = clients.sandbox.game.world.players.at(-1)!;
  setRole(player, { lev: 7 });
  await client.waitFor(TOWN, 'func10_lock');
  await client.tap(TOWN, 'func10');
  await client.waitForTip('8级解锁');
  await client.tap(TOWN, 'act2');
  await client.waitForTip('暂未开放');

  // Beyond the right edge until the panorama has been scrolled.
  expect(await client.part(TOWN, 'func11')).toMatchObject({ tappable: false });
  const gate = async () => (await client.part(TOWN, 'func11'))!.tappable;
  for (let i = 0; i < 8 && !(await gate()); i++) await client.drag(TOWN, 'funcScroll', -size.height / 5, 0);
  setRole(player, { lev: 10 });
  await client.waitFor(TOWN, 'func11_lock', ({ visible }) => !visible);
  await client.tap(TOWN, 'func11');
  await client.waitForTip('暂未开放');

  const { rect: left } = await client.waitFor(TOWN, 'func11');
  await client.tap('mainUpUi', 'funcBtn3');
  await client.tap('mainUpUi', 'funcBtn1');
  const { rect: found } = await client.waitFor(TOWN, 'func11');
  expect(found.x).toBeCloseTo(left.x, 0);
});
