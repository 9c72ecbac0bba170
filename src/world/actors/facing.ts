import { EMovieClipDir } from '../EntityConst';
import { type PosData, TwVector } from '../../core/utils/geometry';

/** Which way a figure looks that goes from one point to another. A straight way leaves one of the two as it was. */
export function facingOf(from: PosData, to: PosData): { dir?: EMovieClipDir; isRight?: boolean } {
  const angle = TwVector.getAngle(TwVector.subtract(from, to));
  return {
    dir: angle > 0 && angle < 180 ? EMovieClipDir.down : angle > 180 ? EMovieClipDir.up : undefined,
    isRight: angle > 90 && angle < 270 ? false : angle < 90 || angle > 270 ? true : undefined,
  };
}
