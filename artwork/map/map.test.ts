/*
 * Checks the layout of every idle map against what walking and the camera need. For each map the
 * layout is built once, written as a grid file and read back through OpenMapInfo, so the walking
 * tests cover the file format as well as canStand.
 */
import { beforeAll, describe, expect, it } from 'vitest';
import { IDLE_MAPS, MAP_CELLS, type Place } from '../../sandbox/world/idleMaps';
import { DESIGN_RESOLUTION } from '../../src/core/fitScreen';
import { OpenMapInfo } from '../../src/world/OpenMapInfo';
import { CELL, distance, type Layout, layoutOf, MAP, pictureOf, SQUAD, waysOf } from './layout';
import { gridFile } from './maps';

const cellOf = ([x, y]: Place) => [Math.floor(x / CELL), Math.floor(y / CELL)] as const;

describe.each(Object.entries(IDLE_MAPS))('map %s', (id, map) => {
  let layout: Layout;
  const grid = new OpenMapInfo();

  beforeAll(() => {
    layout = layoutOf(Number(id));
    grid.loadFromByte(gridFile(layout, 1).buffer);
  });

  it('lets a squad walk from its first place to every other and up to the gate', () => {
    const reached = new Set<number>();
    const waiting = [cellOf(map.points[0])];
    // A flood fill over the four neighbours of a cell. Cells already reached are skipped, so the
    // stack runs empty in the end.
    for (let next = waiting.pop(); next; next = waiting.pop()) {
      const [x, y] = next;
      const key = grid.getTileIndex(x, y);
      if (reached.has(key) || !grid.canMove(x, y)) continue;
      reached.add(key);
      waiting.push([x + 1, y], [x - 1, y], [x, y + 1], [x, y - 1]);
    }
    const cutOff = [...map.points, ...map.siege].filter((place) => !reached.has(grid.getTileIndex(...cellOf(place))));
    expect(cutOff).toEqual([]);
    // If nearly all land were open, the check above would prove little: more than a tenth of the
    // cells must stay unreached.
    expect(reached.size).toBeLessThan(grid.getUnitCount() * 0.9);
  });

  it('has all its meetings where the camera can look straight at them', () => {
    const [halfWidth, halfHeight] = [DESIGN_RESOLUTION.width / 2, DESIGN_RESOLUTION.height / 2];
    const aside = map.points.filter(
      ([x, y]) => x < halfWidth || x > MAP.width - halfWidth || y < halfHeight || y > MAP.height - halfHeight,
    );
    expect(aside).toEqual([]);
  });

  it('has neither water nor trees nor roofs where a whole squad walks', () => {
    const ways = waysOf(map);
    const [, , [, wall]] = map.siege;
    const pictures = layout.things.map(pictureOf);
    const blocked: Place[] = [];
    for (let row = 0; row < MAP_CELLS.height; row++) {
      for (let column = 0; column < MAP_CELLS.width; column++) {
        const [x, y] = [(column + 0.5) * CELL, (row + 0.5) * CELL];
        // Only cells whose centre lies level with the gate or below it, and within SQUAD of a
        // straight way, have to be free.
        if (y < wall || ways.every((way) => distance([x, y], way) > SQUAD)) continue;
        const isHidden = pictures.some(({ left, right, top, bottom }) => x > left && x < right && y > top && y < bottom);
        if (isHidden || !grid.canMove(column, row)) blocked.push([x, y]);
      }
    }
    expect(blocked).toEqual([]);
  });
});
