/*
 * Lays out odds as titled sections, each a grid of cells four abreast with a hero's head or an
 * item and its share below. A subclass hands the sections to showOdds, which gives them to the
 * outer list; each section's renderer passes its odds on to an inner list, whose renderers fill
 * the cells. No chance is reckoned here: a share is shown as the text it comes as.
 */
import type { CtrlBase } from '../../core/CtrlBase';
import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, image, label, list, scroller } from '../../core/kit/elements';
import { DialogUi } from '../../core/views/DialogUi';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { skinned } from '../../engine/ui/skin';
import { HeroCtrl } from '../heroes/HeroCtrl';
import { PropsCtrl } from '../items/PropsCtrl';
import { ComHeroHeadSlot } from './ComHeroHeadSlot';
import { goodsCell } from './goodsCell';
import { heroHeadCell } from './heroHeadCell';
import { SlotRenderer } from './SlotRenderer';

/** Something that may be won, and how often, as it is written. */
export interface Odds {
  base_id: number;
  /**
   * Counts for goods only: the cell of a hero sets 0 in its place.
   */
  num: number;
  share: string;
  /** A whole hero, not fragments. */
  isHero?: boolean;
}

export interface OddsSection {
  title: string;
  odds: readonly Odds[];
}

const CELL = { width: 138, height: 156 };
/**
 * Four cells of 138 make 552; the other 24 leave 12 on either side, which is why the item list
 * starts at x 12.
 */
const WIDTH = CELL.width * 4 + 24;

const OddsSkin = group(CELL, [
  goodsCell({ id: 'item', x: 12, y: 4 }),
  heroHeadCell({ id: 'head', x: 12, y: 4 }),
  label({ id: 'valueLabel', styleName: 'name', size: 22, align: 'center', y: 122, width: CELL.width }),
]);

class OddsRenderer extends skinned(SlotRenderer<Odds>, OddsSkin) {
  private readonly hero = new ComHeroHeadSlot(this.head, false);

  protected override dataChanged(): void {
    if (!this.data) return;
    const { base_id, num, share, isHero = false } = this.data;
    // Both are set at each change, because head and item lie on the same spot and a renderer may
    // get a hero after goods, or the other way round.
    this.item.visible = !isHero;
    this.head.visible = isHero;
    if (isHero) {
      // base_id comes after the spread, so the id from the odds wins over one in the hero's
      // record; lev is fixed at 1 in the same way.
      this.hero.updateData({ ...HeroCtrl.getInstance().getHeroBaseByBaseId(base_id), base_id, lev: 1 });
      this.hero.setNum(0);
    } else {
      this.slot.updateData([], PropsCtrl.getInstance().getItemDataConfigByBaseId(base_id));
      this.slot.setNum(num);
    }
    this.valueLabel.text = share;
  }
}

const OddsSectionSkin = group({ width: WIDTH }, [
  image({ source: 'row_lacquer', left: 0, right: 0, y: 0, height: 54 }),
  label({ id: 'titleLabel', styleName: 'nameOnDark', size: 22, horizontalCenter: 0, y: 13 }),
  list({ id: 'itemList', x: 12, y: 64, itemRenderer: OddsRenderer, layout: { abreast: 4, gap: 6, gapAbreast: 0 } }),
]);

class OddsSectionRenderer extends skinned(ItemRenderer<OddsSection>, OddsSectionSkin) {
  protected override dataChanged(): void {
    if (!this.data) return;
    this.titleLabel.text = this.data.title;
    this.itemList.show(this.data.odds);
  }
}

const OddsDialogSkin = group({}, [
  group({ id: 'group', width: WIDTH + 56, height: 900, horizontalCenter: 0, verticalCenter: 10 }, [
    ...dialogFrame({ id: 'titleLabel' }),
    scroller({ id: 'itemScroll', horizontalCenter: 0, width: WIDTH, top: 92, bottom: 28, arrowAside: WIDTH / 2 - 30 }, [
      list({ id: 'itemList', itemRenderer: OddsSectionRenderer, virtual: false, layout: { unequal: true, gap: 16 } }),
    ]),
  ]),
]);

/** Publishes what a draw may bring: `this.showOdds('召唤概率', sections)`. */
export abstract class OddsDialog extends skinned(DialogUi, OddsDialogSkin) {
  constructor(ctrl: CtrlBase) {
    super(ctrl);
    this.setTweenObject(this.group);
  }

  /**
   * May be called again with other sections: the scroller then goes back to the first one,
   * wherever it stood.
   */
  protected showOdds(title: string, sections: readonly OddsSection[]): void {
    this.titleLabel.text = title;
    this.itemList.show(sections);
    this.itemScroll.scrollToTop();
  }
}
