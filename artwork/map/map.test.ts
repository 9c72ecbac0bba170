import { unzipSync } from 'fflate';
import { describe, expect, it } from 'vitest';
import { IDLE_MAPS, MAP_CELLS, type Place } from '../../sandbox/world/idleMaps';
import { mapFile } from './file';
import { CELL, layoutOf } from './layout';

const HEADER = 52;

/** Reads the file as the game does. */
function walkable(file: Uint8Array): (x: number, y: number) => boolean {
  const view = new DataView(file.buffer);
  const width = view.getInt32(4, true), height = view.getInt32(8, true);
  const grid = new DataView(unzipSync(file.subarray(HEADER)).griddata.buffer);
  return (x, y) => x >= 0 && y >= 0 && x < width && y < height && (grid.getUint16((y * width + x) * 14 + 4, true) & 0x8000) !== 0;
}

const cellOf = ([x, y]: Place) => [Math.floor(x / CELL), Math.floor(y / CELL)] as const;

describe.each(Object.entries(IDLE_MAPS))('map %s', (id, map) => {
  it('lets a squad walk from its first place to every other and up to the gate', () => {
    const canWalk = walkable(mapFile(layoutOf(Number(id)), 1));
    const reached = new Set<number>();
    const waiting = [cellOf(map.points[0])];
    for (let next = waiting.pop(); next; next = waiting.pop()) {
      const [x, y] = next, key = y * MAP_CELLS.width + x;
      if (reached.has(key) || !canWalk(x, y)) continue;
      reached.add(key);
      waiting.push([x + 1, y], [x - 1, y], [x, y + 1], [x, y - 1]);
    }
    const cutOff = [...map.points, ...map.siege].filter((place) => {
      const [x, y] = cellOf(place);
      return !reached.has(y * MAP_CELLS.width + x);
    });
    expect(cutOff).toEqual([]);
    expect(reached.size).toBeLessThan(MAP_CELLS.width * MAP_CELLS.height * 0.9);
  });
});
