import { PosData } from '../../core/utils/geometry';
import { EPlayerType } from '../../world/EntityConst';

/** From the edge of the window to the back row, and from there to the front row. */
const EDGE = 100;
const ROW = 150;
/** Between neighbours of a row; the front row stands higher by `RISE`. */
const DISTANCE = 180;
const RISE = 100;
const FRONT = 3;
/** Positions from the back to the front of the picture: the screen's upper heroes are behind the lower ones. */
const BY_DEPTH = [4, 1, 5, 2, 6, 3];

/** A row of heroes as skills see it: the height at which they meet it. */
export const MIDDLE = new PosData(0, 70);
export const BACK_ROW_Y = 170;

const isFrontRow = (pos: number): boolean => pos <= FRONT;
export const rowY = (pos: number): number => (isFrontRow(pos) ? MIDDLE.y : BACK_ROW_Y);

/** Where a hero stands, from the middle of the window. */
export function placeOf(group: EPlayerType, pos: number, windowWidth: number): PosData {
  const isFront = isFrontRow(pos);
  const fromEdge = EDGE + (isFront ? ROW : 0) - windowWidth / 2;
  const y = DISTANCE * ((pos - 1) % FRONT) - (isFront ? RISE : 0);
  return new PosData(group === EPlayerType.attack ? fromEdge : -fromEdge, y);
}

/** The whole right side is drawn over the left one. */
export const depthOf = ({ group, pos }: { group: EPlayerType; pos: number }): number =>
  BY_DEPTH.indexOf(pos) + (group === EPlayerType.attack ? 0 : BY_DEPTH.length);
