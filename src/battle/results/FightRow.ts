/*
 * Lays out and fills what the rows of the fight statistics share: head, name, stars and the stamp
 * of the dead. `fightRow` builds the skin and puts a subclass's own parts into the body, and
 * `updateData` sets the common parts. A subclass calls it first and then fills in its own.
 */
import { group, image, label } from '../../core/kit/elements';
import { Group } from '../../engine/ui/Group';
import { row } from '../../engine/ui/layouts';
import type { Label } from '../../engine/ui/Label';
import type { Picture } from '../../engine/ui/Picture';
import type { Skin } from '../../engine/ui/skin';
import type { FightRowData } from './fightCounts';
import { type HeroHeadSlot, heroHeadSlot } from './HeroHeadSlot';

/**
 * The head slot is 114 wide, so it comes to about 91, the size of `headGroup`.
 */
const HEAD_SCALE = 0.8;
/** Where the head and the words beside it stand: the sides face each other. */
const PLACES = { left: { head: 0, body: 99 }, right: { head: 161, body: 9 } };
export const BODY_WIDTH = 144;

/** A row's skin: head, name and stars, and below these what it tells. */
export const fightRow = <const Parts extends readonly Skin[]>(parts: Parts) =>
  group({ width: 252, height: 116 }, [
    group({ id: 'headGroup', width: 91, height: 91, y: 6 }, [
      heroHeadSlot({ id: 'heroItem', scale: HEAD_SCALE }),
      image({ id: 'deadImage', source: 'stamp_dead', horizontalCenter: 0, verticalCenter: 0, visible: false }),
    ]),
    group({ id: 'body', width: BODY_WIDTH }, [
      label({ id: 'heroName', styleName: 'name', size: 20, wraps: false, fits: true, y: 6, width: 96, height: 28 }),
      group({ right: 0, y: 8, layout: row({ gap: 2, align: 'middle' }) }, [
        image({ source: 'sys_icon_star1', width: 22, height: 22 }),
        label({ id: 'starLabel', styleName: 'numberOnPaper', size: 18 }),
      ]),
      ...parts,
    ]),
  ]);

/** One who took part in a fight, and what it has done there. */
export abstract class FightRow<Data extends FightRowData> extends Group {
  declare readonly headGroup: Group;
  declare readonly heroItem: HeroHeadSlot;
  declare readonly deadImage: Picture;
  declare readonly body: Group;
  declare readonly heroName: Label;
  declare readonly starLabel: Label;
  /**
   * Typed as `string` because a subclass puts another folder here; the bare literal would allow
   * only 'hero'. A subclass's value is set after this constructor has run, so it must not be read
   * in the constructor.
   */
  protected readonly icons: string = 'hero';

  updateData(data: Data): void {
    // The right side mirrors the left within 252: head 0 to 91 and body 99 to 243 become body 9 to
    // 153 and head 161 to 252.
    const place = data.isLeft ? PLACES.left : PLACES.right;
    this.headGroup.x = place.head;
    this.body.x = place.body;
    this.heroItem.updateData(data.heroHeadData, this.icons);
    this.heroName.text = data.heroName;
    this.starLabel.text = data.starCount;
    // Set both ways, so a row that is filled again loses an old stamp.
    this.deadImage.visible = data.isDead;
  }
}
