import { CtrlBase } from '../../../core/CtrlBase';
import { ModelBase } from '../../../core/ModelBase';

/** The bazaar's place among the controllers. Its halls are shops, which `ShopCtrl` keeps and opens. */
export class MarketCtrl extends CtrlBase {
  private static gMarketCtrl: MarketCtrl | undefined;

  static getInstance(): MarketCtrl {
    return (this.gMarketCtrl ??= new MarketCtrl());
  }

  protected override m_curModel = new ModelBase();
}
