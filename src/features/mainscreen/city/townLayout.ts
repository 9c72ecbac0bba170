/** Where things stand in the town's panorama, in units of the panorama. The pictures are drawn to these figures. */

export const PANORAMA = { width: 1680, height: 1124 };
/** The water goes on below, where the bottom bar is not as high as the room that it is given. */
export const DRAWN_HEIGHT = PANORAMA.height + 40;

export const STRIP = { count: 7, width: PANORAMA.width / 7, overlap: 4 };

/** The land, from left to right. Each strip covers the edge of the one before it, so that no seam shows while it scrolls. */
export const PANORAMA_PICTURES = Array.from({ length: STRIP.count }, (_, i) => ({
  name: `panorama${i}`,
  x: i * STRIP.width,
  width: STRIP.width + (i < STRIP.count - 1 ? STRIP.overlap : 0),
}));

/** The houses' pictures, from left to right. */
export const HOUSE_SHEETS = ['houses0', 'houses1', 'houses2'];

export interface TownSlot {
  /** The number of the building; its picture is `building_` + this number. */
  slot: number;
  /** On the plate; the watchtower has none. */
  name: string;
  /** The picture's top-left corner and size. */
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Every building's ground line lies this far above its picture's lower edge; the name plate hangs below it. */
export const GROUND = 74;
/** The middle of the name plate, above the picture's lower edge; the lock and its level belong there. */
const PLATE = 36;

/**
 * Back to front. A house stands within the first 576 units or beyond 720: whatever shape the screen has, the town opens
 * with none cut in two.
 */
export const TOWN_SLOTS: TownSlot[] = [
  building(1, '将军府', 306, 508, 364, 170),
  building(7, '遗迹', 1542, 540, 248, 130),
  building(5, '铜雀台', 1204, 574, 332, 248),
  building(4, '太庙', 852, 566, 252, 196),
  building(2, '酒肆', 140, 716, 246, 182),
  building(10, '擂台', 440, 728, 262, 120),
  building(9, '群雄逐鹿', 982, 776, 268, 160),
  building(12, '', 1456, 766, 112, 168),
  building(6, '集市', 158, 926, 300, 118),
  building(8, '铁匠铺', 452, 938, 226, 122),
  building(3, '商铺', 828, 934, 212, 144),
  building(11, '跨服战场', 1262, 950, 382, 220),
];

/** `x`, `y`: the middle of the ground line; `rise`: how high the building is. */
function building(slot: number, name: string, x: number, y: number, width: number, rise: number): TownSlot {
  return { slot, name, x: x - width / 2, y: y - rise, width, height: rise + GROUND };
}

/** The middle of a building's ground line in the panorama. */
export function groundPlace(slot: number): { x: number; y: number } {
  const { x, y, width, height } = TOWN_SLOTS.find((one) => one.slot === slot)!;
  return { x: x + width / 2, y: y + height - GROUND };
}

export const plateWidth = (name: string) => name.length * 27 + 44;

/** The middle of the plate in the building's own picture. */
export const platePlace = ({ width, height }: TownSlot) => ({ x: width / 2, y: height - PLATE });

/** The middle of the red dot on the plate's corner, in the panorama. */
export function redDotPlace(slot: TownSlot): { x: number; y: number } {
  const plate = platePlace(slot);
  return { x: slot.x + plate.x + (slot.name ? plateWidth(slot.name) / 2 - 2 : 0), y: slot.y + plate.y - 18 };
}
