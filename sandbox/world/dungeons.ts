/** The daily dungeons, the tower's floors and the secret areas: who defends them, what they ask, and what they pay. */
import { DailyDungeonConst, dailyDungeonType } from '../../src/features/dungeons/DailyDungeonConst';
import {
  type DungeonBaseConfig,
  type DungeonCondition,
  type DungeonTable,
  dungeonData,
  fairylandData,
  type FairylandTable,
  type SecretAreaConfig,
} from '../../src/features/dungeons/dungeonTables';
import { AREAS, areaSkillId, bonusText } from './areaSkills';
import { awards, byKey, item, money, range, round2 } from './awards';
import { guardTable } from './campaign';
import { usualPower } from './roleLevels';
import { sample } from './sample';
import { powerOfCity } from './strengths';
import { FLOORS, guardsOf, powerOfFloor } from './units';

const { runningMan, coin, exp, hero, shenqi, fuwen, fairyland } = dailyDungeonType;
const { dailyDungeonOpenLev, runningManOpenLev } = DailyDungeonConst;

export const ROUNDS = 15;
const cond = (label: string, value: number | string): DungeonCondition => ({ type: 'cond', label, target_value: String(value) });
const NOTHING = {
  diff: 0,
  diff_lv: 0,
  round: ROUNDS,
  unit_id: 0,
  auto_conds: '',
  zero_reset: 0,
  show_award: '',
  first_award: '',
  first_show_award: '',
  pass_award: '',
} as const;

/** Links stages to their neighbours. */
const chained = (stages: readonly Omit<DungeonBaseConfig, 'pre_id' | 'next_id'>[]): DungeonBaseConfig[] =>
  stages.map((stage, i) => ({ ...stage, pre_id: stages[i - 1]?.id ?? 0, next_id: stages[i + 1]?.id ?? 0 }));

// ---- The tower

const PILL = 1000050,
  ANY_FIVE_STARS = 100020,
  FOUR_STAR_FRAGMENT = 100070,
  FAMOUS_TOKEN = 1000080;

/** What every tenth floor gives once. */
function milestone(floor: number): DungeonBaseConfig['pass_award'] {
  if (floor === 10) return awards(item('gain', 5003010, 1), item('gain', 5003040, 1));
  const tens = floor / 10;
  if (tens % 3 === 0) return awards(item('gain', ANY_FIVE_STARS, 50));
  return tens % 3 === 1
    ? awards(item('gain', FAMOUS_TOKEN, 2 + Math.floor(tens / 10)), money('gain', 'gold', 100 + 20 * tens))
    : awards(item('gain', FOUR_STAR_FRAGMENT, 30), money('gain', 'gold', 100 + 20 * tens));
}

const tower = (): DungeonBaseConfig[] =>
  chained(
    range(1, FLOORS).map((floor) => ({
      ...NOTHING,
      id: 1010000 + floor,
      name: `过关斩将${floor}层`,
      type: runningMan,
      unit_id: guardsOf(floor),
      fc: powerOfFloor(floor),
      pass: floor,
      enter_conds: { '0': cond('lev', runningManOpenLev) },
      zero_reset: 1,
      award: awards(
        money('gain', 'coin', round2(5000 + 900 * (floor - 1))),
        money('gain', 'hero_exp', round2(2000 + 450 * (floor - 1))),
      ),
      first_award: awards(item('gain', PILL, 5 + Math.floor((floor - 1) / 2))),
      pass_award: floor % 10 ? '' : milestone(floor),
    })),
  );

// ---- The daily dungeons

/** Grades 1 to 3, then five steps of each further one. */
const GRADES = [[1, 0], [2, 0], [3, 0], ...[4, 5, 6].flatMap((grade) => range(1, 5).map((step) => [grade, step]))];
const TOP_LEVEL = 110;
const SHARE_OF_POWER = 0.8;
/** A newcomer is led into the first one. */
const FIRST_POWER = 12_000;
const CHEST_MINUTES = 90;
/** Role levels come so much quicker than cities. */
export const cityAt = (level: number): number => Math.max(1, Math.round(level / 1.17));

/** What a run pays, by the role level that opens the stage and the stage's place. */
const PAY: Record<number, (level: number, place: number) => DungeonBaseConfig['award']> = {
  [coin]: (level) => awards(money('gain', 'coin', round2(chest(level).pm_coin * CHEST_MINUTES))),
  [exp]: (level) => awards(money('gain', 'hero_exp', round2(chest(level).pm_hero_exp * CHEST_MINUTES))),
  [hero]: (_, place) =>
    awards(item('gain', FOUR_STAR_FRAGMENT, 5 + place), item('gain', ANY_FIVE_STARS, 2 + Math.floor(place / 3))),
  [shenqi]: (_, place) =>
    awards(money('gain', 'artifact_soul', 150 + 50 * place), item('gain', 1000150, 1 + Math.floor(place / 9))),
  [fuwen]: (_, place) => awards(money('gain', 'strategy', 100 + 40 * place), item('gain', 2000022, 1 + Math.floor(place / 9))),
};

