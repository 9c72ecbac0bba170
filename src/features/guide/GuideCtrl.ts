/*
 * Runs the guides that the server names, one at a time. Ids from message 11201 wait in a list;
 * startNext takes a turn, startGuide loads the steps, and nextStep goes through them until none is
 * left and the next guide may start. StepWatch looks for the control of the current step and
 * reports back through callbacks, which show or hide the pointer or lead on. A step may also pause
 * the guide until a window, a fight or the watch lets it resume. Naming the role and announcing
 * new levels are handled here too.
 */
import { FightConst } from '../../battle/FightConst';
import { FightCtrl } from '../../battle/FightCtrl';
import { GlobalConst } from '../../common/global/GlobalConst';
import { CtrlBase } from '../../core/CtrlBase';
import { GameConfig } from '../../core/GameConfig';
import { SoundMgr } from '../../core/SoundMgr';
import { EStateGroup } from '../../core/state/EStateGroup';
import { StateMgr } from '../../core/state/StateMgr';
import type { GuideStep } from '../../core/views/GuideStep';
import { ETurn } from '../../core/views/Turns';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import type { Node } from '../../engine/display/Node';
import { ChatCtrl } from '../chat/ChatCtrl';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { PlatformMgr } from '../../platform/PlatformMgr';
import { BackpackConst } from '../../player/bag/BackpackConst';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { PropsConst } from '../../player/items/PropsConst';
import { doors, openDoor } from '../../player/main/doors';
import { funcGroup } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import { EActivityId } from '../../player/main/NCityConst';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import {
  EGuideStart,
  f_view_guide_list,
  FIRST_CHARGE_GUIDE,
  fs_view_guide_list,
  getAward_guide_list,
  GuideConst,
  recruit_guide_list,
} from './GuideConst';
import { GuideModel } from './GuideModel';
import { RoleNaming } from './RoleNaming';
import { StepWatch } from './StepWatch';

/**
 * The tutorial: the server names guides, and each of them leads the player through the real windows, step by step. Windows
 * only say where a step's control is: see `guideTarget` of `ViewUiBase`.
 */
export class GuideCtrl extends CtrlBase<GuideModel> {
  protected override m_curModel = new GuideModel();
  /**
   * Ids of guides still to come, in the order of their arrival and without duplicates. A guide
   * leaves the list when it starts.
   */
  private _waitList: number[] = [];
  private is_guide_ing = false;
  /**
   * 0 stands for no guide, and nextStep then does nothing.
   */
  private cur_guide_id = 0;
  private _step_list: readonly GuideStep[] = [];
  /**
   * Index into _step_list; -1 before the first step, so that nextStep finds index 0.
   */
  private _currentStep = -1;
  /**
   * The step has been tapped and the guide waits for what comes of it. Further taps on the step
   * are ignored meanwhile.
   */
  private _paused = false;
  /**
   * The full path of the last voice, kept so that its sound can be dropped from the cache when the
   * next one plays.
   */
  private cur_voice = '';
  /** The pointer's last place, from which it glides on; -1 before its first. */
  starX = -1;
  starY = -1;
  /** Guides were asked for since the player came. */
  private isBegun = false;
  private readonly naming = new RoleNaming();
  /**
   * A step with a story leads on directly when it is done, while any other goes through
   * clickGuideStep, which may pause or save. A step that fails ends its whole guide, and a pause
   * that comes to nothing is resumed.
   */
  private readonly watch = new StepWatch({
    found: (target, step) => this.openGuideUi(target, step),
    lost: () => this.closeGuideUi(),
    done: (step) => (step.story_id ? this.nextStep() : this.clickGuideStep(step)),
    failed: ({ guideId }) => this.skipGuide(guideId),
    cameToNothing: () => this.resume(),
  });

