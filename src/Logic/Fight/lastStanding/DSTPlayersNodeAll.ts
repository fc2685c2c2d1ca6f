import { Component, type Node } from "@/engine";
import { getRandomInt } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import type { DSTPlayerNode } from "./DSTPlayerNode";

/** Seconds from one face to the next. */
const PACE = 0.1;

/** All who fight against the player, in a battle of many. */
export class DSTPlayersNodeAll extends Component {
  players!: readonly DSTPlayerNode[];
  lastestWinnerNode!: Node;

  /** They take their seats one after the other, in any order. Notes where each player sits. */
  randomAppear(players: readonly proto.MultiPvpPlayer[], numToNode: Map<number, Node>): void {
    this.lastestWinnerNode.active = false;
    this.unscheduleAll();
    const coming: (() => void)[] = [];
    for (const [i, seat] of this.players.entries()) {
      const player = players[i];
      seat.node.active = player !== undefined;
      if (!player) continue;
      numToNode.set(player.num, seat.node);
      coming.push(() => seat.setView(player));
    }
    for (let delay = 0; coming.length > 0; delay += PACE) {
      const [come] = coming.splice(getRandomInt(0, coming.length), 1);
      if (come) this.scheduleOnce(come, delay);
    }
  }

  /** The player is the only one left. */
  showLastWinner(): void {
    this.lastestWinnerNode.active = true;
  }
}
