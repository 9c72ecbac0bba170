import { GlobalCtrl } from '../../../common/global/GlobalCtrl';
import { CtrlBase } from '../../../core/CtrlBase';
import { RedCtrl } from '../../../core/RedCtrl';
import { ViewConst } from '../../../core/views/ViewConst';
import { ViewMgr } from '../../../core/views/ViewMgr';
import { NetMgr } from '../../../net/NetMgr';
import { NProtoNum } from '../../../net/NProtoNum';
import type { Received } from '../../../net/received';
import { BackpackCtrl } from '../../../player/bag/BackpackCtrl';
import { EActivityId, NCityConst } from '../../../player/main/NCityConst';
import { TreasureConst, treasureTab } from './TreasureConst';
import { TreasureModel } from './TreasureModel';

const PICTURES = [
  'treasure.json',
  ...['xb_bg_1', 'xb_bg_2', 'xb_bg_1_shang', 'xb_bg_1_xia', 'xb_bg_2_shang', 'xb_bg_2_xia'].map((name) => `treasure/${name}.jpg`),
];

/** The wheels of treasures. */
export class TreasureCtrl extends CtrlBase<TreasureModel> {
  protected override m_curModel = new TreasureModel();

  override registerNetListener(): void {
    this.addEventListener(TreasureConst.SCMD_30601, this.showRed, this);
    this.onMessage(30601, (state) => this.m_curModel.scmd30601Handler(state));
    this.onMessage(30602, this.on30602);
    this.onReply(30603, (chest) => this.m_curModel.scmd30603Handler(chest));
    this.onReply(30604, (wheel) => this.m_curModel.scmd30604Handler(wheel));
  }

  override reqDataBeforeEnter(): void {
    this.send30601();
  }

  override clearCtrlState(): void {
    this.m_curModel.clear();
  }

  private showRed(): void {
    const icon = NCityConst.CITY_SYSTEM_RED_ACTIVITY_BTN_ + EActivityId.luckyRoulette;
    RedCtrl.getInstance().setRed(icon, this.m_curModel.getRed());
  }

  showTreasureView(tab = treasureTab.normal): void {
    this.m_curModel.default_select_tab = tab;
    ViewMgr.getInstance().showView(ViewConst.treasureUi, PICTURES);
  }

  openProbabilityUi(kind: number): void {
    this.openWith(ViewConst.treasureProbabilityUi, TreasureConst.INIT_PROBABILITY_DATA, kind);
  }

  send30601(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S30601, {});
  }

  /** Draws once (1) or many times (2). Tells whether the request went out. */
  send30602(type: number, num_type: number): boolean {
    return NetMgr.getInstance().sendOnce(NProtoNum.S30602, { type, num_type });
  }

  private on30602(draw: Received<30602>): void {
    if (!draw.res) {
      GlobalCtrl.getInstance().showErrorMsg(draw.msg);
      this.sendEvent(TreasureConst.SCMD_30602, 'fail');
      return;
    }
    this.m_curModel.scmd30602Handler(draw);
    // Nobody waits for the wheel any more.
    if (!ViewMgr.getInstance().viewIsVisible(ViewConst.treasureUi)) BackpackCtrl.getInstance().showTreasureEndReward();
  }

  send30603(luck_id: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S30603, { luck_id });
  }

  /** Tells whether the request went out. */
  send30604(type: number): boolean {
    return NetMgr.getInstance().sendOnce(NProtoNum.S30604, { type });
  }
}
