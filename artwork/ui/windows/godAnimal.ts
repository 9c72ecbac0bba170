/*
 * Draws the artifact windows: a ledge, a glow, a stamp for what is active, five buttons that lead
 * on, and two cavern scenes. The small pictures are put together here, while the caverns come from
 * the scene module. LEDGES is handed to depths, which places the ledges of the search picture, and
 * the hall is taken over the scene's full height.
 */
import { depths, depthsGround, hall } from '../../scene/cavern';
import { centred, COLOUR, fixed, linear, MOTIFS, notched, type Picture, piece, place, radial, text } from '../drawing';
import { cut, cuts, SCENE } from '../scenery';

/** A pillar of rock with a golden plate, where an artifact hovers. Callers show it larger. */
const LEDGE_SIZE = 0.7;
/**
 * Drawn at 300 by 158 and shrunk to 210 by 110.6. The rock starts at 56, level with the middle of
 * the disc, so the disc has to come later to hide that straight upper edge.
 */
const ledge = fixed(
  'ss_place',
  300 * LEDGE_SIZE,
  158 * LEDGE_SIZE,
  place(
    0,
    0,
    `<path d="M14,56C30,104 96,138 150,154C204,138 270,104 286,56Z" fill="${linear(['#35606a', '#122a32'])}" stroke="${COLOUR.ink}" stroke-width="3.4"/>` +
      `<ellipse cx="150" cy="56" rx="142" ry="42" fill="${radial(['#8fc4bc', '#3f7a80@.5', '#1d444e'])}" stroke="${COLOUR.ink}" stroke-width="3.4"/>` +
      `<ellipse cx="150" cy="56" rx="128" ry="35" fill="none" stroke="${COLOUR.gold}" stroke-width="2.4"/>` +
      `<ellipse cx="150" cy="56" rx="92" ry="24" fill="none" stroke="${COLOUR.gold}" stroke-width="1.2" opacity=".7"/>`,
    { scale: LEDGE_SIZE },
  ),
);

/**
 * The light fades to nothing at its rim, so that no edge shows.
 */
const glow = fixed(
  'ss_glow',
  120,
  54,
  `<ellipse cx="60" cy="27" rx="59" ry="26" fill="${radial(['#fff6cc@0@.95', '#ffd470@.4@.6', '#ffb84a@1@0'])}"/>`,
);

/** What the main screen leads to: a sign and its name. */
const action = (name: string, words: string, sign: string) =>
  fixed(
    `ss_btn_${name}`,
    104,
    82,
    piece(notched(98, 76, 10, 3, 3), { fill: linear(['#4a2119', '#1c0c09']), inline: COLOUR.gold, inlineWidth: 2, rim: 3 }) +
      place(52, 31, sign, { scale: 0.42 }) +
      text(52, 72, words, { size: 20, anchor: 'middle', colour: '#fff1cc', outline: '#1a0805', outlineWidth: 4 }),
  );

/**
 * -56 and -23 are half of 112 and 46: they put the frame's middle at the origin, so that the tilt
 * turns it on the spot. Tilted by 10 degrees it takes about 118 by 65, which fits into 130 by 70.
 */
const stamp = centred(
  'ss_stamp_active',
  130,
  70,
  `<g transform="rotate(-10)">${piece(notched(112, 46, 8, -56, -23), { fill: 'none', inline: '#b32a1e', inlineWidth: 3, rim: 0 })}` +
    `${text(0, 11, '已激活', { size: 30, anchor: 'middle', colour: '#b32a1e' })}</g>`,
);

export const sheet: Picture[] = [
  ledge,
  glow,
  stamp,
  action('list', '神器', MOTIFS.emperorSword(3)),
  action('pairs', '图鉴', MOTIFS.book(3, '#245a8a')),
  action('bonus', '加成', MOTIFS.spark(3, '#c8902c', '加')),
  action('melt', '分解', MOTIFS.cauldron(3)),
  action('search', '搜寻', MOTIFS.compass(3, '#3a2a8a')),
];

/** Where the four artifacts hover that can be searched for. */
const LEDGES = [
  { x: 360, y: 326 },
  { x: 140, y: 546 },
  { x: 580, y: 546 },
  { x: 360, y: 746 },
];

/**
 * Only the first drawing depends on where the ledges are; depthsGround is not told.
 */
export const singles: Picture[] = [
  cut('godAnimal/ss_bg_cj.jpg', hall(), 0, SCENE.height),
  ...cuts(
    ['godAnimal/ss_bg_cq.jpg', 'godAnimal/ss_bg_cq_shang.jpg', 'godAnimal/ss_bg_cq_xia.jpg'],
    depths(LEDGES),
    depthsGround(),
  ),
];
