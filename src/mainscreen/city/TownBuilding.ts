import { element, group, image, label } from '../../core/kit/elements';
import { Group } from '../../engine/ui/Group';
import { skinned } from '../../engine/ui/skin';
import { platePlace, plateWidth, type TownSlot } from '../townLayout';
import { funcLevels, unlockText } from './openLevels';

const LOCK = { width: 44, height: 48 };

const TownBuildingSkin = group({}, [
  image({ id: 'picture' }),
  image({ id: 'lock', source: 'building_lock', ...LOCK, visible: false }),
  label({ id: 'lev', styleName: 'nameOnPicture', size: 18, visible: false }),
]);

/** A building of the panorama, with its name; locked until the player has reached its level. */
export class TownBuilding extends skinned(Group, TownBuildingSkin) {
  private shownSlot: TownSlot | undefined;

  get slot(): TownSlot | undefined {
    return this.shownSlot;
  }

  set slot(slot: TownSlot | undefined) {
    this.shownSlot = slot;
    if (!slot) return;
    const { x, y, width, height, name } = slot;
    this.moveTo(x, y);
    this.setSize(width, height);
    this.picture.source = `building_${slot.slot}`;
    const plate = platePlace(slot);
    this.lock.moveTo(plate.x - plateWidth(name) / 2 - LOCK.width / 2, plate.y - LOCK.height / 2 - 4);
    this.lev.horizontalCenter = 0;
    this.lev.y = plate.y + 18;
  }

  /** Shows the lock while the player's level is too low. */
  lockFor(level: number): void {
    const needed = this.shownSlot && funcLevels[this.shownSlot.slot as keyof typeof funcLevels];
    const isLocked = needed !== undefined && level < needed;
    this.lock.visible = this.lev.visible = isLocked;
    if (isLocked) this.lev.text = unlockText(needed);
  }
}

export const townBuilding = element(TownBuilding);
