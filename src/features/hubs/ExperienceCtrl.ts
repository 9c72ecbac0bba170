import { FightCtrl } from '../../battle/FightCtrl';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { CtrlBase } from '../../core/CtrlBase';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { doors, openDoor } from '../../player/main/doors';
import { funcGroup } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { DailyDungeonCtrl } from '../dungeons/DailyDungeonCtrl';
import { EndlessTrialCtrl } from '../trial/EndlessTrialCtrl';
import { ExperienceConst, IExperienceType } from './ExperienceConst';
import { ExperienceModel } from './ExperienceModel';
import { HUB_PICTURES } from '../../player/widgets/hubRoom';
import { type HubEntry, hubEntries } from './hubEntries';

interface Mode {
  /** Its door, as the places where goods are obtained have it. */
  way: number;
  /** Its fight is still watched: a tap leads back to it. */
  isFighting?: () => boolean;
  refusal?: () => string | undefined;
}

function guildRefusal(): string | undefined {
  if (!RoleCtrl.getInstance().getRoleInfo()?.guild_id?.dataNum) return '尚未加入军团';
  return NetMgr.getInstance().getTheServerDay() < 2 ? '开服第二天开启' : undefined;
}

const MODES: Readonly<Record<number, Mode>> = {
  [IExperienceType.daily]: { way: 17 },
  [IExperienceType.ggzj]: { way: 24, isFighting: () => DailyDungeonCtrl.getInstance().getRunningManFightStatus() },
  [IExperienceType.swjz]: { way: 26, isFighting: () => EndlessTrialCtrl.getInstance().isBeingWatched },
  [IExperienceType.hscb]: { way: 25, isFighting: () => FightCtrl.getInstance().isExpeditionFight() },
  [IExperienceType.jtboss]: { way: 43, refusal: guildRefusal },
};

/** The trials in the bottom bar: leads to what players do every day. */
export class ExperienceCtrl extends CtrlBase<ExperienceModel> {
  protected override m_curModel = new ExperienceModel();

  /** What opens over the hub waits until it stands: `then`. */
  openExperience(then?: () => void): void {
    ViewMgr.getInstance().showView(ViewConst.experienceUi, HUB_PICTURES, then);
  }

  exeAfterExperienceUi(): void {
    ViewMgr.getInstance().closeExceptPointView({ [ViewConst.experienceUi]: true });
    MainCtrl.getInstance().confirmSelectMainFunc(funcGroup.lilian);
    this.sendEvent(ExperienceConst.SET_EXPERIENCE_DATA, this.getLiLianDataList());
  }

  getLiLianDataList(): HubEntry[] {
    return hubEntries(this.m_curModel.getConfig());
  }

  /** Also of a mode that is still closed: it says itself what is missing. */
  clickItem({ type }: HubEntry): void {
    const { way, isFighting, refusal } = MODES[type];
    const text = way in doors.ways ? refusal?.() : undefined;
    if (text) GlobalCtrl.getInstance().showErrorMsg(text);
    else if (isFighting?.()) MainCtrl.getInstance().selectMainFunc(funcGroup.fight);
    else openDoor(doors.ways[way]);
  }
}
