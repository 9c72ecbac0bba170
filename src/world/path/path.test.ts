/*
 * Checks the three layers of walking on small maps drawn as text: the straight line by itself, the
 * search by itself, and `walkPath`, which tries the line first and asks the search only when the
 * line is blocked. The line shares one result array between calls, so each result is compared
 * before the next call.
 */
import { describe, expect, it } from 'vitest';
import { PosData } from '../../core/utils/geometry';
import { AStar, type PathCell } from './AStar';
import { BresenhamLine } from './BresenhamLine';
import { walkPath } from './walkPath';

/** A dot can be walked on. */
const gridOf = (...rows: string[]) => ({
  getWidth: () => rows[0].length,
  getHeight: () => rows.length,
  // Outside the drawing this gives false. The line relies on that at the edge, since it asks for
  // cells without checking bounds; the search checks them itself.
  canMove: (x: number, y: number) => rows[y]?.[x] === '.',
});

describe('BresenhamLine', () => {
  const grid = gridOf('....', '.#..', '....');

  it.each([
    ['inside one cell, whatever it is', [1.2, 1.2, 1.8, 1.9], [1, 1, 1]],
    ['to the right up to what is in the way', [0.5, 1.5, 3.5, 1.5], [0, 0, 1]],
    ['to the left up to what is in the way', [3.5, 1.5, 0.5, 1.5], [0, 2, 1]],
    ['straight down', [0.5, 0.5, 0.5, 2.5], [1, 0, 2]],
    ['through every cell on its way', [0.5, 0.2, 3.5, 1.2], [1, 3, 1]],
    ['off the map no farther than its edge', [2.5, 2.5, 9.5, 2.5], [0, 3, 2]],
  ])('walks %s', (_, [x0, y0, x1, y1], expected) => {
    expect(BresenhamLine.isAbleToThrough(grid, x0, y0, x1, y1)).toEqual(expected);
  });

  // Places are thirds from 0 to 59/3, so many lie exactly on a border, yet even 19.67 still falls
  // in the last cell, 19.
  it('comes to an end wherever it begins and ends', () => {
    const open = gridOf(...Array<string>(20).fill('.'.repeat(20)));
    let seed = 1;
    // Places on the borders of cells are what rounding makes difficult.
    const place = () => ((seed = (seed * 16807) % 2147483647) % 60) / 3;
    for (let i = 0; i < 5000; i++) {
      const [x0, y0, x1, y1] = [place(), place(), place(), place()];
      expect(BresenhamLine.isAbleToThrough(open, x0, y0, x1, y1)).toEqual([1, Math.floor(x1), Math.floor(y1)]);
    }
  });
});

describe('AStar', () => {
  const search = new AStar();

  // Over the top the wall costs 14 + 10 + 10 + 14 = 48, below it 62. Error 0 with an empty path
  // means that no way was found.
  it.each([
    ['straight', ['....'], [0, 0, 3, 0], 0, '10 20 30'],
    ['between two blocked corners', ['.#', '#.'], [0, 0, 1, 1], 0, '11'],
    ['around a wall, the shorter way', ['.....', '.###.', '...#.', '.....'], [0, 1, 4, 1], 0, '10 20 30 41'],
    ['nowhere when walled in', ['.#.', '##.'], [0, 0, 2, 0], 0, ''],
    ['nowhere to a place where nobody can stand', ['.#'], [0, 0, 1, 0], 0, ''],
    ['nowhere from outside', ['..'], [-1, 0, 1, 0], 1, ''],
    ['nowhere to the outside', ['..'], [0, 0, 2, 0], 2, ''],
  ])('finds its way %s', (_, rows, [x0, y0, x1, y1], error, expected) => {
    search.initGrid(gridOf(...rows));
    // The second search isn't misled by what the first has left.
    for (let i = 0; i < 2; i++) {
      const path: PathCell[] = [];
      expect(search.findPath(x0, y0, x1, y1, path)).toBe(error);
      expect(path.map(({ posX, posY }) => `${posX}${posY}`).join(' ')).toBe(expected);
    }
  });
});

// With cells of 32, 80,80 is the middle of cell (2, 2). The middle of (1, 1) is left out because
// (2, 2) can be reached straight from the start.
it.each([
  ['straight where nothing is in the way', ['...', '...'], [70, 40], ['70,40']],
  ['round a corner, the last point first', ['..#..', '..#..', '.....'], [140, 10], ['140,10', '112,48', '80,80']],
  ['as far as it can towards a rock', ['..##.'], [80, 10], ['32,0']],
  ['not at all beside a rock', ['.#...'], [40, 10], undefined],
])('somebody walks %s', (_, rows, [x, y], expected) => {
  const grid = gridOf(...rows);
  const search = new AStar();
  search.initGrid(grid);
  const way = walkPath(grid, search, 32, new PosData(10, 10), new PosData(x, y));
  expect(way?.map((point) => `${point.x},${point.y}`)).toEqual(expected);
});
