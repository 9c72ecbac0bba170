/**
 * How a puppet holds itself, in degrees, clockwise. Limbs hang down at 0 and swing forwards below 0; a forearm or
 * shin turns against its upper part. What a hand holds is given by where it points: 0 up, 90 forwards, 180 down.
 */
export interface Pose {
  /** The hips before (above 0) or behind the place where the figure stands. */
  shift: number;
  /** Both feet off the ground. */
  lift: number;
  /** The whole body around the hips: -90 lies on its back. */
  turn: number;
  lean: number;
  nod: number;
  near: [upper: number, fore: number];
  far: [upper: number, fore: number];
  weapon: number;
  offhand: number;
  nearLeg: [thigh: number, shin: number];
  farLeg: [thigh: number, shin: number];
}
