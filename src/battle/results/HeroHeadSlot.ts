import { group, image, label, remoteIcon } from '../../core/kit/elements';
import { Group } from '../../engine/ui/Group';
import { element, skinned } from '../../engine/ui/skin';

export interface HeroHeadData {
  iconId: number;
  /** Frames the head: as a rule the hero's stars. */
  quality: number;
  level: number;
}

const BEST_FRAME = 6;

const HeroHeadSlotSkin = group({ width: 114, height: 114 }, [
  image({ id: 'bgQuality' }),
  remoteIcon({ id: 'heroIcon', x: 10, y: 10, width: 94, height: 94 }),
  label({ id: 'heroLv', styleName: 'count', align: 'right', wraps: false, fits: true, x: 48, y: 76, width: 58, height: 28 }),
]);

/** A small head with its level, for lists; taps go through it. */
export class HeroHeadSlot extends skinned(Group, HeroHeadSlotSkin) {
  /** `folder` is that of its icon. */
  updateData({ iconId, quality, level }: HeroHeadData, folder = 'hero'): void {
    this.bgQuality.source = `sys_icon_djbg${Math.min(quality, BEST_FRAME)}`;
    this.heroIcon.icon = `${folder}/${iconId}.png`;
    this.heroLv.text = level;
  }

  setLevVisible(isShown: boolean): void {
    this.heroLv.visible = isShown;
  }
}

export const heroHeadSlot = element(HeroHeadSlot);
