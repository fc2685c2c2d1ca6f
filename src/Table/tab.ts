import { Dictionary } from "./Dictionary";
import { type KeyColumn, type Row, schema, type TableName } from "./schema";

export * from "./enums";
export type * from "./rowTypes";
export { Dictionary };

type Lists = { [T in TableName]: readonly Row<T>[] };

type Indexes = {
  [T in TableName as KeyColumn<T> extends string
    ? `${T}By${KeyColumn<T>}`
    : never]: KeyColumn<T> extends keyof Row<T> & string ? Index<Row<T>, KeyColumn<T>> : never;
};

type Index<R, K extends keyof R> = Dictionary<R[K] & (number | string), R>;

/** All tables: each one a list of rows, and most of them a map from a key to its row, too. */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: BuildData makes what the schema declares
export class Table {
  /** Takes the document or its text. The rows are the document's own, not copies. */
  static FromJSON(input: unknown): Table {
    const table = new Table();
    Object.assign(table, typeof input === "string" ? JSON.parse(input) : input);
    table.BuildData();
    return table;
  }

  /** The settings of the game. */
  GetKeyValue_ConfigTable(): Row<"ConfigTable"> {
    return this.ConfigTable[0]!;
  }

  /** Makes the maps from the lists. */
  BuildData(): void {
    Object.assign(this, withMaps(this));
  }

  ResetData(): void {
    Object.assign(this, withMaps({}));
  }
}

export interface Table extends Lists, Indexes {}

/** Nothing reads a table before the first load is over. */
export let Data!: Table;

export function InitData(document: unknown): void {
  Data = Table.FromJSON(document);
}

/** Every table's list, empty when there is none, and the map of its rows. */
function withMaps(lists: object): Record<string, unknown> {
  const members: Record<string, unknown> = {};
  for (const [name, { key }] of Object.entries(schema)) {
    const rows: readonly Record<string, number | string>[] = Reflect.get(lists, name) ?? [];
    members[name] = rows;
    if (!key) continue;
    const map = new Dictionary<number | string, unknown>();
    for (const row of rows) map.setValue(row[key]!, row);
    members[`${name}By${key}`] = map;
  }
  return members;
}
