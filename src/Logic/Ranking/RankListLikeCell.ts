/*
 * Shows one player of the podium and takes the taps on the like button and the head. `setGold` and
 * `setOther` fill it from two separate lists of the same answer, and the clicks use what these two
 * have stored.
 */
import { type Button, Component, type Label } from "@/engine";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import { openProfile } from "@/Logic/PlayerInfo/openProfile";
import { grayButtonButTouchEnable, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** One of last season's best. */
export class RankListLikeCell extends Component {
  card_head!: PlayerCard;
  lbl_name!: Label;
  lbl_score!: Label;
  lbl_gold!: Label;
  btn_like!: Button;

  private idx = 0;
  private isLiked = false;
  /** Empty while nobody is shown. */
  private roleUUID = "";

  setGold(idx: number, { gold, like }: proto.PrePvpRankListLikesInfo): void {
    this.idx = idx;
    this.isLiked = like;
    this.lbl_gold.text = `+${gold}`;
    grayButtonButTouchEnable(this.btn_like, like);
  }

  setOther({ roleData, seasonScore }: proto.RankingOfRoleData): void {
    const { roleUUID, roleName, headID, avatarFrame } = roleData;
    // A head that the item table doesn't know leaves the id empty, which turns off both the like
    // and the profile.
    this.roleUUID = tab.Data.ItemTableByID.containsKey(headID) ? roleUUID : "";
    this.lbl_name.text = roleName;
    this.lbl_score.text = seasonScore;
    this.card_head.initData(headID, 1, false, true, 0, avatarFrame);
  }

  /** One like at a time; it counts as given once the hall has heard how things stand. */
  onClick(): void {
    // `isLiked` is not set here but by `setGold` with the next answer, so a refused like leaves
    // the cell as it was.
    if (this.isLiked) ShowTipsOfCustomString("请明日再来");
    else if (this.roleUUID)
      Net.requestOnce(Ptl.PvpRankListLikesReq, { idx: this.idx }, Ptl.GetPvpRankListLikesInfoRsp);
  }

  onClickHead(): void {
    if (this.roleUUID) openProfile(this.roleUUID);
  }
}
