import { dialogFrame } from '../../../core/kit/dialogFrame';
import { group, label, list, panel } from '../../../core/kit/elements';
import { dialog } from '../../../core/views/DialogUi';
import { ItemRenderer } from '../../../engine/ui/ItemRenderer';
import { skinned } from '../../../engine/ui/skin';
import { TreasureConst } from './TreasureConst';
import { TreasureCtrl } from './TreasureCtrl';
import type { OddsRow } from './treasureTables';

const LINES = 16;
const LINE = { width: 300, height: 46 };
const GAP = 16;

const TreasureProbabilityItemSkin = group(LINE, [
  label({ id: 'nameLabel', styleName: 'body', size: 21, fits: true, wraps: false, x: 12, y: 9, width: 206, height: 30 }),
  label({ id: 'oddsLabel', styleName: 'name', size: 21, align: 'right', x: 204, y: 9, width: 84 }),
]);

/** Something that a wheel may bring, and how often. */
class TreasureProbabilityItem extends skinned(ItemRenderer<OddsRow>, TreasureProbabilityItemSkin) {
  protected override dataChanged(): void {
    this.nameLabel.text = this.data?.item_name ?? '';
    this.oddsLabel.text = this.data?.item_pro ?? '';
  }
}

const column = { y: 88, width: LINE.width, height: LINES * LINE.height + 20 };

const TreasureProbabilityUiSkin = group({}, [
  group(
    { id: 'group', width: LINE.width * 2 + GAP + 48, height: LINES * LINE.height + 138, horizontalCenter: 0, verticalCenter: 0 },
    [
      ...dialogFrame('寻宝概率'),
      panel({ source: 'panel_inset', x: 24, ...column }),
      panel({ source: 'panel_inset', right: 24, ...column }),
      list({
        id: 'oddsList',
        x: 24,
        y: column.y + 10,
        itemRenderer: TreasureProbabilityItem,
        layout: { direction: 'across', abreast: LINES, gap: GAP, gapAbreast: 0 },
      }),
    ],
  ),
]);

/** The published odds of a wheel. */
export class TreasureProbabilityUi extends skinned(dialog(TreasureCtrl, { isDark: true }), TreasureProbabilityUiSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(TreasureConst.INIT_PROBABILITY_DATA, this.show, this);
  }

  private show(kind: number): void {
    this.oddsList.show(TreasureCtrl.getInstance().getCurlModel().getProbabilityConfigByType(kind));
  }
}
