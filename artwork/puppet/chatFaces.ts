/*
 * Builds the animated masks used as chat faces, one skeleton for each entry of FACES. A row of
 * MASKS picks eyes, mouth, hat and skin by name and may add things beside the head, each with a
 * way: a function that turns the length of one play into bone keys. headOf stacks the chosen
 * features into one drawing; faceFiles gives the head and each thing bones, a slot and a picture,
 * and hands them to skeletonFiles. Drawings and table are made once, when the module loads, but
 * files only when a job's make is called.
 */
import { type FaceName, FACES, isWide } from '../../sandbox/world/faces';
import type { AnimationData, ArmatureData, BoneKey } from '../../src/engine/formats/skeleton';
import { MOTIFS } from '../icons/motifs';
import type { Jobs } from '../job';
import { COLOUR } from '../kit/colours';
import { linear, piece, place, text } from '../kit/svg';
import { area, dot, line } from './shapes/strokes';
import { skeletonFiles } from './skeleton';

/**
 * Faces for the chat: the masks of the theatre's clowns, seen from the front, for they are no larger than two letters.
 * Each is a head, and what moves beside it. Everything lies around the middle of a square of 100.
 */

const SCALE = 0.5;
/**
 * The pictures are 1.3 times this size, 130 by 130, which leaves 15 on each side for hats and
 * moving things that reach past the square.
 */
const BOX = 100;
/** Where the head of a wide face is, and what it holds out. */
const ASIDE = { head: -26, thing: 38 };
const INK = COLOUR.ink;
const BOLD = 4.6;

// ---- Features, drawn for a head of 76 x 74

const SHAPE = 'M0,-30C27,-30 37,-14 36,6C34,28 17,38 0,38C-17,38 -34,28 -36,6C-37,-14 -27,-30 0,-30Z';
const SKIN = { fair: '#ffe0a8', red: '#ef7a55', blue: '#bcd8e8', rose: '#ffd2b4' };

/**
 * Adds the mirror image across x = 0. The left half has to be drawn in the head's own coordinates,
 * not around the eye itself: a dot at x -14 gets its twin at 14.
 */
const both = (left: string) => left + `<g transform="scale(-1,1)">${left}</g>`;
const eye = (path: string, width = BOLD) => line(path, INK, width);

/**
 * Each value is a whole pair of eyes. Wink and raised are written out side by side, without
 * `both`, because their halves differ.
 */
const EYES = {
  open: both(dot(-14, 2, 5, INK, 0) + dot(-12.5, 0, 1.6, '#fff', 0)),
  happy: both(eye('M-21,5C-18,-4 -10,-4 -7,5')),
  squeezed: both(eye('M-22,-4L-9,2L-22,8')),
  closed: both(eye('M-21,2C-18,8 -10,8 -7,2')),
  wide: both(dot(-14, 0, 9, '#fff', 3.4) + dot(-14, 0, 3.4, INK, 0)),
  watery: both(dot(-14, 2, 8.5, INK, 0) + dot(-16, -1, 3, '#fff', 0) + dot(-11, 5, 1.8, '#bfe6ff', 0)),
  angry: both(eye('M-24,-10L-8,-3', 5.6) + dot(-14, 4, 4.6, INK, 0)),
  flat: both(eye('M-21,2H-8', 5)),
  wink: eye('M-21,5C-18,-4 -10,-4 -7,5') + dot(14, 2, 5, INK, 0) + dot(15.5, 0, 1.6, '#fff', 0),
  hearts: both(place(-14, 2, area('M0,10C-14,0 -10,-10 -3,-9C-1,-9 0,-7 0,-6C0,-7 1,-9 3,-9C10,-10 14,0 0,10Z', '#e0343c'))),
  spirals: both(line('M-14,2C-13,0 -11,2 -13,4C-16,6 -20,2 -17,-2C-13,-7 -6,-3 -7,4', INK, 2.8)),
  raised: dot(-14, 3, 5, INK, 0) + dot(14, 3, 5, INK, 0) + eye('M-22,-8H-8', 3.6) + eye('M8,-14C12,-18 20,-17 23,-12', 3.6),
  coins: both(dot(-14, 1, 8.5, '#f3c044', 2.6) + `<rect x="-16.6" y="-1.6" width="5.2" height="5.2" fill="${INK}"/>`),
};

