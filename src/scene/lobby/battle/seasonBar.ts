/*
 * Adds the SeasonBar part to a page, placed by its distance from the top edge.
 */
import { addPart, type Node } from "@/engine";
import { SeasonBar } from "@/Logic/Main/battle/SeasonBar";

export function addSeasonBar(page: Node): SeasonBar {
  const place = { width: 620, height: 110, edges: { top: 184 } };
  return addPart(page, SeasonBar, place, () => ({}));
}
