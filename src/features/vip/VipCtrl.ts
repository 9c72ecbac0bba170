import { CtrlBase } from '../../core/CtrlBase';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { GlobalConst } from '../../common/global/GlobalConst';
import { funcGroup } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { VipModel } from './VipModel';

const PICTURES = [...['vip.json', 'vip2.json', 'vip3.json'], ...['', '_shang', '_xia'].map((part) => `vip/vip_bg_1${part}.jpg`)];
/** The server answers from this role level on. */
const OPEN_LEVEL = 4;

/** VIP levels are earned by tasks: fetches them, claims their rewards and activates the next level. */
export class VipCtrl extends CtrlBase<VipModel> {
  protected override m_curModel = new VipModel();

  override registerNetListener(): void {
    this.onMessage(12401, (state) => this.m_curModel.scmd12401Handler(state));
    this.onMessage(12402, (state) => this.m_curModel.scmd12402Handler(state));
    this.onReply(12403, (state) => this.m_curModel.scmd12403Handler(state));
    this.onReply(12405, () => this.send12401());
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

  openVipUi(): void {
    ViewMgr.getInstance().showView(ViewConst.vipUi, PICTURES);
  }

  exeAfterVipUi(): void {
    ViewMgr.getInstance().closeExceptPointView({ [ViewConst.vipUi]: true });
    MainCtrl.getInstance().confirmSelectMainFunc(funcGroup.vip);
  }

  send12401(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S12401, {});
  }

  /** Claims the reward of a task. */
  send12403(taskId: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S12403, { task_id: taskId });
  }

  /** Activates the next level. */
  send12405(level: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S12405, { vip_lev: level });
  }
}
