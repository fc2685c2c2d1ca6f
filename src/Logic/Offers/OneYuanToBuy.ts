import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { ONE_YUAN_OFFER } from "./messages";
import { OfferPopup } from "./OfferPopup";

const { Succeed } = proto.Msg_ReceiveOneYuanRewardRsp.ErrorCode;

/** What costs one yuan, a single time. */
export class OneYuanToBuy extends OfferPopup {
  override onLoad(): void {
    Net.listen(
      Ptl.ReceiveOneYuanRewardRsp,
      ({ result }) => {
        if (result === Succeed) this.setBought(true);
      },
      this,
    );
    // Asked for after a lost connection, on which the goods may have come.
    Net.listen(
      Ptl.GetOneYuanToBuyInfoRsp,
      ({ buy, overTimes, rewardList }) => this.initData(buy, overTimes, rewardList),
      this,
    );
  }

  initData(isBought: boolean, endTime: number, rewards: readonly proto.RewardSimpleInfo[]): void {
    this.showGoods(ONE_YUAN_OFFER, rewards);
    this.setBought(isBought);
    this.countDownTo(endTime);
  }
}
