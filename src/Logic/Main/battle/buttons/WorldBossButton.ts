import { worldBossDataManager } from "@/Logic/WorldBoss/WorldBossDataManger";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { SideButton } from "./SideButton";

/** Leads to the world's boss, and shows when one stands. */
export class WorldBossButton extends SideButton {
  override onLoad(): void {
    super.onLoad();
    const ask = () => worldBossDataManager.req_Msg_WorldBossInfoReq();
    // One may have been summoned meanwhile.
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect, ask, this);
    ask();
  }
}
