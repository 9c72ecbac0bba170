/*
 * Shows a hero's guide as a scrolling column of blocks in a frame that fits its content. One table
 * row feeds it: the row itself is the first block, and its numbered line-ups follow. The blocks
 * find their own heights, so the frame follows the list's resize event as well as the window's.
 */
import type { HeroStrategyRow } from '../../common/tables/heroTables';
import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, list, scroller } from '../../core/kit/elements';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { RESIZE } from '../../engine/ui/Component';
import { skinned } from '../../engine/ui/skin';
import { HeroConst } from '../../player/heroes/HeroConst';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { BLOCK_WIDTH, type GuideBlock, HeroInstructionsItemRenderer } from './HeroInstructionsItemRenderer';

/** Above and below the blocks, and what the screen's bars take. */
const FRAME = { top: 74, bottom: 26 };
/**
 * Taken off the window's height to get the tallest frame allowed.
 */
const BARS = 250;

/**
 * `FRAME` is spread in as the scroller's top and bottom, so `fitHeight` adds exactly what the
 * layout takes away.
 */
const HeroInstructionsUiSkin = group({}, [
  group({ id: 'group', left: 4, right: 4, verticalCenter: 10 }, [
    ...dialogFrame('武将攻略'),
    scroller({ id: 'itemScroll', horizontalCenter: 0, width: BLOCK_WIDTH, ...FRAME }, [
      list({ id: 'battleArrayList', itemRenderer: HeroInstructionsItemRenderer, layout: { unequal: true, gap: 8 } }),
    ]),
  ]),
]);

/** The guide to one hero: what it is good at, and with whom. */
export class HeroInstructionsUi extends skinned(ViewUiBase, HeroInstructionsUiSkin) {
  constructor() {
    super();
    this.follow(HeroCtrl.getInstance());
    this.showMask();
    this.setMaskClickFunc(undefined);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.closeBtn, () => HeroCtrl.getInstance().shown.closeHeroInstructionsUi());
    this.battleArrayList.addEventListener(RESIZE, this.fitHeight, this);
    this.addDataEventListener(HeroConst.SET_HERO_STRATEGY_DATA, this.setGuide, this);
  }

  private setGuide(guide: HeroStrategyRow): void {
    const blocks: GuideBlock[] = [guide];
    // Stops at the first line-up that is absent or empty: with `bat_1`, `bat_2` and `bat_4`
    // filled, the fourth isn't shown and the list has three blocks.
    for (let number = 1; guide[`bat_${number}`]; number++) blocks.push(guide[`bat_${number}`]);
    this.battleArrayList.show(blocks);
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    this.fitHeight();
  }

  private fitHeight(): void {
    // In a window 1280 high the limit is 1030: a list of 700 gets a frame of 800, while one of
    // 1500 gets 1030 and scrolls inside it.
    this.group.height = Math.min(this.battleArrayList.height + FRAME.top + FRAME.bottom, this.height - BARS);
  }
}
