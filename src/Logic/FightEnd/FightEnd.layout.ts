/*
 * Puts the signs for winning and losing on the same spot, above a button back to the lobby.
 */
import { button, reveal } from "@/kit";
import { FightEnd } from "./FightEnd";
import { outcome } from "./results.part";

export default reveal(FightEnd, (it, root) => {
  button(root, "返回大厅", { y: -300, click: () => it.onQuitClick() });
  return {
    nodeWin: outcome(root, "win", { y: 120 }),
    nodeLose: outcome(root, "lose", { y: 120 }),
  };
});