/**
 * Mouths lie around y 20 and eyes around y 2 in the same coordinates, so a mask can pair them by
 * name without moving either.
 */
const MOUTHS = {
  smile: line('M-13,15C-7,24 7,24 13,15', INK, BOLD),
  grin: piece('M-16,13C-8,16 8,16 16,13C15,30 -15,30 -16,13Z', {
    colour: '#a82a20',
    inlineWidth: 0,
    rim: 3.4,
    inside: area('M-16,13C-8,16 8,16 16,13L15,18C8,21 -8,21 -15,18Z', '#fff') + area('M-8,27C-4,22 4,22 8,27L0,32Z', '#f08a80'),
  }),
  smirk: line('M-8,19C0,23 10,20 15,12', INK, BOLD),
  sad: line('M-11,23C-6,15 6,15 11,23', INK, BOLD),
  wail: piece('M-13,28C-13,11 13,11 13,28C6,25 -6,25 -13,28Z', { colour: '#a82a20', inlineWidth: 0, rim: 3.4 }),
  wavy: line('M-13,20C-9,15 -6,15 -3,20C0,25 4,25 7,20C9,17 11,16 13,17', INK, 4),
  teeth: piece('M-15,15H15V26H-15Z', {
    fill: '#fff',
    inlineWidth: 0,
    rim: 3.4,
    inside: line('M-7,14V27M0,14V27M7,14V27M-16,20.5H16', INK, 1.8),
  }),
  round: piece('M0,13C6,13 8,17 8,21C8,26 5,29 0,29C-5,29 -8,26 -8,21C-8,17 -6,13 0,13Z', {
    colour: '#a82a20',
    inlineWidth: 0,
    rim: 3.2,
  }),
  flat: line('M-10,20H10', INK, BOLD),
  tongue:
    line('M-12,14C-6,21 6,21 12,14', INK, BOLD) +
    piece('M1,18L11,16C13,27 4,30 1,18Z', { colour: '#f08a80', inlineWidth: 0, rim: 2.6 }),
  small: line('M-5,18C-2,22 2,22 5,18', INK, BOLD),
};

const BLUSH = both(area('M-30,11C-28,7 -18,7 -16,11C-18,16 -28,16 -30,11Z', '#f0604a', 0.5));

const GOLD = linear(['#fff0a8', '#f0b83a', '#a9661c']);
/**
 * Drawn in the head's coordinates, with the pieces from back to front, since later SVG covers
 * earlier: for the band first the topknot, then the hair, then the red cloth across it.
 */
