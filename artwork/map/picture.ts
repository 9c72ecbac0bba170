/*
 * Paints a whole map as one SVG string, from its layout and the look of its land. The order of the
 * joined strings is the order of depth: ground, water, fields, roads, what stands behind the gate,
 * the city, what stands before it, and clouds along the border. Each painter takes its colours
 * from the LandLook, and its variety from a seed or from a random sequence of its own, where one
 * more call changes whatever is drawn after it.
 */
import { IDLE_MAPS, type Land, type Place } from '../../sandbox/world/idleMaps';
import { darker, lighter, mix } from '../kit/colours';
import { randomFrom } from '../kit/random';
import { blur, define, linear, pattern, place } from '../kit/svg';
import { archedGate, banner, hall, platform, rampart, roof, TILES } from '../scene/architecture';
import { CONTOUR, mountains, ROCKS } from '../scene/mountains';
import { path } from '../scene/path';
import { bamboo, pine, plum, willow } from '../scene/plants';
import { cloud } from '../scene/sky';
import { type Layout, MAP, ROAD_WIDTH, type Thing } from './layout';

/**
 * The colours and trees of one kind of land. Other shades, such as road edges and stones, are
 * mixed from these, so a change here spreads further than the one field.
 */
interface LandLook {
  ground: string;
  /** Fields of another shade, so that wide land isn't flat. */
  meadow: string;
  road: string;
  /**
   * Colours the tufts on open ground and beside roads, and, darkened, the plants in the fields.
   */
  grass: string;
  field: string;
  /**
   * Mountains get the whole list, stones a mixture made from the first entry.
   */
  rocks: string[];
  roof: string;
  cloud: string;
  /**
   * Draws a tree rooted at 0,0. The layout gives a whole group the same seed % 3, so choosing by
   * that remainder keeps a grove to one kind.
   */
  tree(seed: number): string;
}

const LANDS: Record<Land, LandLook> = {
  spring: {
    ground: '#e6dca8',
    meadow: '#bccb92',
    road: '#f5e6bd',
    grass: '#7a9a4e',
    field: '#a9c48a',
    rocks: ROCKS.near,
    roof: TILES.teal,
    cloud: '#fff4d6',
    // A group with remainder 0 is pines; the other two remainders give plums.
    tree: (seed) => (seed % 3 ? plum(0, 0, seed, { scale: 1.1 }) : pine(0, 0, seed, { scale: 1.2 })),
  },
  river: {
    ground: '#d5dcae',
    meadow: '#a8c694',
    road: '#efe4bb',
    grass: '#6a9458',
    field: '#9cc08c',
    rocks: ['#3f9078', '#4a8a6a', '#2f7f96'],
    roof: TILES.moss,
    cloud: '#f8f4da',
    // Remainder 0 gives willows, 1 bamboo and 2 pines.
    tree: (seed) => [willow, bamboo, pine][seed % 3](0, 0, seed, { scale: 1.05 }),
  },
  desert: {
    ground: '#eed29a',
    meadow: '#e0b878',
    road: '#f9e8c2',
    grass: '#a58a48',
    field: '#c9b66e',
    rocks: ['#c8743e', '#b9613a', '#d08c4a'],
    roof: TILES.slate,
    cloud: '#fbeccb',
    tree: (seed) => pine(0, 0, seed, { scale: 0.95, colour: '#6b7a3c' }),
  },
  snow: {
    ground: '#e6ecea',
    meadow: '#c6d6da',
    road: '#f6eedb',
    grass: '#8fa3a0',
    field: '#d4e0e0',
    rocks: ['#5a86a6', '#6f9ab0', '#4a728f'],
    roof: TILES.blue,
    cloud: '#ffffff',
    // Here the remainder picks the colour: one group in three, on average, is pale.
    tree: (seed) => pine(0, 0, seed, { scale: 1.2, colour: seed % 3 ? '#4f7f80' : '#9fbcbc' }),
  },
};

