import { IDLE_MAPS, type Land, type Place } from '../../sandbox/world/idleMaps';
import { darker, lighter, mix } from '../kit/colours';
import { randomFrom } from '../kit/random';
import { blur, linear, pattern, place } from '../kit/svg';
import { archedGate, banner, bridge, hall, platform, rampart, roof, TILES } from '../scene/architecture';
import { mountains, ROCKS } from '../scene/mountains';
import { path } from '../scene/path';
import { bamboo, pine, plum, willow } from '../scene/plants';
import { type Layout, MAP, RIVER_WIDTH, ROAD_WIDTH, type Thing } from './layout';

interface LandLook {
  ground: string;
  road: string;
  grass: string;
  rocks: string[];
  roof: string;
  tree(seed: number): string;
}

const LANDS: Record<Land, LandLook> = {
  spring: {
    ground: '#d8d39a',
    road: '#efdcae',
    grass: '#7a9a4e',
    rocks: ROCKS.near,
    roof: TILES.teal,
    tree: (seed) => (seed % 3 ? plum(0, 0, seed, { scale: 1.15 }) : pine(0, 0, seed, { scale: 1.2 })),
  },
  river: {
    ground: '#c9d2a0',
    road: '#eadfb4',
    grass: '#6a9458',
    rocks: ['#3f9078', '#4a8a6a', '#2f7f96'],
    roof: TILES.moss,
    tree: (seed) => [willow, bamboo, pine][seed % 3](0, 0, seed, { scale: 1.1 }),
  },
  desert: {
    ground: '#e9cb8c',
    road: '#f5e2b4',
    grass: '#a58a48',
    rocks: ['#c8743e', '#b9613a', '#d08c4a'],
    roof: TILES.slate,
    tree: (seed) => pine(0, 0, seed, { scale: 0.95, colour: '#6b7a3c' }),
  },
  snow: {
    ground: '#dfe6e4',
    road: '#f3f0e4',
    grass: '#8fa3a0',
    rocks: ['#5a86a6', '#6f9ab0', '#4a728f'],
    roof: TILES.blue,
    tree: (seed) => pine(0, 0, seed, { scale: 1.25, colour: seed % 3 ? '#4f7f80' : '#9fbcbc' }),
  },
};

const line = (points: readonly Place[]) => points.map(([x, y], i) => path`${i ? 'L' : 'M'}${x},${y}`).join('');

const stroked = (d: string, colour: string, width: number, more = '') =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" `
  + `${more}/>`;

/** Fields of light and shade, so that wide land isn't flat. */
function ground(look: LandLook, seed: number): string {
  const random = randomFrom(seed);
  const patches = Array.from({ length: 26 }, () => {
    const shade = random() > 0.5 ? lighter(look.ground, 0.6) : mix(look.ground, look.grass, 0.4);
    return (
      path`<ellipse cx="${random() * MAP.width}" cy="${random() * MAP.height}" rx="${160 + random() * 220}" `
      + path`ry="${60 + random() * 90}" `
      + `fill="${shade}" opacity=".55"/>`
    );
  }).join('');
  const tufts = Array.from({ length: 420 }, () =>
    place(
      Math.round(random() * MAP.width),
      Math.round(random() * MAP.height),
      '<path d="M0,0C-2,-8 -8,-12 -13,-13M0,0C0,-10 -2,-16 -4,-20M0,0C2,-8 7,-13 12,-14"/>',
      { scale: 0.6 + Math.round(random() * 5) / 10 },
    ),
  ).join('');
  return (
    `<rect width="${MAP.width}" height="${MAP.height}" fill="${look.ground}"/><g filter="${blur(38)}">${patches}</g>`
    + `<rect width="${MAP.width}" height="${MAP.height}" `
    + `fill="${pattern('cloud', { colour: darker(look.ground, 0.3), width: 1, opacity: 0.16, scale: 3.2 })}"/>`
    + `<g fill="none" stroke="${look.grass}" stroke-width="2" stroke-linecap="round" opacity=".6">${tufts}</g>`
  );
}

/** A trodden place: an ellipse whose edge wanders. */
function clearing([cx, cy]: Place, more: number, seed: number): string {
  const random = randomFrom(seed);
  const count = 14;
  const edge = Array.from({ length: count }, (_, i): Place => {
    const angle = (i / count) * Math.PI * 2;
    const reach = 0.9 + random() * 0.22;
    return [cx + Math.cos(angle) * (138 * reach + more), cy + Math.sin(angle) * (88 * reach + more)];
  });
  const middle = (i: number) => {
    const [ax, ay] = edge[i % count];
    const [bx, by] = edge[(i + 1) % count];
    return path`${(ax + bx) / 2},${(ay + by) / 2}`;
  };
  return (
    `M${middle(0)}`
    + edge.map((_, i) => path`Q${edge[(i + 1) % count][0]},${edge[(i + 1) % count][1]} ${middle(i + 1)}`).join('')
    + 'Z'
  );
}

