import { CtrlBase } from '../../core/CtrlBase';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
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
    this.onReply(12405, this.send12401);
  }

  override clearCtrlState(): void {
    this.m_curModel.clear();
  }

  override reqDataBeforeEnter(): void {
    RoleCtrl.getInstance().onceLevel(OPEN_LEVEL, this.send12401);
  }

  openVipUi(): void {
    ViewMgr.getInstance().showView(ViewConst.vipUi, PICTURES);
  }

  exeAfterVipUi(): void {
    ViewMgr.getInstance().closeExceptPointView({ [ViewConst.vipUi]: true });
    MainCtrl.getInstance().confirmSelectMainFunc(funcGroup.vip);
  }

  readonly send12401 = (): void => NetMgr.getInstance().sendMsg(NProtoNum.S12401, {});

  /** Claims the reward of a task. */
  send12403(taskId: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S12403, { task_id: taskId });
  }

  /** Activates the next level. */
  send12405(level: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S12405, { vip_lev: level });
  }
}
