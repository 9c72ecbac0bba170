import { element, group, image, label, redDot } from '../../../core/kit/elements';
import { Group } from '../../../engine/ui/Group';
import type { Picture } from '../../../engine/ui/Picture';
import { skinned } from '../../../engine/ui/skin';

const TownIconSkin = group({ width: 78, height: 83 }, [
  image({ id: 'picture', width: 78, height: 83 }),
  label({
    id: 'timeTxt',
    styleName: 'newfontStyle29',
    align: 'center',
    size: 16,
    lineSpacing: -2,
    x: -3,
    y: 64,
    width: 84,
    // Two lines end above the next icon.
    height: 33,
    fits: true,
    visible: false,
  }),
  redDot({ id: 'red', x: 53, y: -1 }),
]);

/** A round button of the town: its picture, up to two lines below it, a red dot. */
export class TownIcon extends skinned(Group, TownIconSkin) {
  get source(): Picture['source'] {
    return this.picture.source;
  }

  set source(source: Picture['source']) {
    this.picture.source = source;
  }
}

export const townIcon = element(TownIcon, { centred: true });