  constructor() {
    super();
    // One may be about to begin, also where the last one has just been skipped.
    const isComing = () => [NProtoNum.S11201, NProtoNum.S11202].some((id) => NetMgr.getInstance().isAsked(id));
    // Counts a guide that runs as well as a request for guides, or a save, that the server has yet
    // to answer.
    const isLeading = () => this.isGuideIng || isComing();
    this.turns.heldUpBy((turn) => turn >= ETurn.income && isLeading());
  }

  private get turns() {
    return ViewMgr.getInstance().turns;
  }

  get isGuideIng(): boolean {
    return this.is_guide_ing;
  }

  get curGuideId(): number {
    return this.cur_guide_id;
  }

  get paused(): boolean {
    return this._paused;
  }

  get currentStep(): number {
    return this._currentStep;
  }

  get isGetRewardGuide(): boolean {
    return getAward_guide_list.includes(this.cur_guide_id);
  }

  get storyUiVisible(): boolean {
    return ViewMgr.getInstance().viewIsVisible(ViewConst.guideStoryUi);
  }

  // ---- The player comes and goes

  override registerNetListener(): void {
    this.onMessage(11201, ({ id }) => this.recvGuide(id));
    this.onMessage(11202, () => {});
    // The name has been accepted, so the guides held back by the naming can be asked for.
    this.onReply(12071, () => this.begin());
    this.onMessage(12075, this.recvLevelUp);
    // Role data may arrive before or after the main screen is entered, so the check runs here and
    // in reqDataBeforeEnter; whichever finds both in place begins.
    RoleCtrl.getInstance().addEventListener(GlobalConst.update_role_data, this.checkName, this);
    BackpackCtrl.getInstance().addEventListener(BackpackConst.GET_AWARD_UI_OPENED, this.guideGetAwardUiHandler, this);
    FightCtrl.getInstance().addEventListener(FightConst.FIGHT_LEFT_EVT, this.fightLeft, this);
  }

  override reqDataBeforeEnter(): void {
    this.checkName();
  }

  /** The role may come before the game's screen, which would close what opens now. */
  private checkName(): void {
    const role = RoleCtrl.getInstance().getRoleInfo();
    // Role updates keep coming, and without isBegun each of them would ask for the guides again.
    if (this.isBegun || !role || !StateMgr.getInstance().isCurState(EStateGroup.main)) return;
    // A role that has never been renamed chooses its name first. isBegun stays false until the
    // reply, so further role updates can call naming.begin again.
    if (role.rename_cnt === 0) this.naming.begin();
    else this.begin();
  }

  private begin(): void {
    this.isBegun = true;
    this.naming.end();
    this.askForGuides();
  }

  private askForGuides(): void {
    // Outside, guides are on in any case; elsewhere the setting "guide" must be 1.
    const isOn = PlatformMgr.getInstance().isOutside || GameConfig.getInstance().getDynamicValue('guide') === 1;
    if (isOn) NetMgr.getInstance().sendMsg(NProtoNum.S11201, {});
  }

  override clearCtrlState(): void {
    this.forgetGuides();
    // The next player is checked from the start. After a mere reconnection the flag is kept, and
    // the guides are asked for again without the naming.
    this.isBegun = false;
    this.naming.end();
  }

  /** A guide that was running comes again, from its beginning. */
  override finishAutoConnect(): void {
    this.forgetGuides();
    if (this.isBegun) this.askForGuides();
  }

  private forgetGuides(): void {
    // Emptied first, so that a turn already taken finds no id and starts nothing. Unlike
    // finishGuide, this does not go on to the next guide.
    this._waitList = [];
    this.stopGuide();
    this.clear();
  }

