/** What guilds cost and bring: levels, the daily fete, skills and activity. */
import { CAREERS, HIGHEST_SKILL, skillRow, SKILLS_EACH } from '../../src/features/guild/guildRules';
import {
  guildActiveData,
  type GuildActiveTable,
  guildData,
  guildFeteData,
  type GuildFeteTable,
  guildSkillData,
  type GuildSkillTable,
  type GuildTable,
} from '../../src/features/guild/guildTables';
import type { AwardEntry, AwardList } from '../../src/common/tables/playerTables';
import { awards, byKey, money, range } from './awards';
import { sample } from './sample';

const list = (...entries: AwardEntry[]): AwardList => awards(...entries) || {};
const contribution = (num: number) => money('gain', 'contribution', num);
const coins = (num: number) => money('gain', 'coin', num);

/** On each server there are these, and whatever players found. */
export const GUILD_NAMES = [
  '桃园义军',
  '虎牢雄关',
  '赤壁水师',
  '洛阳旧部',
  '江东子弟',
  '西凉铁骑',
  '卧龙书院',
  '凤雏别院',
  '燕云十八',
  '青州兵团',
  '荆襄名士',
  '天府之国',
];
export const GUILD_BOARDS = [
  '每天祭祀别忘了，碎片大家互相帮！',
  '不强求上线，有空来喝杯茶就好。',
  '冲级的兄弟看过来，求援必应！',
  '乱世相逢即是缘，同袍同泽共进退。',
];
/** What guilds call to those whom they meet in war. */
export const GUILD_DECLARATIONS = [
  '三路齐发，今夜便取你城池！',
  '兵来将挡，水来土掩，放马过来！',
  '久闻大名，特来讨教。',
  '战鼓已响，谁与争锋？',
  '胜败乃兵家常事，请多指教。',
];

// ---- The guild

export const HIGHEST_LEVEL = 30;
const NEVER = 999_999_999;
const PLACES = { first: 20, most: 30 };

/** Row by row: the numbers that the client and the server share. */
const CFG: readonly (readonly [val: number | string, remark: string])[] = [
  [100, '创建军团需要元宝'],
  [18, '创建军团需要等级'],
  [0, '创建军团需要vip等级'],
  [18, '申请军团需要等级'],
  [1000, '改名消耗元宝'],
  [50, '军团邮件消耗元宝'],
  [20, '军团招募消耗'],
  [48, '军团自动转让小时数'],
  [2, '求援位个数'],
  [7, '每天免费援助次数'],
  ['[100030,100040,100050,100060]', '求援物品列表'],
  [HIGHEST_LEVEL, '军团最高等级'],
  [30, '援助成功获得军团贡献'],
  [2, '求援位置数量'],
  ['[{4,1,50000},{9,1,200}]', '求援最终奖励'],
  [10, '收费援助次数'],
  [10, '收费援助需要消耗x元宝'],
  [5, '求援位被援助次数'],
  ['[1,2,3,4]', '军团旗帜列表'],
  [100, '改旗号消耗'],
  [30, '创建军团需要充值金钱'],
];

export const guildTable = (): GuildTable => ({
  '4': byKey(
    range(1, HIGHEST_LEVEL),
    (level) => level,
    (level) => ({
      exp: level < HIGHEST_LEVEL ? 1000 * level : NEVER,
      member_num: Math.min(PLACES.first + level - 1, PLACES.most),
    }),
  ),
  cfg: byKey(
    CFG.map(([val, remark], i) => ({ row: i + 1, val, remark })),
    ({ row }) => row,
    ({ val, remark }) => ({ val, remark }),
  ),
});

// ---- The fete

const fete = (label: string, price: number, gained: number, guild_exp: number) => ({
  loss: list(money('loss', label, price)),
  contribution: gained,
  guild_exp,
});
const box = (count: number, gained: number, coin: number) => ({ count, award: list(contribution(gained), coins(coin)) });

