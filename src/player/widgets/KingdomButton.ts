/*
 * Lays out an 84 by 84 picture button with a red dot and a selection frame that starts hidden. It
 * has no logic of its own: whoever places it sets the picture, moves the frame and listens for
 * taps.
 */
import { group, image, redDot } from '../../core/kit/elements';
import { Group } from '../../engine/ui/Group';
import { element, skinned } from '../../engine/ui/skin';

const KingdomButtonSkin = group({ width: 96, height: 84 }, [
  group({ id: 'btnGroup', width: 84, height: 84, x: 6, centred: true, touchEnabled: true }, [
    image({ id: 'selectImg', source: 'frame_select', width: 84, height: 84, visible: false }),
    image({ id: 'typeImg', x: 10, y: 10 }),
    redDot({ id: 'red', x: 62, y: -2 }),
  ]),
]);

/** Shows the choices of one kingdom only. */
export class KingdomButton extends skinned(Group, KingdomButtonSkin) {}

export const kingdomButton = element(KingdomButton);
