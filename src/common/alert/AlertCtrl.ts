import { CtrlBase } from '../../core/CtrlBase';
import { ModelBase } from '../../core/ModelBase';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { AlertConst, alertType, type NormalAlertData } from './AlertConst';

/** Asks the player for consent: `AlertCtrl.getInstance().showAlert({ type: alertType.normal, str: '…', backFun })`. */
export class AlertCtrl extends CtrlBase {
  protected override m_curModel = new ModelBase();

  showAlert(request: NormalAlertData): void {
    if (request.type !== alertType.normal && request.type !== alertType.fairyland) return;
    this.openWith(ViewConst.aletNormalUi, AlertConst.SET_NORMAL_ALERT_DATA, request);
  }

  closeNormalAlertUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.aletNormalUi);
  }
}
