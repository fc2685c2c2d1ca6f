import type { Label, Node } from "@/engine";
import { proto } from "@/Protocol/client_protocol";
import { type ChatFightInvitationSelfInfo, deckOf } from "./ChatFightInvitationSelfInfo";
import { MessageCell, type Speaker } from "./MessageCell";
import { parseContent } from "./parseContent";

/** Who has invited to a fight, restored from a message. */
export const inviterOf = (
  player: Partial<proto.AllianceFightPlayerInfo>,
): proto.AllianceFightPlayerInfo => new proto.AllianceFightPlayerInfo(player);

export const speakerOf = (player: proto.AllianceFightPlayerInfo): Speaker => ({
  ...player,
  name: player.roleName,
  headID: player.indexCard,
});

/** A fight that is fought, or was, after somebody had invited to it in the chat. */
export class ChatFightDetail extends MessageCell {
  node_self_info!: ChatFightInvitationSelfInfo;
  spr_running_state_bg!: Node;
  lbl_running_tip!: Label;
  lbl_over_tip!: Label;

  protected show({ content }: proto.ChatMsgData): void {
    const fight = parseContent<proto.AllianceFightStruct>(content);
    if (!fight) return;
    const inviter = inviterOf(fight.player1);
    this.node_self_info.setData(deckOf(inviter), fight.type);
    this.showSpeaker(speakerOf(inviter));
    const isOver = Boolean(fight.overData);
    this.spr_running_state_bg.active = !isOver;
    this.lbl_running_tip.node.active = !isOver;
    this.lbl_over_tip.node.active = isOver;
  }
}
