import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { CtrlBase } from '../../core/CtrlBase';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { HUB_PICTURES } from '../../player/widgets/hubRoom';
import { WarlordsKfCtrl } from '../warlords/WarlordsKfCtrl';
import { CrossFightConst, type CrossFightEntry, IFightType } from './CrossFightConst';
import { CrossFightModel } from './CrossFightModel';

/** The world must have come so far. */
const WORLD_LEVEL = 108;

/** The gate to other servers in the town: leads to what they fight out with each other. */
export class CrossFightCtrl extends CtrlBase<CrossFightModel> {
  protected override m_curModel = new CrossFightModel();

  openCrossFight(): void {
    ViewMgr.getInstance().showView(ViewConst.crossFightUi, HUB_PICTURES);
  }

  exeAfterCrossFightUi(): void {
    this.sendEvent(CrossFightConst.SET_CROSSFIGHT_DATA, this.getDataList());
  }

  closeCrossFight(): void {
    ViewMgr.getInstance().closeView(ViewConst.crossFightUi);
  }

  /** In the table's order; none before the role is known. */
  getDataList(): CrossFightEntry[] {
    if (!RoleCtrl.getInstance().getRoleInfo()) return [];
    return Object.entries(this.m_curModel.getConfig() ?? {}).map(([type, { cond1: _level, ...row }]) => ({
      ...row,
      type: Number(type),
    }));
  }

  get isWorldReady(): boolean {
    return (GlobalCtrl.getInstance().worldLev ?? 0) >= WORLD_LEVEL;
  }

  get isOpen(): boolean {
    return this.isWorldReady && GlobalCtrl.getInstance().crossWarlords === 1;
  }

  clickItem({ type, fin }: CrossFightEntry): void {
    if (!fin) ViewMgr.getInstance().showTips('敬请期待！');
    else if (!this.isOpen) ViewMgr.getInstance().showTips('暂未开启！');
    else if (type === IFightType.zhulu) WarlordsKfCtrl.getInstance().openWarlordsMainUi();
  }
}
