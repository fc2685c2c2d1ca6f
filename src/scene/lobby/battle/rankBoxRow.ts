/*
 * Adds the RankBoxRow part to a page, placed by its distance from the bottom edge.
 */
import { addPart, type Node } from "@/engine";
import { RankBoxRow } from "@/Logic/Main/battle/RankBoxRow";

export function addRankBoxRow(page: Node): RankBoxRow {
  const place = { width: 620, height: 116, edges: { bottom: 182 } };
  return addPart(page, RankBoxRow, place, () => ({}));
}
