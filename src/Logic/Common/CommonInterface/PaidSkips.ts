import { ofAccount } from "@/Logic/Common/account/account";
import { ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils/tips";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { EXTRA_MSG, Net } from "@/Protocol/Net";
import type { tab } from "@/Table/table_gen";

/** Adverts that players pay to skip. The server answers in the order of the requests. */
export class PaidSkips {
  static readonly getInstance = ofAccount(() => new PaidSkips());

  /** What to do once each of them is paid. */
  private unanswered: (() => void)[] = [];

  private constructor() {
    Net.listenProtocol(Ptl.CostSomeThingToGetAvdRewardRsp, this.onAnswer, this);
    // No answer comes over another connection.
    Net.listenExtraMsg(EXTRA_MSG.EXTRA_MSG_CONNCET, this.forget, this);
    Net.listenExtraMsg(EXTRA_MSG.EXTRA_MSG_CLOSE, this.forget, this);
  }

  get isPaying(): boolean {
    return this.unanswered.length > 0;
  }

  pay(ntype: proto.BuyAVDType, advertType: tab.AdvertPosType, onPaid: () => void): void {
    this.unanswered.push(onPaid);
    Net.request(Ptl.CostSomeThingToGetAvdRewardReq, { ntype, advertType });
  }

  private onAnswer(body: Uint8Array): void {
    const onPaid = this.unanswered.shift();
    const { result } = proto.Msg_CostSomeThingToGetAvdRewardRsp.decode(body);
    if (result === proto.Msg_CostSomeThingToGetAvdRewardRsp.ErrorCode.Succeed) onPaid?.();
    else ShowTipsOfCustomString(`错误码:${result}`);
  }

  private forget(): void {
    this.unanswered = [];
  }
}
