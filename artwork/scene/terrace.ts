/*
 * Draws one terrace in two lights, by day and by night. scene() holds the whole composition, and
 * an Hour supplies what differs: sky, rocks, light and roof tiles. The sky decides about the stars
 * as well.
 */
import { KINGDOM } from '../kit/colours';
import { linear } from '../kit/svg';
import { banner, glow, hall, lantern, platform, roof, TILES } from './architecture';
import { stars } from './modes';
import { mountains } from './mountains';
import { cloud } from './sky';

/** The terrace of honour: whoever leads a ranking stands on its platform, at the left. */
export const TERRACE = { width: 632, height: 344 };
const STAND = { x: 160, y: 300 };

/**
 * sky needs at least three stops, the third beginning with a colour of six digits, because scene()
 * cuts the mist from it: '#f6dfa0@.8' gives '#f6dfa0'.
 */
interface Hour {
  sky: string[];
  rocks: [string, string];
  light: string;
  tiles: string;
}

const DAY: Hour = {
  sky: ['#3f8a9a', '#9cc4a8@.45', '#f6dfa0@.8'],
  rocks: ['#2a6a8a', '#3f9078'],
  light: '#fff2c0',
  tiles: TILES.teal,
};
const NIGHT: Hour = {
  sky: ['#1c2148', '#4a3f78@.5', '#b3694f@.85'],
  rocks: ['#2c3460', '#3f4476'],
  light: '#ffd98a',
  tiles: TILES.night,
};

/**
 * Stars depend on the sky being the very array in NIGHT; a copy with equal colours would get none.
 * Moving STAND.x shifts glow and platform but not the banners, whose places are fixed.
 */
function scene({ sky, rocks, light, tiles }: Hour): string {
  const { width, height } = TERRACE;
  const { x, y } = STAND;
  return (
    `<rect width="${width}" height="${height}" fill="${linear(sky)}"/>` +
    (sky === NIGHT.sky ? stars(height, 7) : '') +
    glow(x, 150, 190, 0.85, light) +
    mountains(400, 270, 620, 150, 12, { colours: rocks, count: 7, mist: sky[2].slice(0, 7) }) +
    cloud(330, 70, { scale: 0.8, opacity: 0.8 }) +
    cloud(560, 40, { scale: 0.7, opacity: 0.7, mirrored: true }) +
    hall(500, 286, 190, 48, { bays: 5, door: false }) +
    roof(500, 240, 250, 46, tiles) +
    `<rect y="284" width="${width}" height="60" fill="${linear(['#d9c49a', '#a98a5c'])}"/>` +
    banner(28, y, 140, KINGDOM.shu.base, '', 1.7) +
    banner(268, y, 140, KINGDOM.wu.base, '', 1.7) +
    platform(x, y - 2, 290, 30, { steps: false }) +
    platform(width / 2, y + 16, width + 20, 30, { steps: false }) +
    lantern(420, 214, 0.9) +
    lantern(580, 214, 0.9)
  );
}

export const terrace = (): string => scene(DAY);
export const terraceAtNight = (): string => scene(NIGHT);
