/*
 * Shows the price of the season pass, starts its payment and opens a preview of its rewards.
 */
import type { Label } from "@/engine";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { sendPayStartMsg } from "@/Logic/Utils/SdkManager/purchases";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { PASS } from "./passGoods.rules";
import type { SeasonCountdown } from "./SeasonCountdown";
import { priceOfPass } from "./seasonPass";

/** Offers the season pass where something else needs it. */
export class EvilPass extends PopLayer {
  seasontimeleft!: SeasonCountdown;
  lbl_rmb!: Label;

  override onLoad(): void {
    // Buying does not close the popup by itself; this answer does, so a payment broken off leaves
    // the offer open.
    Net.listen(Ptl.BuyDemonPassRsp, () => this.hide(), this);
  }

  override start(): void {
    this.setRMB();
  }

  setRMB(): void {
    this.lbl_rmb.text = priceOfPass(PASS);
  }

  buyEvilPass(): void {
    sendPayStartMsg(PASS);
  }

  onHelp(): void {
    openPopup("prefab/EvilPassHelp");
  }
}
