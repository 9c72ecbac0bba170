import { ModelBase } from '../../core/ModelBase';
import { ResMgr } from '../../core/resources/ResMgr';
import type { UnitHeroRow, UnitRow, UnitTable } from '../../common/tables/playerTables';
import { unitData } from '../../common/tables/playerTables';
import type { LookEntry } from '../../common/global/RoleInfo';

/** Tells of changes of the player's role (events of `GlobalConst`), and knows the enemy teams. */
export class RoleModel extends ModelBase {
  private get units(): UnitTable | undefined {
    return ResMgr.getInstance().getTable(unitData);
  }

  getUnitConfig(unitId: number): UnitRow | undefined {
    return Object.values(this.units?.unit ?? {}).find(({ id }) => Number(id) === unitId);
  }

  /** Who stands in the team, in the table's order. */
  getUnitHeroConfig(unitId: number): UnitHeroRow[] {
    return Object.values(this.units?.hero ?? {}).filter(({ id }) => Number(id) === unitId);
  }

  getLookInfoByType(looks: readonly LookEntry[], key: number): LookEntry | undefined {
    return looks.find((look) => look.key === key);
  }
}
