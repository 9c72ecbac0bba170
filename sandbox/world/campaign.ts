/** The idle campaign: twenty chapters of ten cities, who defends them, and what they yield. */
import { type GuardTable, type HgChapterRow, type HgStageRow, mainGuardData } from '../../src/features/idle/hangupTables';
import { awards, byKey, item, money, range, round2 } from './awards';
import { CHAPTERS } from './chapters';
import { effectsOfLand } from './effects';
import { growthTables } from './heroGrowth';
import { IDLE_MAPS } from './idleMaps';
import { fromFrontToBack } from './lineUps';
import { expTable } from './roleLevels';
import { sample } from './sample';

const STAGES_OF_A_CHAPTER = 10;
export const LAST_STAGE = CHAPTERS.length * STAGES_OF_A_CHAPTER;
const SCENES = Object.keys(IDLE_MAPS).map(Number);
export const chapterOf = (stage: number): number => Math.ceil(stage / STAGES_OF_A_CHAPTER);
/** Within its chapter. */
const numberOf = (stage: number): number => stage - (chapterOf(stage) - 1) * STAGES_OF_A_CHAPTER;
const isLast = (stage: number): boolean => numberOf(stage) === STAGES_OF_A_CHAPTER;

/** Whom the player faces there: a garrison is called by its city. Before the next chapter its commander comes out himself. */
export function enemyAt(stage: number): string {
  const { city, garrison } = CHAPTERS[chapterOf(stage) - 1];
  return isLast(stage) ? `主帅${garrison.at(-1)!.name}` : `${city}守军`;
}

