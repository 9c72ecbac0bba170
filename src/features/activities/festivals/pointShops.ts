/*
 * Runs two shops where goods cost points instead of money. Config rows and the server's purchase
 * counts are merged into one Ware shape, which cells, pages and quantity dialogs share. A page
 * asks the server for its shop when shown and redraws on the answer; a cell's buy has the
 * controller open the quantity dialog, which learns the chosen ware through an event. The answer
 * that redraws the page also refreshes the open dialog, so both follow the same counts. Each shop
 * supplies its currency, controller and messages through small subclasses.
 */
import type { AwardList } from '../../../common/tables/playerTables';
import { GlobalConst } from '../../../common/global/GlobalConst';
import type { CtrlBase } from '../../../core/CtrlBase';
import type { EventName } from '../../../core/event';
import { CommonUtils } from '../../../core/utils/CommonUtils';
import { PropsConst } from '../../../player/items/PropsConst';
import { PropsCtrl } from '../../../player/items/PropsCtrl';
import { rewardsIn } from '../../../player/items/RewardVo';
import { RoleCtrl } from '../../../player/role/RoleCtrl';
import { QuantityDialog } from '../../../player/widgets/QuantityDialog';
import { SaleCell, saleRow } from '../../../player/widgets/SaleCell';
import { activityIds, activityStatus } from '../DesenoActivityConst';
import { DesenoActivityCtrl } from '../DesenoActivityCtrl';
import { MarketWindow } from '../MarketWindow';
import { Shelves } from '../Shelves';
import type { BeastWareRow, KitWareRow } from './draws/drawTables';
import { MidAutumnActivityConst } from './MidAutumnActivityConst';
import { MidAutumnActivityCtrl } from './MidAutumnActivityCtrl';
import { PropitiousActivityConst } from './PropitiousActivityConst';
import { PropitiousActivityCtrl } from './PropitiousActivityCtrl';

/** What points buy. */
interface Ware {
  id: number;
  award: AwardList;
  price: AwardList;
  /** 0 for as many as one likes. */
  most: number;
  /**
   * Undefined when the model has no purchase record for the ware. That differs from 0, because the
   * level check in the cell applies only without a record.
   */
  bought: number | undefined;
  isBargain: boolean;
  /** Who hasn't bought it yet needs this level. */
  level: number;
}

/** The currency of a shop. */
interface Points {
  points: number;
  icon: string;
}
const KIT: Points = { points: PropsConst.BASE_ID_SECRET, icon: 'tubiao_28' };
const BEAST: Points = { points: PropsConst.BASE_ID_DEVOTE_SCORE, icon: 'tubiao_29' };

const kits = () => MidAutumnActivityCtrl.getInstance();
const beast = () => PropitiousActivityCtrl.getInstance();

/**
 * Joins a config row with the purchase record as it stands now. The result is a snapshot, so it is
 * built anew for each redraw and each dialog lookup.
 */
const kitWare = ({ id, award, price, purchase_times: most, value, level }: KitWareRow): Ware => {
  const bought = kits().getCurlModel().getScmdShopInfo(id)?.num;
  return { id, award, price, most, bought, isBargain: value === 1, level };
};
/**
 * These rows bring neither a bargain mark nor a level, so both get neutral values: a level of 0
 * locks nobody out.
 */
const beastWare = ({ shop_id: id, award, cost_score: price, limit_num: most }: BeastWareRow): Ware => {
  const bought = beast().getCurlModel().getScmdShopInfo(id)?.buy_num;
  return { id, award, price, most, bought, isBargain: false, level: 0 };
};

// ---- Goods

abstract class PointsCell extends SaleCell<Ware> {
  /**
   * Set by a field of the subclass, which is assigned only after the base constructor has
   * returned. Base classes may read it in later calls, not while constructing.
   */
  protected abstract readonly currency: Points;

