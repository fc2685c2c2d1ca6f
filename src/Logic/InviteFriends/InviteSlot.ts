/*
 * Shows one place of a stage, either free and inviting at a touch or taken by a friend with cups
 * and the cups needed.
 */
import { Component, type Label, type Sprite } from "@/engine";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { inviteForStage } from "./inviteFriend";
import { showCard } from "./showHead";

/** Room for a friend; while it is free, a touch invites one. */
export class InviteSlot extends Component {
  icon!: Sprite;
  scoretxt!: Label;

  show(friend: proto.SharedFriends | undefined): void {
    if (!friend) {
      // Nothing here removes this handler, so a slot is meant to be shown once; InviteFriends
      // creates new ones for each redraw.
      this.icon.node.on("touch-end", inviteForStage, this);
      return;
    }
    showCard(this.icon, friend);
    const { InviteFriendsRewardReceiveCondition: cups } = tab.Data.GetKeyValue_ConfigTable();
    this.scoretxt.text = `${friend.rankScore}/${cups}`;
  }
}
