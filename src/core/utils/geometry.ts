/** A point or a vector; y grows downwards. */
export class PosData {
  constructor(
    public x = 0,
    public y = 0,
  ) {}
}

export class SizeData {
  constructor(
    public width = 0,
    public height = 0,
  ) {}
}

export class RectData {
  constructor(
    public orgX = 0,
    public orgY = 0,
    public width = 0,
    public height = 0,
  ) {}
}

export const TwVector = {
  subtract: (a: PosData, b: PosData): PosData => new PosData(a.x - b.x, a.y - b.y),

  getLength: (v: PosData): number => Math.sqrt(v.x * v.x + v.y * v.y),

  /** Brings the vector itself to length 1; the zero vector becomes (1, 0). */
  normalize(v: PosData): void {
    const length = TwVector.getLength(v);
    if (length === 0) {
      v.x = 1;
      return;
    }
    v.x /= length;
    v.y /= length;
  },

  /** Whole degrees from the left, clockwise on the screen; not-a-number for the zero vector. */
  getAngle(v: PosData): number {
    if (v.x === 0 && v.y !== 0) return v.y < 0 ? 90 : 270;
    const degrees = (Math.atan(v.y / v.x) * 180) / Math.PI + (v.x > 0 ? 180 : 0);
    const turned = Math.floor(degrees - 360 * Math.floor(degrees / 360));
    return turned < 0 ? turned + 360 : turned;
  },
};
