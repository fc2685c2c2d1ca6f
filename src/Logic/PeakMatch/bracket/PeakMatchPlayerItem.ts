import { Component, type Label, type Node, type Prefab } from "@/engine";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import { openProfile } from "@/Logic/PlayerInfo/openProfile";
import { proto } from "@/Protocol/client_protocol";

const { NoCert, GiveUpReady, GiveUp } = proto.PeakMatchPlayerStatus;

/** With these, a player is out before the round has a result. */
const lost: readonly proto.PeakMatchPlayerStatus[] = [NoCert, GiveUpReady, GiveUp];

/** A place in the bracket, and who has come so far. */
export class PeakMatchPlayerItem extends Component {
  emptyNode!: Node;
  playerNode!: Node;
  lbName!: Label;
  headPrefab!: Prefab<PlayerCard>;
  df_tbshibai!: Node;
  df_liangkuang!: Node;
  betIcon!: Node;

  private player: proto.PeakMatchPlayer | null = null;
  /** Made for the first player. */
  private head: PlayerCard | null = null;

  override onLoad(): void {
    this.setInfo();
    this.setBetIcon("");
  }

  /** Nobody, until they are known. */
  setInfo(player?: proto.PeakMatchPlayer): void {
    this.player = player?.roleId ? player : null;
    this.emptyNode.active = !this.player;
    this.playerNode.active = this.player !== null;
    this.mark(false, false);
    if (!this.player) return;
    const { name, playerHeadID, playeravatarFrame } = this.player;
    this.lbName.text = name;
    if (!this.head) {
      this.head = this.headPrefab.instantiate();
      this.playerNode.addChild(this.head.node);
    }
    this.head.initData(playerHeadID, 1, false, true, 0, playeravatarFrame);
  }

  /** Empty while the round has no winner. */
  setWinOrLose(winner: string): void {
    const isWinner = winner !== "" && this.player?.roleId === winner;
    const isOut = this.player !== null && lost.includes(this.player.playerStatus);
    this.mark(isWinner, winner === "" ? isOut : !isWinner);
  }

  private mark(hasWon: boolean, isOut: boolean): void {
    this.df_liangkuang.active = hasWon;
    this.df_tbshibai.active = isOut;
  }

  /** Marks the one on whom the player has bet. */
  setBetIcon(roleId: string): void {
    this.betIcon.active = this.player !== null && this.player.roleId === roleId;
  }

  onCheckRole(): void {
    if (this.player) openProfile(this.player.roleId);
  }
}
