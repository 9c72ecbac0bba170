import { linear, place } from '../kit/svg';
import { glow, hall, lantern, platform } from './architecture';
import { depths } from './cavern';
import { mountains } from './mountains';
import { path } from './path';
import { pine, plum } from './plants';
import { cloud, sun } from './sky';
import { stars } from './modes';

/** Where festivals show what can be drawn: as high as the tallest phones need it. The floor lies above the lower edge. */
export const FESTIVAL_HALL = { width: 676, height: 880, floor: 804 };
const { width: WIDTH, height: HEIGHT, floor: FLOOR } = FESTIVAL_HALL;
const MIDDLE = WIDTH / 2;

const fill = (colours: string[]) => `<rect width="${WIDTH}" height="${HEIGHT}" fill="${linear(colours)}"/>`;

/** Whoever stands there has light behind him and ground below. */
const stage = (colour: string) => glow(MIDDLE, FLOOR - 220, 300, 0.85, colour) + platform(MIDDLE, FLOOR - 6, 560, 46, { steps: false });

/** Wine under peach blossoms, on a spring evening. */
export const peachGarden = (): string =>
  fill(['#3a1f52', '#8a3f6a@.34', '#e88a6a@.68', '#fbd08a@.86', '#7a4a3a'])
  + sun(170, 470, 54, '#ff9a6a')
  + mountains(MIDDLE, 760, 860, 250, 12, { colours: ['#6a3a66', '#8a4f6a'], mist: '#f8c08a' })
  + cloud(90, 560, { scale: 1.2, colour: '#f8c8a8' }) + cloud(590, 500, { scale: 1.3, colour: '#f8c8a8', mirrored: true })
  + stage('#ffe6b0')
  + plum(54, FLOOR + 20, 3, { scale: 2.3, colour: '#f7a0b0' }) + plum(626, FLOOR + 20, 8, { scale: 2.5, colour: '#f7a0b0' })
  + [[150, 330, 1.3], [530, 360, 1.3]].map(([x, y, scale]) => lantern(x, y, scale)).join('');

/** Full moon over the roofs: famous guests are expected. */
export const moonTerrace = (): string =>
  fill(['#0c1a3a', '#1f3f70@.4', '#4a7a9a@.72', '#c8b88a@.9', '#3a3a4a'])
  + stars(HEIGHT, 8)
  + sun(MIDDLE, 430, 128, '#fff0c0')
  + mountains(MIDDLE, 770, 860, 190, 27, { colours: ['#1f3a5a', '#2f5470'], mist: '#8fb0b8' })
  + cloud(110, 520, { scale: 1.3, colour: '#9fb8c8' }) + cloud(580, 470, { scale: 1.2, colour: '#9fb8c8', mirrored: true })
  + hall(84, FLOOR - 4, 190, 170, { colour: '#2a4a6a', bays: 3, light: '#ffd98a' }) + hall(592, FLOOR - 4, 190, 170, { colour: '#2a4a6a', bays: 3, light: '#ffd98a' })
  + stage('#fff0c8')
  + [[60, 300, 1.5], [170, 250, 1.2], [506, 250, 1.2], [616, 300, 1.5]].map(([x, y, scale]) => lantern(x, y, scale)).join('')
  + pine(20, FLOOR + 30, 5, { scale: 1.5 }) + pine(660, FLOOR + 30, 9, { scale: 1.5 });

const column = (x: number, width: number) =>
  path`<rect x="${x - width / 2}" width="${width}" height="${HEIGHT}" fill="${linear(['#4a100c', '#a3301f@.4', '#6a1a12@.8', '#3a0c08'], 0, 0, 1, 0)}" stroke="#1a0805" stroke-width="3"/>`
  + [90, 420, 700].map((y) => path`<rect x="${x - width / 2}" y="${y}" width="${width}" height="16" fill="#e3b15a" stroke="#1a0805" stroke-width="2.4"/>`).join('');

/** The inner room where the emperors of the Han kept what nobody should read. */
export const hanVault = (): string =>
  fill(['#1c0c0c', '#4a1a14@.35', '#8a4a22@.7', '#4a2414'])
  + glow(MIDDLE, FLOOR - 200, 380, 0.9, '#ffc860')
  + [[196, 34], [480, 34], [120, 52], [556, 52], [24, 74], [652, 74]].map(([x, width]) => column(x, width)).join('')
  + [[250, 300, 1.2], [426, 300, 1.2]].map(([x, y, scale]) => lantern(x, y, scale)).join('')
  + platform(MIDDLE, FLOOR - 6, 430, 50, { steps: false });

/** One ledge in the cavern, and what hovers over it. */
const CAVERN_EDGE = 160;
export const artifactCavern = (): string =>
  place(MIDDLE - 360, FLOOR - 900 - CAVERN_EDGE, depths([{ x: 360, y: 892 }]));
