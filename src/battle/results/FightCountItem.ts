/*
 * Adds to the common row a bar and a number for what a hero has dealt and healed together; the
 * base class fills in the head, name and stars first.
 */
import { label, progressBar } from '../../core/kit/elements';
import { skinned } from '../../engine/ui/skin';
import type { FightCountItemData } from './fightCounts';
import { BODY_WIDTH, FightRow, fightRow } from './FightRow';

const FightCountItemSkin = fightRow([
  progressBar({
    id: 'hurtProcess',
    track: 'bar_track_small',
    fill: 'bar_red_small',
    inset: 2,
    y: 42,
    width: BODY_WIDTH,
    height: 20,
  }),
  label({ id: 'hurtLabel', styleName: 'numberOnPaper', size: 20, y: 66 }),
]);

/** What a hero has dealt and healed: a number, and a bar beside the best of all. */
export class FightCountItem extends skinned(FightRow<FightCountItemData>, FightCountItemSkin) {
  override updateData(data: FightCountItemData): void {
    super.updateData(data);
    this.hurtProcess.labelFunction = undefined;
    // The value is a share from 0 to 1, so the bar ends at 1: a hero with 300 where the best has
    // 1200 gets 0.25. Where nobody has done anything, the share is 0.
    this.hurtProcess.maximum = 1;
    this.hurtProcess.value = data.hurtPrecent;
    this.hurtLabel.text = data.hurtValue;
  }
}
