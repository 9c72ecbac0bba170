import { group, image, label } from '../../../core/kit/elements';
import { Group } from '../../../engine/ui/Group';
import { skinned } from '../../../engine/ui/skin';

const BubbleSkin = group({}, [
  image({ source: 'zz_bg_qipao', left: 0, right: 0, top: 0, bottom: 0 }),
  label({ id: 'text', styleName: 'newfontStyle64', x: 9, y: 8, maxWidth: 150, lineSpacing: 3 }),
]);

/** Around the text, and where its point is. */
const EDGE = { width: 18, height: 26, pointX: 20, pointY: 22 };

/** What a hero says. Its point stands where the bubble is placed. */
export class Bubble extends skinned(Group, BubbleSkin) {
  say(text: string): void {
    this.text.text = text;
    const { width, height } = this.text;
    this.setSize(width + EDGE.width, height + EDGE.height);
    this.anchorOffsetX = EDGE.pointX;
    this.anchorOffsetY = height + EDGE.pointY;
  }
}
