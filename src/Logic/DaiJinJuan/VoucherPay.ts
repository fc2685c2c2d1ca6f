import type { Label } from "@/engine";
import { DaiJinJuanID, Role } from "@/Logic/Common/account/Role";
import { ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** Asks whether vouchers shall pay for something that costs money. */
export class VoucherPay extends PopLayer {
  price!: Label;
  left!: Label;

  private rechargeId = 0;
  private rechargeTimes = 1;
  /** Until the server has answered, another press must not pay again. */
  private isPaying = false;

  override onLoad(): void {
    Net.listen(Ptl.VoucherPayRsp, this.onPaid, this);
    // The answer got lost, and the goods may be the player's: asked again, they would pay twice.
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_Reconnect,
      () => {
        if (this.isPaying) this.hide();
      },
      this,
    );
    // The same order may stand for other goods.
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_NewDay, () => this.hide(), this);
  }

  /** The price is in vouchers. Of these the player may have others by now than the opener knew. */
  setView(price: number, _owned: number, rechargeId: number, times = 1): void {
    this.rechargeId = rechargeId;
    this.rechargeTimes = times;
    this.price.text = `x${price}`;
    this.left.text = Role.Instance.RoleItemAtrr.getItemCount(DaiJinJuanID);
  }

  onOK(): void {
    if (this.isPaying || this.isClosing) return;
    this.isPaying = true;
    const { rechargeId, rechargeTimes } = this;
    Net.request(Ptl.VoucherPayReq, { rechargeId, rechargeTimes });
  }

  private onPaid({ result }: proto.Msg_VoucherPayRsp): void {
    this.isPaying = false;
    if (result === proto.Msg_VoucherPayRsp.ErrorCode.Succeed) this.hide();
    else ShowTipsOfCustomString(`错误码:${result}`);
  }
}
