/*
 * Looks up the town's icons and scene effects in the tables of `ResMgr`. Nothing is kept here:
 * each call asks the manager again, and both answers are undefined while the table isn't there, so
 * callers must cope with that.
 */
import { ModelBase } from '../../../core/ModelBase';
import { ResMgr } from '../../../core/resources/ResMgr';
import type { SceneEffectRow } from '../../../common/tables/battleTables';
import { effectData } from '../../../common/tables/battleTables';
import type { TownIconRow } from '../../../player/main/mainTables';
import { systemData } from '../../../player/main/mainTables';

/** Tells the town's screen of changes (events of `NCityConst`), and knows its tables. */
export class CityModel extends ModelBase {
  getAcitivtyBtnData(): Readonly<Record<string, TownIconRow>> | undefined {
    return ResMgr.getInstance().getTable(systemData)?.system_icon;
  }

  getCityEffectConfig(): Readonly<Record<string, SceneEffectRow>> | undefined {
    return ResMgr.getInstance().getTable(effectData)?.cityEffectData;
  }
}