const SHOUTS: [ours: string, theirs: string][] = [
  ['随我杀敌！', '休得猖狂！'],
  ['先登者赏！', '死守城门！'],
  ['开门投降！', '放箭！放箭！'],
  ['今日必破！', '有来无回！'],
  ['谁敢一战！', '来将通名！'],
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

function incomeOf(stage: number) {
  const level = heroLevelAt(stage);
  const perMinute = (sum: number, first: number, each: number) => Math.round(Math.max(sum / (HOURS * 60), first + each * stage));
  return {
    pm_role_exp: perMinute(ROLE_LEVELS[roleLevelAt(stage)].exp * LEVELS.role, 2, 0.3),
    // Whoever takes a city sees at least these two grow.
    pm_hero_exp: perMinute(costOf(level, 'hero_exp') * LEVELS.heroes, 25, 3) + stage,
    pm_coin: perMinute(costOf(level, 'coin') * LEVELS.heroes, 65, 7) + stage,
    pm_info: 2 + Math.floor(stage / 25),
  };
}

// ---- What a city gives

/** A newcomer's level after each of the first stages: every one opens something. */
const FIRST_LEVELS = [1, 2, 4, 5, 6, 7];

function experienceOf(stage: number): number {
  if (stage >= FIRST_LEVELS.length) return round2(ROLE_LEVELS[roleLevelAt(stage)].exp * (stage <= 30 ? 0.4 : 0.15));
  return range(FIRST_LEVELS[stage - 1], FIRST_LEVELS[stage] - 1).reduce((sum, level) => sum + ROLE_LEVELS[level].exp, 0);
}

const PILL = 1000050;
const TOKEN = 1000070;
const equipmentAt = (stage: number) => 5_000_000 + Math.min(16, 1 + Math.floor(stage / 12)) * 1000 + ((stage % 4) + 1) * 10;

// ---- Who defends it

/** Where so many stand, those in front first. */
const STANDS = [[2], [2, 5], [1, 3, 5], [1, 2, 3, 5], [1, 2, 3, 4, 6], [1, 2, 3, 4, 5, 6]];
const sizeOf = (stage: number): number => Math.min(STANDS.length, 1 + Math.floor((stage - 1) / 3));

function defendersOf(stage: number): string {
  const { garrison } = CHAPTERS[chapterOf(stage) - 1];
  const [men, commander] = [garrison.slice(0, -1), garrison.at(-1)!];
  const team = isLast(stage) ? [...men.slice(0, sizeOf(stage) - 1), commander] : men.slice(0, sizeOf(stage));
  return fromFrontToBack(team)
    .map(({ id }, i) => `${STANDS[team.length - 1][i]}#${id}`)
    .join(';');
}

/** The garrison's men roam the land as well, somewhat more of them than stand at the gate. */
function bandsOf(stage: number): Pick<HgStageRow, 'mon_warehouse' | 'monster_count'> {
  const { garrison } = CHAPTERS[chapterOf(stage) - 1];
  const most = Math.min(STANDS.length, sizeOf(stage) + 1);
  return {
    mon_warehouse: garrison
      .slice(0, -1)
      .map(({ id }) => id)
      .join(';'),
    monster_count: `${most - 1}:40;${most}:60`,
  };
}

function stageRow(stage: number): HgStageRow {
  const chapter = chapterOf(stage);
  const { name, shout } = CHAPTERS[chapter - 1];
  const [we_shout, enemy_shout] = SHOUTS[stage % SHOUTS.length];
  const income = incomeOf(stage);
  return {
    name: `${name} ${numberOf(stage)}`,
    chapter,
    lev_limit: numberOf(stage) === 1 ? Math.ceil(stage * 0.75) : 1,
    reward: awards(
      money('gain', 'exp', experienceOf(stage)),
      money('gain', 'coin', round2(income.pm_coin * 60)),
      money('gain', 'hero_exp', round2(income.pm_hero_exp * 30)),
      item('gain', PILL, 5 + Math.floor(stage / 5)),
      item('gain', equipmentAt(stage), 1),
    ),
    show_reward: awards(
      item('gain', equipmentAt(stage), 1),
      item('gain', PILL, Math.ceil(stage / 4)),
      item('gain', TOKEN, 1),
      item('gain', 1003010, 1),
    ),
    ...income,
    mon_dmg: 100,
    ...bandsOf(stage),
    we_shout,
    enemy_shout: isLast(stage) ? shout : enemy_shout,
    city_mon: defendersOf(stage),
  };
}

// ---- Its lands

const place = (spot: readonly number[]) => spot.join('#');

function chapterRow(chapter: number): HgChapterRow {
  const scene = SCENES[(chapter - 1) % SCENES.length];
  const { points, roads, siege } = IDLE_MAPS[scene];
  const neighbours = points.map((_, i) => roads.flatMap(([a, b]) => (a === i ? [b + 1] : b === i ? [a + 1] : [])));
  return {
    name: CHAPTERS[chapter - 1].name,
    scene,
    born_point: 1,
    mon_point: points.map((spot, i) => `${i + 1}:${place(spot)}`).join(';'),
    adj_point: neighbours.map((others, i) => `${i + 1}:${place(others)}`).join(';'),
    atk_city_points: siege.map(place).join(';'),
    list: range(1, STAGES_OF_A_CHAPTER)
      .map((i) => (chapter - 1) * STAGES_OF_A_CHAPTER + i)
      .join(','),
    bg_index: ((chapter - 1) % SCENES.length) + 1,
    scene_effect: effectsOfLand(scene),
  };
}

/** The first one makes a newcomer's first general of five stars. */
const FIRST_AWARD = { stage_id: 1, reward: awards(item('gain', 205040, 50)) || {}, show_sign: 1 };
const awardRows = [
  FIRST_AWARD,
  ...range(1, LAST_STAGE / 5).map((i) => ({
    stage_id: i * 5,
    show_sign: i % 2 ? 0 : 1,
    reward:
      awards(
        money('gain', 'gold', 40 + i * 10),
        // With the last city of a chapter come ten draws at once.
        item('gain', TOKEN, (i % 2 ? 1 : 10) + Math.floor(i / 4)),
        item('gain', PILL, 20 * i),
      ) || {},
  })),
];

export const guardTable = (): GuardTable => ({
  stageData: byKey(range(1, LAST_STAGE), (stage) => stage, stageRow),
  chapterData: byKey(range(1, CHAPTERS.length), (chapter) => chapter, chapterRow),
  bossAwardData: byKey(
    awardRows.map((row, i) => ({ row, key: i + 1 })),
    ({ key }) => key,
    ({ row }) => row,
  ),
});

export const tables = [sample(mainGuardData, guardTable)];
