import { alertType } from '../../common/alert/AlertConst';
import { AlertCtrl } from '../../common/alert/AlertCtrl';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { ERoundFightType } from '../../battle/FightConst';
import { FightCtrl } from '../../battle/FightCtrl';
import { embattleSecType, embattleType } from '../../battle/formation/EmbattleConst';
import { EmbattleCtrl } from '../../battle/formation/EmbattleCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import type { int64 } from '../../net/int64';
import { funcGroup } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import { tokenOf } from '../../player/chat/MessageParser';
import type { ChatChannel } from '../../player/chat/MsgEumn';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { ChatCtrl } from '../chat/ChatCtrl';
import { buyType, DailyDungeonConst, dailyDungeonType } from './DailyDungeonConst';
import type { DailyDungeonCtrl } from './DailyDungeonCtrl';
import type { FloorRecordInfo } from './dungeonMessages';
import type { DungeonState } from './DungeonState';
import type { DungeonBaseConfig } from './dungeonTables';

const { runningMan } = dailyDungeonType;

export const STOREY_PICTURE = 'runningMan/gg_bg_ceng.png';
export const NIGHT_PICTURE = 'runningMan/gg_bg_ye.jpg';

/** What buying a try asks; the dialog reads the colour. */
export const purchaseQuestion = (gold: number): string => `是否消耗<font color='#177a06'>${gold}元宝</font>购买一次挑战次数?`;

/** A tower of floors: each is climbed once, and can be swept from then on. */
export class Tower {
  /** Chosen for the next fight. */
  private runningManId = 0;
  /** It was climbed before, and is fought for again. */
  private isAgain = false;
  /** Its guardian has been beaten, and the player hasn't seen him fall yet. */
  fallen = 0;
  /** A floor's record is watched, which was chosen here. */
  private isWatching = false;

  constructor(private readonly ctrl: DailyDungeonCtrl) {}

  get state(): DungeonState | undefined {
    return this.ctrl.stateOf(runningMan);
  }

  // ---- Windows

  /** From wherever the player is: the tower stands in the town. */
  open(): void {
    const { runningManOpenLev: level } = DailyDungeonConst;
    if (RoleCtrl.getInstance().level < level) {
      GlobalCtrl.getInstance().showErrorMsg(`角色${level}级开启`);
      return;
    }
    MainCtrl.getInstance().selectMainFunc(funcGroup.city);
    ViewMgr.getInstance().showView(ViewConst.runningManUi, ['runningMan.json', STOREY_PICTURE, NIGHT_PICTURE]);
  }

  close(): void {
    ViewMgr.getInstance().closeView(ViewConst.runningManUi);
  }

  /** Floors above the one to be climbed next are only seen from afar. */
  openFloor({ id }: DungeonBaseConfig): void {
    const { current = 0 } = this.state ?? {};
    if (current && id > current) ViewMgr.getInstance().showTips('通关上一关卡解锁');
    else this.ctrl.openWith(ViewConst.runningManChallengeUi, DailyDungeonConst.INIT_RUNNING_MAN_CHALLENGE_INFO, id);
  }

  openClears(info: FloorRecordInfo): void {
    if (info.minfc_value || !this.state?.leftToBuy) {
      this.ctrl.openWith(ViewConst.runningManChallengeVideoUi, DailyDungeonConst.INIT_RUNNING_MAN_VEDIO_INFO, info);
    } else ViewMgr.getInstance().showTips('暂时没有玩家通过此关，努力成为第一名吧');
  }

  openAwards(): void {
    ViewMgr.getInstance().showView(ViewConst.runningManPassAwardUi);
  }

  closeAwards(): void {
    ViewMgr.getInstance().closeView(ViewConst.runningManPassAwardUi);
  }

  // ---- Tries

  /** One more try, for whatever floor. */
  buy(): void {
    const { state } = this;
    if (!state) return;
    if (state.leftToBuy > 0) this.askToBuy(state, state.current || state.last, buyType.nothing, () => this.buy());
    else ViewMgr.getInstance().showTips('当前购买次数已达本日上限');
  }

  /** A floor that was climbed before. */
  sweep(id: number): void {
    const { state } = this;
    if (!state) return;
    if (state.left > 0) this.ctrl.send11005(id);
    else if (state.leftToBuy > 0) this.askToBuy(state, id, buyType.saodang, () => this.sweep(id));
    else ViewMgr.getInstance().showTips('本日扫荡次数已达上限');
  }

  private askToBuy({ price }: DungeonState, floor: number, type: buyType, again: () => void): void {
    const backFun = () => this.ctrl.send11007(floor, runningMan, type);
    if (price) AlertCtrl.getInstance().showAlert({ type: alertType.normal, str: purchaseQuestion(price), backFun, again });
    else backFun();
  }

  // ---- Fights

  /** The player arranges the team; the fight begins once it is saved. */
  climb(id: number): void {
    this.runningManId = id;
    this.isAgain = this.state?.isPassed(id) ?? false;
    EmbattleCtrl.getInstance().openEmbattle(embattleType.runningMan, embattleSecType.runningMan);
  }

  intoRunningManFight(): void {
    this.ctrl.fightFor(this.runningManId, this.isAgain);
  }

  watch(record: int64): void {
    if (!record.dataNum) {
      ViewMgr.getInstance().showTips('没有通关录像');
      return;
    }
    this.isWatching = true;
    FightCtrl.getInstance().send14009(record);
  }

  /** Shows others how the player has climbed a floor. */
  share({ dungeon_id, self_record_id }: FloorRecordInfo, channel: ChatChannel): void {
    const { pass } = this.ctrl.getBaseConfigByDungeonId(dungeon_id) ?? {};
    const { name } = RoleCtrl.getInstance().getRoleInfo() ?? {};
    ChatCtrl.getInstance().share(channel, tokenOf('share_running', name, pass, self_record_id.dataStr));
    ViewMgr.getInstance().closeView(ViewConst.runningManChallengeVideoUi);
  }

  /** Back to where the record was chosen; who has found it elsewhere comes to the town. */
  endRecord(): void {
    const isReturning = this.isWatching;
    this.isWatching = false;
    MainCtrl.getInstance().setMainUpVisible(true);
    if (!MainCtrl.getInstance().isCurFunc(funcGroup.fight)) return;
    if (isReturning) this.open();
    else MainCtrl.getInstance().selectMainFunc(funcGroup.city);
  }

  /** Back to the tower, where the beaten guardian falls once the player has seen the result. */
  endFight(floor: number): void {
    const fights = FightCtrl.getInstance();
    const isWon = fights.getIsFightSuccess();
    if (isWon && floor === this.state?.current) this.fallen = floor;
    if (MainCtrl.getInstance().isCurFunc(funcGroup.fight)) this.open();
    else this.ctrl.send11004(runningMan);
    if (isWon) fights.showExpeditionFightSuccess();
    else fights.showFightFailUi(ERoundFightType.expedition);
  }
}
