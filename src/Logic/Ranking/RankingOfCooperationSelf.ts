/*
 * Shows the player's own place, rounds and deck. It is filled by `RankingCooperationTemplate` with
 * each answer rather than by a list.
 */
import { Component, type Label } from "@/engine";
import type { proto } from "@/Protocol/client_protocol";
import type { RankingPlace } from "./RankingPlace";
import type { RankingPlayer } from "./RankingPlayer";

/** The player's own best, below the board. */
export class RankingOfCooperationSelf extends Component {
  place!: RankingPlace;
  player!: RankingPlayer;
  lbl_rounds!: Label;

  /** 0: not on the board yet. */
  initData(pair: proto.CooperationBothRankingData, place: number): void {
    this.place.show(place, true);
    this.lbl_rounds.text = pair.maxRoundCount;
    // The left side is taken as the player; if it is missing, the view keeps whom it showed
    // before.
    const { leftPlayerData: own } = pair;
    if (own) this.player.initData(own.roleData, own.cardLists);
  }
}
