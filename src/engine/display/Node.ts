import { ColorMatrixFilter, Container, type Filter, Graphics } from 'pixi.js';
import type { BaseEvent } from '../events/BaseEvent';
import { EventDispatcher } from '../events/EventDispatcher';
import { removeTweens } from '../time/Tween';
import type { Stage } from './Stage';

export interface Point {
  x: number;
  y: number;
}

export interface Rect extends Point {
  width: number;
  height: number;
}

export type BlendMode = 'normal' | 'add' | 'erase' | 'multiply';

const RADIANS = Math.PI / 180;

const contains = ({ x, y, width, height }: Rect, point: Point) =>
  point.x >= x && point.y >= y && point.x < x + width && point.y < y + height;

/**
 * A place on the display tree: position, scale, rotation, opacity, children, touches. It draws nothing by itself.
 * Children stand in drawing order, the last one on top.
 */
export class Node extends EventDispatcher {
  name = '';
  /** Whether touches can be meant for this node itself, and whether for what is inside it. */
  touchEnabled = false;
  touchChildren = true;

  private up: Node | undefined;
  private readonly below: Node[] = [];
  private root: Stage | undefined;
  protected posX = 0;
  protected posY = 0;
  private sizeX = 1;
  private sizeY = 1;
  private turn = 0;
  private pivotX = 0;
  private pivotY = 0;
  private opacity = 1;
  private isShown = true;
  private blend: BlendMode = 'normal';
  private clip: { area: Rect; shape: Graphics } | undefined;
  private maskNode: Node | undefined;
  /** The node that this one is the mask of. */
  private maskOf: Node | undefined;
  private isDestroyed = false;
  /** @internal The picture that shows it first, in the stage's count. */
  firstPicture = 0;
  /** How many had been drawn when it went out of sight; lists take their rows away and bring them back between two. */
  private goneSince = -1;
  /** @internal Something in this subtree waits for a layout pass. */
  layoutPending = false;

  /** @internal What stands for this node in the renderer. */
  view: Container;

  constructor(view: Container = new Container()) {
    super();
    this.view = view;
  }

  // ---- Tree

  get parent(): Node | undefined {
    return this.up;
  }

  get children(): readonly Node[] {
    return this.below;
  }

  get numChildren(): number {
    return this.below.length;
  }

  /** Absent while the node is not part of what is drawn. */
  get stage(): Stage | undefined {
    return this.root;
  }

  addChild<T extends Node>(child: T): T {
    return this.addChildAt(child, this.below.length);
  }

  /** Also moves a child that is here already. */
  addChildAt<T extends Node>(child: T, index: number): T {
    if (child.isDestroyed) throw new Error(`A destroyed node can't be shown again: ${child.describe()}`);
    if (child === (this as Node) || child.contains(this)) throw new Error(`A node can't lie inside itself: ${child.describe()}`);
    if (child.up === this) {
      this.setChildIndex(child, index);
      return child;
    }
    child.up?.removeChild(child);
    const at = Math.max(0, Math.min(index, this.below.length));
    this.below.splice(at, 0, child);
    child.up = this;
    this.view.addChildAt(child.view, at);
    if (child.layoutPending) this.markLayoutPending();
    this.childrenChanged();
    if (this.root) this.root.nodeAdded(child);
    return child;
  }

  removeChild(child: Node): void {
    const index = this.below.indexOf(child);
    if (index < 0) return;
    this.below.splice(index, 1);
    child.up = undefined;
    this.view.removeChild(child.view);
    if (child.root) child.setStage(undefined);
    this.childrenChanged();
  }

  /** Takes everything inside it away for good. */
  destroyChildren(): void {
    for (const child of [...this.below]) child.destroy();
  }

  removeChildren(): void {
    while (this.below.length) this.removeChild(this.below[this.below.length - 1]);
  }

  removeFromParent(): void {
    this.up?.removeChild(this);
  }

