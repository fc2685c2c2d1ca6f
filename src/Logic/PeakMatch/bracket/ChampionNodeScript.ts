/*
 * Draws the bracket of the finals when an answer brings it, and tells the base class what to
 * request and which round comes next.
 */
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { peakMatchManager } from "../peakMatchManager";
import { PeakMatchProgressStep } from "../rounds";
import { PeakMatchBracket } from "./PeakMatchBracket";

/** The finals, among the winners of the eight zones. */
export class ChampionNodeScript extends PeakMatchBracket {
  override onLoad(): void {
    super.onLoad();
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.Msg_GetPeakMatchChampionInfoRsp_Success,
      ({ zone }) => {
        // An answer without a zone leaves the bracket as it was drawn before.
        if (zone) this.draw(zone);
      },
      this,
    );
  }

  /** Each time that the tab is chosen. */
  initView(): void {
    // Nothing is drawn here, since the bracket comes with the answer; only the countdown is taken
    // up again.
    this.countDown();
  }

  protected ask(): void {
    peakMatchManager.req_Msg_GetPeakMatchChampionInfoReq();
  }

  protected nextRound() {
    // At any other step there is no next round for this tab, even if one of the finals is already
    // known.
    if (peakMatchManager.getMatchStep() !== PeakMatchProgressStep.champion) return null;
    return peakMatchManager.nextRound("championTime");
  }
}
