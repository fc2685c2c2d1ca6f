import { worldBossDataManager } from "@/Logic/WorldBoss/WorldBossDataManger";
import { Net } from "@/Protocol/Net";
import { SideButton } from "./SideButton";

/** Leads to the world's boss, and shows when one stands. */
export class WorldBossButton extends SideButton {
  override onLoad(): void {
    super.onLoad();
    Net.keepUpToDate(() => worldBossDataManager.req_Msg_WorldBossInfoReq(), this);
  }
}
