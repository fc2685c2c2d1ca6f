import { addPart, LayoutBox, type Node, type NodeOptions } from "@/engine";
import { commonItem } from "@/kit/commonItem";
import type { SeasonItemRow } from "./SeasonItemRow";

interface RowPlace extends NodeOptions {
  /** Of each item, across. */
  size?: number;
}

/** Up to four items side by side; `type` says what they stand for. */
export function seasonItemRow(
  parent: Node,
  type: new () => SeasonItemRow,
  { size = 100, ...place }: RowPlace = {},
): SeasonItemRow {
  return addPart<SeasonItemRow, { cells: SeasonItemRow["cells"] }>(
    parent,
    type,
    place,
    (_, root) => {
      root.add(LayoutBox).setStyle({ kind: "row", spacing: 0.24 * size });
      const cells = [1, 2, 3, 4].map((i) => commonItem(root, { name: `node_card_${i}`, size }));
      return { cells };
    },
  );
}
