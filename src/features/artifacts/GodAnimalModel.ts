/*
 * Answers questions about artifacts and the search for them from two tables, keeping nothing
 * itself. Rows are found by their key, by a key computed from kind and star, or by going through
 * all rows of a part. The tables are fetched anew at each call; while one isn't there, the lookups
 * made here give undefined, lists are empty and counts are 0.
 */
import { ModelBase } from '../../core/ModelBase';
import { ResMgr } from '../../core/resources/ResMgr';
import { compareUp } from '../../core/utils/sorting';
import { levelRow, starRow } from './artifactRules';
import {
  godAnimalData,
  type GodAnimalBaseRow,
  type GodAnimalHandbookRow,
  type GodAnimalLevelRow,
  type GodAnimalLottoProbRow,
  type GodAnimalLottoRow,
  type GodAnimalSkillRow,
  type GodAnimalStarRow,
  searchArtifactData,
} from './artifactTables';

/** What the tables say of artifacts and of the search for them. */
export class GodAnimalModel extends ModelBase {
  get tables() {
    return ResMgr.getInstance().getTable(godAnimalData);
  }

  getGodAnimalBaseInfo(baseId: number): GodAnimalBaseRow | undefined {
    return this.tables?.['1'][baseId];
  }

  /** All kinds. */
  getGodAnimalList(): number[] {
    // Object keys are text, hence the conversion. Whole-number keys come in ascending order, so
    // the kinds do too.
    return Object.keys(this.tables?.['1'] ?? {}).map(Number);
  }

  getGodAnimalHandBookInfo(pairId: number): GodAnimalHandbookRow | undefined {
    return this.tables?.['2'][pairId];
  }

  getGodAnimalLevUpConfig(color: number, lev: number): GodAnimalLevelRow | undefined {
    return levelRow(this.tables, color, lev);
  }

  getGodAnimalStarUpConfig(color: number, star: number): GodAnimalStarRow | undefined {
    return starRow(this.tables, color, star);
  }

  /** So many places are open at a level of the role. */
  getGodAnimalPosConfig(roleLev: number): number {
    // Counts the rows whose level has been reached: with places opening at 1, 20 and 40, a role at
    // level 30 gets 2.
    return Object.values(this.tables?.['5'] ?? {}).filter(({ role_lv }) => role_lv <= roleLev).length;
  }

  getGodAnimalPosLev(pos: number): number | undefined {
    return this.tables?.['5'][pos]?.role_lv;
  }

  getGodAnimalSkillData(baseId: number, star: number): GodAnimalSkillRow | undefined {
    // Kind and star share one key: kind 12 at star 3 is row 1203. Stars must stay below 100, or
    // they would run into the rows of the next kind.
    return this.tables?.['6'][baseId * 100 + star];
  }

  getArtifactModelPath(baseId: number): string | undefined {
    // Goes from the kind to its model's number and from there to the file. An unknown kind looks
    // up row 0, which gives undefined unless the table has such a row.
    return this.tables?.['7'][this.getGodAnimalBaseInfo(baseId)?.modelId ?? 0]?.filePath;
  }

  // ---- The search

  getGodAnimalLottoLossConfig(type: number): GodAnimalLottoRow | undefined {
    const rows = ResMgr.getInstance().getTable(searchArtifactData)?.['1'];
    // If several rows had this type, the first would win.
    return Object.values(rows ?? {}).find((row) => row.type === type);
  }

  /** What a search for a target may bring, of one kind of award. */
  getProbabilityListByTypeAndSign(type: number, awardType: number): GodAnimalLottoProbRow[] {
    // `filter` makes a new array, so sorting it in place leaves the shared table as it was.
    const rows = ResMgr.getInstance().getTable(searchArtifactData)?.['4'];
    return Object.values(rows ?? {})
      .filter((row) => row.type === type && row.award_type === awardType)
      .sort(compareUp('id'));
  }
}
