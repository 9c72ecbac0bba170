import { isDeepStrictEqual } from 'node:util';
import { expect, it } from 'vitest';
import type { ClientInspector } from '../../src/inspect';
import type { Client } from './Client';
import { fillBag } from './fillBag';
import { useGameClient } from './journey';

const BAG = 'backpackSystemUi';
const RICE = 1000030;
const GIFT = 2000011;
/** Green, of one star. */
const HATCHET = 5001010;
/** Fifty of these make a hero. */
const FRAGMENT = 205040;

const game = useGameClient();

// First, for minutes later the client lets go of what other windows have shown.
it('leaves nothing behind, however often it is opened', async () => {
  const { client } = game;
  fillBag(game.sandbox, [
    [RICE, 12],
    [GIFT, 7],
  ]);
  const press = async (view: string, part: string) => {
    const { rect } = await client.waitFor(view, part, ({ tappable }) => tappable);
    await client.page.mouse.click(rect.x + rect.width / 2, rect.y + rect.height / 2);
  };
  const visit = async (time = 0) => {
    await press('mainUpUi', 'funcBtn3');
    await press(BAG, 'BackpackUi_item1');
    await client.nextFrame();
    await client.page.waitForTimeout(time);
    await press('backpackNormalItemTips', 'closeBtn');
    await press('mainUpUi', 'funcBtn1');
  };
  await countsAtRest(client);
  await visit(3000);
  const before = await countsAtRest(client);
  for (let i = 0; i < 100; i++) await visit();
  expect(await countsAtRest(client)).toEqual(before);
}, 240_000);

/** Once no picture is on its way any more and no notice runs. */
async function countsAtRest(client: Client): Promise<ClientInspector['counts']> {
  let last: ClientInspector['counts'] | undefined;
  for (;;) {
    await client.waitFor('mainUpUi', 'noticeGroup', ({ visible }) => !visible);
    // It sets out when its land has come.
    await client.page.evaluate(() => window.client!.stopSquad());
    const counts = await client.page.evaluate(() => window.client!.counts);
    if (isDeepStrictEqual(counts, last)) return counts;
    last = counts;
    await client.page.waitForTimeout(2000);
  }
}

it('goods are sold, used and composed, and change when the server says so', async () => {
  const { client, player } = game;
  fillBag(game.sandbox, [
    [RICE, 12],
    [GIFT, 7],
    [HATCHET, 3],
    [FRAGMENT, 114],
  ]);
  const { storages, role } = player;
  const { coin } = role;
  await client.tap('mainUpUi', 'funcBtn3');

  await client.tap(BAG, 'BackpackUi_item1');
  await client.tap('backpackNormalItemTips', 'sellBtn');
  await client.tap('backpackSellGoodsUi', 'numberBar_btn2');
  await client.tap('backpackSellGoodsUi', 'sellBtn');
  await client.waitFor(BAG, 'BackpackUi_item1', ({ text }) => text === '');
  expect([storages.count(RICE), role.coin]).toEqual([1, coin + 11 * 500]);

  await client.tap(BAG, 'BackpackUi_item2');
  await client.tap('backpackNormalItemTips', 'useBtn');
  await client.tap('backpackBatchUseUi', 'okBtn');
  await closeRewards(client);
  expect(storages.count(GIFT)).toBe(0);

  await client.tap(BAG, 'tabList_1');
  await client.tap(BAG, 'EquipBagUi_sellBtn');
  await client.tap('backpackSellSettingUi', 'sellBtn');
  await client.tap('backpackSellAlertUi', 'okBtn');
  await client.waitUntilClosed('backpackSellAlertUi');
  await expect.poll(() => storages.count(HATCHET)).toBe(0);

  await client.tap(BAG, 'tabList_2');
  await client.tap(BAG, 'DebrisBagUi_item1_goodsItem');
  await client.tap('backpackDebrisTipsUi', 'hechengBtn');
  await client.tap('backpackDebrisCompoundUi', 'hechengBtn');
  await closeRewards(client);
  await client.waitFor(BAG, 'DebrisBagUi_item1', ({ text }) => text === '14/50');
});

async function closeRewards(client: Client): Promise<void> {
  await client.tap('backpackGetAwardTipsUi', 'img2');
  await client.waitUntilClosed('backpackGetAwardTipsUi');
}
