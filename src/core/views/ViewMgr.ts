import { fetchLatePictures } from '../../engine/display/FileSource';
import { Node } from '../../engine/display/Node';
import { contained, reportError } from '../../engine/errors';
import { NetMgr } from '../../net/NetMgr';
import { NNetConst } from '../../net/NNetConst';
import { clientTables } from '../clientTables';
import { ResMgr } from '../resources/ResMgr';
import type { ViewResList } from '../resources/WindowPictures';
import { ViewConst } from './ViewConst';
import type { ViewNode } from './ViewNode';
import type { GuideStep } from './GuideStep';
import { ETurn, Turns } from './Turns';
import type { ViewClass, ViewUiBase } from './ViewUiBase';

/** How long the pictures of a closed window stay when the table says nothing else. */
const DEFAULT_RELEASE_DELAY = 180_000;

/** Shows something to a player who is still where he asked for it; tells whether he is. */
export type Place = (show: () => void) => boolean;

export const anywhere: Place = (show) => {
  show();
  return true;
};

/** What takes no touches is neither a place where a player can be, nor in his way. */
const isTouched = ({ touchEnabled, touchChildren }: Node): boolean => touchEnabled || touchChildren;

const LOAD_FAILED = '资源加载失败，请检查网络后重试';
export const OPEN_FAILED = '界面打开失败，请稍后重试';

/**
 * Opens and closes every view by its id. Windows lie in the system layer, those that belong below the main top bar
 * below it; the chat bar lies above them, and above that what must cover everything.
 */
export class ViewMgr {
  private static gViewMgr: ViewMgr | undefined;

  static getInstance(): ViewMgr {
    return (this.gViewMgr ??= new ViewMgr());
  }

  private readonly m_viewCacheGroup = new Map<string, ViewUiBase>();
  private readonly m_upViewCacheGroup = new Map<string, ViewUiBase>();
  /** Steps of the tutorial that wait for their view. */
  private readonly m_guideViewCacheGroup = new Map<string, GuideStep>();
  /** Their pictures are on their way; with the number of taps before they were asked for. */
  private readonly loadingViews = new Map<string, number>();
  /** What windows that don't stand yet will show; the last wish counts. */
  private readonly fills = new Map<string, () => void>();
  /** Their constructors run; closing one takes its id out. */
  private readonly buildingViews = new Set<string>();
  /** Nobody has tapped for them. */
  private readonly unasked = new Set<string>();
  readonly turns = new Turns();
  /** What lay open when the player followed a way; nothing while he follows none. */
  private leftBehind: ReadonlySet<Node> | undefined;
  /** What he has tapped for has come, and is being shown. */
  private isAnswering = false;
  private m_systemViewNode: Node | undefined;
  private m_topViewNode: Node | undefined;
  private m_maxUpNode: Node | undefined;
  private m_tipsViewNode: Node | undefined;

  constructor() {
    this.turns.heldUpBy((turn) => this.isHeldUp(turn));
  }

  /** By an open window, or by one that is still on its way. */
  private isHeldUp(turn: ETurn): boolean {
    if (turn >= ETurn.level && this.loadingViews.size > 0) return true;
    return [...this.m_viewCacheGroup.values()].some(
      ({ visible, holdsUp }) => visible && holdsUp !== undefined && turn >= holdsUp,
    );
  }

  initMgr(viewNode: ViewNode | undefined): void {
    if (viewNode) {
      const layer = (name: string) => {
        const node = viewNode.addChild(new Node());
        node.name = name;
        return node;
      };
      this.m_systemViewNode = layer('system');
      this.m_topViewNode = layer('top');
      this.m_maxUpNode = layer('up');
      NetMgr.getInstance().addEventListener(NNetConst.waitingEvent, this.turnWheel, this);
    }
  }

  resizeAllShowUi(width: number, height: number): void {
    for (const view of [...this.m_viewCacheGroup.values(), ...this.m_upViewCacheGroup.values()]) {
      contained(`resizing ${view.m_viewName}`, () => view.resize(width, height));
    }
  }

