import { Component, type Label, type Skeleton } from "@/engine";
import type { RedDot } from "@/Logic/Common/RedDot";
import { RedDotType } from "@/Logic/Common/RedDotType";
import { getServerUtcTime, openPopup, setTimeTXT } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { farmManager } from "../FarmManager";

/** The lucky cat at the player's own farm, with the time that it still collects for. */
export class FarmStoreButton extends Component {
  cat!: Skeleton;
  lbAmount!: Label;
  storeRed!: RedDot;

  override onLoad(): void {
    this.cat.play("idle", true);
    this.storeRed.watch(RedDotType.FarmStoreRed);
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_Msg_GetFarmStoreInfoRsp,
      () => this.setStoreCD(),
      this,
    );
  }

  override onEnable(): void {
    this.setStoreCD();
  }

  private get timeLeft(): number {
    return (farmManager.getFarmRestoreInfo()?.activeTime ?? 0) - getServerUtcTime();
  }

  private setStoreCD(): void {
    this.unschedule(this.StoreCD);
    this.lbAmount.text = "";
    if (this.timeLeft <= 0) return;
    this.schedule(this.StoreCD, 1);
    this.StoreCD();
  }

  private StoreCD(): void {
    setTimeTXT(this.lbAmount, this.timeLeft);
    if (this.timeLeft >= 0) return;
    this.unschedule(this.StoreCD);
    farmManager.req_Msg_GetFarmStoreInfoReq();
  }

  onFarmStore(): void {
    if (farmManager.getFarmRestoreInfo()) openPopup("prefab/FarmStoreViewNode");
  }
}
