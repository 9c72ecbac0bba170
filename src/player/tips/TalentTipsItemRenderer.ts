import { group, image, label } from '../../core/kit/elements';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { skinned } from '../../engine/ui/skin';
import type { HeroTalent } from '../heroes/talents';
import { TIP_WIDTH } from './tipFrame';

/** Room for the mark in front of the first line. */
const INDENT = ' '.repeat(10);
const SPECIAL = 1;

const TalentTipsItemSkin = group({}, [
  image({ id: 'img', source: 'sys_art_ji', y: 5, width: 34, height: 34 }),
  label({ id: 'label', x: 4, top: 8, bottom: 8, width: TIP_WIDTH - 80 }),
]);

/** One talent of a hero; those that change how it fights carry a mark. */
export class TalentTipsItemRenderer extends skinned(ItemRenderer<HeroTalent>, TalentTipsItemSkin) {
  protected override dataChanged(): void {
    if (!this.data?.talent_data) return;
    const {
      talent_data: { performance, dec },
      isActivate,
    } = this.data;
    this.img.visible = performance === SPECIAL;
    this.label.text = this.img.visible ? INDENT + dec : dec;
    this.label.styleName = isActivate ? 'newfontStyle28' : 'newfontStyle84';
  }
}
