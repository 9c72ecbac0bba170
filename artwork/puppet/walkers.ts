import type { ClipData, ClipFile } from '../../src/engine/formats/clip';
import { HEROES } from '../../sandbox/world/heroes';
import type { Files, Job, Jobs } from '../job';
import type { Kingdom } from '../kit/colours';
import { draw, encodeFlat, part, type Bitmap } from '../kit/render';
import { pack } from '../kit/sheet';
import { place } from '../kit/svg';
import { stills } from './figure';
import type { Look } from './look';
import { die, lyingWeapon, run, stand } from './motion/being';
import { mannerOf, STRIKE } from './motion/fighting';
import type { Motion } from './motion/motion';
import { STANCE } from './motion/stances';
import { OUTFIT } from './outfits';
import { lookOf } from './wardrobe';

/** The small figures that walk the idle map, seen from the front and from behind: frame clips, drawn from the puppets. */

/** Units on the map for each unit that puppets are drawn in: a man of middle height is 84 tall. */
const HERO_SCALE = 0.26;
const SOLDIER_SCALE = 0.2;
const RESOLUTION = 1.2;

/** A picture's room around the feet, in the puppet's units. */
const ROOM = { left: -340, top: -470, width: 720, height: 580 };

interface Act {
  motion(look: Look): Motion;
  /** The moments that are drawn, as shares of the motion, and the order in which they are shown. */
  moments: number[];
  order: number[];
  frameRate: number;
}

const ACTS: Record<string, Act> = {
  stand: { motion: ({ stance }) => stand(STANCE[stance], 2400), moments: [0, 0.12, 0.24], order: [0, 1, 2, 1], frameRate: 3.4 },
  move: {
    motion: ({ stance }) => run(STANCE[stance]),
    moments: [0, 1 / 6, 2 / 6, 3 / 6, 4 / 6, 5 / 6],
    order: [0, 1, 2, 3, 4, 5],
    frameRate: 12,
  },
  attack: {
    motion: ({ weapon }) => STRIKE[mannerOf(weapon)],
    moments: [0.2, 0.37, 0.52, 0.64, 0.82],
    order: [0, 1, 2, 3, 4],
    frameRate: 8,
  },
  dead: { motion: ({ weapon }) => die(lyingWeapon(weapon)), moments: [0.16, 0.5, 1], order: [0, 1, 2, 2], frameRate: 7 },
};

async function clips(path: string, look: Look, scale: number, isFromBehind: boolean): Promise<Files> {
  const courses = Object.entries(ACTS).map(([name, act]) => ({ name, act, course: act.motion(look) }));
  const drawings = courses.flatMap(({ name, act, course }) =>
    stills(look, course, act.moments, isFromBehind).map((drawing, i) => ({ name: name + i, drawing })),
  );
  const bitmaps = await cells(
    drawings.map(({ drawing }) => drawing),
    scale,
  );
  const { texture, frames } = pack(
    drawings.map(({ name }, i) => ({ name, bitmap: bitmaps[i] })),
    path,
  );
  // Without their transparent edges the pictures are as large as the figure: its life bar hangs above it.
  const corner = (picture: string) => {
    const { offX = 0, offY = 0 } = frames[picture];
    return { picture, x: round(ROOM.left * scale + offX / RESOLUTION), y: round(ROOM.top * scale + offY / RESOLUTION) };
  };
  const clipOf = (name: string, { moments, order, frameRate }: Act, { blows, duration }: Motion): ClipData => ({
    frameRate,
    frames: order.map((i) => corner(name + i)),
    labels: [{ name: 'action', first: 1, last: order.length }],
    ...(blows && { events: [{ name: '@normal', frame: moments.findIndex((moment) => moment * duration >= blows[0]) + 1 }] }),
  });
  const file: ClipFile = {
    resolution: RESOLUTION,
    clips: Object.fromEntries(courses.map(({ name, act, course }) => [name, clipOf(name, act, course)])),
    pictures: Object.fromEntries(Object.entries(frames).map(([name, { x, y, w, h }]) => [name, { x, y, w, h }])),
  };
  return new Map<string, Uint8Array | string>([
    [`assets/model/${path}.json`, JSON.stringify(file)],
    [`assets/model/${path}.png`, await encodeFlat(texture, { quality: 80 })],
  ]);
}

const round = (value: number) => Math.round(value * 10) / 10;

/** Draws all frames in one go and cuts them apart. */
async function cells(drawings: string[], scale: number): Promise<Bitmap[]> {
  const width = Math.ceil(ROOM.width * scale * RESOLUTION);
  const height = Math.ceil(ROOM.height * scale * RESOLUTION);
  const all = await draw(
    drawings
      .map((drawing, i) => place((i * width) / RESOLUTION - ROOM.left * scale, -ROOM.top * scale, drawing, { scale }))
      .join(''),
    (drawings.length * width) / RESOLUTION,
    height / RESOLUTION,
    RESOLUTION,
  );
  return drawings.map((_, i) => part(all, i * width, width));
}

/** Soldiers follow their hero in the colours of the kingdom; the numbers are those of their models. */
const SOLDIERS: [id: number, kingdom: Kingdom, outfit: Partial<Look>][] = [
  [800010, 'wei', { hat: 'iron', weapon: 'spear', accent: '#e0d2ae' }],
  [800020, 'shu', { hat: 'turban', weapon: 'daggeraxe', accent: '#e3b15a' }],
  [800030, 'wu', { hat: 'kerchief', weapon: 'sabre', offhand: 'shield', accent: '#f2a83a' }],
  [800040, 'qun', { hat: 'fur', weapon: 'lance', accent: '#8f5a3a' }],
];

const soldier = (kingdom: Kingdom, outfit: Partial<Look>): Look => ({
  ...OUTFIT.general,
  cape: 'none',
  chest: 'sash',
  build: 'stocky',
  stance: 'ready',
  ...outfit,
  kingdom,
  sex: 'm',
});

const both = async (id: number, look: Look, scale: number): Promise<Files> =>
  new Map([...(await clips(`hangup/front/${id}`, look, scale, false)), ...(await clips(`hangup/back/${id}`, look, scale, true))]);

const walker = (name: string, id: number, look: Look, scale: number): Job => ({
  name,
  input: look,
  make: () => both(id, look, scale),
});

export const jobs: Jobs = () => [
  ...SOLDIERS.map(([id, kingdom, outfit]) => walker(`soldier ${id}`, id, soldier(kingdom, outfit), SOLDIER_SCALE)),
  ...HEROES.map((hero) => walker(`walker ${hero.id} ${hero.name}`, hero.id, lookOf(hero), HERO_SCALE)),
];
