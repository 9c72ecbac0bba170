/*
 * Checks the town's pictures against its layout. One test draws each building by itself, finds the
 * strongest alpha along its border and compares its box with the panorama. The other test reads
 * just the table of slots and draws nothing.
 */
import { expect, test } from 'vitest';
import { PANORAMA, TOWN_SLOTS } from '../../src/features/mainscreen/city/townLayout';
import { draw } from '../kit/render';
import { building } from './town';

/** How opaque the outermost pixels are at most. */
async function edge(body: string, width: number, height: number): Promise<number> {
  const bitmap = await draw(body, width, height);
  let most = 0;
  for (let y = 0; y < bitmap.height; y++) {
    // The first and last rows are read in full; in the rows between, a step of width - 1 lands on
    // the two end pixels alone.
    const isEnd = y === 0 || y === bitmap.height - 1;
    for (let x = 0; x < bitmap.width; x += isEnd ? 1 : bitmap.width - 1)
      most = Math.max(most, bitmap.pixels[(y * bitmap.width + x) * 4 + 3]);
  }
  return most;
}

test('every building fits its picture and stands in the panorama', async () => {
  for (const slot of TOWN_SLOTS) {
    const { name, body, width, height } = building(slot);
    expect(await edge(body, width, height), `${name} is cut off`).toBeLessThan(12);
    expect([slot.x >= 0, slot.x + width <= PANORAMA.width, slot.y >= 0, slot.y + height <= PANORAMA.height], name).not.toContain(
      false,
    );
  }
});

test('the town opens with whole houses on phones of every shape, and with those that guides point at', () => {
  const [narrow, wide] = [576, 720];
  const seen = TOWN_SLOTS.filter(({ x }) => x < wide);
  // A house from 500 to 600 would fail: it starts before 720 but ends after 576.
  expect(seen.filter(({ x, width }) => x + width > narrow).map(({ name }) => name)).toEqual([]);
  expect(seen.map(({ slot }) => slot)).toEqual(expect.arrayContaining([1, 2, 6, 10]));
});
