/** What a column holds. */
export interface Column<T> {
  /** What a row holds that names no value. */
  readonly empty: T;
  /** The table whose row the value names. Nothing or 0 names none, nor does a negative number. */
  readonly refersTo?: string;
}

/** An enum stands for a column of its members. */
type Kind = Column<unknown> | Readonly<Record<string, number | string>>;

export type ValueOf<K> = K extends Column<infer T> ? T : K[keyof K];

export const num: Column<number> = { empty: 0 };
export const text: Column<string> = { empty: "" };

export const columnOf = (kind: Kind): Column<unknown> => (isColumn(kind) ? kind : num);

const isColumn = (kind: Kind): kind is Column<unknown> => "empty" in kind;

export const list = <K extends Kind>(kind: K): Column<ValueOf<K>[]> => ({
  ...columnOf(kind),
  empty: [],
});

export const nums = list(num);
export const texts = list(text);

/** The id of another table's row. */
export const idOf = (table: string): Column<number> => ({ empty: 0, refersTo: table });
export const idsOf = (table: string): Column<number[]> => list(idOf(table));

/** The same for a table whose rows are found by a text. */
export const keyOf = (table: string): Column<string> => ({ empty: "", refersTo: table });

export const table = <K extends (string & keyof C) | null, C extends Record<string, Kind>>(
  key: K,
  columns: C,
) => ({ key, columns });
