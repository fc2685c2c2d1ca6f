import type { Node } from "@/engine";
import { showMainScene } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";

/** Says no more than who has won: for a kind of fight without a result screen of its own. */
export class FightEnd extends PopLayer {
  override notCloseWhenClickEmpty = 1;

  nodeWin!: Node;
  nodeLose!: Node;

  setFightEndData(isWin: boolean): void {
    this.nodeWin.active = isWin;
    this.nodeLose.active = !isWin;
  }

  onQuitClick(): void {
    showMainScene();
  }
}
