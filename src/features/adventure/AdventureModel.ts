import { ModelBase } from '../../core/ModelBase';
import { ResMgr } from '../../core/resources/ResMgr';
import { adventureData, type KillChestRow } from './adventureTables';

/** The tomb's table; what the server tells is with the controller. */
export class AdventureModel extends ModelBase {
  /** The chests for guards that were killed, the nearest first. */
  getTarAwardInfo(): KillChestRow[] {
    return Object.values(ResMgr.getInstance().getTable(adventureData)?.target ?? {});
  }
}
