/*
 * Reduces the bag to four known pieces and opens the description of each, checking a phrase in it.
 * The bag is changed in the sandbox and pushed to the client before its window is opened, so the
 * cells named in the table hold the expected pieces.
 */
import { it } from 'vitest';
import { pushStorage } from '../../sandbox/game/features/bag';
import { storageTypeGroup } from '../../src/player/bag/BackpackConst';
import type { Client } from './Client';
import { useGameClient } from './journey';

const BAG = 'backpackSystemUi';
/** One piece of each kind, so that everyone stands in front. */
const GEAR = { sword: 5001010, seal: 6001030, fan: 11205010, plan: 9030020 };

const game = useGameClient({ width: 360, height: 780 });

async function openTab(client: Client, index: number, count: number): Promise<void> {
  // Tabs are hit by position, the bar being split into equal parts. In a bar 360 wide with 5 tabs,
  // index 1 is clicked at 360 * 1.5 / 5 = 108, the middle of the second.
  const { rect } = await client.waitFor(BAG, 'tabList');
  await client.page.mouse.click(rect.x + (rect.width * (index + 0.5)) / count, rect.y + rect.height / 2);
}

it('gear in the bag says what it is', async () => {
  const { client, player } = game;
  const { storages } = player;
  // Replaces the contents but keeps the array itself, so whoever holds it sees the change. The
  // filter has run before the splice empties it.
  storages.bag.splice(0, Infinity, ...storages.bag.filter(({ base_id }) => Object.values(GEAR).includes(base_id)));
  pushStorage(player, storageTypeGroup.backpack);
  await client.tap('mainUpUi', 'funcBtn3');

  const tips: [tab: number, cell: string, view: string, text: string][] = [
    [1, 'EquipBagUi_item1', 'sealTips', '强化等级'],
    [1, 'EquipBagUi_item2', 'equipTips', '基础属性'],
    [3, 'ShenBingBagUi_item1', 'shenBingTips', '神兵+25解锁'],
    [4, 'SilkBagUi_item1', 'silkTips', '专属武将'],
  ];
  for (const [tab, cell, view, text] of tips) {
    await openTab(client, tab, 5);
    await client.tap(BAG, cell);
    await client.waitFor(view, '', (tip) => tip.text.includes(text));
    await client.tap(view, 'closeBtn');
    await client.waitUntilClosed(view);
  }
});
