import { Component } from "@/engine";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

/** The player's place in the season, and what a fight has changed about it. */
export class SeasonBar extends Component {
  checkSeasonIsOver(): void {
    Net.Send(Ptl.OpenRankRewardReq, new proto.Msg_OpenRankRewardReq());
  }

  /** Shows what the last fight has brought. */
  initRewardData(): void {}

  checkLuckySupply(): void {}
}
