/*
 * Lists talents in a box that grows with them until the screen's margins stop it; from then on the
 * list scrolls inside. The SHOW_HERO_TALENT_TIPS event fills the list, the list's own RESIZE sets
 * the height of the box, and a resize of the view sets it again.
 */
import { group, image, label, list, panel, scroller } from '../../core/kit/elements';
import { RESIZE } from '../../engine/ui/Component';
import { skinned } from '../../engine/ui/skin';
import type { HeroTalent } from '../heroes/talents';
import { TalentTipsItemRenderer } from './TalentTipsItemRenderer';
import { TIP_MARGIN, TIP_WIDTH } from './tipFrame';
import { TipsConst } from './TipsConst';
import { JointTipView } from './TipView';

/** Above and below the talents. */
const FRAME = { top: 96, bottom: 28 };

const TalentTipsSkin = group({}, [
  group({ id: 'group', width: TIP_WIDTH, horizontalCenter: 0, verticalCenter: 0 }, [
    panel({ source: 'panel_tip', left: 0, right: 0, top: 0, bottom: 0 }),
    label({ styleName: 'nameOnDark', size: 28, colour: '#ffe08e', text: '武将天赋', horizontalCenter: 0, y: 30 }),
    image({ source: 'line_gold', x: 36, y: 78, width: TIP_WIDTH - 72 }),
    scroller({ id: 'itemScroll', x: 36, ...FRAME, width: TIP_WIDTH - 72 }, [
      list({ id: 'itemList', itemRenderer: TalentTipsItemRenderer, virtual: false, layout: { unequal: true } }),
    ]),
  ]),
]);

/** All talents of a hero, those that are awake in another colour. */
export class TalentTips extends skinned(JointTipView, TalentTipsSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.itemList.addEventListener(RESIZE, this.fitHeight, this);
    this.addDataEventListener(TipsConst.SHOW_HERO_TALENT_TIPS, this.setTalents, this);
  }

  /**
   * Sets no height itself: when the new rows change the list's height, its RESIZE leads to
   * fitHeight.
   */
  private setTalents(talents: HeroTalent[]): void {
    this.itemList.show(talents);
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    this.fitHeight();
  }

  private fitHeight(): void {
    // The scroller is tied to the box's top and bottom, so it follows this height. On 1280 the cap
    // is 1280 - 120 = 1160, reached once the rows need more than 1036.
    this.group.height = Math.min(FRAME.top + this.itemList.height + FRAME.bottom, this.height - TIP_MARGIN * 2);
  }
}
