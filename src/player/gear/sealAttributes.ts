import { ResMgr } from '../../core/resources/ResMgr';
import { BackpackCtrl } from '../bag/BackpackCtrl';
import type { ItemShowData } from '../bag/ItemShowData';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { PropsCtrl } from '../items/PropsCtrl';
import type { AttrMap, OrEmpty } from '../../common/tables/playerTables';
import { type AttrEntry, AttrNameConst } from '../../common/global/AttrNameConst';
import { heroSealData } from '../../common/tables/heroTables';

/** Sub-tables of levels. */
const STRENGTHEN = '2';
const REFINE = '3';

/** What a seal of this kind gains at a level, all attributes. */
function gained(baseId: number, subTable: typeof STRENGTHEN | typeof REFINE, level: number): OrEmpty<AttrMap> {
  const row = PropsCtrl.getInstance().getItemDataConfigByBaseId(baseId);
  const levels = ResMgr.getInstance().getTable(heroSealData)?.[subTable];
  return (row && levels?.[row.type * 10000 + row.color * 1000 + level]?.attr) ?? '';
}

/** Attributes that a seal doesn't have by itself are not gained. */
const raised = (attrs: AttrEntry[], by: OrEmpty<AttrMap>): AttrEntry[] =>
  attrs.map((attr) => ({ ...attr, value: attr.value + Math.trunc(Number((by || {})[attr.key] ?? 0)) }));

/** The base attributes of a seal at its strengthening level. */
export const getSealStrengAttr = (baseId: number, level: number): AttrEntry[] =>
  raised(
    AttrNameConst.GETATTRLISTBYATTR(PropsCtrl.getInstance().getItemDataConfigByBaseId(baseId)?.attr),
    gained(baseId, STRENGTHEN, level),
  );

/** What refining adds to a seal, percentages included, by attribute id. */
export const getSealJlAttr = (baseId: number, level: number): AttrEntry[] =>
  AttrNameConst.GETATTRLISTBYATTR(gained(baseId, REFINE, level), true).sort((a, b) => a.key - b.key);

export function getSealBasePower({ base_id, exattr }: Pick<ItemShowData, 'base_id' | 'exattr'>): number {
  const backpack = BackpackCtrl.getInstance();
  const attrs = getSealStrengAttr(base_id, backpack.getSealStrengLev(exattr));
  return GlobalCtrl.getInstance().getFighting2(raised(attrs, gained(base_id, REFINE, backpack.getSealRefineLev(exattr))));
}
