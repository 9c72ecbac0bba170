import { CtrlBase } from '../core/CtrlBase';
import { GameWorld } from '../core/GameWorld';
import { ModelBase } from '../core/ModelBase';
import { EResHttpItemType } from '../core/resources/NResMgrConst';
import { ResMgr } from '../core/resources/ResMgr';
import { Schedule } from '../core/Schedule';
import { SoundMgr } from '../core/SoundMgr';
import { EStateGroup } from '../core/state/EStateGroup';
import { StateMgr } from '../core/state/StateMgr';
import { ViewConst } from '../core/views/ViewConst';
import { ViewMgr } from '../core/views/ViewMgr';
import { reportError } from '../engine/errors';
import { GroupEvent, loader } from '../engine/resources/Loader';
import { loadFontGroup } from '../engine/text/fonts';
import { loadTheme } from '../engine/ui/theme';
import { GlobalCtrl } from '../common/global/GlobalCtrl';
import { LoadConst } from './LoadConst';
import { LoginCtrl } from './LoginCtrl';
import { nativeShell } from './nativeShell';
import { PlatformMgr } from './PlatformMgr';

const START_GROUP = 'gameStartRes';
const FIRST_GROUP = 'firstLoadRes';
const RETRY_DELAY = 10_000;
/** An app that hasn't told of its screen after this long must be asked again. */
const SHELL_PATIENCE = 10_000;

/** Loads what the first screen needs, and after the login everything that the game reads without waiting. */
export class LoadCtrl extends CtrlBase {
  protected override m_curModel = new ModelBase();
  private isStarted = false;
  private isWorldEntered = false;
  private isLoadingGame = false;
  private baseRes: Promise<void> | undefined;
  /** The start page shows how far it is and what went wrong until the world is there. */
  startPage: { fail(retry: () => void): void; close(): void } | undefined;
  /** Fetches the code of the game itself, which the login screen does without. */
  loadGame: ((isRetry: boolean) => Promise<void>) | undefined;
  /** The player has been told that something didn't come. */
  private hasFailed = false;
  private code: Promise<void> | undefined;
  private isCodeThere = false;

  private constructor() {
    super();
    loader.addEventListener(GroupEvent.COMPLETE, this.onResLoadComplete, this);
    loader.addEventListener(GroupEvent.PROGRESS, this.onResLoadProgress, this);
    loader.addEventListener(GroupEvent.ERROR, this.onResLoadError, this);
  }

  async loadBaseResAndTheme(): Promise<void> {
    try {
      await this.loadBaseRes();
    } catch (error) {
      reportError(error, 'the first files');
      this.startPage?.fail(() => void this.loadBaseResAndTheme());
      return;
    }
    loader.createGroup(START_GROUP, ['preload']);
    void loader.loadGroup(START_GROUP);
  }

  /** Needs no stage: the first screen's files are on their way while the renderer starts. */
  loadBaseRes(): Promise<void> {
    return (this.baseRes ??= this.fetchBaseRes().catch((error) => {
      this.baseRes = undefined;
      throw error;
    }));
  }

  private async fetchBaseRes(): Promise<void> {
    const theme = loadTheme('resource/default.thm.json');
    await Promise.all([theme, loader.loadConfig('resource/default.res.json', 'resource/')]);
    void loader.loadGroup('preload');
    await loadFontGroup('login');
    void loadFontGroup('start', 'soon');
  }

  private onResLoadComplete({ groupName }: GroupEvent): void {
    if (groupName === START_GROUP) this.finishStartRes();
    else if (groupName === FIRST_GROUP) this.finishLoadFirstRes();
  }

  private finishStartRes(): void {
    if (this.isStarted) return;
    this.isStarted = true;
    ResMgr.getInstance().initMgr();
    this.askShell();
  }

  private askShell(): void {
    PlatformMgr.getInstance().reqDeviceInfo();
    PlatformMgr.getInstance().adjustHairSize();
    Schedule.getInstance().onceCall(SHELL_PATIENCE, () => {
      if (!this.isWorldEntered) this.startPage?.fail(() => this.askShell());
    });
  }

