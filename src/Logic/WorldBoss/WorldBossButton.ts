import { SideButton } from "@/Logic/Main/battle/buttons/SideButton";
import { Net } from "@/Protocol/Net";
import { worldBossDataManager } from "./WorldBossDataManger";

/** Leads to the world's boss, and shows when one stands. */
export class WorldBossButton extends SideButton {
  override onLoad(): void {
    super.onLoad();
    Net.keepUpToDate(() => worldBossDataManager.req_Msg_WorldBossInfoReq(), this);
  }
}