  getChildIndex(child: Node): number {
    return this.below.indexOf(child);
  }

  setChildIndex(child: Node, index: number): void {
    const from = this.below.indexOf(child);
    const to = Math.max(0, Math.min(index, this.below.length - 1));
    if (from < 0 || from === to) return;
    this.below.splice(from, 1);
    this.below.splice(to, 0, child);
    this.view.setChildIndex(child.view, to);
    this.childrenChanged();
  }

  /** The first of the direct children that has the name. */
  getChildByName(name: string): Node | undefined {
    return this.below.find((child) => child.name === name);
  }

  contains(node: Node | undefined): boolean {
    for (let at = node; at; at = at.up) if (at === (this as Node)) return true;
    return false;
  }

  /** If it wasn't on the screen until now, nobody can touch it before the next picture. */
  comesIntoSight(): void {
    if (this.root && this.root.pictures !== this.goneSince) this.firstPicture = this.root.pictures + 1;
  }

  private goesOutOfSight(): void {
    if (this.root) this.goneSince = this.root.pictures;
  }

  /** @internal */
  setStage(stage: Stage | undefined): void {
    if (!stage && this.isShown) this.goesOutOfSight();
    this.root = stage;
    if (stage) this.addedToStage();
    else this.removedFromStage();
    for (const child of [...this.below]) if (child.up === this) child.setStage(stage);
  }

  protected addedToStage(): void {}
  protected removedFromStage(): void {}
  protected childrenChanged(): void {}

  /** @internal Puts another renderer object in this node's place. */
  protected replaceView(view: Container): void {
    const old = this.view;
    const { filters } = this;
    this.view = view;
    if (this.up) {
      const index = this.up.view.getChildIndex(old);
      this.up.view.removeChild(old);
      this.up.view.addChildAt(view, index);
    }
    if (this.maskOf) this.maskOf.view.mask = view;
    if (this.maskNode) {
      old.mask = null;
      view.mask = this.maskNode.view;
    }
    old.destroy();
    if (filters.length) this.filters = filters;
    this.applyTransform();
    view.angle = this.turn;
    view.alpha = this.opacity;
    view.visible = this.isShown;
    view.blendMode = this.blend;
  }

  // ---- Transform

  get x(): number {
    return this.posX;
  }

  set x(value: number) {
    this.posX = value;
    this.view.x = value;
  }

  get y(): number {
    return this.posY;
  }

  set y(value: number) {
    this.posY = value;
    this.view.y = value;
  }

  moveTo(x: number, y: number): void {
    this.posX = x;
    this.posY = y;
    this.view.position.set(x, y);
  }

  get scaleX(): number {
    return this.sizeX;
  }

  set scaleX(value: number) {
    if (this.sizeX === value) return;
    this.sizeX = value;
    this.applyTransform();
  }

  get scaleY(): number {
    return this.sizeY;
  }

  set scaleY(value: number) {
    if (this.sizeY === value) return;
    this.sizeY = value;
    this.applyTransform();
  }

  /** Both axes at once. */
  set scale(value: number) {
    this.scaleX = value;
    this.scaleY = value;
  }

  /** Degrees, clockwise. */
  get rotation(): number {
    return this.turn;
  }

  set rotation(value: number) {
    this.turn = value;
    this.view.angle = value;
  }

  /** The point that stands at x, y and about which the node turns and scales, from its top-left corner. */
  get anchorOffsetX(): number {
    return this.pivotX;
  }

  set anchorOffsetX(value: number) {
    if (this.pivotX === value) return;
    this.pivotX = value;
    this.applyTransform();
  }

  get anchorOffsetY(): number {
    return this.pivotY;
  }

  set anchorOffsetY(value: number) {
    if (this.pivotY === value) return;
    this.pivotY = value;
    this.applyTransform();
  }

