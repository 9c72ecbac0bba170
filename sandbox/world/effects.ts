/** Animations by id: their files, how skills use them, and where they live in the town. */
import { clothPlace, FLAG_SCALE, FLAGS, TOWN_FLAGS, type FlagName } from '../../artwork/scene/flags';
import { effectData, type EffectTable, type SceneEffectRow, type SkillEffectRow } from '../../src/common/tables/battleTables';
import { groundPlace } from '../../src/features/mainscreen/city/townLayout';
import type { SkillEffect } from './heroes';
import { IDLE_MAPS } from './idleMaps';
import { HEAD_BORDER_IDS } from './looks';
import { sample } from './sample';

/** What plays over precious things, by their quality. */
export const TREASURE_EFFECTS = { purple: 1000211, orange: 1000212, red: 1000213 };

const FLAG_NAMES = Object.keys(FLAGS) as FlagName[];
const FIRST_FLAG = 3000011;

/** Files below assets/effect/, without their endings, by animation id. */
export const EFFECT_FILES: Record<number, string> = {
  1000017: 'ui/item-claimable',
  1000081: 'ui/fight-button',
  1000082: 'ui/reconnecting',
  1000083: 'ui/reward-appears',
  1000098: 'ui/guide-light',
  1000099: 'ui/guide-miss',
  1000163: 'ui/guide-skip',
  1000167: 'ui/first-charge',
  [TREASURE_EFFECTS.purple]: 'ui/treasure-purple',
  [TREASURE_EFFECTS.orange]: 'ui/treasure-orange',
  [TREASURE_EFFECTS.red]: 'ui/treasure-red',
  ...Object.fromEntries(HEAD_BORDER_IDS.map((id, i) => [id, `border/border-${i}`])),

  1000005: 'hero/level-gained',
  1000016: 'hero/ten-stars',
  1000035: 'hero/banner-rays',
  1000036: 'hero/banner-burst',
  1000037: 'hero/banner-sparks',
  1000052: 'hero/stage-lights-up',
  1000053: 'hero/power-rises',
  1000054: 'hero/stage-glows',
  1000055: 'hero/halo',
  1000062: 'hero/dissolves',
  1000096: 'hero/line-flash',
  1000070: 'forge/new-piece',
  1000071: 'forge/blow',
  1000072: 'forge/sparks',

  10002061: 'festivals/chest-shakes',
  10002062: 'festivals/chest-opens',
  10002063: 'festivals/chest-shines',
  10002064: 'festivals/chest-bursts',
  1000219: 'festivals/bag-dances',

  1000222: 'artifacts/found',
  1000223: 'artifacts/ledge',

  1000069: 'idle/crossed-blades',
  1000079: 'expedition/burning-ship',

  1000215: 'tomb/portal',
  1000216: 'tomb/chest',
  1000217: 'tomb/slab-breaks',
  1000218: 'tomb/cross-slab-breaks',
  1000226: 'tomb/first-prize',

  1000056: 'travel/privilege-glow',
  1000057: 'travel/seal-flash',

  1000204: 'hero/card-turns',
  1000205: 'hero/card-turns-five-stars',

  1000011: 'fusion/arrival',
  1000012: 'fusion/slot-filled',
  1000013: 'fusion/melting',
  1000014: 'fusion/lights-meet',
  1000153: 'fusion/terrace-glow',

  100006301: 'recruit/gathering',
  100006302: 'recruit/burst',
  100006303: 'recruit/shower',
  1000064: 'recruit/card-flash',
  1000175: 'recruit/card-flash-five-stars',
  1000065: 'recruit/card-glow-four-stars',
  1000066: 'recruit/card-glow-five-stars',
  1000067: 'recruit/falling-light',
  1000154: 'recruit/points-full',
  1000155: 'recruit/points-ready',

  1000007: 'welfare/box-of-three-days',
  1000008: 'welfare/box-of-seven-days',
  1000009: 'welfare/box-of-goals',
  1000165: 'welfare/best-reward',

  1000173: 'guildwar/burning-city',
  1000174: 'guildwar/armies-meet',
  1000178: 'guildwar/own-column',
  1000179: 'guildwar/rival-column',

  1000048: 'guild/last-box',
  1000049: 'guild/skill-rises',

  1000010: 'shops/sparkles',
  1000100: 'shops/shuffle',

  1000029: 'office/exchanged',
  1000030: 'office/banner-chosen',
  100003401: 'office/fire',
  100003402: 'office/burst',
  100003403: 'office/surge',

  1000021: 'idle/chest',
  1000022: 'idle/chest-glints',
  1000023: 'idle/chest-opens',
  1000024: 'idle/coins-behind',
  1000025: 'idle/heap-right',
  1000026: 'idle/heap-left',
  1000027: 'idle/far-heap-left',
  1000028: 'idle/far-heap-right',
  1000050: 'idle/coins-burst',
  1000003: 'idle/crossed-blades',
  1000020: 'idle/challenge-fire',
  1000047: 'idle/open-gate',

  100000201: 'battle/start',
  100003901: 'battle/victory-ink',
  100003902: 'battle/victory-first-letter',
  100003903: 'battle/victory-second-letter',
  100003904: 'battle/victory-light',
  100003905: 'battle/victory',
  1000046: 'battle/victory-rays',
  1000041: 'battle/victory-flag',
  1000042: 'battle/victory-glints',
  1000045: 'battle/firework',
  1000038: 'battle/defeat',

  2000001: 'battle/slash',
  2000002: 'battle/thrust',
  2000003: 'battle/arrow',
  2000004: 'battle/shockwave',
  2000011: 'battle/hit',
  2000012: 'battle/fire',
  2000013: 'battle/poison',
  2000014: 'battle/bleeding',
  2000015: 'battle/stars',
  2000016: 'battle/sealed',
  2000017: 'battle/weaker',
  2000021: 'battle/heal',
  2000022: 'battle/shield',
  2000023: 'battle/stronger',
  2000024: 'battle/rage-gained',
  2000025: 'battle/rage-lost',

  3000001: 'town/smoke',
  3000002: 'town/cranes',
  3000003: 'town/glints',
  3000004: 'town/petals',
  3000005: 'town/fire',
  3000006: 'town/waterfall',
  3000007: 'town/boat',
  3000008: 'town/strollers',
  3000009: 'town/porter',
  ...Object.fromEntries(FLAG_NAMES.map((name, i) => [FIRST_FLAG + i, `town/flag-${name}`])),
};

