import { FloatTipsConst, floatTipsModel } from '../../common/floatTips/floatTipsModel';
import { playEffect } from '../../common/global/playEffect';
import { group, image } from '../../core/kit/elements';
import type { Node } from '../../engine/display/Node';
import { type Tween, tween } from '../../engine/time/Tween';
import type { Group } from '../../engine/ui/Group';
import type { Picture } from '../../engine/ui/Picture';
import { Shape } from '../../engine/ui/Shape';

const UNFOLD_TIME = 200;
/** The light behind it turns round once in so many milliseconds. */
const TURN_TIME = 12_000;
const RAYS = { id: 1_000_035, scale: 2 };
const BURST = { id: 1_000_036, scale: 2 };
const SPARKS = 1_000_037;
export const BANNER_EFFECTS: readonly number[] = [RAYS.id, BURST.id, SPARKS];

/** Where the ribbon's upper edge is; the popup's paper begins at 0. */
const TOP = -84;
const BEAMS = 1300;

/** The light behind a popup that tells of a success: to be spread in front of the other parts of its `group`. */
export const bannerLight = [
  image({
    id: 'lightImage',
    source: 'rays',
    width: BEAMS,
    height: BEAMS,
    horizontalCenter: 0,
    y: TOP - BEAMS / 2 + 60,
    centred: true,
    alpha: 0.55,
    visible: false,
  }),
  group({ id: 'effGroup', horizontalCenter: 0, width: 0, height: 0 }),
] as const;

/** The ribbon on its upper edge, with large letters in `img1`: to be spread behind the other parts. */
export const bannerRibbon = [
  image({ id: 'img2', source: 'ribbon_title', horizontalCenter: 0, y: TOP, visible: false }),
  image({ id: 'img1', horizontalCenter: 0, y: TOP - 6, visible: false }),
  group({ id: 'effGroup2', horizontalCenter: 0, width: 0, height: 0 }),
] as const;

interface Banner {
  readonly group: Group;
  readonly lightImage: Picture;
  readonly img1: Picture;
  readonly img2: Picture;
  readonly effGroup: Group;
  readonly effGroup2: Group;
}

/**
 * Opens such a popup like a scroll, with nothing floating over it; then the ribbon and `more` are there, and light bursts
 * from them.
 */
export function unfold({ group: popup, lightImage, img1, img2, effGroup, effGroup2 }: Banner, ...more: Node[]): Tween<Node> {
  floatTipsModel.sendEvent(FloatTipsConst.MAKE_ROOM_EVT);
  const sight = Object.assign(new Shape(), { left: 0, right: 0, top: 0, bottom: 0, centred: true, scaleY: 0 });
  popup.addChild(sight);
  popup.mask = sight;
  tween<Node>(sight).to({ scaleY: 1 }, UNFOLD_TIME);
  for (const part of more) part.visible = false;
  tween<Node>(lightImage).to({ rotation: 360 }, TURN_TIME).to({ rotation: 0 }, 0).loop();
  return tween<Node>(popup)
    .wait(UNFOLD_TIME)
    .call(() => {
      sight.destroy();
      for (const part of [lightImage, img1, img2, ...more]) part.visible = true;
      playEffect(effGroup, RAYS.id, { count: -1, scale: RAYS.scale, y: img1.y + img1.height - 15 });
      playEffect(effGroup2, BURST.id, { scale: BURST.scale, y: img1.y + img1.height / 2 });
      playEffect(effGroup2, SPARKS, { y: img2.y + img2.height - 5 });
    });
}
