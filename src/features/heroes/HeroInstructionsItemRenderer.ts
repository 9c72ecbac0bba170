/*
 * Draws one block of a hero's guide, in one of two forms that share a title and a background. An
 * object gives the hero's strong points, a string a line-up of up to six heroes with a
 * description. `dataChanged` shows the group for the form at hand and hides the other, so one
 * renderer can take either form in turn. Each form then sets the block's own height from that of
 * its text, which the list needs for blocks of unequal size.
 */
import { group, image, label } from '../../core/kit/elements';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { skinned } from '../../engine/ui/skin';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { goodsCell } from '../../player/widgets/goodsCell';
import { ItemSlot } from '../../player/widgets/ItemSlot';

/**
 * The scroller around the blocks takes this width too.
 */
export const BLOCK_WIDTH = 680;
/** Of blocks whose words take no more than the given height. */
const HEIGHT = { features: 210, lineUp: 280, words: 76 };
/**
 * Leaves 28 on both sides: 680 - 56 = 624.
 */
const WORDS = { left: 28, width: BLOCK_WIDTH - 56 };
/**
 * Six places fit the width: the last starts at 28 + 5 * 105 = 553, and its name ends at 553 - 3 +
 * 102 = 652, which leaves 28 again.
 */
const CELL = { scale: 0.84, distance: 105 };

/**
 * Constant type parameters keep both ids literal, so the class can reach cells and labels by name
 * with their types.
 */
const heroAt = <const Cell extends string, const Name extends string>(cell: Cell, name: Name, place: number) =>
  group({ x: 28 + place * CELL.distance }, [
    goodsCell({ id: cell, scaleX: CELL.scale, scaleY: CELL.scale, visible: false }),
    label({ id: name, styleName: 'bodySmall', align: 'center', wraps: false, fits: true, x: -3, y: 99, width: 102, height: 26 }),
  ]);

const HeroInstructionsItemRendererSkin = group({ width: BLOCK_WIDTH, height: HEIGHT.features }, [
  image({ source: 'row_paper', left: 0, right: 0, top: 0, bottom: 0 }),
  label({ id: 'titleLabel', styleName: 'heading', size: 26, colour: '#b32a1e', x: WORDS.left, y: 14 }),
  group({ id: 'descGroup' }, [
    label({ id: 'descLabel0', styleName: 'name', size: 22, x: WORDS.left, y: 62 }),
    label({ id: 'descLabel1', styleName: 'body', x: WORDS.left, y: 102, width: WORDS.width }),
  ]),
  group({ id: 'itemGroup' }, [
    group({ y: 52 }, [
      heroAt('heroItem0', 'nameLabel0', 0),
      heroAt('heroItem1', 'nameLabel1', 1),
      heroAt('heroItem2', 'nameLabel2', 2),
      heroAt('heroItem3', 'nameLabel3', 3),
      heroAt('heroItem4', 'nameLabel4', 4),
      heroAt('heroItem5', 'nameLabel5', 5),
    ]),
    label({ id: 'descLabel', styleName: 'body', x: WORDS.left, y: 181, width: WORDS.width }),
  ]),
]);

/** What a hero is good at, or a line-up for it: "title;id,name|id,name;description". */
export type GuideBlock = { hero_loc: string; hero_fea: string } | string;

/** One block of the guide to a hero. */
export class HeroInstructionsItemRenderer extends skinned(ItemRenderer<GuideBlock>, HeroInstructionsItemRendererSkin) {
  /**
   * The index is the hero's position in the line-up string.
   */
  private readonly places = [
    { slot: new ItemSlot(this.heroItem0), name: this.nameLabel0 },
    { slot: new ItemSlot(this.heroItem1), name: this.nameLabel1 },
    { slot: new ItemSlot(this.heroItem2), name: this.nameLabel2 },
    { slot: new ItemSlot(this.heroItem3), name: this.nameLabel3 },
    { slot: new ItemSlot(this.heroItem4), name: this.nameLabel4 },
    { slot: new ItemSlot(this.heroItem5), name: this.nameLabel5 },
  ];

  protected override dataChanged(): void {
    const { data } = this;
    if (data === undefined) return;
    this.itemGroup.visible = typeof data === 'string';
    this.descGroup.visible = !this.itemGroup.visible;
    if (typeof data === 'string') this.updateItem(data);
    else this.updateFirstItem(data);
  }

  private updateFirstItem({ hero_loc, hero_fea }: Exclude<GuideBlock, string>): void {
    this.titleLabel.text = '武将特色';
    this.descLabel0.text = hero_loc;
    this.descLabel1.runs = HtmlUtil.parser(hero_fea);
    // Comes after the text, whose height it reads. A text of 100 makes the block 210 + 100 - 76 =
    // 234 high; one of 50 shrinks it to 184.
    this.height = HEIGHT.features + this.descLabel1.height - HEIGHT.words;
  }

  private updateItem(lineUp: string): void {
    // Needs at least the first semicolon, as `heroes` would be undefined without it. A semicolon
    // within the description would cut off what follows.
    const [title, heroes, description] = lineUp.split(';');
    this.titleLabel.text = title;
    this.descLabel.text = description;
    this.height = HEIGHT.lineUp + this.descLabel.height - HEIGHT.words;
    const entries = heroes.split('|').map((hero) => hero.split(','));
    // Goes through all six places, not just the entries, so that heroes of an earlier line-up are
    // cleared. With "A;101,X|102,Y;text" the first two are filled and the other four emptied; a
    // seventh entry has no place.
    this.places.forEach(({ slot, name }, i) => {
      const [id, words = ''] = entries[i] ?? [];
      const baseId = Number(id);
      name.text = words;
      slot.updateData(id ? { base_id: baseId } : undefined, PropsCtrl.getInstance().getItemDataConfigByBaseId(baseId));
      if (!id) return;
      slot.setIsHero(true);
      slot.setGray(HeroCtrl.getInstance().getHeroDataByBaseId(baseId) !== null);
    });
  }
}
