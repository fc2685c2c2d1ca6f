import { tab } from "@/Table/table_gen";

/** How many entries all lists, maps and records have that hang on something. */
export function entriesOf(root: object): number {
  const found = new Set<object>([root]);
  let count = 0;
  for (const one of found) {
    // The tables are everybody's.
    if (one === tab.Data || ArrayBuffer.isView(one)) continue;
    const values = one instanceof Map || one instanceof Set ? [...one].flat() : Object.values(one);
    count += values.length;
    for (const value of values) if (typeof value === "object" && value !== null) found.add(value);
  }
  return count;
}
