/*
 * Shows the title and name of the coming round, taken from the base info, while the caller
 * supplies the starting time through `setTime`. Either button hides the popup, and so does news
 * that the fight is about to start or that a result is in.
 */
import type { Label } from "@/engine";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { peakMatchManager } from "../peakMatchManager";

/** Calls the player to get ready for their round, and to choose a deck. */
export class PeakMatchReadyViewNode extends PopLayer {
  override notCloseWhenClickEmpty = 1;

  lbtitle!: Label;
  lbdes0!: Label;
  lbdes1!: Label;

  override onLoad(): void {
    const { Msg_PeakMatch_ShowFightWillStart, LocalMsg_PeakMatchResoultNotice } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(Msg_PeakMatch_ShowFightWillStart, () => this.hide(), this);
    Net.listenLoaclMessage(LocalMsg_PeakMatchResoultNotice, () => this.hide(), this);
  }

  override start(): void {
    const round = peakMatchManager.getBaseInfo()?.pkInfo?.topType;
    // Compared with undefined, so a round whose enum value is 0 would still be shown.
    if (round === undefined) return;
    this.lbtitle.text = `恭喜您成功晋级${peakMatchManager.getPosString1(round)}！`;
    this.lbdes0.text = peakMatchManager.getPosString2(round);
  }

  /** When the round starts, by the device's clock. */
  setTime(start: number): void {
    // `start` is in seconds, but Date counts milliseconds.
    const date = new Date(start * 1000);
    this.lbdes1.text = `${date.getHours()}:${String(date.getMinutes()).padStart(2, "0")}`;
  }

  onBtnReady(): void {
    peakMatchManager.req_Msg_PeakMatchReadReq(false);
    this.hide();
  }

  onCancle(): void {
    this.hide();
  }
}
