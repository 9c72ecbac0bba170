/*
 * Shows the player's role in the top bar and the currencies chosen for its two slots. `showRole`
 * fills in everything about the role, while `showField` and `showLook` redraw just the part that a
 * change touches. The currencies are separate: `showMoney` stores their ids, and counts and
 * `moneyOf` are read from that list. Nothing here listens for role changes, so the owner has to
 * call these methods.
 */
import { element, group, image, label, redDot, remoteIcon } from '../../core/kit/elements';
import { textStyles } from '../../core/kit/textStyles';
import { StringUtil } from '../../core/utils/StringUtil';
import type { Node } from '../../engine/display/Node';
import { Group } from '../../engine/ui/Group';
import { skinned } from '../../engine/ui/skin';
import type { int64 } from '../../net/int64';
import { CURRENCIES } from '../../player/items/PropsConst';
import { MainConst } from '../../player/main/MainConst';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import type { RoleField, RoleInfo } from '../../common/global/RoleInfo';
import { EHeadWayType } from '../../player/tips/TipsConst';
import { headCell } from '../../player/widgets/headCell';
import { HeadSlot } from '../../player/widgets/HeadSlot';
import { lookOf, officeOf } from '../../player/looks/playerLooks';
import { lookType, SettingConst } from '../../player/looks/SettingConst';
import { SettingCtrl } from '../../player/looks/SettingCtrl';
import { currencySlot } from './CurrencySlot';

/** The width of the full experience bar. */
const expMaxW = 623;
/** The bar is lower from here on than beside the player's head. */
const LOW = { x: 362, y: 64 };
/** Names have a style for every office level, from this one on. */
const FIRST_NAME_STYLE = 119;

/**
 * The experience track begins 2 before the fill and is 4 wider than `expMaxW`, which leaves an
 * edge of 2 on both sides of a full bar.
 */
const TopBarSkin = group({ width: 720, height: 122 }, [
  image({ source: 'main_top_bar' }),
  image({ source: 'exp_track', x: 95, y: 1, width: expMaxW + 4 }),
  image({ id: 'expImg', source: 'exp_fill', x: 97, y: 3, width: 0 }),
  headCell({ id: 'head', x: 5, y: 6 }),
  image({ source: 'main_level', x: 8, y: 85, width: 52 }),
  label({ id: 'levLabel', styleName: 'number', size: 19, align: 'center', x: 8, y: 86, width: 52 }),
  redDot({ id: 'headRedImg', follows: SettingConst.SETTING_RED, x: 86, y: 4 }),
  remoteIcon({ id: 'officeImg', x: 112, y: 19, width: 66, height: 30 }),
  // The office's own colour is on the badge in front; here the name is written like all else in the bar.
  label({
    id: 'nameLabel',
    ...textStyles.nameOnDark,
    fits: true,
    wraps: false,
    verticalAlign: 'middle',
    x: 183,
    y: 18,
    width: 156,
    height: 32,
  }),
  image({ source: 'badge_vip', x: 112, y: 62, width: 72 }),
  label({ styleName: 'buttonGold', size: 17, letterSpacing: 0, text: 'VIP', x: 120, y: 66 }),
  label({ id: 'vipLv', styleName: 'buttonGold', size: 19, letterSpacing: 0, x: 156, y: 64 }),
  image({ source: 'icon_power', x: 184, y: 57 }),
  label({ id: 'fightLabel', styleName: 'number', size: 26, fits: true, wraps: false, x: 221, y: 60, width: 104, height: 34 }),
  currencySlot({ id: 'currencyGroup2', x: 344, y: 14 }),
  currencySlot({ id: 'currencyGroup1', x: 532, y: 14 }),
]);

/** Who the player is, how strong, and what they can spend. */
export class TopBar extends skinned(Group, TopBarSkin) {
  /**
   * The order decides which currency goes where: the first id belongs to `currencyGroup1`, the
   * right-hand slot at x 532, and the second to the left-hand one at x 344.
   */
  readonly slots = [this.currencyGroup1, this.currencyGroup2];
  private readonly headSlot = new HeadSlot(this.head);
  /** The currencies, one a slot. */
  private money: readonly number[] = [];

  constructor() {
    super();
    this.headSlot.wayType = EHeadWayType.mainUpUi;
  }

