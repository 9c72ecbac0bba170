import { heroData, type HeroTable } from '../../common/tables/heroTables';
import { ModelBase } from '../../core/ModelBase';
import { ResMgr } from '../../core/resources/ResMgr';
import type { MatrixItemData } from './EmbattleConst';
import type { EEmbattleHaloType } from './halo';

/** Knows what halos are called and what they bring. */
export class EmbattleModel extends ModelBase {
  getMatrixConfig(): HeroTable['halo'] | undefined {
    return ResMgr.getInstance().getTable(heroData)?.halo;
  }

  getMatrixDataById(halo: EEmbattleHaloType): HeroTable['halo'][string] | null {
    return this.getMatrixConfig()?.[halo] ?? null;
  }

  getMatrixDataGroup(selected: EEmbattleHaloType): MatrixItemData[] {
    return Object.values(this.getMatrixConfig() ?? {}).map(({ id, name, desc, buff_desc }) => ({
      id,
      name,
      describe: desc,
      buffdescribe: buff_desc,
      isSelect: id === selected,
    }));
  }
}
