/*
 * Draws round medals with an emblem and two plain dials, on the same pair of circles. The outer
 * one reaches 35.2 with its stroke, just inside a box of 72.
 */
import { centred, COLOUR, linear, MOTIFS, type Picture, place, radial } from '../drawing';

/** A medal of lacquer and gold with what it leads to. */
const medal = (name: string, drawing: string, scale = 0.46) =>
  centred(
    name,
    72,
    72,
    `<circle r="34" fill="${radial(['#5a2c1c', '#1c0c09'])}" stroke="#17100d" stroke-width="2.4"/>` +
      `<circle r="30" fill="none" stroke="${linear([COLOUR.goldLight, COLOUR.gold])}" stroke-width="2.4"/>` +
      place(0, 0, drawing, { scale }),
  );

/**
 * Fill and line are finished paint values, so a gradient or a plain colour will do. Both dials
 * share their geometry and cover each other exactly when stacked.
 */
const dial = (name: string, fill: string, line: string) =>
  centred(
    name,
    72,
    72,
    `<circle r="34" fill="${fill}" stroke="#17100d" stroke-width="2.4"/><circle r="30" fill="none" stroke="${line}" stroke-width="2"/>`,
  );

export const sheet: Picture[] = [
  medal('hg_icon_award', MOTIFS.chest(4)),
  medal('hg_icon_task', MOTIFS.scroll(3)),
  medal('hg_icon_rank', MOTIFS.flag(4, '#b3261e', '榜')),
  medal('hg_icon_world', MOTIFS.lantern()),
  dial('hg_dial_back', radial(['#4a2119', '#1c0c09']), COLOUR.gold),
  dial('hg_dial', radial(['#7cc4ac', '#175246']), COLOUR.goldLight),
];
