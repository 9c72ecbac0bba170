/*
 * Works out the chances of finger-guessing and of a prize wheel. Callers pass in the random
 * source, which must yield numbers from 0 up to, but not including, 1.
 */
import { FIRST_PRIZE, PRIZES } from '../../../world/tombEvents';
import { grown } from '../../../world/tomb';

type Chance = () => number;

// ---- Finger-guessing: 1 stone, 2 scissors, 3 cloth; each beats the next

const HANDS = 3;
export const isHand = (hand: number): boolean => Number.isInteger(hand) && hand >= 1 && hand <= HANDS;
export const throwHand = (chance: Chance): number => Math.floor(chance() * HANDS) + 1;
/** How often the stake comes back. */
export const returns = (own: number, rival: number): number => [1, 2, 0][(rival - own + HANDS) % HANDS];

// ---- The wheel: the first prize, and eleven others with like odds

const OTHERS = 11;

export interface Prize {
  pos: number;
  item_bid: number;
  num: number;
}

export function prizesOn(layer: number, chance: Chance): Prize[] {
  const [first, ...others] = [FIRST_PRIZE.goods, PRIZES].map((list) => [...list]) as [number[], [number, number][]];
  // Splicing from a copy keeps the eleven prizes distinct and leaves PRIZES whole.
  const goods = Array.from({ length: OTHERS }, () => others[0].splice(Math.floor(chance() * others[0].length), 1)[0]);
  const prize = first[Math.floor(chance() * first.length)];
  return [
    { pos: 1, item_bid: prize, num: 1 },
    ...goods.map(([item_bid, num], i) => ({ pos: i + 2, item_bid, num: grown(num, layer) })),
  ];
}

export function stopOf(chance: Chance): number {
  const share = chance() - FIRST_PRIZE.share;
  // What lies beyond the first prize's share is stretched over positions 2 to 12. With a share of
  // 0.1, a draw of 0.55 gives 0.45 / 0.9 * 11 = 5.5, so position 7.
  return share < 0 ? 1 : 2 + Math.floor((share / (1 - FIRST_PRIZE.share)) * OTHERS);
}
