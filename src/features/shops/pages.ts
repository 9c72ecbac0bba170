import { buttonLooks } from '../../core/kit/buttonLooks';
import { button, group, image } from '../../core/kit/elements';
import { row } from '../../engine/ui/layouts';
import { kfTabType, marketTab, refreshShopType, tabType } from './ShopConst';

/** A page of a shops' window. */
export interface ShopPage {
  tab: number;
  name: string;
  /** The label of what the player pays with. */
  currency: string;
  /** Where other goods can be laid out: the shop, and what the button for it says behind the price. */
  refresh?: { type: refreshShopType; word: string };
}

const { Hero, Treasure, Spirit, Weapon, Kit } = refreshShopType;

export const SHOP_PAGES: readonly ShopPage[] = [
  { tab: tabType.Normal, name: '道具', currency: 'gold' },
  { tab: tabType.Hero, name: '英雄', currency: 'hero_soul', refresh: { type: Hero, word: '重置' } },
  { tab: tabType.Expedition, name: '远征', currency: 'exploit' },
  { tab: tabType.Arena, name: '竞技', currency: 'prestige' },
  { tab: tabType.Guild, name: '军团', currency: 'contribution' },
  { tab: tabType.Treasure, name: '探宝', currency: 'explore', refresh: { type: Treasure, word: '刷新' } },
];

export const KF_PAGES: readonly ShopPage[] = [{ tab: kfTabType.warlords, name: '逐鹿', currency: 'zl_score' }];

export const HALLS: readonly ShopPage[] = [
  { tab: marketTab.Spirit, name: '精灵集市', currency: 'gold', refresh: { type: Spirit, word: ' 刷新' } },
  { tab: marketTab.Weapon, name: '神兵集市', currency: 'artifact_soul', refresh: { type: Weapon, word: ' 刷新' } },
  { tab: marketTab.Kit, name: '锦囊集市', currency: 'strategy', refresh: { type: Kit, word: ' 刷新' } },
];

const GAP = 4;
const ROOM = 696;

/** The row of a window's tabs, as wide as the window; `first` is the number of the first button. */
export const shopTabs = (pages: readonly ShopPage[], first = 1, places = pages.length) =>
  group(
    { id: 'tabGroup', x: 12, y: 206, layout: row({ gap: GAP }) },
    Array.from({ length: places }, (_, i) =>
      button(
        {
          name: `tabBtn${first + i}`,
          look: buttonLooks.tab,
          label: pages[i]?.name ?? '',
          width: (ROOM - GAP * (places - 1)) / places,
          height: 72,
          visible: i in pages,
        },
        [image({ name: 'select', source: 'tab_pointer', horizontalCenter: 0, bottom: -5, visible: false })],
      ),
    ),
  );
