import { DrawShowUi } from '../../player/draws/DrawShowUi';
import { GuideCtrl } from '../guide/GuideCtrl';
import { type RecruitAgainInfo, RecruitConst } from './RecruitConst';
import { RecruitCtrl } from './RecruitCtrl';

/** The show of the tavern's draws. */
export class RecruitEffectUi extends DrawShowUi {
  private m_againInfo: RecruitAgainInfo | undefined;

  constructor() {
    super(RecruitCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(RecruitConst.UPDATE_AGAIN_VIEW_EVT, this.setAgain, this);
  }

  private setAgain(again: RecruitAgainInfo): void {
    this.m_againInfo = again;
    this.offerAgain(again.isPoint ? undefined : again);
  }

  protected drawAgain(): void {
    if (this.m_againInfo) RecruitCtrl.getInstance().againRecruit(this.m_againInfo.recruitType, this.m_againInfo.count);
  }

  protected leave(): void {
    RecruitCtrl.getInstance().closeRecruitEffectView();
  }

  protected showEnded(): void {
    RecruitCtrl.getInstance().resetRecruitStatus();
    GuideCtrl.getInstance().guideRecruitEffectUiHandler();
  }

  override onDestroy(): void {
    RecruitCtrl.getInstance().setIsRecruiting(false);
    super.onDestroy();
  }
}
