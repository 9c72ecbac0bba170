import { CommonUtils } from '../../core/utils/CommonUtils';
import type { PosData } from '../../core/utils/geometry';
import type { HangupCtrl } from './HangupCtrl';
import { Hints } from './Hints';
import { QuickProcess } from './QuickProcess';
import type { Squads } from './squad/Squads';

/** Of ten cycles so many lead over two roads. */
const LONG_CYCLES = 3;
const LEADER = 1;
const OTHER_PLACES = [0, 2, 3, 4, 5];
/** In percent, above and below what the stage says. Never exactly that. */
const SPREAD = 5;

const draw = <T>(list: readonly T[]): T | undefined => list[CommonUtils.randomArrayIndex(list.length)];

/** Leads the squad from one enemy to the next, over the roads of the chapter's land. */
export class Roaming {
  readonly hints: Hints;
  private m_monsterPosGroup: readonly PosData[] = [];
  private m_nextMonsPosInfo: ReadonlyMap<number, readonly number[]> = new Map();
  /** Numbers of points, from 1 on: where the squad stands or goes, and where it came from. */
  private point = 0;
  private lastPoint = 0;
  /** Roads that are left before the next enemies. */
  private m_curMoveCount = 0;
  private m_monsterIdGroup: readonly number[] = [];
  private m_precentGroup: readonly { count: number; below: number }[] = [];

  readonly quick: QuickProcess;

  constructor(private readonly campaign: HangupCtrl) {
    this.hints = new Hints(campaign.squads);
    this.quick = new QuickProcess(campaign);
  }

  private get squads(): Squads {
    return this.campaign.squads;
  }

  /** The land of this stage has come. */
  enterLand(stageId: number): void {
    const model = this.campaign.getCurlModel();
    this.m_monsterPosGroup = model.getChapterPosGroup(stageId) ?? [];
    this.m_nextMonsPosInfo = model.getNextMonsterPosInfo(stageId);
  }

  enterStage(stageId: number): void {
    const model = this.campaign.getCurlModel();
    if (!model.getStageData(stageId)) return;
    this.m_monsterIdGroup = model.getStageMonsterGroup(stageId);
    const weights = model.getStageMonsCountGroup(stageId).sort(([a], [b]) => a - b);
    const sum = weights.reduce((total, [, weight]) => total + weight, 0);
    let below = 0;
    this.m_precentGroup = weights.map(([count, weight]) => ({ count, below: (below += weight) / sum }));
  }

  updateMajorBornPos(): void {
    const born = this.campaign.getCurlModel().getChapterBorn(this.campaign.getCurStage());
    const place = this.m_monsterPosGroup[born - 1];
    if (!place) return;
    this.point = born;
    this.squads.updateMajorPos(place);
  }

  resetCurMoveCount(): void {
    this.m_curMoveCount = 0;
  }

  getIsNoneMoveCount(): boolean {
    return !this.m_curMoveCount;
  }

  /** The next cycle. While the squad fights, or marches on a city, its end begins one. */
  prepareMoveMonsPoint(): void {
    if (!this.m_monsterPosGroup.length || this.m_curMoveCount || this.squads.isSkirmishing || this.campaign.ischanllaging) return;
    const isLong = CommonUtils.randomArrayIndex(10) >= 10 - LONG_CYCLES;
    this.m_curMoveCount = isLong ? 2 : 1;
    if (isLong) this.hints.prepare();
    this.executeMoveToMonsPoint();
  }

  /** Takes the next road. At the end of the last one enemies wait. */
  executeMoveToMonsPoint(): void {
    const neighbours = this.m_nextMonsPosInfo.get(this.point);
    if (!this.m_curMoveCount || !neighbours) {
      this.resetCurMoveCount();
      this.quick.skirmishBegins();
      this.squads.startHangupFight();
      return;
    }
    this.quick.roadBegins();
    // Straight back only where no other road leads on.
    const next = draw(neighbours.length > 1 ? neighbours.filter((point) => point !== this.lastPoint) : neighbours)!;
    this.lastPoint = this.point;
    this.point = next;
    const target = this.m_monsterPosGroup[next - 1]!;
    const isLast = !--this.m_curMoveCount;
    this.squads.majorMoveTo(target, !isLast, false);
    if (!isLast) return;
    this.squads.clearHangupEnemy();
    this.createNewMonster();
    this.squads.fixHangupOrientate(target);
    if (!this.quick.isOn) this.hints.show();
  }

  createNewMonster(): void {
    const random = Math.random();
    const count = this.m_precentGroup.find(({ below }) => random < below)?.count ?? 1;
    const free = [...OTHER_PLACES];
    for (let i = 0; i < count; i++) {
      const slot = i ? free.splice(CommonUtils.randomArrayIndex(free.length), 1)[0]! : LEADER;
      this.squads.addHangupMonster(slot, draw(this.m_monsterIdGroup) ?? 0, this.attackValue());
    }
  }

  private attackValue(): number {
    const drawn = CommonUtils.randomArrayIndex(2 * SPREAD);
    const percent = 100 + drawn - SPREAD + (drawn < SPREAD ? 0 : 1);
    return Math.floor((this.campaign.getCurlModel().getMonsterAtkValue(this.campaign.getCurStage()) * percent) / 100);
  }

  /** The squad stands, and whoever it met is gone. */
  stop(): void {
    this.squads.stopChanllageShow();
    this.squads.finishHangupFight();
    this.squads.majorStopMove();
    this.resetCurMoveCount();
  }

  /** No fight follows the march on the city: its defenders go, and the squad takes to the road. */
  breakOff(): void {
    this.squads.prepareHangupFight();
    this.prepareMoveMonsPoint();
  }

  /** The camera goes back to the squad, and the squad to where the land begins. */
  goHome(): void {
    this.squads.resetMajorMove();
    this.squads.setIsCameraFollowMajor(true);
    this.updateMajorBornPos();
  }

  clear(): void {
    this.stop();
    this.m_monsterPosGroup = this.m_monsterIdGroup = this.m_precentGroup = [];
    this.m_nextMonsPosInfo = new Map();
    this.point = this.lastPoint = 0;
    this.hints.clear();
    this.quick.clear();
  }
}
