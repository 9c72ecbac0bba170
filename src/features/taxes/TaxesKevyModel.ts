import { ModelBase } from '../../core/ModelBase';
import { RedCtrl } from '../../core/RedCtrl';
import { ResMgr } from '../../core/resources/ResMgr';
import type { Payload, RecvSchemas } from '../../net/schema';
import type { AwardEntry } from '../../common/tables/playerTables';
import { PropsConst } from '../../player/items/PropsConst';
import { MainConst } from '../../player/main/MainConst';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { TaxesLevyConst } from './TaxesLevyConst';
import { taxData } from './taxTables';

type TaxState = Payload<RecvSchemas[30701]>;

/** The first tier costs nothing. */
const FREE = 1;

/** What the player may still levy. */
export class TaxesKevyModel extends ModelBase {
  private scmd_30701Data: TaxState | undefined;

  get state(): Readonly<TaxState> | undefined {
    return this.scmd_30701Data;
  }

  scmd30701Handler(state: TaxState): void {
    this.scmd_30701Data = state;
    // Coins can be had for nothing.
    RedCtrl.getInstance().setRed(MainConst.MONEY_RED_ + PropsConst.BASE_ID_ICON, this.getRedStatus());
    this.sendEvent(TaxesLevyConst.SCMD_30701_HANDLER);
  }

  scmd30702Handler({ type, left_times }: { type: number; left_times: number }): void {
    const state = this.scmd_30701Data;
    if (!state) return;
    for (const tier of state.tax_list) if (tier.type === type) tier.left_times = left_times;
    this.scmd30701Handler(state);
  }

  /** A free levy is left. */
  getRedStatus(): boolean {
    return this.scmd_30701Data?.tax_list.some(({ type, left_times }) => type === FREE && left_times > 0) ?? false;
  }

  /** What one levy brings at the player's level. */
  getTaxesAwardByTypeAndLev(tier: number): AwardEntry | undefined {
    const { level } = RoleCtrl.getInstance();
    const rows = Object.values(ResMgr.getInstance().getTable(taxData)?.['2'] ?? {});
    const fits = ({ type, level_lower: from, level_upper: to }: (typeof rows)[number]) =>
      type === tier && level >= from && level <= to;
    return rows.find(fits)?.award['0'];
  }

  clear(): void {
    this.scmd_30701Data = undefined;
  }
}
