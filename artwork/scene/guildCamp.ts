/*
 * Draws the guild's camp as one SVG string, layered from the far sky to the river in front. Each
 * house is drawn around its own 0,0 and knows nothing of its place. The shared layout supplies the
 * places, which are moved down to fit the taller scene, and both a house and the isle under it are
 * put there through the same helper. An isle must come before its house, and farther rows before
 * nearer ones, since later parts cover earlier ones.
 */
import { HOUSES, type HouseName } from '../../src/features/guild/campLayout';
import { linear, piece, place, radial } from '../kit/svg';
import { SCENE } from '../ui/scenery';
import { archedGate, banner, hall, lantern, platform, rampart, roof, TILES } from './architecture';
import { board, drum, incenseBurner, stall, stroked, tripod, weaponRack } from './buildings';
import { isle, mountains } from './mountains';
import { path } from './path';
import { pine, plum } from './plants';
import { cloud, sun } from './sky';
import { boat, waves } from './water';

/** The guild's camp on its hill above the river, at dawn. Houses stand on the middle of their ground line at 0,0. */

const LINE = '#1a0f0c';
/** The screen's upper edge on the common phone. */
const TOP = (SCENE.height - 1280) / 2;
/**
 * Counted from the top of the whole scene, so unlike the houses' places it takes no `TOP`. The
 * water fills everything from here to the lower end.
 */
const RIVER = 1190;

/**
 * Built from the ground up, each part starting 2 below the top of the one under it, so no gap
 * shows: the lower hall ends at -46 and its roof starts at -44, that roof ends at -78 and the
 * upper hall starts at -76.
 */
const greatHall = () =>
  platform(0, 0, 270, 16) +
  hall(0, 0, 200, 46, { bays: 5 }) +
  roof(0, -44, 272, 34, TILES.green, { ridge: 0.7 }) +
  hall(0, -76, 124, 26, { bays: 5, door: false }) +
  roof(0, -100, 196, 44, TILES.green) +
  board(0, -62, '义', '#7d1d15') +
  lantern(-72, -41) +
  lantern(72, -41) +
  weaponRack(-122) +
  weaponRack(122);

/**
 * The origin is the foot of the flame. The glow comes first, then the flame, then its bright core.
 * The scale covers the glow too, so a torch at 0.5 gets a radius of 17.
 */
const blaze = (x: number, y: number, scale: number) =>
  place(
    x,
    y,
    `<circle r="34" cy="-12" fill="${radial(['#ffc45a@0@.7', '#ffc45a@1@0'])}"/>` +
      `<path d="M-16,0C-24,-18 -10,-22 -10,-38C0,-30 0,-20 4,-16C8,-24 12,-26 12,-34C24,-18 20,-6 16,0Z" fill="#f08a1e" stroke="#8a2a10" stroke-width="1.8"/>` +
      '<path d="M-7,0C-11,-10 -3,-14 -2,-22C6,-14 10,-8 7,0Z" fill="#fff0a0"/>',
    { scale },
  );

/**
 * Three steps, each 44 narrower than the last and sunk 1 into the one below. The fire is drawn
 * before the tripod, so that the vessel can cover the foot of the flames.
 */
const altar = () =>
  platform(0, -2, 196, 16, { colour: '#e6dcc4' }) +
  platform(0, -17, 152, 15, { colour: '#eee6d2' }) +
  platform(0, -31, 108, 14, { colour: '#f4eede' }) +
  blaze(0, -84, 1) +
  place(0, -31, tripod(0, 0), { scale: 0.86 }) +
  incenseBurner(-84, 0) +
  incenseBurner(84, 0);

/**
 * The stalls are drawn at 0 and moved by `place`. An x of -34 given to `stall` itself would be
 * scaled as well and end at -39.1.
 */
const shop = () =>
  platform(0, 0, 190, 12, { steps: false }) +
  banner(-88, 0, 104, '#c23a28', '市') +
  place(-34, 0, stall(0, ['#2f8a76', '#f3e6c8'], ['#e8b85c', '#c2506a']), { scale: 1.15 }) +
  place(52, 0, stall(0, ['#c23a28', '#f3e6c8'], ['#e0703a', '#8ab04a']), { scale: 1.15 });

/** A man of straw that is struck all day. */
const dummy = (x: number) =>
  place(
    x,
    0,
    stroked('M0,0V-58M-20,-40H20', '#8a5a30', 3) +
      piece('M-11,-12C-14,-28 -12,-44 0,-46C12,-44 14,-28 11,-12Z', {
        colour: '#d9b060',
        pattern: 'weave',
        patternOpacity: 0.6,
        inlineWidth: 0,
        rim: 2,
      }) +
      `<circle cy="-54" r="9" fill="#e6c27a" stroke="${LINE}" stroke-width="2"/><path d="M-11,-34H11" stroke="#b3261e" stroke-width="3"/>`,
  );

