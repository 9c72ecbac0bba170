/*
 * Draws a repeatable piece of awning for each of the three halls, in the dyes that their walls
 * have.
 */
import { COLOUR, linear, type Picture } from '../drawing';
import { HALL_DYES } from './market';

const STRIPE = 48;

/** Two stripes of an awning's edge: they are repeated over the whole width. */
const awning = (hall: number): Picture => {
  const [light, base, deep] = HALL_DYES[hall];
  // A stripe falls straight to 26 and ends in half an ellipse, 18 deep, so its lowest point is 44
  // and its outline still fits the height of 48.
  const stripe = (x: number, fill: string) =>
    `<path d="M${x},0H${x + STRIPE}V26A${STRIPE / 2},18 0 0 1 ${x},26Z" fill="${fill}" stroke="${COLOUR.ink}" stroke-width="2.6"/>`;
  return {
    name: `js_awning${hall + 1}`,
    width: STRIPE * 2,
    height: 48,
    body: stripe(0, linear([light, base, deep])) + stripe(STRIPE, linear(['#fff8e4', '#f0dcae', '#c8a468'])),
  };
};

export const sheet: Picture[] = [awning(0), awning(1), awning(2)];
