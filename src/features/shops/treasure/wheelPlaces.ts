import { SLOTS } from './WheelLight';

/** Where the wheel lies on its scenery, and how its goods lie on it. The artwork draws the wheel by these numbers, too. */
export const WHEEL = { x: 360, y: 606, radius: 258, goods: 196, cell: 104 };

/** The middles of the slots, clockwise from the top. */
export const SLOT_PLACES = Array.from({ length: SLOTS }, (_, i) => {
  const angle = (i / SLOTS) * Math.PI * 2;
  return { x: WHEEL.x + Math.sin(angle) * WHEEL.goods, y: WHEEL.y - Math.cos(angle) * WHEEL.goods };
});
