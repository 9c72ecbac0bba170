import { label } from '../../core/kit/elements';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { skinned } from '../../engine/ui/skin';
import type { FightEffectItemData } from './fightCounts';
import { BODY_WIDTH, FightRow, fightRow } from './FightRow';

const LINES = 4;

const FightEffectItemSkin = fightRow([
  label({ id: 'eftContent', styleName: 'body', size: 18, lineSpacing: 0, fits: true, y: 34, width: BODY_WIDTH, height: 88 }),
]);

/** What a hero has done to the others' rage and freedom; only the first lines have room. */
export class FightEffectItem extends skinned(FightRow<FightEffectItemData>, FightEffectItemSkin) {
  override updateData(data: FightEffectItemData): void {
    super.updateData(data);
    this.eftContent.runs = HtmlUtil.parser(data.contentGroup.slice(0, LINES).join('\n'));
  }
}

/** The same of an artifact. */
export class FightArtiEffectItem extends FightEffectItem {
  protected override readonly icons = 'item';
}
