/*
 * Puts a rolling background and, above it, the layer with the teams' places into one node and
 * passes the roll commands on to the background. `initScene` has to come first: before it the
 * other methods do nothing, and what they were given is lost.
 */
import type { SizeData } from '../../core/utils/geometry';
import { Node } from '../../engine/display/Node';
import { SceneMgr } from '../SceneMgr';
import { EntityLayer } from './EntityLayer';
import { ERollDir, RollMapLayer } from './RollMapLayer';

/** A land that rolls by below two teams that stand still. Nothing fills it. */
export class SceneNode extends Node {
  private m_hangupLayer: RollMapLayer | undefined;
  private m_entityLayer: EntityLayer | undefined;

  constructor() {
    super();
    this.name = 'rollScene';
  }

  initScene(viewSize: SizeData, scale: number): void {
    // A second call changes nothing, so the size and scale of the first one stay.
    if (this.m_hangupLayer) return;
    this.m_hangupLayer = this.addChild(new RollMapLayer(viewSize, ERollDir.verticalDown));
    this.m_entityLayer = this.addChild(new EntityLayer(viewSize));
    this.m_hangupLayer.scale = this.m_entityLayer.scale = scale;
    SceneMgr.getInstance().setRollSceneNode(this);
  }

  initMapLayer(tilePath: string, tileCount: number, tileSize: SizeData): void {
    this.m_hangupLayer?.initMapInfo(tilePath, tileCount, tileSize);
  }

  startRollMap(speed: number): void {
    this.m_hangupLayer?.startRoll(speed);
  }

  stopRollMap(): void {
    this.m_hangupLayer?.stopRoll();
  }
}
