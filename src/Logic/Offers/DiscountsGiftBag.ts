/*
 * Fills the popup from a pack and marks it as bought when the server confirms the purchase. The
 * button hands over the first pack, and later ones come by local message; both go through
 * `initData`.
 */
import type { Label } from "@/engine";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { OfferPopup } from "./OfferPopup";

const { Succeed } = proto.Msg_ReceiveDiscountsGiftBagRewardRsp.ErrorCode;

/** A pack at a discount, another one each day. */
export class DiscountsGiftBag extends OfferPopup {
  lbl_discounts_num!: Label;

  override onLoad(): void {
    const { LocalMsg_NotifyRefreshEveryDayDiscountsGiftBag } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_NotifyRefreshEveryDayDiscountsGiftBag, this.initData, this);
    Net.listen(
      Ptl.ReceiveDiscountsGiftBagRewardRsp,
      ({ result }) => {
        if (result === Succeed) this.setBought(true);
      },
      this,
    );
  }

  initData(pack: proto.Msg_GetDiscountsGiftBagInfoRsp): void {
    this.showGoods(pack.rechargeID, pack.rewardList);
    this.lbl_discounts_num.text = `${pack.discountsNum}%`;
    // Set from each pack, so a new one can be bought even if the last was marked as bought.
    this.setBought(pack.bBought);
    this.countDownTo(pack.overTimes);
  }
}
