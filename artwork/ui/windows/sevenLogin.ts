/*
 * Draws the blank card of a day and two promises in brush letters for the sheet, and cuts the
 * backdrop from the welcome stage.
 */
import { welcomeStage } from '../../scene/week';
import { COLOUR, fixed, lifted, linear, notched, type Picture, piece, text } from '../drawing';
import { cut } from '../scenery';

/** A day of the road. */
const card = (name: string, height: number, dyes: string[]): Picture =>
  fixed(
    name,
    92,
    height,
    lifted(piece(notched(84, height - 8, 9, 4, 2), { fill: linear(dyes), inline: COLOUR.goldLight, inlineWidth: 1.6, rim: 3 })),
  );

/** What the day brings, in one breath. */
const promise = (name: string, words: string): Picture =>
  fixed(
    name,
    420,
    96,
    text(212, 70, words, {
      face: 'brush',
      size: 62,
      anchor: 'middle',
      colour: linear(['#fffbe6', '#ffd98a']),
      outline: '#5a1208',
      outlineWidth: 9,
      letterSpacing: 5,
    }),
  );

/**
 * The plate of the card is 8 lower than its picture and starts at 2: for 116 it is 108 high and
 * ends at 110, which leaves 6 free below it.
 */
export const sheet: Picture[] = [
  card('qr_card', 116, ['#fdeec2', '#d8a24a@.7', '#8a4a1c']),
  promise('qt_bannerr_01', '见面有礼'),
  promise('qt_bannerr_02', '好礼连连'),
];

/**
 * Takes the stage from 160 down to 1440 and shrinks it, so 1280 of the drawing become 1024 in the
 * file.
 */
export const singles: Picture[] = [cut('sevenLogin/qt_bg_datu.jpg', welcomeStage(), 160, 1280, 0.8)];
