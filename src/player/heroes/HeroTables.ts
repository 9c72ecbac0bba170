import type {
  RecommendedLineupRow,
  CareerStageRow,
  CareerStarRow,
  HeroBaseRow,
  HeroLevelRow,
  HeroStarRow,
  LevelLimitRow,
} from '../../common/tables/heroTables';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import type { AttrEntry } from '../../common/global/AttrNameConst';
import { CtrlBase } from '../../core/CtrlBase';
import { oncePer } from '../../core/utils/oncePer';
import { rewardVo } from '../items/RewardVo';
import { HeroConst } from './HeroConst';
import { HeroModel } from './HeroModel';
import type { HeroInfoData } from './HeroRecord';
import { heroAttrs } from './heroWorth';
import { type StarUpNeeds, starUpNodes } from './starUp';
import { type HeroTalent, heroTalents } from './talents';

/** What a hero's stars consume, by the star that it leaves. Read once: whoever looks at the roster asks for every hero. */
const starUpsOf = oncePer((_hero: HeroBaseRow): StarUpNeeds[] => []);

/** Tables are small, and their rows stand in the order of their keys. */
function find<Row extends object>(table: Record<string, Row> | undefined, wanted: Partial<Row>): Row | null {
  const columns = Object.entries(wanted) as [keyof Row, number][];
  return Object.values(table ?? {}).find((row) => columns.every(([name, value]) => Number(row[name]) === value)) ?? null;
}

type TalentLevel = { level: number; stage: number };

/** What the tables say of heroes: the ground on which `HeroCtrl` stands. */
export class HeroTables extends CtrlBase<HeroModel> {
  protected override m_curModel = new HeroModel();

  getHeroBaseByBaseId(baseId: number): HeroBaseRow | null {
    return this.m_curModel.getHeroBaseData()?.[baseId] ?? null;
  }

  /** A team that is recommended for a kingdom. */
  getRecommondBattle(kingdom: number): RecommendedLineupRow | null {
    return find(this.m_curModel.getRecommondBattleConfig(), { id: kingdom });
  }

  getHeroBaseByCombinationId(skillId: number): HeroBaseRow | null {
    const rows = Object.entries(this.m_curModel.getHeroBaseData() ?? {});
    const [base_id, row] = rows.find(([, { combo_skill }]) => combo_skill === skillId) ?? [];
    return row ? Object.assign(row, { base_id }) : null;
  }

  getHeroSkillListByBaseId(baseId: number): number[] {
    const row = GlobalCtrl.getInstance().getCurlModel().getHeroBaseData(baseId);
    return row
      ? ([row.normal_skill, row.anger_skill, row.combo_skill].filter(
          (skill) => typeof skill === 'number' && skill > 0,
        ) as number[])
      : [];
  }

  /** A hero that nobody owns. What isn't told is as the catalogue has it. */
  getHeroInfoDataByParam(base_id: number, star = 0, stage = 0, lev = 0): HeroInfoData {
    const row = GlobalCtrl.getInstance().getCurlModel().getHeroBaseData(base_id);
    if (!row) return { base_id };
    const stars = star || row.star;
    return { base_id, star: stars, stage: stage || Math.min(stars, HeroConst.HERO_STAGE_MAX), lev: lev || 1, career: row.career };
  }

  /** What it would be worth. */
  getHeroStarAndStageAndLevAttrSum(star: number, stage: number, lev: number, career: number, base_id: number): AttrEntry[] {
    const row = this.getHeroBaseByBaseId(base_id);
    if (!row) return [];
    // Who has no level and no stage yet counts as having the first.
    const [level, step] = [lev || 1, stage || 1];
    const talents = this.getHeroTalentDataListByBaseId(base_id, this.getHeroTalentLevDataListByStarAndStage(star, step));
    return heroAttrs({
      base: row.attr,
      level: this.getHeroLevDataByCareerAndLev(career, level)?.attr,
      stage: this.getHeroStageAttrByCareerAndStage(career, step)?.attr,
      star: this.getStarUpAttrDataByCareerAndStar(career, star) ?? undefined,
      talent: talents.findLast(({ isActivate }) => isActivate)?.talent_data.attr,
    });
  }

  // ---- Growth

  getHeroLevDataByCareerAndLev(career: number, lev: number): HeroLevelRow | null {
    return this.m_curModel.getHeroLevData()?.[10_000 * career + lev] ?? null;
  }

  getHeroStageByStage(stage: number): { need_lev: number } | null {
    return GlobalCtrl.getInstance().getCurlModel().getHeroStageData()?.[stage] ?? null;
  }

  getHeroStageAttrByCareerAndStage(career: number, stage: number): CareerStageRow | null {
    return find(this.m_curModel.getHeroStageAttrData(), { career, stage });
  }

  getStarConfigByStar(star: number): HeroStarRow | undefined {
    return this.m_curModel.getHeroStarUpData()?.[star];
  }

  getStarUpAttrDataByCareerAndStar(career: number, star: number): CareerStarRow | null {
    return find(this.m_curModel.getHeroStarUpAttrData(), { career, star });
  }

  /** What the step to the next star consumes; nothing for a hero that has all of its stars. */
  getHeroStarUpDataListByStar(baseId: number, star: number): StarUpNeeds | null {
    const hero = this.getHeroBaseByBaseId(baseId);
    const row = this.getStarConfigByStar(star);
    if (!hero || !row || hero.max_star <= star) return null;
    return (starUpsOf(hero)[star] ??= {
      need_item: rewardVo(Object.values(row.item_loss || {})[0]),
      nodes: starUpNodes(row.loss, baseId, (id) => this.getHeroBaseByBaseId(id)),
    });
  }

  getHeroLevLimitDataByStarAndStage(star: number, stage: number): LevelLimitRow | null {
    return find(this.m_curModel.getHeroLevLimitData(), { star, stage });
  }

  // ---- Talents

  getHeroTalentLevDataByStarAndStage(star: number, stage: number): TalentLevel | null {
    return this.m_curModel.getHeroTanlentLevData()?.[10 * star + stage] ?? null;
  }

  /** Stages unlock their talents at any star. */
  getHeroTalentLevDataByStage(stage: number): TalentLevel | null {
    return this.getHeroTalentLevDataByStarAndStage(1, stage);
  }

  /** The talents that are awake: those of the stages, then those of the stars above five. */
  getHeroTalentLevDataListByStarAndStage(star: number, stage: number): TalentLevel[] {
    const levels: (TalentLevel | null)[] = [];
    for (let reached = 1; reached <= stage; reached++) levels.push(this.getHeroTalentLevDataByStage(reached));
    for (let reached = HeroConst.TALENT_STAGE_MAX + 1; reached <= star; reached++) {
      levels.push(this.getHeroTalentLevDataByStarAndStage(reached, stage));
    }
    return levels.filter((level) => level !== null);
  }

  getHeroTalentDataByBaseIdAndTalentLev(baseId: number, level: number): HeroTalent['talent_data'] | null {
    return this.m_curModel.getHeroTalentData()?.[baseId * 100 + level] ?? null;
  }

  getHeroTalentDataListByBaseId(baseId: number, levels: readonly { level: number }[]): HeroTalent[] {
    return heroTalents(baseId, levels);
  }
}
