import { PosData } from '../../../core/utils/geometry';

/** The middle of the first icon, at the upper right; the others follow to the left and in lines below. */
export const ICON_STAR_X = 675;
export const ICON_STAR_Y = 71;
const DISTANCE = 94;
export const LINE = 100;
/** Icons of the first type fill as many lines as they need, so many in each. */
const FIRST_TYPE_LINE = 7;

/** Where the icons stand, given their types in their order: the first type at the top, every other on a line of its own. */
export function iconPlaces(types: readonly number[]): PosData[] {
  const counts = new Map<number, number>();
  let line = 0;
  return types.map((type) => {
    const count = counts.get(type) ?? 0;
    counts.set(type, count + 1);
    if (type === 1) line = Math.floor(count / FIRST_TYPE_LINE);
    else if (!count) line++;
    const column = type === 1 ? count % FIRST_TYPE_LINE : count;
    return new PosData(ICON_STAR_X - DISTANCE * column, ICON_STAR_Y + LINE * line);
  });
}
