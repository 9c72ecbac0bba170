import { CtrlBase } from '../../core/CtrlBase';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import type { NetEvent } from '../../net/NetEvent';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { TaxesKevyModel } from './TaxesKevyModel';

/** Taxes: copper coins, a few times a day. */
export class TaxesLevyCtrl extends CtrlBase {
  private static gTaxesLevyCtrl: TaxesLevyCtrl | undefined;

  static getInstance(): TaxesLevyCtrl {
    return (this.gTaxesLevyCtrl ??= new TaxesLevyCtrl());
  }

  protected override m_curModel = new TaxesKevyModel();

  override getCurlModel(): TaxesKevyModel {
    return this.m_curModel;
  }

  override registerNetListener(): void {
    NetMgr.getInstance().addNetEventListener(NProtoNum.R30701, this.scmd30701Handler, this);
    NetMgr.getInstance().addNetEventListener(NProtoNum.R30702, this.scmd30702Handler, this);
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
    NetMgr.getInstance().sendMsg(NProtoNum.S30702, { type: tier });
  }

  private scmd30701Handler({ netData }: NetEvent<30701>): void {
    if (netData) this.m_curModel.scmd30701Handler(netData);
  }

  private scmd30702Handler({ netData }: NetEvent<30702>): void {
    if (!netData) return;
    if (netData.res === 0) GlobalCtrl.getInstance().showErrorMsg(netData.msg);
    else this.m_curModel.scmd30702Handler(netData);
  }
}
