import type { Label } from "@/engine";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { openProfile } from "@/Logic/PlayerInfo/openProfile";
import { getAllianceText, setTitle } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { ManagerLocalChatMsg } from "../ManagerLocalChatMsg";

export interface Speaker {
  readonly roleID: string;
  readonly name: string;
  readonly headID: number;
  readonly avatarFrame: number;
  readonly allianceName: string;
  readonly titleID?: number;
}

/** A message in the chat, with as much of its speaker as its layout has room for. */
export abstract class MessageCell extends InfiniteCell<proto.ChatMsgData> {
  node_player_head?: PlayerCard;
  lbl_player_name?: Label;
  lbl_player_title?: Label;
  lbl_alliance_name?: Label;

  protected abstract show(message: proto.ChatMsgData): void;

  /** A message that has just gone stays until the list loads again. */
  UpdateContent(message?: proto.ChatMsgData): void {
    if (message) this.show(message);
  }

  override GetCellSize(): number {
    return this.node.height;
  }

  protected showSpeaker({ roleID, name, titleID, allianceName, ...look }: Speaker): void {
    if (this.node_player_head) showHead(this.node_player_head, roleID, look);
    if (this.lbl_player_name) this.lbl_player_name.text = name;
    setTitle(this.lbl_player_title, titleID);
    if (!this.lbl_alliance_name) return;
    // In the alliance's channel, all who speak belong to it.
    const { CurrentChannel } = ManagerLocalChatMsg.getInstance();
    this.lbl_alliance_name.node.active = CurrentChannel !== proto.ChatChannelType.AllianceChannel;
    this.lbl_alliance_name.text = `【${getAllianceText(allianceName)}】`;
  }
}

export const senderOf = (message: proto.ChatMsgData): Speaker => ({
  roleID: message.senderUUID,
  name: message.msgSenderName,
  headID: message.playerHeadID,
  avatarFrame: message.avatarFrame,
  allianceName: message.allianceName,
  titleID: message.titleID,
});

/** A tap on it opens the player's profile. */
export function showHead(
  head: PlayerCard,
  roleID: string,
  { headID, avatarFrame }: Pick<Speaker, "headID" | "avatarFrame">,
): void {
  head.setVisibleLevel(false);
  head.initData(headID, 1, false, false, 0, avatarFrame);
  head.setCallback(() => openProfile(roleID));
}
