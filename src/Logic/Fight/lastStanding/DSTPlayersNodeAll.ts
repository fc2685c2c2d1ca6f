import { Component, type Node, type Prefab } from "@/engine";
import { getRandomInt } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { DSTPlayerNode } from "./DSTPlayerNode";

/** Seconds from one face to the next. */
const PACE = 0.1;

/** All who fight against the player, in a battle of many. */
export class DSTPlayersNodeAll extends Component {
  seats!: readonly Node[];
  face!: Prefab<DSTPlayerNode>;
  lastestWinnerNode!: Node;

  /**
   * They take their seats one after the other, in any order; those who sit there already stay.
   * Notes where each player sits.
   */
  randomAppear(players: readonly proto.MultiPvpPlayer[], numToNode: Map<number, Node>): void {
    this.lastestWinnerNode.active = false;
    this.unscheduleAll();
    const coming: (() => void)[] = [];
    for (const [i, seat] of this.seats.entries()) {
      const player = players[i];
      seat.active = player !== undefined;
      if (!player) continue;
      numToNode.set(player.num, seat);
      const face = seat.getBelow(DSTPlayerNode);
      if (face) face.refresh(player);
      else coming.push(() => this.seat(player, seat));
    }
    for (let delay = 0; coming.length > 0; delay += PACE) {
      const [come] = coming.splice(getRandomInt(0, coming.length), 1);
      if (come) this.scheduleOnce(come, delay);
    }
  }

  private seat(player: proto.MultiPvpPlayer, seat: Node): void {
    const face = this.face.instantiate();
    seat.addChild(face.node);
    face.setView(player);
  }

  /** The player is the only one left. */
  showLastWinner(): void {
    this.lastestWinnerNode.active = true;
  }
}