  // ---- Windows

  /**
   * Opens the window or shows it again. With a list its pictures are loaded first and the answer is nothing for now.
   * `fill` tells the window what to show: it runs once the window stands, at once when it is open already.
   */
  showView(viewId: string, resList?: ViewResList, fill?: () => void): ViewUiBase | undefined {
    // Whoever is sent away in the middle of a story must hear why.
    const isHeldBack = viewId !== ViewConst.aletNormalUi && this.viewIsVisible(ViewConst.guideStoryUi);
    if (!this.m_systemViewNode || isHeldBack) return undefined;
    if (this.turns.isShowing) this.unasked.add(viewId);
    else {
      this.unasked.delete(viewId);
      this.dropOvertaken(viewId);
    }
    const { leftBehind } = this;
    const arrive = leftBehind ? () => this.arrive(viewId, leftBehind, fill) : fill;
    const open = this.m_viewCacheGroup.get(viewId);
    if (open && leftBehind?.has(open)) {
      this.closeAbove(open, leftBehind);
      this.closeView(viewId);
    } else if (open?.isClosing || this.isWishedFromAbove(viewId)) this.closeView(viewId);
    else if (open) {
      this.showAgain(open);
      if (arrive) contained(`filling ${viewId}`, arrive);
      return this.m_viewCacheGroup.get(viewId);
    }
    if (arrive) this.fills.set(viewId, arrive);
    if (resList?.length) this.loadViewRes(viewId, resList);
    else this.confirmCreateView(viewId);
    return this.m_viewCacheGroup.get(viewId);
  }

  /** The player has tapped for a window that lies open below the one before him: it opens anew, over that one. */
  private isWishedFromAbove(viewId: string): boolean {
    const isWished = this.isAnswering || this.m_systemViewNode?.stage?.touch.isTapping === true;
    return isWished && this.places.slice(0, -1).some(({ m_viewName }) => m_viewName === viewId);
  }

  /**
   * Follows a way, and the player sees the window to which it leads: what lay over it closes. One that was open already
   * opens anew, on the page that was asked for.
   */
  followWay(way: () => void, leftBehind: ReadonlySet<Node> = new Set(this.m_systemViewNode?.children)): void {
    const outer = this.leftBehind;
    this.leftBehind = leftBehind;
    try {
      way();
    } finally {
      this.leftBehind = outer;
    }
  }

  private arrive(viewId: string, leftBehind: ReadonlySet<Node>, fill: (() => void) | undefined): void {
    this.closeAbove(this.m_viewCacheGroup.get(viewId)!, leftBehind);
    fill?.();
  }

  private closeAbove(view: ViewUiBase, leftBehind: ReadonlySet<Node>): void {
    const { children } = this.m_systemViewNode!;
    for (const above of children.slice(children.indexOf(view) + 1) as ViewUiBase[]) {
      if (leftBehind.has(above) && isTouched(above) && !this.staysOpen(above)) this.closeView(above.m_viewName!);
    }
  }

  private get taps(): number {
    return this.m_systemViewNode?.stage?.touch.taps ?? 0;
  }

  /** The player has tapped on meanwhile and opens something else: what still loads would come up over it. */
  private dropOvertaken(viewId: string): void {
    for (const [id, taps] of this.loadingViews) {
      if (id !== viewId && taps < this.taps && !this.unasked.has(id)) this.closeView(id);
    }
  }

  private showAgain(view: ViewUiBase): ViewUiBase {
    if (!view.visible) {
      view.visible = true;
      contained(`showing ${view.m_viewName} again`, () => view.onShow());
    }
    return view;
  }

  /** Answers that open windows were waiting for are lost: they ask again. */
  showAllAnew(): void {
    for (const view of [...this.m_viewCacheGroup.values()]) if (view.visible && this.isOpen(view)) view.showAnew();
  }

