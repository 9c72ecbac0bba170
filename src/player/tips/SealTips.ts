import { group, list } from '../../core/kit/elements';
import { Touch } from '../../engine/events/TouchEvent';
import { Collection } from '../../engine/ui/Collection';
import { skinned } from '../../engine/ui/skin';
import { PropsCtrl } from '../items/PropsCtrl';
import { GearTipView } from './GearTipView';
import { SealTipsAttrRenderer } from './SealTipsAttrRenderer';
import { goodsHead, TIP_WIDTH, tipBody, tipClose, tipSheet } from './tipFrame';
import type { SealTipsData } from './tipRecords';
import { TipsConst } from './TipsConst';

const SealTipsSkin = group({}, [
  group({ width: TIP_WIDTH, horizontalCenter: 0, verticalCenter: 0 }, [
    tipSheet,
    group(tipBody, [
      goodsHead([]),
      list({ id: 'attrList', itemRenderer: SealTipsAttrRenderer, layout: { unequal: true, gap: 10 } }),
    ]),
    tipClose,
  ]),
]);

/** What strengthening and refining have made of a seal. */
export class SealTips extends skinned(GearTipView, SealTipsSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.groupChange.addEventListener(Touch.tap, this.close, this);
    this.addDataEventListener(TipsConst.SHOW_SEAL_TIPS, this.setSeal, this);
  }

  private setSeal({ base_id, sealData, arrtList }: SealTipsData): void {
    const row = PropsCtrl.getInstance().getItemDataConfigByBaseId(base_id);
    if (!row) return;
    this.showHead(row, sealData);
    this.attrList.dataProvider = new Collection(arrtList);
  }
}
