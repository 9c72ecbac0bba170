import { ResMgr } from '../../core/resources/ResMgr';
import { type AttrEntry, AttrNameConst } from '../../common/global/AttrNameConst';
import type { SealInfoRow, SealTable } from '../../common/tables/heroTables';
import { heroSealData } from '../../common/tables/heroTables';

const seals = (): SealTable | undefined => ResMgr.getInstance().getTable(heroSealData);

export const getSealInfoDataByBaseId = (baseId: number): SealInfoRow | undefined => seals()?.['1'][baseId];

function highest<Row>(rows: Record<string, Row> | undefined, isReached: (row: Row) => boolean): number {
  return Math.max(
    0,
    ...Object.entries(rows ?? {})
      .filter(([, row]) => isReached(row))
      .map(([level]) => Number(level)),
  );
}

/** Both seals of a hero raise it to a master of them; the level counts that the lower one has. */
export const getSealStrengDsLevBuyStrengLev = (level: number): number => highest(seals()?.['5'], (row) => row.stren_lev <= level);
export const getSealJlDsLevBuyJlLev = (level: number): number => highest(seals()?.['4'], (row) => row.refine_lev <= level);

/** What a master gains, percentages included. */
export const strengthenMasterAttrs = (master: number): AttrEntry[] =>
  AttrNameConst.GETATTRLISTBYATTR(seals()?.['5'][master]?.attr, true);
export const refineMasterAttrs = (master: number): AttrEntry[] =>
  AttrNameConst.GETATTRLISTBYATTR(seals()?.['4'][master]?.attr, true);
