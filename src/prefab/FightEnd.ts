/*
 * Lays both outcomes of a fight on the same spot, above a button that calls `onQuitClick`.
 */
import { FightEnd } from "@/Logic/FightEnd/FightEnd";
import { button, reveal } from "./kit";
import { outcome } from "./kit/resultParts";

export default reveal(FightEnd, (it, root) => {
  button(root, "返回大厅", { y: -300, click: () => it.onQuitClick() });
  return {
    nodeWin: outcome(root, "win", { y: 120 }),
    nodeLose: outcome(root, "lose", { y: 120 }),
  };
});
