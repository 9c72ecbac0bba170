import type { ItemDataConfig } from '../../common/tables/playerTables';
import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, label } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { dialog } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import { goodsCell } from '../../player/widgets/goodsCell';
import { ItemSlot } from '../../player/widgets/ItemSlot';
import { RecruitConst } from './RecruitConst';
import { RecruitCtrl } from './RecruitCtrl';

const { POINT_COUNT, POINT_MONEY } = RecruitConst;

const RecruitPointUiSkin = group({}, [
  group({ id: 'group', width: 560, height: 500, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('积分招募'),
    goodsCell({ id: 'itemView', horizontalCenter: 0, y: 124 }),
    label({ styleName: 'name', text: `消耗${POINT_COUNT}积分，必得一名五星武将`, horizontalCenter: 0, y: 270 }),
    label({
      id: 'noticeLabel',
      styleName: 'warning',
      text: `累计充值达到${POINT_MONEY}元后可用`,
      horizontalCenter: 0,
      y: 318,
      visible: false,
    }),
    goldButton({ id: 'recruitBtn', label: '招募', horizontalCenter: 0, bottom: 44 }),
  ]),
]);

/** Where the points of many draws bring one hero more. */
export class RecruitPointUi extends skinned(dialog(RecruitCtrl, { grows: false }), RecruitPointUiSkin) {
  private readonly slot = new ItemSlot(this.itemView);

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.recruitBtn, () => RecruitCtrl.getInstance().pointRecruit());
    this.addDataEventListener(RecruitConst.UPDATE_ITEM_VIEW_EVT, this.setData, this);
  }

  private setData(row: ItemDataConfig | undefined, mayDraw: boolean, mustRecharge: boolean): void {
    this.slot.updateData([], row);
    this.recruitBtn.touchEnabled = mayDraw;
    CommonUtils.setComponentGray(this.recruitBtn, mayDraw);
    this.noticeLabel.visible = mustRecharge;
  }
}
