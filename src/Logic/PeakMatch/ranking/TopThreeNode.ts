/*
 * Shows one step of the podium, or hides it when the ranking is too short to fill it. The board
 * calls `setInfo` on every draw.
 */
import { Component, type Label } from "@/engine";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import { openProfile } from "@/Logic/PlayerInfo/openProfile";
import type { proto } from "@/Protocol/client_protocol";

/** One of the first three of a ranking. */
export class TopThreeNode extends Component {
  lbName!: Label;
  lbScore!: Label;
  head!: PlayerCard;

  /** Empty while nobody stands there. */
  private roleId = "";

  setInfo(row?: proto.PeakMatchRankCell): void {
    const player = row?.roleBaseData;
    this.node.active = Boolean(player);
    // Set before the early return, so an emptied step doesn't keep its former player.
    this.roleId = player?.roleUUID ?? "";
    if (!row || !player) return;
    this.lbName.text = player.roleName;
    this.lbScore.text = row.peakScore;
    this.head.initData(player.headID, 1, false, true, 0, player.avatarFrame);
  }

  onClickOpenRoleSys(): void {
    if (this.roleId) openProfile(this.roleId);
  }
}