const HATS = {
  /** A topknot in a red band. */
  band:
    piece('M-8,-38C-14,-52 14,-52 8,-38Z', { colour: '#2a1a14', inlineWidth: 0, rim: 3 }) +
    piece('M-36,-6C-36,-42 36,-42 36,-6C22,-18 -22,-18 -36,-6Z', { colour: '#2a1a14', inlineWidth: 0, rim: 3.4 }) +
    piece('M-37,-6C-26,-24 26,-24 37,-6L35,-15C24,-32 -24,-32 -35,-15Z', { colour: '#c9342a', inlineWidth: 1.4, rim: 2.8 }),
  /** A general's helmet with its tuft. */
  helmet:
    piece('M-4,-40C-14,-50 -4,-56 2,-50C10,-54 16,-44 5,-38Z', { colour: '#d8402c', inlineWidth: 0, rim: 3 }) +
    piece('M-38,-3C-38,-46 38,-46 38,-3C24,-17 -24,-17 -38,-3Z', { fill: GOLD, inlineWidth: 1.4, rim: 3.4 }) +
    piece('M0,-36L7,-25L0,-14L-7,-25Z', { colour: '#2f8a76', inlineWidth: 1, rim: 2.4 }),
  /** A scholar's cap. */
  cap:
    piece('M-34,-8C-38,-50 38,-50 34,-8C18,-16 -18,-16 -34,-8Z', { colour: '#2f62a8', inlineWidth: 1.6, rim: 3.4 }) +
    piece('M-6,-33H6V-20H-6Z', { colour: '#8fd8bc', inlineWidth: 1, rim: 2.2 }),
  /** A girl's two buns. */
  buns:
    both(piece('M-30,-24C-46,-30 -42,-50 -27,-48C-14,-46 -14,-30 -22,-24Z', { colour: '#2a1a14', inlineWidth: 0, rim: 3 })) +
    piece('M-36,0C-38,-40 38,-40 36,0C28,-12 12,-18 0,-17C-12,-18 -28,-12 -36,0Z', {
      colour: '#2a1a14',
      inlineWidth: 0,
      rim: 3.2,
    }) +
    both(dot(-26, -25, 4.6, '#e0506a', 2)),
};

// ---- What moves beside them

const tear = piece('M0,-8C6,0 7,4 5,8C3,11 -3,11 -5,8C-7,4 -6,0 0,-8Z', { colour: '#58b4e8', inlineWidth: 0, rim: 2.2 });
/**
 * Things are drawn around 0,0 because their bones scale and turn about that point. A heart drawn
 * off centre would wander while it beats.
 */
const heart = piece('M0,11C-17,-1 -12,-13 -4,-11C-1,-10 0,-8 0,-7C0,-8 1,-10 4,-11C12,-13 17,-1 0,11Z', {
  colour: '#e0343c',
  inlineWidth: 0,
  rim: 2.6,
});
/**
 * SVG text stands on its baseline, so the letter is set 12 below the origin to lie around it
 * rather than above it.
 */
const sign = (letter: string, colour: string, size = 34) =>
  text(0, 12, letter, { size, anchor: 'middle', colour, outline: '#fff8e0', outlineWidth: 7 });
const anger = line('M-9,-3C-4,-3 -3,-4 -3,-9M9,-3C4,-3 3,-4 3,-9M-9,3C-4,3 -3,4 -3,9M9,3C4,3 3,4 3,9', '#d8281c', 4);
const fists =
  piece('M-18,6C-20,-10 -6,-16 2,-12C12,-18 22,-8 18,6C14,18 -14,18 -18,6Z', { colour: SKIN.fair, inlineWidth: 0, rim: 3.4 }) +
  line('M2,-12C-2,-2 0,8 4,14M-14,-3L-4,-1M-15,4L-4,5M8,-3L17,-4M8,4L17,3', INK, 2.6);
const thumb =
  piece('M-14,0H-4C0,-6 0,-14 4,-17C11,-18 10,-8 8,-3H16C20,-2 19,14 14,16H-4L-14,14Z', {
    colour: SKIN.fair,
    inlineWidth: 0,
    rim: 3.2,
  }) + piece('M-19,-3H-11V17H-19Z', { colour: '#c9342a', inlineWidth: 0, rim: 2.6 });
/**
 * The scale is part of the drawing, not of the bone, because a way such as `beats` writes the
 * bone's own scale, starting from 1.
 */
const motif = (drawing: string, scale: number) => place(0, 0, drawing, { scale });

/** The way of a thing beside a head: keys over one play. */
type Way = (time: number) => BoneKey[];
/**
 * A single key without values leaves the part at rest through the whole play.
 */
const still: Way = () => [{ time: 0 }];
/**
 * Swells while it starts to fall, drops, then waits at the bottom and jumps back small to the top.
 * With from 4, by 22 and a play of 1600, y is 4 at 0, 6.2 at 320 and 26 at 1440; 'hold' keeps it
 * there until 1600, so that it isn't seen rising.
 */