const NORMAL = 1;
const ACTOR = 1,
  SCENE = 2;
const ABOVE = 1,
  BELOW = 2;
const HEAD = 1,
  MIDDLE = 2,
  FOOT = 3,
  BEFORE_TARGETS = 102;
const OWNER_ONLY = 0,
  EACH_TARGET = 1;

const skillEffect = (ani_id: number, look: Partial<SkillEffectRow> = {}): SkillEffectRow => ({
  ani_id,
  scaleX: 1,
  scaleY: 1,
  bind_type: ACTOR,
  floor_type: ABOVE,
  delay: 0,
  offsetX: 0,
  offsetY: 0,
  node_type: MIDDLE,
  angle: 0,
  tween: '',
  attack_type: OWNER_ONLY,
  blend_type: NORMAL,
  ...look,
});

/** The ids of skill effects: what a striker shows, what happens to those who are struck or helped. */
export const STRIKES = { slash: 2000001, thrust: 2000002, arrow: 2000003, shockwave: 2000004 };
/** The arrows of the idle map are as small as its figures and point to where they fly. */
export const IDLE_ARROW = 2000005;
export const PLAIN_HIT = 2000011;
export const CONSEQUENCES: Record<SkillEffect, number> = {
  burn: 2000012,
  poison: 2000013,
  bleed: 2000014,
  drain: 2000014,
  stun: 2000015,
  taunt: 2000018,
  silence: 2000016,
  palsy: 2000016,
  calm: 2000016,
  weaken: 2000017,
  sunder: 2000017,
  heal: 2000021,
  shield: 2000022,
  guard: 2000022,
  inspire: 2000023,
  rouse: 2000023,
};
/** Asked for by the replay itself. */
const RAGE_GAINED = 1010008,
  RAGE_LOST = 1010009;

/** The way of an arrow: to its target's chest in a quarter of a second. */
const FLIGHT = '2#0#260#0,-90';

