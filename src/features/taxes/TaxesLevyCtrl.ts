import { CtrlBase } from '../../core/CtrlBase';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import { TaxesKevyModel } from './TaxesKevyModel';

/** Taxes: copper coins, a few times a day. */
export class TaxesLevyCtrl extends CtrlBase<TaxesKevyModel> {
  protected override m_curModel = new TaxesKevyModel();

  override registerNetListener(): void {
    this.onMessage(30701, (state) => this.m_curModel.scmd30701Handler(state));
    this.onReply(30702, (state) => this.m_curModel.scmd30702Handler(state));
  }

  override reqDataBeforeEnter(): void {
    this.send30701();
  }

  override clearCtrlState(): void {
    this.m_curModel.clear();
  }

  openTaxesLevyView(): void {
    ViewMgr.getInstance().showView(ViewConst.taxesLevyUi, ['taxesLevy.json']);
  }

  send30701(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S30701, {});
  }

  send30702(tier: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S30702, { type: tier });
  }
}
