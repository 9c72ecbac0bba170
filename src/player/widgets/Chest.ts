import { glow } from '../../common/global/Glow';
import { group, image } from '../../core/kit/elements';
import { Group } from '../../engine/ui/Group';
import { element, skinned } from '../../engine/ui/skin';

/** What plays in the place of small, middle and large chests that can be opened. */
export const CHEST_LIGHTS = [1_000_007, 1_000_008, 1_000_009] as const;
/** The chests in those lights are so wide. */
const LIT_WIDTH = 90;

const ChestSkin = group({ touchEnabled: true }, [
  image({ id: 'picture', left: 0, right: 0, top: 0, bottom: 0 }),
  glow({ id: 'light', horizontalCenter: 0, verticalCenter: 0 }),
]);

export class Chest extends skinned(Group, ChestSkin) {
  /** `tier` is 0 for a small one. */
  show(tier: number, isOpened: boolean, isDue: boolean): void {
    const { picture, light, width } = this;
    light.effect = CHEST_LIGHTS[tier];
    light.scale = width / LIT_WIDTH;
    light.isLit = isDue;
    picture.source = `sys_icon_qdbx${2 * tier + (isOpened ? 2 : 1)}`;
    picture.visible = !light.isLit;
  }
}

/** A chest of rewards: closed, opened, or full of light. */
export const chest = element(Chest, { centred: true });
