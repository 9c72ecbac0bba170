import { Node } from '../../engine/display/Node';
import { BitmapLabel } from '../../engine/ui/BitmapLabel';
import { Group } from '../../engine/ui/Group';
import { row } from '../../engine/ui/layouts';
import { Picture } from '../../engine/ui/Picture';
import type { FloatLook } from './floatLooks';

/** A word, a number or both, about a hero. What is inside moves by itself, while others push the whole aside. */
export class FightFloatNode extends Node {
  readonly container = this.addChild(new Group());
  private readonly word = this.container.addChild(new Picture());
  private readonly number = this.container.addChild(new BitmapLabel());

  constructor() {
    super();
    this.touchChildren = false;
    this.container.layout = row({ align: 'middle' });
    this.container.centred = true;
  }

  /** Whether there is anything to see. */
  fill({ word, font, isGain }: FloatLook, value: number | undefined): boolean {
    // Beside a word nothing is said of nothing.
    if (font ? value === undefined || (word && !value) : !word) return false;
    this.word.source = word;
    this.word.includeInLayout = this.word.visible = word !== undefined;
    this.number.includeInLayout = this.number.visible = font !== undefined;
    this.number.font = font;
    this.number.text = isGain && value! > 0 ? `+${value}` : String(value ?? '');
    this.container.validateNow();
    this.container.moveTo(0, 0);
    return true;
  }

  get text(): string {
    return this.number.visible ? this.number.text : '';
  }
}
