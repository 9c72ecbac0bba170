import { alertType } from '../../common/alert/AlertConst';
import { AlertCtrl } from '../../common/alert/AlertCtrl';
import { group, image, label } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { ViewMgr } from '../../core/views/ViewMgr';
import { Touch } from '../../engine/events/TouchEvent';
import { Group } from '../../engine/ui/Group';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { element, skinned } from '../../engine/ui/skin';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { RechargeCtrl } from '../../player/payments/RechargeCtrl';
import { WelfareCtrl } from '../../player/payments/WelfareCtrl';
import type { SignInConfig } from '../../player/payments/welfareTables';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { OFFERS } from '../../player/widgets/OfferWindow';
import { goodsCell } from '../../player/widgets/goodsCell';
import { ItemSlot } from '../../player/widgets/ItemSlot';

export const ABREAST = 5;
const ROW = 130;
const WIDTH = OFFERS.width / ABREAST;

/** A day, seen from today. */
enum EDay {
  past,
  /** Its reward can be taken. */
  due,
  /** It was taken, and a payment brings it once more. */
  onceMore,
  paidOnceMore,
  future,
}

const STATUS: Partial<Record<EDay, string>> = { [EDay.past]: 'sys_icon_yzylq', [EDay.onceMore]: 'sys_icon_yzzlyc' };

const SignInItemSkin = group({ width: WIDTH, height: ROW, touchEnabled: true, touchChildren: false }, [
  goodsCell({ id: 'item', x: (WIDTH - 102) / 2, y: 0, scale: 0.9 }),
  image({ id: 'statusImg', horizontalCenter: 0, y: 24 }),
  label({ id: 'dayLab', styleName: 'bodySmall', size: 18, horizontalCenter: 0, y: 103 }),
]);

/** A day of the calendar. */
export class SignInItemUi extends skinned(Group, SignInItemSkin) {
  private readonly slot = new ItemSlot(this.item, true);
  private row: SignInConfig | undefined;

  constructor() {
    super();
    CommonUtils.regUiClickEffect(this, CommonUtils.scaleValue);
    this.addEventListener(Touch.tap, this.sign, this);
  }

  show(row: SignInConfig | undefined): void {
    this.row = row;
    this.visible = row !== undefined;
    const reward = PropsCtrl.getInstance().getRewardVo(row?.award['0']);
    if (!row || !reward) return;
    this.slot.updateData(reward);
    this.dayLab.text = `第${row.day}天`;
    const day = this.dayAsSeen(row.day);
    this.statusImg.source = STATUS[day];
    this.item.alpha = day === EDay.past ? 0.6 : 1;
    if (day === EDay.due || day === EDay.paidOnceMore) this.slot.playEff();
  }

  private dayAsSeen(day: number): EDay {
    const { is_sign = 0, acc_days = 0, is_crg_award = 0 } = WelfareCtrl.getInstance().getCurlModel().scmd30101Data ?? {};
    const next = acc_days + (is_sign ? 0 : 1);
    if (day !== next) return day < next ? EDay.past : EDay.future;
    if (!is_sign) return EDay.due;
    if (is_crg_award) return EDay.past;
    return (RoleCtrl.getInstance().getRoleInfo()?.every_day_charge ?? 0) > 0 ? EDay.paidOnceMore : EDay.onceMore;
  }

  private sign(): void {
    if (!this.row) return;
    const welfare = WelfareCtrl.getInstance();
    const day = this.dayAsSeen(this.row.day);
    if (day === EDay.future) ViewMgr.getInstance().showTips('未达到签到天数');
    else if (day === EDay.due) welfare.send30102();
    else if (day === EDay.paidOnceMore) welfare.send30104();
    else if (day === EDay.onceMore) {
      AlertCtrl.getInstance().showAlert({
        type: alertType.normal,
        title: '提示',
        str: "当天充值<font color='#448822'>任意金额</font>可<font color='#448822'>额外</font>获得一次奖励",
        rightName: '前往充值',
        backFun: () => RechargeCtrl.getInstance().showRechargeView(),
      });
    }
  }
}

const day = element(SignInItemUi, { centred: true });

const SignInListItemSkin = group({ width: OFFERS.width, height: ROW }, [
  group(
    { id: 'itemGroup' },
    Array.from({ length: ABREAST }, (_, i) => day({ name: `item${i + 1}`, x: i * WIDTH })),
  ),
]);

/** Five days of the calendar. */
export class SignInListItemUi extends skinned(ItemRenderer<readonly SignInConfig[]>, SignInListItemSkin) {
  private readonly days = this.itemGroup.children.filter((child) => child instanceof SignInItemUi);

  protected override dataChanged(): void {
    this.days.forEach((one, i) => one.show(this.data?.[i]));
  }
}