function roads({ roads: lines }: Layout, points: readonly Place[], look: LandLook): string {
  const all = lines.map(line).join('');
  const clearings = (more: number) => points.map((point, i) => clearing(point, more, i + 1)).join('');
  const edge = mix(look.road, '#8a6a3c', 0.42);
  const worn = lighter(look.road, 0.55);
  const random = randomFrom(points[0][0]);
  const beside = (line: Place[], reach: number) =>
    line.map(([x, y]) => {
      const angle = random() * Math.PI * 2;
      return {
        x: Math.round(x + Math.cos(angle) * reach),
        y: Math.round(y + Math.sin(angle) * reach * 0.8),
        size: Math.round(3 + random() * 4),
      };
    });
  const pebbles = [
    ...lines.flatMap((one) => beside(one, ROAD_WIDTH * 0.42)),
    ...beside(
      points.flatMap((point) => Array<Place>(7).fill(point)),
      104,
    ),
  ]
    .map(({ x, y, size }) => `<ellipse cx="${x}" cy="${y}" rx="${size}" ry="${size * 0.6}"/>`)
    .join('');
  return (
    `<path d="${clearings(5)}" fill="${edge}"/>${stroked(all, edge, ROAD_WIDTH + 9)}`
    + `<path d="${clearings(0)}" fill="${look.road}"/>${stroked(all, look.road, ROAD_WIDTH)}`
    + `<g filter="${blur(12)}" opacity=".8"><path d="${clearings(-36)}" `
    + `fill="${worn}"/>${stroked(all, worn, ROAD_WIDTH * 0.4)}</g>`
    + `<g fill="${edge}" opacity=".7">${pebbles}</g>`
  );
}

function river({ river: points, bridges }: Layout): string {
  if (!points.length) return '';
  const d = line(points);
  const wave = pattern('wave', { colour: '#f3e0a8', width: 1.3, opacity: 0.45, scale: 1.7 });
  return (
    stroked(d, '#8a6a3c', RIVER_WIDTH + 10)
    + stroked(d, '#e9c06a', RIVER_WIDTH + 5)
    + stroked(d, '#3f8f9c', RIVER_WIDTH)
    + stroked(d, '#2f7a8e', RIVER_WIDTH - 44, `filter="${blur(12)}"`)
    + stroked(d, wave, RIVER_WIDTH)
    + bridges.map(({ from, to }) => deck(from, to)).join('')
  );
}

/** Planks as wide as the road: seen from above, where the town's bridges are seen from the side. */
function deck(from: Place, to: Place): string {
  const d = line([from, to]);
  const rail = Math.abs(to[0] - from[0]) > Math.abs(to[1] - from[1]) ? bridge(from[0], from[1] + 34, to[0], to[1] + 34, 0) : '';
  return `<g stroke-linecap="butt">${
    `<path d="${d}" stroke="#1a0f0c" stroke-width="80"/><path d="${d}" stroke="#b08a4e" stroke-width="74"/>`
    + `<path d="${d}" stroke="#e6cf9c" stroke-width="68" stroke-dasharray="9 3"/>`
  }</g>${rail}`;
}

const house = (look: LandLook, seed: number) =>
  platform(0, 0, 132, 8)
  + hall(0, 0, 104, 34, { bays: 3, colour: seed % 2 ? '#8a3a20' : '#a52c20' })
  + roof(0, -32, 146, 34, look.roof, { ridge: 0.55 });

const stone = (look: LandLook) => {
  const colour = mix(look.rocks[0], '#a8987c', 0.55);
  return (
    `<path d="M-24,0C-26,-12 -16,-24 -4,-24C8,-28 22,-16 24,0Z" fill="${linear([lighter(colour, 0.4), colour])}" `
    + `stroke="#4a3a2a" stroke-width="1.6"/>`
    + `<path d="M-8,-4C-8,-12 -4,-16 0,-18M8,-2C10,-8 12,-10 12,-12" fill="none" stroke="${darker(colour, 0.3)}" `
    + `stroke-width="1.6"/>`
  );
};

function thing({ kind, x, y, rx, ry, seed }: Thing, look: LandLook): string {
  if (kind === 'mountain') {
    return mountains(x, y + ry * 0.8, rx * 2.1, rx * 1.15, seed, { colours: look.rocks, count: 5, mist: look.ground });
  }
  const shadow = path`<ellipse cx="${x + 6}" cy="${y + 2}" rx="${rx * 0.95}" ry="${ry * 0.8}" fill="#3b2417" opacity=".22"/>`;
  const drawing = kind === 'house' ? house(look, seed) : kind === 'tree' ? look.tree(seed) : stone(look);
  return shadow + place(Math.round(x), Math.round(y), drawing, { scale: kind === 'stone' ? Math.round((rx / 24) * 10) / 10 : 1 });
}

/** The city that is fought for: its wall, its gate, the houses behind. */
function city([x, y]: Place, look: LandLook): string {
  const tower = (at: number) =>
    rampart(at, y, 150, 150) + hall(at, y - 150, 110, 30, { bays: 3, door: false }) + roof(at, y - 178, 168, 38, look.roof);
  const behind = [-300, -180, 190, 310]
    .map((dx, i) => place(x + dx, y - 130 - (i % 2) * 34, house(look, i), { scale: 1.05 }))
    .join('');
  return (
    behind
    + rampart(x, y, 840, 112)
    + tower(x - 350)
    + tower(x + 350)
    + rampart(x, y, 300, 150)
    + archedGate(x, y, 120, 110)
    + hall(x, y - 150, 200, 40, { bays: 5, door: false })
    + roof(x, y - 188, 290, 54, look.roof)
    + [-230, -150, 150, 230].map((dx) => banner(x + dx, y - 108, 74, '#b32a1e', '', 1.2)).join('')
  );
}

export function mapPicture(id: number, layout: Layout): string {
  const map = IDLE_MAPS[id];
  const look = LANDS[map.land];
  const [start, , gate] = map.siege;
  const lane = { ...layout, roads: [...layout.roads, [gate, start]] };
  const behind = layout.things.filter(({ y }) => y <= gate[1]);
  const before = layout.things.filter(({ y }) => y > gate[1]);
  const draw = (things: Thing[]) => things.map((one) => thing(one, look)).join('');
  return (
    ground(look, id)
    + river(layout)
    + roads(lane, map.points, look)
    + layout.bridges.map(({ from, to }) => deck(from, to)).join('')
    + draw(behind)
    + city(gate, look)
    + draw(before)
  );
}
