/*
 * Draws a night scene of a besieged wall, and separately the parapet from which it is seen. The
 * scene is painted from the sky forwards: mountains, clouds, the glow, the wall with its towers
 * and gate, then fires and banners on the field. Buildings take their heights from the foot of the
 * wall, so changing that one number moves them together, while the sky, fires and front banners
 * have fixed places.
 */
import { randomFrom } from '../kit/random';
import { linear, pattern, piece, radial, text } from '../kit/svg';
import { archedGate, banner, glow, hall, lantern, rampart, roof, TILES } from './architecture';
import { flames } from './modes';
import { mountains } from './mountains';
import { path } from './path';
import { cloud, sun } from './sky';

/** 荆州 at night, as those see it who hold it: as high as the tallest phones. */
const [WIDTH, HEIGHT] = [720, 1600];
/** The foot of the wall. */
const FOOT = 872;

/**
 * x, y and scale of each fire. The y values lie below the foot of the wall at 872, which puts the
 * fires in front of it.
 */
const FIRES = [
  [70, 926, 1.1],
  [196, 906, 0.8],
  [330, 936, 1],
  [452, 908, 0.85],
  [566, 938, 1.15],
  [668, 912, 0.95],
] as const;

function sky(): string {
  const random = randomFrom(19);
  const dots = Array.from(
    { length: 80 },
    () =>
      path`<circle cx="${random() * WIDTH}" cy="${random() * 700}" r="${0.8 + random() * 1.5}" fill="#fff4c8" opacity="${0.4 + random() * 0.6}"/>`,
  );
  return (
    `<rect width="${WIDTH}" height="${HEIGHT}" fill="${linear(['#0c1630', '#20325a@.3', '#6a3a4a@.52', '#c8602c@.6', '#5a2418@.7', '#24100c'])}"/>` +
    dots.join('') +
    `<circle cx="590" cy="300" r="130" fill="${radial(['#fff2c4@0@.3', '#fff2c4@1@0'])}"/>` +
    sun(600, 300, 42, '#ffe9a8')
  );
}

/**
 * The foot stays 2 below the top of the 130 high rampart whatever the scale; only the parts above
 * it grow. The roof starts 4 * scale below the top of the hall, so no gap shows.
 */
const tower = (x: number, scale: number) =>
  hall(x, FOOT - 128, 92 * scale, 42 * scale, { bays: 3, door: false }) +
  roof(x, FOOT - 128 - 38 * scale, 140 * scale, 40 * scale, TILES.night);

export const cityWall = (): string =>
  sky() +
  mountains(360, 800, 980, 200, 27, { colours: ['#1f3050', '#2a3a5c'], mist: '#7a4450' }) +
  cloud(110, 560, { scale: 1.2, colour: '#4a4a68' }) +
  cloud(640, 610, { scale: 1.3, colour: '#5a4a62', mirrored: true }) +
  glow(360, 780, 330, 0.5, '#ff9a4a') +
  rampart(360, FOOT, 760, 130) +
  tower(84, 0.95) +
  tower(636, 0.95) +
  hall(360, FOOT - 128, 210, 52, { bays: 5, door: false }) +
  roof(360, FOOT - 176, 290, 52, TILES.night) +
  hall(360, FOOT - 222, 130, 38, { bays: 3, door: false }) +
  roof(360, FOOT - 254, 190, 40, TILES.night) +
  archedGate(360, FOOT, 96, 92) +
  piece(path`M316,${FOOT - 118}h88v28h-88Z`, { fill: linear(['#4a2119', '#1c0c09']), inlineWidth: 1.4, rim: 2 }) +
  text(360, FOOT - 97, '荆州', { face: 'brush', size: 24, anchor: 'middle', colour: '#ffe08e', letterSpacing: 4 }) +
  [172, 226, 494, 548].map((x) => banner(x, FOOT - 126, 78, '#2f8a4e', '汉', 1)).join('') +
  lantern(292, FOOT - 100, 1) +
  lantern(428, FOOT - 100, 1) +
  FIRES.map(([x, y, scale]) => glow(x, y - 20, 90 * scale, 0.6, '#ffb040') + flames(x, y, scale)).join('') +
  [24, 132, 262, 392, 512, 700].map((x, i) => banner(x, 960 + (i % 2) * 16, 74, i % 2 ? '#3a1a52' : '#5a1a24', '', 1.1)).join('');

/** What stands between them and the night: battlements, and the floor behind them. */
export const PARAPET = { width: 720, height: 520 };

export function parapet(): string {
  const { width, height } = PARAPET;
  // Blocks of 100 every 160 leave gaps of 60. They reach down to 70, and the beam that starts at
  // 64 is painted over their lower edge.
  const merlons = [-30, 130, 290, 450, 610].map((x) => path`M${x},70V16h100V70Z`).join('');
  // The second course starts 26 further right, half of a 52 long dash, so that its joints do not
  // line up with those above.
  const courses = [92, 116].map((y, i) => path`M0,${y}H${width}`.replace('M0', `M${i * 26}`)).join('');
  return (
    piece(merlons, { fill: linear(['#a8977c', '#6a5a4a']), inlineWidth: 1.4, inline: '#e8d9b4', rim: 3 }) +
    piece(path`M-10,64H730V140H-10Z`, { fill: linear(['#a08e74', '#5a4a3e']), inlineWidth: 1.4, inline: '#e8d9b4', rim: 3 }) +
    `<path d="${courses}" stroke="#453830" stroke-width="2" opacity=".6" stroke-dasharray="52 4"/>` +
    path`<rect y="140" width="${width}" height="${height - 140}" fill="${linear(['#3a2a22', '#241610@.4', '#170d0a'])}"/>` +
    path`<rect y="140" width="${width}" height="${height - 140}" fill="${pattern('coin', { colour: '#b98a5a', opacity: 0.16, scale: 2 })}"/>` +
    lantern(50, 40, 1.7) +
    lantern(670, 40, 1.7)
  );
}
