import { basename } from 'node:path';
import { createCanvas, GlobalFonts } from '@napi-rs/canvas';
import type { SheetData } from '../../src/engine/formats/sheet';
import type { Files, Jobs } from '../job';
import { fontFiles } from '../kit/fonts';
import { draw, encodeFlat } from '../kit/render';
import { pack } from '../kit/sheet';
import { define, type Stop, text, type TextLook } from '../kit/svg';
import { UI_RESOLUTION } from './picture';

/** Drawn digits, for numbers that run or fly. */
interface NumberFont {
  path: string;
  characters: string;
  size: number;
  face: 'sans' | 'serif';
  /** From the top of the digits to their foot. */
  fill: Stop[];
  outline: string;
  /** As a share of the size. */
  outlineWidth: number;
}

const FIGHT = '0123456789+-x,.%万亿';
const COUNTER = '0123456789,.+-:/%x万亿';

const GOLD: Stop[] = ['#fffbe2', '#ffe08e@.5', '#e8a83c'];

const fight = (name: string, size: number, fill: Stop[], outline: string): NumberFont => ({
  path: `assets/ui/fight/${name}`,
  characters: FIGHT,
  size,
  face: 'sans',
  fill,
  outline,
  outlineWidth: 0.17,
});

const counter = (name: string, size: number, fill: Stop[], outline: string, characters = COUNTER): NumberFont => ({
  path: `assets/ui/number/${name}`,
  characters,
  size,
  face: 'serif',
  fill,
  outline,
  outlineWidth: 0.15,
});

const FONTS: NumberFont[] = [
  // Damage, healing, critical blows, anger lost, and the small count beside a health bar.
  fight('fightnum1', 42, ['#fff6c8', '#ffb53a@.5', '#e04a1e'], '#3a0a05'),
  fight('fightnum2', 42, ['#f4ffd6', '#9be870@.5', '#37a23e'], '#0f2a10'),
  fight('fightnum3', 45, ['#fffde8', '#ffdf5a@.45', '#f0801a'], '#7a1410'),
  fight('fightnum4', 38, ['#f2fbff', '#8fd0ff@.5', '#3a72d0'], '#0c1f40'),
  fight('fightnum5', 20, ['#fffbe2', '#ffd873'], '#2a0f06'),

  counter('num1', 30, GOLD, '#2a0f06'),
  counter('num2', 30, ['#ffffff', '#fff1cc'], '#2a0f06'),
  counter('num3', 30, ['#ffd0b8', '#f0553a@.5', '#c42a1c'], '#3a0a05'),
  counter('num4', 30, ['#f4ffd6', '#9be870@.5', '#37a23e'], '#0f2a10'),
  counter('num5', 58, GOLD, '#5a1208'),
  counter('vipnum3', 22, ['#fffbe2', '#ffd873@.5', '#f0a83a'], '#4a1206', '0123456789VIP'),
  // Combat power: in the top bar, and where it is the headline.
  counter('mainfightnum1', 30, ['#fff8dc', '#ffd873'], '#1a0805'),
  counter('mainfightnum4', 44, GOLD, '#4a0906'),
];

export const jobs: Jobs = () => FONTS.map((font) => ({ name: `digits ${basename(font.path)}`, make: () => make(font) }));

/** Neighbours overlap by their outlines; this much keeps an outline off the next digit's body. */
const AIR = 0.03;

async function make({ path, characters, size, face, fill, outline, outlineWidth }: NumberFont): Promise<Files> {
  const stroke = size * outlineWidth;
  const margin = Math.ceil(stroke / 2) + 1;
  const ascent = Math.ceil(size * 0.86),
    height = Math.ceil(size * 1.06) + margin * 2;
  const baseline = margin + ascent;
  const look: TextLook = {
    face,
    weight: 900,
    size,
    outline,
    outlineWidth: stroke,
    colour: upright(fill, baseline - size * 0.74, baseline),
  };
  const widthOf = await measure(face === 'sans' ? 'Sans-900' : 'Serif-900', size);
  const letters = await Promise.all(
    [...characters].map(async (letter) => {
      const width = Math.ceil(widthOf(letter)) + margin * 2;
      return { name: letter, bitmap: await draw(text(margin, baseline, letter, look), width, height, UI_RESOLUTION) };
    }),
  );
  const { texture, frames } = pack(letters, path);
  const data: SheetData = {
    file: `${basename(path)}.webp`,
    resolution: UI_RESOLUTION,
    frames,
    lineHeight: height,
    letterSpacing: Math.round(size * AIR) - margin * 2,
  };
  return new Map<string, Uint8Array | string>([
    [`${path}.fnt`, JSON.stringify(data)],
    [`${path}.webp`, await encodeFlat(texture)],
  ]);
}

async function measure(family: string, size: number): Promise<(letter: string) => number> {
  for (const file of await fontFiles()) if (file.includes(family)) GlobalFonts.registerFromPath(file, family);
  const context = createCanvas(1, 1).getContext('2d');
  context.font = `${size}px "${family}"`;
  return (letter) => context.measureText(letter).width;
}

/** The same fill for all characters: a comma is as dark as the feet of the digits beside it. */
const upright = (stops: Stop[], top: number, bottom: number) =>
  define(
    'upright',
    [...stops, top, bottom],
    (id) =>
      `<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="0" y1="${top}" x2="0" y2="${bottom}">${stops
        .map((stop, i) => {
          const [colour, offset] = stop.split('@');
          return `<stop offset="${offset ?? i / (stops.length - 1)}" stop-color="${colour}"/>`;
        })
        .join('')}</linearGradient>`,
  );
