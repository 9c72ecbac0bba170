import { afterEach, expect, it, vi } from 'vitest';
import { replies } from '../../sandbox/game/replies';
import type { Session } from '../../sandbox/game/Session';
import type { Client } from './Client';
import { fillBag } from './fillBag';
import { useClients } from './journey';

const BAG = 'backpackSystemUi';
const TIP = 'backpackNormalItemTips';
const SALE = 'backpackSellGoodsUi';
const RICE = 1000030;
const RICE_PRICE = 500;
const TOKEN = 1000020;
const SELL = 17017;
const CUTS = 100;

const clients = useClients();
afterEach(() => {
  vi.restoreAllMocks();
  return clients.closeAll();
});

/** Pauses that look random, always the same. */
function* pauses(longest: number): Generator<number> {
  for (let seed = 1; ; ) {
    seed = (seed * 48_271) % 2_147_483_647;
    yield seed % longest;
  }
}

/** Sells one stack after the other, as fast as the screen allows it; gives the number of taps that sold something. */
async function sell(client: Client, isOver: () => boolean): Promise<number> {
  let taps = 0;
  while (!isOver()) {
    const views = await client.views();
    const dialog = [SALE, TIP].find((view) => views.includes(view));
    const [view, part] = dialog ? [dialog, 'sellBtn'] : [BAG, 'BackpackUi_item2'];
    const found = await client.part(view, part);
    if (!found?.tappable) continue;
    if (view === SALE) taps++;
    await client.page.mouse.click(found.rect.x + found.rect.width / 2, found.rect.y + found.rect.height / 2);
  }
  return taps;
}

it('a connection that breaks a hundred times costs the player nothing', async () => {
  const { game } = clients.sandbox;
  const client = await clients.open({ width: 360, height: 640 });
  await client.enterGame();
  fillBag(clients.sandbox, [[TOKEN, 1], ...Array.from({ length: CUTS }, () => [RICE, 1] as const)]);
  const { storages, role } = [...game.sessions][0].player!;
  const { coin } = role;
  await client.tap('mainUpUi', 'funcBtn3');
  await client.waitFor(BAG, 'BackpackUi_item1');
  const sales = vi.spyOn(replies, SELL);

  const broken = new Set<Session>();
  const comesBack = async () => {
    const isNew = (session: Session) => session.player !== undefined && !broken.has(session);
    await vi.waitUntil(() => [...game.sessions].some(isNew), { timeout: 20_000, interval: 5 });
    await client.page.waitForFunction(() => !window.client!.views.includes('reconnectUi'), undefined, { polling: 10 });
  };
  let cuts = 0;
  const player = sell(client, () => cuts === CUTS);
  for (const pause of pauses(250)) {
    // Every fifth time it breaks again before the player is back.
    if (cuts % 5) await comesBack();
    await client.page.waitForTimeout(pause);
    for (const session of game.sessions) broken.add(session);
    game.cutAll();
    // What the player gets meanwhile is there afterwards.
    storages.add(TOKEN, 1);
    if (++cuts === CUTS) break;
  }
  const taps = await player;
  await comesBack();

  expect(sales.mock.calls.length).toBeLessThanOrEqual(taps);
  expect(role.coin - coin).toBe((CUTS - storages.count(RICE)) * RICE_PRICE);
  expect(storages.count(RICE)).toBeLessThan(CUTS);
  await client.waitFor(BAG, 'BackpackUi_item1', ({ text }) => text === String(CUTS + 1));
  expect((await client.views()).filter((view) => view !== TIP && view !== SALE)).toEqual(['mainUpUi', BAG]);
}, 240_000);
