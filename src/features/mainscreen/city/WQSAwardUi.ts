/*
 * Shows the daily gift with a single button whose caption follows the state that `CityCtrl` holds.
 * A tap sends an operation through `CityCtrl`; the new state comes back as an event, which either
 * redraws the button at once or opens the store and redraws a moment later. The timer of that
 * delay also decides whether taps count.
 */
import { closeButton, goldButton, group, image, label, list, panel, scroller } from '../../../core/kit/elements';
import { loadedPicture } from '../../../core/kit/loadedPicture';
import { dialog } from '../../../core/views/DialogUi';
import { skinned } from '../../../engine/ui/skin';
import { PlatformMgr } from '../../../platform/PlatformMgr';
import { PropsCtrl } from '../../../player/items/PropsCtrl';
import { GoodsItemRenderer } from '../../../player/widgets/GoodsItemRenderer';
import { CityCtrl } from './CityCtrl';
import { EWQSAwardState, EWQSOperateType, NCityConst } from '../../../player/main/NCityConst';
import { WQS_PICTURES, wqsAwards } from './wqsAwards';

/** The store's page opens over the game; afterwards the button speaks of the gift. */
const STORE_TIME = 1000;

const CAPTIONS: Readonly<Record<EWQSAwardState, string>> = {
  [EWQSAwardState.notLink]: '前往启动领取',
  [EWQSAwardState.canGain]: '立刻领取',
  [EWQSAwardState.hasGain]: '明日再来',
};

const WQSAwardUiSkin = group({}, [
  group({ id: 'group', width: 640, height: 470, horizontalCenter: 0, verticalCenter: 0 }, [
    panel({ left: 0, right: 0, top: 64, bottom: 0 }),
    image({ id: 'titleImg', horizontalCenter: 0, top: 0 }),
    label({ text: '每日从应用商店启动游戏，即可领取', horizontalCenter: 0, y: 142 }),
    image({ id: 'lineImg', horizontalCenter: 0, y: 176 }),
    scroller({ id: 'itemScroll', x: 53, y: 212, width: 534, height: 130, horizontal: true, vertical: false }, [
      list({ id: 'itemList', layout: { direction: 'across', gap: 10 } }),
    ]),
    goldButton({ id: 'okBtn', width: 270, horizontalCenter: 0, bottom: 36 }),
    closeButton({ id: 'closeBtn', right: 6, top: 56 }),
  ]),
]);

/** The daily gift for players who start the game from the app store. */
export class WQSAwardUi extends skinned(dialog(CityCtrl, { isMainDown: false }), WQSAwardUiSkin) {
  private timer = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The order in `WQS_PICTURES` matters: the line comes first, then the title.
    const [line, title] = WQS_PICTURES.map(loadedPicture);
    this.lineImg.source = line;
    this.titleImg.source = title;
    this.itemList.itemRenderer = GoodsItemRenderer;
    // Awards for which `PropsCtrl` has no item come back as null and are left out of the list.
    this.itemList.refresh(wqsAwards.map((award) => PropsCtrl.getInstance().getRewardVo(award)).filter((award) => award !== null));
    this.addClick(this.okBtn, this.clickOk);
    this.addDataEventListener(NCityConst.UPDATE_WQS_AWARD_STATE_EVT, this.updateState, this);
    this.showState();
  }

  /**
   * Draws the button for the current state; a state without a caption closes the window. The timer
   * is stopped first, so that taps count again once the delay is over.
   */
  private showState(): void {
    this.stopTimer();
    const state = CityCtrl.getInstance().getWQSState();
    const caption = CAPTIONS[state as EWQSAwardState];
    if (!caption) {
      CityCtrl.getInstance().closeWQSAwardUi();
      return;
    }
    this.okBtn.label = caption;
    this.okBtn.enabled = state !== EWQSAwardState.hasGain;
  }

  /**
   * Only a change to `canGain` leads to the store: the old caption then stays for 1000 ms. A
   * window that opens with `canGain` goes straight to `showState` and opens no store.
   */
  private updateState(state: EWQSAwardState): void {
    if (state !== EWQSAwardState.canGain) {
      this.showState();
      return;
    }
    this.stopTimer();
    PlatformMgr.getInstance().openWQSUrl();
    this.timer = this.after(STORE_TIME, this.showState);
  }

  /**
   * Zero means that no delay is running; `clickOk` relies on it.
   */
  private stopTimer(): void {
    this.stop(this.timer);
    this.timer = 0;
  }

  private clickOk(): void {
    // The button still speaks of the store.
    if (this.timer) return;
    const city = CityCtrl.getInstance();
    // From `notLink` the first tap asks for the link, and a tap after `canGain` asks for the gift.
    // With `hasGain` the button is disabled.
    const operation = city.getWQSState() === EWQSAwardState.notLink ? EWQSOperateType.openLink : EWQSOperateType.gainAward;
    city.wqsOperate(operation);
  }
}
