import { key, type Motion } from './motion';
import type { Pose } from './pose';
import type { WeaponName } from '../shapes/weapons';

/** How blows are struck: wind up, strike, hold for a moment, come back. One way for each kind of weapon. */

export type Manner = 'thrust' | 'slash' | 'shoot' | 'cast';

const MANNERS: Record<Manner, WeaponName[]> = {
  thrust: ['spear', 'lance', 'snake', 'trident', 'dagger', 'banner'],
  slash: [
    'halberd',
    'daggeraxe',
    'glaive',
    'battleaxe',
    'mace',
    'hammer',
    'sword',
    'sabre',
    'cleaver',
    'hatchet',
    'crescent',
    'club',
    'baton',
    'flail',
    'rods',
  ],
  shoot: ['bow', 'hornbow', 'crossbow'],
  cast: [],
};

export const mannerOf = (weapon: WeaponName): Manner =>
  (Object.keys(MANNERS) as Manner[]).find((manner) => MANNERS[manner].includes(weapon)) ?? 'cast';

const lunge = { nearLeg: [44, 12], farLeg: [-50, 44] } satisfies Partial<Pose>;
const backed = { nearLeg: [14, 26], farLeg: [-40, 18] } satisfies Partial<Pose>;

const thrust = {
  ready: { ...backed, shift: -22, lean: -10, nod: 4, near: [58, -112], far: [-64, -30], weapon: 84, offhand: 60 },
  drawn: { ...backed, shift: -30, lean: -15, nod: 7, near: [70, -116], far: [-74, -24], weapon: 86, offhand: 56 },
  out: { ...lunge, shift: 42, lean: 22, nod: -15, near: [-70, -18], far: [54, -60], weapon: 92, offhand: 220 },
  held: { ...lunge, shift: 46, lean: 24, nod: -16, near: [-72, -15], far: [58, -56], weapon: 93, offhand: 226 },
} satisfies Record<string, Partial<Pose>>;

const slash = {
  ready: { ...backed, shift: -16, lean: -12, nod: 6, near: [-132, -40], far: [-52, -30], weapon: -52, offhand: 40 },
  drawn: { ...backed, shift: -24, lean: -18, nod: 10, near: [-150, -46], far: [-60, -24], weapon: -84, offhand: 30 },
  out: { ...lunge, shift: 36, lean: 24, nod: -16, near: [-52, -20], far: [50, -50], weapon: 112, offhand: 200 },
  held: { ...lunge, shift: 38, lean: 27, nod: -18, near: [-40, -18], far: [56, -44], weapon: 128, offhand: 212 },
  /** The cut that comes back from below. */
  low: { ...lunge, shift: 30, lean: 14, nod: -8, near: [24, -16], far: [-40, -40], weapon: 214, offhand: 60 },
  rising: { ...lunge, shift: 48, lean: 2, nod: -2, near: [-108, -14], far: [48, -40], weapon: 32, offhand: 170 },
} satisfies Record<string, Partial<Pose>>;

const shoot = {
  aimed: {
    nearLeg: [18, 4],
    farLeg: [-30, 12],
    shift: -4,
    lean: -4,
    nod: 3,
    near: [-82, -4],
    far: [-40, -74],
    weapon: 4,
    offhand: 80,
  },
  drawn: {
    nearLeg: [22, 8],
    farLeg: [-34, 14],
    shift: -10,
    lean: -9,
    nod: 6,
    near: [-80, -2],
    far: [52, -148],
    weapon: 2,
    offhand: 80,
  },
  loosed: {
    nearLeg: [18, 2],
    farLeg: [-30, 10],
    shift: -2,
    lean: -2,
    nod: 0,
    near: [-84, -8],
    far: [96, -70],
    weapon: 3,
    offhand: 90,
  },
  /** The bow tips over once the arrow is away. */
  tipped: {
    nearLeg: [18, 2],
    farLeg: [-30, 10],
    shift: -2,
    lean: -2,
    nod: 0,
    near: [-80, -8],
    far: [90, -74],
    weapon: 22,
    offhand: 90,
  },
} satisfies Record<string, Partial<Pose>>;

const cast = {
  gathered: {
    nearLeg: [14, 18],
    farLeg: [-18, 22],
    shift: -8,
    lean: -6,
    nod: 6,
    near: [30, -128],
    far: [20, -110],
    weapon: -34,
    offhand: 10,
  },
  drawn: {
    nearLeg: [16, 24],
    farLeg: [-20, 26],
    shift: -12,
    lean: -10,
    nod: 10,
    near: [36, -134],
    far: [28, -118],
    weapon: -48,
    offhand: 0,
  },
  released: {
    nearLeg: [26, 4],
    farLeg: [-28, 24],
    shift: 16,
    lean: 12,
    nod: -10,
    near: [-86, -8],
    far: [-70, -14],
    weapon: 62,
    offhand: 70,
  },
  held: {
    nearLeg: [26, 4],
    farLeg: [-28, 24],
    shift: 18,
    lean: 14,
    nod: -12,
    near: [-92, -4],
    far: [-78, -10],
    weapon: 72,
    offhand: 76,
  },
  raised: {
    nearLeg: [6, 2],
    farLeg: [-8, 6],
    shift: 0,
    lean: -8,
    nod: -8,
    near: [-140, -16],
    far: [-122, -18],
    weapon: 0,
    offhand: 4,
    lift: 14,
  },
} satisfies Record<string, Partial<Pose>>;

