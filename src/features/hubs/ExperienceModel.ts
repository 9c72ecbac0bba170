import { ModelBase } from '../../core/ModelBase';
import { ResMgr } from '../../core/resources/ResMgr';
import { type LilianTable, lilianData } from './hubTables';

/** Knows the daily modes. */
export class ExperienceModel extends ModelBase {
  getConfig(): LilianTable['lilian'] | undefined {
    return ResMgr.getInstance().getTable(lilianData)?.lilian;
  }
}
