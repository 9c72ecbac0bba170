/*
 * Draws a name plate for each house of the guild camp, and a chest shut and open. Plate sizes and
 * words come from the camp's layout, so a house added to HOUSES gets its plate here too.
 */
import { HOUSES, type HouseName, plateOf } from '../../../src/features/guild/campLayout';
import { centred, fixed, linear, MOTIFS, namePlate, type Picture, piece, place } from '../drawing';

const DYE = '#2f8a76';

/**
 * Back to front: raised lid, dark inside, then the chest pressed to 0.62 of its height, which
 * covers the near half of the opening.
 */
const opened =
  piece('M-40,-8L-34,-40H34L40,-8Z', { colour: DYE, inlineWidth: 1.4, rim: 3 }) +
  `<ellipse cy="-6" rx="36" ry="9" fill="${linear(['#2a120e', '#0f0604'])}"/>` +
  place(0, 14, MOTIFS.chest(6, DYE), { scale: 0.92, scaleY: 0.62 });

const plate = (house: HouseName): Picture => {
  const { width, height } = plateOf(house);
  return fixed(`jt_name_${house}`, width, height, namePlate(width / 2, 4, HOUSES[house].name));
};

/** The box for whose requests are all full, closed and open. */
export const sheet: Picture[] = [
  ...(Object.keys(HOUSES) as HouseName[]).map(plate),
  centred('jt_icon_baoxiang1', 120, 104, place(0, 6, MOTIFS.chest(6, DYE), { scale: 0.96 })),
  centred('jt_icon_baoxiang2', 120, 104, place(0, 6, opened, { scale: 0.96 })),
];
