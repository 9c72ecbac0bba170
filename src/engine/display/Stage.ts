import { BaseEvent } from '../events/BaseEvent';
import { clock } from '../time/clock';
import { Component } from '../ui/Component';
import { Node } from './Node';
import { TouchInput } from './TouchInput';

/** The root of everything that is drawn. Its size is that of the canvas on the page. */
export class Stage extends Node {
  static readonly RESIZE = 'stageResize';

  readonly touch = new TouchInput(this);
  /** So many have been drawn; none where nobody draws. */
  pictures = 0;
  private lastPicture = 0;
  private stageWidth = 0;
  private stageHeight = 0;
  /** Components that were added during the running add and aren't complete yet. */
  private arriving: Component[] | undefined;

  constructor() {
    super();
    this.name = 'stage';
    this.touchEnabled = true;
    this.setStage(this);
  }

  get width(): number {
    return this.stageWidth;
  }

  get height(): number {
    return this.stageHeight;
  }

  /** Also where only the screen's density has changed. */
  resize(width: number, height: number): void {
    this.stageWidth = width;
    this.stageHeight = height;
    this.dispatchEvent(new BaseEvent(Stage.RESIZE));
  }

  /** What stands here now can be seen. */
  wasDrawn(): void {
    this.pictures++;
    this.lastPicture = clock();
  }

  /** Whether the player had the node before him at that time. A slow phone shows the old picture for a while yet. */
  wasInSight(node: Node, time = clock()): boolean {
    if (!this.pictures) return true;
    const seen = time < this.lastPicture ? this.pictures - 1 : this.pictures;
    for (let at: Node | undefined = node; at; at = at.parent) if (at.firstPicture > seen || !at.view.visible) return false;
    return true;
  }

  protected override coversPoint(): boolean {
    return true;
  }

  /**
   * @internal Everything new below the node is built, parents before children, then told that it is complete. What a
   * component adds to itself while it is built takes part.
   */
  nodeAdded(node: Node): void {
    node.setStage(this);
    node.comesIntoSight();
    const outermost = !this.arriving;
    const arriving = (this.arriving ??= []);
    try {
      this.buildBelow(node, arriving);
    } finally {
      // Also after an error: what is added next must complete.
      if (outermost) this.arriving = undefined;
    }
    if (!outermost) return;
    for (const component of arriving) if (component.stage) component.complete();
  }

  private buildBelow(node: Node, arriving: Component[]): void {
    if (node.stage !== this) return;
    if (node instanceof Component && !node.isBuilt) {
      arriving.push(node);
      node.build();
    }
    for (const child of [...node.children]) this.buildBelow(child, arriving);
  }
}
