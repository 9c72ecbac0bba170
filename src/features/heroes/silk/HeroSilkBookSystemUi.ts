import type { ItemDataConfig } from '../../../common/tables/playerTables';
import { dialogFrame } from '../../../core/kit/dialogFrame';
import { group, label, list, scroller } from '../../../core/kit/elements';
import { dialog } from '../../../core/views/DialogUi';
import { skinned } from '../../../engine/ui/skin';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import { PropsConst } from '../../../player/items/PropsConst';
import { RoleCtrl } from '../../../player/role/RoleCtrl';
import { tabBar } from '../../../player/widgets/ComTabBarUi';
import { goodsCell } from '../../../player/widgets/goodsCell';
import { SlotRenderer } from '../../../player/widgets/SlotRenderer';

/** The least colour has the first tab; the best can only be made from this level on. */
const LEAST = 3;
const TABS = ['紫色锦囊', '橙色锦囊', '红色锦囊'];
const BEST = { tab: '金色锦囊', level: 90 };
const CELL = { width: 154, height: 176 };

const HeroSilkBookItemSkin = group(CELL, [
  goodsCell({ id: 'item', x: (CELL.width - 114) / 2, y: 10 }),
  label({ id: 'nameLabel', align: 'center', wraps: false, fits: true, x: 4, y: 130, width: CELL.width - 8, height: 30 }),
]);

/** One silk bag of the catalogue. */
class HeroSilkBookItem extends skinned(SlotRenderer<ItemDataConfig>, HeroSilkBookItemSkin) {
  protected override dataChanged(): void {
    const { data: row } = this;
    if (!row) return;
    this.slot.updateData([], row);
    this.nameLabel.styleName = PropsConst.STYLE_COLOR_LIST2[row.color];
    this.nameLabel.text = row.name;
  }
}

const HeroSilkBookSystemUiSkin = group({}, [
  group({ id: 'group', width: 680, height: 960, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('锦囊图鉴'),
    tabBar({ id: 'tabs', x: 24, y: 88, width: 632 }),
    scroller({ id: 'itemScroll', x: 32, width: 616, top: 176, bottom: 34 }, [
      list({ id: 'goodsList', itemRenderer: HeroSilkBookItem, layout: { abreast: 4 } }),
    ]),
  ]),
]);

/** Every silk bag that there is, by quality. */
export class HeroSilkBookSystemUi extends skinned(dialog(HeroCtrl), HeroSilkBookSystemUiSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    const { level } = RoleCtrl.getInstance();
    this.tabs.addTabGroup(level < BEST.level ? TABS : [...TABS, BEST.tab]);
    this.tabs.backFun = (tab) => this.changeTab(tab);
    this.tabs.selectTab(0);
  }

  private changeTab(tab: number): void {
    this.goodsList.show(HeroCtrl.getInstance().silks.getSilkBookList(tab + LEAST));
    this.itemScroll.scrollToTop();
  }
}
