/*
 * Draws the frames that tell quality by colour, for items, hero cards and silk bags, and with them
 * head frames, the mark of a choice and some soft lights. A dye of three shades goes into a
 * builder, which lays strokes and gradients over each other and returns a named picture. The
 * numbers in the names come from positions in `DYES` and `COLOURED`, so the order of `QUALITIES`
 * decides which colour a name stands for. The results leave in two lists, `cards` for the large
 * pictures and `frames` for the rest.
 */
import { COLOUR, type Dye, darker, mix, QUALITIES, QUALITY } from '../../kit/colours';
import type { Picture } from '../../kit/sheet';
import { clip, linear, pattern, piece, radial } from '../../kit/svg';
import { centred, fixed, stretching } from '../picture';
import { diamond, notched, qualityBorder, qualityFrame, qualityGround, rounded } from '../shapes';

const ITEM = 114;
/** The jewels on the frame's edges need this much around it. */
const ROOM = 3.5;
/**
 * 114 less 3.5 on both sides is 107, so a frame that starts at `ROOM` ends at 110.5.
 */
const BOX = ITEM - ROOM * 2;

/** Above red: pale gold, for what there is only one of. */
const GOLDEN: Dye = { base: '#f0cf5a', light: '#fffbe0', deep: '#9a6a12' };
/** A box that nothing lies in. */
const EMPTY: Dye = { base: '#a58a5e', light: '#d8c190', deep: '#6d5636' };

const DYES = QUALITIES.map((quality) => QUALITY[quality]);
/**
 * The first quality must be the white one. It is split off because item frames number it apart and
 * silk bags leave it out.
 */
const [WHITE, ...COLOURED] = DYES;

const itemFrame = (name: string, dye: Dye) => fixed(name, ITEM, ITEM, qualityFrame(ROOM, ROOM, BOX, BOX, dye));

const emptyBox = fixed(
  'sys_icon_djbg1',
  ITEM,
  ITEM,
  qualityFrame(ROOM, ROOM, BOX, BOX, EMPTY, { fill: linear(['#cbb283', '#e2cd9f']), jewels: false }) +
    `<path d="${notched(78, 78, 9, 18, 18)}" fill="none" stroke="#8a6a3a" stroke-width="2" stroke-dasharray="7 5" ` +
    `opacity=".45"/>`,
);

// ---- hero cards ----

const CARD = { width: 160, height: 224 };

/** What lies over a portrait: the frame, and a shade at the foot that carries name and stars. */
function cardFrame(name: string, { light, base, deep }: Dye): Picture {
  // The face is 156 by 218 from 2,2 and so ends at 220, not at 224: the small lozenge at the foot
  // reaches down to 223 and needs that room.
  const { width, height } = CARD;
  const [w, h] = [width - 4, height - 6];
  const outline = notched(w, h, 12, 2, 2);
  // The shade begins at y 156 and its rectangle runs past the foot to 222; the clip cuts it at 218
  // and along the notched corners. It starts fully clear, so no edge shows across the portrait. It
  // comes first in the body because the frame's strokes must lie over it.
  const foot =
    `<g clip-path="${clip(notched(w - 4, h - 4, 10, 4, 4))}"><rect x="2" y="${h - 62}" width="${w}" height="66" ` +
    `fill="${linear([`${deep}@0@0`, `${darker(deep, 0.25)}@.42@.94`, `${darker(deep, 0.55)}@1@1`])}"/></g>`;
  return fixed(
    name,
    width,
    height,
    foot +
      `<path d="${notched(w - 7, h - 7, 10, 5.5, 5.5)}" fill="none" ` +
      `stroke="${linear([light, `${base}@.4`, `${deep}@.75`, base], 0, 0, 0.4, 1)}" stroke-width="5"/>` +
      `<path d="${notched(w - 14, h - 14, 9, 9, 9)}" fill="none" stroke="#160a06" stroke-width="1.2" opacity=".65"/>` +
      `<path d="${outline}" fill="none" stroke="#160a06" stroke-width="2.4"/>` +
      `<path d="M${width / 2 - 13},${h - 1}l13,-8l13,8l-13,6Z" fill="${linear([light, base])}" stroke="#160a06" ` +
      `stroke-width="2"/>`,
  );
}

/**
 * Has the same outline as `cardFrame`, 156 by 218 with corners of 12 from 2,2, so that the two
 * cover each other exactly. Change both together. `sign` is added after the ground and uses the
 * card's own coordinates.
 */
const cardGround = (name: string, sign: string) =>
  fixed(
    name,
    CARD.width,
    CARD.height,
    piece(notched(CARD.width - 4, CARD.height - 6, 12, 2, 2), {
      fill: linear(['#e8d6ac', '#cdb482']),
      pattern: 'cloud',
      patternColour: '#8a6a3a',
      patternOpacity: 0.16,
      patternScale: 1.5,
      inline: '#b3915a',
      inlineWidth: 2.4,
      rim: 2.8,
    }) + sign,
  );

const silhouette =
  '<path d="M80,62C97,62 106,75 105,92C104,106 98,114 92,118C93,128 100,132 112,137C124,142 130,152 131,172H29C30,152 36,142 ' +
  '48,137' +
  'C60,132 67,128 68,118C62,114 56,106 55,92C54,75 63,62 80,62Z" fill="#8a6a3a" opacity=".32"/>';

// ---- silk bags: round, so that they are told from gear at once ----

