import { ResMgr } from '../../core/resources/ResMgr';
import { PropsCtrl } from '../items/PropsCtrl';
import { type AttrEntry, AttrNameConst } from '../../common/global/AttrNameConst';
import type { WeaponTable } from '../../common/tables/heroTables';
import { heroWeaponData } from '../../common/tables/heroTables';

const weapons = (): WeaponTable | undefined => ResMgr.getInstance().getTable(heroWeaponData);

/** What a divine weapon gives at a level; strengthening raises only attributes that the weapon has by itself. */
export function getHeroShenBingAttrList(baseId: number, level: number): AttrEntry[] {
  const bonus = (level > 0 && weapons()?.strengthen[level]?.attr) || {};
  return AttrNameConst.GETATTRLISTBYATTR(PropsCtrl.getInstance().getItemDataConfigByBaseId(baseId)?.attr).map((attr) => ({
    ...attr,
    value: attr.value + Math.trunc(Number(bonus[attr.key] ?? 0)),
  }));
}

/** The talents that levels of a divine weapon wake, the first ones first; one of them is the weapon's own. */
export function weaponTalents(baseId: number): { lev: number; desc: string }[] {
  const table = weapons();
  const own = table?.strengthen_talent[baseId];
  return Object.entries(table?.talent_info ?? {})
    .map(([level, { desc }]) => ({ lev: Number(level), desc: own?.lev === Number(level) ? own.desc : desc }))
    .sort((a, b) => a.lev - b.lev);
}
