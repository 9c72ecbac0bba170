import { CtrlBase } from '../../core/CtrlBase';
import { ModelBase } from '../../core/ModelBase';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { AlertConst, alertType, type NormalAlertData } from './AlertConst';

/** Asks the player for consent: `AlertCtrl.getInstance().showAlert({ type: alertType.normal, str: '…', backFun })`. */
export class AlertCtrl extends CtrlBase {
  protected override m_curModel = new ModelBase();
  /** The words to which the player has just agreed. */
  private agreed: string | undefined;

  showAlert(request: NormalAlertData): void {
    if (request.type !== alertType.normal && request.type !== alertType.fairyland) return;
    const isAgreed = request.str === this.agreed;
    this.agreed = undefined;
    if (isAgreed && request.backFun?.() !== false) return;
    this.openWith(ViewConst.aletNormalUi, AlertConst.SET_NORMAL_ALERT_DATA, request);
  }

  /** To a question whose dialog has closed. */
  agree(request: NormalAlertData): void {
    this.agreed = request.str;
    try {
      if (request.again) request.again();
      else this.showAlert(request);
    } finally {
      this.agreed = undefined;
    }
  }

  closeNormalAlertUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.aletNormalUi);
  }
}
