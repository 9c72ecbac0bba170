import { McActNameGroup, McAni } from '../core/anim/McAni';
import { EResHttpItemType } from '../core/resources/NResMgrConst';
import { Node, type Rect } from '../engine/display/Node';
import type { McModelInfo } from '../common/global/GlobalModel';

/** A hero as the idle map shows it: stands, and strikes when it is told to. */
export class HgFigure extends Node {
  private readonly idle: McAni;
  private readonly strike: McAni;

  /** `onHit` is called when a blow lands. */
  constructor(
    model: McModelInfo,
    readonly isRight: boolean,
    onHit: () => void,
  ) {
    super();
    const body = (name: string) => {
      const clip = this.addChild(new McAni(model.jsonPath, model.texPath, name, EResHttpItemType.hgFightEft));
      clip.scale = model.scale;
      return clip;
    };
    this.idle = body('stand');
    this.strike = body('attack');
    this.strike.frameCallback = onHit;
    this.strike.finishCallback = () => this.playIdle();
    this.scaleX = isRight ? 1 : -1;
    this.playIdle();
  }

  private show(clip: McAni, count: number): void {
    for (const one of [this.idle, this.strike]) one.visible = one === clip;
    clip.playAct(McActNameGroup.action, count);
  }

  playIdle(): void {
    this.show(this.idle, -1);
  }

  playSkill(): void {
    this.show(this.strike, 1);
  }

  /** From the feet. */
  get bodyBounds(): Rect {
    const { scale } = this.idle;
    const { x, y, width, height } = this.idle.getMcBound();
    return { x: x * scale, y: y * scale, width: width * scale, height: height * scale };
  }
}
