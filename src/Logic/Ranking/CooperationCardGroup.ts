import { Component } from "@/engine";
import type { proto } from "@/Protocol/client_protocol";
import type { RankingPlayer } from "./RankingPlayer";

/** The two of a pair, each with the deck that they fought with. */
export class CooperationCardGroup extends Component {
  left!: RankingPlayer;
  right!: RankingPlayer;

  initData({ leftPlayerData, rightPlayerData }: proto.CooperationBothRankingData): void {
    if (leftPlayerData) this.left.initData(leftPlayerData.roleData, leftPlayerData.cardLists);
    if (rightPlayerData) this.right.initData(rightPlayerData.roleData, rightPlayerData.cardLists);
  }
}
