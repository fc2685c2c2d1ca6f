/*
 * Shows one player of the season's board with place, title and score. `UpdateContent` serves the
 * rows of the list, while `initData` can also be called with a given place and marked as the
 * player's own.
 */
import type { Label } from "@/engine";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { openProfile } from "@/Logic/PlayerInfo/openProfile";
import { setTitle } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import type { RankingPlace } from "./RankingPlace";
import type { RankingPlayer } from "./RankingPlayer";

/** A player on the season's board. */
export class RankingOfPvp extends InfiniteCell<proto.RankingOfRoleData> {
  place!: RankingPlace;
  player!: RankingPlayer;
  lbl_title!: Label;
  lbl_score!: Label;

  private roleId = "";

  /** Last season's best come before the first row. */
  UpdateContent(row: proto.RankingOfRoleData): void {
    // The index is the place without adding 1, because row 0 is taken: the first player sits at
    // index 1.
    this.initData(row, this.dataIndex);
  }

  initData(
    { roleData, seasonScore }: proto.RankingOfRoleData,
    place: number,
    isSelf = false,
  ): void {
    this.roleId = roleData.roleUUID;
    // A place of 0 is shown as 1.
    this.place.show(place || 1, isSelf);
    this.player.initData(roleData);
    setTitle(this.lbl_title, roleData.titleID);
    this.lbl_score.text = seasonScore;
  }

  onClickOpenRoleSys(): void {
    // Uses the id from the last fill, so a row that got another player opens that one.
    openProfile(this.roleId);
  }
}