const skillEffects = (): Record<string, SkillEffectRow> => ({
  [STRIKES.slash]: skillEffect(2000001, { offsetX: 70 }),
  [STRIKES.thrust]: skillEffect(2000002, { offsetX: 90 }),
  [STRIKES.arrow]: skillEffect(2000003, {
    bind_type: SCENE,
    node_type: 104,
    offsetY: -90,
    tween: FLIGHT,
    attack_type: EACH_TARGET,
  }),
  [STRIKES.shockwave]: skillEffect(2000004, { bind_type: SCENE, node_type: BEFORE_TARGETS, floor_type: BELOW }),
  [IDLE_ARROW]: skillEffect(2000003, { scaleX: 0.33, scaleY: 0.33, tween: '3#0#0#0', attack_type: EACH_TARGET }),
  [PLAIN_HIT]: skillEffect(2000011),
  2000012: skillEffect(2000012, { node_type: FOOT }),
  2000013: skillEffect(2000013, { node_type: FOOT }),
  2000014: skillEffect(2000014),
  2000015: skillEffect(2000015, { node_type: HEAD }),
  2000016: skillEffect(2000016, { node_type: HEAD }),
  2000017: skillEffect(2000017),
  // Anger over the head: stars are for who is stunned.
  2000018: skillEffect(2000024, { scaleX: 0.5, scaleY: 0.5, node_type: HEAD }),
  2000021: skillEffect(2000021, { node_type: FOOT }),
  2000022: skillEffect(2000022),
  2000023: skillEffect(2000023, { node_type: FOOT }),
  [RAGE_GAINED]: skillEffect(2000024),
  [RAGE_LOST]: skillEffect(2000025),
});

/** In units of the panorama: `x`, `y` is the point that smoke, water or a walk starts from. */
const inTown = (ani_id: number, offsetX: number, offsetY: number, scale = 1): SceneEffectRow => ({
  ani_id,
  offsetX,
  offsetY,
  scaleX: scale,
  scaleY: scale,
  blend_type: NORMAL,
});

const flagsInTown = () =>
  TOWN_FLAGS.map((flag) => {
    const ground = groundPlace(flag.slot),
      cloth = clothPlace(flag);
    return inTown(FIRST_FLAG + FLAG_NAMES.indexOf(flag.flag), ground.x + cloth.x, ground.y + cloth.y, FLAG_SCALE);
  });

/** From the middle of a building's ground line. */
const atBuilding = (slot: number, ani_id: number, x: number, y: number, scale: number): SceneEffectRow => {
  const ground = groundPlace(slot);
  return inTown(ani_id, ground.x + x, ground.y + y, scale);
};

const townEffects = (): SceneEffectRow[] => [
  inTown(3000002, 0, 262),
  inTown(3000002, -700, 214, 0.7),
  atBuilding(8, 3000001, 54, -112, 0.5),
  atBuilding(4, 3000001, -88, -34, 0.6),
  atBuilding(4, 3000001, 88, -34, 0.6),
  atBuilding(12, 3000005, 0, -90, 0.7),
  atBuilding(8, 3000005, 0, 0, 0.9),
  inTown(3000006, 1090, 608),
  inTown(3000003, 260, 1000),
  inTown(3000003, 690, 1010),
  inTown(3000003, 1110, 1006),
  inTown(3000003, 1490, 1016),
  inTown(3000007, 222, 1040, 0.85),
  inTown(3000008, 232, 750),
  inTown(3000009, 510, 536),
  inTown(3000004, 264, 680),
  inTown(3000004, 1030, 540),
  inTown(3000004, 954, 898),
  inTown(3000004, 1648, 728),
  ...flagsInTown(),
];

/** On every land of the campaign: smoke over the city, cranes above the road, petals where the squad begins. */
const LAND_EFFECTS = Object.entries(IDLE_MAPS).map(
  ([
    map,
    {
      siege: [, , gate],
      points,
    },
  ]) => ({
    map: Number(map),
    rows: [
      inTown(3000001, gate[0] - 300, gate[1] - 190, 0.6),
      inTown(3000001, gate[0] + 190, gate[1] - 190, 0.6),
      inTown(3000002, points[1][0] - 300, points[1][1] - 330),
      inTown(3000004, points[0][0], points[0][1] - 120),
    ],
  }),
);
const firstOn = (map: number) => (map - 100) * 10;
export const effectsOfLand = (map: number): string =>
  LAND_EFFECTS.find((land) => land.map === map)!
    .rows.map((_, i) => firstOn(map) + i)
    .join(';');
const landEffects = (): EffectTable['hangupmapEffectData'] =>
  Object.fromEntries(LAND_EFFECTS.flatMap(({ map, rows }) => rows.map((row, i) => [firstOn(map) + i, row])));

const effectTable = (): EffectTable => ({
  aniData: Object.fromEntries(Object.entries(EFFECT_FILES).map(([id, res_path]) => [id, { res_path }])),
  skillEffectData: skillEffects(),
  cityEffectData: Object.fromEntries(townEffects().map((row, i) => [i + 1, row])),
  hangupmapEffectData: landEffects(),
});

export const tables = [sample(effectData, effectTable)];
