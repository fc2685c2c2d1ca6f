/*
 * Writes two JSON files, each headed by the fields of `TOOL`, and a type made from the keys of the
 * tips.
 */
import { tableDocument } from "../tables";
import { sensitiveWords } from "../tables/sensitiveWords";
import { writeWhenChanged } from "./writeWhenChanged";

const TOOL = { "@Tool": "scripts/tables.ts", "@Version": "" };

/** Writes the tables and the list of sensitive words as the client loads them. */
export function generateTables(): void {
  const words = sensitiveWords.map((SensitiveWords) => ({ SensitiveWords }));
  const tables = tableDocument();
  write("tabledata/table_gen", tables);
  write("sensitive_words_gen", { SensitiveWordsTable: words });

  // Quoted as JSON, the keys A and B become the union `"A" | "B"`, which is valid TypeScript as it
  // stands.
  const keys = tables.TipsTable?.map(({ Key }) => JSON.stringify(Key)).join(" | ");
  writeWhenChanged("src/generated/tips.ts", `export type TipKey = ${keys};\n`);
}

const write = (path: string, document: object): void =>
  writeWhenChanged(`generated/${path}.json`, JSON.stringify({ ...TOOL, ...document }));
