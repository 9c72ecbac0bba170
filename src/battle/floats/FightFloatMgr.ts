import { GameConfig } from '../../core/GameConfig';
import type { PosData } from '../../core/utils/geometry';
import { Node } from '../../engine/display/Node';
import { tween } from '../../engine/time/Tween';
import { FightFloatNode } from './FightFloatNode';
import { EAttrType, floatLooks } from './floatLooks';

/** Whoever words are said about. */
interface Subject {
  readonly floatPoint: PosData;
}

/** The words over one hero that are still there, the oldest first. */
interface Stack {
  nodes: FightFloatNode[];
  at: PosData;
}

const STEP = { x: 5, y: 20 };
/** Several blows within a second lie above each other: each is no higher than a step. */
const SIZE = 0.6;
const LIFE = { appear: 100, settle: 80, stay: 1000, go: 300 };
const POP = { from: 2, dip: 0.7, lift: 5, drift: 25 };

/** Lets words and numbers rise over the heroes of a fight; lost rage sinks. Nodes are used again and again. */
export class FightFloatMgr {
  private readonly idle: FightFloatNode[] = [];
  private readonly rising = new Map<Subject, Stack>();
  private readonly sinking = new Map<Subject, Stack>();

  /** Whatever stands at the edge, what is said of it can be read: `room` is how far it may go from the middle. */
  constructor(
    private readonly layer: Node,
    private readonly room: () => number,
  ) {}

  /** `value` is left out for words alone. */
  show(subject: Subject, kind: EAttrType, value?: number): void {
    const node = this.idle.pop() ?? new FightFloatNode();
    const look = floatLooks[kind];
    if (!look || !node.fill(look, value)) {
      this.idle.push(node);
      return;
    }
    const up = kind === EAttrType.cutAngle ? 1 : -1;
    const stacks = up < 0 ? this.rising : this.sinking;
    const at = subject.floatPoint;
    const stack = stacks.get(subject) ?? { nodes: [], at };
    stacks.set(subject, stack);
    this.push(stack, at, up);
    stack.nodes.push(node);

    this.layer.addChild(node);
    node.scale = SIZE;
    const reach = Math.max(this.room() - (node.container.width * SIZE) / 2, 0);
    node.moveTo(Math.max(Math.min(at.x, reach), -reach), at.y);
    this.animate(node, up, () => {
      this.layer.removeChild(node);
      this.idle.push(node);
      stack.nodes = stack.nodes.filter((one) => one !== node);
      if (!stack.nodes.length) stacks.delete(subject);
    });
  }

  /** Older words make room, and follow a hero that is thrown into the air; they don't come down with it. */
  private push(stack: Stack, at: PosData, up: 1 | -1): void {
    const follows = at.y <= stack.at.y;
    const [dx, dy] = follows ? [at.x - stack.at.x, at.y - stack.at.y] : [0, 0];
    if (follows) stack.at = at;
    for (const node of stack.nodes) node.moveTo(node.x + dx + STEP.x, node.y + dy + STEP.y * up);
  }

  private animate({ container }: FightFloatNode, up: 1 | -1, done: () => void): void {
    const { globalSpeed: speed } = GameConfig;
    container.scale = POP.from;
    container.alpha = 0;
    tween<Node>(container)
      .to({ alpha: 1, scaleX: POP.dip, scaleY: POP.dip, y: POP.lift * up }, LIFE.appear / speed)
      .to({ scaleX: 1, scaleY: 1 }, LIFE.settle / speed)
      .wait(LIFE.stay / speed)
      .to({ alpha: 0, y: POP.drift * up }, LIFE.go / speed)
      .call(done);
  }
}
