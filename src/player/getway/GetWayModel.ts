import { ModelBase } from '../../core/ModelBase';
import { ResMgr } from '../../core/resources/ResMgr';
import type { ClientTable } from '../../common/tables/playerTables';
import { clientData } from '../../common/tables/playerTables';

/** Reads the places where goods are obtained. */
export class GetWayModel extends ModelBase {
  getGetWayData(): ClientTable | undefined {
    return ResMgr.getInstance().getTable(clientData);
  }
}
