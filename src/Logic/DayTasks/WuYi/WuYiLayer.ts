/*
 * Connects the day task window to the May Day messages and requests. Unlike the hero road's
 * window, it runs no countdown.
 */
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { DayTaskLayer } from "../DayTaskLayer";
import { WuYiManager } from "./WuYiManager";

export class WuYiLayer extends DayTaskLayer {
  protected readonly manager = WuYiManager.getInstance();

  override onLoad(): void {
    // Prepares the list's rows, which showList will reload.
    super.onLoad();
    Net.listen(Ptl.WuYiTaskListRsp, this.showList, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyWuYiReddot, this.showChange, this);
    // Last, when the listeners for its answer are in place.
    Net.keepUpToDate(() => Net.request(Ptl.WuYiTaskListReq), this);
  }

  protected claimStep(scoreID: number): void {
    Net.requestOnce(Ptl.ReceiveWuYiTaskStepRewardReq, { scoreID });
  }
}
