import type { Pose } from './pose';

/** How each figure stands when nothing happens: half of what tells people apart from afar. */

const upright: Pose = {
  shift: 0,
  lift: 0,
  turn: 0,
  lean: 2,
  nod: -2,
  near: [-22, -58],
  far: [14, -40],
  weapon: 14,
  offhand: 40,
  nearLeg: [8, 6],
  farLeg: [-12, 10],
};

export const STANCE = {
  upright,
  /** Knees bent, the weapon low before the body. */
  ready: {
    ...upright,
    lean: 7,
    nod: -6,
    near: [30, -92],
    far: [-38, -50],
    weapon: 51,
    offhand: 10,
    nearLeg: [22, 14],
    farLeg: [-28, 24],
  },
  /** The weapon over the shoulder, the other hand at the hip. */
  shouldered: {
    ...upright,
    lean: -4,
    nod: 2,
    near: [14, -128],
    far: [42, -104],
    weapon: -48,
    offhand: 140,
    nearLeg: [10, 2],
    farLeg: [-16, 6],
  },
  /** The weapon planted at arm's length. */
  planted: {
    ...upright,
    lean: -3,
    nod: 0,
    near: [-56, -16],
    far: [40, -100],
    weapon: 2,
    offhand: 100,
    nearLeg: [12, 0],
    farLeg: [-14, 4],
  },
  /** The blade drawn along behind. */
  trailing: {
    ...upright,
    lean: 8,
    nod: -8,
    near: [36, -14],
    far: [-44, -64],
    weapon: 238,
    offhand: 20,
    nearLeg: [24, 6],
    farLeg: [-24, 18],
  },
  /** Chest out, the point towards the enemy's feet. */
  proud: {
    ...upright,
    lean: -6,
    nod: 2,
    near: [-12, -26],
    far: [44, -106],
    weapon: 112,
    offhand: 150,
    nearLeg: [12, 0],
    farLeg: [-14, 2],
  },
  /** Legs apart, elbows out: a heavy man. */
  broad: {
    ...upright,
    lean: 3,
    nod: -3,
    near: [26, -72],
    far: [-44, -52],
    weapon: 50,
    offhand: -20,
    nearLeg: [22, -6],
    farLeg: [-26, 8],
  },
  /** Something light before the breast, the other arm behind the back. */
  scholar: {
    ...upright,
    lean: 0,
    nod: 0,
    near: [-12, -64],
    far: [44, -30],
    weapon: 24,
    offhand: 0,
    nearLeg: [5, 3],
    farLeg: [-8, 6],
  },
  /** Both hands before the body, the head a little bowed. */
  courtly: {
    ...upright,
    lean: 5,
    nod: 4,
    near: [2, -86],
    far: [-18, -70],
    weapon: 6,
    offhand: 8,
    nearLeg: [4, 2],
    farLeg: [-6, 4],
  },
  /** One arm stretched towards whoever is listening. */
  speaking: {
    ...upright,
    lean: 3,
    nod: -6,
    near: [10, -96],
    far: [-66, -22],
    weapon: -22,
    offhand: 30,
    nearLeg: [8, 4],
    farLeg: [-12, 8],
  },
  /** The bow at arm's length, the string hand at the breast. */
  archer: {
    ...upright,
    lean: -3,
    nod: 2,
    near: [-58, -14],
    far: [34, -124],
    weapon: 8,
    offhand: 70,
    nearLeg: [14, 0],
    farLeg: [-18, 6],
  },
  /** Bent by years, leaning on what the hand holds. */
  bent: {
    ...upright,
    lean: 15,
    nod: -11,
    near: [-44, -26],
    far: [22, -46],
    weapon: 4,
    offhand: 10,
    nearLeg: [12, 12],
    farLeg: [-16, 20],
  },
  /** Weight on one leg, one arm raised like a branch. */
  dancer: {
    ...upright,
    lean: -6,
    nod: 8,
    near: [-18, -66],
    far: [-138, -22],
    weapon: 34,
    offhand: 60,
    nearLeg: [10, 4],
    farLeg: [-20, 22],
  },
  gentle: {
    ...upright,
    lean: -2,
    nod: 5,
    near: [-14, -74],
    far: [-8, -62],
    weapon: 18,
    offhand: 16,
    nearLeg: [5, 3],
    farLeg: [-9, 7],
  },
  /** Leaning into the next step. */
  stalking: {
    ...upright,
    lean: 16,
    nod: -14,
    near: [48, -82],
    far: [-56, -40],
    weapon: 74,
    offhand: 66,
    nearLeg: [32, 14],
    farLeg: [-36, 36],
  },
  /** Both weapons out to the sides. */
  spread: {
    ...upright,
    lean: 4,
    nod: -4,
    near: [34, -44],
    far: [-62, -26],
    weapon: 148,
    offhand: 62,
    nearLeg: [20, 4],
    farLeg: [-24, 16],
  },
} satisfies Record<string, Pose>;

export type StanceName = keyof typeof STANCE;