  /** The shell has told the height of the notch: the world can be laid out. Once a run, however often it tells. */
  finishLoadGameRes(hairHeight: number): void {
    if (this.isWorldEntered) return;
    this.isWorldEntered = true;
    GameWorld.instance.startEnterWorld(hairHeight);
    GameWorld.instance.fixStageBg();
    StateMgr.getInstance().setState(nativeShell.isThere ? EStateGroup.update : EStateGroup.login);
    this.startPage?.close();
    PlatformMgr.getInstance().activeDevice();
    const sound = SoundMgr.getInstance();
    sound.quietMusic();
    sound.quietSound();
  }

  /** Most of the game is there before the player has chosen a name and a server. */
  async loadGameAhead(): Promise<void> {
    void this.loadCode();
    await loader.loadGroup('base', 'later');
    // Before the last small files: whoever has all of them and enters finds the town's letters there.
    void loadFontGroup('town', 'later');
    for (const group of ['num', 'config']) await loader.loadGroup(group, 'later');
    this.loadAheadOfUse();
  }

  /** Letters and pictures of other screens than the town: they come while nobody waits for anything else. */
  private loadAheadOfUse(): void {
    void loadFontGroup('game', 'later');
    void loader.loadLatePictures();
  }

  /** Ends in any case; `isCodeThere` tells how. */
  private loadCode(isRetry = false): Promise<void> {
    return (this.code ??= (this.loadGame?.(isRetry) ?? Promise.resolve()).then(
      () => void (this.isCodeThere = true),
      (error) => {
        this.code = undefined;
        reportError(error, "the game's code");
      },
    ));
  }

  /** Also the way on after a failure: only what is missing is fetched again. */
  loadGameRes(): void {
    ViewMgr.getInstance().showView(ViewConst.loadUi);
    if (this.isLoadingGame) return;
    this.isLoadingGame = true;
    this.sendEvent(LoadConst.UPDATE_PROGRESS_EVENT, 0);
    loader.createGroup(FIRST_GROUP, ['base', 'num', 'config']);
    void loader.loadGroup(FIRST_GROUP);
    void loadFontGroup('town');
  }

  private onResLoadProgress({ groupName, itemsLoaded, itemsTotal }: GroupEvent): void {
    if (groupName === FIRST_GROUP) this.sendEvent(LoadConst.UPDATE_PROGRESS_EVENT, Math.floor((itemsLoaded * 100) / itemsTotal));
  }

  private onResLoadError({ groupName }: GroupEvent): void {
    if (groupName === START_GROUP) this.startPage?.fail(() => void loader.loadGroup(START_GROUP));
    if (groupName !== FIRST_GROUP) return;
    this.failGame();
  }

  private failGame(): void {
    this.isLoadingGame = false;
    this.hasFailed = true;
    this.sendEvent(LoadConst.LOAD_FAILED_EVENT);
  }

  private finishLoadFirstRes(): void {
    if (this.loadGame && !this.isCodeThere) {
      void this.loadCode(this.hasFailed).then(() => (this.isCodeThere ? this.finishLoadFirstRes() : this.failGame()));
      return;
    }
    this.isLoadingGame = false;
    const login = LoginCtrl.getInstance();
    // Whoever lost the connection meanwhile comes here again once it is back.
    if (!StateMgr.getInstance().isCurState(EStateGroup.load) || login.reconnect.isOutage) return;
    login.checkIsCreateRole();
    this.loadFirstMinutes();
    this.loadAheadOfUse();
    Schedule.getInstance().addFrameCall(this.loadRareLettersInPeace, this);
  }

  /** While the role enters: a sound that isn't there when its moment comes is never heard. */
  private loadFirstMinutes(): void {
    const { uiEft } = EResHttpItemType;
    for (const name of LoadConst.PRE_LOAD_SOUND_GROUP) SoundMgr.getInstance().loadSound(name, false, 'soon');
    for (const id of LoadConst.PRE_LOAD_ANI_ID_GROUP) GlobalCtrl.getInstance().preLoadAniRes(id, uiEft, true);
  }

  private loadRareLettersInPeace(): void {
    if (StateMgr.getInstance().isCurState(EStateGroup.load) || !ResMgr.getInstance().isQuiet) return;
    Schedule.getInstance().removeFrameCall(this.loadRareLettersInPeace, this);
    this.loadRareLetters();
  }

  /** Names and chats may need them, nothing that the client writes itself. */
  private loadRareLetters(): void {
    const retry = () => Schedule.getInstance().onceCall(RETRY_DELAY, this.loadRareLetters, this);
    loadTheme('resource/rare.thm.json').catch(retry);
  }
}
