import { ModelBase } from '../../../core/ModelBase';
import { ResMgr } from '../../../core/resources/ResMgr';
import { compareUp } from '../../../core/utils/sorting';
import type { Received } from '../../../net/received';
import { RoleCtrl } from '../../../player/role/RoleCtrl';
import { TreasureConst, treasureTab } from './TreasureConst';
import { type LuckRow, type OddsRow, treasureData } from './treasureTables';

type TreasureState = Received<30601>;

/** Where the state keeps what belongs to a wheel. */
const FIELDS = {
  1: { luck: 'luck_val', nextRefresh: 'left_luck_time' },
  2: { luck: 'advance_luck_val', nextRefresh: 'left_advance_time' },
} as const;
type Kind = keyof typeof FIELDS;

/** The two wheels of treasures, the luck that draws have brought, and who won what. */
export class TreasureModel extends ModelBase {
  default_select_tab = treasureTab.normal;
  scmd30601Data: TreasureState | undefined;

  clear(): void {
    this.scmd30601Data = undefined;
  }

  private get tables() {
    return ResMgr.getInstance().getTable(treasureData);
  }

  // ---- Chests of luck

  getLuckListByType(kind: number): LuckRow[] {
    const rows = Object.values(this.tables?.['2'] ?? {});
    return rows.filter(({ type }) => type === kind).sort(compareUp('id'));
  }

  getLuckConfigById(id: number): LuckRow | undefined {
    return this.tables?.['2'][id];
  }

  /** It was claimed. */
  getLuckAwardStatus(luckId: number): boolean {
    return this.scmd30601Data?.luck_list.some(({ luck_id }) => luck_id === luckId) ?? false;
  }

  luckOf(kind: number): number {
    return this.scmd30601Data?.[FIELDS[kind as Kind].luck] ?? 0;
  }

  isClaimable({ id, type, luck_value }: LuckRow): boolean {
    return this.scmd30601Data !== undefined && !this.getLuckAwardStatus(id) && this.luckOf(type) >= luck_value;
  }

  /** 0 asks for both wheels. */
  getRed(kind = 0): boolean {
    return (kind ? [kind] : [1, 2]).some((one) => this.getLuckListByType(one).some((row) => this.isClaimable(row)));
  }

  // ---- The rest of a wheel

  /** The server's time of its next free refresh; 0 when that is now. */
  nextRefreshOf(kind: number): number {
    return this.scmd30601Data?.[FIELDS[kind as Kind].nextRefresh] ?? 0;
  }

  goodsOf(kind: number): TreasureState['treasure_list'][number]['item_list'] {
    return this.scmd30601Data?.treasure_list.find(({ type }) => type === kind)?.item_list ?? [];
  }

  getRecordList(kind: number): TreasureState['record_list'] {
    return this.scmd30601Data?.record_list.filter(({ type }) => type === kind) ?? [];
  }

  /** What the player's level may win, and how often. */
  getProbabilityConfigByType(kind: number): OddsRow[] {
    const { level } = RoleCtrl.getInstance();
    const holds = (row: OddsRow) => row.type === kind && row.level_lower <= level && level <= row.level_upper;
    return Object.values(this.tables?.['5'] ?? {})
      .filter(holds)
      .sort(compareUp('id'));
  }

  // ---- What the server says

  scmd30601Handler(state: TreasureState): void {
    this.scmd30601Data = state;
    this.sendEvent(TreasureConst.SCMD_30601);
  }

  scmd30602Handler({ type, item_list, record_list, luck, stop_base_id }: Received<30602>): void {
    const state = this.scmd30601Data;
    if (!state) return;
    for (const slot of this.goodsOf(type))
      if (item_list.some(({ box_index }) => box_index === slot.box_index)) slot.is_reward = 0;
    state.record_list.push(...record_list);
    state[FIELDS[type as Kind].luck] = luck;
    this.scmd30601Handler(state);
    this.sendEvent(TreasureConst.SCMD_30602, stop_base_id);
  }

  scmd30603Handler({ luck_id, luck, luck_list }: Received<30603>): void {
    const row = this.getLuckConfigById(luck_id);
    if (!this.scmd30601Data || !row) return;
    this.scmd30601Handler({ ...this.scmd30601Data, [FIELDS[row.type as Kind].luck]: luck, luck_list });
  }

  scmd30604Handler({ type, item_list, next_time }: Received<30604>): void {
    const state = this.scmd30601Data;
    if (!state) return;
    const renewed = { type, item_list: item_list.map((slot) => ({ ...slot, is_reward: 1 })) };
    const treasure_list = state.treasure_list.map((wheel) => (wheel.type === type ? renewed : wheel));
    this.scmd30601Handler({ ...state, treasure_list, [FIELDS[type as Kind].nextRefresh]: next_time });
  }
}
