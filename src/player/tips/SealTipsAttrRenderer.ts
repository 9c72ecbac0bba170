/*
 * Draws one block of a seal's attributes: a title and its lines, with the level of mastery at the
 * right and the lines that it adds below. The type of the block picks both captions, and the two
 * lists share one line renderer. Blocks differ in height, as the part for mastery is dropped when
 * it has no lines.
 */
import { group, image, label, list } from '../../core/kit/elements';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { column } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { SealTxtItemRenderer } from './SealTxtItemRenderer';
import { TIP_ROOM, tipTitle } from './tipFrame';
import { ESealBlock, type SealAttrBlock } from './tipRecords';

const SealTipsAttrSkin = group({ width: TIP_ROOM, layout: column({ gap: 8 }) }, [
  group({ width: TIP_ROOM, height: 34 }, [
    tipTitle('nameLabel'),
    label({ id: 'dsNameLabel', styleName: 'newfontStyle54', right: 0, y: 4 }),
  ]),
  list({ id: 'attrList', itemRenderer: SealTxtItemRenderer }),
  group({ id: 'dsGroup' }, [list({ id: 'dsAttrList', itemRenderer: SealTxtItemRenderer })]),
  image({ id: 'line', source: 'line_gold', width: TIP_ROOM }),
]);

/**
 * The captions are looked up by type with no fallback, so a new kind of block needs an entry here.
 * With a ds_lev of 3 the strengthening block says 强化大师3级.
 */
const TITLES = {
  [ESealBlock.strengthen]: { name: '强化属性', master: '强化大师' },
  [ESealBlock.refine]: { name: '精炼属性', master: '精炼大师' },
};

/** What one way of improving a seal has brought, and what its wearer gains as a master of it. */
export class SealTipsAttrRenderer extends skinned(ItemRenderer<SealAttrBlock>, SealTipsAttrSkin) {
  protected override dataChanged(): void {
    if (!this.data?.attrList) return;
    const { type, attrList, ds_lev, dsAttrList, is_show_line } = this.data;
    this.nameLabel.text = TITLES[type].name;
    this.dsNameLabel.text = `${TITLES[type].master}${ds_lev}级`;
    this.attrList.show(attrList);
    this.dsAttrList.show(dsAttrList);
    this.dsGroup.visible = this.dsGroup.includeInLayout = dsAttrList.length > 0;
    // Only the visibility changes here; unlike the group above, the line isn't taken out of the
    // layout.
    this.line.visible = is_show_line;
  }
}
