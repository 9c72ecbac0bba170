import { ResMgr } from '../../../../core/resources/ResMgr';
import type { TableName } from '../../../../core/table';
import { compareUp } from '../../../../core/utils/sorting';
import type { Received } from '../../../../net/received';
import { ETaskState } from '../../../../player/goals/Goal';
import { activityStatus } from '../../DesenoActivityConst';
import type { DrawRow, DrawTable, GoodsPrizeRow, LibraryRow, PrizeRow } from './drawTables';

/** The best prizes are listed first. */
const BEST = 1;

/** What the server tells of every draw, whatever it promises. */
type DrawState = Omit<Received<19036>, 'left_up_times'>;

/** A kind of draw: how far the player is with it, and what the tables say of it. */
export class DrawRecord<State extends DrawState = DrawState, Prize extends PrizeRow = PrizeRow> {
  /** The last one that came, whichever activity of this kind it is about. */
  state: State | undefined;

  constructor(private readonly table: TableName<DrawTable<Prize>>) {}

  private rows<Section extends keyof DrawTable<Prize>>(section: Section): DrawTable<Prize>[Section][string][] {
    const table = ResMgr.getInstance().getTable(this.table) as DrawTable<Prize> | undefined;
    return Object.values(table?.[section] ?? {});
  }

  /** Takes what a draw or a claim has changed; false while nothing is known yet. */
  change(values: Partial<State>): boolean {
    if (!this.state) return false;
    const known = Object.entries(values).filter(([name]) => name in this.state!);
    Object.assign(this.state, Object.fromEntries(known));
    return true;
  }

  getRow(activity = this.state?.activity_id): DrawRow | undefined {
    return this.rows('1').find(({ activity_id }) => activity_id === activity);
  }

  /** The first library of its type. */
  getLibrary(type: number): LibraryRow | undefined {
    const group = this.getRow()?.normal_group;
    return this.rows('2').find((row) => row.group === group && row.type === type);
  }

  getOdds(type: number): Prize[] {
    return this.published.filter((row) => row.type === type);
  }

  get featured(): Prize[] {
    return this.getOdds(BEST);
  }

  protected get published(): Prize[] {
    const period = this.state?.unique_id;
    return this.rows('5')
      .filter(({ unique_id }) => unique_id === period)
      .sort(compareUp('id')) as Prize[];
  }

  get isOpen(): boolean {
    return this.state?.status === activityStatus.open;
  }

  get isRed(): boolean {
    const { left_free_times = 0, stage_list = [] } = this.state ?? {};
    return left_free_times > 0 || stage_list.some(({ status }) => status === ETaskState.finish);
  }
}

/** Silk bags can still be seen when they are over, and nobody claims their stages. */
export class KitRecord extends DrawRecord<Received<19055>, GoodsPrizeRow> {
  override get featured(): GoodsPrizeRow[] {
    return this.published.filter(({ is_up }) => is_up === 1);
  }

  override get isOpen(): boolean {
    return super.isOpen || this.state?.status === activityStatus.end;
  }

  override get isRed(): boolean {
    return (this.state?.left_free_times ?? 0) > 0;
  }
}
