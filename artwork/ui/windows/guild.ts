/*
 * Draws four banners in different dyes, the mast that carries one, and the camp behind them. The
 * banners come from a list of colours and differ in nothing but dye and number. The camp goes to
 * cuts as a whole scene and a bare ground, under three file names.
 */
import { campGround, guildCamp } from '../../scene/guildCamp';
import { COLOUR, fixed, lighter, linear, type Picture, piece } from '../drawing';
import { cuts } from '../scenery';

/**
 * The place in this list numbers the picture: the first colour becomes qizhi1, the fourth qizhi4.
 * Add new dyes at the end, or the existing names change colour.
 */
const CLOTHS = ['#b3261e', '#2f62a8', '#2f8a4e', '#7a3ab0'];

/** A banner with room for two letters, one below the other. */
const flag = (colour: string, i: number): Picture =>
  fixed(
    `qizhi${i + 1}`,
    84,
    116,
    piece('M12,12H72V92L42,110L12,92Z', {
      fill: linear([lighter(colour, 0.18), colour, lighter(colour, -0.3)]),
      pattern: 'cloud',
      patternOpacity: 0.3,
      inline: COLOUR.goldLight,
      inlineWidth: 2,
      rim: 3,
    }) +
      piece('M4,6H80V15H4Z', { fill: linear(['#ffe6a6', '#b9772a']), inlineWidth: 0, rim: 2.6 }) +
      [4, 80]
        .map((x) => `<circle cx="${x}" cy="10.5" r="4.6" fill="${COLOUR.gold}" stroke="${COLOUR.ink}" stroke-width="2"/>`)
        .join(''),
  );

/** A guild's banner hangs from it over the hall of its camp. */
const mast = fixed(
  'jt_pic_mast',
  14,
  124,
  `<path d="M7,5V120" stroke="${COLOUR.ink}" stroke-width="8" stroke-linecap="round"/><path d="M7,5V120" stroke="#8a5a30" stroke-width="4"/>`,
);

export const sheet: Picture[] = [...CLOTHS.map(flag), mast];

export const singles: Picture[] = cuts(
  ['guild/guild_main_bg.jpg', 'guild/jt_bg_changjing2_shang.jpg', 'guild/jt_bg_changjing2_xia.jpg'],
  guildCamp(),
  campGround(),
);
