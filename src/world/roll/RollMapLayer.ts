import { SpriteNode } from '../../core/anim/SpriteNode';
import { SizeData } from '../../core/utils/geometry';
import { Node } from '../../engine/display/Node';
import { ticker } from '../../engine/time/Ticker';

/** Where the strip rolls to. */
export enum ERollDir {
  verticalUp = 1,
  verticalDown = 2,
  horizontalLeft = 3,
  horizontalRight = 4,
}

/** A strip of pictures that repeats without end and rolls through the view. */
export class RollMapLayer extends Node {
  private m_tileResPathPrex = '';
  private m_maxTileCount = 0;
  private m_oneTileSize = new SizeData();
  private m_mapRollSpeed = 0;
  private m_rollDistance = 0;
  private m_isUpdateTile = false;
  /** By their place in the strip, counted from its beginning. */
  private readonly m_showSpriteGroup = new Map<number, SpriteNode>();
  private readonly m_spriteCache: SpriteNode[] = [];

  constructor(
    private readonly m_fixSize: SizeData,
    private m_rollDir: ERollDir,
  ) {
    super();
    ticker.add(this.updateMap, this);
  }

  /** The pictures are called by their numbers, from 0. */
  initMapInfo(tilePath: string, tileCount: number, tileSize: SizeData): void {
    this.m_tileResPathPrex = tilePath;
    this.m_maxTileCount = tileCount;
    this.m_oneTileSize = tileSize;
    this.m_rollDistance = 0;
    this.m_isUpdateTile = true;
  }

  setRollDir(direction: ERollDir): void {
    this.m_rollDir = direction;
  }

  private get isVertical(): boolean {
    return this.m_rollDir === ERollDir.verticalUp || this.m_rollDir === ERollDir.verticalDown;
  }

  /** Towards the end of the view's axis, or back to its beginning. */
  private get isForward(): boolean {
    return this.m_rollDir === ERollDir.verticalDown || this.m_rollDir === ERollDir.horizontalRight;
  }

  /** Pixels a frame; without them as fast as the last time. */
  startRoll(speed = this.m_mapRollSpeed): void {
    this.m_mapRollSpeed = speed;
    if (speed) ticker.add(this.mapRollCheck, this);
  }

  stopRoll(): void {
    ticker.remove(this.mapRollCheck, this);
  }

  private mapRollCheck(): void {
    const cycle = this.m_maxTileCount * this.tileLength;
    this.m_rollDistance = (this.m_rollDistance + this.m_mapRollSpeed) % (cycle || 1);
    this.m_isUpdateTile = true;
  }

  private get tileLength(): number {
    return this.isVertical ? this.m_oneTileSize.height : this.m_oneTileSize.width;
  }

  private updateMap(): void {
    if (!this.m_isUpdateTile) return;
    this.m_isUpdateTile = false;
    const { tileLength, m_fixSize: view, m_showSpriteGroup: shown } = this;
    const first = Math.floor(this.m_rollDistance / tileLength);
    const last = first + Math.ceil((this.isVertical ? view.height : view.width) / tileLength);
    for (const [index, sprite] of shown) {
      if (index >= first && index <= last) continue;
      shown.delete(index);
      this.recycle(sprite);
    }
    for (let index = first; index <= last; index++) {
      let sprite = shown.get(index);
      if (!sprite) {
        sprite = this.addChild(this.m_spriteCache.pop() ?? new SpriteNode());
        sprite.updateTextureByUrl(`${this.m_tileResPathPrex}${index % this.m_maxTileCount}.jpg`);
        shown.set(index, sprite);
      }
      this.place(sprite, this.m_rollDistance - index * tileLength);
    }
  }

  /** Each picture hangs with one edge on its place in the strip and stands in the middle of the view across it. */
  private place(sprite: SpriteNode, offset: number): void {
    const { isVertical, isForward, m_fixSize: view, m_oneTileSize: tile } = this;
    const edge = isForward ? 1 : 0;
    const length = isVertical ? view.height : view.width;
    const along = isForward ? length + offset : 0 - offset;
    sprite.anchorOffsetX = tile.width * (isVertical ? 0.5 : edge);
    sprite.anchorOffsetY = tile.height * (isVertical ? edge : 0.5);
    sprite.moveTo(isVertical ? view.width / 2 : along, isVertical ? along : view.height / 2);
  }

  private recycle(sprite: SpriteNode): void {
    sprite.resetTexStatus();
    sprite.removeFromParent();
    this.m_spriteCache.push(sprite);
  }

  /** Takes the strip away. */
  resetMapData(): void {
    this.m_isUpdateTile = false;
    for (const sprite of this.m_showSpriteGroup.values()) this.recycle(sprite);
    this.m_showSpriteGroup.clear();
  }
}
