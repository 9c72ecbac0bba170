import { CtrlBase } from '../../core/CtrlBase';
import { ModelBase } from '../../core/ModelBase';
import { ETurn } from '../../core/views/Turns';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { GlobalConst } from '../../common/global/GlobalConst';
import { AttrNameConst } from '../../common/global/AttrNameConst';
import { RoleCtrl } from '../role/RoleCtrl';
import type { RoleField, RoleValue } from '../../common/global/RoleInfo';
import { ChangePowerConst, type ChangePowerData, TELL_POWER } from './ChangePowerConst';

/** Shows how the player's combat power changes; what comes while the popup is open is added up. */
export class ChangePowerCtrl extends CtrlBase {
  protected override m_curModel = new ModelBase();
  /** What the open popup counts from. */
  private last_power = 0;

  override registerNetListener(): void {
    RoleCtrl.getInstance().addEventListener(GlobalConst.update_role_attribute, this.updateRoleAttr, this);
  }

  private updateRoleAttr(field: RoleField, value: RoleValue, before?: RoleValue): void {
    if (field === AttrNameConst.roleConst[AttrNameConst.Player_Fc]) this.setPowerUi(Number(value), Number(before ?? 0));
  }

  setPowerUi(power: number, before: number): void {
    if (before) this.updatePower({ cur_power: power, last_power: before });
  }

  /** A window on the screen says it. */
  get isToldElsewhere(): boolean {
    return TELL_POWER.some((view) => ViewMgr.getInstance().viewIsVisible(view));
  }

  updatePower({ cur_power, last_power }: ChangePowerData): void {
    if (this.isToldElsewhere) return;
    const views = ViewMgr.getInstance();
    if (!views.viewIsVisible(ViewConst.changePowerUi) && !views.turns.isWaiting(this)) this.last_power = last_power;
    const change = { cur_power, last_power: this.last_power };
    views.turns.take(ETurn.power, this, () => {
      if (cur_power === this.last_power) this.closeView();
      else this.openWith(ViewConst.changePowerUi, ChangePowerConst.SHOW_CHANGE_POWER_VIEW, change);
    });
  }

  closeView(): void {
    ViewMgr.getInstance().closeView(ViewConst.changePowerUi);
  }
}
