/*
 * Turns a message about the alliance's members, posts or level into one colored line. MessageCell
 * hands the message to show, which has textOf build the sentence from the table's wording and then
 * gives the text and the labels on both sides of it the same color. The kind of message decides
 * both the wording and the color.
 */
import type { Label, Node } from "@/engine";
import { getAlliancePositionDes } from "@/Logic/Alliance/AllianceCommonInterface";
import { getFormatString } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { MessageCell } from "./MessageCell";
import { parseContent } from "./parseContent";

const {
  JoinAllianceMsg,
  AllianceSetPostRankMsg,
  AllianceExpelMsg,
  ExitAllianceMsg,
  CreateAllianceMsg,
  AllianceLevelUp,
  AllianceHotSpring_MemberGetBox,
} = proto.GlobalMessageType;

interface Promotion {
  /** Who has the new post. */
  roleName: string;
  postRank: tab.AlliancePositionType;
}

/** A line about what changed in the alliance. */
export class AlliancePersonelChangeMsgBarPfb extends MessageCell {
  lbl_message!: Label;
  /** What the line stands between. */
  lbl_left!: Label;
  lbl_right!: Label;
  /** Only hold the colors. */
  spr_green!: Node;
  spr_red!: Node;
  spr_yellow!: Node;

  protected show(message: proto.ChatMsgData): void {
    const text = textOf(message);
    // Nothing has been touched yet, so the cell keeps the text and the colors it had.
    if (text === null) return;
    this.lbl_message.text = text;
    const color = this.colorOf(message.msgType);
    for (const { node } of [this.lbl_message, this.lbl_left, this.lbl_right]) node.color = color;
  }

  private colorOf(kind: proto.GlobalMessageType): string {
    switch (kind) {
      case JoinAllianceMsg:
        return this.spr_green.color;
      case AllianceExpelMsg:
      case ExitAllianceMsg:
      case AllianceHotSpring_MemberGetBox:
        return this.spr_red.color;
      case AllianceSetPostRankMsg:
        return this.spr_yellow.color;
      // The founding of the alliance and its new levels have no color of their own and come out
      // white.
      default:
        return "#ffffff";
    }
  }
}

/** Null for one that can't be read. */
function textOf({ msgType, msgSenderName, content }: proto.ChatMsgData): string | null {
  const deed = tab.Data.AllianceInnerMsgTableByMsgType.getValue(msgType)?.DecText;
  // A kind without a row in the table gives an empty text, not null, so show still wipes what the
  // cell said before.
  if (deed === undefined) return "";
  switch (msgType) {
    case JoinAllianceMsg:
    case ExitAllianceMsg:
    case CreateAllianceMsg:
    case AllianceHotSpring_MemberGetBox:
      return msgSenderName + deed;
    case AllianceExpelMsg:
      // Here the content stands in front of the deed, where the cases above put the sender's name.
      return content + deed;
    case AllianceLevelUp:
      return getFormatString(deed, content);
    case AllianceSetPostRankMsg: {
      const promotion = parseContent<Promotion>(content);
      if (!promotion) return null;
      const { ControlChineseString } = tab.Data.GetKeyValue_ConfigTable();
      const { roleName, postRank } = promotion;
      const post = getAlliancePositionDes(postRank);
      // If A gives B a new post, the line reads A, ControlChineseString, B, the deed, and last the
      // name of the post.
      return `${msgSenderName}${ControlChineseString}${roleName}${deed}${post}`;
    }
    default:
      return "";
  }
}
