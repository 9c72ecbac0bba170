import { GameWorld } from '../core/GameWorld';
import { group, image, list, panel, scroller } from '../core/kit/elements';
import { RedCtrl } from '../core/RedCtrl';
import { ResMgr } from '../core/resources/ResMgr';
import { TabbedWin } from '../core/views/TabbedWin';
import { UiTabRenderer6 } from '../core/views/UiTabRenderers';
import type { ViewClass } from '../core/views/ViewUiBase';
import type { Texture } from '../engine/display/Texture';
import type { Group } from '../engine/ui/Group';
import { skinned } from '../engine/ui/skin';
import { HeroConst } from '../player/heroes/HeroConst';
import { HeroCtrl } from '../player/heroes/HeroCtrl';
import { HeroBagUi } from './HeroBagUi';
import { HeroHandBookUi } from './HeroHandBookUi';

const DESIGN_HEIGHT = 1280;

const HeroSystemUiSkin = group({}, [
  image({ id: 'bgImg', width: 720, height: DESIGN_HEIGHT, horizontalCenter: 0, verticalCenter: 0 }),
  image({ id: 'bgImgUp', horizontalCenter: 0 }),
  image({ id: 'bgImgDown', horizontalCenter: 0 }),
  panel({ left: 4, right: 4, top: 200, bottom: 100 }),
  group({ id: 'uiGroup', left: 0, right: 0, top: 0, bottom: 0 }),
  scroller({ id: 'tabScroll', left: 8, width: 500, top: 116, height: 88, horizontal: true, vertical: false }, [
    list({ id: 'tabList', virtual: false, layout: { direction: 'across' } }),
  ]),
]);

const PAGES: readonly { name: string; page: ViewClass }[] = [
  { name: '武将', page: HeroBagUi },
  { name: '图鉴', page: HeroHandBookUi },
];

/** The heroes: one of the main screens. */
export class HeroSystemUi extends skinned(TabbedWin, HeroSystemUiSkin) {
  constructor() {
    super();
    this.follow(HeroCtrl.getInstance());
  }

  protected override get pageHolder(): Group {
    return this.uiGroup;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tabList.itemRenderer = UiTabRenderer6;
    this.tabList.dataProvider = this.m_listCollection;
    this.addTabGroup(
      PAGES.map(({ name }) => name),
      PAGES.map(({ page }) => page),
    );
    for (const [part, picture] of [
      [this.bgImg, 'hero/wj_pic_bb.jpg'],
      [this.bgImgUp, 'hero/wj_pic_bb_shang.jpg'],
      [this.bgImgDown, 'hero/wj_pic_bb_xia.jpg'],
    ] as const) {
      part.source = ResMgr.getInstance().getUIDefaultRes<Texture>(picture, true);
    }
    this.addDataEventListener(HeroConst.SET_HERO_BAG_UI_DATA, this.checkRed, this);
    this.selectTab(0);
    this.checkRed();
  }

  /** On taller screens the scenery goes on above and below. */
  override resize(width: number, height: number): void {
    super.resize(width, height);
    const rest = (GameWorld.winHeight - DESIGN_HEIGHT) / 2;
    this.bgImgUp.visible = this.bgImgDown.visible = rest > 0;
    this.bgImgUp.y = Math.ceil(rest) - this.bgImgUp.height;
    this.bgImgDown.y = rest + DESIGN_HEIGHT;
  }

  private checkRed(): void {
    const isRed = RedCtrl.getInstance().getRedDotIsShow(HeroConst.HERO_SYSTEM_RED_HERO_PAGE);
    this.setTagRedIsVisible(0, isRed && HeroCtrl.getInstance().getShangZhenRed());
  }
}
