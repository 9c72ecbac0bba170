/*
 * Draws the mark where a hero stands, the light under a chosen one, and the altar behind them. The
 * altar fills three files: its middle, shrunk, and the strips above and below it, taken from the
 * night drawing at full size.
 */
import { ALTAR, altar, altarNight } from '../../scene/altar';
import { centred, COLOUR, fixed, type Picture, place, radial } from '../drawing';

const ring = (rx: number, ry: number, look: string) => `<ellipse rx="${rx}" ry="${ry}" ${look}/>`;

/** Where a hero is to stand, and the light under one who was chosen. */
export const sheet: Picture[] = [
  centred(
    'altar_place',
    132,
    44,
    ring(62, 18, 'fill="#17423e" fill-opacity=".82" stroke="#17100d" stroke-width="3"') +
      ring(57, 15, `fill="none" stroke="${COLOUR.gold}" stroke-width="1.6"`),
  ),
  centred(
    'altar_light',
    156,
    56,
    ring(77, 27, `fill="${radial(['#fffbe2@0@1', '#ffe08e@.5@.95', '#ffb030@.8@.6', '#ff9a1e@1@0'])}"`) +
      ring(60, 17, 'fill="none" stroke="#8d5b1f" stroke-width="4"') +
      ring(60, 17, 'fill="none" stroke="#fff3c8" stroke-width="2.2"'),
  ),
];

const MIDDLE = 1280;
/**
 * What is left above and below the middle, shared equally.
 */
const EDGE = (ALTAR.height - MIDDLE) / 2;
/** Callers show the middle at 1.25 of its size. */
const SHRUNK = 0.8;

/**
 * Moves the drawing up by from, so that this row becomes the top of the picture. The shift is
 * scaled as well, because place works in the units of the finished file.
 */
const cut = (name: string, drawing: string, from: number, height: number, scale = 1) =>
  fixed(`hero/${name}.jpg`, ALTAR.width * scale, height * scale, place(0, -from * scale, drawing, { scale }));

/**
 * The bottom strip starts at ALTAR.height - EDGE, which equals EDGE + MIDDLE, so the three meet
 * without gap or overlap.
 */
export const singles: Picture[] = [
  cut('wj_bg_fjdi', altar(), EDGE, MIDDLE, SHRUNK),
  cut('wj_bg_fjdi_shang', altarNight(), 0, EDGE),
  cut('wj_bg_fjdi_xia', altarNight(), ALTAR.height - EDGE, EDGE),
];
