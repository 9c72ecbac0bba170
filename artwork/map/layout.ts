import { IDLE_MAPS, type IdleMap, MAP_CELLS, type Place } from '../../sandbox/world/idleMaps';
import { randomFrom } from '../kit/random';

/** Edge of a cell, in map pixels. */
export const CELL = 32;
export const MAP = { width: MAP_CELLS.width * CELL, height: MAP_CELLS.height * CELL };

export const ROAD_WIDTH = 92;
export const RIVER_WIDTH = 130;
/** Room for two squads that fight. */
const CLEARING = 190;
const SIEGE_LANE = 210;

export interface Thing {
  kind: 'mountain' | 'house' | 'tree' | 'stone';
  x: number;
  y: number;
  /** Half the ground that it takes up. */
  rx: number;
  ry: number;
  seed: number;
}

export interface Layout {
  roads: Place[][];
  river: Place[];
  /** Where a road crosses the river. */
  bridges: { from: Place; to: Place }[];
  /** Back to front. */
  things: Thing[];
  /** Whether an actor may stand there. */
  canStand(x: number, y: number): boolean;
}

/** What is scattered over the free land: the large first. */
const SCATTERED: { kind: Thing['kind']; tries: number; rx: number; ry: number; spread: number }[] = [
  { kind: 'mountain', tries: 260, rx: 150, ry: 46, spread: 0.5 },
  { kind: 'house', tries: 60, rx: 78, ry: 30, spread: 0 },
  { kind: 'tree', tries: 700, rx: 34, ry: 16, spread: 0.3 },
  { kind: 'stone', tries: 160, rx: 24, ry: 12, spread: 0.4 },
];

export function layoutOf(id: number): Layout {
  const map = IDLE_MAPS[id];
  const random = randomFrom(id);
  const roads = map.roads.map(([from, to]) => bend(map.points[from], map.points[to], (random() - 0.5) * 110));
  const river = map.river ? smooth(map.river) : [];
  const bridges = roads.flatMap((road) => crossings(road, river));
  const isFree = freeLand(map, roads, river);

  const things: Thing[] = [];
  for (const { kind, tries, rx, ry, spread } of SCATTERED) {
    for (let i = 0; i < tries; i++) {
      const size = 1 + (random() - 0.5) * spread;
      const one = {
        kind,
        x: random() * MAP.width,
        y: 60 + random() * (MAP.height - 40),
        rx: rx * size,
        ry: ry * size,
        seed: Math.floor(random() * 1e6),
      };
      if (isFree(one) && things.every((other) => !touch(one, other))) things.push(one);
    }
  }
  things.sort((a, b) => a.y - b.y);

  const [, , gate] = map.siege;
  const canStand = (x: number, y: number) =>
    !(y < gate[1] - 10 && Math.abs(x - gate[0]) < 420)
    && !(
      river.length
      && distance([x, y], river) < RIVER_WIDTH / 2 + 10
      && !bridges.some(({ from, to }) => distance([x, y], [from, to]) < ROAD_WIDTH / 2)
    )
    && !things.some((thing) => ((x - thing.x) / thing.rx) ** 2 + ((y - thing.y) / thing.ry) ** 2 < 1);
  return { roads, river, bridges, things, canStand };
}

const touch = (a: Thing, b: Thing) => Math.abs(a.x - b.x) < (a.rx + b.rx) * 0.86 && Math.abs(a.y - b.y) < (a.ry + b.ry) * 1.15;

function freeLand({ points, siege }: IdleMap, roads: Place[][], river: Place[]) {
  const [start, , gate] = siege;
  return ({ x, y, rx, ry }: Thing) =>
    roads.every((road) => distance([x, y], road) > ROAD_WIDTH / 2 + rx)
    && points.every((point) => Math.hypot(x - point[0], (y - point[1]) * 1.3) > CLEARING + rx)
    && !(y - ry < start[1] && Math.abs(x - gate[0]) < SIEGE_LANE + rx)
    && !(y < gate[1] + 60 && Math.abs(x - gate[0]) < 430 + rx)
    && (!river.length || distance([x, y], river) > RIVER_WIDTH / 2 + rx + 6);
}

/** A road that leaves the straight line by `aside` in its middle. */
function bend(from: Place, to: Place, aside: number): Place[] {
  const length = Math.hypot(to[0] - from[0], to[1] - from[1]);
  const across = [-(to[1] - from[1]) / length, (to[0] - from[0]) / length];
  return Array.from({ length: 13 }, (_, i) => {
    const along = i / 12;
    const off = Math.sin(along * Math.PI) * aside;
    return [
      from[0] + (to[0] - from[0]) * along + across[0] * off,
      from[1] + (to[1] - from[1]) * along + across[1] * off,
    ] as const;
  });
}

/** Rounds the corners of a line by cutting them twice. */
function smooth(line: readonly Place[]): Place[] {
  let points = [...line];
  for (let pass = 0; pass < 3; pass++) {
    const cut = points.slice(1).flatMap((to, i): Place[] => {
      const from = points[i];
      return [0.25, 0.75].map((along) => [from[0] + (to[0] - from[0]) * along, from[1] + (to[1] - from[1]) * along] as const);
    });
    points = [points[0], ...cut, points.at(-1)!];
  }
  return points;
}

/** The stretches of a road that lie in the river, with a little land on both sides. */
function crossings(road: Place[], river: Place[]): Layout['bridges'] {
  const bridges: Layout['bridges'] = [];
  if (!river.length) return bridges;
  const steps = road.slice(1).flatMap((to, i) =>
    Array.from({ length: 8 }, (_, n): Place => {
      const from = road[i];
      return [from[0] + ((to[0] - from[0]) * n) / 8, from[1] + ((to[1] - from[1]) * n) / 8];
    }),
  );
  let first: Place | undefined, last: Place | undefined;
  for (const step of steps) {
    if (distance(step, river) < RIVER_WIDTH / 2 + 14) {
      first ??= step;
      last = step;
    } else if (first && last) {
      bridges.push({ from: first, to: last });
      first = last = undefined;
    }
  }
  return bridges;
}

export function distance([x, y]: Place, line: readonly Place[]): number {
  let nearest = Infinity;
  for (let i = 1; i < line.length; i++) {
    const [ax, ay] = line[i - 1];
    const [bx, by] = line[i];
    const dx = bx - ax;
    const dy = by - ay;
    const along = Math.max(0, Math.min(1, ((x - ax) * dx + (y - ay) * dy) / (dx * dx + dy * dy || 1)));
    nearest = Math.min(nearest, Math.hypot(x - ax - dx * along, y - ay - dy * along));
  }
  return nearest;
}
