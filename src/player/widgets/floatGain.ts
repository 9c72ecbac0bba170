import { tween } from '../../engine/time/Tween';
import type { Group } from '../../engine/ui/Group';
import { Label } from '../../engine/ui/Label';

const FLOAT = { width: 113, from: -26, middle: -36, to: -46, rise: 600, fade: 400 };

/** Lets words such as "+1" rise from beside a number that has grown, in place of those before. */
export function floatGain(place: Group, text: string): void {
  const words = Object.assign(new Label(text), { styleName: 'floatingGain', align: 'center' });
  Object.assign(words, { width: FLOAT.width, y: FLOAT.from });
  place.destroyChildren();
  place.addChild(words);
  tween(words)
    .to({ y: FLOAT.middle }, FLOAT.rise)
    .to({ y: FLOAT.to, alpha: 0 }, FLOAT.fade)
    .call(() => words.destroy());
}
