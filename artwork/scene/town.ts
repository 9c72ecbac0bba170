/*
 * Draws the houses with their name plates, the panorama and some loose pictures, and lists the
 * jobs that turn them into files. Places and sizes of houses and strips come from the town layout,
 * so a change there reaches the pictures too. The houses are composed and sorted into sheets when
 * the module loads, but drawing to pixels waits until a job's make is called.
 */
import {
  DRAWN_HEIGHT,
  GROUND,
  HOUSE_SHEETS,
  PANORAMA,
  PANORAMA_PICTURES,
  platePlace,
  TOWN_SLOTS,
  type TownSlot,
} from '../../src/features/mainscreen/city/townLayout';
import { BOXES } from '../icons/motifs/boxes';
import { TREASURES } from '../icons/motifs/treasures';
import { bead, cord, gold, line } from '../icons/strokes';
import type { Files, Jobs } from '../job';
import { COLOUR } from '../kit/colours';
import { draw, encodeFlat, encodeWebp, part } from '../kit/render';
import { type Picture, sheet } from '../kit/sheet';
import { linear, piece, place, radial, text } from '../kit/svg';
import { FILL, namePlate } from '../ui/shapes';
import { BUILDINGS } from './buildings';
import { MEDAL, medal, medals } from './medals';
import { panorama } from './panorama';

/** Pixels to a design unit: what a common phone shows. */
const SHARPNESS = 1.5;

/** A building with its name plate. */
export function building(slot: TownSlot): Picture {
  const { width, height, name } = slot;
  const plate = platePlace(slot);
  return {
    name: `building_${slot.slot}`,
    width,
    height,
    body: place(width / 2, height - GROUND, BUILDINGS[slot.slot]()) + (name && namePlate(plate.x, plate.y - 20, name)),
  };
}

/** All buildings in their places: how the town will look. */
export const buildings = () => TOWN_SLOTS.map((slot) => place(slot.x, slot.y, building(slot).body)).join('');

/**
 * Drawn around its own middle, then moved to (22, 24), the middle of 44 x 48. The shackle comes
 * first so that the body, which starts at -5, covers its ends at -4.
 */
const lock = (): Picture => ({
  name: 'building_lock',
  width: 44,
  height: 48,
  body: place(
    22,
    24,
    cord('M-11,-4V-10C-11,-22 11,-22 11,-10V-4', '#c9d2d4', 4.6) +
      gold('M-18,-5H18V18H-18Z', { rim: 2.8 }) +
      bead(0, 4, 3.6, COLOUR.ink, 0) +
      line('M0,4V11', COLOUR.ink, 3.4),
  ),
});

/** A gold rule with a knot of light in its middle. */
const rule = { width: 520, height: 24 };
/**
 * Each bar is a point at its outer end and 2.8 thick at its inner one. The shape mirrors around x
 * = 260, so 228 and 292 have to move together.
 */
const drawRule = () =>
  `<path d="M0,12L236,10.6V13.4ZM520,12L284,10.6V13.4Z" fill="${COLOUR.gold}"/>` +
  [228, 292].map((x) => `<path d="M${x - 6},12l6,-6l6,6l-6,6Z" fill="${COLOUR.gold}"/>`).join('') +
  piece('M248,12L260,1L272,12L260,23Z', { fill: FILL.cinnabar, inlineWidth: 1.6, rim: 2 });

/** The heading of the daily gift for players who start from the store. */
const giftTitle = { width: 460, height: 130 };
const drawGiftTitle = () =>
  `<ellipse cx="230" cy="68" rx="226" ry="58" ` +
  `fill="${radial(['#fff0b0@0@.8', '#ffc95a@.5@.4', '#ffb03a@1@0'])}"/>` +
  place(56, 66, BOXES.gift(3), { scale: 0.9 }) +
  place(404, 76, TREASURES.ingot(2), { scale: 0.85 }) +
  text(232, 92, '启程有礼', {
    face: 'brush',
    size: 74,
    anchor: 'middle',
    colour: linear(['#fffbe2', '#ffe08e@.45', '#eaa63c']),
    outline: '#7a1a10',
    outlineWidth: 12,
  });

/**
 * Wraps one picture as a job: the path is both the job's name and the key of the one file in its
 * result.
 */
const single = (path: string, make: () => Promise<Uint8Array>) => ({
  name: path,
  make: async () => new Map([[path, await make()]]),
});

/** The land is drawn once and cut: narrow pieces drawn alone would differ at their seams. */
async function landStrips(): Promise<Files> {
  const land = await draw(panorama(), PANORAMA.width, DRAWN_HEIGHT, SHARPNESS);
  const strips = PANORAMA_PICTURES.map(async ({ name, x, width }) => {
    // Strips are laid out in design units but cut in pixels: one at x = 200 starts at pixel 300.
    const strip = part(land, x * SHARPNESS, width * SHARPNESS);
    return [`assets/ui/city/${name}.webp`, await encodeWebp(strip, { quality: 70 })] as const;
  });
  return new Map(await Promise.all(strips));
}

/** Neighbours share a sheet: those that nobody sees leave the graphics card. */
const SHEET_WIDTH = PANORAMA.width / HOUSE_SHEETS.length;
/**
 * The middle of a house decides, so one that crosses a border still lands in a single sheet. With
 * sheets 500 wide, a house at 450 with a width of 120 has its middle at 510 and goes to index 1. A
 * middle outside the panorama would match no sheet, and the house would be left out without an
 * error.
 */
const houses = HOUSE_SHEETS.map((name, i) => ({
  name,
  pictures: TOWN_SLOTS.filter(({ x, width }) => Math.floor((x + width / 2) / SHEET_WIDTH) === i).map(building),
}));

export const jobs: Jobs = () => [
  { name: 'panorama', make: landStrips },
  ...[...houses, { name: 'city', pictures: [...medals(), lock()] }].map(({ name, pictures }) => ({
    name: `assets/ui/city/${name}`,
    make: () => sheet(`assets/ui/city/${name}`, pictures, { resolution: SHARPNESS, format: 'flat' }),
  })),
  single('assets/ui/city/sys_bg_line05.png', async () => encodeFlat(await draw(drawRule(), rule.width, rule.height))),
  single('assets/ui/city/xh_artf_wqstq.png', async () =>
    encodeFlat(await draw(drawGiftTitle(), giftTitle.width, giftTitle.height)),
  ),
  single('assets/icon/union/qv200260011.png', async () =>
    encodeFlat(await draw(medal(BOXES.gift(3, '#2f8a76'), '启程有礼'), MEDAL.width, MEDAL.height)),
  ),
];
