/*
 * Draws the pieces of a climb from floor to floor: a blank board, a pool of lamplight, the stamp
 * of a cleared floor and a ringed chest go on the sheet, while a storey and the night behind it
 * are files of their own.
 */
import { night, NIGHT, storey, STOREY } from '../../scene/storey';
import { COLOUR, fixed, linear, MOTIFS, type Picture, piece, place, plaqueOutline, radial } from '../drawing';
import { stamp } from '../common/badges';
import { cut, SHRUNK } from '../scenery';

/** The number of a floor hangs below its eaves. */
const board = fixed(
  'gg_board',
  190,
  56,
  piece(plaqueOutline(182, 48, 4, 3), { fill: linear(['#4a2119', '#1c0c09']), inline: COLOUR.gold, inlineWidth: 2, rim: 3 }),
);

/** Lamplight where the next guardian waits. */
const light = fixed(
  'gg_light',
  240,
  160,
  `<ellipse cx="120" cy="80" rx="118" ry="78" fill="${radial(['#fff6c8@0@.85', '#ffd070@.5@.4', '#ffb040@1@0'])}"/>`,
);

/**
 * The disc of the award reaches 39.3 from its centre, outline included, and the centre lies at 40,
 * so a larger one would pass the picture's upper edge.
 */
export const sheet: Picture[] = [
  board,
  light,
  stamp('gg_stamp', '已通关'),
  fixed(
    'gg_award',
    84,
    84,
    `<circle cx="42" cy="40" r="38" fill="${radial(['#5a2c1c', '#1c0c09'])}" stroke="#17100d" stroke-width="2.6"/><circle cx="42" cy="40" r="33.6" fill="none" stroke="${linear([COLOUR.goldLight, COLOUR.gold])}" stroke-width="2.6"/>${place(42, 41, MOTIFS.chest(5), { scale: 0.56 })}`,
  ),
];

/**
 * STOREY brings the width and height of the first picture. That one is a PNG, which can keep clear
 * places; the night fills its frame and is a JPEG, shrunk by SHRUNK.
 */
export const singles: Picture[] = [
  { name: 'runningMan/gg_bg_ceng.png', ...STOREY, body: storey() },
  cut('runningMan/gg_bg_ye.jpg', night(), 0, NIGHT.height, SHRUNK),
];
