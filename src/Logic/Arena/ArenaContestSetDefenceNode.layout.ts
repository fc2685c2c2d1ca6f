/*
 * Lays out the pop-up of ready-made defence decks: a scroll area, and the row template that
 * ArenaContestSetDefenceNode instantiates into it.
 */
import { popup, scrollArea } from "@/kit";
import { readyMadeDeck } from "@/Logic/FightLaunch/readyMadeDeck.part";
import { ArenaContestSetDefenceNode } from "./ArenaContestSetDefenceNode";

const options = { title: "设置防守阵容", size: [604, 860] } as const;

export default popup(ArenaContestSetDefenceNode, options, (_, body) => ({
  listNode: scrollArea(body, { y: -22, width: 572, height: 752, spacing: 10 }),
  itemPrefab: readyMadeDeck,
}));