  private loadViewRes(viewId: string, resList: ViewResList): void {
    this.loadingViews.set(viewId, this.taps);
    this.turnWheel();
    // Whoever waits for it then hears of a failure.
    clientTables()
      .findView?.(viewId)
      ?.catch(() => {});
    ResMgr.getInstance().loadUiUrlRes(viewId, resList, this.finishLoadViewRes, this);
  }

  /** It turns while something loads or the server is late, but not over a question that must be read. */
  private turnWheel(): void {
    const isAsking = [...this.m_viewCacheGroup.values()].some(({ waitsForAnswer }) => waitsForAnswer);
    const isWaiting = this.loadingViews.size > 0 || NetMgr.getInstance().isLate;
    if (isWaiting && !isAsking) this.showUpView(ViewConst.viewLoadUi);
    else this.closeUpView(ViewConst.viewLoadUi);
  }

  private finishLoadViewRes(success: boolean, viewId: string): void {
    this.loadingViews.delete(viewId);
    if (success) this.confirmCreateView(viewId);
    else {
      this.fills.delete(viewId);
      ResMgr.getInstance().destroyUiViewRes(viewId);
      this.showTips(LOAD_FAILED);
    }
    this.turnWheel();
  }

  private confirmCreateView(viewId: string): void {
    ResMgr.getInstance().keepUiViewRes(viewId);
    if (this.waitForCode(viewId)) return;
    const type = this.classOf(viewId);
    if (!type || this.m_viewCacheGroup.has(viewId) || this.buildingViews.has(viewId)) return;
    const view = contained(`opening ${viewId}`, () => this.buildView(viewId, type));
    if (!view) {
      this.closeView(viewId);
      this.showTips(OPEN_FAILED);
      return;
    }
    const step = this.m_guideViewCacheGroup.get(viewId);
    if (step && this.isOpen(view)) contained(`the tutorial in ${viewId}`, () => this.showViewGuideByName(viewId, step));
    const fill = this.fills.get(viewId);
    this.fills.delete(viewId);
    for (const content of [clientTables().afterOpen[viewId], fill]) {
      if (content && this.isOpen(view)) contained(`filling ${viewId}`, content);
    }
    if (this.isOpen(view)) this.waitForPictures(viewId, view);
  }

  /** Pictures that many windows share may still be on their way: nobody sees half a window. */
  private waitForPictures(viewId: string, window: ViewUiBase): void {
    const { view } = window;
    // Lists get their rows, and with them their pictures, when they are laid out.
    window.stage?.validateNow();
    const coming = fetchLatePictures(view);
    if (!coming) return;
    view.renderable = false;
    this.loadingViews.set(viewId, this.taps);
    this.turnWheel();
    void coming.then(() => {
      view.renderable = true;
      window.comesIntoSight();
      if (this.m_viewCacheGroup.get(viewId)?.view !== view) return;
      this.loadingViews.delete(viewId);
      this.turnWheel();
    });
  }

  /** Windows come after the town: whoever is quicker waits for them as for pictures. */
  private waitForCode(viewId: string): boolean {
    const coming = clientTables().findView?.(viewId);
    if (!coming) return false;
    this.loadingViews.set(viewId, this.taps);
    this.turnWheel();
    const finish = (success: boolean) => this.loadingViews.has(viewId) && this.finishLoadViewRes(success, viewId);
    coming.then(
      () => finish(true),
      () => finish(false),
    );
    return true;
  }

  private classOf(viewId: string): ViewClass | undefined {
    const type = clientTables().views.get(viewId);
    if (!type) reportError(new Error('the view table has no class for it'), `opening ${viewId}`);
    return type;
  }

  /** A view may close itself at any moment of this. */
  private buildView(viewId: string, type: ViewClass): ViewUiBase {
    this.buildingViews.add(viewId);
    const view = new type();
    view.m_viewName = viewId;
    view.name = viewId;
    if (!this.buildingViews.delete(viewId)) {
      this.takeAway(view);
      return view;
    }
    this.m_viewCacheGroup.set(viewId, view);
    this.m_systemViewNode!.addChildAt(view, this.placeOf(view));
    if (view.waitsForAnswer) this.turnWheel();
    if (this.isOpen(view)) view.onShow();
    return view;
  }

