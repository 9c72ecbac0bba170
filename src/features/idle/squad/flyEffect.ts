/*
 * Builds the effect of a skill at its attacker, turned and scaled by its data row, and flies it to
 * a target. flyEffect only places and aims the node; the caller adds it to a layer, and flyTo
 * moves it and reports its arrival. Without a row or an existing effect there is no node, so
 * callers must cope with undefined.
 */
import { EEffectNodeType } from '../../../world/EntityConst';
import { EEftTweenType } from '../../../battle/FightConst';
import { EBlendType } from '../../../common/global/GlobalConst';
import { GlobalCtrl } from '../../../common/global/GlobalCtrl';
import type { AnimationNode } from '../../../core/anim/AnimationNode';
import { GameConfig } from '../../../core/GameConfig';
import { EResHttpItemType } from '../../../core/resources/NResMgrConst';
import { CommonUtils } from '../../../core/utils/CommonUtils';
import { PosData, TwVector } from '../../../core/utils/geometry';
import type { Node } from '../../../engine/display/Node';
import { tween } from '../../../engine/time/Tween';
import type { PlayerActor } from '../../../world/actors/PlayerActor';

/** Pixels in each step of the game. */
const SPEED = 10;

/**
 * An effect of an idle skill, where it leaves the attacker. One that is still loading comes with a later blow. Its owner
 * has it on the layer of the attacker.
 */
export function flyEffect(
  id: number,
  skillId: number,
  attacker: PlayerActor,
  targetFrom: (start: PosData) => PosData,
): AnimationNode | undefined {
  const global = GlobalCtrl.getInstance();
  const row = global.getCurlModel().getEffectData(id);
  const node = row && global.isEffectExist(id, true) ? global.getAnimation(row.ani_id, EResHttpItemType.hgFightEft) : null;
  if (!row || !node) return undefined;
  node.rotation = row.angle;
  node.playAni(-1, row.delay);
  if (row.blend_type === EBlendType.add) CommonUtils.setAddBlendModel(node);
  node.setMcScale(row.scaleX, row.scaleY);

  // Offsets are mirrored for an attacker who looks left: an offset of 30 puts the effect at x 130
  // or x 70 around x 100.
  const side = attacker.dirIsRight() ? 1 : -1;
  const offset = attacker.getIsFront()
    ? (global.getHgSkillDownDifferPos(skillId) ?? new PosData())
    : new PosData(row.offsetX, row.offsetY);
  const { y: top, height } = attacker.getBodyBounds();
  const { head, middle } = EEffectNodeType;
  // With a top of -80 and a height of 80, the head gives -80, the middle -40 and anything else 0.
  const rise = row.node_type === head ? top : row.node_type === middle ? top + height / 2 : 0;
  node.moveTo(attacker.x + offset.x * side, attacker.y + offset.y + rise);
  // Asked only after the move, since the node itself is the start the target is worked out from.
  const target = targetFrom(node);
  for (const [type, , , angle] of row.tween.split(';').map((entry) => entry.split('#').map(Number))) {
    // An angle of 0, or none, means turning towards the target.
    if (type === EEftTweenType.rotate) node.rotation = angle || (node.getRotateByPos(target.x, target.y) ?? 0);
  }
  return node;
}

export function flyTo(node: AnimationNode, { x, y }: PosData, arrived: () => void): void {
  const distance = TwVector.getLength(new PosData(x - node.x, y - node.y));
  tween<Node>(node)
    .to({ x, y }, Math.ceil((distance / SPEED) * GameConfig.frameTime))
    .call(arrived);
}
