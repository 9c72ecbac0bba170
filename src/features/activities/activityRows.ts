import { ResMgr } from '../../core/resources/ResMgr';
import type { TableName } from '../../core/table';
import { NetMgr } from '../../net/NetMgr';
import type { ServerDays } from './activityTables';

export const rowsOf = <Table extends object, Section extends keyof Table>(
  table: TableName<Table>,
  section: Section,
): Table[Section][keyof Table[Section]][] => Object.values(ResMgr.getInstance().getTable(table)?.[section] ?? {});

/** The rows on offer today; where the days of several windows meet, the later one counts. */
export const today = <Row extends ServerDays>(rows: readonly Row[]): Row | undefined => {
  const day = NetMgr.getInstance().getTheServerDay();
  return rows.findLast(({ lower, upper }) => lower <= day && day <= upper);
};

export const idsIn = (text = ''): number[] => text.split(',').map(Number);
