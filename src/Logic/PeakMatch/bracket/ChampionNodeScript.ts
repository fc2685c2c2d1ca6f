import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { peakMatchManager } from "../peakMatchManager";
import { PeakMatchProgressStep } from "../rounds";
import { PeakMatchBracket } from "./PeakMatchBracket";

/** The finals, among the winners of the eight zones. */
export class ChampionNodeScript extends PeakMatchBracket {
  private answer: proto.Msg_GetPeakMatchChampionInfoRsp | null = null;

  override onLoad(): void {
    super.onLoad();
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.Msg_GetPeakMatchChampionInfoRsp_Success,
      (answer) => {
        this.answer = answer;
        if (answer.zone) this.draw(answer.zone);
      },
      this,
    );
  }

  /** Each time that the tab is chosen. */
  initView(): void {
    if (!this.answer) this.ask();
    this.countDown();
  }

  protected ask(): void {
    peakMatchManager.req_Msg_GetPeakMatchChampionInfoReq();
  }

  protected nextRound() {
    if (peakMatchManager.getMatchStep() !== PeakMatchProgressStep.champion) return null;
    return peakMatchManager.nextRound("championTime");
  }
}
