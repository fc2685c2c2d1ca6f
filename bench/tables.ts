/*
 * Builds a JSON text of about 2 MB from the present tables, then compares `tab.InitData` on it
 * with `JSON.parse` alone.
 */
import { schema } from "@/Table/schema";
import { tab } from "@/Table/table_gen";
import { type TableDocument, tableDocument } from "../tables";
import { compare, print } from "./measure";

const SIZE = 2_000_000;

/** Loading the tables, maps included, beside merely parsing their text. */
export default async function benchTables(): Promise<void> {
  const text = bigDocument();
  const [load, parse] = compare(
    40,
    () => tab.InitData(text),
    () => JSON.parse(text),
  );
  const size = (Buffer.byteLength(text) / 1_000_000).toFixed(1);
  print(`parsing ${size} MB of tables`, `${parse.toFixed(1)} ms`);
  print("loading them", `${load.toFixed(1)} ms`);
  print("loading against parsing", `${(load / parse).toFixed(2)} (aim: 1.3 or less)`);
}

/** Today's rows over and over, each time with keys of their own. */
function bigDocument(): string {
  const rows = tableDocument();
  const filled = Object.values(rows).filter((list) => list !== null);
  // Rounded up: rows of 300,000 bytes would be repeated 7 times.
  const copies = Math.ceil(SIZE / Buffer.byteLength(JSON.stringify(filled)));
  const big: TableDocument = {};
  for (const [table, { key }] of Object.entries(schema)) {
    // A table without a key repeats its rows unchanged, and one without rows becomes an empty
    // list.
    big[table] = Array.from({ length: copies }).flatMap((_, copy) =>
      (rows[table] ?? []).map((row) => (key ? { ...row, [key]: newKey(row[key], copy) } : row)),
    );
  }
  return JSON.stringify(big);
}

/**
 * The number 12 becomes 12, 100012, 200012, and "a" becomes "a0", "a1". Numeric keys stay distinct
 * as long as they differ by less than 100,000 within a table.
 */
const newKey = (key: unknown, copy: number) =>
  typeof key === "number" ? key + copy * 100_000 : `${key}${copy}`;