const falls =
  (x: number, from: number, by: number): Way =>
  (time) => [
    { time: 0, x, y: from, scaleX: 0.4, scaleY: 0.4, ease: 'in' },
    { time: time * 0.2, x, y: from + by * 0.1, scaleX: 1, scaleY: 1, ease: 'in' },
    { time: time * 0.9, x, y: from + by, scaleX: 1, scaleY: 1, ease: 'hold' },
    { time, x, y: from, scaleX: 0.4, scaleY: 0.4 },
  ];
/**
 * Goes to `most` and back, tilting from `rotation` to its opposite on the way. A value below 1
 * shrinks instead: the two letters of the sleeping face use 1.3 and 0.7, so one grows while the
 * other dwindles.
 */
const beats =
  (x: number, y: number, most = 1.25, rotation = 0): Way =>
  (time) => [
    { time: 0, x, y, scaleX: 1, scaleY: 1, rotation, ease: 'inOut' },
    { time: time / 2, x, y, scaleX: most, scaleY: most, rotation: -rotation, ease: 'inOut' },
    { time, x, y, scaleX: 1, scaleY: 1, rotation },
  ];
/**
 * Goes out by dx and dy, stays, and returns. In a play of 2200 it arrives at 880, leaves at 1430
 * and is home at 2200. The offsets are added to x and y, so they are distances and not targets.
 */
const comes =
  (x: number, y: number, dx: number, dy: number, rotation = 0): Way =>
  (time) => [
    { time: 0, x, y, rotation: 0, ease: 'inOut' },
    { time: time * 0.4, x: x + dx, y: y + dy, rotation, ease: 'inOut' },
    { time: time * 0.65, x: x + dx, y: y + dy, rotation, ease: 'inOut' },
    { time, x, y, rotation: 0 },
  ];

/**
 * Swings `times` times between -by and by, lifted or lowered by dy at each second key. The count
 * of keys is odd, so the last equals the first and the loop closes without a jump: two swings give
 * five keys, at 0, 1/4, 1/2, 3/4 and the end. `times` has to be a whole number for that.
 */
const sways =
  (by: number, dy = 0, times = 1): Way =>
  (time) =>
    Array.from({ length: times * 2 + 1 }, (_, i): BoneKey => ({
      time: (time * i) / (times * 2),
      rotation: i % 2 ? by : -by,
      y: i % 2 ? dy : 0,
      ease: 'inOut',
    }));
/**
 * The same pattern as `sways`, without turning. As y grows downwards, a negative dy makes the head
 * hop and a positive one makes it sink.
 */
const nods =
  (dy: number, times = 1): Way =>
  (time) =>
    Array.from({ length: times * 2 + 1 }, (_, i): BoneKey => ({
      time: (time * i) / (times * 2),
      y: i % 2 ? dy : 0,
      ease: 'inOut',
    }));

/**
 * What sets one face apart. The three features and the head's way are required; skin falls back to
 * 'fair' and the length of a play to TIME.
 */
interface Mask {
  eyes: keyof typeof EYES;
  mouth: keyof typeof MOUTHS;
  hat: keyof typeof HATS;
  skin?: keyof typeof SKIN;
  blushes?: boolean;
  /**
   * Moves the head alone; things follow their own ways and don't inherit this one.
   */
  moves: Way;
  /**
   * Later things are drawn over earlier ones, and all of them over the head.
   */
  things?: [drawing: string, way: Way][];
  time?: number;
}

/**
 * The Record type makes the compiler demand a mask for each FaceName, so a new name needs a row
 * here before it builds. A shorter `time` quickens head and things together, as both get their
 * keys from it.
 */
