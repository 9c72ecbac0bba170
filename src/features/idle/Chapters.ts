import { ETurn } from '../../core/views/Turns';
import { ViewConst } from '../../core/views/ViewConst';
import { anywhere, type Place, ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { funcGroup } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { HangupConst } from './HangupConst';
import type { HangupCtrl } from './HangupCtrl';
import type { HgChapterEntry } from './hangupRecords';

const PICTURES = ['hangup.json', 'newhangup.json', 'hangup/chapterbg.jpg'];
/** So many chapters ahead are listed. */
const AHEAD = 9;

/** The chapters of the campaign: the list of them, and the way into the next one. */
export class Chapters {
  /** The chapter that waits for the player to open it; 0 for none. */
  private m_needActiveChapterId = 0;
  /** The next chapter has just been opened: the list begins with the one before it. */
  private entered: { from: number; to: number } | undefined;
  /** Where the player was when he opened it. */
  private place: Place = anywhere;

  /** The player hasn't seen yet what the next stage brings. */
  isStageShowDue = false;

  constructor(private readonly campaign: HangupCtrl) {}

  clear(): void {
    this.m_needActiveChapterId = 0;
    this.entered = undefined;
    this.isStageShowDue = false;
  }

  get isWaiting(): boolean {
    return this.m_needActiveChapterId > 0;
  }

  /** Chapters that don't exist wait for nobody. */
  wait(chapterId: number): void {
    if (this.campaign.getCurlModel().getIsChapterExist(chapterId)) this.m_needActiveChapterId = chapterId;
  }

  // ---- The next one

  activeNextChapter(): void {
    const chapter_id = this.m_needActiveChapterId;
    this.m_needActiveChapterId = 0;
    if (chapter_id && NetMgr.getInstance().sendOnce(NProtoNum.S14108, { chapter_id })) {
      this.place = ViewMgr.getInstance().fromHere();
    }
  }

  recvActiveChapterResult({ chapter_id, next_id }: Received<14108>): void {
    this.campaign.updateCurStage(next_id);
    this.entered = { from: chapter_id - 1, to: chapter_id };
    this.place(() => this.openChapterView(true));
  }

  // ---- The list

  openChapterView(isEntering = false): void {
    ViewMgr.getInstance().showView(ViewConst.hgChapterUi, PICTURES, () => this.initChapterView(isEntering));
  }

  initChapterView(isEntering = false): void {
    const { campaign } = this;
    const stageId = campaign.getCurStage();
    if (!stageId) return;
    const model = campaign.getCurlModel();
    const shown = isEntering && this.entered ? this.entered.from : (model.getStageData(stageId)?.chapter ?? 0);
    const entries: HgChapterEntry[] = [];
    for (let num = 1; num <= shown + AHEAD; num++) {
      if (model.getIsChapterExist(num)) entries.push(this.entryOf(num, shown, isEntering));
    }
    campaign.sendEvent(HangupConst.INIT_CHAPTER_EVT, entries, shown, isEntering);
  }

  private entryOf(num: number, shown: number, isEntering: boolean): HgChapterEntry {
    const { campaign } = this;
    const model = campaign.getCurlModel();
    const reached = isEntering ? model.getChapterLastStageId(shown) : campaign.getCurStage();
    const stageId = num === shown ? reached : model.getChapterFirstStageId(num);
    return {
      num,
      chapterName: model.getChapterName(num),
      bgIndex: model.getChapterBgIndex(num),
      isPass: false,
      awardsInfo: model.getStageHgInfo(stageId),
      itemData: model.getStageAllAwardData(stageId),
      ...this.stateOf(num, shown, isEntering, stageId),
    };
  }

  /** Chapters that are done, the one that is shown, and those that follow. */
  private stateOf(num: number, shown: number, isEntering: boolean, stageId: number): Partial<HgChapterEntry> {
    const model = this.campaign.getCurlModel();
    if (num < shown) return { isPass: true };
    if (num === shown) return isEntering ? { isShowPassAct: true } : { hgContent: model.getHgChapterContent(num, stageId) };
    const limitLv = model.getStageLimitLv(stageId);
    if (limitLv > RoleCtrl.getInstance().level) return { limitLv };
    return isEntering && num === shown + 1 ? { isLock: false, isWaitEnter: true } : { isLock: true };
  }

  closeChapterView(): void {
    ViewMgr.getInstance().closeView(ViewConst.hgChapterUi);
    this.campaign.comfirmUpdateChanllageView();
  }

  // ---- The walk to the next one

  showEnterActorMove(): void {
    if (this.entered) this.campaign.sendEvent(HangupConst.ENTER_CHAPTER_MOVE_EVT, this.entered.from);
  }

  executeEnterChapterShow(): void {
    if (this.entered) this.campaign.sendEvent(HangupConst.CHANGE_ENTER_STATUS_EVT, this.entered.to);
  }

  closeChapterViewByShow(): void {
    this.closeChapterView();
    this.openStageShowUi();
  }

  // ---- What the next stage brings

  openStageShowUi(): void {
    this.isStageShowDue = !this.isWaiting && !this.campaign.record?.pass_all;
    const views = ViewMgr.getInstance();
    views.turns.take(ETurn.income, this, () => {
      // Who has gone on meanwhile has other things before him.
      const isThere = MainCtrl.getInstance().isCurFunc(funcGroup.fight) && !views.isCovered(ViewConst.hangupUi);
      if (!isThere || !this.isStageShowDue) return;
      views.showView(ViewConst.hgStageShowUi, ['hangup.json'], () => this.updateStageShowView());
    });
  }

  /** Another fight, or its screen, may have closed it too early. */
  stageShowClosed(): void {
    if (this.isStageShowDue) this.openStageShowUi();
  }

  updateStageShowView(): void {
    const model = this.campaign.getCurlModel();
    // The land of a new chapter may still be on its way.
    const stageId = Math.max(this.campaign.getCurStage(), model.getChapterFirstStageId(this.entered?.to ?? 0));
    if (stageId <= 1) return;
    const [before, now] = [stageId - 1, stageId].map((id) => model.getStageHgInfo(id));
    this.campaign.sendEvent(HangupConst.INIT_STAGE_SHOW_EVT, model.getStageName(stageId), before, now);
  }

  closeStageShowUi(): void {
    this.isStageShowDue = false;
    ViewMgr.getInstance().closeView(ViewConst.hgStageShowUi);
  }
}
