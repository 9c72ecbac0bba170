/** The idle campaign: twenty chapters of ten cities, who defends them, and what they yield. */
import { randomFrom } from '../../artwork/kit/random';
import { type GuardTable, type HgChapterRow, type HgStageRow, mainGuardData } from '../../src/features/idle/hangupTables';
import { awards, byKey, item, money, range, round2 } from './awards';
import { effectsOfLand } from './effects';
import { growthTables } from './heroGrowth';
import { HEROES } from './heroes';
import { IDLE_MAPS } from './idleMaps';
import { expTable } from './roleLevels';
import { sample } from './sample';

const STAGES_OF_A_CHAPTER = 10;
const CHAPTERS = [
  '桃园结义', '黄巾之乱', '会盟讨董', '虎牢扬威', '连环妙计', '徐州易主', '濮阳争锋', '辕门射戟', '白门授首', '青梅论英',
  '千里单骑', '官渡鏖兵', '三顾茅庐', '长坂救主', '赤壁东风', '渭水割须', '西川定鼎', '汉中称王', '水淹七军', '五丈秋风',
];
export const LAST_STAGE = CHAPTERS.length * STAGES_OF_A_CHAPTER;
const SCENES = Object.keys(IDLE_MAPS).map(Number);
export const chapterOf = (stage: number): number => Math.ceil(stage / STAGES_OF_A_CHAPTER);

const SHOUTS: [ours: string, theirs: string][] = [
  ['随我杀敌！', '休得猖狂！'], ['先登者赏！', '死守城门！'], ['开门投降！', '放箭！放箭！'], ['今日必破！', '有来无回！'], ['谁敢一战！', '来将通名！'],
];

// ---- What a minute is worth

const HOURS = 8;
/** Players are about so strong when they come to a stage. */
const roleLevelAt = (stage: number) => Math.min(200, Math.max(1, Math.round(stage * 1.17)));
const heroLevelAt = (stage: number) => Math.min(250, Math.max(3, Math.round(stage * 2.07)));
/** Eight hours lift so many heroes by a level, and fill this share of the role's next one. */
const LEVELS = { heroes: 3, role: 0.5 };

const { lev: HERO_LEVELS } = growthTables();
const ROLE_LEVELS = expTable()['1'];
const costOf = (level: number, label: string) =>
  Object.values(HERO_LEVELS[10_000 + level].loss || {}).find((cost) => cost.label === label)?.num ?? 0;
const perMinute = (sum: number, least: number) => Math.max(least, round2(sum / (HOURS * 60)));

function incomeOf(stage: number) {
  const level = heroLevelAt(stage);
  return {
    pm_role_exp: perMinute(ROLE_LEVELS[roleLevelAt(stage)].exp * LEVELS.role, 2),
    pm_hero_exp: perMinute(costOf(level, 'hero_exp') * LEVELS.heroes, 30),
    pm_coin: perMinute(costOf(level, 'coin') * LEVELS.heroes, 80),
    pm_info: 2 + Math.floor(stage / 25),
  };
}

// ---- What a city gives

/** A newcomer's level after each of the first stages: every one opens something. */
const FIRST_LEVELS = [1, 2, 4, 5, 6, 7];

function experienceOf(stage: number): number {
  if (stage >= FIRST_LEVELS.length) return round2(ROLE_LEVELS[roleLevelAt(stage)].exp * 0.15);
  return range(FIRST_LEVELS[stage - 1], FIRST_LEVELS[stage] - 1).reduce((sum, level) => sum + ROLE_LEVELS[level].exp, 0);
}

const PILL = 1000050;
const TOKEN = 1000070;
const equipmentAt = (stage: number) => 5_000_000 + Math.min(16, 1 + Math.floor(stage / 12)) * 1000 + ((stage % 4) + 1) * 10;

// ---- Who defends it

const ranks = (stage: number) => (stage <= 10 ? [1, 2, 3] : stage <= 30 ? [2, 3, 4] : stage <= 60 ? [3, 4, 5] : [4, 5]);

