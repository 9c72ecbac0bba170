import { CtrlBase } from '../../core/CtrlBase';
import type { NetEvent } from '../../net/NetEvent';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import { GlobalConst } from '../../common/global/GlobalConst';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { VipModel } from './VipModel';

/** The server answers from this role level on. */
const OPEN_LEVEL = 4;

/** VIP levels are earned by tasks: fetches them, claims their rewards and activates the next level. */
export class VipCtrl extends CtrlBase {
  private static gVipCtrl: VipCtrl | undefined;

  static getInstance(): VipCtrl {
    return (this.gVipCtrl ??= new VipCtrl());
  }

  protected override m_curModel = new VipModel();

  override getCurlModel(): VipModel {
    return this.m_curModel;
  }

  override registerNetListener(): void {
    const net = NetMgr.getInstance();
    net.addNetEventListener(NProtoNum.R12401, this.scmd12401Handler, this);
    net.addNetEventListener(NProtoNum.R12402, this.scmd12402Handler, this);
    net.addNetEventListener(NProtoNum.R12403, this.scmd12403Handler, this);
    net.addNetEventListener(NProtoNum.R12405, this.scmd12405Handler, this);
  }

  override clearCtrlState(): void {
    this.m_curModel.clear();
    this.stopWatching();
  }

  /** Asks now, or once the role has reached the level. */
  override reqDataBeforeEnter(): void {
    this.stopWatching();
    if ((RoleCtrl.getInstance().getRoleInfo()?.lev ?? 0) >= OPEN_LEVEL) {
      this.send12401();
      return;
    }
    const role = RoleCtrl.getInstance().getCurlModel();
    role.addEventListener(GlobalConst.update_role_data, this.reqDataBeforeEnter, this);
    role.addEventListener(GlobalConst.update_role_attribute, this.reqDataBeforeEnter, this);
  }

  private stopWatching(): void {
    const role = RoleCtrl.getInstance().getCurlModel();
    role.removeEventListener(GlobalConst.update_role_data, this.reqDataBeforeEnter, this);
    role.removeEventListener(GlobalConst.update_role_attribute, this.reqDataBeforeEnter, this);
  }

  send12401(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S12401, {});
  }

  /** Claims the reward of a task. */
  send12403(taskId: number): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S12403, { task_id: taskId });
  }

  /** Activates the next level. */
  send12405(level: number): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S12405, { vip_lev: level });
  }

  private scmd12401Handler({ netData }: NetEvent<12401>): void {
    if (netData) this.m_curModel.scmd12401Handler(netData);
  }

  private scmd12402Handler({ netData }: NetEvent<12402>): void {
    if (netData) this.m_curModel.scmd12402Handler(netData);
  }

  private scmd12403Handler({ netData }: NetEvent<12403>): void {
    if (!netData) return;
    if (netData.res === 0) GlobalCtrl.getInstance().showErrorMsg(netData.msg);
    else this.m_curModel.scmd12403Handler(netData);
  }

  private scmd12405Handler({ netData }: NetEvent<12405>): void {
    if (!netData) return;
    if (netData.res === 0) GlobalCtrl.getInstance().showErrorMsg(netData.msg);
    else this.send12401();
  }
}
