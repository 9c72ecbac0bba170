import { mountains } from '../../scene/mountains';
import { cloud } from '../../scene/sky';
import { COLOUR, fixed, linear, pattern, type Picture, piece, radial } from '../drawing';
import { cuts, SCENE } from '../scenery';

/** A stage of a hero: a bead of jade in its setting, empty or reached. */
const bead = (name: string, core: string) =>
  fixed(name, 40, 40, piece('M20,3L37,20L20,37L3,20Z', { fill: linear(['#5a2c1c', '#2a120e']), inline: COLOUR.gold, inlineWidth: 1.4, rim: 2.4 }) + core);

const jade = `<path d="M20,10L30,20L20,30L10,20Z" fill="${linear(['#d8fff0', '#4fc0a0@.5', '#17604e'])}" stroke="#0c2a22" stroke-width="1.4"/>`
  + '<path d="M20,12L26,18" stroke="#fff" stroke-width="1.6" stroke-linecap="round" opacity=".8"/>';

export const sheet: Picture[] = [bead('sys_icon_pinzhitb', ''), bead('sys_icon_pinzhitb2', jade)];

const whole = (fill: string) => `<rect width="${SCENE.width}" height="${SCENE.height}" fill="${fill}"/>`;
const cloth = whole(linear(['#3a1410', '#5a1f17@.2', '#2c100c@.5', '#180907']))
  + whole(pattern('cloud', { colour: '#ffb46a', width: 1.3, opacity: 0.12, scale: 1.6 }));
const evening = cloth + whole(radial(['#ffb45a@0@.22', '#ffb45a@1@0'], 0.5, 0.16, 0.45));
const scenery = `<g opacity=".34">${mountains(360, 420, 980, 260, 12, { colours: ['#6a2a1c', '#7a3a20'], mist: '#3a1410' })}</g>`
  + `<g opacity=".3">${cloud(120, 330, { scale: 1.3, colour: '#c9814a' })}${cloud(610, 380, { scale: 1.4, colour: '#c9814a', mirrored: true })}</g>`;

/** Behind the roster. */
export const singles: Picture[] = cuts(
  ['hero/wj_pic_bb.jpg', 'hero/wj_pic_bb_shang.jpg', 'hero/wj_pic_bb_xia.jpg'], evening + scenery, evening,
);
