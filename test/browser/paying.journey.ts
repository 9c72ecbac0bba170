/*
 * Plays purchases, limited offers, daily signing and VIP levels through the client, and compares
 * the screen with the sandbox player's state. Rewards open a window that `takeReward` closes,
 * waiting until it is gone before the next tap.
 */
import { expect, it, vi } from 'vitest';
import { recharge } from '../../sandbox/game/features/recharge';
import { useGameClient } from './journey';

const TOWN = 'cityMainUi';
const HALL = 'rechargeHallUi';
const WELFARE = 'welfareUi';
const VIP = 'vipUi';
const REWARD = 'backpackGetAwardTipsUi';

const game = useGameClient();

/** Looks at what has come, and closes it. */
async function takeReward(): Promise<void> {
  await game.client.tap(REWARD, 'img2');
  await game.client.waitUntilClosed(REWARD);
}

it('the first purchase brings more gold, and says so only once', async () => {
  const { client, player } = game;
  const { gold } = player.role;
  await client.tap('mainUpUi', 'currencyGroup2_addBtn');
  await client.tap(HALL, 'tier1_buyBtn');
  await takeReward();
  await client.waitFor(HALL, 'tier1_givenImg');
  await client.tap(HALL, 'tier1_buyBtn');
  await takeReward();
  // The first purchase gives 60 and 6 more, the second of the same tier only 60.
  expect(player.role.gold - gold).toBe(60 + 6 + 60);
});

it('a payment that was made while the connection was lost is there when the player is back', async () => {
  const { client, player, sandbox } = game;
  await client.tap(TOWN, 'rechargeGroup');
  await client.tap(HALL, 'tabList_1_tabBtn');
  await client.waitFor(HALL, 'offerList_0_hintLab', ({ text }) => text === '剩余：3');
  const { game: server } = sandbox;
  // Refused before the cut, or the client might be back before the payment is made. The session
  // has to be gone too, so that `recharge` meets a player who isn't connected.
  server.faults.refusesConnections = true;
  server.cutAll();
  await vi.waitUntil(() => !player.session);
  recharge(player, 11);
  server.faults.refusesConnections = false;
  // The reward shows up without a tap on anything, once connections are accepted again.
  await takeReward();
  await client.waitFor(HALL, 'offerList_0_hintLab', ({ text }) => text === '剩余：2');
});

it('the day is signed, and after a payment once more', async () => {
  const { client } = game;
  await client.tap(TOWN, 'welfareGroup');
  await client.tap(WELFARE, 'dayList_1_item2');
  await takeReward();
  await client.tap(WELFARE, 'dayList_1_item2');
  await takeReward();
  // Awaited only after the second reward from the same day.
  await client.waitFor(WELFARE, 'dayList_1_item2_statusImg');
  await client.tap(WELFARE, 'boxBtn2');
  await takeReward();
});

it('with its fourth task the next VIP level can be lit, and its privileges are shown', async () => {
  const { client, player } = game;
  // Read before the tasks are done, as both checks at the end count from it.
  const level = player.role.vip_lev;
  for (const kind of [22, 23, 20]) player.did(kind, 1000);
  await client.tap('mainUpUi', 'funcBtn6');
  for (const place of ['0_item1', '0_item2', '1_item1', '1_item2']) {
    await client.tap(VIP, `list_${place}_getBtn`);
    await takeReward();
  }
  await client.tap(VIP, 'activationBtn');
  // The title is one ahead of the player: from level 0, lighting makes it 1 and shows the
  // privileges of VIP2.
  await client.waitFor(VIP, 'titleLab', ({ text }) => text === `VIP${level + 2}特权`);
  expect(player.role.vip_lev).toBe(level + 1);
});