/** One blow, for every day. */
export const STRIKE: Record<Manner, Motion> = {
  thrust: {
    duration: 655,
    blows: [295],
    keys: [
      key(0),
      key(150, thrust.ready, 'out'),
      key(230, thrust.drawn, 'in'),
      key(295, thrust.out, 'out'),
      key(400, thrust.held),
      key(655),
    ],
  },
  slash: {
    duration: 690,
    blows: [320],
    keys: [
      key(0),
      key(170, slash.ready, 'out'),
      key(250, slash.drawn, 'in'),
      key(320, slash.out, 'out'),
      key(430, slash.held),
      key(690),
    ],
  },
  shoot: {
    duration: 720,
    blows: [450],
    shots: [[95, 320, 400]],
    keys: [
      key(0),
      key(145, shoot.aimed, 'inOut'),
      key(320, shoot.drawn, 'linear'),
      key(400, shoot.drawn, 'out'),
      key(450, shoot.loosed, 'in'),
      key(545, shoot.tipped),
      key(720),
    ],
  },
  cast: {
    duration: 705,
    blows: [345],
    keys: [
      key(0),
      key(170, cast.gathered, 'out'),
      key(265, cast.drawn, 'in'),
      key(345, cast.released, 'out'),
      key(465, cast.held),
      key(705),
    ],
  },
};

const QUAKE = 220;

/** The great skill: two blows and a third that ends it. */
export const SKILL: Record<Manner, Motion> = {
  thrust: {
    duration: 1560,
    blows: [360, 620, 1080],
    shakes: [[1080, QUAKE]],
    keys: [
      key(0),
      key(180, thrust.ready, 'out'),
      key(280, thrust.drawn, 'in'),
      key(360, thrust.out, 'out'),
      key(440, { ...thrust.ready, shift: 14 }, 'in'),
      key(540, { ...thrust.drawn, shift: 8 }, 'in'),
      key(620, { ...thrust.out, weapon: 84, near: [-84, -10] }, 'out'),
      key(720, thrust.held),
      key(900, { ...thrust.ready, shift: -30 }, 'out'),
      key(1000, { ...thrust.drawn, shift: -40, lean: -22, lift: 22 }, 'in'),
      key(1080, { ...thrust.out, shift: 66, lean: 30 }, 'out'),
      key(1260, { ...thrust.held, shift: 70, lean: 32 }),
      key(1560),
    ],
  },
  slash: {
    duration: 1600,
    blows: [370, 640, 1120],
    shakes: [[1120, QUAKE]],
    keys: [
      key(0),
      key(190, slash.ready, 'out'),
      key(280, slash.drawn, 'in'),
      key(370, slash.out, 'out'),
      key(460, slash.held),
      key(550, slash.low, 'in'),
      key(640, slash.rising, 'out'),
      key(740, { ...slash.rising, weapon: 10 }),
      key(920, { ...slash.ready, lift: 8 }, 'out'),
      key(1020, { ...slash.drawn, lean: -24, lift: 46 }, 'in'),
      key(1120, { ...slash.out, shift: 56, lean: 32 }, 'out'),
      key(1300, { ...slash.held, shift: 58, lean: 35, weapon: 122 }),
      key(1600),
    ],
  },
  shoot: {
    duration: 1620,
    blows: [480, 760, 1240],
    shakes: [[1240, QUAKE]],
    shots: [
      [100, 340, 420],
      [550, 660, 700],
      [850, 1060, 1180],
    ],
    keys: [
      key(0),
      key(160, shoot.aimed, 'inOut'),
      key(340, shoot.drawn, 'linear'),
      key(420, shoot.drawn, 'out'),
      key(470, shoot.loosed, 'out'),
      key(540, shoot.aimed, 'inOut'),
      key(660, shoot.drawn, 'linear'),
      key(700, shoot.drawn, 'out'),
      key(750, shoot.loosed, 'out'),
      key(840, { ...shoot.aimed, lean: 4 }, 'inOut'),
      key(1060, { ...shoot.drawn, lean: -18, nod: 12, shift: -20 }, 'linear'),
      key(1180, { ...shoot.drawn, lean: -20, nod: 14, shift: -22 }, 'out'),
      key(1240, { ...shoot.loosed, lean: 4 }, 'in'),
      key(1380, shoot.tipped),
      key(1620),
    ],
  },
  cast: {
    duration: 1640,
    blows: [620, 820, 1100],
    shakes: [[1100, QUAKE]],
    keys: [
      key(0),
      key(220, cast.gathered, 'inOut'),
      key(520, cast.raised, 'inOut'),
      key(620, { ...cast.raised, lean: -2, near: [-128, -10], lift: 20 }, 'inOut'),
      key(720, { ...cast.raised, lean: -10, lift: 14 }, 'inOut'),
      key(820, { ...cast.raised, lean: -2, near: [-128, -10], lift: 22 }, 'inOut'),
      key(980, { ...cast.raised, lean: -16, near: [-158, -20], lift: 24 }, 'in'),
      key(1100, { ...cast.released, shift: 24, lean: 20 }, 'out'),
      key(1300, { ...cast.held, shift: 26, lean: 22 }),
      key(1640),
    ],
  },
};

/** Help for the own side: whatever the hand holds is raised three times, higher each time. */
export const BLESSING: Motion = {
  duration: 1500,
  blows: [480, 720, 1000],
  keys: [
    key(0),
    key(240, cast.gathered),
    key(480, { ...cast.raised, lift: 4, near: [-122, -14], far: [-104, -18] }),
    key(600, { ...cast.raised, lift: 0, near: [-104, -26], far: [-88, -30] }),
    key(720, { ...cast.raised, lift: 8 }),
    key(850, { ...cast.raised, lift: 2, near: [-112, -24], far: [-96, -28] }),
    key(1000, { ...cast.raised, lean: -12, near: [-152, -8], far: [-136, -10], lift: 16 }, 'out'),
    key(1200, { ...cast.raised, lean: -12, near: [-154, -8], far: [-138, -10], lift: 14 }),
    key(1500),
  ],
};
