/*
 * Shows an offer to swap materials and opens the popup in which the reader can accept it. show
 * splits the content into the ID of the offer, two item IDs and a mark for a finished swap, and
 * keeps them for a later tap. The swap isn't made here: onClickOffer only passes the popup what it
 * needs.
 */
import { type Node, reportError, type Sprite } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import {
  openPopup,
  ShowTipsOfCustomString,
  setNodeAllGray,
  setTexture,
} from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { MessageCell, senderOf } from "./MessageCell";

const ACCEPTING = 1;

interface MaterialView {
  readonly icon: Sprite;
  readonly frame: Sprite;
}

/** Somebody in the alliance offers one material for another. */
export class ChatShareMaterialDetail extends MessageCell {
  node_offer!: Node;
  /** What the reader gets. */
  spr_offered_icon!: Sprite;
  spr_offered_frame!: Sprite;
  /** What the reader gives. */
  spr_wanted_icon!: Sprite;
  spr_wanted_frame!: Sprite;

  private senderID = "";
  private msgId = "";
  private offered = 0;
  private wanted = 0;
  private isExchanged = false;

  protected show(message: proto.ChatMsgData): void {
    if (!message.content) {
      reportError("分享材料聊天支援JSON数据错误", "chat");
      return;
    }
    // "m7|101|205|1" is offer m7, which gives item 101 for item 205 and has been taken already.
    // Anything but "1" at the end, or nothing at all, leaves it open.
    const [msgId = "", offered, wanted, exchanged] = message.content.split("|");
    this.senderID = message.senderUUID;
    this.msgId = msgId;
    this.offered = Number(offered);
    this.wanted = Number(wanted);
    this.isExchanged = exchanged === "1";
    this.showSpeaker(senderOf(message));
    showMaterial(this.offered, { icon: this.spr_offered_icon, frame: this.spr_offered_frame });
    showMaterial(this.wanted, { icon: this.spr_wanted_icon, frame: this.spr_wanted_frame });
    // Called for open offers too, so that a cell that showed a finished one doesn't stay gray.
    setNodeAllGray(this.node_offer, this.isExchanged);
  }

  async onClickOffer(): Promise<void> {
    // Nobody can take their own offer, and the tap passes without a tip.
    if (this.senderID === Role.Instance.ID) return;
    if (this.isExchanged) {
      ShowTipsOfCustomString("这个材料已经被交换");
      return;
    }
    // Copied before the wait, because the cell may show another message by the time the popup is
    // there.
    const { wanted, offered, msgId } = this;
    const exchange = await openPopup("prefab/newAlliance/NewAllianceStudyChange");
    if (!exchange) return;
    exchange.viewType = ACCEPTING;
    // The popup sees it from the reader's side: what the sender wants is what the reader needs to
    // have.
    exchange.needItemId = wanted;
    exchange.getItemId = offered;
    exchange.msgId = msgId;
  }
}

function showMaterial(id: number, { icon, frame }: MaterialView): void {
  const item = tab.Data.ItemTableByID.getValue(id);
  // An unknown item leaves the icon and the frame as they were.
  if (!item) return;
  setTexture(icon, item.Icon);
  setTexture(frame, tab.Data.QualityTableByQuality.getValue(item.Quality)?.QualityFrame);
}
