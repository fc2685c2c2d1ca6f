/*
 * Fills one row of the friends' list and takes the player to that farm. UpdateContent must have
 * run before a click means anything, as onFarm works on the friend it kept.
 */
import type { Node } from "@/engine";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { farmManager } from "../FarmManager";
import type { NeighbourFace } from "./NeighbourFace";

/** Somebody whose farm can be visited. */
export class FarmFriendItem extends InfiniteCell<proto.FarmFriendInfoData> {
  face!: NeighbourFace;
  /** There is something to pick up. */
  nc_tbzhuaqu!: Node;

  /**
   * An empty record until the first content arrives, so that its fields can be read.
   */
  private baseInfo = new proto.FriendBaseInfo();

  UpdateContent({ baseInfo, canPick }: proto.FarmFriendInfoData): void {
    this.baseInfo = baseInfo;
    this.face.initData(baseInfo);
    this.nc_tbzhuaqu.active = canPick;
  }

  onFarm(): void {
    const { roleID, roleName } = this.baseInfo;
    if (!farmManager.hasFarm(this.baseInfo)) {
      ShowTips("OtherPlayer_lockFarm");
      return;
    }
    farmManager.setIdx(roleID);
    // Tells the list's hide() to leave the arrows' list alone; it has to be set before the view
    // closes.
    farmManager.keepList = true;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_Reset_View, { roleID, roleName });
  }
}