  /** Hands position, scale and anchor to the renderer; pictures stretch theirs. */
  protected applyTransform(): void {
    const { view } = this;
    view.position.set(this.posX, this.posY);
    view.scale.set(this.sizeX, this.sizeY);
    view.pivot.set(this.pivotX, this.pivotY);
  }

  get alpha(): number {
    return this.opacity;
  }

  set alpha(value: number) {
    this.opacity = value;
    this.view.alpha = value;
  }

  /** Colours everything inside: white leaves it as it is. */
  get tint(): number {
    return Number(this.view.tint);
  }

  set tint(colour: number) {
    this.view.tint = colour;
  }

  get visible(): boolean {
    return this.isShown;
  }

  set visible(value: boolean) {
    if (this.isShown === value) return;
    this.isShown = value;
    this.view.visible = value;
    if (value) this.comesIntoSight();
    else this.goesOutOfSight();
  }

  get blendMode(): BlendMode {
    return this.blend;
  }

  set blendMode(value: BlendMode) {
    this.blend = value;
    this.view.blendMode = value;
  }

  /** For a node that moves while much inside it rests: the renderer leaves that alone. */
  moveAsOne(): void {
    this.view.enableRenderGroup();
  }

  // ---- Geometry

  /** A point of the parent in this node's own space. */
  fromParent(x: number, y: number, out: Point = { x: 0, y: 0 }): Point {
    let dx = x - this.posX;
    let dy = y - this.posY;
    if (this.turn) {
      const cos = Math.cos(-this.turn * RADIANS);
      const sin = Math.sin(-this.turn * RADIANS);
      const turned = dx * cos - dy * sin;
      dy = dx * sin + dy * cos;
      dx = turned;
    }
    out.x = dx / (this.sizeX || 1e-9) + this.pivotX;
    out.y = dy / (this.sizeY || 1e-9) + this.pivotY;
    return out;
  }

  toParent(x: number, y: number, out: Point = { x: 0, y: 0 }): Point {
    const dx = (x - this.pivotX) * this.sizeX;
    const dy = (y - this.pivotY) * this.sizeY;
    const cos = this.turn ? Math.cos(this.turn * RADIANS) : 1;
    const sin = this.turn ? Math.sin(this.turn * RADIANS) : 0;
    out.x = dx * cos - dy * sin + this.posX;
    out.y = dx * sin + dy * cos + this.posY;
    return out;
  }

  localToGlobal(x = 0, y = 0): Point {
    const point = { x, y };
    for (let node: Node | undefined = this; node; node = node.up) node.toParent(point.x, point.y, point);
    return point;
  }

  globalToLocal(x: number, y: number): Point {
    if (this.up) {
      const point = this.up.globalToLocal(x, y);
      return this.fromParent(point.x, point.y, point);
    }
    return this.fromParent(x, y);
  }

  // ---- Looks

  /** Shows only what lies inside the rectangle, given in this node's space. */
  get clipRect(): Rect | undefined {
    return this.clip?.area;
  }

  set clipRect(area: Rect | undefined) {
    if (!area) {
      if (!this.clip) return;
      this.view.mask = null;
      this.clip.shape.destroy();
      this.clip = undefined;
      return;
    }
    const old = this.clip?.area;
    if (old && old.x === area.x && old.y === area.y && old.width === area.width && old.height === area.height) return;
    const shape = this.clip?.shape ?? new Graphics();
    shape.clear().rect(area.x, area.y, Math.max(area.width, 0), Math.max(area.height, 0)).fill(0xffffff);
    if (!this.clip) {
      this.view.addChild(shape);
      this.view.mask = shape;
    }
    this.clip = { area: { ...area }, shape };
  }

  /** Shows only what the other node covers: a picture or a drawn shape on the same stage, itself not drawn. */
  get mask(): Node | undefined {
    return this.maskNode;
  }