let cities: ReturnType<typeof guardTable>['stageData'] | undefined;
const chest = (level: number) => (cities ??= guardTable().stageData)[cityAt(level)];

const NAMES: Record<number, string> = {
  [coin]: '铜币副本',
  [exp]: '经验副本',
  [hero]: '武将副本',
  [shenqi]: '神兵副本',
  [fuwen]: '锦囊副本',
};

const daily = (type: dailyDungeonType): DungeonBaseConfig[] =>
  chained(
    GRADES.map(([diff, diff_lv], place) => {
      const first = dailyDungeonOpenLev[type - coin];
      const level = Math.round(first + ((TOP_LEVEL - first) * place) / (GRADES.length - 1));
      const fc = type === coin && !place ? FIRST_POWER : round2(SHARE_OF_POWER * usualPower(level));
      return {
        ...NOTHING,
        id: 1_000_001 + type * 10_000 + place,
        name: NAMES[type],
        type,
        fc,
        pass: place + 1,
        diff,
        diff_lv,
        enter_conds: { '0': cond('lev', level), '1': cond('fight_capacity', fc) },
        award: PAY[type](level, place),
      };
    }),
  );

// ---- The secret areas

export const AREA_LEVEL = 75;
const STAGES = 10;
/** A stage is held like this city of the campaign. */
export const cityOfStage = (stage: number): number => 45 + 5 * stage;
const PEARL = 1002060;

const area = (realm: number): DungeonBaseConfig[] =>
  chained(
    range(1, STAGES).map((stage) => {
      const count = stage <= 3 ? 1 : stage <= 7 ? 2 : 3;
      const award = awards(money('gain', 'ware_soul', 260 + 60 * stage), item('gain', PEARL, 1 + Math.floor(stage / 4)));
      const seals = awards(
        ...[1, 2].map((kind) => item('gain', 6_000_000 + (count + 1) * 1000 + (realm * 2 - 2 + kind) * 10, 1)),
      );
      return {
        ...NOTHING,
        id: 1_070_000 + realm * 1000 + stage,
        name: `${AREAS[realm - 1].name} 第${stage}关`,
        type: fairyland,
        fc: Math.round(powerOfCity(cityOfStage(stage))),
        pass: stage,
        enter_conds: { '0': cond('lev', AREA_LEVEL), '2': cond('realm', `{{${realm},${count}}}`) },
        award,
        first_award: award,
        show_award: seals,
        first_show_award: seals,
      };
    }),
  );

// ---- Tries and prices

const KINDS = [runningMan, coin, exp, hero, shenqi, fuwen, fairyland];
const PRICES = { usual: range(1, 10).map((purchase) => 20 * purchase), tower: [50, 100, 150] };
const costs = KINDS.flatMap((type) => {
  const prices = type === runningMan ? PRICES.tower : PRICES.usual;
  return prices.map((gold, i) => ({ type, min_count: i + 1, max_count: i + 1 === prices.length ? 999 : i + 1, gold }));
});

export const dungeonTable = (): DungeonTable => ({
  baseConfig: byKey(
    [...tower(), ...[coin, exp, hero, shenqi, fuwen].flatMap(daily), ...range(1, AREAS.length).flatMap(area)],
    ({ id }) => id,
    (row) => row,
  ),
  typeConfig: byKey(
    KINDS,
    (type) => type,
    (type) => ({ count: 2, privilege_count: type === fairyland ? 1 : 0 }),
  ),
  costConfig: byKey(
    costs.map((row, i) => ({ row, key: i + 1 })),
    ({ key }) => key,
    ({ row }) => row,
  ),
});

const RANKS: [min: number, max: number, souls: number, gold: number][] = [
  [1, 1, 2000, 300],
  [2, 2, 1600, 250],
  [3, 3, 1300, 200],
  [4, 10, 1000, 160],
  [11, 20, 800, 130],
  [21, 50, 600, 100],
];

const fairylandTable = (): FairylandTable => ({
  secretArea: byKey(
    range(1, AREAS.length),
    (realm) => realm,
    (realm): SecretAreaConfig => ({
      name: AREAS[realm - 1].name,
      type: fairyland,
      number: 6,
      txt: bonusText(realm),
      skill1_id: areaSkillId(realm),
      skill2_id: '',
      skill3_id: '',
    }),
  ),
  secretAreaRank: Object.fromEntries(
    RANKS.map(([min, max, souls, gold], i) => [
      i + 1,
      { min, max, award: awards(item('gain', 20, souls), item('gain', 2, gold)) || {} },
    ]),
  ),
});

export const tables = [sample(dungeonData, dungeonTable), sample(fairylandData, fairylandTable)];
