import type { AnimationNode } from '../core/anim/AnimationNode';
import { ResMgr } from '../core/resources/ResMgr';
import { Schedule } from '../core/Schedule';
import { type PosData, SizeData } from '../core/utils/geometry';
import type { OpenSceneNode } from './OpenSceneNode';
import type { SceneNode } from './roll/SceneNode';

const RETRY_DELAY = 3000;

/** What the land must know of those who play on it. */
export interface SceneHost {
  /** The land of this stage is there. */
  recvEnterSceneResult(stageId: number, isSuccess: boolean): void;
  /** What moves on the land of a stage, placed in pixels of the map. */
  getMapEffect(stageId: number): readonly AnimationNode[] | undefined;
}

/** The entrance to the lands below the windows: knows which one is shown, and goes to another. */
export class SceneMgr {
  private static gSceneMgr: SceneMgr | undefined;

  static getInstance(): SceneMgr {
    return (this.gSceneMgr ??= new SceneMgr());
  }

  /** Touches of the land itself mean nothing. */
  readonly layerCallback = (): void => {};
  private host: SceneHost | undefined;
  private m_openSceneNode: OpenSceneNode | undefined;
  private m_openSceneMapId = 0;
  private m_mapEffectGroup: readonly AnimationNode[] = [];
  private m_retry = 0;
  private m_sceneNode: SceneNode | undefined;

  serve(host: SceneHost): void {
    this.host = host;
  }

  setOpenSceneNode(node: OpenSceneNode): void {
    this.m_openSceneNode = node;
  }

  get openSceneNode(): OpenSceneNode | undefined {
    return this.m_openSceneNode;
  }

  setOpenSceneVisible(isVisible: boolean): void {
    if (this.m_openSceneNode) this.m_openSceneNode.visible = isVisible;
    ResMgr.getInstance().setLandSeen(isVisible);
  }

  getOpenSceneVisible(): boolean {
    return this.m_openSceneNode?.visible ?? false;
  }

  isCurMap(mapId: number): boolean {
    return this.m_openSceneMapId === mapId;
  }

  get hasLand(): boolean {
    return this.m_openSceneMapId !== 0;
  }

  /** Tries until the land has come, another one is entered, or the campaign leaves. */
  enterOpenScene(mapId: number, stageId: number): void {
    Schedule.getInstance().removeTimesCall(this.m_retry);
    this.m_openSceneNode?.updateMapLayerSync(
      `assets/map/${mapId}.jmap`,
      'assets/map/Objects/',
      `assets/unpack/hgminimap/minimap${mapId}.jpg`,
      (success) => this.finishEnterScene(mapId, stageId, success),
    );
  }

  private finishEnterScene(mapId: number, stageId: number, success: boolean): void {
    if (!success) {
      this.m_retry = Schedule.getInstance().onceCall(RETRY_DELAY, () => this.enterOpenScene(mapId, stageId));
      return;
    }
    this.m_openSceneMapId = mapId;
    this.host?.recvEnterSceneResult(stageId, true);
    this.removeMapEffects();
    this.m_mapEffectGroup = this.host?.getMapEffect(stageId) ?? [];
    for (const effect of this.m_mapEffectGroup) {
      effect.playAni(-1);
      this.m_openSceneNode!.addChildToMapLayer(effect);
    }
  }

  private removeMapEffects(): void {
    for (const effect of this.m_mapEffectGroup) effect.destroy();
    this.m_mapEffectGroup = [];
  }

  /** Nobody plays there any more; whoever comes next enters anew. */
  resetOpenMapStatus(): void {
    Schedule.getInstance().removeTimesCall(this.m_retry);
    this.m_openSceneNode?.cancelMapLoad();
    this.m_openSceneMapId = 0;
    this.removeMapEffects();
  }

  moveScenePos(target: PosData, duration: number, callback?: () => void): void {
    this.m_openSceneNode?.cameraMoveToPos(target, duration, callback);
  }

  // ---- The rolling land

  setRollSceneNode(node: SceneNode): void {
    this.m_sceneNode = node;
  }

  enterScene(): void {
    this.m_sceneNode?.initMapLayer('assets/map/fight/', 4, new SizeData(576, 256));
  }

  startRollMap(): void {
    this.m_sceneNode?.startRollMap(1);
  }

  stopRollMap(): void {
    this.m_sceneNode?.stopRollMap();
  }
}
