import type { Node } from '../../engine/display/Node';
import { contained } from '../../engine/errors';
import type { TouchEvent } from '../../engine/events/TouchEvent';
import { Touch } from '../../engine/events/TouchEvent';
import { ease } from '../../engine/time/ease';
import { removeTweens, tween } from '../../engine/time/Tween';
import { COMPLETE, Component } from '../../engine/ui/Component';
import { Group } from '../../engine/ui/Group';
import { Picture } from '../../engine/ui/Picture';
import { GameWorld } from '../GameWorld';
import { ResMgr } from '../resources/ResMgr';
import { ViewMgr } from './ViewMgr';

const SHOW_TIME = 500;
const HIDE_TIME = 500;
const MASK_HIDE_TIME = 400;
const HIDDEN_SCALE = 0.5;

/** The next views below it; pages of windows, as a rule. */
const shownViews = (node: Node): ViewBase[] =>
  node.children.flatMap((child) => (!child.visible ? [] : child instanceof ViewBase ? child : shownViews(child)));

/** A window of any size: fills the screen, may darken what lies behind it, opens and closes with an animation. */
export class ViewBase extends Group {
  protected m_curScale = 0;
  protected m_needTween = true;
  protected m_maskImage: Picture | undefined;
  /** What grows when the view opens, as a rule the group that holds its content. */
  protected tween_object: Node | undefined;
  protected m_isShowTweenning = false;
  /** The id under which the view manager opened the view; pages of other views have none. */
  m_viewName: string | undefined;
  private isHiding = false;
  /** While `onShow` runs: it stood there before and is only brought up to date. What the player has chosen in it stays. */
  protected isInPlace = false;

  constructor() {
    super();
    this.touchEnabled = true;
    this.addEventListener(COMPLETE, this.skinLoadComplete, this);
  }

  /** The skin is built: take the window's size. */
  skinLoadComplete(): void {
    this.resize(GameWorld.winWidth, GameWorld.winHeight);
  }

  /** Runs at the start and whenever the window changes. Place and size what depends on it here. */
  resize(width: number, height: number): void {
    this.width = width;
    this.height = height;
    this.anchorOffsetX = width / 2;
    this.anchorOffsetY = height / 2;
    this.moveTo(width / 2, height / 2);
  }

  // ---- Mask

  showMask(dark = false): void {
    if (!this.m_maskImage) {
      const mask = (this.m_maskImage = new Picture());
      const grid = { x: 5, y: 5, width: 5, height: 5 };
      Object.assign(mask, { name: 'mask', left: 0, right: 0, top: 0, bottom: 0, grid, alpha: 0 });
      this.addChildAt(mask, 0);
    }
    this.m_maskImage.source = ResMgr.getInstance().getDefaultRes(dark ? 'sys_mask_hei' : 'maskbg');
    this.m_maskImage.visible = true;
    tween<Node>(this.m_maskImage).to({ alpha: 1 }, SHOW_TIME, ease.backInOut);
  }

  setMaskVisible(visible: boolean): void {
    if (this.m_maskImage) this.m_maskImage.visible = visible;
  }

  setMaskTouchEnable(enabled: boolean): void {
    if (this.m_maskImage) this.m_maskImage.touchEnabled = enabled;
  }

  /** A tap beside the content calls the handler or, without one, closes the view. */
  setMaskClickFunc(handler: ((event: TouchEvent) => void) | undefined, target: object = this): void {
    if (!this.m_maskImage) return;
    this.m_maskImage.touchEnabled = true;
    this.m_maskImage.addEventListener(Touch.tap, (event: TouchEvent) => {
      if (!this.isUnseen) (handler ?? this.onHide).call(target, event);
    });
  }

  /** It has only just come up: a finger beside its content still means what was there before. */
  get isUnseen(): boolean {
    return this.m_isShowTweenning;
  }

  // ---- Opening and closing

  onShow(): void {
    if (this.tween_object && !this.isInPlace) this.showTween();
  }

  /** What it shows may have changed unseen: it does what it does when it is shown, but for its entrance. */
  showAnew(): void {
    this.isInPlace = true;
    contained('showing a view anew', () => this.onShow());
    this.isInPlace = false;
    for (const view of shownViews(this)) view.showAnew();
  }

  onHide(): void {
    if (this.isHiding || this.destroyed) return;
    // A page is hidden and shown again; only a view of its own goes for good.
    this.isHiding = this.m_viewName !== undefined;
    // A second tap on the button that closed it would do its work twice.
    if (this.isHiding) this.touchChildren = false;
    if (this.tween_object) this.showBackTween();
    else this.callBackFunc();
  }

  /** Changes nothing: a view moves when it has something to move, see `setTweenObject`. */
  setIsNeedTween(needed: boolean): void {
    this.m_needTween = needed;
  }

  setTweenObject(object: Node): void {
    this.tween_object = object;
    // It stays in its place while it grows.
    if (object instanceof Component) object.centred = true;
  }

  reSetTweenParam(): void {
    const { tween_object: content } = this;
    if (!content) return;
    content.scale = this.m_curScale;
    content.alpha = 0;
  }

  showTween(fromScale = 0): void {
    const { tween_object: content } = this;
    if (!content) return;
    removeTweens(content);
    this.m_curScale = fromScale;
    this.reSetTweenParam();
    this.m_isShowTweenning = true;
    tween(content).to({ scaleX: 1, scaleY: 1, alpha: 1 }, SHOW_TIME, ease.backInOut).call(this.showTweenEndFunc, this);
  }

  showBackTween(): void {
    const { tween_object: content, m_maskImage: mask } = this;
    if (!content) return;
    removeTweens(content);
    const hidden = { scaleX: HIDDEN_SCALE, scaleY: HIDDEN_SCALE, alpha: 0 };
    tween(content).to(hidden, HIDE_TIME, ease.backInOut).call(this.callBackFunc, this);
    if (!mask) return;
    removeTweens(mask);
    tween<Node>(mask).to({ alpha: 0 }, MASK_HIDE_TIME, ease.backInOut);
  }

  showTweenEndFunc(): void {
    this.m_isShowTweenning = false;
    this.tweenShowCallBack();
  }

  /** The content has reached its place. */
  tweenShowCallBack(): void {}

  callBackFunc(): void {
    this.closeBackFunc();
    // Whoever opened the same window anew has closed this one.
    if (this.m_viewName && !this.destroyed) ViewMgr.getInstance().closeView(this.m_viewName);
  }

  /** Runs just before a view that closes itself is gone. */
  closeBackFunc(): void {}

  /** Its content is still on its way to its place. */
  get isOpening(): boolean {
    return this.m_isShowTweenning;
  }

  /** @internal It is on its way out: nobody gets it any more. */
  get isClosing(): boolean {
    return this.isHiding;
  }

  /** Release what the view holds outside of itself; its parts and their tweens go with it. */
  onDestroy(): void {}
}
