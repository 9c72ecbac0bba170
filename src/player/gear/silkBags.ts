import { ResMgr } from '../../core/resources/ResMgr';
import type { SilkBagTable } from '../../common/tables/heroTables';
import { heroJinnangData } from '../../common/tables/heroTables';

const silkBags = (): SilkBagTable | undefined => ResMgr.getInstance().getTable(heroJinnangData);

export const silkBagInfo = (baseId: number): SilkBagTable['infoBase'][string] | undefined => silkBags()?.infoBase[baseId];

/** The role's level that opens a hero's place. */
export const silkPlaceLevel = (pos: number): number => silkBags()?.pos[pos]?.need_role_lev ?? Infinity;

/** What a hero makes of a silk bag, beyond what everyone does. */
export interface SilkDescEntry {
  base_id: number;
  desc: string;
}

export const silkBagMasters = (baseId: number): SilkDescEntry[] =>
  Object.values(silkBags()?.desc ?? {})
    .filter(({ item_id }) => item_id === baseId)
    .flatMap(({ hero, desc }) => Object.values(hero).map((id) => ({ base_id: Number(id), desc })));
