import { ModelBase } from '../../core/ModelBase';
import { ResMgr } from '../../core/resources/ResMgr';
import { generalData } from './generalTables';
import type { ProbabilityEntry } from './officeRecords';

/** Tells the office's windows of changes, and what summons may bring. */
export class GeneraloModel extends ModelBase {
  getProbabilityData(realm: number): ProbabilityEntry[] {
    return Object.values(ResMgr.getInstance().getTable(generalData)?.['5'] ?? {})
      .filter((row) => row.realm === realm)
      .map(({ item_id, number, tex }) => ({ base_id: item_id, num: number, probability: tex }));
  }
}
