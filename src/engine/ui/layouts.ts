import type { Component } from './Component';

export interface Size {
  width: number;
  height: number;
}

/** Places the children of a group; without one they stand where their own numbers say. */
export interface Layout {
  measure(children: Component[]): Size;
  arrange(children: Component[], width: number, height: number): void;
}

export interface LineOptions {
  gap?: number;
  /** Free space on each side, or at both ends and along the sides. */
  padding?: number;
  /** Across the line. */
  align?: 'start' | 'middle' | 'end';
  /** Along the line, when there is room to spare. */
  justify?: 'start' | 'middle' | 'end';
}

const share = { start: 0, middle: 0.5, end: 1 };

function line(horizontal: boolean, { gap = 0, padding = 0, align = 'start', justify = 'start' }: LineOptions): Layout {
  const length = (child: Component) => (horizontal ? child.width : child.height);
  const across = (child: Component) => (horizontal ? child.height : child.width);
  const total = (children: Component[]) =>
    children.reduce((sum, child) => sum + length(child), 0) + Math.max(children.length - 1, 0) * gap + padding * 2;
  return {
    measure(children) {
      const long = total(children);
      const wide = children.reduce((most, child) => Math.max(most, across(child)), 0) + padding * 2;
      return horizontal ? { width: long, height: wide } : { width: wide, height: long };
    },
    arrange(children, width, height) {
      for (const child of children) child.layoutSize(undefined, undefined);
      const [room, breadth] = horizontal ? [width, height] : [height, width];
      let at = padding + Math.round(Math.max(room - total(children), 0) * share[justify]);
      for (const child of children) {
        const side = padding + Math.round((breadth - padding * 2 - across(child)) * share[align]);
        child.x = (horizontal ? at : side) + child.anchorOffsetX;
        child.y = (horizontal ? side : at) + child.anchorOffsetY;
        at += length(child) + gap;
      }
    },
  };
}

/** Side by side. */
export const row = (options: LineOptions = {}): Layout => line(true, options);

/** One below the other. */
export const column = (options: LineOptions = {}): Layout => line(false, options);

export interface TileOptions {
  columns: number;
  gapX?: number;
  gapY?: number;
  padding?: number;
}

/** Line by line, all tiles as large as the largest. */
export function tiles({ columns, gapX = 0, gapY = gapX, padding = 0 }: TileOptions): Layout {
  const tile = (children: Component[]): Size => ({
    width: children.reduce((most, { width }) => Math.max(most, width), 0),
    height: children.reduce((most, { height }) => Math.max(most, height), 0),
  });
  return {
    measure(children) {
      const { width, height } = tile(children);
      const across = Math.min(columns, children.length);
      const down = Math.ceil(children.length / columns);
      return {
        width: across * width + Math.max(across - 1, 0) * gapX + padding * 2,
        height: down * height + Math.max(down - 1, 0) * gapY + padding * 2,
      };
    },
    arrange(children) {
      for (const child of children) child.layoutSize(undefined, undefined);
      const { width, height } = tile(children);
      children.forEach((child, i) => {
        child.x = padding + (i % columns) * (width + gapX) + child.anchorOffsetX;
        child.y = padding + Math.floor(i / columns) * (height + gapY) + child.anchorOffsetY;
      });
    },
  };
}
