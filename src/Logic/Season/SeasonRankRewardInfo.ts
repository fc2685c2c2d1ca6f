import { type Label, type Node, Sprite } from "@/engine";
import { ItemState } from "@/Logic/Common/SeasonRankCommonFunc";
import { setTexture } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";
import { SeasonQulifierRewardInfo } from "./SeasonQulifierRewardInfo";

/** One of the lower grades: a path leads from reward to reward. */
export class SeasonRankRewardInfo extends SeasonQulifierRewardInfo {
  spr_rank_bg!: Sprite;
  lbl_rank!: Label;
  /** The way to each reward, as single pictures: points, and "spr_path", on which it stands. */
  node_path_List!: readonly Node[];

  override UpdateContent(grade: number): void {
    super.UpdateContent(grade);
    setTexture(this.spr_rank_bg, tab.Data.RankGradeTableByGrade.getValue(grade)?.Icon);
    this.lbl_rank.text = grade;
    for (const [i, way] of this.node_path_List.entries()) {
      const isReached = this.node_reward[i]?.getRewardState() !== ItemState.LOCK;
      for (const part of way.children) {
        const kind = part.name === "spr_path" ? "stand" : "point";
        setTexture(part.get(Sprite), `season/${kind}${isReached ? "_reached" : ""}`);
      }
    }
  }
}
