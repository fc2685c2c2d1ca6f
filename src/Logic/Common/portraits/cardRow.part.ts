import { addPart, LayoutBox, type Node, type NodeOptions, type Prefab, prefab } from "@/engine";
import { smallPortrait } from "@/kit/smallPortrait";
import { charactor_four } from "./charactor_four";

interface RowPlace extends NodeOptions {
  /** Of each card, across. */
  size?: number;
}

const layout = (size: number) => (_: charactor_four, root: Node) => {
  root.add(LayoutBox).setStyle({ kind: "row", spacing: 0.05 * size, align: "left" });
  return {
    cards: [1, 2, 3, 4, 5].map((i) => smallPortrait(root, { name: `node_card_${i}`, size })),
  };
};

/** Up to five cards side by side, from the left. */
export function cardRow(parent: Node, { size = 116, ...place }: RowPlace = {}): charactor_four {
  return addPart(parent, charactor_four, rowSize(size, place), layout(size));
}

/** The same as a template, for lists. */
export const cardRowPrefab = ({ size = 116, ...place }: RowPlace = {}): Prefab<charactor_four> =>
  prefab(charactor_four, rowSize(size, place), layout(size));

/** As wide as five, however many there are. */
const rowSize = (size: number, place: NodeOptions): NodeOptions => ({
  width: 5.2 * size,
  ...place,
});
