import { tween } from '../../engine/time/Tween';
import { Group } from '../../engine/ui/Group';
import { Label } from '../../engine/ui/Label';
import { element } from '../../engine/ui/skin';

const STYLES = [162, 164, 168, 171, 173];
const LANES = { first: -4, count: 12, height: 30 };
const EDGE = 720;
/** Milliseconds from one side to the other. */
const WAY = { least: 6000, more: 2000 };
/** So many ticks pass at most between two texts. */
const LONGEST_PAUSE = 3;

const below = (count: number): number => Math.floor(Math.random() * count);

/** Texts that cross the screen one after the other, again and again, as long as somebody calls `tick`. */
export class CrossingTexts extends Group {
  private texts: readonly string[] = [];
  private next = 0;
  private waited = 0;
  private pause = 0;
  private lane = 0;

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
  }

  show(texts: readonly string[]): void {
    this.texts = texts;
  }

  add(text: string): void {
    this.texts = [...this.texts, text];
  }

  tick(): void {
    if (this.waited < this.pause) {
      this.waited++;
      return;
    }
    if (!this.texts.length) return;
    if (this.next >= this.texts.length) this.next = 0;
    this.cross(this.texts[this.next++]);
    this.waited = 0;
    this.pause = 1 + below(LONGEST_PAUSE);
  }

  /** Two in one lane would run into each other. */
  private chooseLane(): number {
    const lane = LANES.first + below(LANES.count);
    this.lane = lane === this.lane ? (2 * lane + 1) % 4 : lane;
    return this.lane;
  }

  private cross(text: string): void {
    const styleName = `newfontStyle${STYLES[below(STYLES.length)]}`;
    const words = Object.assign(new Label(text), { styleName, wraps: false, x: EDGE, y: LANES.height * this.chooseLane() });
    this.addChild(words);
    tween<Label>(words)
      .to({ x: -EDGE }, WAY.least + below(WAY.more))
      .call(() => words.destroy());
  }
}

export const crossingTexts = element(CrossingTexts);
