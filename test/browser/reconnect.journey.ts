/*
 * Cuts the connection at awkward moments and checks that client and server agree afterwards:
 * during a hundred sales, between a request and its answer, and on the way into the game. `sell`
 * and `goesOn` act like a player who taps whatever is on the screen, while the tests cut from the
 * server's side. The checks read the sandbox's own objects, which outlive the sessions. Pauses
 * come from a fixed sequence, so each run cuts after the same ones.
 */
import { afterEach, expect, it, vi } from 'vitest';
import type { Player } from '../../sandbox/game/Player';
import type { Session } from '../../sandbox/game/Session';
import type { Client } from './Client';
import { fillBag } from './fillBag';
import { useClients } from './journey';

const BAG = 'backpackSystemUi';
const TIP = 'backpackNormalItemTips';
const SALE = 'backpackSellGoodsUi';
const CHAT = 'chatUi';
const RICE = 1000030;
const RICE_PRICE = 500;
const TOKEN = 1000020;
const [SELL, LEVY, DRAW, TEAM] = [17017, 30702, 30402, 14012] as const;
const CUTS = 100;
const SMALL = { width: 360, height: 640 };

const clients = useClients();
afterEach(() => {
  vi.restoreAllMocks();
  return clients.closeAll();
});

/** Pauses that look random, always the same. */
function* pauses(longest: number): Generator<number, never> {
  for (let seed = 1; ;) {
    // The modulus is prime, so the seed never becomes 0 and gets stuck there. With a longest pause
    // of 250 the first two are 21 and 44.
    seed = (seed * 48_271) % 2_147_483_647;
    yield seed % longest;
  }
}

/** A tap without patience: false when the part can't be tapped just now. */
async function tapNow(client: Client, view: string, path: string): Promise<boolean> {
  // Looks once and doesn't wait. The screen may change between this look and the click, so true
  // means only that a click was made.
  const found = await client.part(view, path);
  if (!found?.tappable) return false;
  await client.page.mouse.click(found.rect.x + found.rect.width / 2, found.rect.y + found.rect.height / 2);
  return true;
}

/** Sells one stack after the other, as fast as the screen allows it; gives the number of taps that may have. */
async function sell(client: Client, isOver: () => boolean): Promise<number> {
  let taps = 0;
  while (!isOver()) {
    const views = await client.views();
    // The sale is looked for first, so it gets the tap when both windows are open.
    const dialog = [SALE, TIP].find((view) => views.includes(view));
    // The sale may open under a finger that was meant for the tip.
    if ((await tapNow(client, dialog ?? BAG, dialog ? 'sellBtn' : 'BackpackUi_item2')) && dialog) taps++;
  }
  return taps;
}

it('a connection that breaks a hundred times costs the player nothing', async () => {
  const { game } = clients.sandbox;
  const client = await clients.open(SMALL);
  await client.enterGame();
  // One token and a hundred single pieces of rice, a stack for each cut. The token takes the first
  // place, so the second holds rice as long as any is left.
  fillBag(clients.sandbox, [[TOKEN, 1], ...Array.from({ length: CUTS }, () => [RICE, 1] as const)]);
  // `storages` and `role` are the server's own objects and change with each sale; `coin` is a
  // copied number, the balance before.
  const { storages, role } = [...game.sessions][0].player!;
  const { coin } = role;
  await client.tap('mainUpUi', 'funcBtn3');
  // Single pieces have no number: the new bag has come.
  await client.waitFor(BAG, 'goodsList', ({ visible, text }) => visible && text === '');
  const sales = vi.spyOn(game.features.replies, SELL);

  // Sessions that were cut. One of them may still be listed for a moment and must not pass for the
  // player's return.
  const broken = new Set<Session>();
  const comesBack = async () => {
    const isNew = (session: Session) => session.player !== undefined && !broken.has(session);
    await vi.waitUntil(() => [...game.sessions].some(isNew), { timeout: 20_000, interval: 5 });
    await client.page.waitForFunction(() => !window.client!.views.includes('reconnectUi'), undefined, { polling: 10 });
  };
  let cuts = 0;
  // Not awaited yet: the selling goes on alongside the cuts below and stops when the last one is
  // counted.
  const player = sell(client, () => cuts === CUTS);
  for (const pause of pauses(250)) {
    // Every fifth time it breaks again before the player is back.
    if (cuts % 5) await comesBack();
    await client.page.waitForTimeout(pause);
    // Marked before the cut, while the sessions are still listed.
    for (const session of game.sessions) broken.add(session);
    game.cutAll();
    // What the player gets meanwhile is there afterwards.
    storages.add(TOKEN, 1);
    if (++cuts === CUTS) break;
  }
  const taps = await player;
  await comesBack();

  // A sale sent again after a reconnection would show here as more requests than taps.
  expect(sales.mock.calls.length).toBeLessThanOrEqual(taps);
  // Each missing piece was paid exactly once: with 40 left, 60 are sold for 60 * 500 = 30000.
  expect(role.coin - coin).toBe((CUTS - storages.count(RICE)) * RICE_PRICE);
  expect(storages.count(RICE)).toBeLessThan(CUTS);
  // The one token from the start and one for every cut: 101.
  await client.waitFor(BAG, 'BackpackUi_item1', ({ text }) => text === String(CUTS + 1));
  expect((await client.views()).filter((view) => ![TIP, SALE, CHAT].includes(view))).toEqual(['mainUpUi', BAG]);
}, 240_000);