  protected override showGoods({ award, price, most, bought, isBargain, level }: Ware): void {
    // The first entries of award and price are taken without a check, so both must hold at least
    // one.
    const [{ base_id, quantity: num }] = rewardsIn(award);
    const [{ quantity }] = rewardsIn(price);
    // A most of 0 means no limit, so such a ware never counts as sold out. With a most of 5, it is
    // sold out at 5 bought.
    const isSold = most > 0 && bought === most;
    // At level 20, a ware for level 30 is locked while there is no purchase record; once there is
    // one, the level no longer matters.
    const isTooHigh = bought === undefined && level > RoleCtrl.getInstance().level;
    const { points, icon } = this.currency;
    const goods = this.showSale({ base_id, num, price: quantity, icon, purse: points, badge: isBargain ? '特惠' : '', isSold });
    if (goods) this.nameLabel.styleName = PropsConst.STYLE_COLOR_LIST2[goods.color];
    // The level notice takes precedence over the limit, and a ware without a limit shows no text.
    // With no record, the count reads as 0.
    this.limitLabel.text = isTooHigh ? `${level}级可购` : most ? `限购：${bought ?? 0}/${most}` : '';
    // The flag is true when the ware can be bought, the same value that lets the group take
    // touches below.
    CommonUtils.setComponentGray(this.buyGroup, !isSold && !isTooHigh);
    this.buyGroup.touchEnabled = !isSold && !isTooHigh;
  }
}

class MidAutumnActivityShopItemUi extends PointsCell {
  protected readonly currency = KIT;
  protected buy({ id }: Ware): void {
    kits().openShopBatchBuyView(id);
  }
}

class PropitiousActivityShopItemUi extends PointsCell {
  protected readonly currency = BEAST;
  protected buy({ id }: Ware): void {
    beast().openShopBatchBuyView(id);
  }
}

// ---- Pages

abstract class PointsShop extends Shelves<Ware> {
  protected abstract readonly currency: Points;
  protected abstract ask(): void;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.moneyImg.source = this.currency.icon;
    // Points can change outside the shop, so the balance also follows the role's attribute event
    // and not just the shop's answer.
    this.hear(RoleCtrl.getInstance(), GlobalConst.update_role_attribute, this.showPoints);
    this.showPoints();
  }

  /**
   * Asks on each showing, not just on the first, so purchase counts are current whenever the page
   * returns. The redraw waits for the event heard in childrenCreated.
   */
  override onShow(): void {
    super.onShow();
    this.ask();
  }

  protected showPoints(): void {
    this.roleAssetLab.text = PropsCtrl.getInstance().ownedNum(this.currency.points);
  }
}

/** What the points of silk bags buy, as long as there are bags. */
export class MidAutumnActivityShopUi extends PointsShop {
  protected readonly currency = KIT;
  protected readonly row = saleRow(MidAutumnActivityShopItemUi, 'shop_board');

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.hear(kits(), MidAutumnActivityConst.SCMD_19058, this.refresh);
  }

  private refresh(): void {
    // The answer may follow a purchase, so the balance is redrawn along with the wares.
    this.showPoints();
    this.showWares(kits().getCurlModel().getKitRecruitShopList().map(kitWare));
  }

  protected ask(): void {
    kits().send19058();
  }
}

/** What the lucky beast's points buy; it sells on for a while when the beast has left. */
export class PropitiousActivityShopUi extends PointsShop {
  protected readonly currency = BEAST;
  protected readonly row = saleRow(PropitiousActivityShopItemUi, 'shop_board');

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.hear(beast(), PropitiousActivityConst.SCMD_19066, this.refresh);
  }

  protected ask(): void {
    beast().send19066();
  }

  private refresh(): void {
    this.showPoints();
    this.showWares(beast().getCurlModel().getPropitiousShopList().map(beastWare));
    // The end time comes with the shop's own data; 0 stands in while there is none.
    this.showEnd(beast().getCurlModel().shop?.end_time ?? 0);
  }
}

// ---- Windows

/** One page each; nothing else has ever moved in. */
abstract class PointsWindow extends MarketWindow {
  constructor(ctrl: CtrlBase) {
    super();
    this.follow(ctrl);
  }

  protected openShop(name: string, icon: string, page: typeof MidAutumnActivityShopUi | typeof PropitiousActivityShopUi): void {
    // The 1 at the end picks the market to open and must match the id in the single entry.
    this.openMarkets([{ id: 1, name, icon: `activityIcon/${icon}.png`, page, isLeftOut: false }], 1);
  }

  /** Its sign is there while one of these is. */
  protected showSign(...activities: number[]): void {
    // One activity with a status other than close2 is enough to keep the sign at index 0 visible.
    const list = DesenoActivityCtrl.getInstance().getCurlModel();
    this.setTagIsVisible(
      0,
      activities.some((one) => list.getActivityStatus(one) !== activityStatus.close2),
    );
  }
}

