import { group, image, label, list, progressBar, scroller } from '../../core/kit/elements';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import type { List } from '../../engine/ui/List';
import { skinned } from '../../engine/ui/skin';
import { NetMgr } from '../../net/NetMgr';
import { inRows } from '../../player/heroes/heroRow';
import { signType, WelfareConst } from '../../player/payments/WelfareConst';
import { WelfareCtrl } from '../../player/payments/WelfareCtrl';
import { chest } from '../../player/widgets/Chest';
import { OFFERS } from '../../player/widgets/OfferWindow';
import { ABREAST, SignInListItemUi } from './SignInListItemUi';

const HEAD = 284;
const BAR = { x: 130, y: 206, width: 470, height: 30 };
/** Days in a row that bring a box. */
const BOXES = [3, 7] as const;
const LAST_BOX = 7;
const BOX = 128;

const box = <const Id extends string>(id: Id, day: number) =>
  chest({ id, x: BAR.x + (BAR.width * day) / LAST_BOX - BOX / 2, y: 62, width: BOX, height: BOX });

/** The calendar runs on to its last two rows once it has come to them. */
const LAST_ROWS = { from: 20, scroll: 260, after: 50 };

const SignInSkin = group({}, [
  group({ id: 'group', x: OFFERS.left, y: OFFERS.top, width: OFFERS.width, height: HEAD - 12 }, [
    image({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 0 }),
    label({ styleName: 'heading', text: '累计签到', x: 20, y: 16 }),
    label({ id: 'dayLab', styleName: 'heading', size: 34, colour: '#b32a1e', x: 24, y: 196 }),
    progressBar({ id: 'dayBar', ...BAR }),
    box('boxBtn1', BOXES[0]),
    box('boxBtn2', BOXES[1]),
    label({ styleName: 'bodySmall', text: '3天', align: 'center', x: BAR.x + (BAR.width * 3) / 7 - 40, y: 238, width: 80 }),
    label({ styleName: 'bodySmall', text: '7天', align: 'center', x: BAR.x + BAR.width - 40, y: 238, width: 80 }),
  ]),
  scroller({ id: 'content', left: OFFERS.left, right: OFFERS.right, top: OFFERS.top + HEAD, bottom: OFFERS.bottom }, [
    list({ id: 'dayList', itemRenderer: SignInListItemUi }),
  ]),
]);

/** A reward for each day on which the player signs in, and boxes for days in a row. */
export class SignInUi extends skinned(ViewUiBase, SignInSkin) {
  private readonly boxes = [this.boxBtn1, this.boxBtn2];
  private scrolling = 0;

  getShopList(): List {
    return this.dayList;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.dayBar.labelDisplay.styleName = 'count';
    this.boxes.forEach((one, i) => this.addClick(one, () => this.clickBox(BOXES[i])));
    this.hear(WelfareCtrl.getInstance(), WelfareConst.SCMD_30101, this.showCalendar);
    this.showCalendar();
  }

  override onShow(): void {
    super.onShow();
    WelfareCtrl.getInstance().send30101();
  }

  private get state() {
    return WelfareCtrl.getInstance().getCurlModel().scmd30101Data;
  }

  private showCalendar(): void {
    const { state } = this;
    if (!state) return;
    const { acc_cycle, acc_days, cont_days, is_cont_award } = state;
    const days = WelfareCtrl.getInstance().getCurlModel().getSignInListByCycle(signType.day, acc_cycle);
    this.dayList.refresh(inRows(days, ABREAST));
    const isNearEnd = acc_days > LAST_ROWS.from || (acc_days === LAST_ROWS.from && !is_cont_award);
    if (isNearEnd && !NetMgr.getInstance().isRepeating) {
      this.stop(this.scrolling);
      this.scrolling = this.after(LAST_ROWS.after, () => (this.content.scrollV = LAST_ROWS.scroll));
    }
    this.dayBar.maximum = LAST_BOX;
    this.dayBar.value = cont_days;
    this.dayLab.text = `${cont_days}天`;
    this.boxes.forEach((one, i) => {
      const isDue = cont_days === BOXES[i] && !is_cont_award;
      one.show(i, cont_days >= BOXES[i] && !isDue, isDue);
    });
  }

  private clickBox(day: number): void {
    const { state } = this;
    if (!state || state.cont_days > day) return;
    const welfare = WelfareCtrl.getInstance();
    if (state.cont_days < day) {
      welfare.openWith(ViewConst.signInAwardPreviewUi, WelfareConst.INIT_SIGN_IN_AWARD_PREVIEW, state.acc_cycle, day);
    } else if (state.is_cont_award) ViewMgr.getInstance().showTips('该奖励已领取');
    else welfare.send30103();
  }
}
