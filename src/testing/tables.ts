import { tab } from "@/Table/table_gen";
import { type Rows, tableDocument } from "../../tables";
import { eachFile } from "./eachFile";

let areChanged = false;

eachFile(() => {
  if (areChanged) tab.InitData(tableDocument());
  areChanged = false;
});

/** Loads the tables, with a test's own rows in place of all that stand in theirs. */
export function useRows(rows: Rows = {}): void {
  areChanged = true;
  const own = Object.entries(tableDocument([rows])).filter(([, list]) => list !== null);
  tab.InitData({ ...tableDocument(), ...Object.fromEntries(own) });
}
