import { type AttrEntry, AttrNameConst } from '../../common/global/AttrNameConst';
import { heroSealData, type SealLevelRow, type SealRefineRow, type SealTable } from '../../common/tables/heroTables';
import { ResMgr } from '../../core/resources/ResMgr';
import type { ItemShowData } from '../bag/ItemShowData';
import { PropsCtrl } from '../items/PropsCtrl';
import { type RewardVo, rewardsIn } from '../items/RewardVo';
import { getSealBasePower } from './sealAttributes';
import { getSealInfoDataByBaseId } from './sealMasters';
import { sealNeeds } from './sealNeeds';

const seals = (): SealTable | undefined => ResMgr.getInstance().getTable(heroSealData);

/** What a level of a seal adds, what the next one costs, and what all so far have cost. */
export interface SealLevUpData {
  loss_list: readonly RewardVo[];
  attrList: AttrEntry[];
  back_list: readonly RewardVo[];
}

/** Refining also takes plain seals. */
export interface SealJlData extends SealLevUpData {
  needNumList: { base_id: number; num: number }[];
  /** The plain seals that all levels so far have taken, by colour. */
  returnList: { base_id: number; color: number; num: number }[];
}

function rowOf<Row>(levels: Record<string, Row> | undefined, baseId: number, level: number): Row | null {
  const row = PropsCtrl.getInstance().getItemDataConfigByBaseId(baseId);
  return (row && levels?.[row.type * 10_000 + row.color * 1000 + level]) ?? null;
}

const step = ({ loss, attr, back }: SealLevelRow | SealRefineRow): SealLevUpData => ({
  loss_list: rewardsIn(loss),
  attrList: AttrNameConst.GETATTRLISTBYATTR(attr, true).sort((a, b) => a.key - b.key),
  back_list: rewardsIn(back),
});

export function getSealLevUpData(baseId: number, level: number): SealLevUpData | null {
  const row = rowOf(seals()?.['2'], baseId, level);
  return row && step(row);
}

/** The seal of the same line in another colour. */
export const getHeroSealMapData = (baseId: number, color: number): { to_bid: number } | null =>
  seals()?.['6'][10 * baseId + color] ?? null;

export function getSealJlData(baseId: number, level: number): SealJlData | null {
  const row = rowOf(seals()?.['3'], baseId, level);
  if (!row) return null;
  return {
    ...step(row),
    needNumList: sealNeeds(row.num).flatMap(({ color, num }) => {
      const to = getHeroSealMapData(baseId, color);
      return to ? [{ base_id: to.to_bid, num }] : [];
    }),
    returnList: sealNeeds(row.return_num).map((spent) => ({ base_id: baseId, ...spent })),
  };
}

const isPaid = ({ loss_list }: SealLevUpData): boolean =>
  loss_list.every(({ base_id, quantity }) => PropsCtrl.getInstance().ownedNum(base_id) >= quantity);

/** The seal can be strengthened now. */
export function checkSealStrengLevUpRed(baseId: number, level: number): boolean {
  const row = level < (getSealInfoDataByBaseId(baseId)?.max_lev ?? 0) ? getSealLevUpData(baseId, level) : null;
  return row !== null && isPaid(row);
}

/** The seal can be refined now. */
export function checkSealJlUpRed(baseId: number, level: number): boolean {
  const row = level < (getSealInfoDataByBaseId(baseId)?.max_refine_lev ?? 0) ? getSealJlData(baseId, level) : null;
  const props = PropsCtrl.getInstance();
  return row !== null && isPaid(row) && row.needNumList.every(({ base_id, num }) => props.findSealGoodsNum(base_id) >= num);
}

type Seal = Pick<ItemShowData, 'base_id' | 'exattr'>;

/** The second seal is better: by its colour, or by its power. */
export function getSealComparison(worn: Seal, other: Seal): boolean {
  const props = PropsCtrl.getInstance();
  const [a, b] = [worn, other].map(({ base_id }) => props.getItemDataConfigByBaseId(base_id));
  return a !== undefined && b !== undefined && (a.color < b.color || getSealBasePower(other) > getSealBasePower(worn));
}
