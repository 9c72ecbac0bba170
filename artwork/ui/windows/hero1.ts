/*
 * Draws small pictures and titles for the hero windows, and the stage on which a hero stands. The
 * stage is built once as a whole scene and used twice: shrunk as a backdrop, and cropped and
 * tinted as a night view. A change to the stage therefore shows in both.
 */
import { mountains } from '../../scene/mountains';
import { pine } from '../../scene/plants';
import { cloud, sun } from '../../scene/sky';
import { centred, COLOUR, fixed, lettered, linear, type Picture, place, radial, seal, title } from '../drawing';

/** Where a silk bag is to hang, and what takes one off. */
const silkPlace = centred(
  'place_silk',
  100,
  100,
  `<circle r="44" fill="${linear(['#4a2218', '#24100c'])}" fill-opacity=".86" stroke="#1a0c08" stroke-width="3.4"/>` +
    `<circle r="40" fill="none" stroke="${COLOUR.gold}" stroke-width="2.2"/>` +
    `<circle r="32" fill="none" stroke="${COLOUR.gold}" stroke-width="1.6" stroke-dasharray="7 6" opacity=".6"/>`,
);

export const sheet: Picture[] = [
  silkPlace,
  centred('btn_take_off', 34, 34, seal(0, 0, 30, '卸', linear(['#d8584a', '#a02a20', '#5a120e']))),
  title('wj_art_tpcg', '突破成功'),
  title('wj_art_sxcg', '升星成功'),
  title('wj_art_bqds', '宝器大师'),
  lettered('wj_art_sbkq', '神兵开启', COLOUR.cinnabar, COLOUR.goldLight),
];

/** Where one hero stands: a stage of cedar before silk in the evening light. Callers show it at 1.25 of its size. */
const STAGE = { width: 720, height: 1600 };
/**
 * The file is 576 by 1280, and 1.25 times that gives back 720 by 1600.
 */
const SHRUNK = 0.8;
/** The boards begin here, at the heroes' feet. */
const FLOOR = 776;

function stage(): string {
  const { width, height } = STAGE;
  const whole = (fill: string) => `<rect width="${width}" height="${height}" fill="${fill}"/>`;
  // Nine seams that spread towards the viewer, from 64 apart at the far edge to 190 apart at the
  // bottom. The middle one, i = 4, falls straight at 360; the first runs from 104 to -400, past
  // the picture's side.
  const boards = Array.from({ length: 9 }, (_, i) => {
    const from = 360 + (i - 4) * 64;
    const to = 360 + (i - 4) * 190;
    return `M${from},${FLOOR}L${to},${height}`;
  }).join('');
  // Painted from back to front. The floor comes after the sun, hills and pines and covers what
  // reaches below it, and the dark rim comes last so that it dims everything beneath.
  return (
    whole(linear(['#f7e6b4', '#f3d690@.2', '#e2ae62@.5', '#8a4a26@1'])) +
    sun(360, 470, 210, '#e2603c') +
    `<g opacity=".75">${mountains(360, FLOOR - 6, 980, 250, 21, { colours: ['#5a96a0', '#6aa48c', '#4a8696'], count: 9, mist: '#f0cf8c' })}</g>` +
    cloud(120, 640, { scale: 1.3 }) +
    cloud(610, 600, { scale: 1.3, mirrored: true }) +
    pine(40, FLOOR, 3, { scale: 1.5 }) +
    pine(690, FLOOR, 5, { scale: 1.4 }) +
    `<rect y="${FLOOR}" width="${width}" height="${height - FLOOR}" fill="${linear(['#b4763a', '#7a4420@.3', '#3a1a10'])}"/>` +
    `<path d="${boards}" stroke="#4a2412" stroke-width="2.4" fill="none" opacity=".55"/>` +
    `<rect y="${FLOOR}" width="${width}" height="10" fill="${linear(['#ffe2a0', '#a5662a'])}"/>` +
    `<ellipse cx="360" cy="${FLOOR + 44}" rx="250" ry="34" fill="${radial(['#ffe9b0@0@.7', '#ffe9b0@1@0'])}"/>` +
    whole(radial(['#2a120e@.55@0', '#2a120e@1@.45'], 0.5, 0.4, 0.8))
  );
}

/** The middle of that stage by night, for a hero who has just grown: its own light is the brightest. */
function moment(): string {
  // MOMENT is declared further down, which works because this function first runs in singles,
  // after that line. Calling it earlier would throw.
  const { width, height, left, top } = MOMENT;
  const ground = (look: string) => `<path d="M0,0H${width}V${height}H0Z" ${look}/>`;
  // The stage is shifted so that its point 56,494 meets the corner. The violet layer multiplies
  // and darkens what is there; the golden light has to follow it, or it would be darkened too.
  return (
    place(-left, -top, stage()) +
    ground(`fill="${linear(['#4a2a6e', '#a8505a@.55', '#8a4a3a'])}" style="mix-blend-mode:multiply"`) +
    ground(`fill="${radial(['#ffc45a@0@.5', '#ffb84a@1@0'], 0.5, 0.48, 0.5)}"`) +
    ground(`fill="none" stroke="${COLOUR.gold}" stroke-width="8"`)
  );
}
/**
 * A window onto the stage: 56 is left over on each side of 608, and from 494 to 844 it takes in
 * the floor's edge at 776.
 */
const MOMENT = { width: 608, height: 350, left: 56, top: 494 };

export const singles: Picture[] = [
  fixed('hero/wj_pic_bj01.png', STAGE.width * SHRUNK, STAGE.height * SHRUNK, place(0, 0, stage(), { scale: SHRUNK })),
  fixed('hero/wj_bg_sx.jpg', MOMENT.width, MOMENT.height, moment()),
];
