import { PropsConst } from '../../player/items/PropsConst';
import { rewardsIn } from '../../player/items/RewardVo';
import { SaleCell, saleRow } from '../../player/widgets/SaleCell';
import { activityIds, DesenoActivityConst, type Ware } from './DesenoActivityConst';
import { DesenoActivityCtrl } from './DesenoActivityCtrl';
import { Shelves } from './Shelves';
import { MARKETS } from './stalls';

const BARGAIN = 1;

/** Goods of a market; as many as the player has tokens for, up to their limit. */
class CycleExchangeShopItemUi extends SaleCell<Ware> {
  protected override showGoods(ware: Ware): void {
    const activities = DesenoActivityCtrl.getInstance().getCurlModel();
    const { award, price, purchase_times: most, value } = activities.getActivityShopConfig(ware.shop_id)!;
    const [{ base_id, quantity }] = rewardsIn(award);
    const bought = activities.getBought(ware);
    const isSold = bought >= most;
    const goods = this.showSale({
      base_id,
      num: quantity,
      price,
      icon: MARKETS[ware.activity_id]?.token,
      purse: () => activities.getTokens(ware.activity_id),
      badge: value === BARGAIN ? '特惠' : '',
      isSold,
    });
    if (goods) this.nameLabel.styleName = PropsConst.STYLE_COLOR_LIST2[goods.color];
    this.limitLabel.text = isSold ? '' : `限购：${bought}/${most}`;
    this.buyGroup.touchEnabled = !isSold;
  }

  protected override buy(ware: Ware): void {
    DesenoActivityCtrl.getInstance().openShopBatchBuyView(ware);
  }
}

class CycleExchangeShopListItemUi extends saleRow(CycleExchangeShopItemUi, 'shop_board') {}

/** What a market sells for its tokens. */
export class CycleExchangeShopUi extends Shelves<Ware> {
  protected readonly activity: number = activityIds.activity_id7;
  protected readonly row = CycleExchangeShopListItemUi;
  private readonly activities = DesenoActivityCtrl.getInstance().getCurlModel();

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.moneyImg.source = MARKETS[this.activity]?.token;
    this.hear(DesenoActivityCtrl.getInstance(), DesenoActivityConst.UPDATE_ACTIVITY_SINGLE_EVT, this.activityChanged);
  }

  override onShow(): void {
    super.onShow();
    DesenoActivityCtrl.getInstance().askFor(this.activity);
  }

  private activityChanged(activity: number): void {
    if (activity === this.activity) this.refresh();
  }

  private refresh(): void {
    const market = this.activities.getActivityExchangeConfig(this.activity);
    const end = this.activities.getEndTime(this.activity);
    if (!market || end === undefined) return;
    this.roleAssetLab.text = this.activities.getTokens(this.activity);
    this.showEnd(end + market.delay);
    this.showWares(market.list.split(',').map((id) => ({ activity_id: this.activity, shop_id: Number(id) })));
  }
}

/** The markets, each with its page, in the order of their tabs. */
export const marketPages = (
  [
    [activityIds.activity_id7, '庆典集市'],
    [activityIds.activity_id103, '木牛集市'],
    [activityIds.activity_id104, '流马集市'],
    [activityIds.activity_id105, '贺岁集市'],
    [activityIds.activity_id106, '上元集市'],
  ] as const
).map(([activity, name], i) => ({
  id: activity,
  name,
  icon: `activityIcon/xh_icon_cycle${i + 1}.png`,
  page: class extends CycleExchangeShopUi {
    protected override readonly activity = activity;
  },
}));
