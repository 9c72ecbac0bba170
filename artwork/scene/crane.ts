/*
 * Builds one flying crane as an SVG string from fixed outlines. Both wings pass through one helper
 * that stretches or flips their height while the body keeps its shape, and the finished bird is
 * then moved, sized and turned.
 */
import { place } from '../kit/svg';

const FEATHERS = '#fffaf0';
const LINE = '#3a2a22';
const WING_TIP = '#2a1a16';

const BODY = 'M-20,6C-8,2 4,4 14,0C22,-4 26,-8 34,-8L42,-6L34,-5C28,-3 24,4 14,8C4,12 -8,10 -20,6Z';
/** Wings with their shoulder at 0,0, raised. */
const NEAR_WING = {
  feathers: 'M2,0C-4,-13 -12,-25 -30,-31C-26,-23 -24,-15 -14,-3Z',
  tip: 'M-30,-31C-26,-23 -25,-17 -19,-10L-13,-16C-18,-23 -24,-28 -30,-31Z',
};
const FAR_WING = {
  feathers: 'M8,0C10,-13 6,-27 -6,-37C-4,-25 -6,-15 -4,-2Z',
  tip: 'M-6,-37C-4,-29 -5,-21 -5,-15L2,-20C1,-27 -2,-33 -6,-37Z',
};

/**
 * Wing points lie above the shoulder at negative y, so a negative `raised` turns them below it: at
 * -0.6 the near tip's -31 becomes 18.6, before the shift by 3.
 */
const wing = ({ feathers, tip }: typeof NEAR_WING, raised: number) =>
  place(
    0,
    3,
    `<path d="${feathers}" fill="${FEATHERS}" stroke="${LINE}" stroke-width="1.4"/><path d="${tip}" fill="${WING_TIP}"/>`,
    { scale: 1, scaleY: raised },
  );

export interface CraneLook {
  scale?: number;
  /** Flies to the left. */
  mirrored?: boolean;
  /** 1 wings up, -1 wings down. */
  raised?: number;
}

/** A crane in flight, 84 x 50. */
export function crane(x: number, y: number, { scale = 1, mirrored = false, raised = 1 }: CraneLook = {}): string {
  const drawing =
    wing(FAR_WING, raised) +
    `<path d="M-20,6L-42,12M-20,7L-40,16" stroke="${LINE}" stroke-width="1.6"/>` +
    `<path d="${BODY}" fill="${FEATHERS}" stroke="${LINE}" stroke-width="1.4"/>` +
    wing(NEAR_WING, raised) +
    '<circle cx="33" cy="-8" r="2" fill="#d8402f"/>';
  // Mirroring negates the horizontal scale alone; `scaleY` stays positive, so the bird keeps its
  // back up.
  return place(x, y, drawing, { scale: mirrored ? -scale : scale, scaleY: scale });
}
