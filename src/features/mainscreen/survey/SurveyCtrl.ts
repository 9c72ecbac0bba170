import { CtrlBase } from '../../../core/CtrlBase';
import { ViewConst } from '../../../core/views/ViewConst';
import { ViewMgr } from '../../../core/views/ViewMgr';
import type { Received } from '../../../net/received';
import { NetMgr } from '../../../net/NetMgr';
import { NProtoNum } from '../../../net/NProtoNum';
import type { Payload, SendSchemas } from '../../../net/schema';
import { CityCtrl } from '../city/CityCtrl';
import { ESurveyStatus, SurveyConst } from './SurveyConst';
import { SurveyModel } from './SurveyModel';

export type SurveyAnswer = Payload<SendSchemas[11143]>['list'][number];

/** The questionnaire that waits for the player in town. */
export class SurveyCtrl extends CtrlBase<SurveyModel> {
  protected override m_curModel = new SurveyModel();
  private open_status = false;

  override registerNetListener(): void {
    this.onMessage(11141, this.scmd11141Handler);
    this.onMessage(11142, (questionnaire) => this.sendEvent(SurveyConst.SCMD_11142, questionnaire));
    this.onReply(11143, () => this.sendEvent(SurveyConst.SCMD_11143));
    this.onReply(11144, () => {
      this.closeSurveyView();
      this.send11141();
    });
  }

  override reqDataBeforeEnter(): void {
    this.send11141();
  }

  override clearCtrlState(): void {
    this.open_status = false;
    this.m_curModel.scmd11141Data = undefined;
  }

  send11141(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S11141, {});
  }

  send11142(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S11142, {});
  }

  send11143(list: SurveyAnswer[]): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S11143, { list });
  }

  send11144(): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S11144, {});
  }

  private scmd11141Handler(data: Received<11141>): void {
    this.open_status = data.open === 1 && data.status !== ESurveyStatus.finished;
    this.m_curModel.scmd11141Data = data;
    CityCtrl.getInstance().showSurveyBtn();
  }

  getOpenStatus(): boolean {
    return this.open_status;
  }

  showSurveyView(): void {
    ViewMgr.getInstance().showView(ViewConst.surveyUi, ['survey.json']);
  }

  closeSurveyView(): void {
    ViewMgr.getInstance().closeView(ViewConst.surveyUi);
  }
}
