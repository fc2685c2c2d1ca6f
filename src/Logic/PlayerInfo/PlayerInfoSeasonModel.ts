import { Component, type Label, type Node } from "@/engine";
import { getCutDownTimesString } from "@/Logic/Common/SeasonRankCommonFunc";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { rankOf } from "./rankOf";

/** A player's current season. Its best score and its end only matter in the upper grades. */
export class PlayerInfoSeasonModel extends Component {
  lbl_max_score!: Label;
  lbl_over_time!: Label;
  node_max_score!: Node;
  node_season_over!: Node;
  /** Stands for what the upper grades will open. */
  node_badge_icon!: Node;
  lbl_tips_arrive_quailifer!: Label;
  lbl_tips_unreach_quailifer!: Label;
  node_spine!: Node;

  /** `overTimesUTC`: in seconds since the epoch. */
  initData(curScore: number, curMaxScore: number, overTimesUTC: number): void {
    this.lbl_max_score.text = curMaxScore;
    this.lbl_over_time.text = getCutDownTimesString(overTimesUTC - getServerUtcTime());
    const rank = rankOf(curScore);
    if (!rank) return;
    this.lbl_tips_arrive_quailifer.node.active = rank.isQualifier;
    this.lbl_tips_unreach_quailifer.node.active = !rank.isQualifier;
    this.node_max_score.active = rank.isQualifier;
    this.node_season_over.active = rank.isQualifier;
    this.node_badge_icon.active = !rank.isQualifier;
    this.node_spine.active = true;
  }
}
