/*
 * Draws one square seal for each entry of `TRIAL_BUFFS`: a dyed plate, a smaller coin-patterned
 * one inside it and a brush-written sign on top. Buffs and looks are paired by position alone.
 */
import { TRIAL_BUFFS } from '../../sandbox/world/buffs';
import { COLOUR, darker, lighter } from '../kit/colours';
import { linear, pattern, piece, text } from '../kit/svg';
import { notched } from '../ui/shapes';

/** The colour and the sign of each buff's seal, in their order. */
const LOOKS: readonly [colour: string, sign: string][] = [
  ['#b3261e', '攻'],
  ['#2f62a8', '防'],
  ['#c8721c', '暴'],
  ['#6a4a32', '坚'],
  ['#7a3ab0', '闪'],
  ['#2f8a4e', '生'],
];
const SIDE = 88;
/**
 * Centred in the 100-unit picture whatever the inset: 0 gives a side of 88 starting at 6, 9 gives
 * 70 starting at 15.
 */
const at = (inset: number, radius: number) =>
  notched(SIDE - inset * 2, SIDE - inset * 2, radius, (100 - SIDE) / 2 + inset, (100 - SIDE) / 2 + inset);

const seal = ([colour, sign]: (typeof LOOKS)[number]): string =>
  piece(at(0, 12), {
    fill: linear([lighter(colour, 0.25), colour, darker(colour, 0.4)]),
    inline: COLOUR.gold,
    inlineWidth: 2.6,
    rim: 3.6,
  }) +
  `<path d="${at(9, 7)}" fill="${pattern('coin', { colour: lighter(colour, 0.6), opacity: 0.22 })}" stroke="#ffe9ad" stroke-width="1.4" opacity=".9"/>` +
  text(50, 71, sign, {
    face: 'brush',
    size: 60,
    anchor: 'middle',
    colour: '#fff6d8',
    outline: darker(colour, 0.7),
    outlineWidth: 4,
  });

/** The seals that a team may take along into the endless trial. */
export const trialSeals = TRIAL_BUFFS.map(({ id }, i) => ({
  path: `${id}`,
  width: 100,
  height: 100,
  // `LOOKS` must have a row at every buff's position; without one, the seal can't be drawn.
  drawing: () => seal(LOOKS[i]),
}));
