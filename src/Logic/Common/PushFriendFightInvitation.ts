import { type ClipPlayer, Component, type Label, type Node } from "@/engine";
import type { PlayerCard } from "@/Logic/PlayerInfo/PlayerCard";
import { proto } from "@/Protocol/client_protocol";

const { FriendPve, FriendPvp } = proto.FightType;

/** From here on the banner leaves. */
const LEAVES = 4;

/** Tells in the lobby that a friend invites to a fight; the friends page takes the answer. */
export class PushFriendFightInvitation extends Component {
  node_animation!: ClipPlayer;
  node_player_head!: PlayerCard;
  lbl_player_name!: Label;
  lbl_friend_pvp!: Node;
  lbl_friend_pve!: Node;

  private _callback: (() => void) | null = null;

  override onLoad(): void {
    this.node_animation.whenFinished = () => this.onPlayEnd();
  }

  setView({ roleName, type, headID, avatarFrame }: proto.FriendFightInvitationData): void {
    this.lbl_player_name.text = roleName;
    this.lbl_friend_pvp.active = type === FriendPvp;
    this.lbl_friend_pve.active = type === FriendPve;
    this.node_player_head.initData(headID, 1, false, true, 0, avatarFrame);
    this.node_animation.play("pushtasktips");
  }

  /** Runs each time that the banner has gone. */
  setCallback(callback: () => void): void {
    this._callback = callback;
  }

  onPlayEnd(): void {
    this._callback?.();
  }

  onClose(): void {
    const { node_animation: banner } = this;
    if (banner.time < LEAVES) banner.time = LEAVES;
  }
}
