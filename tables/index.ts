import { columnOf } from "@/Table/columns";
import type { BoolType, SoundType } from "@/Table/enums";
import { type KeyColumn, type Row, schema, type TableName } from "@/Table/schema";

/** A row names its key and what isn't empty; the columns stand in `src/Table/schema.ts`. */
type NewRow<T extends TableName> = Partial<Row<T>> & Pick<Row<T>, KeyColumn<T> & keyof Row<T>>;

/**
 * The rows that a family of features adds. Each file in this folder exports some, and several may
 * add to one table:
 *
 *     export default {
 *       PetTable: [{ ID: 1001, GetWay: PetGetWay.PetGetWay_Shop, LevelUp: [5, 10] }],
 *       ItemTable: [{ ID: 1001, Name: "小火龙", Type: ItemType.ItemType_Pet }],
 *       TipsTable: { PetFoodNotEnough: "宠物粮不足" },
 *     } satisfies Rows;
 */
export type Rows = {
  [T in Exclude<TableName, "TipsTable" | "SoundTable" | "ConfigTable">]?: readonly NewRow<T>[];
} & {
  /** Texts by their keys. */
  TipsTable?: Record<string, string>;
  /** Sounds by their keys. */
  SoundTable?: Record<string, { File: string; Type: SoundType; Loop?: BoolType }>;
  ConfigTable?: Row<"ConfigTable">;
};

const everyFamily = import.meta.glob<Rows>(
  ["./*.ts", "!./index.ts", "!./faults.ts", "!./sensitiveWords.ts", "!./*.test.ts"],
  {
    import: "default",
    eager: true,
  },
);

/** The rows of each table, null for none. */
export type TableDocument = Record<string, readonly Readonly<Record<string, unknown>>[] | null>;

/** What the client loads. Every row has every column there. */
export function tableDocument(families = Object.values(everyFamily)): TableDocument {
  const document: TableDocument = {};
  const lists = families.map(asLists);
  for (const [table, { columns }] of Object.entries(schema)) {
    const empty = Object.fromEntries(
      Object.entries(columns).map(([column, kind]) => [column, columnOf(kind).empty]),
    );
    const rows = lists.flatMap((list) => list[table] ?? []);
    document[table] = rows.length > 0 ? rows.map((row) => ({ ...empty, ...row })) : null;
  }
  return document;
}

const asLists = ({
  TipsTable = {},
  SoundTable = {},
  ConfigTable,
  ...others
}: Rows): Record<string, readonly object[]> => ({
  ...others,
  TipsTable: Object.entries(TipsTable).map(([Key, Value]) => ({ Key, Value })),
  SoundTable: Object.entries(SoundTable).map(([Key, sound]) => ({ Key, ...sound })),
  ConfigTable: ConfigTable ? [ConfigTable] : [],
});