export const feteTable = (): GuildFeteTable => ({
  '1': { 1: fete('coin', 20_000, 100, 50), 2: fete('gold', 100, 250, 100), 3: fete('gold', 300, 800, 200) },
  '2': { 1: box(1000, 50, 10_000), 2: box(2000, 100, 15_000), 3: box(3000, 200, 20_000) },
});

// ---- Skills

/** Hundredths of a percent for each level. */
const PER_LEVEL = '50';
/** The attributes of the six positions: those who strike, and those who endure and help. */
const STRIKERS = [51, 53, 22, 23, 77, 18],
  HELPERS = [51, 53, 22, 23, 78, 70];

/** How costs grow: from a level on by so much more each. */
const STEPS = [
  [2, 2],
  [10, 4],
  [20, 6],
  [30, 8],
] as const;
const growth = (level: number): number => (level === 1 ? 1 : growth(level - 1) + STEPS.findLast(([from]) => level >= from)![1]);
const FIRST_COST = 6000,
  PER_POSITION = 0.2,
  COINS_A_POINT = 600;
const coinsFor = (position: number, level: number) =>
  Math.round(FIRST_COST * growth(level) * (1 + PER_POSITION * (position - 1)));

/** The role's level from which a skill may rise so far. */
const NEEDED = [
  [36, 120],
  [31, 90],
  [26, 60],
  [21, 30],
  [1, 0],
] as const;

const RISES = range(1, HIGHEST_SKILL).flatMap((lev) =>
  range(1, SKILLS_EACH).map((pos) => ({ pos, lev, coin: coinsFor(pos, lev) })),
);

/** Half of the coins and all of the contribution that the first levels have cost. */
function refunds(): GuildSkillTable['3'] {
  let spent = 0;
  return byKey(
    RISES.map(({ coin }, i) => ({ level: i + 1, spent: (spent += coin) })),
    ({ level }) => level,
    (row) => ({ return: list(coins(row.spent / 2), contribution(row.spent / COINS_A_POINT)) }),
  );
}

export const skillTable = (): GuildSkillTable => ({
  '1': byKey(
    CAREERS.flatMap((career) => range(1, SKILLS_EACH).map((pos) => ({ career, pos }))),
    ({ career, pos }) => (career - 1) * SKILLS_EACH + pos,
    ({ career, pos }) => ({ career, pos, base_attr: { [(career <= 2 ? STRIKERS : HELPERS)[pos - 1]]: PER_LEVEL } }),
  ),
  '2': byKey(
    RISES,
    ({ pos, lev }) => skillRow(pos, lev),
    ({ pos, lev, coin }) => ({
      pos,
      lev,
      need_lev: NEEDED.find(([from]) => lev >= from)![1],
      loss: list(money('loss', 'coin', coin), money('loss', 'contribution', coin / COINS_A_POINT)),
    }),
  ),
  '3': refunds(),
});

// ---- Activity

export const HIGHEST_ACTIVITY = 50;

const DEEDS: readonly (readonly [desc: string, value: number, limit: number])[] = [
  ['军团副本鼓舞', 5, 1],
  ['升级军团技能', 10, 3],
  ['挑战军团副本', 5, 3],
  ['军团商店消费', 5, 2],
  ['祭祀(礼宗庙)', 5, 1],
  ['祭祀(祭地祇)', 10, 1],
  ['祭祀(祀天神)', 20, 1],
];
const FIRST_LEVELS = [5, 10];

export const activityTable = (): GuildActiveTable => ({
  '1': Object.fromEntries(DEEDS.map(([desc, value, limit], i) => [i + 1, { value, limit, clear: 1, desc }])),
  '2': byKey(
    range(0, HIGHEST_ACTIVITY),
    (level) => level,
    (level) => ({
      exp: FIRST_LEVELS[level] ?? 100 * level - 150,
      attr: { 11: String(100 * level), 13: String(10 * level) },
      award: level ? list(contribution(100 + 50 * Math.floor((level - 1) / 10)), coins(10_000 * level)) : '',
    }),
  ),
});

export const tables = [
  sample(guildData, guildTable),
  sample(guildFeteData, feteTable),
  sample(guildSkillData, skillTable),
  sample(guildActiveData, activityTable),
];
