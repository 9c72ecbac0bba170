import { GameWorld } from '../../core/GameWorld';
import { group, image, label, list, scroller } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { NetMgr } from '../../net/NetMgr';
import { inRows } from '../../player/heroes/heroRow';
import { PropsConst } from '../../player/items/PropsConst';
import { rewardsIn } from '../../player/items/RewardVo';
import { OFFERS } from '../../player/widgets/OfferWindow';
import { ABREAST, ROW_HEIGHT, SaleCell, saleRow } from '../../player/widgets/SaleCell';
import { activityIds, DesenoActivityConst, type Ware } from './DesenoActivityConst';
import { DesenoActivityCtrl } from './DesenoActivityCtrl';
import { MARKETS } from './stalls';

const BARGAIN = 1;
const LINE = 52;
const SHELVES = { left: 12, right: 12, top: OFFERS.top + LINE, bottom: OFFERS.bottom };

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

const CycleExchangeShopSkin = group({}, [
  label({ id: 'timeLab', styleName: 'name', size: 21, x: OFFERS.left + 8, y: OFFERS.top + 6 }),
  group({ id: 'assetGroup', right: OFFERS.right + 8, y: OFFERS.top - 2, height: 44, layout: row({ gap: 6, align: 'middle' }) }, [
    image({ id: 'moneyImg', width: 42, height: 42 }),
    label({ id: 'roleAssetLab', styleName: 'numberOnPaper', size: 28 }),
  ]),
  scroller({ id: 'content', ...SHELVES }, [list({ id: 'shopList', itemRenderer: CycleExchangeShopListItemUi })]),
]);

/** What a market sells for its tokens. */
export class CycleExchangeShopUi extends skinned(ViewUiBase, CycleExchangeShopSkin) {
  protected readonly activity: number = activityIds.activity_id7;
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
    const left = end + market.delay - NetMgr.getInstance().getTime();
    this.timeLab.text = `剩余时间：${left < 0 ? '活动已结束' : CommonUtils.getTimeFormat2(left)}`;
    const wares = market.list.split(',').map((id): Ware => ({ activity_id: this.activity, shop_id: Number(id) }));
    this.shopList.refresh(inRows(wares, ABREAST));
    this.spreadShelves();
  }

  /** On tall phones they hang further apart. */
  private spreadShelves(): void {
    const rows = this.shopList.shown.length;
    const room = GameWorld.winHeight - SHELVES.top - SHELVES.bottom;
    const gap = rows ? Math.max(room / rows - ROW_HEIGHT, 0) : 0;
    if (gap !== this.shopList.layout.gap) this.shopList.layout = { gap };
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    this.spreadShelves();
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
