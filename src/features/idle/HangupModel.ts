import { effectData, type SceneEffectRow } from '../../common/tables/battleTables';
import { ModelBase } from '../../core/ModelBase';
import { ResMgr } from '../../core/resources/ResMgr';
import { PosData } from '../../core/utils/geometry';
import { boxGoods } from '../../player/rewards/boxGoods';
import { HangupConst } from './HangupConst';
import type { HgAwardShow, HgIncomeInfo, HgStageProgress } from './hangupRecords';
import { type GuardTable, type HgBossAwardRow, type HgChapterRow, type HgStageRow, mainGuardData } from './hangupTables';

const placeOf = (text: string): PosData => {
  const [x = 0, y = 0] = text.split('#').map(Number);
  return new PosData(x, y);
};

/** Entries joined by ";", each of two parts. */
const pairsOf = (text: string | undefined, separator: string): [string, string][] =>
  text ? text.split(';').map((entry) => entry.split(separator) as [string, string]) : [];

/** Tells of changes of the idle campaign (events of `HangupConst`), and knows its tables. */
export class HangupModel extends ModelBase {
  private get table(): GuardTable | undefined {
    return ResMgr.getInstance().getTable(mainGuardData);
  }

  // ---- Stages

  getStageData(stageId: number): HgStageRow | undefined {
    return this.table?.stageData[stageId];
  }

  getStageMapId(stageId: number): number {
    return this.chapterOf(stageId)?.scene ?? HangupConst.NULL_MAP_ID;
  }

  getStageLimitLv(stageId: number): number {
    return this.getStageData(stageId)?.lev_limit ?? 0;
  }

  getStageName(stageId: number): string {
    return this.getStageData(stageId)?.name ?? '';
  }

  getChapterNameByStageId(stageId: number): string {
    return this.chapterOf(stageId)?.name ?? '';
  }

  getStageHgInfo(stageId: number): HgIncomeInfo | undefined {
    const row = this.getStageData(stageId);
    return row && { roleExp: row.pm_role_exp, heroExp: row.pm_hero_exp, coinCount: row.pm_coin, intelligence: row.pm_info };
  }

  getCurFightStageInfo(stageId: number): HgStageProgress | undefined {
    const stages = this.stagesOf(this.chapterOf(stageId));
    const place = stages.indexOf(stageId) + 1;
    return place ? { content: `${place}/${stages.length}`, precent: place / stages.length } : undefined;
  }

  getStageAllAwardData(stageId: number): HgAwardShow[] {
    return boxGoods(this.getStageData(stageId)?.show_reward);
  }

  getStageAwardData(stageId: number): HgAwardShow[] {
    return this.getStageAllAwardData(stageId).slice(0, 3);
  }

  // ---- Chapters

  private chapterOf(stageId: number): HgChapterRow | undefined {
    return this.getChapterData(this.getStageData(stageId)?.chapter ?? 0);
  }

  private stagesOf(chapter: HgChapterRow | undefined): number[] {
    return chapter ? chapter.list.split(',').map(Number) : [];
  }

  getChapterData(chapterId: number): HgChapterRow | undefined {
    return this.table?.chapterData[chapterId];
  }

  getIsChapterExist(chapterId: number): boolean {
    return this.getChapterData(chapterId) !== undefined;
  }

  getChapterName(chapterId: number): string {
    return this.getChapterData(chapterId)?.name ?? '';
  }

  getChapterBgIndex(chapterId: number): number {
    return this.getChapterData(chapterId)?.bg_index ?? 1;
  }

  getChapterFirstStageId(chapterId: number): number {
    return this.stagesOf(this.getChapterData(chapterId))[0] ?? 0;
  }

  getChapterLastStageId(chapterId: number): number {
    return this.stagesOf(this.getChapterData(chapterId)).at(-1) ?? 0;
  }

  getHgChapterContent(chapterId: number, stageId: number): string {
    const stages = this.stagesOf(this.getChapterData(chapterId));
    const place = stages.indexOf(stageId) + 1;
    return place ? `挂机中 ...(${place}/${stages.length})` : '';
  }

  // ---- The squad's land

  getChapterPosGroup(stageId: number): PosData[] | undefined {
    const text = this.chapterOf(stageId)?.mon_point;
    return text ? text.split(';').map((entry) => placeOf(entry.split(':')[1]!)) : undefined;
  }

  /** From each point to those that a road joins with it. */
  getNextMonsterPosInfo(stageId: number): Map<number, number[]> {
    return new Map(
      pairsOf(this.chapterOf(stageId)?.adj_point, ':').map(([from, to]) => [Number(from), to.split('#').map(Number)]),
    );
  }

  getChapterBorn(stageId: number): number {
    return this.chapterOf(stageId)?.born_point ?? 0;
  }

  getStageMonsterGroup(stageId: number): number[] {
    return (this.getStageData(stageId)?.mon_warehouse.split(';') ?? []).map(Number);
  }

  /** How many enemies come together, and how often. */
  getStageMonsCountGroup(stageId: number): [count: number, weight: number][] {
    return pairsOf(this.getStageData(stageId)?.monster_count, ':').map(([count, weight]) => [Number(count), Number(weight)]);
  }

  getMonsterAtkValue(stageId: number): number {
    return this.getStageData(stageId)?.mon_dmg ?? 0;
  }

  /** The places of the fight for the city, the last one first. */
  getAtkCityPosGroup(stageId: number): PosData[] {
    const text = this.chapterOf(stageId)?.atk_city_points;
    return text ? text.split(';').map(placeOf).reverse() : [];
  }

  getMajorYeild(stageId: number): string {
    return this.getStageData(stageId)?.we_shout ?? '';
  }

  getEnemyYeild(stageId: number): string {
    return this.getStageData(stageId)?.enemy_shout ?? '';
  }

  /** The defenders of the city by their places. */
  getStageBossMonster(stageId: number): Map<number, number> {
    return new Map(pairsOf(this.getStageData(stageId)?.city_mon, '#').map(([place, baseId]) => [Number(place), Number(baseId)]));
  }

  /** What moves on its land. */
  getMapEffectData(stageId: number): SceneEffectRow[] {
    const rows = ResMgr.getInstance().getTable(effectData)?.hangupmapEffectData;
    return (this.chapterOf(stageId)?.scene_effect.split(';') ?? []).flatMap((id) => rows?.[id] ?? []);
  }

  // ---- Awards for cities

  getBossAwardData(): HgBossAwardRow[] {
    return Object.values(this.table?.bossAwardData ?? {});
  }
}