  private placeOf(view: ViewUiBase): number {
    const { children } = this.m_systemViewNode!;
    const topBar = this.m_viewCacheGroup.get(ViewConst.mainUpUi);
    if (view.isMainDown) return topBar && topBar !== view ? children.indexOf(topBar) : 0;
    const question = children.findIndex((other) => (other as ViewUiBase).waitsForAnswer);
    return question < 0 ? children.length : question;
  }

  private isOpen(view: ViewUiBase): boolean {
    return this.m_viewCacheGroup.get(view.m_viewName!) === view;
  }

  /** Also drops a window that is still loading. */
  closeView(viewId: string): void {
    this.fills.delete(viewId);
    this.buildingViews.delete(viewId);
    this.unasked.delete(viewId);
    if (this.loadingViews.delete(viewId)) {
      ResMgr.getInstance().cancelUiLoad(viewId);
      this.turnWheel();
    }
    ResMgr.getInstance().destroyUiViewRes(viewId, clientTables().releaseDelays[viewId] ?? DEFAULT_RELEASE_DELAY);
    const view = this.m_viewCacheGroup.get(viewId);
    if (!view) return;
    this.m_viewCacheGroup.delete(viewId);
    this.takeAway(view);
    if (view.waitsForAnswer) this.turnWheel();
    const goOn = clientTables().afterClose?.[viewId];
    if (goOn) queueMicrotask(() => contained(`after ${viewId}`, goOn));
  }

  /** What the player has asked for in this window is done. One that he has opened since his request stays. */
  closeAnswered(viewId: string): void {
    const view = this.m_viewCacheGroup.get(viewId);
    const isNew = view ? view.openedAt > NetMgr.getInstance().askedAt : this.loadingViews.has(viewId);
    if (!isNew) this.closeView(viewId);
  }

  private takeAway(view: ViewUiBase): void {
    contained(`closing ${view.m_viewName}`, () => view.onDestroy());
    contained(`removing ${view.m_viewName}`, () => view.destroy());
  }

  closeExceptMainView(): void {
    this.closeExceptPointView();
  }

  /** Closes every open window but the top bar, those to keep, and a question that the player hasn't answered yet. */
  closeExceptPointView(keep: Readonly<Record<string, boolean>> = {}): void {
    for (const [viewId, view] of [...this.m_viewCacheGroup]) {
      if (!keep[viewId] && !this.staysOpen(view) && this.isOpen(view)) this.closeView(viewId);
    }
  }

  private staysOpen({ m_viewName, waitsForAnswer }: ViewUiBase): boolean {
    return m_viewName === ViewConst.mainUpUi || waitsForAnswer;
  }

  /** Closes everything in the system layer, what is loading too, and forgets all that waits. */
  closeAllView(): void {
    this.m_guideViewCacheGroup.clear();
    this.turns.clear();
    for (const viewId of [...this.loadingViews.keys(), ...this.m_viewCacheGroup.keys()]) this.closeView(viewId);
  }

  viewIsVisible(viewId: string): boolean {
    return this.m_viewCacheGroup.get(viewId)?.visible ?? false;
  }

  private get places(): ViewUiBase[] {
    const isPlace = (view: ViewUiBase) => this.isSeen(view) && isTouched(view) && view.m_viewName !== ViewConst.mainUpUi;
    return ([...(this.m_systemViewNode?.children ?? [])] as ViewUiBase[]).filter(isPlace);
  }

  private isSeen(view: ViewUiBase): boolean {
    return this.isOpen(view) && view.visible && !view.isClosing;
  }

  /** The player has another window before him. */
  isCovered(viewId: string): boolean {
    const front = this.places.at(-1);
    return front !== undefined && front.m_viewName !== viewId;
  }

