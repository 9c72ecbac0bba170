import type { Build } from './look';
import type { Pose } from './motion/pose';
import type { Headdress } from './shapes/headdress';
import { CHIN } from './head';

/** The joints of a puppet, where they sit in the joint before them, and how a pose turns them. */

export const BONES = {
  figure: undefined,
  hips: 'figure',
  back: 'torso',
  cape: 'torso',
  torso: 'hips',
  head: 'torso',
  tail: 'head',
  beard: 'head',
  farUpper: 'torso',
  farFore: 'farUpper',
  farHand: 'farFore',
  nearUpper: 'torso',
  nearFore: 'nearUpper',
  nearHand: 'nearFore',
  arrow: 'nearHand',
  farThigh: 'hips',
  farShin: 'farThigh',
  nearThigh: 'hips',
  nearShin: 'nearThigh',
  skirtBack: 'hips',
  skirtFront: 'hips',
} as const;

export type BoneName = keyof typeof BONES;

/** Parents before their children. */
export const BONE_ORDER: BoneName[] = [
  'figure',
  'hips',
  'torso',
  'back',
  'cape',
  'head',
  'tail',
  'beard',
  'farUpper',
  'farFore',
  'farHand',
  'nearUpper',
  'nearFore',
  'nearHand',
  'arrow',
  'farThigh',
  'farShin',
  'nearThigh',
  'nearShin',
  'skirtBack',
  'skirtFront',
];

export interface Joint {
  x: number;
  y: number;
}

/** Puppets stand this much smaller in battle than they are drawn: about 180 with their hats. */
export const BATTLE_SCALE = 0.56;

export const HEAD_SCALE = 0.84;
/** From the hip joints to the soles, knee to sole included. */
const LEG = 110;
const SOLE = { heel: -13, toe: 30, depth: 64 };

export const headScale = (build: Build) => HEAD_SCALE * build.head;
/** Limbs gain less than the trunk. */
export const limbWidth = ({ bulk }: Build) => 1 + (bulk - 1) * 0.6;

export function joints(build: Build, hat: Headdress): Record<BoneName, Joint> {
  const { bulk, legs } = build;
  const head = headScale(build);
  return {
    figure: { x: 0, y: 0 },
    hips: { x: 0, y: -(2 + LEG * legs) },
    back: { x: -12 * bulk, y: -58 },
    cape: { x: -12 * bulk, y: -82 },
    torso: { x: 0, y: 0 },
    head: { x: 4, y: -84 + (build.head - 1) * 32 },
    tail: { x: (hat.tail?.x ?? 0) * head, y: (hat.tail?.y ?? 0) * head },
    beard: { x: CHIN.x * head, y: CHIN.y * head },
    farUpper: { x: 22 * bulk, y: -70 },
    farFore: { x: 0, y: 40 },
    farHand: { x: 0, y: 42 },
    nearUpper: { x: -16 * bulk, y: -70 },
    nearFore: { x: 0, y: 40 },
    nearHand: { x: 0, y: 42 },
    arrow: { x: 0, y: 0 },
    farThigh: { x: 10 * bulk, y: 2 },
    farShin: { x: 0, y: 46 * legs },
    nearThigh: { x: -10 * bulk, y: 2 },
    nearShin: { x: 0, y: 46 * legs },
    skirtBack: { x: 0, y: 0 },
    skirtFront: { x: 0, y: 0 },
  };
}

/** The bones that swing by themselves and how they are turned at rest, against the vertical. */
export const LOOSE = ['back', 'cape', 'tail', 'beard'] as const;
export type LooseBone = (typeof LOOSE)[number];

/** How far each joint turns; what swings by itself hangs still. */
export function turns(pose: Pose): Record<BoneName, number> {
  const { turn, lean, nod, near, far, weapon, offhand, nearLeg, farLeg } = pose;
  return {
    figure: 0,
    hips: turn,
    torso: lean,
    head: nod,
    back: -lean * 0.4,
    cape: -lean * 0.4,
    tail: 0,
    beard: -(lean + nod),
    nearUpper: near[0],
    nearFore: near[1],
    nearHand: weapon - turn - lean - near[0] - near[1],
    arrow: 0,
    farUpper: far[0],
    farFore: far[1],
    farHand: offhand - turn - lean - far[0] - far[1],
    nearThigh: nearLeg[0],
    nearShin: nearLeg[1],
    farThigh: farLeg[0],
    farShin: farLeg[1],
    skirtBack: nearLeg[0] * 0.5,
    skirtFront: farLeg[0] * 0.45,
  };
}

export type Matrix = [a: number, b: number, c: number, d: number, x: number, y: number];

export const apply = ([a, b, c, d, x, y]: Matrix, px: number, py: number): Joint => ({
  x: a * px + c * py + x,
  y: b * px + d * py + y,
});

/** Where every joint stands in the figure's space. */
export function place(
  rest: Record<BoneName, Joint>,
  angles: Record<BoneName, number>,
  hips: Joint = rest.hips,
): Record<BoneName, Matrix> {
  const placed = {} as Record<BoneName, Matrix>;
  for (const bone of BONE_ORDER) {
    const parent = BONES[bone];
    const [a, b, c, d, x, y] = parent ? placed[parent] : [1, 0, 0, 1, 0, 0];
    const joint = bone === 'hips' ? hips : rest[bone];
    const radians = (angles[bone] * Math.PI) / 180;
    const cos = Math.cos(radians);
    const sin = Math.sin(radians);
    placed[bone] = [
      a * cos + c * sin,
      b * cos + d * sin,
      c * cos - a * sin,
      d * cos - b * sin,
      a * joint.x + c * joint.y + x,
      b * joint.x + d * joint.y + y,
    ];
  }
  return placed;
}

/** Points of the body that can touch the ground. */
const CONTACTS: [BoneName, number, number][] = [
  ['nearShin', SOLE.heel, SOLE.depth],
  ['nearShin', SOLE.toe, SOLE.depth],
  ['farShin', SOLE.heel, SOLE.depth],
  ['farShin', SOLE.toe, SOLE.depth],
  ['nearShin', 0, 0],
  ['farShin', 0, 0],
  ['torso', -24, -4],
  ['torso', -30, -70],
  ['head', -30, -46],
  ['hips', -22, 4],
];

/** How high the hips are carried so that the lowest part of the body just touches the ground. */
export function hipsOf(
  rest: Record<BoneName, Joint>,
  angles: Record<BoneName, number>,
  build: Build,
  { shift, lift }: Pose,
): Joint {
  const placed = place(rest, angles, { x: shift, y: 0 });
  const lowest = Math.max(
    ...CONTACTS.map(([bone, x, y]) => apply(placed[bone], x, bone.endsWith('Shin') ? y * build.legs : y).y),
  );
  return { x: shift, y: -lowest - lift };
}
