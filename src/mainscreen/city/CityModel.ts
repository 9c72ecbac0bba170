import { ModelBase } from '../../core/ModelBase';
import { ResMgr } from '../../core/resources/ResMgr';
import type { EffectTable, SceneEffectRow } from '../../common/tables/battleTables';
import type { SystemTable, TownIconRow } from '../mainTables';

/** Tells the town's screen of changes (events of `NCityConst`), and knows its tables. */
export class CityModel extends ModelBase {
  getAcitivtyBtnData(): Readonly<Record<string, TownIconRow>> | undefined {
    return ResMgr.getInstance().getDefaultRes<SystemTable>('system_data_json')?.system_icon;
  }

  getCityEffectConfig(): Readonly<Record<string, SceneEffectRow>> | undefined {
    return ResMgr.getInstance().getDefaultRes<EffectTable>('effect_data_json')?.cityEffectData;
  }
}
