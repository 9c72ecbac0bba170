import type { TableName } from '../../src/core/table';

/** Fills a table with rows that are made as the client's declaration of it says. */
export const sample = <Table extends TableName>(name: Table, rows: () => Table['holds']) => [name, rows] as const;

export type Sample = ReturnType<typeof sample>;
