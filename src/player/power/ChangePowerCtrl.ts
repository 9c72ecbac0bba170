import { CtrlBase } from '../../core/CtrlBase';
import { ModelBase } from '../../core/ModelBase';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { GlobalConst } from '../../common/global/GlobalConst';
import { AttrNameConst } from '../../common/global/AttrNameConst';
import { RoleCtrl } from '../role/RoleCtrl';
import type { RoleField, RoleValue } from '../../common/global/RoleInfo';
import { ChangePowerConst, type ChangePowerData } from './ChangePowerConst';

/** Shows every change of the player's combat power. */
export class ChangePowerCtrl extends CtrlBase {
  private static gChangePowerCtrl: ChangePowerCtrl | undefined;

  static getInstance(): ChangePowerCtrl {
    return (this.gChangePowerCtrl ??= new ChangePowerCtrl());
  }

  protected override m_curModel = new ModelBase();

  override registerNetListener(): void {
    RoleCtrl.getInstance().addEventListener(GlobalConst.update_role_attribute, this.updateRoleAttr, this);
  }

  private updateRoleAttr(field: RoleField, value: RoleValue, before?: RoleValue): void {
    if (field === AttrNameConst.roleConst[AttrNameConst.Player_Fc]) this.setPowerUi(Number(value), Number(before ?? 0));
  }

  setPowerUi(power: number, before: number): void {
    if (before) this.updatePower({ cur_power: power, last_power: before });
  }

  updatePower(change: ChangePowerData): void {
    this.closeView();
    this.openWith(ViewConst.changePowerUi, ChangePowerConst.SHOW_CHANGE_POWER_VIEW, change);
  }

  closeView(): void {
    ViewMgr.getInstance().closeView(ViewConst.changePowerUi);
  }
}
