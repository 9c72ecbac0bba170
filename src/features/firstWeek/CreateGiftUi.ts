import { dialogFrame } from '../../core/kit/dialogFrame';
import { countdown, group, label, list } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { ViewMgr } from '../../core/views/ViewMgr';
import type { Node } from '../../engine/display/Node';
import { Touch } from '../../engine/events/TouchEvent';
import { skinned } from '../../engine/ui/skin';
import { CreateGiftConst } from '../../player/goals/CreateGiftConst';
import { CreateGiftCtrl } from '../../player/goals/CreateGiftCtrl';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import type { CreateGiftConfig } from '../../player/payments/welfareTables';
import { goodsCell } from '../../player/widgets/goodsCell';
import { SlotRenderer } from '../../player/widgets/SlotRenderer';

const CreateGiftItemSkin = group({ width: 132, height: 132 }, [goodsCell({ id: 'item', x: 9, y: 9 })]);

/** One gift: it glows when it can be claimed. */
class CreateGiftItemUi extends skinned(SlotRenderer<CreateGiftConfig>, CreateGiftItemSkin) {
  constructor() {
    super();
    this.slot.isUseClick = false;
    this.addEventListener(Touch.tap, this.claim, this);
  }

  protected override dataChanged(): void {
    const reward = this.data && PropsCtrl.getInstance().getRewardVo(this.data.award['0']);
    if (!this.data || !reward) return;
    const gifts = CreateGiftCtrl.getInstance().getCurlModel();
    const isClaimed = gifts.getGiftStatus(this.data.id);
    this.slot.updateData(reward);
    this.slot.setGetStatus(isClaimed);
    if (!isClaimed && gifts.isDue(this.data.id)) this.slot.playEff();
  }

  private claim(): void {
    if (!this.data) return;
    const gifts = CreateGiftCtrl.getInstance();
    const { id } = this.data;
    if (gifts.getCurlModel().getGiftStatus(id)) ViewMgr.getInstance().showTips('该奖励已领取');
    else if (!gifts.getCurlModel().isDue(id)) ViewMgr.getInstance().showTips('未到领取时间');
    else gifts.send30111(id);
  }
}

const CreateGiftSkin = group({}, [
  group({ id: 'group', width: 600, height: 632, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('在线好礼'),
    label({ styleName: 'body', text: '下一份礼物', horizontalCenter: 0, y: 96 }),
    countdown({ id: 'timeLabel', styleName: 'heading', size: 34, horizontalCenter: 0, y: 126 }),
    list({ id: 'giftList', horizontalCenter: 0, y: 184, virtual: false, itemRenderer: CreateGiftItemUi, layout: { abreast: 4 } }),
  ]),
]);

/** Gifts for time online, and when the next one falls due. */
export class CreateGiftUi extends skinned(dialog(CreateGiftCtrl, { isMainDown: false }), CreateGiftSkin) {
  private readonly gifts = CreateGiftCtrl.getInstance();

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(CreateGiftConst.SCMD_30110, this.showGifts, this);
    this.showGifts();
  }

  /** The gift that comes next. */
  override guideTarget(): Node | undefined {
    const model = this.gifts.getCurlModel();
    return model.next && this.giftList.getRenderer(model.getCreateGiftList().indexOf(model.next));
  }

  private showGifts(): void {
    const model = this.gifts.getCurlModel();
    const all = model.getCreateGiftList();
    this.giftList.refresh(all);
    const waiting = all.find(({ id }) => !model.isDue(id));
    const seconds = waiting && model.secondsUntil(waiting.id);
    // Then another one glows, if the server has counted as much.
    if (seconds) this.timeLabel.run(seconds, () => this.gifts.send30110());
    else this.timeLabel.run(0);
    if (all.length && all.every(({ id }) => model.getGiftStatus(id))) this.onHide();
  }
}