function heroesOf(seed: number, stage: number, count: number): number[] {
  const random = randomFrom(seed);
  const rest = HEROES.filter(({ star }) => ranks(stage).includes(star)).map(({ id }) => id);
  return range(1, count).map(() => rest.splice(Math.floor(random() * rest.length), 1)[0]);
}

const PLACES = [2, 5, 1, 3, 4, 6];
/** One garrison holds all cities of a chapter: some teams are worth more than their heroes' power says. */
const GARRISONS = 7;
const defendersOf = (stage: number): string =>
  heroesOf(chapterOf(stage) * GARRISONS, chapterOf(stage) * STAGES_OF_A_CHAPTER, Math.min(6, 1 + Math.floor(stage / 3)))
    .map((id, i) => [PLACES[i], id])
    .sort(([a], [b]) => a - b)
    .map((entry) => entry.join('#'))
    .join(';');

function stageRow(stage: number): HgStageRow {
  const chapter = chapterOf(stage);
  const [we_shout, enemy_shout] = SHOUTS[stage % SHOUTS.length];
  const income = incomeOf(stage);
  return {
    name: `${CHAPTERS[chapter - 1]}${stage}`, chapter, lev_limit: stage,
    reward: awards(
      money('gain', 'exp', experienceOf(stage)), money('gain', 'coin', round2(income.pm_coin * 60)),
      item('gain', PILL, 5 + Math.floor(stage / 5)), item('gain', equipmentAt(stage), 1)),
    show_reward: awards(
      item('gain', equipmentAt(stage), 1), item('gain', PILL, 1), item('gain', TOKEN, 1), item('gain', 1003010, 1)),
    ...income,
    mon_dmg: 100, mon_warehouse: heroesOf(chapter, stage, 7).join(';'), monster_count: '2:20;4:20;5:40;6:20',
    we_shout, enemy_shout, city_mon: defendersOf(stage),
  };
}

// ---- Its lands

const place = (spot: readonly number[]) => spot.join('#');

function chapterRow(chapter: number): HgChapterRow {
  const scene = SCENES[(chapter - 1) % SCENES.length];
  const { points, roads, siege } = IDLE_MAPS[scene];
  const neighbours = points.map((_, i) => roads.flatMap(([a, b]) => (a === i ? [b + 1] : b === i ? [a + 1] : [])));
  return {
    name: CHAPTERS[chapter - 1], scene, born_point: 1,
    mon_point: points.map((spot, i) => `${i + 1}:${place(spot)}`).join(';'),
    adj_point: neighbours.map((others, i) => `${i + 1}:${place(others)}`).join(';'),
    atk_city_points: siege.map(place).join(';'),
    list: range(1, STAGES_OF_A_CHAPTER).map((i) => (chapter - 1) * STAGES_OF_A_CHAPTER + i).join(','),
    bg_index: ((chapter - 1) % SCENES.length) + 1, scene_effect: effectsOfLand(scene),
  };
}

/** The first one makes a newcomer's first general of five stars. */
const FIRST_AWARD = { stage_id: 1, reward: awards(item('gain', 205040, 50)) || {}, show_sign: 1 };
const awardRows = [FIRST_AWARD, ...range(1, LAST_STAGE / 5).map((i) => ({
  stage_id: i * 5, show_sign: i % 2 ? 0 : 1,
  reward: awards(money('gain', 'gold', 40 + i * 10), item('gain', TOKEN, 1 + Math.floor(i / 4)), item('gain', PILL, 20 * i)) || {},
}))];

export const guardTable = (): GuardTable => ({
  stageData: byKey(range(1, LAST_STAGE), (stage) => stage, stageRow),
  chapterData: byKey(range(1, CHAPTERS.length), (chapter) => chapter, chapterRow),
  bossAwardData: byKey(awardRows.map((row, i) => ({ row, key: i + 1 })), ({ key }) => key, ({ row }) => row),
});

export const tables = [sample(mainGuardData, guardTable)];
