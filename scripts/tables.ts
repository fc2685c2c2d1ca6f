import { tableDocument } from "../tables";
import { sensitiveWords } from "../tables/sensitiveWords";
import { writeWhenChanged } from "./writeWhenChanged";

const TOOL = { "@Tool": "scripts/tables.ts", "@Version": "" };

/** Writes the tables and the list of sensitive words as the client loads them. */
export function generateTables(): void {
  const words = sensitiveWords.map((SensitiveWords) => ({ SensitiveWords }));
  write("tabledata/table_gen", tableDocument());
  write("sensitive_words_gen", { SensitiveWordsTable: words });
}

const write = (path: string, document: object): void =>
  writeWhenChanged(`generated/${path}.json`, JSON.stringify({ ...TOOL, ...document }));
