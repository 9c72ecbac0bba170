import type { Motif } from '../../../artwork/icons/motifs';
import { type EquipSetTable, heroEqmData } from '../../../src/common/tables/playerTables';
import { attrs, type AttrName, awards, money, round2 } from '../awards';
import { sample } from '../sample';
import { COLOUR, from, GROUP, type Goods } from './goods';

/** One make of equipment: four pieces, in the order of the slots, and the weapon's shape. */
interface Make {
  set: string;
  pieces: [weapon: string, top: string, skirt: string, boots: string];
  weapon: Motif;
  color: number;
  star: number;
  /** Attack of the weapon; the other pieces follow from it. */
  attack: number;
  dye: string;
  desc: string;
}

const make = (
  set: string,
  pieces: string,
  weapon: Motif,
  color: number,
  star: number,
  attack: number,
  dye: string,
  desc: string,
): Make => ({ set, pieces: pieces.split(' ') as Make['pieces'], weapon, color, star, attack, dye, desc });

const { green, blue, purple, orange, red } = COLOUR;

/** From the first to the last tier. Three pieces of one are forged into one of the next. */
const MAKES: Make[] = [
  make('乡勇', '柴刀 粗布衣 麻布护腿 草鞋', 'sabre', green, 1, 900, '#b79a6a', '昨天还在种地，今天已经上阵。'),
  make('郡兵', '环首刀 皮甲 皮裙甲 布履', 'sword', green, 2, 1000, '#8a4a2c', '郡中库房所出，擦一擦还能用。'),
  make('戍边', '青铜剑 札甲 札甲裙 牛皮靴', 'sword', blue, 1, 1150, '#a8452f', '守过三年边关，连风沙都认得它。'),
  make('先登', '铁脊矛 铁札甲 铁札裙 攀城靴', 'spear', blue, 2, 1300, '#8a5a2c', '第一个登上城头的人，穿的就是这身。'),
  make('折冲', '开山斧 鱼鳞甲 鱼鳞裙 铁头靴', 'axe', blue, 3, 1450, '#7a2a4a', '折冲于千里之外，首先得走得到千里之外。'),
  make(
    '虎贲',
    '虎贲槊 虎贲铠 虎贲裙甲 虎贲靴',
    'trident',
    purple,
    1,
    1650,
    '#c8902c',
    '天子近卫之选，人人能徒手搏虎。虎有异议。',
  ),
  make('羽林', '羽林戟 羽林铠 羽林裙甲 羽林靴', 'halberd', purple, 2, 1850, '#2f8a76', '为国羽翼，如林之盛。'),
  make('陷阵', '陷阵锤 陷阵铠 陷阵裙甲 陷阵靴', 'hammer', orange, 1, 2300, '#3a4a5a', '陷阵之志，有死无生。'),
  make(
    '白毦',
    '白毦剑 白毦铠 白毦裙甲 白毦靴',
    'sword',
    orange,
    2,
    2850,
    '#e8e4d8',
    '西方上兵也。盔上一簇白羽，敌人远远就认得。',
  ),
  make('虎豹', '虎豹枪 虎豹铠 虎豹裙甲 虎豹靴', 'spear', orange, 3, 3500, '#2a3a4a', '天下骁锐，百人将中选一人。'),
  make('龙骧', '龙骧刀 龙骧铠 龙骧裙甲 龙骧靴', 'glaive', orange, 4, 4300, '#2f62a8', '龙骧虎步，高下在心。'),
  make('凤翎', '凤翎双剑 凤翎铠 凤翎裙甲 凤翎靴', 'twinSwords', orange, 5, 5300, '#7a2a7a', '凤羽所制，落雨不湿，落泪不锈。'),
  make('赤霄', '赤霄剑 赤霄铠 赤霄裙甲 赤霄靴', 'sword', red, 1, 6500, '#1f2a3a', '高祖提三尺剑取天下，剑名赤霄。'),
  make('麒麟', '麒麟戟 麒麟铠 麒麟裙甲 麒麟靴', 'halberd', red, 2, 8000, '#2f7a5a', '仁兽现世，必有英主。'),
  make('玄武', '玄武斧 玄武铠 玄武裙甲 玄武靴', 'axe', red, 3, 9800, '#66737a', '龟蛇同体，攻守兼备，就是有点沉。'),
  make('苍龙', '苍龙矛 苍龙铠 苍龙裙甲 苍龙靴', 'snakeSpear', red, 4, 12_000, '#2f5a9a', '或潜于渊，或飞于天。'),
  make('天命', '天命剑 天命铠 天命裙甲 天命靴', 'sword', red, 5, 14_700, '#e8d8a8', '受命于天，既寿永昌。'),
];

/** Slots by type, each with the one attribute that it adds and how much of it stands against one point of attack. */
const SLOTS: { attr: AttrName; share: number; motif?: Motif }[] = [
  { attr: 'attack', share: 1 },
  { attr: 'life', share: 20 / 3, motif: 'breastplate' },
  { attr: 'physicalDefence', share: 1 / 3, motif: 'battleSkirt' },
  { attr: 'spellDefence', share: 1 / 3, motif: 'boots' },
];

export const equipmentId = (tier: number, type: number): number => 5000000 + tier * 1000 + type * 10;

export const EQUIPMENT: Goods[] = MAKES.flatMap(({ pieces, weapon, color, star, attack, dye, desc }, i) =>
  SLOTS.map(({ attr, share, motif = weapon }, slot) => ({
    id: equipmentId(i + 1, slot + 1),
    name: pieces[slot],
    group: GROUP.equipment,
    type: slot + 1,
    color,
    star,
    desc,
    lev: Math.max(1, i * 10),
    attr: attrs({ [attr]: attack * share }),
    can_sell: 1,
    sell_prize: awards(money('gain', 'coin', round2(300 * 1.75 ** i))),
    ...from(590, 200, 280),
    look: { motif, tier: Math.min(6, color + (star > 3 ? 1 : 0)), dye },
  })),
);

/**
 * The first tier that is worth wearing as a set, and what two, three and four pieces of one add: each less than the step
 * to a piece of the next tier, so that whoever puts on something better never loses by it.
 */
const FIRST_SET = 7;
const SET_BONUSES: [pieces: number, attr: AttrName, share: number][] = [
  [2, 'life', 0.6],
  [3, 'physicalDefence', 0.03],
  [4, 'attack', 0.1],
];

function equipmentSets(): EquipSetTable {
  const sets = MAKES.slice(FIRST_SET - 1).map((entry, i) => ({ ...entry, id: i + 1, tier: FIRST_SET + i }));
  return {
    suitMap: Object.fromEntries(
      sets.flatMap(({ id, tier }) => SLOTS.map((_, slot) => [equipmentId(tier, slot + 1), { suit_id: id }])),
    ),
    suitBase: Object.fromEntries(sets.map(({ id, set }) => [id, { name: `${set}套装` }])),
    suitAttr: Object.fromEntries(
      sets.flatMap(({ id, attack }) =>
        SET_BONUSES.map(([num, attr, share], i) => [
          (id - 1) * SET_BONUSES.length + i + 1,
          { suit_id: id, num, attr: attrs({ [attr]: attack * share }) },
        ]),
      ),
    ),
  };
}

export const tables = [sample(heroEqmData, equipmentSets)];
