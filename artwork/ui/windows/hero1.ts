import { mountains } from '../../scene/mountains';
import { pine } from '../../scene/plants';
import { cloud, sun } from '../../scene/sky';
import { COLOUR, fixed, linear, paper, pattern, type Picture, piece, place, radial, title } from '../drawing';

export const sheet: Picture[] = [title('wj_art_tpcg', '突破成功'), title('wj_art_sxcg', '升星成功')];

/** Where one hero stands: a stage of cedar before silk in the evening light. Callers show it at 1.25 of its size. */
const STAGE = { width: 720, height: 1600 };
const SHRUNK = 0.8;
/** The boards begin here, at the heroes' feet. */
const FLOOR = 776;

function stage(): string {
  const { width, height } = STAGE;
  const whole = (fill: string) => `<rect width="${width}" height="${height}" fill="${fill}"/>`;
  const boards = Array.from({ length: 9 }, (_, i) => {
    const from = 360 + (i - 4) * 64;
    const to = 360 + (i - 4) * 190;
    return `M${from},${FLOOR}L${to},${height}`;
  }).join('');
  return whole(linear(['#f7e6b4', '#f3d690@.2', '#e2ae62@.5', '#8a4a26@1']))
    + sun(360, 470, 210, '#e2603c')
    + `<g opacity=".75">${mountains(360, FLOOR - 6, 980, 250, 21, { colours: ['#5a96a0', '#6aa48c', '#4a8696'], count: 9, mist: '#f0cf8c' })}</g>`
    + cloud(120, 640, { scale: 1.3 }) + cloud(610, 600, { scale: 1.3, mirrored: true })
    + pine(40, FLOOR, 3, { scale: 1.5 }) + pine(690, FLOOR, 5, { scale: 1.4 })
    + `<rect y="${FLOOR}" width="${width}" height="${height - FLOOR}" fill="${linear(['#b4763a', '#7a4420@.3', '#3a1a10'])}"/>`
    + `<path d="${boards}" stroke="#4a2412" stroke-width="2.4" fill="none" opacity=".55"/>`
    + `<rect y="${FLOOR}" width="${width}" height="10" fill="${linear(['#ffe2a0', '#a5662a'])}"/>`
    + `<ellipse cx="360" cy="${FLOOR + 44}" rx="250" ry="34" fill="${radial(['#ffe9b0@0@.7', '#ffe9b0@1@0'])}"/>`
    + whole(radial(['#2a120e@.55@0', '#2a120e@1@.45'], 0.5, 0.4, 0.8));
}

/** The sheet on which a hero's growth is written. */
function scroll(): string {
  return `<rect width="${SHEET.width}" height="${SHEET.height}" fill="#1a0c08"/>`
    + paper(0, 0, SHEET.width, SHEET.height)
    + `<rect x="16" y="16" width="${SHEET.width - 32}" height="${SHEET.height - 32}" fill="${pattern('cloud', { colour: COLOUR.goldDeep, width: 1.1, opacity: 0.14, scale: 1.3 })}"/>`
    + place(0, 0, piece(`M40,268H${SHEET.width - 40}`, { fill: 'none', inline: COLOUR.gold, inlineWidth: 1.4, rim: 0 }));
}
const SHEET = { width: 680, height: 860 };

export const singles: Picture[] = [
  fixed('hero/wj_pic_bj01.png', STAGE.width * SHRUNK, STAGE.height * SHRUNK, place(0, 0, stage(), { scale: SHRUNK })),
  fixed('hero/wj_bg_sx.jpg', SHEET.width, SHEET.height, scroll()),
];
