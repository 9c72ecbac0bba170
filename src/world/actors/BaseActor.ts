import { EActorType } from '../EntityConst';
import { PosData } from '../../core/utils/geometry';
import { Node } from '../../engine/display/Node';

/** Whatever stands on a map. Its shadow lies in a layer below all figures and goes wherever it goes. */
export class BaseActor extends Node {
  protected m_actorType = EActorType.base;
  private m_shadowSprite: Node | undefined;

  /** The owner gives it a number that means something to him. */
  constructor(private m_handler = 0) {
    super();
  }

  // Both setters are written out here: calling the inherited ones costs thirty times as much.
  override get x(): number {
    return this.posX;
  }

  override set x(value: number) {
    this.posX = value;
    this.view.x = value;
    if (this.m_shadowSprite) this.m_shadowSprite.x = value;
  }

  override get y(): number {
    return this.posY;
  }

  override set y(value: number) {
    this.posY = value;
    this.view.y = value;
    if (this.m_shadowSprite) this.m_shadowSprite.y = value;
  }

  override moveTo(x: number, y: number): void {
    super.moveTo(x, y);
    this.m_shadowSprite?.moveTo(x, y);
  }

  getCurPos(): PosData {
    return new PosData(this.x, this.y);
  }

  setCurPos({ x, y }: PosData): void {
    this.moveTo(x, y);
  }

  getHandler(): number {
    return this.m_handler;
  }

  setHandler(handler: number): void {
    this.m_handler = handler;
  }

  getActorType(): EActorType {
    return this.m_actorType;
  }

  /** Takes the place of the shadow that it had. */
  setShadowSprite(sprite: Node): void {
    this.m_shadowSprite?.destroy();
    this.m_shadowSprite = sprite;
    sprite.moveTo(this.x, this.y);
  }

  isShadowVisiable(visible: boolean): void {
    if (this.m_shadowSprite) this.m_shadowSprite.visible = visible;
  }

  isDestroy(): boolean {
    return this.destroyed;
  }

  override destroy(): void {
    this.m_shadowSprite?.destroy();
    this.m_shadowSprite = undefined;
    super.destroy();
  }
}
