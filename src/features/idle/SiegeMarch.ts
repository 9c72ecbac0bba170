import { EMajorMoveExeType } from '../../world/EntityConst';
import { Schedule } from '../../core/Schedule';
import type { PosData } from '../../core/utils/geometry';
import { SceneMgr } from '../../world/SceneMgr';
import type { HangupCtrl } from './HangupCtrl';

const PAN = 200;
const BEFORE_THE_FIGHT = 60;

/** Before the fight for a city both sides are shown closing in. */
export class SiegeMarch {
  /** The places that are still ahead, the last one first. */
  private m_cityMovePosGroup: PosData[] = [];
  private request = 0;

  constructor(private readonly campaign: HangupCtrl) {}

  /** The fight follows at once where the land has no place for it, or nobody to march. */
  begin(): void {
    const { squads } = this.campaign;
    const places = this.campaign.getCurlModel().getAtkCityPosGroup(this.campaign.getCurStage());
    if (places.length < 2 || squads.isHangupMajorEmpty()) {
      this.campaign.comfirmChanllage();
      return;
    }
    squads.finishHangupFight();
    squads.majorStopMove();
    squads.setIsCameraFollowMajor(false);
    this.campaign.roaming.resetCurMoveCount();
    this.m_cityMovePosGroup = places;
    SceneMgr.getInstance().moveScenePos(places[0]!, PAN, () => this.cameraFinishMove());
  }

  private cameraFinishMove(): void {
    const start = this.popCityAtkPoint();
    const halt = this.popCityAtkPoint();
    // The line may have broken meanwhile.
    if (!start || !halt) return;
    const { squads } = this.campaign;
    squads.updateMajorPos(start);
    squads.majorMoveTo(halt, true, true, EMajorMoveExeType.beforeAtk);
    squads.showGhostBubble(this.campaign.getCurlModel().getMajorYeild(this.campaign.getCurStage()));
  }

  popCityAtkPoint(): PosData | undefined {
    return this.m_cityMovePosGroup.pop();
  }

  enterChanllageBoss(): void {
    this.request = Schedule.getInstance().onceCall(BEFORE_THE_FIGHT, () => this.campaign.comfirmChanllage());
  }

  clear(): void {
    Schedule.getInstance().removeTimesCall(this.request);
    this.m_cityMovePosGroup = [];
  }
}
