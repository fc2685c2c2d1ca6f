/*
 * Shows a written line with its speaker and makes the cell as high as the text needs. On the way
 * show keeps the sender's ID and name, which onClickGotoFarm uses later. joinGroup then hides the
 * head, name or time where the neighboring lines make them needless, and the height set at the end
 * is what GetCellSize returns.
 */
import type { Label, Node } from "@/engine";
import { formatChatTimestamp } from "@/Logic/Alliance/AllianceCommonInterface";
import { farmManager } from "@/Logic/Farm/FarmManager";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { SensitiveWordsManager } from "@/Logic/Utils/SensitiveWordsManager";
import { proto } from "@/Protocol/client_protocol";
import { GenMapKey, GetChatTimestampData } from "../ChatCommonInterface";
import { ManagerLocalChatMsg } from "../ManagerLocalChatMsg";
import { ManagerPrivateChatMsg } from "../ManagerPrivateChatMsg";
import { MessageCell, senderOf } from "./MessageCell";

/** What somebody has written, or a request to help on their farm. */
export class ChatNormalText extends MessageCell {
  node_chat_bubble!: Node;
  lbl_content!: Label;
  lbl_time?: Label;

  /** The height with a text of a single line. */
  initNodeHeight = 0;
  /**
   * The difference to initNodeHeight is the room around the text. With 80 and 24, a text 72 high
   * gives a cell of 80 + 72 - 24 = 128.
   */
  initLblNodeHeight = 0;

  private _player_role_id = "";
  private _player_role_name = "";

  protected show(message: proto.ChatMsgData): void {
    const { msgType, content, senderUUID, msgSenderName, utcTime } = message;
    this._player_role_id = senderUUID;
    this._player_role_name = msgSenderName;
    const { AllianceFarmSeekHelpReq } = proto.GlobalMessageType;
    // A request for help shows this fixed sentence in place of its content.
    const text = msgType === AllianceFarmSeekHelpReq ? "请帮我翻一翻精灵蛋" : content;
    this.lbl_content.text = SensitiveWordsManager.Instance.replace(text);
    if (this.lbl_time) this.lbl_time.text = formatChatTimestamp(utcTime);
    this.showSpeaker(senderOf(message));
    this.joinGroup();
    // The bubble grows with its text by itself.
    this.node.height = this.initNodeHeight + this.lbl_content.node.height - this.initLblNodeHeight;
  }

  /** Lines of one speaker that follow each other share a head and a time. */
  private joinGroup(): void {
    const { CurrentChannel } = ManagerLocalChatMsg.getInstance();
    const isPrivate = CurrentChannel === proto.ChatChannelType.PrivateChannel;
    // Only private messages are kept apart by partner, so the other channels need no key.
    const key = isPrivate ? GenMapKey(ManagerPrivateChatMsg.getInstance().CurrentPrivateObj) : "";
    const group = GetChatTimestampData(this.dataIndex, CurrentChannel, key);
    // Without a group the head, the name and the time stay as visible as they were.
    if (!group) return;
    if (this.node_player_head) this.node_player_head.node.active = group.bVisibleHead;
    if (this.lbl_player_name) this.lbl_player_name.node.active = group.bVisibleHead;
    if (this.lbl_time) this.lbl_time.node.active = group.bVisibleTimestamp;
  }

  onClickGotoFarm(): void {
    // It's the reader's own farm that has to be open before they can go to the speaker's.
    if (!farmManager.selfIsOpenFarm()) {
      ShowTips("OtherPlayer_lockFarm");
      return;
    }
    // jumpFarm takes no arguments, so whose farm it is must be set before it is called.
    farmManager.setFarmer(this._player_role_id);
    farmManager.roleName = this._player_role_name;
    farmManager.jumpFarm();
  }
}