/**
 * The fence comes first, so the platform hides the lower part of its posts. The posts end at -30
 * and the platform at -22, which leaves 8 to be seen.
 */
const drillGround = () =>
  stroked('M-116,-2V-30M-84,-2V-30M84,-2V-30M116,-2V-30M-116,-22H-70M116,-22H70', '#c23a28', 3) +
  platform(0, -2, 250, 20, { colour: '#dcb988' }) +
  drum(0, -34, 0.74) +
  dummy(-48) +
  dummy(48) +
  weaponRack(-92) +
  weaponRack(92) +
  banner(-124, 0, 98, '#2f62a8', '武') +
  banner(122, 0, 98, '#2f62a8', '武');

/** A round store of clay under a roof of straw. */
const silo = (x: number, scale: number) =>
  place(
    x,
    0,
    piece('M-34,0V-50H34V0Z', { fill: linear(['#f0d9a4', '#d0a566', '#946a3a'], 0, 0, 1, 0), inlineWidth: 0, rim: 2.2 }) +
      `<path d="M-34,-16H34M-34,-34H34" stroke="#8a5a30" stroke-width="3"/>` +
      piece('M-10,0V-26H10V0Z', { colour: '#6a3a1c', inlineWidth: 1, rim: 2 }) +
      piece('M-46,-46L-6,-94H6L46,-46C20,-38 -20,-38 -46,-46Z', {
        colour: '#d8a848',
        pattern: 'weave',
        patternOpacity: 0.5,
        inlineWidth: 1,
        rim: 2.4,
      }) +
      '<path d="M-30,-48L-4,-90M-12,-43L-1,-90M12,-43L1,-90M30,-48L4,-90" stroke="#8a6420" stroke-width="1.8" opacity=".7"/>',
    { scale },
  );

/**
 * The origin is the middle of the sack's foot; `y` is needed only for a sack that lies on others.
 */
const sack = (x: number, y = 0) =>
  place(
    x,
    y,
    piece('M-7,-20C-18,-12 -18,0 -13,1H13C18,0 18,-12 7,-20Z', { colour: '#c9a46a', inlineWidth: 0, rim: 1.8 }) +
      '<path d="M-7,-20H7" stroke="#b3261e" stroke-width="3.4"/><path d="M-5,-6H5M0,-11V-1" stroke="#7a5226" stroke-width="1.6"/>',
  );

/**
 * The larger silo follows the smaller because their roofs overlap near the middle and it stands in
 * front. The sack at 13,-16 has to follow those at 2 and 24, as it rests on both.
 */
const granary = () =>
  platform(0, 0, 200, 12, { steps: false }) + silo(48, 1) + silo(-44, 1.16) + sack(2) + sack(24) + sack(13, -16) + sack(-90);

/**
 * The posts start at -58, 4 inside the wall that ends at -62, and their tops at -112 go 2 under
 * the roof. The rail comes after the drum and so runs in front of it.
 */
const drumTower = () =>
  platform(0, 0, 168, 12) +
  rampart(0, 0, 128, 62) +
  archedGate(0, 0, 40, 40) +
  stroked('M-46,-58V-112M46,-58V-112', '#a52c20', 5) +
  drum(0, -76, 0.86) +
  stroked('M-46,-64H46', '#a52c20', 3) +
  roof(0, -110, 154, 46, TILES.red, { ridge: 0.36 }) +
  lantern(-46, -104, 0.7) +
  lantern(46, -104, 0.7);

/**
 * The flame's foot sits 2 below the tip of the stick, so the two overlap.
 */
const torch = (x: number) => stroked(path`M${x},0V-44`, '#8a5a30', 3) + blaze(x, -42, 0.5);

/**
 * The order matters: the eyes have to follow the mouth, whose dark fill would hide them, and the
 * platform comes last to cover the foot of the rock. The torches at 66 to each side stand clear of
 * the mouth, which is at most 48 wide to a side.
 */
const cave = () =>
  piece('M-122,0C-118,-46 -96,-70 -66,-92C-50,-126 -10,-140 18,-128C50,-130 74,-104 82,-80C108,-64 116,-30 122,0Z', {
    fill: linear(['#6f9a86', '#3f7a7a@.45', '#2a5666']),
    inlineWidth: 1.4,
    inline: '#e9c06a',
    rim: 2.4,
  }) +
  '<path d="M-88,-8C-92,-38 -80,-62 -64,-78M-40,-100C-30,-112 -16,-118 -2,-120M92,-10C92,-36 84,-56 70,-70M38,-114C52,-108 62,-96 66,-86" ' +
  'fill="none" stroke="#163f46" stroke-width="2" opacity=".6" stroke-linecap="round"/>' +
  piece('M-46,0C-48,-34 -34,-62 -4,-66C30,-66 46,-36 46,0Z', {
    fill: radial(['#3a1a2a', '#1a0c18@.6', '#0a0508'], 0.5, 0.8, 0.8),
    inlineWidth: 2,
    inline: '#8a7658',
    rim: 3,
  }) +
  '<g fill="#ffd24a"><path d="M-17,-34q6,-7 13,0q-7,5 -13,0ZM7,-34q6,-7 13,0q-7,5 -13,0Z"/></g>' +
  torch(-66) +
  torch(66) +
  platform(0, 0, 150, 10);

