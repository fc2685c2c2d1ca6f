/*
 * Attaches the FightReturn part to a lobby page. Its buttons and cups node come from parts that
 * must exist already; only the spine figure is made here, on cups.
 */
import { addPart, type Node } from "@/engine";
import type { FightEntries } from "@/Logic/Main/battle/FightEntries";
import { FightReturn } from "@/Logic/Main/battle/FightReturn";
import type { SeasonBar } from "@/Logic/Main/battle/SeasonBar";
import { figure } from "@/prefab/kit";

export function addFightReturn(
  page: Node,
  { bt_fight, bt_more }: FightEntries,
  { cups }: SeasonBar,
): FightReturn {
  return addPart(page, FightReturn, {}, () => ({
    bt_fight,
    bt_more,
    cups,
    sk_cup: figure(cups, "spine/season/cups"),
  }));
}