  send12071(name: string, sex: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S12071, { name, sex });
  }

  closeGuideNameUi(): void {
    this.naming.end();
  }

  // ---- Guides, one after the other

  private recvGuide(id: number): void {
    // An id of 0 names no guide and is not queued, but guides already waiting may still start.
    if (id && !this._waitList.includes(id)) this._waitList.push(id);
    if (!this.is_guide_ing) this.startNext();
  }

  private startNext(): void {
    if (!this._waitList.length) return;
    this.turns.take(ETurn.guide, this, () => {
      const id = this._waitList.shift();
      // The turn may come later, when the list has been emptied; then there is nothing to start.
      if (id !== undefined) this.startGuide(id);
    });
  }

  private startGuide(id: number): void {
    this.is_guide_ing = true;
    // Hidden under the key "guide", the same under which stopGuide shows the chat again.
    ChatCtrl.getInstance().displayChatView(false, 'guide');
    this.cur_guide_id = id;
    // nextStep relies on _currentStep being -1 here, as clear has left it. With an empty list the
    // guide finishes at once.
    this._step_list = this.m_curModel.getGuideStepListConfigById(id);
    this.nextStep();
  }

  private finishGuide(): void {
    this.stopGuide();
    this.clear();
    // Comes last, since the next guide needs the index and the id that clear has reset.
    this.startNext();
  }

  /**
   * Ends the running of a guide but leaves its id, steps and index, which clear resets afterwards.
   */
  private stopGuide(): void {
    this.is_guide_ing = false;
    ChatCtrl.getInstance().displayChatView(true, 'guide');
    this._paused = false;
    this.watch.stop();
    // The next guide's story would not open over it.
    if (this.storyUiVisible) ViewMgr.getInstance().closeView(ViewConst.guideStoryUi);
  }

  private clear(): void {
    this._currentStep = -1;
    this.cur_guide_id = 0;
    this._step_list = [];
    this.closeGuideUi();
  }

  // ---- Steps

  nextStep(): void {
    // A late callback may come after the guide has ended.
    if (!this.cur_guide_id) return;
    this._paused = false;
    this.watch.stop();
    // With three steps, the first call goes from -1 to 0; the call after the last step looks up
    // index 3, finds nothing and finishes the guide.
    const step = this._step_list[this._currentStep + 1];
    if (!step) {
      this.finishGuide();
      return;
    }
    // Must come before the story, because it closes the windows other than the main view.
    if (step.story_win) this.showFunction(step.story_win);
    if (step.voice) this.speak(step.voice);
    this._currentStep++;
    if (step.story_id) this.tellStory(step.story_id);
    // Started after the index has moved on: clickGuideStep accepts only the step at _currentStep,
    // so a step reported too early would be ignored.
    this.watch.start(step);
  }

  private showFunction(start: EGuideStart): void {
    ViewMgr.getInstance().closeExceptMainView();
    MainCtrl.getInstance().selectMainFunc(start === EGuideStart.fight ? funcGroup.fight : funcGroup.city);
  }

  private speak(voice: string): void {
    const sounds = SoundMgr.getInstance();
    // Drops the voice before, so that the cache does not gather one sound for each step.
    if (this.cur_voice) sounds.removeSoundCache(this.cur_voice);
    this.cur_voice = `packin/${voice}`;
    sounds.playSound(this.cur_voice);
  }

  /** Only the step that is shown can be done. */
  clickGuideStep(step: GuideStep): void {
    // Turns away a late report of an earlier step and a second tap while the guide is paused.
    if (step !== this._step_list[this._currentStep] || this._paused) return;
    if (step.pause === 1) this.pause();
    else this.nextStep();
    // Uses the id held by the step, because nextStep may have finished the guide and reset
    // cur_guide_id by now.
    if (step.save === 1) this.save(step.guideId);
  }

  private save(id: number): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S11202, { id });
  }

  /** What the tap has brought about leads on; where nothing comes of it, the guide goes on all the same. */
  pause(): void {
    this._paused = true;
    // As long as something holds up the guide's turn, the tap is still having its effect. Once the
    // watch finds that nothing comes of it, it calls resume.
    this.watch.waitWhile(() => !this.turns.isFree(ETurn.guide));
    this.closeGuideUi();
  }

  resume(): void {
    // nextStep also lifts the pause.
    this.nextStep();
  }

  /** Whoever skips a guide before it counts as done has done it all the same. */
  skipGuide(id: number): void {
    if (id === this.cur_guide_id) {
      const saves = this._step_list.findIndex(({ save }) => save === 1);
      // If the step at index 2 saves, skipping at index 1 or 2 saves now, while at index 3 it has
      // been done already. Without a saving step the search gives -1 and nothing is sent.
      if (this._currentStep <= saves) this.save(id);
    }
    this.finishGuide();
  }

  openGuideUi(target: Node, step: GuideStep): void {
    ViewMgr.getInstance().showUpView(ViewConst.guideUi);
    this.sendEvent(GuideConst.SHOW_GUIDE_UI_VIEW, target, step);
  }

  closeGuideUi(): void {
    ViewMgr.getInstance().closeUpView(ViewConst.guideUi);
  }

  // ---- Stories

  private tellStory(id: number): void {
    // The pointer of the step before must not stay over the story.
    this.closeGuideUi();
    this.openWith(ViewConst.guideStoryUi, GuideConst.SHOW_GUIDE_STORY_DATA, this.m_curModel.getStoryListConfigById(id));
    // This guide counts as done as soon as its story opens, without waiting for a step that saves.
    if (this.cur_guide_id === FIRST_CHARGE_GUIDE) this.save(FIRST_CHARGE_GUIDE);
  }

  /** Its last line has been read; the guide goes on by itself. */
  closeGuideStoryUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.guideStoryUi);
    if (this.cur_guide_id === FIRST_CHARGE_GUIDE) openDoor(doors.icons[EActivityId.firstCharge]);
  }

  // ---- What a tap has brought about

  guideGetAwardUiHandler(): void {
    // Awards also open outside of guides, so this goes on only if a guide of the award list is
    // paused.
    if (this.is_guide_ing && this._paused && this.isGetRewardGuide) this.resume();
  }

  guideRecruitEffectUiHandler(): void {
    if (this.is_guide_ing && this._paused && recruit_guide_list.includes(this.cur_guide_id)) this.resume();
  }

  private fightLeft(): void {
    this.finishOpenRoleLevUi(true);
  }

  /** The window with a result has been closed: a guide that has waited for it goes on, after a new level. */
  finishOpenRoleLevUi(isFight = false): void {
    // Leaving a fight and closing another result window let different guides go on, so each has
    // its own list.
    const guides = isFight ? fs_view_guide_list : f_view_guide_list;
    if (!this._paused || !guides.includes(this.cur_guide_id)) return;
    this.turns.take(ETurn.guide, this, () => {
      // Checked again because the guide may have been resumed before the turn came; a second
      // resume would pass over a step.
      if (this._paused) this.resume();
    });
  }

  // ---- New levels

  private recvLevelUp({ old_lev, new_lev }: Received<12075>): void {
    // Waits for its turn, so the news of a level does not open over what is being shown.
    this.turns.take(ETurn.level, this, () => this.showLevelUp(old_lev, new_lev));
  }

  private showLevelUp(last_lev: number, cur_lev: number): void {
    const gold = this.m_curModel.getGoldOfLevels(last_lev, cur_lev);
    const rewards = [{ base_id: PropsConst.BASE_ID_GOLD, num: gold }];
    // Both ends belong to the range: a row from 10 to 20 is shown at level 10 and at level 20.
    const previews = this.m_curModel.getExpConfig().filter(({ lv_min, lv_max }) => lv_min <= cur_lev && cur_lev <= lv_max);
    this.openWith(ViewConst.guideRoleLevUi, GuideConst.SHOW_GUIDE_ROLE_LEV_UP_DATA, rewards, previews, last_lev, cur_lev);
    // The window would cover the step being shown, so that guide is skipped. A paused guide is
    // kept, as it waits for a result and can still be resumed.
    if (this.is_guide_ing && !this._paused) this.skipGuide(this.cur_guide_id);
  }

  closeGuideRoleLevUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.guideRoleLevUi);
  }
}
