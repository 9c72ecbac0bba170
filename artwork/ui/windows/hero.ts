import { mountains } from '../../scene/mountains';
import { cloud } from '../../scene/sky';
import { COLOUR, fixed, linear, MOTIFS, pattern, type Picture, piece, place, radial } from '../drawing';
import { cuts, SCENE } from '../scenery';

/** A stage of a hero: a bead of jade in its setting, empty or reached. */
const bead = (name: string, core: string) =>
  fixed(
    name,
    40,
    40,
    piece('M20,3L37,20L20,37L3,20Z', { fill: linear(['#5a2c1c', '#2a120e']), inline: COLOUR.gold, inlineWidth: 1.4, rim: 2.4 }) +
      core,
  );

const jade =
  `<path d="M20,10L30,20L20,30L10,20Z" fill="${linear(['#d8fff0', '#4fc0a0@.5', '#17604e'])}" stroke="#0c2a22" stroke-width="1.4"/>` +
  '<path d="M20,12L26,18" stroke="#fff" stroke-width="1.6" stroke-linecap="round" opacity=".8"/>';

/** What belongs in an empty place of a hero: its shadow on the box's straw. */
const shadow = (name: string, drawing: string) =>
  fixed(name, 64, 64, `<g opacity=".36" style="filter:grayscale(1) sepia(.55)">${place(32, 32, drawing, { scale: 0.6 })}</g>`);

const EQUIPMENT = [MOTIFS.sword(2), MOTIFS.breastplate(2), MOTIFS.battleSkirt(2), MOTIFS.boots(2)];
/** Treasure and drum of each kingdom, in its dye. */
const KINGDOMS: [dye: string, sign: string][] = [
  ['#2f62a8', '魏'],
  ['#2f8a4e', '蜀'],
  ['#c23a2a', '吴'],
  ['#a97a26', '群'],
];

/** Where the divine weapon lies: a sun behind it. */
const halo = fixed(
  'place_weapon',
  98,
  98,
  `<circle cx="49" cy="49" r="48" fill="${radial(['#e8a53a@0@.75', '#e8a53a@.62@.4', '#e8a53a@1@0'])}"/>`,
);

export const sheet: Picture[] = [
  halo,
  bead('sys_icon_pinzhitb', ''),
  bead('sys_icon_pinzhitb2', jade),
  ...EQUIPMENT.map((drawing, i) => shadow(`hero_equip_icon${i + 1}`, drawing)),
  ...KINGDOMS.flatMap(([dye, sign], i) => [
    shadow(`hero_seal_icon${i + 1}1`, MOTIFS.seal(2, dye, sign)),
    shadow(`hero_seal_icon${i + 1}2`, MOTIFS.drum(2, dye, sign)),
  ]),
];

const whole = (fill: string) => `<rect width="${SCENE.width}" height="${SCENE.height}" fill="${fill}"/>`;
const cloth =
  whole(linear(['#3a1410', '#5a1f17@.2', '#2c100c@.5', '#180907'])) +
  whole(pattern('cloud', { colour: '#ffb46a', width: 1.3, opacity: 0.12, scale: 1.6 }));
const evening = cloth + whole(radial(['#ffb45a@0@.22', '#ffb45a@1@0'], 0.5, 0.16, 0.45));
const scenery =
  `<g opacity=".34">${mountains(360, 420, 980, 260, 12, { colours: ['#6a2a1c', '#7a3a20'], mist: '#3a1410' })}</g>` +
  `<g opacity=".3">${cloud(120, 330, { scale: 1.3, colour: '#c9814a' })}${cloud(610, 380, { scale: 1.4, colour: '#c9814a', mirrored: true })}</g>`;

/** Behind the roster. */
export const singles: Picture[] = cuts(
  ['hero/wj_pic_bb.jpg', 'hero/wj_pic_bb_shang.jpg', 'hero/wj_pic_bb_xia.jpg'],
  evening + scenery,
  evening,
);
