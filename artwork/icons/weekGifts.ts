import { place, radial } from '../kit/svg';
import { openChest } from '../ui/common/chests';
import { MOTIFS } from './motifs';

/** As large as the window, in their own light: what the days of a player's first week bring. Heroes come in person. */
const SIZE = 420;
const ingots = [
  [-17, -14, 0.34],
  [17, -14, 0.34],
  [0, -20, 0.42],
].map(([x, y, scale]) => place(x, y, MOTIFS.ingot(), { scale }));
const GIFTS: Readonly<Record<number, string>> = {
  1: openChest(6, '#b32a1e', ingots.join('')),
  4: MOTIFS.twinSwords(6),
  5: MOTIFS.breastplate(5, '#3a4a5a'),
  6: MOTIFS.map(5),
  7: MOTIFS.tigerTally(5),
};

const light = `<circle cx="${SIZE / 2}" cy="${SIZE / 2}" r="${SIZE / 2}" fill="${radial(['#fff6c8@0@.95', '#ffd070@.45@.5', '#ffb040@1@0'])}"/>`;

export const weekGifts = Object.entries(GIFTS).map(([day, drawing]) => ({
  path: `qr_art_${day}`,
  width: SIZE,
  height: SIZE,
  drawing: () => light + place(SIZE / 2, SIZE / 2, drawing, { scale: 3.2 }),
}));
