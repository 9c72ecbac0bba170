import { Node } from '../display/Node';
import { BaseEvent } from '../events/BaseEvent';

/** Raised once, when the component is on the stage and everything inside it is built. */
export const COMPLETE = 'complete';
/** Raised when the layout gave the component another size. */
export const RESIZE = 'resize';

/**
 * A node with a size of its own: set, taken from what it shows, or given by the parent through edges, centring and
 * percentages. Touches meet it anywhere in that area.
 */
export class Component extends Node {
  /** Parents pass over it when they lay out their children. */
  private outOfLayout = false;
  private setWidth: number | undefined;
  private setHeight: number | undefined;
  /** The size in use right now, for drawing; `width` and `height` first settle what is pending. */
  protected actualWidth = 0;
  protected actualHeight = 0;
  private ownWidth = 0;
  private ownHeight = 0;
  private placing: Partial<Record<Constraint, number>> | undefined;
  private isCentred = false;
  private built = false;
  private measurePending = false;
  private arrangePending = false;

  /** @internal Takes a child that a skin gives it. */
  addPart(part: Component): void {
    this.addChild(part);
  }

  /** Runs once, inside the add that first brings the component onto the stage: wire parts here. */
  protected childrenCreated(): void {}

  /** @internal */
  get isBuilt(): boolean {
    return this.built;
  }

  /** @internal */
  build(): void {
    this.built = true;
    this.childrenCreated();
  }

  /** @internal */
  complete(): void {
    if (this.hasEventListener(COMPLETE)) this.dispatchEvent(new BaseEvent(COMPLETE));
  }

  // ---- Size

  /** The size in use. Setting it fixes it; setting undefined leaves it to the content again. */
  get width(): number {
    if (this.measurePending) this.validateSize();
    return this.actualWidth;
  }

  set width(value: number | undefined) {
    if (this.setWidth === value) return;
    this.setWidth = value;
    if (value !== undefined) this.resizeTo(value, this.actualHeight);
    this.sizeWasSet();
  }

  get height(): number {
    if (this.measurePending) this.validateSize();
    return this.actualHeight;
  }

  set height(value: number | undefined) {
    if (this.setHeight === value) return;
    this.setHeight = value;
    if (value !== undefined) this.resizeTo(this.actualWidth, value);
    this.sizeWasSet();
  }

  /** Neighbours in a row move, and a parent that is as large as its content grows. */
  private sizeWasSet(): void {
    this.invalidateSize();
    const { parent } = this;
    if (parent instanceof Component && !this.outOfLayout && (this.placing || parent.followsContent)) this.parentLayoutChanged();
  }

  /** Whether the sizes of its children matter to it. */
  protected get followsContent(): boolean {
    return true;
  }

  setSize(width: number, height: number): void {
    this.width = width;
    this.height = height;
  }

  get explicitWidth(): number | undefined {
    return this.setWidth;
  }

  get explicitHeight(): number | undefined {
    return this.setHeight;
  }

  /** What it would take by its content alone. */
  get measuredWidth(): number {
    if (this.measurePending) this.validateSize();
    return this.ownWidth;
  }

  get measuredHeight(): number {
    if (this.measurePending) this.validateSize();
    return this.ownHeight;
  }

  get includeInLayout(): boolean {
    return !this.outOfLayout;
  }

  set includeInLayout(value: boolean) {
    if (this.outOfLayout === !value) return;
    this.outOfLayout = !value;
    this.parentLayoutChanged();
  }

  /** Keeps the anchor in the middle while the size changes; the top-left corner stays where it is. */
  get centred(): boolean {
    return this.isCentred;
  }

  set centred(value: boolean) {
    this.isCentred = value;
    if (value) this.centreAnchor();
  }

  private centreAnchor(): void {
    const dx = this.actualWidth / 2 - this.anchorOffsetX;
    const dy = this.actualHeight / 2 - this.anchorOffsetY;
    this.anchorOffsetX += dx;
    this.anchorOffsetY += dy;
    this.x += dx;
    this.y += dy;
  }

  // ---- Place in the parent

  get left(): number | undefined {
    return this.placing?.left;
  }
  set left(value: number | undefined) {
    this.place('left', value);
  }
  get right(): number | undefined {
    return this.placing?.right;
  }
  set right(value: number | undefined) {
    this.place('right', value);
  }
  get top(): number | undefined {
    return this.placing?.top;
  }
  set top(value: number | undefined) {
    this.place('top', value);
  }
  get bottom(): number | undefined {
    return this.placing?.bottom;
  }
  set bottom(value: number | undefined) {
    this.place('bottom', value);
  }
  /** Distance of the middles; 0 is centred. */
  get horizontalCenter(): number | undefined {
    return this.placing?.horizontalCenter;
  }
  set horizontalCenter(value: number | undefined) {
    this.place('horizontalCenter', value);
  }
  get verticalCenter(): number | undefined {
    return this.placing?.verticalCenter;
  }
  set verticalCenter(value: number | undefined) {
    this.place('verticalCenter', value);
  }
  /** 0 to 100 of the parent's size. */
  get percentWidth(): number | undefined {
    return this.placing?.percentWidth;
  }
  set percentWidth(value: number | undefined) {
    this.place('percentWidth', value);
  }
  get percentHeight(): number | undefined {
    return this.placing?.percentHeight;
  }
  set percentHeight(value: number | undefined) {
    this.place('percentHeight', value);
  }