export class MidAutumnActivityShopMainUi extends PointsWindow {
  constructor() {
    super(kits());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.openShop('秘宝商店', 'hh_icon_mbsc1', MidAutumnActivityShopUi);
    this.showSign(activityIds.activity_id2001, activityIds.activity_id2002);
  }
}

export class PropitiousActivityShopMainUi extends PointsWindow {
  constructor() {
    super(beast());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.openShop('祥瑞商城', 'xr_icon_yxrsc1', PropitiousActivityShopUi);
    this.showSign(activityIds.activity_id2201);
  }
}

// ---- How many

abstract class PointsDialog extends QuantityDialog {
  protected abstract readonly currency: Points;
  /**
   * The ware on show, kept so that the dialog can redraw it after a purchase and name it when
   * buying.
   */
  private id = 0;

  constructor(
    ctrl: CtrlBase,
    private readonly chosen: EventName<[goods: number]>,
    /** Something was bought. */
    private readonly changed: EventName<[]>,
  ) {
    super(ctrl);
  }

  protected abstract find(id: number): Ware | undefined;
  protected abstract send(id: number, count: number): boolean;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(this.chosen, this.show, this);
    // A purchase changes both the points and the count left, so the same ware is shown again with
    // new bounds. A dialog already closing is left alone.
    this.addDataEventListener(this.changed, () => !this.isClosing && this.show(this.id), this);
  }

  private show(id: number): void {
    const ware = this.find(id);
    const [reward] = rewardsIn(ware?.award);
    const goods = PropsCtrl.getInstance().getItemDataConfigByBaseId(reward?.base_id);
    // An unknown ware or one without item data changes nothing: id is set only after this check,
    // so the former ware stays selected.
    if (!ware || !goods) return;
    this.id = id;
    const { points, icon } = this.currency;
    const [{ quantity: price }] = rewardsIn(ware.price);
    // The upper bound is the smaller of what the points pay for and what the limit leaves. With
    // 250 points at a price of 60, 4 are affordable; if 2 of 5 are bought, 3 are left and most
    // becomes 3. Without a limit, left is undefined and only the points count.
    const affordable = Math.floor(PropsCtrl.getInstance().ownedNum(points) / price);
    const left = ware.most ? ware.most - (ware.bought ?? 0) : undefined;
    const most = Math.min(affordable, left ?? Infinity);
    // The lower bound is normally 1 but drops to 0 with most, so the range is never upside down.
    this.ask({ goods, quantity: reward.quantity, price, icon, purse: points, most, least: Math.min(most, 1), left });
    // Reached after buying the last one: the redraw finds none left and closes the dialog.
    if (left === 0) this.onHide();
  }

  /** Who can't pay even one is told so by the server. */
  protected override buy(count: number): boolean {
    // With too few points the dialog's range is 0 to 0; the count is raised to 1 so that the
    // request is still a valid purchase for the server to answer.
    return this.send(this.id, Math.max(count, 1));
  }
}

export class MidAutumnActivityShopBatchBuyUi extends PointsDialog {
  protected readonly currency = KIT;
  constructor() {
    super(kits(), MidAutumnActivityConst.CYCLE_EXCHANGE_SHOP_BATCH_BUY_EVT, MidAutumnActivityConst.SCMD_19058);
  }
  /**
   * Searches freshly built wares, so bought already includes the latest answer when the dialog
   * redraws.
   */
  protected find(id: number): Ware | undefined {
    return kits()
      .getCurlModel()
      .getKitRecruitShopList()
      .map(kitWare)
      .find((ware) => ware.id === id);
  }
  protected send(id: number, count: number): boolean {
    return kits().send19059(id, count);
  }
}

export class PropitiousActivityShopBatchBuyUi extends PointsDialog {
  protected readonly currency = BEAST;
  constructor() {
    super(beast(), PropitiousActivityConst.CYCLE_EXCHANGE_SHOP_BATCH_BUY_EVT, PropitiousActivityConst.SCMD_19066);
  }
  protected find(id: number): Ware | undefined {
    return beast()
      .getCurlModel()
      .getPropitiousShopList()
      .map(beastWare)
      .find((ware) => ware.id === id);
  }
  protected send(id: number, count: number): boolean {
    return beast().send19067(id, count);
  }
}
