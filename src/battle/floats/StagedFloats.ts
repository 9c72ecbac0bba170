import { Schedule } from '../../core/Schedule';
import type { PosData } from '../../core/utils/geometry';
import type { Node } from '../../engine/display/Node';
import { tween } from '../../engine/time/Tween';
import { FightFloatNode } from './FightFloatNode';
import { type EAttrType, floatLooks } from './floatLooks';

const STEP = 100;
const RISE = { from: 10, to: -30, time: 700, scale: 0.8 };

interface Staged {
  nodes: FightFloatNode[];
  delay: number;
}

/** Words and numbers that appear one after the other at one place, apart from any hero. */
export class StagedFloats {
  private staged: Staged[] = [];
  private timer = 0;

  /** `count` of them, a tenth of a second apart, after a delay; numbers show the values in turn. */
  showFightFloat(layer: Node, { x, y }: PosData, kind: EAttrType, count = 1, delay = 0, values: readonly number[] = []): void {
    const look = floatLooks[kind];
    const nodes = Array.from({ length: count }, (_, i) => {
      const node = new FightFloatNode();
      node.visible = false;
      if (look && node.fill(look, values[i])) layer.addChild(node).moveTo(x, y);
      return node;
    }).filter(({ parent }) => parent);
    if (!nodes.length) return;
    this.staged.push({ nodes, delay });
    this.timer ||= Schedule.getInstance().timesCall(STEP, 0, () => this.checkPlayNode());
  }

  private checkPlayNode(): void {
    for (const one of this.staged) {
      one.delay -= STEP;
      const node = one.delay < 0 ? one.nodes.shift() : undefined;
      if (node) this.rise(node);
    }
    this.staged = this.staged.filter(({ nodes }) => nodes.length);
    if (this.staged.length) return;
    Schedule.getInstance().removeTimesCall(this.timer);
    this.timer = 0;
  }

  private rise(node: FightFloatNode): void {
    node.visible = true;
    tween<Node>(node)
      .to({ y: node.y + RISE.to, alpha: 0 }, RISE.time)
      .call(() => node.destroy());
  }

  /** What somebody loses on the idle map; the caller puts it on its layer. */
  showHandupNum({ x, y }: PosData, kind: EAttrType, value: number): FightFloatNode {
    const node = new FightFloatNode();
    node.fill(floatLooks[kind] ?? {}, value);
    node.scale = RISE.scale;
    node.moveTo(x, y + RISE.from);
    tween<Node>(node)
      .to({ y: y + RISE.to }, RISE.time)
      .call(() => node.destroy());
    return node;
  }
}
