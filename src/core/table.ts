/** The name of a configuration table, which knows the table's content: at run time it is a plain text. */
export type TableName<Content extends object = object> = string & { readonly holds: Content };

/** Declares a table below the types of its rows: `export const taxData = tableOf<TaxTable>('tax_data')`. */
export const tableOf = <Content extends object>(name: string) => name as TableName<Content>;
