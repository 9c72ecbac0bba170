import { group, list, panel, scroller } from '../../core/kit/elements';
import { fitScenery, scenery, showScenery } from '../../core/kit/scenery';
import { RedCtrl } from '../../core/RedCtrl';
import { getTarget, type GuideStep } from '../../core/views/GuideStep';
import { TabbedWin } from '../../core/views/TabbedWin';
import { UiTabRenderer6 } from '../../core/views/UiTabRenderers';
import type { Node } from '../../engine/display/Node';
import type { Group } from '../../engine/ui/Group';
import { skinned } from '../../engine/ui/skin';
import { HeroConst } from '../../player/heroes/HeroConst';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { HeroBagUi } from './HeroBagUi';
import { HeroHandBookUi } from './HeroHandBookUi';

const HeroSystemUiSkin = group({}, [
  ...scenery,
  panel({ left: 4, right: 4, top: 200, bottom: 100 }),
  group({ id: 'uiGroup', left: 0, right: 0, top: 0, bottom: 0 }),
  scroller({ id: 'tabScroll', left: 8, width: 500, top: 116, height: 88, horizontal: true, vertical: false }, [
    list({ id: 'tabList', virtual: false, itemRenderer: UiTabRenderer6, layout: { direction: 'across' } }),
  ]),
]);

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
    showScenery(this, 'hero/wj_pic_bb.jpg', 'hero/wj_pic_bb_shang.jpg', 'hero/wj_pic_bb_xia.jpg');
    this.addDataEventListener(HeroConst.HERO_RED_CHANGE_EVENT, this.checkRed, this);
    this.openTabs([
      { name: '武将', page: HeroBagUi },
      { name: '图鉴', page: HeroHandBookUi },
    ]);
    this.checkRed();
  }

  /** On taller screens the scenery goes on above and below. */
  override resize(width: number, height: number): void {
    super.resize(width, height);
    fitScenery(this);
  }

  /** Cards of the roster's first row. */
  override guideTarget(step: GuideStep): Node | undefined {
    return getTarget(step, (this.m_pageGroup[0] as HeroBagUi | undefined)?.goodsList.getRenderer(0), true);
  }

  private checkRed(): void {
    const isRed = RedCtrl.getInstance().getRedDotIsShow(HeroConst.HERO_SYSTEM_RED_HERO_PAGE);
    this.setTagRedIsVisible(0, isRed && HeroCtrl.getInstance().redDots.getShangZhenRed());
  }
}