  set mask(node: Node | undefined) {
    if (this.maskNode) this.maskNode.maskOf = undefined;
    if (node) node.maskOf = this;
    this.maskNode = node;
    this.view.mask = node ? node.view : null;
  }

  get filters(): readonly Filter[] {
    return (this.view.filters as Filter[] | undefined) ?? [];
  }

  set filters(filters: readonly Filter[]) {
    this.view.filters = filters.length ? [...filters] : [];
  }

  // ---- Touches

  /**
   * The innermost node that takes touches at a point of the parent's space; `true` where there is something that
   * takes none, so that what lies below can be found, or the node around it.
   */
  findTouched(x: number, y: number): Node | true | undefined {
    if (!this.isShown) return undefined;
    const point = this.fromParent(x, y);
    const area = this.clip?.area;
    if (area && !contains(area, point)) return undefined;
    let found = false;
    for (let i = this.below.length - 1; i >= 0; i--) {
      const hit = this.below[i].findTouched(point.x, point.y);
      if (!hit) continue;
      if (hit !== true && this.touchChildren) return hit;
      found = true;
    }
    if (!found && !this.coversPoint(point.x, point.y)) return undefined;
    return this.touchEnabled ? this : true;
  }

  /** Whether the node itself lies under a point of its own space. */
  protected coversPoint(_x: number, _y: number): boolean {
    return false;
  }

  override dispatchEvent(event: BaseEvent): void {
    event.target = this;
    this.notify(event);
    if (!event.bubbles) return;
    for (let node = this.up; node && !event.isStopped; node = node.up) node.notify(event);
  }

  // ---- Layout

  /** @internal */
  markLayoutPending(): void {
    for (let node: Node | undefined = this; node && !node.layoutPending; node = node.up) node.layoutPending = true;
  }

  /** @internal Sizes from the leaves upwards. */
  measurePass(): void {
    if (!this.layoutPending) return;
    for (const child of this.below) child.measurePass();
    this.measureSelf();
  }

  /** @internal Places from the root downwards. What asks for more on the way is seen to in the next round. */
  arrangePass(): void {
    if (!this.layoutPending) return;
    this.layoutPending = false;
    this.arrangeSelf();
    for (const child of this.below) child.arrangePass();
  }

  protected measureSelf(): void {}
  protected arrangeSelf(): void {}

  /** Makes the sizes and places of everything inside final at once, instead of before the next frame is drawn. */
  validateNow(): void {
    // A wrapped text knows its height only once it has its width: a few rounds settle everything.
    for (let round = 0; this.layoutPending && round < 8; round++) {
      this.measurePass();
      this.arrangePass();
    }
  }

  // ---- End

  get destroyed(): boolean {
    return this.isDestroyed;
  }

  /** Takes the node and everything inside it away for good. Nodes that somebody keeps are taken out before. */
  destroy(): void {
    if (this.isDestroyed) return;
    this.removeFromParent();
    this.isDestroyed = true;
    this.destroyChildren();
    removeTweens(this);
    this.mask = undefined;
    if (this.maskOf) this.maskOf.mask = undefined;
    this.view.filters = [];
    this.clip?.shape.destroy();
    this.clip = undefined;
    this.view.destroy();
  }

  /** For messages to developers. */
  describe(): string {
    const names: string[] = [];
    for (let node: Node | undefined = this; node; node = node.up) names.unshift(node.name || node.constructor.name);
    return names.join(' > ');
  }
}

/** Red, green and blue become 0.3 red + 0.6 green: the look of what can't be used now. One filter serves all. */
let greyFilter: ColorMatrixFilter | undefined;

export function grey(): Filter {
  if (!greyFilter) {
    greyFilter = new ColorMatrixFilter({ resolution: 'inherit' });
    greyFilter.matrix = [0.3, 0.6, 0, 0, 0, 0.3, 0.6, 0, 0, 0, 0.3, 0.6, 0, 0, 0, 0, 0, 0, 1, 0];
  }
  return greyFilter;
}