/**
 * The banners' feet at -58 overlap the wall, whose top is at -66, so they seem to be fixed to it.
 * The weapon racks stand on the ground line and are drawn last, in front of the wall.
 */
const warGate = () =>
  platform(0, 0, 276, 14) +
  rampart(0, 0, 262, 66) +
  archedGate(0, 0, 66, 56) +
  hall(0, -68, 124, 30, { bays: 5, door: false }) +
  roof(0, -96, 190, 44, TILES.night, { ridge: 0.5 }) +
  board(0, -62, '战', '#7d1d15') +
  [-104, 104].map((x) => banner(x, -58, 92, '#b3261e', '战')).join('') +
  weaponRack(-76) +
  weaponRack(76);

/**
 * The type asks for an entry for every house of the layout, so a new house there does not compile
 * until it has a drawing here.
 */
const DRAWINGS: Record<HouseName, () => string> = {
  hall: greatHall,
  fete: altar,
  activity: drumTower,
  skills: drillGround,
  shop,
  help: granary,
  dungeon: cave,
  war: warGate,
};
/**
 * A house without an entry is drawn at 1. The isles do not follow this scale: the hall's platform
 * grows from 270 to about 313, and its isle has to be wide enough by itself.
 */
const SCALE: Partial<Record<HouseName, number>> = { hall: 1.16 };

/**
 * The layout counts y from the upper edge of the common phone's screen; `TOP` adds the strip above
 * it. Whatever belongs to a house should take its height from here, so that it moves along when
 * the layout changes.
 */
const at = (house: HouseName) => ({ x: HOUSES[house].x, y: HOUSES[house].y + TOP });
/**
 * The isle is set 12 below the house's ground line, so the house stands on it and not at its very
 * edge.
 */
const ground = (house: HouseName, seed: number, width: number, height: number) => {
  const { x, y } = at(house);
  return isle(x, y + 12, width, height, seed, { mist: '#f0cfa0' });
};
const drawn = (house: HouseName) => place(at(house).x, at(house).y, DRAWINGS[house](), { scale: SCALE[house] ?? 1 });

const sky = () =>
  `<rect width="${SCENE.width}" height="${SCENE.height}" fill="${linear(['#6f9fb8', '#a9c4c0@.12', '#f3cfa4@.26', '#f6dfb0@.4', '#f0cfa0@.72', '#e6c08a'])}"/>`;

/** What tall phones see above and below: the sky, and the river. */
export const campGround = () => sky() + waves(0, RIVER, SCENE.width, SCENE.height - RIVER);

/**
 * Where two houses share a row, both isles come before both houses; otherwise the second isle
 * could cover part of the first house. Clouds between rows come before the next row's isles and so
 * drift behind its houses. The trees take their y from a house, but their x is fixed and has to be
 * changed by hand if that house moves sideways. The last clouds and the boat hang on `RIVER`
 * instead.
 */
export const guildCamp = () =>
  campGround() +
  sun(560, TOP + 214, 50, '#e8714a') +
  mountains(360, TOP + 470, 980, 260, 23, { count: 10, mist: '#f3cfa4', colours: ['#5a98a8', '#6fae96', '#4f8ba6'] }) +
  cloud(96, TOP + 236, { scale: 0.9 }) +
  cloud(648, TOP + 330, { scale: 0.9, mirrored: true }) +
  ground('hall', 3, 430, 170) +
  pine(170, at('hall').y + 18, 2, { scale: 1.3 }) +
  plum(540, at('hall').y + 18, 5, { scale: 1.05 }) +
  drawn('hall') +
  ground('fete', 5, 262, 150) +
  ground('activity', 6, 250, 150) +
  drawn('fete') +
  drawn('activity') +
  cloud(366, at('skills').y - 92, { scale: 0.8 }) +
  ground('skills', 8, 320, 160) +
  drawn('skills') +
  ground('shop', 11, 262, 150) +
  ground('help', 12, 262, 150) +
  drawn('shop') +
  drawn('help') +
  cloud(360, at('help').y + 66, { scale: 1.1 }) +
  ground('dungeon', 14, 320, 130) +
  ground('war', 15, 352, 130) +
  pine(338, at('war').y + 16, 4, { scale: 1.1 }) +
  drawn('dungeon') +
  drawn('war') +
  cloud(70, RIVER + 24, { scale: 1.2 }) +
  cloud(660, RIVER + 40, { scale: 1.2, mirrored: true }) +
  boat(360, RIVER + 74, { scale: 0.9 });
