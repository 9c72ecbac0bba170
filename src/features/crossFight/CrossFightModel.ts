import { ModelBase } from '../../core/ModelBase';
import { ResMgr } from '../../core/resources/ResMgr';
import { type CrossFightTable, crossfightData } from './crossFightTables';

/** Knows the competitions of several servers. */
export class CrossFightModel extends ModelBase {
  getConfig(): CrossFightTable['crossfight'] | undefined {
    return ResMgr.getInstance().getTable(crossfightData)?.crossfight;
  }
}
