/*
 * Draws a shared hot spring box and sends the request to take from it. The box carries the ids of
 * the players who have taken their part, and from that list come the number left, whether this
 * player has been there and whether it is full. The player's own remaining count is kept in
 * HotspringManager and looked at on a click.
 */
import type { Label, Node, Sprite } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { ShowTips, setGray } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { HotspringManager } from "./HotspringManager";

/** A box that somebody's bath has left for all. */
export class AllianceHotspringBoxItem extends InfiniteCell<proto.AllianceHotspringBoxInfo> {
  icon!: Sprite;
  lbName!: Label;
  lbCount!: Label;
  canGet!: Node;

  /**
   * An empty box to begin with, so that the getters work before the first UpdateContent.
   */
  private info = new proto.AllianceHotspringBoxInfo();

  UpdateContent(info: proto.AllianceHotspringBoxInfo): void {
    this.info = info;
    // Shows what is left: with a limit of 10 and 3 takers it reads 7/10.
    this.lbCount.text = `${this.most - info.roleidList.length}/${this.most}`;
    this.lbName.text = tab.Data.BoxTableByBoxID.getValue(info.boxId)?.BoxName ?? "";
    setGray(this.icon, this.isOpened);
    // A full box that the player has not opened keeps its colour but loses this mark.
    this.canGet.active = !this.isOpened && !this.isFull;
  }

  private get most(): number {
    return tab.Data.GetKeyValue_ConfigTable().AllianceEveryBoxGetMaxCount;
  }
  private get isOpened(): boolean {
    return this.info.roleidList.includes(Role.Instance.ID);
  }
  private get isFull(): boolean {
    return this.info.roleidList.length >= this.most;
  }

  onClick(): void {
    const { availCount } = HotspringManager.getInstance().AllianceHotspringData;
    // The player's own part is checked first, so a box already opened gives that tip even when it
    // is also full or no count is left.
    if (this.isOpened) ShowTips("AllianceHotspring_Cannot_Repeat_Get");
    else if (availCount <= 0) ShowTips("Msg_AllianceHotspringBoxRsp_UserCountNoAvail");
    else if (this.isFull) ShowTips("Msg_AllianceHotspringBoxRsp_BoxCountNoAvail");
    else Net.requestOnce(Ptl.AllianceHotspringBoxReq, { uuid: this.info.uuid });
  }
}
