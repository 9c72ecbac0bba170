/*
 * Claims a task, buys the battle pass, and takes the first week's login gift and goal. The
 * client's windows are driven by taps, and amounts are compared with the sandbox player. Alerts
 * and reward popups may cover the window, so helpers clear them before the next step relies on it.
 */
import { expect, it, vi } from 'vitest';
import { amountOf } from '../../sandbox/game/wealth';
import type { PartInfo } from '../../src/inspect';
import { useGameClient } from './journey';

const WINDOW = 'achieveActUi';
const POPUP = 'backpackGetAwardTipsUi';
const ALERT = 'aletNormalUi';
const GOLD = 2;
const DIAOCHAN = 405060;

const game = useGameClient();

/** In a season's last days the player is reminded of its end, and asked before he pays. */
const agreeUntil = (path: string, condition: (part: PartInfo) => boolean) =>
  vi.waitUntil(
    async () => {
      const { client } = game;
      // Looked for at every poll, because the alert may come up at any moment and would cover the
      // window.
      if (await client.part(ALERT, 'okBtn')) await client.tap(ALERT, 'okBtn');
      const part = await client.part(WINDOW, path);
      // A part that is not there yet gives a falsy value, so polling goes on until it exists and
      // meets the condition.
      return part && condition(part);
    },
    { timeout: 45_000 },
  );

/** A tap beside it, once it has arrived. */
async function dismiss(): Promise<void> {
  const { client } = game;
  await client.waitFor(POPUP);
  // One click may come too early to count, so it is repeated every 400 ms until the popup has left
  // the list of views.
  await vi.waitUntil(
    async () => {
      await client.page.mouse.click(10, 400);
      return !(await client.views()).includes(POPUP);
    },
    { timeout: 45_000, interval: 400 },
  );
}

it('a task is claimed, and the battle pass runs on when it is bought', async () => {
  const { client, player } = game;
  const gold = amountOf(player, GOLD);
  // The season is known once its icon is there.
  const icons = () => Promise.all([1, 2, 3].map((kind) => client.part('cityMainUi', `warOrder${kind}`)));
  // One visible icon of the three is enough, whichever kind of season is running.
  await vi.waitUntil(async () => (await icons()).some((icon) => icon?.visible), { timeout: 45_000 });
  await client.tap('cityMainUi', 'act4');
  await client.tap(WINDOW, 'goalList_0_gainBtn');
  await client.waitFor(WINDOW, 'goalList_0_completeImg');
  expect(amountOf(player, GOLD)).toBe(gold + 20);
  await dismiss();

  await client.tap(WINDOW, 'tabList_1_tabBtn2');
  // Also agrees to the reminder that may lie over the button; the plain tap that follows needs it
  // reachable.
  await agreeUntil('unlockBtn', ({ tappable }) => tappable);
  await client.tap(WINDOW, 'unlockBtn');
  await client.tap('zhanLingAdvanceUi', 'buyBtn');
  // Buying may raise a question first, which is answered here while the level is awaited.
  await agreeUntil('levelLabel', ({ text }) => text.endsWith('27'));
  await client.waitFor(POPUP);
});

it('the first week is one tap from the town: a hero comes, and a goal is claimed', async () => {
  const { client, player } = game;
  const fragments = amountOf(player, DIAOCHAN);
  await client.tap('cityMainUi', 'sevenDays');
  await client.tap('sevenLoginUi', 'getBtn');
  await client.waitFor(POPUP);
  expect(amountOf(player, DIAOCHAN)).toBe(fragments + 50);
  await client.goToTown();

  await client.tap('cityMainUi', 'sevenDayTarget');
  await client.tap('sevenTargetUi', 'itemList_0_gainBtn');
  await client.waitFor('sevenTargetUi', 'itemList_0_completeImg');
});
