/*
 * Puts a friend's invitation on its banner: setView fills in the name, the portrait and the kind
 * of fight, and only then starts the clip through Banner's play, so that it comes down with the
 * new content.
 */
import type { Label, Node } from "@/engine";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import { Banner } from "@/Logic/Main/banners/Banner";
import { proto } from "@/Protocol/client_protocol";

const { FriendPve, FriendPvp, FriendRaidPveBoss } = proto.FightType;

/** Tells in the lobby that a friend invites to a fight; the friends page takes the answer. */
export class PushFriendFightInvitation extends Banner {
  node_player_head!: PlayerCard;
  lbl_player_name!: Label;
  lbl_friend_pvp!: Node;
  lbl_friend_pve!: Node;
  lbl_friend_raid!: Node;

  setView({ roleName, type, headID, avatarFrame }: proto.FriendFightInvitationData): void {
    this.lbl_player_name.text = roleName;
    // At most one of the three shows; another type hides them all.
    this.lbl_friend_pvp.active = type === FriendPvp;
    this.lbl_friend_pve.active = type === FriendPve;
    this.lbl_friend_raid.active = type === FriendRaidPveBoss;
    this.node_player_head.initData(headID, 1, false, true, 0, avatarFrame);
    this.play();
  }
}
