import { ResMgr } from '../../core/resources/ResMgr';
import type { SilkBagTable } from '../../common/tables/heroTables';
import { heroJinnangData } from '../../common/tables/heroTables';

const silkBags = (): SilkBagTable | undefined => ResMgr.getInstance().getTable(heroJinnangData);

export const silkBagInfo = (baseId: number): SilkBagTable['infoBase'][string] | undefined => silkBags()?.infoBase[baseId];

/** What a hero makes of a silk bag, beyond what everyone does. */
export interface SilkDescEntry {
  base_id: number;
  desc: string;
}

export const silkBagMasters = (baseId: number): SilkDescEntry[] =>
  Object.values(silkBags()?.desc ?? {})
    .filter(({ item_id }) => item_id === baseId)
    .flatMap(({ hero, desc }) => Object.values(hero).map((id) => ({ base_id: Number(id), desc })));
