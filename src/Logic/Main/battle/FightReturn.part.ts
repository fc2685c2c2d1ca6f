/*
 * Adds FightReturn to the page and hands it nodes that other parts have built, so the fight
 * buttons, the season bar and the pass must exist before. Only the figure on the cups is created
 * here.
 */
import { addPart, type Node } from "@/engine";
import { figure } from "@/kit";
import type { MainsceneBossBox } from "@/Logic/BossBox/MainsceneBossBox";
import type { FightEntries } from "./FightEntries";
import { FightReturn } from "./FightReturn";
import type { SeasonBar } from "./SeasonBar";

export function addFightReturn(
  page: Node,
  { bt_fight, bt_more }: FightEntries,
  { cups }: SeasonBar,
  pass: MainsceneBossBox,
): FightReturn {
  return addPart(page, FightReturn, {}, () => ({
    bt_fight,
    bt_more,
    cups,
    pass,
    sk_cup: figure(cups, "spine/season/cups"),
  }));
}