/** The next request of this kind is carried out, but its answer goes down with the connection. */
function loseAnswer(id: number): Promise<void> {
  const replies = clients.sandbox.game.features.replies as Record<number, (player: Player, data: unknown) => void>;
  const reply = replies[id];
  return new Promise((done) => {
    replies[id] = (player, data) => {
      // Put back first, so that the trap works once and a repeated request gets the usual reply.
      replies[id] = reply;
      const session = player.session!;
      // The request still takes effect on the server, but this session sends nothing more.
      // Flushing before the cut lets the queued answer go down with it.
      vi.spyOn(session, 'send').mockImplementation(() => {});
      reply(player, data);
      player.outbox.flush();
      session.cut();
      done();
    };
  });
}

it('an answer that is lost with the connection leaves no window behind the times', async () => {
  const client = await clients.open(SMALL);
  await client.enterGame();
  const tapInVain = async (id: number, view: string, path: string) => {
    // The trap is set before the tap, or the answer might get through.
    const lost = loseAnswer(id);
    await client.tap(view, path);
    await lost;
  };
  await client.tap('mainUpUi', 'currencyGroup1_addBtn');
  await tapInVain(LEVY, 'taxesLevyUi', 'tier1_levyBtn');
  await client.waitFor('taxesLevyUi', 'tier1_levyBtn', ({ text }) => text === '已领完');
  await client.tap('taxesLevyUi', 'closeBtn');

  await client.tap('cityMainUi', 'func2');
  await tapInVain(DRAW, 'recruitUi', 'tenBtn1');
  await client.waitFor('backpackGetAwardTipsUi', 'goodsGroup', ({ text }) => text !== '');
  await client.goToTown();

  await client.tap('mainUpUi', 'funcBtn7');
  await tapInVain(TEAM, 'hangupUi', 'challengeBtn');
  await client.waitFor('embattleUi', 'powerLabel', ({ text }) => Number(text) > 0);
}, 240_000);

/** What a player taps next, wherever the way into the game has led. */
const WAYS_ON = [
  ['disconnectUi', 'loginBtn'],
  ['aletNormalUi', 'okBtn'],
  ['loadUi', 'retryBtn'],
  ['selectServerUi', 'startBtn'],
  ['loginUi', 'loginBtn'],
] as const;
const LOGINS = 10;
const WAY = 1500;

it('a connection that breaks on the way into the game leads there all the same', async () => {
  const { game } = clients.sandbox;
  const client = await clients.open(SMALL);
  const times = pauses(WAY);
  const goesOn = async () => {
    const views = await client.views();
    // The order decides when several windows are open: a notice is answered before the login or
    // server window that may be open with it.
    const way = WAYS_ON.find(([view]) => views.includes(view));
    if (way) await tapNow(client, way[0], way[1]);
    // Arrived means that the main view comes first, no window asks for a tap, no reconnection is
    // running and the server has a single session.
    return views[0] === 'mainUpUi' && !way && !views.includes('reconnectUi') && game.sessions.size === 1;
  };
  await client.type('loginUi', 'input', 'guanyu');
  for (let login = 0; login < LOGINS; login++) {
    // Both times count from now. In the first round the connections are cut after 271 and 294 ms.
    const breaks = [times.next().value, times.next().value];
    for (const time of breaks) setTimeout(() => game.cutAll(), time);
    // Every cut falls before this moment, so an arrival between the two doesn't count as the end.
    const end = Date.now() + WAY;
    await vi.waitUntil(async () => (await goesOn()) && Date.now() > end, { timeout: 60_000, interval: 50 });
    expect([...game.sessions].map(({ player }) => player?.account)).toEqual(['guanyu']);
    // Sends the player back to the login window, where the next round starts with the same name.
    for (const session of game.sessions) session.kick('再见');
    await client.tap('aletNormalUi', 'okBtn');
    await client.waitFor('loginUi', 'loginBtn');
  }
}, 240_000);
