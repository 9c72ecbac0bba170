import { expect, it } from 'vitest';
import { PowerCount } from './PowerCount';

function shown(last_power: number, cur_power: number): number[] {
  const count = new PowerCount({ cur_power, last_power });
  const powers: number[] = [];
  for (;;) {
    const { power, isLast } = count.next();
    powers.push(power);
    if (isLast) return powers;
  }
}

it.each([
  ['a rise of one', 100, 101, 3, 101],
  ['a small rise', 100, 149, 51, 101],
  ['a rise in steps of three', 100, 220, 42, 103],
  ['a small fall', 100, 70, 31, 99],
  ['a fall of fifty', 100, 50, 51, 99],
  ['a fall in steps of two', 300, 180, 61, 298],
])('%s ends on the new power', (_, from, to, frames, second) => {
  const powers = shown(from, to);
  expect([powers.length, powers[0], powers[1], powers.at(-1)]).toEqual([frames, from, second, to]);
});
