import { CtrlBase } from '../../../core/CtrlBase';
import { ModelBase } from '../../../core/ModelBase';

/** The bazaar's place among the controllers. Its halls are shops, which `ShopCtrl` keeps and opens. */
export class MarketCtrl extends CtrlBase {
  protected override m_curModel = new ModelBase();
}
