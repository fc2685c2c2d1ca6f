/*
 * Lays out one field per quality in a grid of two columns, and returns the fields and their number
 * labels as two arrays in the same order.
 */
import { addNode, LayoutBox, type Node, type NodeOptions } from "@/engine";
import { label } from "./label";
import { inset } from "./panel";
import { picture } from "./picture";
import { amount } from "./texts";

const marks = ["white", "blue", "violet", "golden"].map((quality) => `quality/${quality}/mark`);

/** A field for each quality with the number of its cards; `fillQualityRows` says which show. */
export function qualityRows(parent: Node, place: NodeOptions = {}) {
  const grid = addNode(parent, { width: 460, ...place });
  grid.add(LayoutBox).setStyle({ kind: "grid", columns: 2, spacing: 12 });
  // The index is part of the texture's path, so the order of `marks` matters: white is 0 and
  // golden 3. The core's picture starts hidden.
  const quecardnode = marks.map((mark, quality) => {
    const row = inset(grid, { width: 220, height: 60 });
    picture(row, mark, { x: -54 });
    const core = { name: "tb_core", x: 88, width: 40, height: 40, active: false };
    picture(row, `CollectCore/core_lingxing_${quality}`, core);
    label(row, { text: "x", x: 8 });
    return row;
  });
  const number = { ...amount, x: 22, align: "left" } as const;
  return { quecardnode, quecardnode_number: quecardnode.map((row) => label(row, number)) };
}