  /** What lies below its lower part can be tapped. */
  override findTouched(x: number, y: number): Node | true | undefined {
    // LOW is measured in the bar's own coordinates, so the point is converted first. A tap at
    // (400, 80) passes through to what lies behind; (400, 40) and (300, 80) are still looked up in
    // the bar.
    const point = this.fromParent(x, y);
    return point.x > LOW.x && point.y > LOW.y ? undefined : super.findTouched(x, y);
  }

  showRole(role: RoleInfo): void {
    this.levLabel.text = role.lev;
    this.fightLabel.text = role.fc;
    this.vipLv.text = role.vip_lev;
    this.showExp(role);
    this.showHead(role);
    this.showName(role);
  }

  /**
   * A field that the bar doesn't show is ignored. A changed name replaces only the text, as badge
   * and style depend on the looks. `exp` and `exp_max` both lead to the same redraw, because the
   * width is their ratio.
   */
  showField(role: RoleInfo, field: RoleField): void {
    if (field === 'name') this.nameLabel.text = role.name;
    else if (field === 'lev') this.levLabel.text = role.lev;
    else if (field === 'fc') this.fightLabel.text = role.fc;
    else if (field === 'vip_lev') this.vipLv.text = role.vip_lev;
    else if (field === 'exp' || field === 'exp_max') this.showExp(role);
    else if (CURRENCIES.some((currency) => currency.field === field)) this.showCounts();
  }

  /**
   * The office is taken from the looks, so a change of the `vip` look redraws badge, style and
   * name together.
   */
  showLook(role: RoleInfo, look: lookType): void {
    if (look === lookType.head) this.showHead(role);
    else if (look === lookType.vip) this.showName(role);
  }

  private showExp({ exp, exp_max }: RoleInfo): void {
    this.expImg.width = expWidth(exp, exp_max);
  }

  private showHead({ looks }: RoleInfo): void {
    const head = SettingCtrl.getInstance().getCurlModel().getHeadConfigById(lookOf(looks, lookType.head));
    // A head without a configuration leaves the previous picture in place.
    if (head) this.headSlot.updateData({ icon: head.icon });
  }

  /** In the style of the player's office, whose badge stands in front of it. */
  private showName({ name, looks }: RoleInfo): void {
    // The office number picks both badge and style: office 3 gives `office/3.png` and
    // `newfontStyle122`.
    const office = officeOf(looks);
    this.officeImg.icon = `office/${office}.png`;
    this.nameLabel.styleName = `newfontStyle${FIRST_NAME_STYLE + office}`;
    this.nameLabel.text = name;
  }

  // ---- Currencies

  moneyOf(slot: number): number | undefined {
    // Undefined until `showMoney` has been called, and for a slot beyond the list.
    return this.money[slot];
  }

  /**
   * Expects an id for each of the two slots; further ids are kept but not shown.
   */
  showMoney(baseIds: readonly number[]): void {
    // Copied, so that later changes to the caller's array can't make icons and counts disagree.
    this.money = [...baseIds];
    this.slots.forEach((slot, i) => {
      slot.iconImg.source = PropsCtrl.getInstance().getMoneyImgByMoneyBaseId(this.money[i]);
      slot.redImg.follows = MainConst.MONEY_RED_ + this.money[i];
    });
    // Has to follow the assignment of `money`, from which the counts are looked up.
    this.showCounts();
  }

  /**
   * Recounts both slots without touching icons or red dots, which is enough when only an amount
   * has changed.
   */
  private showCounts(): void {
    const props = PropsCtrl.getInstance();
    this.slots.forEach(
      ({ countLabel }, i) => (countLabel.text = StringUtil.shortNumber(props.getNumVlaueByMoneyBaseId(this.money[i]), 5)),
    );
  }
}

export const topBar = element(TopBar);

/**
 * With 50 of 200 the share is 0.25 and the width 155.75. A missing or zero maximum gives 0, which
 * avoids dividing by zero, and a missing `exp` counts as 0. The share is held between 0 and 1, so
 * 300 of 200 still gives 623.
 */
function expWidth(exp: int64 | undefined, most: int64 | undefined): number {
  const share = most?.dataNum ? (exp?.dataNum ?? 0) / most.dataNum : 0;
  return Math.min(Math.max(share, 0), 1) * expMaxW;
}
