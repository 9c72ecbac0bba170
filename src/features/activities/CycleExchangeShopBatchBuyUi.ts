import { PropsCtrl } from '../../player/items/PropsCtrl';
import { rewardsIn } from '../../player/items/RewardVo';
import { QuantityDialog } from '../../player/widgets/QuantityDialog';
import { DesenoActivityConst, type Ware } from './DesenoActivityConst';
import { DesenoActivityCtrl } from './DesenoActivityCtrl';
import { MARKETS } from './stalls';

/** How many of a market's goods to take: no more than the player has tokens for. */
export class CycleExchangeShopBatchBuyUi extends QuantityDialog {
  private ware: Ware | undefined;

  constructor() {
    super(DesenoActivityCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(DesenoActivityConst.CYCLE_EXCHANGE_SHOP_BATCH_BUY_EVT, this.show, this);
    this.addDataEventListener(DesenoActivityConst.UPDATE_ACTIVITY_SINGLE_EVT, this.activityChanged, this);
  }

  /** The last purchase may be answered only now: less is left. */
  private activityChanged(activity: number): void {
    if (this.ware?.activity_id === activity && !this.isClosing) this.show(this.ware);
  }

  private show(ware: Ware): void {
    const activities = DesenoActivityCtrl.getInstance().getCurlModel();
    const row = activities.getActivityShopConfig(ware.shop_id);
    const [reward] = rewardsIn(row?.award);
    const goods = PropsCtrl.getInstance().getItemDataConfigByBaseId(reward?.base_id);
    if (!row || !goods) return;
    this.ware = ware;
    const { price, purchase_times } = row;
    const left = purchase_times - activities.getBought(ware);
    const tokens = activities.getTokens(ware.activity_id);
    this.ask({
      goods,
      quantity: reward.quantity,
      price,
      icon: MARKETS[ware.activity_id]?.token ?? '',
      purse: () => activities.getTokens(ware.activity_id),
      most: Math.max(Math.min(left, Math.floor(tokens / price)), 1),
      left,
    });
    if (!left) this.onHide();
  }

  protected override buy(count: number): boolean {
    return !this.ware || DesenoActivityCtrl.getInstance().send19025(this.ware, count);
  }
}
