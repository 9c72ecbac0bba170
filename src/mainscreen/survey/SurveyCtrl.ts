import { CtrlBase } from '../../core/CtrlBase';
import type { Received } from '../../net/received';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import { CityCtrl } from '../city/CityCtrl';

/** The reward has been claimed. */
const FINISHED = 2;

/** Knows whether a questionnaire waits for the player. */
export class SurveyCtrl extends CtrlBase {
  private static gSurveyCtrl: SurveyCtrl | undefined;

  static getInstance(): SurveyCtrl {
    return (this.gSurveyCtrl ??= new SurveyCtrl());
  }

  private open_status = false;

  override registerNetListener(): void {
    this.onMessage(11141, this.scmd11141Handler);
  }

  override reqDataBeforeEnter(): void {
    this.send11141();
  }

  override clearCtrlState(): void {
    this.open_status = false;
  }

  send11141(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S11141, {});
  }

  private scmd11141Handler(data: Received<11141>): void {
    this.open_status = data.open === 1 && data.status !== FINISHED;
    CityCtrl.getInstance().showSurveyBtn();
  }

  getOpenStatus(): boolean {
    return this.open_status;
  }
}