  private place(constraint: Constraint, value: number | undefined): void {
    if (this.placing?.[constraint] === value) return;
    (this.placing ??= {})[constraint] = value;
    this.parentLayoutChanged();
  }

  /** @internal Takes size and place from its constraints within a parent of the given size. */
  arrangeIn(parentWidth: number, parentHeight: number): void {
    if (!this.placing) {
      this.layoutSize(undefined, undefined);
      return;
    }
    const { left, right, top, bottom, horizontalCenter, verticalCenter, percentWidth, percentHeight } = this.placing;
    const width =
      left !== undefined && right !== undefined
        ? parentWidth - left - right
        : percentWidth !== undefined
          ? (parentWidth * percentWidth) / 100
          : undefined;
    const height =
      top !== undefined && bottom !== undefined
        ? parentHeight - top - bottom
        : percentHeight !== undefined
          ? (parentHeight * percentHeight) / 100
          : undefined;
    this.layoutSize(width, height);
    if (left !== undefined) this.x = left + this.anchorOffsetX;
    else if (right !== undefined) this.x = parentWidth - right - this.actualWidth + this.anchorOffsetX;
    else if (horizontalCenter !== undefined) {
      this.x = Math.round((parentWidth - this.actualWidth) / 2 + horizontalCenter) + this.anchorOffsetX;
    }
    if (top !== undefined) this.y = top + this.anchorOffsetY;
    else if (bottom !== undefined) this.y = parentHeight - bottom - this.actualHeight + this.anchorOffsetY;
    else if (verticalCenter !== undefined) {
      this.y = Math.round((parentHeight - this.actualHeight) / 2 + verticalCenter) + this.anchorOffsetY;
    }
  }

  /** @internal The size that a parent gives; where it gives none, the set or the measured one. */
  layoutSize(width: number | undefined, height: number | undefined): void {
    this.resizeTo(Math.max(width ?? this.setWidth ?? this.ownWidth, 0), Math.max(height ?? this.setHeight ?? this.ownHeight, 0));
  }

  private resizeTo(width: number, height: number): void {
    if (width === this.actualWidth && height === this.actualHeight) return;
    this.actualWidth = width;
    this.actualHeight = height;
    if (this.isCentred) this.centreAnchor();
    this.sizeChanged(width, height);
    this.invalidateLayout();
    if (this.hasEventListener(RESIZE)) this.dispatchEvent(new BaseEvent(RESIZE));
  }

  // ---- What subclasses fill in

  /** The size that the content asks for. */
  protected measure(): { width: number; height: number } {
    return { width: 0, height: 0 };
  }

  /** Gives the children their places in the size at hand. */
  protected arrange(_width: number, _height: number): void {
    for (const child of this.children) {
      if (child instanceof Component && child.includeInLayout) child.layoutSize(undefined, undefined);
    }
  }

  /** The size has changed: fit what is drawn. */
  protected sizeChanged(_width: number, _height: number): void {}

  // ---- Passes

  /** The content wants another size. */
  invalidateSize(): void {
    if (this.measurePending) return;
    this.measurePending = true;
    this.markLayoutPending();
  }

  /** The children need new places. */
  invalidateLayout(): void {
    if (this.arrangePending) return;
    this.arrangePending = true;
    this.markLayoutPending();
  }

  private parentLayoutChanged(): void {
    if (!(this.parent instanceof Component)) return;
    this.parent.invalidateSize();
    this.parent.invalidateLayout();
  }

  protected override childrenChanged(): void {
    this.invalidateSize();
    this.invalidateLayout();
  }

  protected override measureSelf(): void {
    if (this.measurePending) this.validateSize();
  }

  private validateSize(): void {
    this.measurePending = false;
    const { width, height } = this.measure();
    const changed = width !== this.ownWidth || height !== this.ownHeight;
    this.ownWidth = width;
    this.ownHeight = height;
    if (this.parent instanceof Component && !this.outOfLayout) {
      if (changed) this.parentLayoutChanged();
    }
    if (!this.isSizedByParent) this.layoutSize(undefined, undefined);
  }

  /** Its size comes from the parent's, not from itself. */
  private get isSizedByParent(): boolean {
    if (!this.placing) return false;
    const { left, right, top, bottom, percentWidth, percentHeight } = this.placing;
    return (
      (left !== undefined && right !== undefined) ||
      (top !== undefined && bottom !== undefined) ||
      percentWidth !== undefined ||
      percentHeight !== undefined
    );
  }

  protected override arrangeSelf(): void {
    this.measureSelf();
    if (!this.arrangePending) return;
    this.arrangePending = false;
    this.arrange(this.actualWidth, this.actualHeight);
  }

  protected override coversPoint(x: number, y: number): boolean {
    return x >= 0 && y >= 0 && x < this.actualWidth && y < this.actualHeight;
  }
}

type Constraint = 'left' | 'right' | 'top' | 'bottom' | 'horizontalCenter' | 'verticalCenter' | 'percentWidth' | 'percentHeight';
