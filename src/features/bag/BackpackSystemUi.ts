import type { BagCell } from '../../player/bag/ItemShowData';
import { GameWorld } from '../../core/GameWorld';
import { group, image, list, panel, scroller } from '../../core/kit/elements';
import { loadedPicture } from '../../core/kit/loadedPicture';
import { getTarget, type GuideStep } from '../../core/views/GuideStep';
import { TabbedWin, type TabPage } from '../../core/views/TabbedWin';
import { UiTabRenderer8 } from '../../core/views/UiTabRenderers';
import type { Node } from '../../engine/display/Node';
import type { Group } from '../../engine/ui/Group';
import { skinned } from '../../engine/ui/skin';
import { HeroConst } from '../../player/heroes/HeroConst';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { BackpackConst, type EItemType } from '../../player/bag/BackpackConst';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { BackpackUi } from './BackpackUi';
import type { BagPage } from './BagPage';
import { DebrisBagUi } from './DebrisBagUi';
import { EquipBagUi } from './EquipBagUi';
import { ShenBingBagUi } from './ShenBingBagUi';
import { SilkBagUi } from './SilkBagUi';

const BACKGROUND = 'backpack/bb_bg_di0.jpg';
/** The file is as much smaller than the window. */
const BACKGROUND_SCALE = 1.25;

const BackpackSystemUiSkin = group({}, [
  image({ id: 'bgImg', horizontalCenter: 0 }),
  panel({ left: 4, right: 4, top: 200, bottom: 100 }),
  group({ id: 'uiGroup', left: 0, right: 0, top: 0, bottom: 0 }),
  scroller({ id: 'tabScroll', left: 8, right: 8, top: 116, height: 88, horizontal: true, vertical: false }, [
    list({ id: 'tabList', virtual: false, itemRenderer: UiTabRenderer8, layout: { direction: 'across' } }),
  ]),
]);

const TABS: readonly TabPage[] = [
  { name: '道 具', page: BackpackUi, red: BackpackConst.BACKPACK_SYSTEM_RED_ITEM_PAGE },
  { name: '装 备', page: EquipBagUi, red: BackpackConst.BACKPACK_SYSTEM_RED_EQUIP_PAGE },
  { name: '碎 片', page: DebrisBagUi, red: BackpackConst.BACKPACK_SYSTEM_RED_DEBRIS_PAGE },
  { name: '神兵', page: ShenBingBagUi, red: BackpackConst.BACKPACK_SYSTEM_RED_SB_PAGE },
];
const SILK_TAB: TabPage = { name: '锦 囊', page: SilkBagUi, red: BackpackConst.BACKPACK_SYSTEM_RED_SILK_PAGE };

/** The place of its tab. */
const FRAGMENTS = 2;

/** The bag: one of the main screens, a page for each kind of goods. */
export class BackpackSystemUi extends skinned(TabbedWin, BackpackSystemUiSkin) {
  constructor() {
    super();
    this.follow(BackpackCtrl.getInstance());
  }

  protected override get pageHolder(): Group {
    return this.uiGroup;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(BackpackConst.BACKPACK_CHANGED, this.updateGoods, this);
    this.addDataEventListener(BackpackConst.SHOW_GOODS_ITEM, this.showBagItem, this);
    // Who reaches the level while the bag is open sees the page the next time.
    const hasSilk = RoleCtrl.getInstance().level >= HeroConst.HERO_SILK_OPEN_LEV;
    this.openTabs(hasSilk ? [...TABS, SILK_TAB] : TABS);
    this.bgImg.source = loadedPicture(BACKGROUND);
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    const { texture } = this.bgImg;
    const scale = BACKGROUND_SCALE * GameWorld.reverseUiScale;
    if (texture) this.bgImg.setSize(texture.width * scale, texture.height * scale);
  }

  /** The tab of fragments, or the first row of its page. */
  override guideTarget(step: GuideStep): Node | undefined {
    const page = this.m_pageGroup[FRAGMENTS] as BagPage | undefined;
    return step.targetPath === 'tabBtn'
      ? getTarget(step, this.tabList.getRenderer(FRAGMENTS))
      : getTarget(step, page?.goodsList.getRenderer(0), true);
  }

  private get page(): BagPage | undefined {
    return this.selectedPage as BagPage | undefined;
  }

  updateGoods(): void {
    this.page?.updateGoods();
  }

  /** Others ask for lists too, the chat's item picker for one. */
  showBagItem(cells: BagCell[], bagType: EItemType): void {
    if (this.page?.bagType === bagType) this.page.showBagItem(cells);
  }
}
