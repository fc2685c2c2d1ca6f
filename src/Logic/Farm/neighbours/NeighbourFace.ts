/*
 * Shows a player's portrait, rank and season score wherever a neighbour is listed. The id is kept
 * from the last initData, so that a click opens the profile of whoever the row shows now.
 */
import { Component, type Label, type Sprite } from "@/engine";
import { rankOf } from "@/Logic/PlayerInfo/rankOf";
import type { RankingPlayer } from "@/Logic/Ranking/RankingPlayer";
import { setTexture } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { farmManager } from "../FarmManager";

/** Who somebody is, and how far they have come this season. */
export class NeighbourFace extends Component {
  player!: RankingPlayer;
  spr_grade!: Sprite;
  spr_grade_number!: Sprite;
  lbl_season_score!: Label;

  private roleID = "";

  initData(baseInfo: proto.FriendBaseInfo): void {
    const { roleID, seasonScore } = baseInfo;
    this.roleID = roleID;
    this.player.initData(baseInfo);
    // A score without a rank leaves grade undefined, and both textures are then set to undefined
    // instead of keeping the previous player's.
    const grade = rankOf(seasonScore)?.row;
    setTexture(this.spr_grade, grade?.GradeIcon);
    setTexture(this.spr_grade_number, grade?.GradeNumberIcon);
    this.lbl_season_score.text = seasonScore;
  }

  checkRole(): void {
    farmManager.showPlayerInfo(this.roleID);
  }
}
