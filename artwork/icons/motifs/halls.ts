/*
 * Draws a three-storeyed tower by stacking one storey shape at falling widths, then adds a gold
 * spire and the light of its tier.
 */
import { COLOUR, darker, lighter } from '../../kit/colours';
import { piece, place } from '../../kit/svg';
import { finishOf, shine } from '../finish';
import type { Drawing } from '../look';
import { bead, gold, line } from '../strokes';

/** Eaves that swing up, 40 to each side. */
const ROOF = 'M-20,-9H20C25,-2 32,0 40,-4C36,4 32,6 26,6H-26C-32,6 -36,4 -40,-4C-32,0 -25,-2 -20,-9Z';

/**
 * The wall hangs 15 down from y and the roof is laid over its top. Only the roof's width is
 * scaled: a width of 34 gives 34 / 40 = 0.85, and a wall of about 21 to each side.
 */
const storey = (y: number, width: number, dye: string) =>
  piece(`M${-width * 0.62},${y}H${width * 0.62}V${y + 15}H${-width * 0.62}Z`, { colour: '#a8452f', inlineWidth: 0, rim: 2.6 }) +
  line(`M${-width * 0.3},${y + 1}V${y + 14}M0,${y + 1}V${y + 14}M${width * 0.3},${y + 1}V${y + 14}`, '#ffe6a6', 2.4) +
  place(0, y, piece(ROOF, { colour: dye, inlineWidth: 1.2, rim: 2.8 }), { scale: width / 40, scaleY: 1 });

/**
 * Built from the ground up, so each wall hides the ridge of the roof beneath. The top ridge lies
 * at -15 - 9 = -24, where the spire begins.
 */
const pagoda: Drawing = (tier = 3, dye = '#2f7f6a') =>
  shine(
    finishOf(tier),
    piece('M-40,42H40V48H-40Z', { colour: '#d9c49a', inlineWidth: 0, rim: 2.6 }) +
      storey(26, 42, dye) +
      storey(5, 34, dye) +
      storey(-15, 26, lighter(dye, 0.08)) +
      gold('M-4,-24L0,-44L4,-24Z', { inlineWidth: 0, rim: 2.4 }) +
      bead(0, -44, 3.6, COLOUR.gold, 1.8) +
      bead(0, 36, 4, darker(dye, 0.7), 1.6),
  );

export const HALLS = { pagoda };
