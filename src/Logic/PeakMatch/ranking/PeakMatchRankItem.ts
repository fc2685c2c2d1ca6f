/*
 * Fills one row of a ranking, either as a cell of the scrolling list or as the player's own row.
 * The list goes through `UpdateContent`, which works out the place from the cell's index. The
 * board calls `setRank` and then `initData` itself, since its row has no index in the list.
 */
import type { Label } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { openProfile } from "@/Logic/PlayerInfo/openProfile";
import { placeText } from "@/Logic/Ranking/placeText";
import type { RankingPlace } from "@/Logic/Ranking/RankingPlace";
import type { RankingPlayer } from "@/Logic/Ranking/RankingPlayer";
import { setTitle } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";

/** The first three stand on the podium. */
const FIRST_OF_LIST = 4;

/** Somebody in a ranking by tournament points. */
export class PeakMatchRankItem extends InfiniteCell<proto.PeakMatchRankCell> {
  place!: RankingPlace;
  player!: RankingPlayer;
  lbl_player_title!: Label;
  lbtarget!: Label;

  private roleId = "";
  private rank = 1;

  UpdateContent(row: proto.PeakMatchRankCell): void {
    // The list's rows leave out the podium, so index 0 is place 4 and index 6 is place 10.
    this.setRank(this.dataIndex + FIRST_OF_LIST);
    this.initData(row);
  }

  /** Counts for the next `initData`; 0 is no place. */
  setRank(place: number): void {
    this.rank = place;
  }

  initData({ roleBaseData, peakScore }: proto.PeakMatchRankCell): void {
    // Without a player the row keeps what it showed before, along with the role that a click
    // opens.
    if (!roleBaseData) return;
    this.roleId = roleBaseData.roleUUID;
    this.place.show(this.rank, this.roleId === Role.Instance.RoleData.id);
    this.place.lbl_place.text = placeText(this.rank);
    this.player.initData(roleBaseData);
    setTitle(this.lbl_player_title, roleBaseData.titleID);
    this.lbtarget.text = peakScore;
  }

  onClickOpenRoleSys(): void {
    openProfile(this.roleId);
  }
}
