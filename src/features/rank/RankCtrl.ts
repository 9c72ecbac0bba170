import { CtrlBase } from '../../core/CtrlBase';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import { RankType } from './RankConst';
import { RankModel } from './RankModel';

/** The first places that windows show beside other things. */
const TOP = 3;

/** Asks for the rankings of all features; whoever shows one hears `SCMD_15001_HANDLER` and looks at the page's type. */
export class RankCtrl extends CtrlBase {
  private static gRankCtrl: RankCtrl | undefined;

  static getInstance(): RankCtrl {
    return (this.gRankCtrl ??= new RankCtrl());
  }

  protected override m_curModel = new RankModel();

  override getCurlModel(): RankModel {
    return this.m_curModel;
  }

  override registerNetListener(): void {
    this.onMessage(15001, (page) => this.m_curModel.scmd15001Handler(page));
  }

  override clearCtrlState(): void {
    this.m_curModel.clear();
  }

  /** Pages count from 1. */
  send15001(type: RankType, page = 1, num = 100): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S15001, { type, page, num });
  }

  getEndlessTriaRankDataList(): void {
    this.send15001(RankType.endlessTrial, 1, TOP);
  }

  getFairylandRankDataList(): void {
    this.send15001(RankType.fairyland, 1, TOP);
  }
}