const MASKS: Record<FaceName, Mask> = {
  smile: { eyes: 'happy', mouth: 'smile', hat: 'band', blushes: true, moves: sways(6) },
  laugh: {
    eyes: 'squeezed',
    mouth: 'grin',
    hat: 'band',
    moves: nods(-6, 3),
    things: [
      [tear, falls(-36, 4, 22)],
      [tear, falls(36, 4, 22)],
    ],
  },
  proud: { eyes: 'closed', mouth: 'smirk', hat: 'helmet', blushes: true, moves: sways(9, -3) },
  love: { eyes: 'hearts', mouth: 'grin', hat: 'buns', moves: nods(-4), things: [[heart, beats(36, -30, 1.4, 14)]] },
  shy: { eyes: 'closed', mouth: 'small', hat: 'buns', skin: 'rose', blushes: true, moves: sways(8, 3) },
  wink: { eyes: 'wink', mouth: 'tongue', hat: 'buns', blushes: true, moves: sways(7, -2) },
  weep: {
    eyes: 'closed',
    mouth: 'sad',
    hat: 'cap',
    moves: nods(3),
    things: [
      [tear, falls(-14, 12, 30)],
      [tear, falls(14, 12, 30)],
    ],
  },
  wail: {
    eyes: 'squeezed',
    mouth: 'wail',
    hat: 'band',
    moves: sways(5, 0, 4),
    things: [
      [tear, falls(-34, 0, 32)],
      [tear, falls(34, 0, 32)],
      [tear, falls(-24, 6, 30)],
      [tear, falls(24, 6, 30)],
    ],
    time: 1100,
  },
  wronged: { eyes: 'watery', mouth: 'wavy', hat: 'buns', blushes: true, moves: nods(2, 4) },
  rage: {
    eyes: 'angry',
    mouth: 'teeth',
    hat: 'helmet',
    skin: 'red',
    moves: sways(4, 0, 6),
    things: [[anger, beats(34, -28, 1.5)]],
    time: 1200,
  },
  amazed: { eyes: 'wide', mouth: 'round', hat: 'cap', moves: nods(-7, 2) },
  sweat: { eyes: 'open', mouth: 'flat', hat: 'cap', moves: sways(3), things: [[tear, falls(30, -20, 34)]] },
  sleep: {
    eyes: 'closed',
    mouth: 'small',
    hat: 'cap',
    moves: sways(7, 4),
    things: [
      [sign('z', '#3a6aa8', 30), beats(30, -24, 1.3, 10)],
      [sign('z', '#3a6aa8', 20), beats(44, -40, 0.7, 10)],
    ],
    time: 2600,
  },
  dizzy: { eyes: 'spirals', mouth: 'wavy', hat: 'band', moves: sways(12, 3) },
  puzzled: {
    eyes: 'raised',
    mouth: 'small',
    hat: 'cap',
    moves: sways(6),
    things: [[sign('？', '#d8402c'), beats(36, -30, 1.2, 12)]],
  },
  ponder: { eyes: 'flat', mouth: 'flat', hat: 'cap', moves: nods(3), things: [[sign('…', '#7a4a28', 40), beats(32, -34, 1.2)]] },
  bow: {
    eyes: 'closed',
    mouth: 'smile',
    hat: 'band',
    moves: comes(0, 0, 6, 10, 16),
    things: [[fists, comes(0, 16, 0, 6)]],
    time: 2200,
  },
  drink: {
    eyes: 'happy',
    mouth: 'grin',
    hat: 'helmet',
    blushes: true,
    moves: sways(7),
    things: [[motif(MOTIFS.wineCup(4), 0.56), comes(4, 4, -14, -12, -24)]],
    time: 2000,
  },
  praise: { eyes: 'happy', mouth: 'grin', hat: 'helmet', moves: nods(-4), things: [[thumb, beats(28, 26, 1.25, 8)]] },
  fight: {
    eyes: 'angry',
    mouth: 'smirk',
    hat: 'helmet',
    moves: sways(6, -3, 2),
    things: [[motif(MOTIFS.twinSwords(4, '#d8402f'), 0.6), beats(0, 4, 1.2, 10)]],
  },
  flower: {
    eyes: 'happy',
    mouth: 'smile',
    hat: 'buns',
    blushes: true,
    moves: sways(7),
    things: [[motif(MOTIFS.peach(4), 0.56), comes(6, 8, -6, -6, -10)]],
    time: 2000,
  },
  rich: { eyes: 'coins', mouth: 'grin', hat: 'cap', moves: nods(-5, 2) },
  afraid: { eyes: 'wide', mouth: 'wavy', hat: 'band', skin: 'blue', moves: sways(3, 0, 7), time: 1200 },
  speechless: { eyes: 'flat', mouth: 'wavy', hat: 'helmet', moves: still, things: [[tear, falls(32, -20, 30)]] },
};

