/*
 * Shows two scores, each with its grade and badge. initData writes both numbers as they come, then
 * passes each score with its own label, sprite and placeholder to showRank, which looks up the
 * grade and swaps the placeholder for the badge.
 */
import { Component, type Label, type Node, type Sprite } from "@/engine";
import { checkIconPathIsValid } from "@/Logic/Common/SeasonRankCommonFunc";
import { setTexture } from "@/Logic/Utils/GameUtils";
import { rankOf } from "./rankOf";

/** How a player ended the season before, and the best that they ever reached. */
export class PlayerInfoSeasonRecordModel extends Component {
  lbl_history_score!: Label;
  lbl_history_rank_lv!: Label;
  spr_badge_icon_history!: Sprite;
  /** Takes the badge's place until there is one. */
  node_spine_history!: Node;

  lbl_max_score!: Label;
  lbl_history_max_rank_lv!: Label;
  spr_badge_icon_max!: Sprite;
  node_spine_max!: Node;

  initData(historyScore: number, historyMaxScore: number): void {
    this.lbl_history_score.text = historyScore;
    this.lbl_max_score.text = historyMaxScore;
    const { lbl_history_rank_lv, spr_badge_icon_history, node_spine_history } = this;
    showRank(historyScore, lbl_history_rank_lv, spr_badge_icon_history, node_spine_history);
    const { lbl_history_max_rank_lv, spr_badge_icon_max, node_spine_max } = this;
    showRank(historyMaxScore, lbl_history_max_rank_lv, spr_badge_icon_max, node_spine_max);
  }
}

function showRank(score: number, grade: Label, badge: Sprite, placeholder: Node): void {
  const rank = rankOf(score);
  // For a score without a rank, the placeholder, badge and grade stay as they are; the number is
  // already written by then.
  if (!rank) return;
  badge.node.active = true;
  placeholder.active = false;
  grade.text = rank.grade;
  // The badge is switched on before this check, so with an invalid path it keeps whatever picture
  // it had.
  if (checkIconPathIsValid(rank.row.Icon)) setTexture(badge, rank.row.Icon);
}
