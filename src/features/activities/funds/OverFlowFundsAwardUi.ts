/*
 * Shows the daily rewards of one fund as a grid of cells in a dialog. The fund's id arrives with
 * an event, the model then supplies its list of days, and each cell asks the model whether its own
 * day has been taken.
 */
import { dialogFrame } from '../../../core/kit/dialogFrame';
import { group, image, label, list, scroller } from '../../../core/kit/elements';
import { dialog } from '../../../core/views/DialogUi';
import { ItemRenderer } from '../../../engine/ui/ItemRenderer';
import { skinned } from '../../../engine/ui/skin';
import { rewardsIn } from '../../../player/items/RewardVo';
import { goodsCell } from '../../../player/widgets/goodsCell';
import { ItemSlot } from '../../../player/widgets/ItemSlot';
import { type FundDayConfig, OverFlowFundsConst } from './OverFlowFundsConst';
import { OverFlowFundsCtrl } from './OverFlowFundsCtrl';

/**
 * Five cells of 120 make the scroller 600 wide, which leaves 30 on either side of the 660 wide
 * dialog. Thirty days fill six lines, 924 high, while 768 are visible, so the list scrolls.
 */
const ABREAST = 5;
const CELL = { width: 120, height: 154 };

const OverFlowFundsAwardItemSkin = group({ width: CELL.width, height: CELL.height }, [
  goodsCell({ id: 'item', x: 10, scale: 0.88 }),
  image({ id: 'takenImg', source: 'gou', x: 32, y: 24, visible: false }),
  label({ id: 'dayLab', styleName: 'bodySmall', align: 'center', y: 108, width: CELL.width }),
]);

/** A day of a fund. */
class OverFlowFundsAwardItem extends skinned(ItemRenderer<FundDayConfig>, OverFlowFundsAwardItemSkin) {
  private readonly slot = new ItemSlot(this.item);

  protected override dataChanged(): void {
    // A cell can be without data, and then keeps its last look.
    if (!this.data) return;
    const { id, fund_id, day, award } = this.data;
    const [reward] = rewardsIn(award);
    this.slot.updateData(reward);
    this.dayLab.text = `累计${day}天`;
    // Taken is looked up by the entry's id within its fund, not by the day number on the label.
    const isTaken = OverFlowFundsCtrl.getInstance().getCurlModel().isTaken(fund_id, id);
    // Days not yet taken are grey, and taken ones get full colour and a tick. Both are set on
    // every data change, so a cell given another day shows no leftovers.
    this.slot.setGray(!isTaken);
    this.takenImg.visible = isTaken;
  }
}

const OverFlowFundsAwardUiSkin = group({}, [
  group({ id: 'group', width: 660, height: 900, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('每日奖励'),
    scroller({ id: 'content', x: 30, width: ABREAST * CELL.width, top: 100, bottom: 32 }, [
      list({ id: 'list', itemRenderer: OverFlowFundsAwardItem, layout: { abreast: ABREAST } }),
    ]),
  ]),
]);

/** All thirty days of a fund: a calendar that fills. */
export class OverFlowFundsAwardUi extends skinned(dialog(OverFlowFundsCtrl), OverFlowFundsAwardUiSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    // The list is filled only from this event, since the dialog holds no fund id of its own.
    this.addDataEventListener(
      OverFlowFundsConst.INIT_AWARD_INFO_EVT,
      (fundId) => this.list.show(OverFlowFundsCtrl.getInstance().getCurlModel().getAwardListById(fundId)),
      this,
    );
  }
}