const TIME = 1600;

/**
 * The order is the stacking: cheeks lie on the skin, eyes and mouth over them, and the hat last,
 * so that its rim covers the brow.
 */
const headOf = ({ eyes, mouth, hat, skin = 'fair', blushes }: Mask): string =>
  piece(SHAPE, { colour: SKIN[skin], inline: '#fff4d8', inlineWidth: 1.6, rim: 4.2 }) +
  (blushes ? BLUSH : '') +
  EYES[eyes] +
  MOUTHS[mouth] +
  HATS[hat];

/**
 * Puts the drawing's 0,0 at 65,65 in the picture. The slots in faceFiles are shifted by -65 both
 * ways, which brings that point back onto the bone; the two factors must change together.
 */
const centredPicture = (name: string, drawing: string) => ({
  name,
  width: BOX * 1.3,
  height: BOX * 1.3,
  body: place(BOX * 0.65, BOX * 0.65, drawing),
});

/**
 * Makes one armature with a single endless animation, stand1. Each part has two bones: a fixed one
 * ending in Place, which sets where it belongs, and below it the one that its way moves.
 */
function faceFiles(face: FaceName) {
  const mask = MASKS[face];
  const { things = [], moves, time = TIME } = mask;
  // Only a wide face has room beside the head; otherwise the things move over its middle, offset
  // by their own ways. These offsets are halved by SCALE on the face bone: the head of a wide face
  // ends up 13 to the left, its things' place 19 to the right.
  const [headX, thingX] = isWide(face) ? [ASIDE.head, ASIDE.thing] : [0, 0];
  // The name of a part is shared by its moving bone, its slot, its picture and its keys, so it has
  // to be unique within the face and the same in all four.
  const parts: [name: string, x: number, drawing: string, way: Way][] = [
    ['head', headX, place(0, 2, headOf(mask), { scale: 0.98 }), moves],
    ...things.map(([drawing, way], i): [string, number, string, Way] => [`thing${i}`, thingX, drawing, way]),
  ];
  // Keys replace what is at rest: a bone of its own moves inside the place.
  const armature: ArmatureData = {
    bones: [
      { name: 'face', x: 0, y: 3, scaleX: SCALE, scaleY: SCALE },
      ...parts.flatMap(([name, x]) => [
        { name: `${name}Place`, parent: 'face', x, y: 0 },
        { name, parent: `${name}Place`, x: 0, y: 0 },
      ]),
    ],
    slots: parts.map(([name]) => ({ name, bone: name, picture: name, x: -BOX * 0.65, y: -BOX * 0.65 })),
    animations: {
      stand1: {
        duration: time,
        playTimes: 0,
        bones: Object.fromEntries(parts.map(([name, , , way]) => [name, way(time)])),
      } satisfies AnimationData,
    },
  };
  const pictures = parts.map(([name, , drawing]) => centredPicture(name, drawing));
  return skeletonFiles(`assets/model/face/face_${face}`, `face_${face}`, armature, pictures, { resolution: 1.1 });
}

export const jobs: Jobs = () => FACES.map((face) => ({ name: `face ${face}`, make: () => faceFiles(face) }));