function silkFrame(name: string, dye: Dye): Picture {
  const { light, base, deep } = dye;
  // The rings meet without gaps: the coloured one, 4.8 wide at radius 40.4, covers 38 to 42.8, and
  // the dark line inside it ends at 38. The patterned disc stops at 36, so it does not show
  // through the ring. The four jewels come last, one drawing turned by quarter turns.
  return centred(
    name,
    100,
    100,
    `<circle r="44" fill="${qualityGround(dye)}" stroke="#1a0c08" stroke-width="3.4"/>` +
      `<circle r="36" fill="${pattern('cloud', { colour: light, opacity: 0.16, width: 1.4 })}"/>` +
      `<circle r="40.4" fill="none" stroke="${linear([light, base, deep, base], 0, 0, 0.6, 1)}" stroke-width="4.8"/>` +
      `<circle r="37.4" fill="none" stroke="#1a0c08" stroke-width="1.2" opacity=".8"/>` +
      [0, 90, 180, 270]
        .map(
          (angle) =>
            `<path d="${diamond(0, -41.6, 6, 5)}" fill="${light}" stroke="#1a0c08" stroke-width="1.4" ` +
            `transform="rotate(${angle})"/>`,
        )
        .join(''),
  );
}

// ---- heads of players ----

function headFrame(name: string, light: string, base: string, deep: string): Picture {
  // One path is stroked twice, first 7 wide and dark, then 4 wide and coloured, which leaves 1.5
  // of dark on each side. The middle stays open for the head.
  return fixed(
    name,
    100,
    100,
    `<path d="${notched(92, 92, 11, 4, 4)}" fill="none" stroke="#160906" stroke-width="7"/>` +
      `<path d="${notched(92, 92, 11, 4, 4)}" fill="none" stroke="${linear([light, base, deep], 0, 0, 0.4, 1)}" ` +
      `stroke-width="4"/>`,
  );
}

/** The light frame around what is chosen: an item, a card, a tab. */
const chosen = stretching(
  'frame_select',
  72,
  72,
  24,
  `<path d="${rounded(60, 60, 12, 6, 6)}" fill="none" stroke="#ffb53a" stroke-width="9" opacity=".35"/>` +
    `<path d="${notched(62, 62, 9, 5, 5)}" fill="none" stroke="#6e3a08" stroke-width="6.4"/>` +
    `<path d="${notched(62, 62, 9, 5, 5)}" fill="none" stroke="#ffe27a" stroke-width="3.8"/>`,
);

/** Large, and seen only where heroes are. */
export const cards: Picture[] = [
  ...[...DYES, GOLDEN].map((dye, i) => cardFrame(`sys_bg_wujiang${i + 1}`, dye)),
  cardGround('sz_bg_kkp', silhouette),
];

/**
 * Coloured item frames count from 2, behind the empty box, and must end at 6, since 7 and 8 are
 * given to white and gold by hand; a sixth colour would repeat the name with 7. The same colour
 * has the same number in `frame_` and in the silk bags, but white is `frame_1` and
 * `sys_icon_djbg7`.
 */
export const frames: Picture[] = [
  emptyBox,
  ...COLOURED.map((dye, i) => itemFrame(`sys_icon_djbg${i + 2}`, dye)),
  itemFrame('sys_icon_djbg7', WHITE),
  itemFrame('sys_icon_djbg8', GOLDEN),
  ...DYES.map((_, i) => fixed(`frame_${i + 1}`, ITEM, ITEM, qualityBorder(ROOM, ROOM, BOX, BOX, QUALITIES[i]))),

  // The first one is of the best silk bags: none is white.
  ...[GOLDEN, ...COLOURED].map((dye, i) => silkFrame(`wj_bg_jntb${i + 1}`, dye)),

  headFrame('frame_head', '#fff0bd', '#e0a03c', '#9a5f1c'),
  headFrame('frame_head_foe', QUALITY.red.light, QUALITY.red.base, QUALITY.red.deep),
  chosen,
  centred(
    'glow',
    220,
    220,
    `<circle r="108" fill="${radial(['#fff0b8@0@.95', '#ffc45a@.35@.6', '#ff9a2a@.7@.16', '#ff9a2a@1@0'])}"/>`,
  ),
  centred(
    'rays',
    320,
    320,
    `<path d="${rays(16, 158)}" fill="${radial(['#fff0b8@0@.8', '#ffe9a8@.5@.4', '#ffe9a8@1@0'], 0.5, 0.5, 0.5)}"/>`,
  ),
  fixed(
    'shade_round',
    64,
    24,
    `<ellipse cx="32" cy="12" rx="31" ry="11" ` +
      `fill="${radial([`${mix(COLOUR.ink, '#4a2410', 0.5)}@0@.55`, `${COLOUR.ink}@1@0`])}"/>`,
  ),
];

/** Beams from the middle, for behind a prize. */
function rays(count: number, length: number): string {
  return Array.from({ length: count }, (_, i) => {
    // `turn` is a share of the step between two beams. With 16 beams a step is 22.5 degrees, so
    // -0.2 and 0.2 make a beam 9 degrees wide with 13.5 free before the next. At 0.5 the beams
    // would touch. The first beam of length 158 has its corners at 157.5,-12.4 and 157.5,12.4.
    const corner = (turn: number) => {
      const angle = ((i + turn) / count) * Math.PI * 2;
      return `${(Math.cos(angle) * length).toFixed(1)},${(Math.sin(angle) * length).toFixed(1)}`;
    };
    return `M0,0L${corner(-0.2)}L${corner(0.2)}Z`;
  }).join('');
}
