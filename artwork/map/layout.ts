import { IDLE_MAPS, type IdleMap, MAP_CELLS, type Place } from '../../sandbox/world/idleMaps';
import { randomFrom } from '../kit/random';

/** Edge of a cell, in map pixels, as is everything here. */
export const CELL = 32;
export const MAP = { width: MAP_CELLS.width * CELL, height: MAP_CELLS.height * CELL };

export const ROAD_WIDTH = 84;
/** A squad walks this far to both sides of its straight way. */
export const SQUAD = 165;
/** Room for two squads that fight. */
const CLEARING = { rx: 250, ry: 200 };
const WALL = { half: 430, depth: 60 };

export interface Thing {
  kind: 'mountain' | 'field' | 'house' | 'tree' | 'stone';
  x: number;
  y: number;
  /** Half the ground that it takes up. */
  rx: number;
  ry: number;
  seed: number;
}

/** How far a drawing reaches to both sides of its place and above it, as shares of the ground it takes up. */
const REACH: Record<Thing['kind'], { side: number; up: number }> = {
  mountain: { side: 1.3, up: 1.4 },
  field: { side: 1, up: 0.4 },
  house: { side: 1, up: 1.1 },
  tree: { side: 1.4, up: 3.6 },
  stone: { side: 1, up: 1 },
};

/** What a thing hides: who walks there would walk over roofs and treetops. */
export const pictureOf = ({ kind, x, y, rx, ry }: Thing) => {
  const { side, up } = REACH[kind];
  return { left: x - rx * side, right: x + rx * side, top: y - rx * up, bottom: y + ry };
};

export interface Layout {
  roads: Place[][];
  waters: { line: Place[]; width: number }[];
  /** Back to front. */
  things: Thing[];
  /** Whether an actor may stand there. */
  canStand(x: number, y: number): boolean;
}

/** The straight ways of the squad, and of those who come out of the city. */
export const waysOf = ({ points, roads, siege: [start, halt, , defenders] }: IdleMap): (readonly [Place, Place])[] => [
  ...roads.map(([from, to]) => [points[from], points[to]] as const),
  [start, halt],
  [halt, defenders],
];

/** What is scattered over the free land, the large first; most of it in groups of the same kind. */
const SCATTERED: { kind: Thing['kind']; groups: number; size: number; rx: number; ry: number; spread: number }[] = [
  { kind: 'mountain', groups: 90, size: 1, rx: 230, ry: 60, spread: 0.3 },
  { kind: 'mountain', groups: 420, size: 1, rx: 110, ry: 36, spread: 0.5 },
  { kind: 'field', groups: 50, size: 1, rx: 105, ry: 42, spread: 0.3 },
  { kind: 'house', groups: 70, size: 3, rx: 76, ry: 26, spread: 0 },
  { kind: 'tree', groups: 260, size: 8, rx: 32, ry: 14, spread: 0.2 },
  { kind: 'stone', groups: 80, size: 2, rx: 24, ry: 12, spread: 0.5 },
];

export function layoutOf(id: number): Layout {
  const map = IDLE_MAPS[id];
  const random = randomFrom(id);
  const roads = map.roads.map(([from, to]) => bend(map.points[from], map.points[to], (random() - 0.5) * 90));
  const waters = (map.waters ?? []).map(({ line, width }) => ({ line: smooth(line), width }));
  const isFree = freeLand(map, waters);

  const things: Thing[] = [];
  for (const { kind, groups, size, rx, ry, spread } of SCATTERED) {
    for (let group = 0; group < groups; group++) {
      const [x, y] = [random() * MAP.width, 60 + random() * (MAP.height - 40)];
      // What grows together is of one kind.
      const species = Math.floor(random() * 3);
      for (let i = 0; i < size; i++) {
        const scale = 1 + (random() - 0.5) * spread;
        const [angle, reach] = [random() * Math.PI * 2, i ? Math.sqrt(size) * rx * 1.1 * random() : 0];
        const one = {
          kind,
          x: x + Math.cos(angle) * reach,
          y: y + Math.sin(angle) * reach * 0.6,
          rx: rx * scale,
          ry: ry * scale,
          seed: Math.floor(random() * 1e5) * 3 + species,
        };
        if (isFree(one) && things.every((other) => !touch(one, other))) things.push(one);
      }
    }
  }
  things.sort((a, b) => a.y - b.y);

  const [, , gate] = map.siege;
  const standing = things.filter(({ kind }) => kind !== 'field');
  const canStand = (x: number, y: number) =>
    !(y < gate[1] - 10 && Math.abs(x - gate[0]) < WALL.half) &&
    waters.every(({ line, width }) => distance([x, y], line) > width / 2 + 10) &&
    !standing.some((thing) => ((x - thing.x) / thing.rx) ** 2 + ((y - thing.y) / thing.ry) ** 2 < 1);
  return { roads, waters, things, canStand };
}

const touch = (a: Thing, b: Thing) => Math.abs(a.x - b.x) < (a.rx + b.rx) * 0.86 && Math.abs(a.y - b.y) < (a.ry + b.ry) * 1.15;

function freeLand(map: IdleMap, waters: Layout['waters']) {
  const ways = waysOf(map);
  const [, , gate] = map.siege;
  return (thing: Thing) => {
    const { left, right, top, bottom } = pictureOf(thing);
    const [middleX, middleY] = [(left + right) / 2, (top + bottom) / 2];
    const places = [left, middleX, right].flatMap((x) => [top, middleY, bottom].map((y): Place => [x, y]));
    return (
      places.every((place) => ways.every((way) => distance(place, way) > SQUAD + 12)) &&
      places.every(([x, y]) =>
        map.points.every(([px, py]) => ((x - px) / CLEARING.rx) ** 2 + ((y - py) / CLEARING.ry) ** 2 > 1),
      ) &&
      !(top < gate[1] + WALL.depth && right > gate[0] - WALL.half && left < gate[0] + WALL.half) &&
      waters.every(({ line, width }) => distance([thing.x, thing.y], line) > width / 2 + thing.rx + 6)
    );
  };
}

/** A road that leaves the straight line by `aside` in its middle. */
function bend(from: Place, to: Place, aside: number): Place[] {
  const length = Math.hypot(to[0] - from[0], to[1] - from[1]);
  const across = [-(to[1] - from[1]) / length, (to[0] - from[0]) / length];
  return Array.from({ length: 25 }, (_, i) => {
    const along = i / 24;
    const off = Math.sin(along * Math.PI) * aside + Math.sin(along * Math.PI * 3) * aside * 0.3;
    return [
      from[0] + (to[0] - from[0]) * along + across[0] * off,
      from[1] + (to[1] - from[1]) * along + across[1] * off,
    ] as const;
  });
}

/** Rounds the corners of a line by cutting them again and again. */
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
