/*
 * Reads a fight out of a message's content and shows the inviter, their deck and whether the fight
 * is over. The first player counts as the inviter and goes through inviterOf before the deck and
 * the speaker are taken from the result.
 */
import type { Label, Node } from "@/engine";
import type { proto } from "@/Protocol/client_protocol";
import type { ChatFightInvitationSelfInfo } from "./ChatFightInvitationSelfInfo";
import { deckOf, inviterOf, speakerOf } from "./inviter";
import { MessageCell } from "./MessageCell";
import { parseContent } from "./parseContent";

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
    // Only the presence of overData decides: with it the tip for a finished fight shows, without
    // it the running tip and its background.
    const isOver = Boolean(fight.overData);
    this.spr_running_state_bg.active = !isOver;
    this.lbl_running_tip.node.active = !isOver;
    this.lbl_over_tip.node.active = isOver;
  }
}
