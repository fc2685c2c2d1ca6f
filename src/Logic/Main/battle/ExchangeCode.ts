/*
 * Sends the typed code to the server unless it is blank, and hides the popup once the answer
 * reports success. The two refusals known here bring a tip and leave the popup open with its text.
 */
import type { EditBox } from "@/engine";
import { checkStringIsAllSpace } from "@/Logic/Alliance/AllianceCommonInterface";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

const { AlreadyExchange, Invalid, Succeed } = proto.Msg_ExchangeCodeRsp.ErrorCode;

/** Takes a gift code. */
export class ExchangeCode extends PopLayer {
  edit_exchange_code!: EditBox;

  override onLoad(): void {
    Net.listen(Ptl.ExchangeCodeRsp, this.onAnswer, this);
  }

  clean(): void {
    this.edit_exchange_code.text = "";
  }

  receive(): void {
    const code = this.edit_exchange_code.text;
    // The spaces matter only to this check; the code goes out untrimmed.
    if (checkStringIsAllSpace(code)) ShowTips("StringIsEmpty");
    else Net.requestOnce(Ptl.ExchangeCodeReq, { code });
  }

  private onAnswer({ result }: proto.Msg_ExchangeCodeRsp): void {
    if (result === Succeed) this.hide();
    else if (result === Invalid) ShowTips("ExchangeCodeInvalid");
    else if (result === AlreadyExchange) ShowTips("AlreadyUsedExchangeCode");
  }
}
