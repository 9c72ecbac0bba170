import type { WalkGrid } from './BresenhamLine';

export const PATHFINDING_ERROR_NONE = 0;
export const PATHFINDING_ERROR_START_POINT = 1;
export const PATHFINDING_ERROR_TARGET_POINT = 2;

export const VERTICAL_COST = 10;
export const DIAGONAL_COST = 14;
/** By the last bit of a direction. */
const MOVE_COST = [VERTICAL_COST, DIAGONAL_COST];
/** The neighbours of a cell, clockwise from the one above. */
const AROUND_X = [0, 1, 1, 1, 0, -1, -1, -1];
const AROUND_Y = [-1, -1, 0, 1, 1, 1, 0, -1];

export interface PathCell {
  posX: number;
  posY: number;
}

/** A cell as the search sees it. */
class ASNode {
  /** The cost of the best known way from the start, and with an estimate of the rest. */
  g = 0;
  f = 0;
  isOpen = false;
  /** The last search that came here: whatever an earlier one left doesn't count. */
  markTag = 0;
  prev: ASNode | undefined;

  constructor(
    readonly x: number,
    readonly y: number,
    readonly walkable: boolean,
  ) {}
}

/** Finds ways over the cells of a map, in eight directions. */
export class AStar {
  private m_grid: WalkGrid | undefined;
  /** By their place, counted row by row; none before somebody asks for a way. */
  private m_nodes: ASNode[] = [];
  private m_markTag = 0;
  /** Cells to go on from, the most promising last. */
  private readonly open: ASNode[] = [];

  initGrid(grid: WalkGrid): void {
    this.m_grid = grid;
    this.m_nodes = [];
  }

  private nodeAt(x: number, y: number): ASNode | undefined {
    const grid = this.m_grid;
    if (!grid || x < 0 || y < 0 || x >= grid.getWidth() || y >= grid.getHeight()) return undefined;
    return (this.m_nodes[y * grid.getWidth() + x] ??= new ASNode(x, y, grid.canMove(x, y)));
  }

  /** Adds the cells of the way to `path`, without the first; none where there is no way. Gives an error's number. */
  findPath(startX: number, startY: number, targetX: number, targetY: number, path: PathCell[]): number {
    const start = this.nodeAt(startX, startY);
    if (!start) return PATHFINDING_ERROR_START_POINT;
    const target = this.nodeAt(targetX, targetY);
    if (!target) return PATHFINDING_ERROR_TARGET_POINT;
    if (start === target || !start.walkable || !target.walkable) return PATHFINDING_ERROR_NONE;

    this.open.length = 0;
    start.markTag = ++this.m_markTag;
    start.prev = undefined;
    start.isOpen = false;
    start.g = 0;
    let current: ASNode | undefined = start;
    while (current && current !== target) {
      this.lookAround(current, target);
      current = this.open.pop();
      if (current) current.isOpen = false;
    }
    const cells: PathCell[] = [];
    for (let node = current; node?.prev; node = node.prev) cells.push({ posX: node.x, posY: node.y });
    path.push(...cells.reverse());
    return PATHFINDING_ERROR_NONE;
  }

  private lookAround(from: ASNode, target: ASNode): void {
    for (let direction = 0; direction < AROUND_X.length; direction++) {
      const node = this.nodeAt(from.x + AROUND_X[direction], from.y + AROUND_Y[direction]);
      if (!node?.walkable) continue;
      const g = from.g + MOVE_COST[direction & 1];
      const isNew = node.markTag !== this.m_markTag;
      if (!isNew && !(node.isOpen && g < node.g)) continue;
      const rest = isNew ? Math.abs(target.x - node.x) + VERTICAL_COST * Math.abs(target.y - node.y) : node.f - node.g;
      node.markTag = this.m_markTag;
      node.prev = from;
      node.g = g;
      node.f = g + rest;
      if (isNew) this.insert(node);
      else this.moveUp(node);
    }
  }

  /** Of equal ones the newest is taken first. */
  private insert(node: ASNode): void {
    const { open } = this;
    let at = open.length;
    while (at > 0 && open[at - 1].f < node.f) at--;
    open.splice(at, 0, node);
    node.isOpen = true;
  }

  /** A better way to it was found: those as good as it stay before it. */
  private moveUp(node: ASNode): void {
    const { open } = this;
    let at = open.indexOf(node);
    open.splice(at, 1);
    while (at < open.length && open[at].f > node.f) at++;
    open.splice(at, 0, node);
  }
}
