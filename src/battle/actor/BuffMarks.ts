import type { AnimationNode } from '../../core/anim/AnimationNode';
import { Node } from '../../engine/display/Node';
import { Label } from '../../engine/ui/Label';
import type { EBuffActType } from '../FightConst';

interface Mark {
  /** The buffs of the kind. */
  ids: number[];
  effects: AnimationNode[];
}

/** What lies on a hero, by kind: the first buff of a kind brings its effects, the last takes them away. */
export class BuffMarks {
  private readonly marks = new Map<EBuffActType, Mark>();
  /** Shields that are gone, but stay in sight until the next blow. */
  readonly brokenShields = new Set<EBuffActType>();

  private markOf(kind: EBuffActType): Mark {
    let mark = this.marks.get(kind);
    if (!mark) this.marks.set(kind, (mark = { ids: [], effects: [] }));
    return mark;
  }

  addBuff(kind: EBuffActType, id: number): void {
    this.markOf(kind).ids.push(id);
  }

  /** Whether none of the kind is left. */
  removeBuff(kind: EBuffActType, id: number): boolean {
    const mark = this.markOf(kind);
    mark.ids = mark.ids.filter((one) => one !== id);
    return !mark.ids.length;
  }

  isBuffExist(kind: EBuffActType): boolean {
    return this.markOf(kind).ids.length > 0;
  }

  isBuffEffectExist(kind: EBuffActType): boolean {
    return this.markOf(kind).effects.length > 0;
  }

  addBuffEffect(kind: EBuffActType, effect: AnimationNode): void {
    this.markOf(kind).effects.push(effect);
  }

  removeBuffEffect(kind: EBuffActType): void {
    for (const effect of this.markOf(kind).effects.splice(0)) effect.destroy();
  }

  setBuffVisible(isVisible: boolean): void {
    for (const { effects } of this.marks.values()) for (const effect of effects) effect.visible = isVisible;
  }
}

/** A looping sign beside a hero's bar with the number of its layers, from the second on. */
export class CountedSign extends Node {
  private readonly countLabel = new Label();
  private count = 0;

  constructor(effect: AnimationNode) {
    super();
    this.addChild(effect);
    this.addChild(this.countLabel).moveTo(-8, -31);
    this.countLabel.styleName = 'newfontStyle180';
  }

  /** Adds a layer, or takes one away; whether any is left. */
  change(by: 1 | -1): boolean {
    this.count += by;
    this.countLabel.text = this.count > 1 ? `x${this.count}` : '';
    return this.count > 0;
  }
}
