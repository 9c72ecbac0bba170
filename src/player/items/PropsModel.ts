/*
 * Looks up goods and equipment sets in two static tables, asking ResMgr on each call; an absent
 * table comes out as undefined.
 */
import { ModelBase } from '../../core/ModelBase';
import { ResMgr } from '../../core/resources/ResMgr';
import type { EquipSetTable, ItemDataConfig, ItemTable } from '../../common/tables/playerTables';
import { heroEqmData, itemData } from '../../common/tables/playerTables';

/** Reads the catalogue of goods and the sets of equipment. */
export class PropsModel extends ModelBase {
  getItemDataConfig(): ItemTable['get_data'] | undefined {
    return ResMgr.getInstance().getTable(itemData)?.get_data;
  }

  getItemDataConfigByBaseId(baseId: number): ItemDataConfig | undefined {
    const row = this.getItemDataConfig()?.[baseId];
    // Writes the key into the shared row, so callers can read base_id from it. Rows taken straight
    // from getItemDataConfig may not have been through this step.
    if (row) row.base_id = Number(baseId);
    return row;
  }

  private get sets(): EquipSetTable | undefined {
    return ResMgr.getInstance().getTable(heroEqmData);
  }

  getEquipSuitMapData(): EquipSetTable['suitMap'] | undefined {
    return this.sets?.suitMap;
  }

  getEquipSuitBaseData(): EquipSetTable['suitBase'] | undefined {
    return this.sets?.suitBase;
  }

  getEquipSuitAttrData(): EquipSetTable['suitAttr'] | undefined {
    return this.sets?.suitAttr;
  }
}
