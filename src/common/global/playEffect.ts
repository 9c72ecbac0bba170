import type { AnimationNode } from '../../core/anim/AnimationNode';
import { EResHttpItemType } from '../../core/resources/NResMgrConst';
import type { Node } from '../../engine/display/Node';
import { GlobalCtrl } from './GlobalCtrl';

/** Plays an effect of the interface inside a node, -1 times without end. Nothing plays that the tables don't know. */
export function playEffect(parent: Node, id: number, { count = 1, scale = 1, y = 0, delay = 0 } = {}): AnimationNode | undefined {
  const effect = GlobalCtrl.getInstance().getAnimation(id, EResHttpItemType.uiEft) ?? undefined;
  if (!effect) return undefined;
  effect.scale = scale;
  effect.y = y;
  parent.addChild(effect).playAni(count, delay);
  return effect;
}
