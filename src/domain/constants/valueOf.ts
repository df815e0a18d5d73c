/** The union of a table's values. */
export type ValueOf<Table> = Table[keyof Table];
