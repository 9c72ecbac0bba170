import { ModelBase } from '../../core/ModelBase';
import { ResMgr } from '../../core/resources/ResMgr';
import { type RelicsAdvTable, relicsAdvData } from './hubTables';

/** Knows the modes behind the town's relics. */
export class RelicsAdvModell extends ModelBase {
  getConfig(): RelicsAdvTable['relicsAdv'] | undefined {
    return ResMgr.getInstance().getTable(relicsAdvData)?.relicsAdv;
  }
}
