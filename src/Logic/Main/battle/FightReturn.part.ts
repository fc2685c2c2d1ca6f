import { addPart, type Node } from "@/engine";
import { figure } from "@/kit";
import type { FightEntries } from "./FightEntries";
import { FightReturn } from "./FightReturn";
import type { SeasonBar } from "./SeasonBar";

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