/**
 * Each line begins with its own M, so several can be joined into one path without a stroke between
 * them.
 */
const line = (points: readonly Place[]) => points.map(([x, y], i) => path`${i ? 'L' : 'M'}${x},${y}`).join('');

/**
 * The colour can be any paint, also a pattern; further attributes go into `more`.
 */
const stroked = (d: string, colour: string, width: number, more = '') =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ` +
  `${more}/>`;

/** Shapes that come close flow into one another, as worn ground does. */
const flowing = (reach: number) =>
  define(
    'flow',
    [reach],
    (id) =>
      `<filter id="${id}" filterUnits="userSpaceOnUse" x="0" y="0" width="${MAP.width}" height="${MAP.height}" ` +
      `color-interpolation-filters="sRGB"><feGaussianBlur stdDeviation="${reach}"/>` +
      `<feComponentTransfer><feFuncA type="linear" slope="${reach}" intercept="${-reach / 2}"/></feComponentTransfer></filter>`,
  );

/**
 * Rooted at 0,0 and growing upwards. It has no stroke of its own and takes the one of the group
 * around it.
 */
const TUFT = '<path d="M0,0C-2,-8 -8,-12 -13,-13M0,0C0,-10 -2,-16 -4,-20M0,0C2,-8 7,-13 12,-14"/>';

/** Silk, with meadows of another shade and grass that grows in patches. */
function ground(look: LandLook, seed: number): string {
  const random = randomFrom(seed);
  const meadows = Array.from(
    { length: 34 },
    () =>
      path`<ellipse cx="${random() * MAP.width}" cy="${random() * MAP.height}" rx="${140 + random() * 240}" ` +
      path`ry="${50 + random() * 90}" fill="${random() > 0.4 ? look.meadow : lighter(look.ground, 0.6)}" opacity=".7"/>`,
  ).join('');
  // Each of the 70 patches has 3 to 6 tufts, at most 65 to the side of its middle and 30 above or
  // below it.
  const tufts = Array.from({ length: 70 }, () => {
    const [x, y] = [random() * MAP.width, random() * MAP.height];
    return Array.from({ length: 3 + Math.floor(random() * 4) }, () =>
      place(Math.round(x + (random() - 0.5) * 130), Math.round(y + (random() - 0.5) * 60), TUFT, {
        scale: 0.5 + Math.round(random() * 5) / 10,
      }),
    ).join('');
  }).join('');
  return (
    `<rect width="${MAP.width}" height="${MAP.height}" fill="${look.ground}"/><g filter="${blur(44)}">${meadows}</g>` +
    `<g fill="none" stroke="${look.grass}" stroke-width="2" stroke-linecap="round" opacity=".55">${tufts}</g>`
  );
}

/** Trodden earth: roads that widen where people meet and fight, with ruts, pebbles, and grass over the edges. */
function roads(lines: readonly Place[][], points: readonly Place[], look: LandLook): string {
  // The sequence starts from the x of the first meeting place and serves the blots, then the
  // pebbles, then the grass.
  const random = randomFrom(points[0][0]);
  // Since slice(1) shifts the index, road[i] is the start of the segment that ends at x, y. Each
  // segment gives its start and its middle, so a road of 25 points has 48 steps.
  const steps = lines.flatMap((road) =>
    road.slice(1).flatMap(([x, y], i) => {
      const [fromX, fromY] = road[i];
      const length = Math.hypot(x - fromX, y - fromY);
      // A vector of length 1 at right angles to the segment. Neighbouring points must differ, as
      // their distance is the divisor.
      const [acrossX, acrossY] = [(fromY - y) / length, (x - fromX) / length];
      return [0, 0.5].map((share) => ({ x: fromX + (x - fromX) * share, y: fromY + (y - fromY) * share, acrossX, acrossY }));
    }),
  );
  const blots = [
    ...steps.map(({ x, y }) => ({ x, y, rx: ROAD_WIDTH * (0.44 + random() * 0.14), ry: ROAD_WIDTH * (0.4 + random() * 0.1) })),
    ...points.flatMap(([x, y]) =>
      Array.from({ length: 9 }, (_, i) => {
        // The ring of ellipses reaches at most 74 + 92 = 166 sideways and 42 + 58 = 100 up or
        // down. That stays within the 170 by 113 that `beside` leaves free of pebbles and grass.
        const angle = (i / 9) * Math.PI * 2;
        return { x: x + Math.cos(angle) * 74, y: y + Math.sin(angle) * 42, rx: 62 + random() * 30, ry: 40 + random() * 18 };
      }),
    ),
  ];
  // With a reach of 14 the filter turns a blurred alpha a into 14a - 7: nothing is left up to 0.5,
  // and from about 0.57 it is solid. So close blots merge and still have a crisp rim. `more`
  // widens the blots, which lets the darker edge show around the road.
  const earth = (more: number, colour: string) =>
    `<g filter="${flowing(14)}" fill="${colour}">` +
    blots.map(({ x, y, rx, ry }) => path`<ellipse cx="${x}" cy="${y}" rx="${rx + more}" ry="${ry + more}"/>`).join('') +
    '</g>';
  const edge = mix(look.road, '#8a6a3c', 0.42);
  // Two copies of the middle line, moved by 13 and 7.8 to either side. Four points are left out at
  // both ends, so the ruts stop short of where the road begins and ends.
  const ruts = lines
    .flatMap((road) => [-13, 13].map((aside) => line(road.slice(4, -4).map(([x, y]) => [x + aside, y + aside * 0.6]))))
    .join('');
  /** Places at the road's edges, but not where people meet. */
  const beside = (reach: number): Place[] =>
    steps
      .filter(({ x, y }) => points.every((point) => Math.hypot(x - point[0], (y - point[1]) * 1.5) > 170))
      .map(({ x, y, acrossX, acrossY }) => {
        // The side is drawn by lot, and the distance is 0.9 to 1.15 times the reach. Pebbles thus
        // lie 27 to 35 from the middle, on the earth, and grass 42 to 54, around its rim.
        const aside = (random() > 0.5 ? reach : -reach) * (0.9 + random() * 0.25);
        return [Math.round(x + acrossX * aside), Math.round(y + acrossY * aside)];
      });
  const pebbles = beside(ROAD_WIDTH * 0.36).map(([x, y]) => {
    const size = 2.5 + random() * 4;
    return path`<ellipse cx="${x}" cy="${y}" rx="${size}" ry="${size * 0.6}"/>`;
  });
  const grass = beside(ROAD_WIDTH * 0.56).map(([x, y]) => place(x, y, TUFT, { scale: 0.5 + Math.round(random() * 3) / 10 }));
  return (
    earth(4, edge) +
    earth(0, look.road) +
    `<g filter="${blur(14)}" opacity=".8">${stroked(lines.map(line).join(''), lighter(look.road, 0.6), ROAD_WIDTH * 0.36)}</g>` +
    stroked(ruts, edge, 3, 'stroke-dasharray="46 22 90 34 20 28" opacity=".45"') +
    `<g fill="${edge}" opacity=".7">${pebbles.join('')}</g>` +
    `<g fill="none" stroke="${look.grass}" stroke-width="2" stroke-linecap="round" opacity=".7">${grass.join('')}</g>`
  );
}

function water({ line: points, width }: Layout['waters'][number]): string {
  const d = line(points);
  // The widest stroke comes first and each later one leaves a rim of it: 2.5 of brown, then 2.5 of
  // contour. The dark middle is 50 narrower than the water, so a river must be wider than that.
  return (
    stroked(d, '#8a6a3c', width + 10) +
    stroked(d, CONTOUR, width + 5) +
    stroked(d, '#4a98a2', width) +
    stroked(d, '#2f7a8e', width - 50, `filter="${blur(14)}"`) +
    stroked(d, pattern('wave', { colour: '#f3e0a8', width: 1.3, opacity: 0.4, scale: 1.9 }), width)
  );
}

/**
 * Stands on 0,0. Houses of one group can differ in colour, since they share seed % 3 but not seed
 * % 2.
 */
const house = (look: LandLook, seed: number) =>
  platform(0, 0, 132, 8) +
  hall(0, 0, 104, 34, { bays: 3, colour: seed % 2 ? '#8a3a20' : '#a52c20' }) +
  roof(0, -32, 146, 34, look.roof, { ridge: 0.55 });

/**
 * Drawn 24 to each side of 0,0, which is why `thing` divides rx by 24.
 */
const stone = (look: LandLook) => {
  const colour = mix(look.rocks[0], '#a8987c', 0.55);
  return (
    `<path d="M-24,0C-26,-12 -16,-24 -4,-24C8,-28 22,-16 24,0Z" fill="${linear([lighter(colour, 0.4), colour])}" ` +
    `stroke="#4a3a2a" stroke-width="1.6"/>` +
    `<path d="M-8,-4C-8,-12 -4,-16 0,-18M8,-2C10,-8 12,-10 12,-12" fill="none" stroke="${darker(colour, 0.3)}" ` +
    `stroke-width="1.6"/>`
  );
};

/** Beds with rows of young plants, 210 x 80. */
function field({ field: colour, grass }: LandLook, seed: number): string {
  const beds = [-1, 0, 1].map((bed) => {
    // The beds start at -100, -32 and 36. Each is 60 wide and leans 16 to the left on its way
    // down, which leaves gaps of 8.
    const left = -100 + (bed + 1) * 68;
    // Gives the three beds the shares 0, 0.22 and 0.44 in an order that turns with the seed; seed
    // 0 gives 0.44, 0, 0.22. The 3 keeps the sum from going below zero for the first bed.
    const shade = mix(colour, '#e9cf94', ((seed + bed + 3) % 3) * 0.22);
    // The rows shift left by 0.3 for each step down, to follow the slant of the bed.
    const rows = [-18, -8, 2, 12, 22].map((y) => path`M${left + 8 - y * 0.3},${y}h50`).join('');
    return (
      path`<path d="M${left + 8},-28h60l-16,58h-60Z" fill="${shade}" stroke="${darker(colour, 0.35)}" stroke-width="1.4"/>` +
      `<path d="${rows}" stroke="${darker(grass, 0.1)}" stroke-width="3" stroke-dasharray="5 5" stroke-linecap="round" opacity=".7"/>`
    );
  });
  return beds.join('');
}

function thing({ kind, x, y, rx, ry, seed }: Thing, look: LandLook): string {
  if (kind === 'mountain') {
    // A limit of 180 tells the two sizes of the layout apart: large ranges have an rx from 195 up,
    // small ones stay below 138. Only the large get seven as their count, and a cloud in front.
    const range = mountains(x, y + ry * 0.8, rx * 2.1, rx * 1.1, seed, {
      colours: look.rocks,
      count: rx > 180 ? 7 : 4,
      mist: look.ground,
    });
    const veil =
      rx > 180 ? cloud(x + (seed % 160) - 80, y + ry * 0.5, { scale: 0.75, colour: look.cloud, mirrored: seed % 2 > 0 }) : '';
    return range + veil;
  }
  // Fields lie flat, so they return before the shadow is made. The drawing is 105 to each side,
  // hence the divisor.
  if (kind === 'field') return place(Math.round(x), Math.round(y), field(look, seed), { scale: Math.round(rx) / 105 });
  const shadow = path`<ellipse cx="${x + 6}" cy="${y + 2}" rx="${rx * 0.95}" ry="${ry * 0.8}" fill="#3b2417" opacity=".2"/>`;
  const drawing = kind === 'house' ? house(look, seed) : kind === 'tree' ? look.tree(seed) : stone(look);
  // Only stones follow their own rx, in steps of a tenth: 27 gives 1.1. For houses and trees the
  // varying size shows in the shadow alone.
  return shadow + place(Math.round(x), Math.round(y), drawing, { scale: kind === 'stone' ? Math.round((rx / 24) * 10) / 10 : 1 });
}

/** The city that is fought for: its wall, its gate, the houses behind. */
function city([x, y]: Place, look: LandLook): string {
  const tower = (at: number) =>
    rampart(at, y, 150, 150) + hall(at, y - 150, 110, 30, { bays: 3, door: false }) + roof(at, y - 178, 168, 38, look.roof);
  // Every second house stands 34 higher, and the index as seed makes their colours alternate.
  const behind = [-300, -180, 190, 310]
    .map((dx, i) => place(x + dx, y - 130 - (i % 2) * 34, house(look, i), { scale: 1.05 }))
    .join('');
  // Back to front: the houses, the long wall over their feet, the towers at its ends, and the
  // gatehouse over its middle. The wall's 840 belongs with WALL in the layout, whose half of 430
  // keeps things and actors clear of it.
  return (
    behind +
    rampart(x, y, 840, 112) +
    tower(x - 350) +
    tower(x + 350) +
    rampart(x, y, 300, 150) +
    archedGate(x, y, 120, 110) +
    hall(x, y - 150, 200, 40, { bays: 5, door: false }) +
    roof(x, y - 188, 290, 54, look.roof) +
    [-230, -150, 150, 230].map((dx) => banner(x + dx, y - 108, 74, '#b32a1e', '', 1.2)).join('')
  );
}

/** The land ends in clouds. */
function clouds({ cloud: colour }: LandLook, seed: number): string {
  const random = randomFrom(seed);
  // One cloud about every 150, moved by up to 30 either way. The extra one makes the row reach the
  // end: a length of 1000 gives 8, the last near 1050.
  const along = (length: number, at: (distance: number) => Place) =>
    Array.from({ length: Math.ceil(length / 150) + 1 }, (_, i) => at(i * 150 + (random() - 0.5) * 60));
  // Runs from -35 to 15, so most clouds have their middle beyond the border and few reach far into
  // the land.
  const out = () => (random() - 0.7) * 50;
  const places = [
    ...along(MAP.width, (x) => [x, 12 + out()]),
    ...along(MAP.height, (y) => [out(), y]),
    ...along(MAP.height, (y) => [MAP.width - out(), y]),
    ...along(MAP.width, (x) => [x, MAP.height - out()]),
  ];
  return places
    .map(([x, y]) =>
      cloud(Math.round(x), Math.round(y), { scale: 1 + Math.round(random() * 5) / 10, colour, mirrored: random() > 0.5 }),
    )
    .join('');
}

export function mapPicture(id: number, layout: Layout): string {
  const map = IDLE_MAPS[id];
  const look = LANDS[map.land];
  const [start, , gate] = map.siege;
  // The way to the gate isn't among the layout's roads. It runs straight down from the gate, keeps
  // the gate's x and ends level with the start of the siege, in 25 points like the other roads.
  const toCity = Array.from({ length: 25 }, (_, i): Place => [gate[0], gate[1] + ((start[1] - gate[1]) * i) / 24]);
  const draw = (things: Thing[]) => things.map((one) => thing(one, look)).join('');
  const standing = layout.things.filter(({ kind }) => kind !== 'field');
  // Splitting at the gate's y lets the city cover what is behind it and be covered by what is in
  // front. The filters keep the layout's order, so each half is still back to front.
  return (
    ground(look, id) +
    layout.waters.map(water).join('') +
    draw(layout.things.filter(({ kind }) => kind === 'field')) +
    roads([...layout.roads, toCity], map.points, look) +
    draw(standing.filter(({ y }) => y <= gate[1])) +
    city(gate, look) +
    draw(standing.filter(({ y }) => y > gate[1])) +
    clouds(look, id)
  );
}
