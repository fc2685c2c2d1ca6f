import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { DayTaskLayer } from "../DayTaskLayer";
import { WuYiManager } from "./WuYiManager";

export class WuYiLayer extends DayTaskLayer {
  protected readonly manager = WuYiManager.getInstance();

  override onLoad(): void {
    super.onLoad();
    const { LocalMsg_WuYiGetAward, LocalMsg_WuYiGetScoreAward } = LOCAL_MESSAGE;
    Net.listen(Ptl.WuYiTaskListRsp, this.showList, this);
    Net.listenLoaclMessage(LocalMsg_WuYiGetAward, this.showClaimed, this);
    Net.listenLoaclMessage(LocalMsg_WuYiGetScoreAward, this.showClaimed, this);
    Net.request(Ptl.WuYiTaskListReq);
  }

  protected claimStep(scoreID: number): void {
    Net.requestOnce(Ptl.ReceiveWuYiTaskStepRewardReq, { scoreID });
  }
}
