import type { Look } from '../look';
import type { WeaponName } from '../shapes/weapons';
import { key, type KeyPose, type Motion } from './motion';
import type { Pose } from './pose';
import { mannerOf } from './fighting';

/** Standing, running, suffering and showing off. */

const nudge = ([upper, fore]: Pose['near'], by: number, foreBy = by): Pose['near'] => [upper + by, fore + foreBy];

/** Breathing. Every figure has a time of its own, so that a row doesn't breathe as one. */
export function stand(stance: Pose, duration: number): Motion {
  const { lean, nod, near, far, weapon, offhand, nearLeg, farLeg } = stance;
  const breath = (depth: number, sway: number): Partial<Pose> => ({
    lean: lean - 1.6 * depth,
    nod: nod + 1.4 * depth - sway,
    near: nudge(near, 2.2 * depth, -3.2 * depth),
    far: nudge(far, 3 * depth, -3.6 * depth),
    weapon: weapon + 2.4 * depth + sway,
    offhand: offhand - 2 * depth,
    nearLeg: nudge(nearLeg, 2 * (1 - depth), 3 * (1 - depth)),
    farLeg: nudge(farLeg, -1.6 * (1 - depth), 3 * (1 - depth)),
  });
  return {
    duration,
    loops: true,
    keys: [
      key(0, breath(0, 0)),
      key(duration * 0.24, breath(1, 0)),
      key(duration * 0.5, breath(0, 1.6)),
      key(duration * 0.74, breath(1, 0.6)),
      key(duration, breath(0, 0)),
    ],
  };
}

/** A run at the speed at which the battle moves its figures. */
export function run(stance: Pose): Motion {
  const duration = 520;
  const body = { lean: 17, nod: -12 };
  const arm = (swing: number) => ({ near: [10 + swing * 14, -74] as Pose['near'], far: [-swing * 46, -66] as Pose['far'] });
  const carried = { weapon: stance.weapon > 150 ? 250 : 62, offhand: 70 };
  type Leg = Pose['nearLeg'];
  const reach: Leg = [-48, 14],
    under: Leg = [4, 14],
    push: Leg = [44, 22],
    folded: Leg = [-16, 78];
  const stride = (time: number, nearLeg: Leg, farLeg: Leg, swing: number, lift: number): KeyPose =>
    key(time * duration, { ...body, ...arm(swing), ...carried, nearLeg, farLeg, lift }, 'linear');
  return {
    duration,
    loops: true,
    speed: 300,
    keys: [
      stride(0, reach, push, 1, 8),
      stride(0.25, under, folded, 0, 0),
      stride(0.5, push, reach, -1, 8),
      stride(0.75, folded, under, 0, 0),
      stride(1, reach, push, 1, 8),
    ],
  };
}

const struck = {
  shift: -18,
  lean: -20,
  nod: -14,
  near: [-54, -40],
  far: [-58, -36],
  offhand: -10,
  nearLeg: [-4, 18],
  farLeg: [-34, 18],
} satisfies Partial<Pose>;

export const hit = (): Motion => ({
  duration: 420,
  keys: [
    key(0, {}, 'out'),
    key(80, { ...struck, weapon: -12 }, 'out'),
    key(180, { ...struck, shift: -22, lean: -24, weapon: -22 }),
    key(420),
  ],
});

/** Where the weapon of a fallen figure points: shafts and blades lie flat, whatever spreads rests on its edge. */
export const lyingWeapon = (weapon: WeaponName) => (mannerOf(weapon) === 'cast' ? 24 : 88);

/** Staggers, falls on the back and stays there; the weapon comes to lie as `dropped` says. */
export const die = (dropped: number): Motion => ({
  duration: 860,
  remains: true,
  keys: [
    key(0, {}, 'out'),
    key(90, { ...struck, weapon: -10 }, 'out'),
    key(
      260,
      {
        shift: -34,
        turn: -8,
        lean: -14,
        nod: -6,
        near: [-70, -30],
        far: [-84, -20],
        weapon: dropped * 0.3,
        offhand: -30,
        nearLeg: [-18, 44],
        farLeg: [-40, 64],
      },
      'in',
    ),
    key(
      500,
      {
        shift: -52,
        turn: -82,
        lean: -4,
        nod: 8,
        near: [-40, -30],
        far: [-132, -20],
        weapon: dropped - 14,
        offhand: -90,
        nearLeg: [-30, 40],
        farLeg: [-12, 16],
      },
      'out',
    ),
    key(
      580,
      {
        shift: -56,
        turn: -76,
        lean: -8,
        nod: -8,
        near: [-52, -34],
        far: [-120, -30],
        weapon: dropped - 22,
        offhand: -84,
        nearLeg: [-38, 50],
        farLeg: [-20, 24],
      },
      'in',
    ),
    key(690, {
      shift: -58,
      turn: -87,
      lean: -2,
      nod: 4,
      near: [14, -12],
      far: [-140, -12],
      weapon: dropped,
      offhand: -92,
      nearLeg: [-22, 34],
      farLeg: [-4, 8],
    }),
    key(860, {
      shift: -58,
      turn: -87,
      lean: -2,
      nod: 6,
      near: [18, -10],
      far: [-146, -10],
      weapon: dropped,
      offhand: -92,
      nearLeg: [-18, 30],
      farLeg: [-2, 6],
    }),
  ],
});

/** The piece that a hero shows when someone looks at it. */
export function show(look: Look): Motion {
  if (look.sex === 'f' && mannerOf(look.weapon) === 'cast') return dance;
  return { thrust: twirl, slash: sweep, shoot: aim, cast: discourse }[mannerOf(look.weapon)];
}

