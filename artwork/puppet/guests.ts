/*
 * Makes three skeletons outside the fights: the login scene, the page beside empty lists and the
 * page as storyteller. The login scene merges a whole armature for each hero of COMPANY, plus
 * drifting clouds, into one armature with one animation. To keep their bones, slots and pictures
 * apart, all names of a hero get its index in front. The two pages share one Look and differ in
 * motions, scale and resolution.
 */
import type { AnimationData, ArmatureData, BoneKey } from '../../src/engine/formats/skeleton';
import { HEROES } from '../../sandbox/world/heroes';
import type { Files, Jobs } from '../job';
import type { Picture } from '../kit/sheet';
import { BANK_CLOUD, CLOUD_BANK } from '../scene/login';
import { cloud } from '../scene/sky';
import type { Look } from './look';
import { stand } from './motion/being';
import { key, repeated, type Motion } from './motion/motion';
import { STANCE, type StanceName } from './motion/stances';
import { OUTFIT } from './outfits';
import { armatureOf, partPictures, skeletonFiles } from './skeleton';
import { lookOf } from './wardrobe';

/** Figures outside the fights: the heroes of the login screen and the page who keeps the player company. */

// ---- login: the client shows it twice as large, its origin at the lower left corner of the screen ----

const ZOOM = 2;
/**
 * The screen height at which the skeleton has y 0. Feet at 996 come to (996 - 1280) / 2 = -142.
 */
const FLOOR = 1280;
/**
 * The length of the shared loop. Each hero fills it with a whole number of breaths, 2 of 3600 or 3
 * of 2400, so that all are back at their start when it repeats.
 */
const LOOP = 7200;

/** Where they stand on the screen, and how large; drawn in this order. */
const COMPANY: { name: string; x: number; feet: number; scale: number; stance: StanceName; breaths: number; faces: 1 | -1 }[] = [
  { name: '曹操', x: 168, feet: 996, scale: 1.12, stance: 'ready', breaths: 2, faces: 1 },
  { name: '孙策', x: 536, feet: 996, scale: 0.98, stance: 'ready', breaths: 2, faces: -1 },
  { name: '关羽', x: 340, feet: 1010, scale: 1.3, stance: 'upright', breaths: 3, faces: 1 },
];

/** How far each cloud of the bank drifts. */
const DRIFTS = [-5, 6, 7, -8, 5];
/**
 * The picture of a cloud as seen from its bone: x and y are its upper left corner, so the cloud's
 * own origin lies at 230,60 inside it.
 */
const CLOUD = { x: -230, y: -60, width: 470, height: 120 };

async function login(): Promise<Files> {
  const whole: ArmatureData = { bones: [], slots: [], animations: {} };
  const animation: AnimationData = { duration: LOOP, playTimes: 0, bones: {} };
  const pictures: Picture[] = [];
  COMPANY.forEach(({ name, x, feet, scale, stance, breaths, faces }, i) => {
    // Heroes are found by name, so renaming one in the world's list stops this job with an error
    // instead of leaving a gap in the scene.
    const hero = HEROES.find((one) => one.name === name);
    if (!hero) throw new Error(`${name} is missing at the gate`);
    const look: Look = { ...lookOf(hero), stance };
    const own = (of: string) => `${i}${of}`;
    // Scale is divided by ZOOM because the client doubles it again: 1.3 becomes 0.65 here.
    const armature = armatureOf(look, { animation: repeated(stand(STANCE[stance], LOOP / breaths), breaths) }, {}, scale / ZOOM);
    // Parents are renamed along with the bones, or the limbs would lose their hold. Only the bone
    // 'figure' is moved to its spot and, with faces -1, mirrored. That lasts through the loop
    // because `animate` writes no keys for this bone.
    whole.bones.push(
      ...armature.bones.map((bone) => ({
        ...bone,
        name: own(bone.name),
        ...(bone.parent && { parent: own(bone.parent) }),
        ...(bone.name === 'figure' && { x: x / ZOOM, y: (feet - FLOOR) / ZOOM, scaleX: bone.scaleX! * faces }),
      })),
    );
    whole.slots.push(
      ...armature.slots.map((slot) => ({ ...slot, name: own(slot.name), bone: own(slot.bone), picture: own(slot.picture) })),
    );
    // The keys move to the prefixed names too; a key list under the old name would find no bone.
    for (const [bone, keys] of Object.entries(armature.animations.animation.bones)) animation.bones[own(bone)] = keys;
    pictures.push(...partPictures(look).map((picture) => ({ ...picture, name: own(picture.name) })));
  });
  // One picture serves all clouds; each slot below refers to it by this name.
  pictures.push({ name: 'cloud', width: CLOUD.width, height: CLOUD.height, body: cloud(-CLOUD.x, -CLOUD.y, BANK_CLOUD) });
  // The bank's places are in screen measures, like those of COMPANY, and are brought into the
  // skeleton's space in the same way. The clouds come after the heroes and so lie before them.
  CLOUD_BANK.forEach(({ x, y, mirrored }, i) => {
    const name = `cloud${i}`;
    const left = x / ZOOM;
    whole.bones.push({ name, x: left, y: (y - FLOOR) / ZOOM, scaleX: (mirrored ? -1 : 1) / ZOOM, scaleY: 1 / ZOOM });
    whole.slots.push({ name, bone: name, picture: 'cloud', x: CLOUD.x, y: CLOUD.y });
    // Keys replace the resting place, so the drift is added to `left`. Each cloud goes out until
    // 3600 and is back at 7200. The drift is in skeleton units: -5 shows as 10 to the left on the
    // screen. DRIFTS needs an entry for each cloud of CLOUD_BANK.
    animation.bones[name] = [0, DRIFTS[i], 0].map((by, at): BoneKey => ({ time: (at * LOOP) / 2, x: left + by, ease: 'inOut' }));
  });
  whole.animations = { animation };
  return skeletonFiles('assets/model/ui/login', 'armatureName', whole, pictures, { resolution: 1.5 });
}

