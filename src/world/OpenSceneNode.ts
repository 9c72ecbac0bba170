import { SpriteNode } from '../core/anim/SpriteNode';
import type { OpenScene, WorldSizes } from '../core/clientTables';
import { PosData, SizeData } from '../core/utils/geometry';
import { Node } from '../engine/display/Node';
import { type Listener } from '../engine/events/EventDispatcher';
import { Touch } from '../engine/events/TouchEvent';
import { ticker } from '../engine/time/Ticker';
import { OpenMapLayer } from './OpenMapLayer';
import { SceneMgr } from './SceneMgr';

/** Under a hero, and under a soldier. */
const SHADOW_PATH_NAME = 'assets/unpack/ui/mcshadow1.png';
const LITTLE_SHADOW_PATH_NAME = 'assets/unpack/ui/mcshadow2.png';

/** The camera's way to another place. */
interface Pan {
  from: PosData;
  to: PosData;
  duration: number;
  startedAt: number;
  callback: (() => void) | undefined;
}

/** The land with everybody on it. Its layers share one space, in pixels of the map, and move together. */
export class OpenSceneNode extends Node implements OpenScene {
  private m_mapLayer: OpenMapLayer | undefined;
  /** All shadows lie below all figures. */
  private readonly m_shadowBatchNode = new Node();
  private readonly m_entityLayer = new Node();
  private m_touchHandler: Listener | undefined;
  private m_pan: Pan | undefined;

  constructor() {
    super();
    this.name = 'openScene';
  }

  /** The camera sees what the screen shows: on tall screens the map is larger, so its width is less than the design's. */
  fit({ stageArea, openSceneScale }: WorldSizes): void {
    const camera = new SizeData(stageArea.width / openSceneScale, stageArea.height / openSceneScale);
    if (this.m_mapLayer) this.resetMapLayerView(camera);
    else this.initScene(camera);
  }

  private initScene(cameraSize: SizeData): void {
    this.m_mapLayer = this.addChild(new OpenMapLayer(cameraSize));
    this.addChild(this.m_shadowBatchNode);
    this.addChild(this.m_entityLayer);
    const manager = SceneMgr.getInstance();
    manager.setOpenSceneNode(this);
    this.setMapLayerIsTouch(true, manager.layerCallback);
  }

  /** The window has another size: the camera stays where it is, as far as the map reaches. */
  private resetMapLayerView(cameraSize: SizeData): void {
    const layer = this.m_mapLayer!;
    layer.resetMapView(cameraSize);
    const { x, y } = layer.getCurCameraPos();
    this.updateCameraPos(x, y);
  }

  // ---- The land

  updateMapLayer(mapKey: string, tilePath: string, miniKey: string): void {
    if (this.m_mapLayer?.initMapInfo(mapKey, tilePath, miniKey)) this.updateCameraPos(0, 0);
  }

  /** The callback comes when the land is there or can't be had, unless another is asked for before. */
  updateMapLayerSync(mapUrl: string, tilePath: string, miniPath: string, callback: (success: boolean) => void): void {
    this.m_mapLayer?.syncInitMapInfo(mapUrl, tilePath, miniPath, (success) => {
      if (success) this.updateCameraPos(0, 0);
      callback(success);
    });
  }

  cancelMapLoad(): void {
    this.m_mapLayer?.cancelMapLoad();
  }

  addChildToMapLayer(child: Node): void {
    this.m_mapLayer?.addChild(child);
  }

  /** Whether touches can be meant for the land, and who hears of them. */
  setMapLayerIsTouch(isEnabled: boolean, handler?: Listener): void {
    const layer = this.m_mapLayer;
    if (!layer || layer.touchEnabled === isEnabled) return;
    layer.touchEnabled = isEnabled;
    if (this.m_touchHandler) layer.removeEventListener(Touch.tap, this.m_touchHandler);
    this.m_touchHandler = isEnabled ? handler : undefined;
    if (this.m_touchHandler) layer.addEventListener(Touch.tap, this.m_touchHandler);
  }

  getWalkPathGroup(fromX: number, fromY: number, toX: number, toY: number): PosData[] | undefined {
    return this.m_mapLayer?.getWalkPath(fromX, fromY, toX, toY);
  }

  // ---- The camera

  /** Looks at a point of the map, as far as the map reaches: the one way in which the camera moves. */
  updateCameraPos(x: number, y: number): void {
    const layer = this.m_mapLayer;
    if (!layer) return;
    layer.moveCamera(x, y);
    const offset = layer.getMapMovePos();
    for (const one of [layer, this.m_shadowBatchNode, this.m_entityLayer]) one.moveTo(offset.x, offset.y);
  }

  /** One way at a time; another one asked for meanwhile is dropped. */
  cameraMoveToPos(target: PosData | undefined, duration: number, callback?: () => void): void {
    if (!target || !this.m_mapLayer || this.m_pan) return;
    this.m_pan = { from: this.m_mapLayer.getCurCameraPos(), to: target, duration, startedAt: ticker.time, callback };
    ticker.add(this.sceneMoveTick, this);
  }

  private sceneMoveTick(): void {
    const { from, to, duration, startedAt, callback } = this.m_pan!;
    const elapsed = ticker.time - startedAt;
    if (elapsed < duration) {
      const share = elapsed / duration;
      const between = (a: number, b: number) => Math.ceil(a * (1 - share) + b * share);
      this.updateCameraPos(between(from.x, to.x), between(from.y, to.y));
      return;
    }
    this.updateCameraPos(to.x, to.y);
    this.m_pan = undefined;
    ticker.remove(this.sceneMoveTick, this);
    callback?.();
  }

  /** A point of the map in the space around this node. */
  convertMapLayerToWorld({ x, y }: PosData): PosData | undefined {
    const layer = this.m_mapLayer;
    return layer && new PosData((x + layer.x) * this.scaleX, (y + layer.y) * this.scaleY);
  }

  convertWorldToMapLayer({ x, y }: PosData): PosData | undefined {
    const layer = this.m_mapLayer;
    return layer && new PosData(x / this.scaleX - layer.x, y / this.scaleY - layer.y);
  }

  // ---- Figures

  addEntityChild(actor: Node): void {
    this.m_entityLayer.addChild(actor);
  }

  removeEntityChild(actor: Node): void {
    this.m_entityLayer.removeChild(actor);
  }

  setEntityZorder(actor: Node, index: number): void {
    this.m_entityLayer.setChildIndex(actor, index);
  }

  /** Above all figures or below them. */
  addEntityEffectChild(effect: Node, isOnTop: boolean): void {
    this.m_entityLayer.addChildAt(effect, isOnTop ? this.m_entityLayer.numChildren : 0);
  }

  removeEntityEffectChild(effect: Node): void {
    this.m_entityLayer.removeChild(effect);
  }

  /** The figure that it belongs to keeps it in place. */
  newShadowItem(isSoldier: boolean): SpriteNode {
    const shadow = this.m_shadowBatchNode.addChild(new SpriteNode());
    shadow.setAnthor(0.5, 0.5);
    shadow.updateTextureByUrl(isSoldier ? LITTLE_SHADOW_PATH_NAME : SHADOW_PATH_NAME);
    return shadow;
  }
}
