/** Which cells can be walked on. */
export interface WalkGrid {
  getWidth(): number;
  getHeight(): number;
  canMove(x: number, y: number): boolean;
}

/** Whether the whole line can be walked (1 or 0), and the last cell on the way that can. */
export type LineResult = [ok: number, lastX: number, lastY: number];

/** Shared by all calls: read it before the next. */
const result: LineResult = [0, 0, 0];

/** Walks the cells below a straight line. */
export const BresenhamLine = {
  /** In cells, with fractions. The cell where it starts isn't asked. */
  isAbleToThrough(grid: WalkGrid, x0: number, y0: number, x1: number, y1: number): LineResult {
    const slope = x0 === x1 ? 0 : (y1 - y0) / (x1 - x0);
    const stepX = x1 > x0 ? 1 : -1;
    const stepY = y1 > y0 ? 1 : -1;
    const [startX, startY, endX, endY] = [x0, y0, x1, y1].map(Math.floor);
    let x = startX;
    let y = startY;
    result[0] = 0;
    result[1] = x;
    result[2] = y;
    const enter = (toX: number, toY: number) => {
      if (!grid.canMove(toX, toY)) return false;
      result[1] = toX;
      result[2] = toY;
      return true;
    };
    while (x !== endX) {
      const border = stepX > 0 ? x + 1 : x;
      // Rounding must not carry it past the row where the line ends: it would never come back.
      const crossing = Math.floor(y1 + slope * (border - x1));
      const row = Math.min(Math.max(crossing, Math.min(startY, endY)), Math.max(startY, endY));
      while (y !== row) if (!enter(x, (y += stepY))) return result;
      if (!enter((x += stepX), y)) return result;
    }
    while (y !== endY) if (!enter(x, (y += stepY))) return result;
    result[0] = 1;
    return result;
  },
};
