/*
 * Draws the slabs, lights and signs of the tomb as one sheet, and its scenery as three separate
 * pictures. The slab pictures share one size and one inset, so that one can take another's place
 * without a jump. Pictures made with `fixed` are drawn from the top-left corner, those made with
 * `centred` around 0,0, and a drawing moved between the two needs its coordinates changed.
 */
import { tomb, tombGround } from '../../scene/tomb';
import { centred, COLOUR, fixed, linear, MOTIFS, notched, type Picture, piece, place, radial, text } from '../drawing';
import { cuts } from '../scenery';

const SLAB = 136;
const STONE = { plain: ['#a9b8a8', '#7c9088', '#52665f'], cross: ['#c0b48c', '#948660', '#665a3c'] };

const tile = (colours: string[], line: string, sign: string) =>
  piece(notched(SLAB - 8, SLAB - 8, 8, 4, 4), { fill: linear(colours), inline: line, inlineWidth: 2, rim: 3 }) +
  `<path d="${notched(SLAB - 40, SLAB - 40, 12, 20, 20)}" fill="none" stroke="#0c1614" stroke-width="4" stroke-opacity=".5"/>` +
  `<path d="${notched(SLAB - 40, SLAB - 40, 12, 20, 21.5)}" fill="none" stroke="#f0f4dc" stroke-width="1.6" stroke-opacity=".5"/>` +
  sign;

const cloudSign =
  '<path d="M44,78C36,78 34,64 46,62C46,48 66,46 70,58C80,50 96,60 90,70C100,74 96,84 88,84H52" fill="none" stroke="#24342e" stroke-width="5" stroke-linecap="round" stroke-opacity=".6"/>';
const sunSign =
  '<circle cx="68" cy="68" r="20" fill="none" stroke="#3a2e18" stroke-width="5" stroke-opacity=".65"/><circle cx="68" cy="68" r="7" fill="#3a2e18" fill-opacity=".65"/>';

/** What a broken slab leaves. */
const pit =
  `<path d="${notched(SLAB - 8, SLAB - 8, 8, 4, 4)}" fill="${linear(['#0a1012', '#1c2a2a'])}" stroke="#2c403e" stroke-width="2.5"/>` +
  `<path d="M8,10H128L118,24H18Z" fill="#000" fill-opacity=".4"/>`;

/**
 * The glow's last stop has no opacity, so it fades out at the rim of its ellipse instead of ending
 * in a hard edge.
 */
const dais =
  `<path d="${notched(SLAB - 8, SLAB - 8, 8, 4, 4)}" fill="${linear(['#4a2a22', '#2a1614'])}" stroke="#c9994a" stroke-width="3"/>` +
  `<ellipse cx="68" cy="104" rx="48" ry="16" fill="${radial(['#ffd98a@0@.8', '#c8641c@.6@.4', '#5a2010@1@0'])}"/>`;

/**
 * The names must differ from those in every other sheet. The glow in a picture of 68 has a radius
 * of 30 and so keeps 4 free on each side.
 */
export const sheet: Picture[] = [
  fixed('dh_pic_shiban1', SLAB, SLAB, tile(STONE.plain, '#dfe8d0', cloudSign)),
  fixed('dh_pic_shiban2', SLAB, SLAB, tile(STONE.cross, '#f3e6b4', sunSign)),
  fixed('dh_pic_kong', SLAB, SLAB, pit),
  fixed('dh_pic_tai', SLAB, SLAB, dais),
  centred('dh_pic_guang', 68, 68, `<circle r="30" fill="${radial(['#fff0b0@0@.75', '#ffc050@.5@.35', '#ff9a30@1@0'])}"/>`),
  // The leader's seat while he can't be reached.
  centred('dh_pic_shou', 80, 80, place(0, 0, MOTIFS.cauldron(5), { scale: 0.74 })),
  centred('dh_pic_zhu', 60, 60, `<circle r="29" fill="${radial(['#ff8a4a@0@.7', '#c8321f@.6@.4', '#5a1010@1@0'])}"/>`),
  centred(
    'dh_pic_zhan',
    44,
    44,
    `<circle r="19" fill="${linear(['#e0503a', '#8a1a12'])}" stroke="${COLOUR.gold}" stroke-width="2.6"/>` +
      text(0, 9, '战', { face: 'brush', size: 26, anchor: 'middle', colour: '#ffe8b8' }),
  ),
  centred('dh_pic_bx1', 84, 84, place(0, 0, MOTIFS.chest(5), { scale: 0.84 })),
  centred('dh_pic_bx2', 60, 60, `<g opacity=".55">${place(0, 0, MOTIFS.chest(1), { scale: 0.6 })}</g>`),
  centred('dh_btn_rank', 54, 54, place(0, 0, MOTIFS.crown(5), { scale: 0.56 })),
];

/**
 * The order of the names is middle, above, below. The middle is saved at 576 x 1024, the two
 * others at 720 x 160 in full size. The ending of a name also picks the encoder: JPEG for the
 * middle, the flat one for the others.
 */
export const singles: Picture[] = cuts(
  ['adventure/dh_bg_dhhl1.jpg', 'adventure/dh_bg_dhhl2.png', 'adventure/dh_bg_dhhl3.png'],
  tomb(),
  tombGround(),
);
