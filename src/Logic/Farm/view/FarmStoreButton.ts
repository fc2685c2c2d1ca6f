/*
 * Shows the cat with a running countdown and opens the store on a tap. The end time comes from
 * farmManager: when the countdown ends it asks the server, and the answer's local message leads
 * back to setStoreCD, which starts the next one.
 */
import { Component, type Label, type Skeleton } from "@/engine";
import type { RedDot } from "@/Logic/Common/redDots/RedDot";
import { RedDotType } from "@/Logic/Common/redDots/RedDotType";
import { Countdown } from "@/Logic/Utils/Countdown";
import { getServerUtcTime, openPopup, setTimeTXT } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { farmManager } from "../FarmManager";

/** The lucky cat at the player's own farm, with the time that it still collects for. */
export class FarmStoreButton extends Component {
  cat!: Skeleton;
  lbAmount!: Label;
  storeRed!: RedDot;

  private readonly countdown = new Countdown(
    this,
    (left) => setTimeTXT(this.lbAmount, left),
    () => farmManager.req_Msg_GetFarmStoreInfoReq(),
  );

  override onLoad(): void {
    this.cat.play("idle", true);
    this.storeRed.watch(RedDotType.FarmStoreRed);
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_Msg_GetFarmStoreInfoRsp,
      () => this.setStoreCD(),
      this,
    );
  }

  /**
   * FarmViewNode hides the cat at other farms, so the label and countdown are brought up to date
   * on each return.
   */
  override onEnable(): void {
    this.setStoreCD();
  }

  private setStoreCD(): void {
    const { activeTime = 0 } = farmManager.getFarmRestoreInfo() ?? {};
    this.lbAmount.text = "";
    // An end time that is missing counts as 0 and so has passed. The countdown must then stop, or
    // it would write into the label just emptied.
    if (activeTime > getServerUtcTime()) this.countdown.start(activeTime);
    else this.countdown.stop();
  }

  onFarmStore(): void {
    if (farmManager.getFarmRestoreInfo()) openPopup("prefab/FarmStoreViewNode");
  }
}
