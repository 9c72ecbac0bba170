import { type AwardEntry, combData, type CombRecipe, type CombTable, type OrEmpty } from '../../common/tables/playerTables';
import { ModelBase } from '../../core/ModelBase';
import { ResMgr } from '../../core/resources/ResMgr';

/** The only entry of a list. */
export const entryOf = (list: OrEmpty<Record<string, AwardEntry>>): AwardEntry | undefined => (list ? list['0'] : undefined);

/** The recipes, and what the forge's windows listen to. */
export class CombModel extends ModelBase {
  private table: CombTable | undefined;
  private byResult: Map<number | undefined, { id: number; row: CombRecipe }> | undefined;

  private get recipes(): CombTable | undefined {
    return (this.table ??= ResMgr.getInstance().getTable(combData));
  }

  getEquipCombConfigData(): CombTable['1'] {
    return this.recipes?.['1'] ?? {};
  }

  getSilkCombConfigData(): CombTable['5'] {
    return this.recipes?.['5'] ?? {};
  }

  /** How this is forged. */
  recipeFor(baseId: number): { id: number; row: CombRecipe } | undefined {
    this.byResult ??= new Map(
      Object.entries(this.getEquipCombConfigData()).map(([id, row]) => [entryOf(row.gain)?.base_id, { id: Number(id), row }]),
    );
    return this.byResult.get(baseId);
  }
}
