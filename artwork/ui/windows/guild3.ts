/*
 * Draws an edit button and four round emblems that share one setting. An emblem is composed at 190
 * across and then shrunk as a whole, strokes included, to about 126.7. The gold ring covers radii
 * 78.5 to 85.5, which hides the edge of the cloud pattern at 80.
 */
import { centred, COLOUR, darker, fixed, lighter, linear, MOTIFS, pattern, type Picture, piece, place, radial } from '../drawing';

/** The window shows it half as large again. */
const SHRUNK = 2 / 3;

/** A career's great emblem: the skills lie around it. */
const emblem = (name: string, colour: string, drawing: string): Picture =>
  centred(
    name,
    190 * SHRUNK,
    190 * SHRUNK,
    place(
      0,
      0,
      `<circle r="90" fill="${radial([lighter(colour, 0.4), colour, darker(colour, 0.55)], 0.5, 0.4, 0.65)}" stroke="${COLOUR.ink}" stroke-width="5"/>` +
        `<circle r="80" fill="${pattern('cloud', { colour: lighter(colour, 0.7), opacity: 0.2 })}"/>` +
        `<circle r="82" fill="none" stroke="${linear(['#fff4c4', '#f2bd55@.45', '#a9661c'])}" stroke-width="7"/>` +
        place(0, 0, drawing, { scale: 1.24 }),
      { scale: SHRUNK },
    ),
  );

/**
 * The pencil's outline is drawn around 0,0, so that it turns by 40 degrees about its own middle
 * before it is moved to the button's centre at 22,22.
 */
const pencil = fixed(
  'jt_btn_edit',
  44,
  44,
  `<circle cx="22" cy="22" r="18" fill="${linear(['#3f9a88', '#1c5a50'])}" stroke="${COLOUR.ink}" stroke-width="3"/>` +
    `<circle cx="22" cy="22" r="15.4" fill="none" stroke="${COLOUR.goldLight}" stroke-width="1.4"/>` +
    place(22, 22, piece('M-3,-11H3V5L0,11L-3,5Z', { fill: linear(['#fff6d0', '#f0b040']), inlineWidth: 0, rim: 1.6 }), {
      rotate: 40,
    }),
);

export const sheet: Picture[] = [
  pencil,
  emblem('jt_icon_jnsc', '#c23a28', MOTIFS.twinSwords(4)),
  emblem('jt_icon_jnkz', '#7a4fc0', MOTIFS.featherFan(4)),
  emblem('jt_icon_jnrd', '#2f6ab0', MOTIFS.shield(4)),
  emblem('jt_icon_jnfz', '#2f8a5e', MOTIFS.gourd(4)),
];
