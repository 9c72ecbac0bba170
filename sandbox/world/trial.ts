/** The endless trial: how strong its stages are, and what they, first victories and the day's places bring. */
import { trialData, type TrialTable } from '../../src/features/trial/trialTables';
import { awards, byKey, item, money, range } from './awards';
import { sample } from './sample';

export const LAST_STAGE = 500;
/** So many stages are fought between two buffs. */
export const STAGES_FOR_A_BUFF = 5;

/** The power of the first stage's team, and by how much each further one is stronger. */
const POWER = { first: 100_000, growth: 1.02 };
export const powerOfStage = (stage: number): number => POWER.first * POWER.growth ** (stage - 1);
/** Players have come to the last stage whose team has this share of their power; 0 for none. */
const PASSES = 0.6;
export const bestStageOf = (power: number): number =>
  Math.max(0, Math.floor(Math.log((PASSES * power) / POWER.first) / Math.log(POWER.growth)) + 1);

const FIRST_UNIT = 301_001;
const RECRUIT_TOKEN = 1000070,
  FAMOUS_TOKEN = 1000080;
const [SILVER_CHEST, GOLDEN_CHEST, DEVICES_CHEST] = [2000002, 2000003, 2000020];

/** Gold grows slowly; every tenth stage adds a rarer token, every fiftieth a chest. */
function firstClear(stage: number) {
  const gold = money('gain', 'gold', 20 + 10 * Math.floor(stage / 25));
  if (stage % 50 === 0)
    return awards(item('gain', stage % 100 ? GOLDEN_CHEST : DEVICES_CHEST, 1 + Math.floor(stage / 200)), gold);
  return awards(item('gain', stage % 10 ? RECRUIT_TOKEN : FAMOUS_TOKEN, stage % 10 ? 2 : 1), gold);
}

const RANKS: [min: number, max: number, gold: number, chest: number, count: number][] = [
  [1, 1, 300, GOLDEN_CHEST, 3],
  [2, 2, 250, GOLDEN_CHEST, 2],
  [3, 3, 200, GOLDEN_CHEST, 1],
  [4, 10, 150, SILVER_CHEST, 3],
  [11, 20, 120, SILVER_CHEST, 2],
  [21, 50, 80, SILVER_CHEST, 1],
  [51, 100, 50, RECRUIT_TOKEN, 2],
];

const trialTable = (): TrialTable => ({
  '2': byKey(
    range(1, LAST_STAGE),
    (stage) => stage,
    (stage) => ({
      id: stage,
      name: `第${stage}关`,
      unit_id: FIRST_UNIT + stage - 1,
      award: awards(money('gain', 'coin', 19_500 + 500 * stage), money('gain', 'hero_exp', 29_400 + 600 * stage)) || {},
    }),
  ),
  '3': byKey(
    range(1, LAST_STAGE / STAGES_FOR_A_BUFF).map((place) => place * STAGES_FOR_A_BUFF),
    (stage) => stage,
    (stage) => ({ award: firstClear(stage) || {} }),
  ),
  '4': byKey(
    RANKS.map((row, i) => ({ row, key: i + 1 })),
    ({ key }) => key,
    ({ row: [min, max, gold, chest, count] }) => ({
      min,
      max,
      award: awards(item('gain', chest, count), money('gain', 'gold', gold)) || {},
    }),
  ),
});

export const tables = [sample(trialData, trialTable)];
