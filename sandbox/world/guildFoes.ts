/** What a guild fights against: the bosses of its dungeon, and the one that comes every day. */
import { type GuildDungeonTable, guildDungeonData } from '../../src/features/guild/dungeon/guildDungeonTables';
import type { AwardEntry, AwardList, UnitRow } from '../../src/common/tables/playerTables';
import { type GuildBossTable, guildBossData } from '../../src/features/guildBoss/guildBossTables';
import { awards, byKey, item, money, range, round2 } from './awards';
import { HEROES, type HeroSheet } from './heroes';
import { figureOf } from './looks';
import { sample } from './sample';

const list = (...entries: AwardEntry[]): AwardList => awards(...entries) || {};
const contribution = (num: number) => money('gain', 'contribution', num);
const coins = (num: number) => money('gain', 'coin', num);

// ---- Who they are

export const CHAPTERS = 65;
const DAILY = 12;
const FIRST = { chapter: 201_001, daily: 10_001 };

/** Who rises again would have his life twice: these two never stand alone. */
const RISING = [405_030, 305_120];
/** Who drinks life takes all of it back from a weak team, whose fight would count for nothing. */
const famous = ({ id, star, skills }: HeroSheet) => star >= 3 && !RISING.includes(id) && skills.anger.effect !== 'drain';
/** The great names come last. Each is met once; the greatest wait for everybody together. */
const BOSSES = HEROES.filter(famous).sort((a, b) => a.star - b.star || ((a.id * 7) % 97) - ((b.id * 7) % 97));

const row = (id: number, { id: hero_base_id, name }: HeroSheet): UnitRow => ({ id, name, hero_base_id });

export const bossUnits = (): UnitRow[] => [
  ...BOSSES.slice(0, CHAPTERS).map((hero, i) => row(FIRST.chapter + i, hero)),
  ...BOSSES.slice(-DAILY).map((hero, i) => row(FIRST.daily + i, hero)),
];

/** As it stands on the daily boss's screen. */
export const figureOfUnit = (unitId: number): number => figureOf(bossUnits().find(({ id }) => id === unitId)!.hero_base_id);
export const unitOfChapter = (chapter: number): number => FIRST.chapter + chapter - 1;
export const unitOfDay = (day: number): number => FIRST.daily + (day % DAILY);

// ---- The dungeon

const DIGITS = [...'零一二三四五六七八九'];
const inWords = (number: number): string => {
  const [tens, ones] = [Math.floor(number / 10), number % 10];
  return `${tens > 1 ? DIGITS[tens] : ''}${tens ? '十' : ''}${ones ? DIGITS[ones] : ''}`;
};

/** By places: what the first chapter pays; each further one a little more. */
const BANDS: readonly [min: number, max: number, contribution: number, coins: number][] = [
  [1, 1, 300, 75_000],
  [2, 2, 280, 70_000],
  [3, 3, 260, 65_000],
  [4, 10, 200, 50_000],
  [11, 15, 160, 40_000],
  [16, 20, 120, 30_000],
  [21, 50, 100, 25_000],
];
const PRICES = [20, 40, 80, 120];

export function dungeonTable(): GuildDungeonTable {
  const chapters = range(1, CHAPTERS);
  const bands = chapters.flatMap((dungeon_id) =>
    BANDS.map(([min, max, gained, coin]) => ({
      dungeon_id,
      min,
      max,
      award: list(contribution(gained + 5 * (dungeon_id - 1)), coins(coin + 2000 * (dungeon_id - 1))),
    })),
  );
  return {
    '1': byKey(
      chapters,
      (id) => id,
      (id) => ({
        id,
        name: `第${inWords(id)}章`,
        hurt_award: list(contribution(8 + 2 * id), coins(18_000 + 2000 * id)),
        kill_award: list(contribution(200)),
        kill_guild_exp: 100,
        unit_id: unitOfChapter(id),
      }),
    ),
    '2': Object.fromEntries(bands.map((band, i) => [i + 1, band])),
    '3': Object.fromEntries(PRICES.map((gold, i) => [i + 1, { gold }])),
  };
}

// ---- The daily boss

const HOUR = 3600;
export const BOSS_DAY = {
  open_day: 2,
  boss_start_time: 8 * HOUR,
  boss_end_time: 14 * HOUR - 1,
  snatch_start_time: 14 * HOUR,
  snatch_end_time: 20 * HOUR,
  boss_times: 3,
  snatch_times: 3,
  boss_cd: 120,
  snatch_cd: 120,
  snatch_rate: 2500,
};

const SPOILS = 2_000_024;
/** By places of guilds: the share of what the first one gets, and how many spoils. */
const GUILD_BANDS: readonly (readonly [lower: number, upper: number, share: number, spoils: number])[] = [
  [1, 1, 1, 1],
  [2, 2, 0.8, 1],
  [3, 3, 0.65, 1],
  [4, 5, 0.5, 1],
  [6, 10, 0.35, 0],
  [11, 9999, 0.2, 0],
];
/** The older the world, the more. */
const AGES = [
  { from: 1, to: 55, gold: 300, souls: 5000 },
  { from: 56, to: 200, gold: 500, souls: 8000 },
];
const PLAYER_BANDS: readonly (readonly [lower: number, upper: number, contribution: number])[] = [
  [1, 1, 2000],
  [2, 2, 1700],
  [3, 3, 1500],
  [4, 10, 1200],
  [11, 20, 1000],
  [21, 50, 800],
  [51, 100, 600],
  [101, 200, 450],
  [201, 9999, 300],
];

export function bossTable(): GuildBossTable {
  const shared = range(0, DAILY - 1).flatMap((day) =>
    AGES.flatMap(({ from, to, gold, souls }) =>
      GUILD_BANDS.map(([lower, upper, share, spoils]) => ({
        unit_id: unitOfDay(day),
        lower,
        upper,
        world_lev_lower: from,
        world_lev_upper: to,
        award: list(
          money('gain', 'gold', round2(gold * share)),
          money('gain', 'artifact_soul', round2(souls * share)),
          item('gain', SPOILS, spoils),
        ),
      })),
    ),
  );
  const own = PLAYER_BANDS.map(([lower, upper, gained]) => ({
    lower,
    upper,
    award: list(contribution(gained), coins(100 * gained)),
  }));
  const numbered = <Row extends object>(rows: readonly Row[]) =>
    Object.fromEntries(rows.map((one, i) => [i + 1, { id: i + 1, ...one }]));
  return { '1': { '1': BOSS_DAY }, '2': numbered(shared), '3': numbered(own) };
}

export const tables = [sample(guildDungeonData, dungeonTable), sample(guildBossData, bossTable)];
