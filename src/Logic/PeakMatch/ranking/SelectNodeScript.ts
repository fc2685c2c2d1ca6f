/*
 * Requests the selection's ranking, draws each answer as it comes and counts down to the
 * selection's end. The end time is read from the base info on every tick, so a newer answer there
 * takes effect by itself.
 */
import { getServerUtcTime, setTimeTXT } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { peakMatchManager } from "../peakMatchManager";
import { PeakMatchBoard } from "./PeakMatchBoard";

/** Who comes through the selection, as it stands. */
export class SelectNodeScript extends PeakMatchBoard {
  override onLoad(): void {
    super.onLoad();
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.Msg_GetPeakMatchSelectInfoRsp_Success,
      ({ ranklist, selfPeakScore }) => this.draw(ranklist, selfPeakScore),
      this,
    );
  }

  protected ask(): void {
    peakMatchManager.req_Msg_GetPeakMatchSelectInfoReq();
  }

  /** Each time that the tab is chosen. */
  initView(): void {
    this.schedule(this.showTime, 1);
    // Called directly as well, so that the label doesn't wait for a tick.
    this.showTime();
  }

  private readonly showTime = (): void => {
    const end = peakMatchManager.getBaseInfo()?.selectTime?.OverTime ?? 0;
    setTimeTXT(this.timeleft, end - getServerUtcTime());
  };
}
