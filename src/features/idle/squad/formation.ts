import { EMovieClipDir } from '../../../world/EntityConst';
import { PosData } from '../../../core/utils/geometry';

/** How two rows of three stand. Lengths are for who looks up and to the left, whose rear is below to the right. */
interface Rows {
  /** From the leader to the middle of the front row. */
  behind: number;
  /** From one to the next in a row. */
  across: PosData;
  /** From the front row to the back row. */
  back: PosData;
}

const PLACES = 6;

/** Six places around a leader, by where it looks; without a direction there are none. */
export function formationOf({ behind, across, back }: Rows): (dir: EMovieClipDir, isRight: boolean) => readonly PosData[] {
  const places = (isUp: boolean, isRight: boolean): PosData[] =>
    Array.from({ length: PLACES }, (_, slot) => {
      const rearX = isRight ? -1 : 1;
      const rearY = isUp ? 1 : -1;
      const place = (slot % 3) - 1;
      const isBackRow = slot >= 3;
      return new PosData(
        rearX * behind + (isUp ? place : -place) * across.x + (isBackRow ? Math.floor(rearX * back.x) : 0),
        rearY * behind + (isRight ? place : -place) * across.y + (isBackRow ? Math.floor(rearY * back.y) : 0),
      );
    });
  const up = { left: places(true, false), right: places(true, true) };
  const down = { left: places(false, false), right: places(false, true) };
  const none: PosData[] = [];
  return (dir, isRight) => {
    const sides = dir === EMovieClipDir.up ? up : dir === EMovieClipDir.down ? down : undefined;
    return sides ? (isRight ? sides.right : sides.left) : none;
  };
}

const STEP = 20 * Math.SQRT1_2;

/** The soldiers around their hero. */
export const soldierPlaces = formationOf({ behind: STEP, across: new PosData(17, 9), back: new PosData(STEP, STEP) });
