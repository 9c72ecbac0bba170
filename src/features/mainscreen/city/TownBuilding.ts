import { element, group, image, label } from '../../../core/kit/elements';
import type { Node } from '../../../engine/display/Node';
import { Group } from '../../../engine/ui/Group';
import { skinned } from '../../../engine/ui/skin';
import type { EFuncType } from '../../../player/main/NCityConst';
import { buildingLevels, unlockText } from './openLevels';
import { GROUND, platePlace, plateWidth, type TownSlot } from './townLayout';

const LOCK = { width: 44, height: 48 };
/** At the ridge, as a share of the whole width. */
const ROOF_WIDTH = 0.3;

const TownBuildingSkin = group({}, [
  image({ id: 'picture' }),
  image({ id: 'lock', source: 'building_lock', ...LOCK, visible: false }),
  label({ id: 'lev', styleName: 'nameOnPicture', size: 18, visible: false }),
]);

/** A building of the panorama, with its name; locked until the player has reached its level. */
export class TownBuilding extends skinned(Group, TownBuildingSkin) {
  private ground: TownSlot | undefined;

  get site(): TownSlot | undefined {
    return this.ground;
  }

  set site(site: TownSlot | undefined) {
    this.ground = site;
    if (!site) return;
    const { x, y, width, height, name, slot } = site;
    this.moveTo(x, y);
    this.setSize(width, height);
    this.picture.source = `building_${slot}`;
    const plate = platePlace(site);
    this.lock.moveTo(plate.x - plateWidth(name) / 2 - LOCK.width / 2, plate.y - LOCK.height / 2 - 4);
    this.lev.horizontalCenter = 0;
    this.lev.y = plate.y + 18;
  }

  /** Roofs are narrower than their houses: what can be seen beside them belongs to whoever stands behind. */
  override findTouched(x: number, y: number): Node | true | undefined {
    const point = this.fromParent(x, y);
    const width = this.width * Math.min(ROOF_WIDTH + point.y / (this.height - GROUND), 1);
    return Math.abs(point.x - this.width / 2) <= width / 2 ? super.findTouched(x, y) : undefined;
  }

  /** Shows the lock while the player's level is too low. */
  lockFor(level: number): void {
    const needed = this.ground && buildingLevels[this.ground.slot as EFuncType];
    const isLocked = needed !== undefined && level < needed;
    this.lock.visible = this.lev.visible = isLocked;
    if (isLocked) this.lev.text = unlockText(needed);
  }
}

export const townBuilding = element(TownBuilding);