const wide = { nearLeg: [30, 0], farLeg: [-38, 22] } satisfies Partial<Pose>;

/** The shaft turns once around the hand, ends under the arm and strikes the ground. */
const twirl: Motion = {
  duration: 2500,
  shakes: [],
  keys: [
    key(0),
    key(300, { lean: -8, near: [-60, -30], far: [40, -60], weapon: -30, nearLeg: [10, 14], farLeg: [-16, 20] }, 'in'),
    key(560, { lean: 2, near: [-96, -10], far: [50, -50], weapon: 150 }, 'linear'),
    key(800, { lean: 4, near: [-104, -8], far: [54, -44], weapon: 330 }, 'linear'),
    key(1000, { lean: -4, near: [-80, -20], far: [40, -60], weapon: 430 }, 'out'),
    key(1240, { ...wide, shift: 16, lean: 14, nod: -10, near: [-62, -18], far: [62, -34], weapon: 450 }, 'out'),
    key(1700, { ...wide, shift: 18, lean: 16, nod: -12, near: [-64, -16], far: [66, -32], weapon: 452 }),
    key(2100, { lean: -4, nod: 2, near: [-46, -34], far: [36, -96], weapon: 364 }),
    key(2500),
  ],
};

/** Two wide cuts, then the blade rests where it was. */
const sweep: Motion = {
  duration: 2500,
  keys: [
    key(0),
    key(320, { ...wide, shift: -10, lean: -14, nod: 8, near: [-140, -40], far: [-40, -40], weapon: -70 }, 'in'),
    key(520, { ...wide, shift: 14, lean: 16, nod: -10, near: [-44, -20], far: [46, -50], weapon: 124 }, 'out'),
    key(680, { ...wide, shift: 14, lean: 18, nod: -12, near: [10, -14], far: [50, -44], weapon: 210 }, 'in'),
    key(880, { lean: -6, nod: 0, near: [-116, -16], far: [44, -60], weapon: 380, lift: 10 }, 'out'),
    key(1060, { lean: -10, nod: 4, near: [-140, -30], far: [40, -70], weapon: 330 }, 'in'),
    key(1260, { ...wide, shift: 18, lean: 12, nod: -10, near: [-74, -8], far: [58, -36], weapon: 446 }, 'out'),
    key(1760, { ...wide, shift: 20, lean: 14, nod: -12, near: [-76, -6], far: [62, -34], weapon: 450 }),
    key(2500),
  ],
};

const aim: Motion = {
  duration: 2400,
  shots: [[420, 1200, 1250]],
  keys: [
    key(0),
    key(300, { lean: -2, near: [-82, -4], far: [-40, -74], weapon: 4, nearLeg: [20, 4], farLeg: [-32, 12] }),
    key(800, { lean: -10, nod: 6, near: [-96, -2], far: [50, -146], weapon: -8, nearLeg: [24, 8], farLeg: [-36, 14] }),
    key(1200, { lean: -12, nod: 8, near: [-100, -2], far: [56, -150], weapon: -12, nearLeg: [24, 10], farLeg: [-36, 16] }, 'out'),
    key(1270, { lean: -4, nod: 2, near: [-98, -8], far: [100, -60], weapon: -9, nearLeg: [20, 4], farLeg: [-32, 12] }, 'out'),
    key(1700, { lean: -6, nod: -6, near: [-70, -16], far: [44, -104], weapon: 10 }),
    key(2400),
  ],
};

const forward = { nearLeg: [22, 2], farLeg: [-24, 18] } satisfies Partial<Pose>;

/** Explains the plan, then points at the enemy. */
const discourse: Motion = {
  duration: 2600,
  keys: [
    key(0),
    key(360, { lean: -4, nod: 4, near: [10, -112], far: [-30, -90], weapon: -20, offhand: 0 }),
    key(700, { lean: 4, nod: -4, near: [-34, -66], far: [-64, -30], weapon: 26, offhand: 50 }),
    key(1040, { lean: -2, nod: 4, near: [0, -108], far: [-20, -80], weapon: -16, offhand: 10 }),
    key(1340, { ...forward, lean: 9, nod: -10, near: [-84, -6], far: [40, -40], weapon: 66, offhand: 150 }, 'out'),
    key(1900, { ...forward, lean: 10, nod: -11, near: [-88, -4], far: [44, -38], weapon: 72, offhand: 154 }),
    key(2600),
  ],
};

const curtsy = { nearLeg: [8, 4], farLeg: [-24, 26] } satisfies Partial<Pose>;

/** Turns once around herself with spread sleeves. */
const dance: Motion = {
  duration: 2700,
  flips: [820, 1240],
  keys: [
    key(0),
    key(360, { lean: -6, nod: 8, near: [-60, -40], far: [-110, -30], weapon: 10, offhand: 30 }),
    key(660, { lean: 4, nod: -4, near: [-96, -10], far: [70, -20], weapon: 50, offhand: 200, lift: 4 }),
    key(1030, { lean: 2, nod: 4, near: [-110, -10], far: [84, -16], weapon: 40, offhand: 210, lift: 8 }),
    key(1400, { lean: -4, nod: 0, near: [-96, -10], far: [70, -20], weapon: 50, offhand: 200, lift: 4 }),
    key(1760, { ...curtsy, lean: -10, nod: 12, near: [-124, -30], far: [-40, -50], weapon: 4, offhand: 50 }),
    key(2200, { ...curtsy, lean: -11, nod: 13, near: [-128, -30], far: [-44, -50], weapon: 0, offhand: 50 }),
    key(2700),
  ],
};
