import { ModelBase } from '../../core/ModelBase';
import { ResMgr } from '../../core/resources/ResMgr';
import type { CombTable } from '../../common/tables/playerTables';
import { combData } from '../../common/tables/playerTables';

/** Tells of changes in the bag, and knows what fragments are composed into. */
export class BackpackModel extends ModelBase {
  private get compositions(): CombTable | undefined {
    return ResMgr.getInstance().getTable(combData);
  }

  getHeroCombData(): CombTable['2'] {
    return this.compositions?.['2'] ?? {};
  }

  getGodAnimalCombData(): CombTable['6'] {
    return this.compositions?.['6'] ?? {};
  }
}
