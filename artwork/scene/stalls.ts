import { linear, place } from '../kit/svg';
import { MOTIFS } from '../icons/motifs';
import { banner, glow, lantern } from './architecture';
import { bazaar } from './bazaar';
import { hero, MODES } from './modes';
import { mountains } from './mountains';
import { sun } from './sky';
import { road } from './week';

/** What hangs above the stalls of the market: a strip of the land that each page is about. */
export const STRIP = { width: 676, height: 156 };

/** Light letters stand at its left end. */
const shade = `<rect width="${STRIP.width}" height="${STRIP.height}" fill="${linear(['#140806@0@.78', '#140806@.4@.4', '#140806@.7@0'], 0, 0, 1, 0)}"/>`;

/** As wide as the strip, cut from a drawing of this width. */
const strip = (drawing: string, width: number, from = 0): string => {
  const scale = STRIP.width / width;
  return place(0, -from * scale, drawing, { scale }) + shade;
};

/** Riders overtake their own dust. */
const charge = () =>
  `<rect width="720" height="170" fill="${linear(['#7a2a1c', '#e08a3c@.6', '#f6c878'])}"/>` +
  sun(430, 62, 30, '#f0603c') +
  mountains(380, 150, 760, 90, 17, { colours: ['#8a3a24', '#a34a2c'], mist: '#f0b070' }) +
  [300, 350, 560, 610].map((x, i) => banner(x, 160, 66, i % 2 ? '#b3261e' : '#2f62a8', '', 1.1)).join('') +
  glow(440, 130, 120, 0.5, '#ffe0a0') +
  hero('马超', 396, 216, 0.5) +
  hero('张辽', 486, 210, 0.5);

/** The wooden ox has brought the harvest. */
const harvest = () =>
  `<rect width="720" height="170" fill="${linear(['#2f5a4a', '#a8a85a@.6', '#f0d28a'])}"/>` +
  mountains(380, 160, 760, 100, 23, { colours: ['#4a7a52', '#5f8a58'], mist: '#e0cc88' }) +
  [330, 420, 510].map((x, i) => place(x, 108 + (i % 2) * 10, MOTIFS.grain(3), { scale: 0.9 })).join('') +
  lantern(290, 24, 1.1) +
  lantern(560, 24, 1.1);

export const STALLS: Readonly<Record<string, () => string>> = {
  'desenoActivity/xh_pic_qthf.jpg': () => strip(bazaar(), 720, 96),
  'desenoActivity/xh_bg_szkr.png': () => strip(charge(), 720),
  'desenoActivity/xh_bg_yltx.png': () => strip(road(), 720, 500),
  'desenoActivity/xh_bg_cbzz.png': () => strip(MODES.ll_bg_hs.scene(), 688, 20),
  'desenoActivity/dh_bg_gjtx.png': () => strip(MODES.ra_bg_dh.scene(), 688, 130),
  'swingGift/xh_pic_mnlm.jpg': () => strip(harvest(), 720),
};

/** What packs for new stars and levels look like: heroes in gold light, and a road with its milestones. Tall phones show all. */
export const PACK = { width: 676, height: 640 };
const starlight = (colours: string[], dye: string, [left, right]: readonly [string, string], size: number) =>
  `<rect width="${PACK.width}" height="${PACK.height}" fill="${linear(colours)}"/>` +
  glow(PACK.width / 2, 200, 330, 0.95, dye) +
  mountains(PACK.width / 2, 540, 760, 130, 9, { colours: [colours[0], colours[1].split('@')[0]], mist: colours[2] }) +
  hero(left, 160, 470, size) +
  hero(right, 504, 470, size, true);

const milestones = () =>
  place(0, -270, road()) +
  [80, 210, 466, 596].map((x, i) => place(x, 420, MOTIFS.tablet(2 + i, '#8a5a30', '里'), { scale: 0.6 + i * 0.08 })).join('');

export const MILESTONES: Readonly<Record<string, () => string>> = {
  'limitedTimeGift/xl_bg_libao.jpg': milestones,
  'limitedTimeGift/xl_bg_libao2.jpg': () => starlight(['#2a1240', '#7a3a8a@.6', '#c87a5a'], '#ffe08a', ['诸葛亮', '周瑜'], 1.26),
  'limitedTimeGift/xl_bg_libao3.jpg': () => starlight(['#4a1008', '#b3401c@.6', '#f0b04a'], '#fff0a8', ['关羽', '吕布'], 1.04),
};
