import { CtrlBase } from '../../core/CtrlBase';
import type { NetEvent } from '../../net/NetEvent';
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
    NetMgr.getInstance().addNetEventListener(NProtoNum.R11141, this.scmd11141Handler, this);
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

  private scmd11141Handler({ netData }: NetEvent<11141>): void {
    if (!netData) return;
    this.open_status = netData.open === 1 && netData.status !== FINISHED;
    CityCtrl.getInstance().showSurveyBtn();
  }

  getOpenStatus(): boolean {
    return this.open_status;
  }
}
