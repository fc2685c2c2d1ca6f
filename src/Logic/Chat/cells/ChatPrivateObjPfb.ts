/*
 * Shows one partner in the list of private chats and lets the player open or delete the talk with
 * them. UpdateContent keeps the partner object, and the taps and the listener for new messages
 * work with whichever one was kept last. The red dot is drawn from the partner's bNewMsg, and
 * opening the chat clears both.
 */
import type { Label, Node, Sprite } from "@/engine";
import { setAllianceBadge } from "@/Logic/Alliance/AllianceCommonInterface";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { setGray } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { ManagerPrivateChatMsg, type PrivateObj } from "../ManagerPrivateChatMsg";
import { showHead } from "./MessageCell";

/** Somebody with whom the player talks. */
export class ChatPrivateObjPfb extends InfiniteCell<PrivateObj> {
  player_head!: PlayerCard;
  lbl_player_name!: Label;
  lbl_alliance_name!: Label;
  spr_alliance_badge!: Sprite;
  spr_red_dot!: Node;
  /** Only hold the colors of the alliance's name, for those who are there and those who aren't. */
  node_original_color!: Node;
  node_gray_color!: Node;

  private _private_obj_data: PrivateObj | null = null;

  override onLoad(): void {
    // Set up once, but it compares with the partner shown when the message comes, so it stays
    // right after the cell has been given somebody else.
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_NewPrivateMsg,
      (partnerID) => {
        if (partnerID === this._private_obj_data?.uuid) this.spr_red_dot.active = true;
      },
      this,
    );
  }

  UpdateContent(partner?: PrivateObj): void {
    if (!partner) return;
    this._private_obj_data = partner;
    const { uuid, name, headID, avatar_frame = 0, allianceName, bOnline } = partner;
    this.spr_red_dot.active = partner.bNewMsg;
    showHead(this.player_head, uuid, { headID, avatarFrame: avatar_frame });
    this.player_head.setGray(!bOnline);
    this.lbl_player_name.text = name;
    this.lbl_alliance_name.text = allianceName;
    const { color } = bOnline ? this.node_original_color : this.node_gray_color;
    this.lbl_alliance_name.node.color = color;
    // Somebody without an alliance gets -1, whatever index their data holds.
    setAllianceBadge(this.spr_alliance_badge, allianceName ? partner.allianceIconIdx : -1);
    setGray(this.spr_alliance_badge, !bOnline);
  }

  onClickChat(): void {
    const partner = this._private_obj_data;
    if (!partner) return;
    this.spr_red_dot.active = false;
    // The flag in the data has to go as well, or the next UpdateContent would bring the dot back.
    partner.bNewMsg = false;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifySelectPrivateObjName, partner);
    ManagerPrivateChatMsg.getInstance().CurrentPrivateObj = partner.uuid;
    // Comes after bNewMsg is cleared, so that whoever looks for unread partners on this message no
    // longer finds this one.
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdatePrivateRedTip);
  }

  /**
   * Does nothing as long as the cell has had no partner.
   */
  onClickRemoveObj(): void {
    if (this._private_obj_data)
      ManagerPrivateChatMsg.getInstance().deleteMsg(this._private_obj_data.uuid);
  }
}