  /**
   * Remembers where the player is now, and the way that he follows. He is still there while the window on top stays open;
   * one that this very tap closes doesn't count.
   */
  fromHere(): Place {
    const { leftBehind } = this;
    const open = this.places;
    let place: ViewUiBase | undefined;
    queueMicrotask(() => (place = open.findLast((view) => this.isSeen(view))));
    return (show) => {
      if (place && !this.isSeen(place)) return false;
      this.isAnswering = !NetMgr.getInstance().isRepeating;
      try {
        if (leftBehind) this.followWay(show, leftBehind);
        else show();
      } finally {
        this.isAnswering = false;
      }
      return true;
    };
  }

  /** Its pictures are on their way. */
  viewIsLoading(viewId: string): boolean {
    return this.loadingViews.has(viewId);
  }

  getViewByName(viewId: string): ViewUiBase | undefined {
    return this.m_viewCacheGroup.get(viewId);
  }

  /** Hands a step of the tutorial to its view, now or when it opens. */
  showViewGuideByName(viewId: string, step: GuideStep): void {
    const view = this.m_viewCacheGroup.get(viewId);
    if (!view) {
      this.m_guideViewCacheGroup.set(viewId, step);
      return;
    }
    this.m_guideViewCacheGroup.delete(viewId);
    view.guideProgress(step);
  }

  // ---- Floating lines

  /** A line of text, or an item that was received. */
  showTips(message: string | object): void {
    if (!this.m_maxUpNode) return;
    const { tips } = clientTables();
    this.m_tipsViewNode ??= this.m_maxUpNode.addChild(tips.create());
    if (typeof message === 'string') tips.showText(message);
    else if (message && typeof message === 'object') tips.showItem(message);
  }

  closeTips(): void {
    this.m_tipsViewNode?.destroy();
    this.m_tipsViewNode = undefined;
  }

  // ---- The layers above

  /** Over all windows, below what covers everything. */
  showTopView(viewId: string): ViewUiBase | undefined {
    return this.showAbove(viewId, this.m_topViewNode);
  }

  /** Right after the login its code may still be on its way: then it comes a little later. `fill` tells it what to show. */
  showUpView(viewId: string, fill?: () => void): ViewUiBase | undefined {
    const coming = clientTables().findView?.(viewId);
    if (coming) {
      coming.then(
        () => void this.showUpView(viewId, fill),
        () => {},
      );
      return undefined;
    }
    const view = this.showAbove(viewId, this.m_maxUpNode);
    if (view && fill) contained(`filling ${viewId}`, fill);
    return view;
  }

  private showAbove(viewId: string, layer: Node | undefined): ViewUiBase | undefined {
    const open = this.m_upViewCacheGroup.get(viewId);
    if (open) return this.showAgain(open);
    const type = this.classOf(viewId);
    if (!layer || !type) return undefined;
    const built = contained(`opening ${viewId}`, () => {
      const view = new type();
      view.m_viewName = viewId;
      view.name = viewId;
      this.m_upViewCacheGroup.set(viewId, view);
      layer.addChild(view);
      // What has just been said can be read over it.
      if (layer === this.m_maxUpNode && this.m_tipsViewNode) layer.addChild(this.m_tipsViewNode);
      view.onShow();
      return view;
    });
    if (!built) this.closeUpView(viewId);
    return built;
  }

  closeUpView(viewId: string): void {
    const view = this.m_upViewCacheGroup.get(viewId);
    if (!view) return;
    this.m_upViewCacheGroup.delete(viewId);
    this.takeAway(view);
  }

  isUpViewVisible(viewId: string): boolean {
    return this.m_upViewCacheGroup.get(viewId)?.visible ?? false;
  }

  /** All open views by id, for development tools and tests. */
  get openViews(): ReadonlyMap<string, ViewUiBase> {
    return new Map([...this.m_viewCacheGroup, ...this.m_upViewCacheGroup]);
  }
}