// ---- the page: stands by empty lists, looks for the lost connection ----

const PAGE: Look = {
  ...OUTFIT.lady,
  kingdom: 'shu',
  sex: 'f',
  build: 'child',
  stance: 'gentle',
  face: 'girl',
  hat: 'buns',
  garb: 'dress',
  weapon: 'lantern',
  accent: '#f2a83a',
};

/** Waits, looks up, waves. */
const waiting: Motion = {
  duration: 4800,
  loops: true,
  keys: [
    key(0),
    key(700, { lean: -1, nod: 2 }),
    key(1400, { lean: 1, nod: -3 }),
    key(1900, { lean: -4, nod: 8, far: [-112, -34] }),
    key(2150, { lean: -4, nod: 9, far: [-118, -72] }),
    key(2400, { lean: -4, nod: 8, far: [-112, -30] }),
    key(2650, { lean: -4, nod: 9, far: [-118, -70] }),
    key(2900, { lean: -3, nod: 7, far: [-110, -34] }),
    key(3500, { lean: 0, nod: 0 }),
    key(4200, { lean: 1.6, nod: -2 }),
    key(4800),
  ],
};

/** Holds the lantern high and searches to both sides. */
const searching: Motion = {
  duration: 3600,
  loops: true,
  flips: [1500, 3300],
  keys: [
    key(0, { near: [-78, -34], weapon: 6 }),
    key(500, { lean: 12, nod: -14, near: [-104, -20], weapon: 18, nearLeg: [20, 4], farLeg: [-20, 14] }),
    key(1000, { lean: 14, nod: -2, near: [-110, -14], weapon: 10, nearLeg: [20, 4], farLeg: [-20, 14] }),
    key(1500, { lean: 0, near: [-78, -34], weapon: 0 }),
    key(2200, { lean: 12, nod: -14, near: [-104, -20], weapon: 18, nearLeg: [20, 4], farLeg: [-20, 14] }),
    key(2800, { lean: 14, nod: -2, near: [-110, -14], weapon: 10, nearLeg: [20, 4], farLeg: [-20, 14] }),
    key(3600, { near: [-78, -34], weapon: 6 }),
  ],
};

/** Tells a story: nods, shows the way with a wide gesture, and listens for a moment. */
const telling: Motion = {
  duration: 5600,
  loops: true,
  keys: [
    key(0),
    key(420, { lean: 3, nod: 7, far: [-58, -46] }),
    key(800, { lean: 2, nod: -2, far: [-66, -20] }),
    key(1180, { lean: 4, nod: 6, far: [-52, -58] }),
    key(1700, { lean: 0, nod: 0, far: [-30, -50] }),
    key(2500, { lean: -2, nod: -5 }),
    key(3000, { lean: 6, nod: 4, near: [-70, -30], far: [-94, -16], weapon: 8 }),
    key(3700, { lean: 6, nod: 8, near: [-74, -26], far: [-98, -8], weapon: 12 }),
    key(4400, { lean: 1, nod: 2 }),
    key(5600),
  ],
};

const SPEAKER_SCALE = 1.25;

/**
 * The empty object stands where heroes pass their deeds: the page strikes no blows, so its motions
 * carry none.
 */
const speaker = () =>
  skeletonFiles(
    'assets/model/ui/yindao',
    'yindao',
    armatureOf(PAGE, { animation: telling }, {}, SPEAKER_SCALE),
    partPictures(PAGE),
    { resolution: 2 },
  );

/**
 * Two motions in one skeleton, waiting as stand1 and searching as stand3, at less than half the
 * speaker's scale.
 */
const page = () =>
  skeletonFiles(
    'assets/model/ui/900010',
    'Armature',
    armatureOf(PAGE, { stand1: waiting, stand3: searching }, {}, 0.6),
    partPictures(PAGE),
  );

export const jobs: Jobs = () => [
  { name: 'heroes of the login screen', make: login },
  { name: 'page for empty lists', make: page },
  { name: 'page who tells stories', make: speaker },
];
