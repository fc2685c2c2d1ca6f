export interface SensitiveWordsTable {
  SensitiveWords: string;
}

export class Table {
  SensitiveWordsTable: readonly SensitiveWordsTable[] = [];

  /** Takes the document or its text. */
  static FromJSON(input: unknown): Table {
    const table = new Table();
    Object.assign(table, typeof input === "string" ? JSON.parse(input) : input);
    table.BuildData();
    return table;
  }

  /** Nothing looks a word up by a key. */
  BuildData(): void {}

  ResetData(): void {
    this.SensitiveWordsTable = [];
  }
}

/** Nothing reads it before the list has loaded. */
export let Data!: Table;

export function InitData(document: unknown): void {
  Data = Table.FromJSON(document);
}
