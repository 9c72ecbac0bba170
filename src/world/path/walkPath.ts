import { PosData } from '../../core/utils/geometry';
import { type AStar, PATHFINDING_ERROR_NONE, type PathCell } from './AStar';
import { BresenhamLine, type WalkGrid } from './BresenhamLine';

/**
 * The points between which somebody walks straight, in units of `cell`, the last one first; nothing where no way leads.
 * Towards a place where nobody can stand it goes as far as the straight line does.
 */
export function walkPath(grid: WalkGrid, search: AStar, cell: number, from: PosData, to: PosData): PosData[] | undefined {
  const [start, end] = [from, to].map(({ x, y }) => new PosData(x / cell, y / cell));
  const [startX, startY, endX, endY] = [start.x, start.y, end.x, end.y].map(Math.floor);
  const canWalk = (a: PosData, b: PosData) => BresenhamLine.isAbleToThrough(grid, a.x, a.y, b.x, b.y);

  const [isStraight, lastX, lastY] = canWalk(start, end);
  if (isStraight) return [to];
  if (!grid.canMove(endX, endY)) {
    return lastX === startX && lastY === startY ? undefined : [new PosData(lastX * cell, lastY * cell)];
  }
  const path: PathCell[] = [];
  if (search.findPath(startX, startY, endX, endY, path) !== PATHFINDING_ERROR_NONE || !path.length) return undefined;

  const points = [start, ...path.slice(0, -1).map(({ posX, posY }) => new PosData(posX + 0.5, posY + 0.5)), end];
  const way: PosData[] = [];
  // From each point to the farthest that can be reached straight.
  for (let at = 0; at < points.length - 1;) {
    let next = points.length - 1;
    while (next > at + 1 && !canWalk(points[at], points[next])[0]) next--;
    way.push(new PosData(points[next].x * cell, points[next].y * cell));
    at = next;
  }
  return way.reverse();
}
