import type { Label, Node, ProgressBar, Sprite } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { SeasonRankCommonFunc, setProgressBarAndScore } from "@/Logic/Common/SeasonRankCommonFunc";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { setTexture } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";
import type { SeasonRewardItem } from "./SeasonRewardItem";
import type { SeasonUnlockCardModel } from "./SeasonUnlockCardModel";

/**
 * A grade on the season road, with the player if that is where they are. The lower grades and the
 * top have more to show than this. All lists begin with the lowest step.
 */
export class SeasonQulifierRewardInfo extends InfiniteCell<number> {
  spr_bg!: Sprite;
  node_unlock_card_area!: SeasonUnlockCardModel;
  /** For the steps that give something. */
  node_reward!: readonly SeasonRewardItem[];

  progress_steps!: readonly ProgressBar[];
  lbl_progress_values!: readonly Label[];
  /** How far the player has been this season. */
  spr_max_bars!: readonly Node[];
  /** From the last step to the next grade. */
  progress_buffer!: ProgressBar;
  spr_max_buffer!: Node;

  /** The player's place. */
  node_current_own_score!: Node;
  lbl_score!: Label;

  UpdateContent(grade: number): void {
    const row = tab.Data.RankGradeTableByGrade.getValue(grade);
    if (!row) return;
    setTexture(this.spr_bg, row.BackDir);
    setProgressBarAndScore(
      grade,
      row.Type,
      this.node_current_own_score,
      this.progress_buffer,
      this.progress_steps,
      this.lbl_progress_values,
      this.spr_max_bars,
      this.spr_max_buffer,
    );
    this.lbl_score.text = Role.Instance.RoleCup;
    // The marker may reach into the grade above.
    this.node.zIndex = this.node_current_own_score.active ? 1 : 0;

    const ofGrade = SeasonRankCommonFunc.getInstance().getScoreRewardData().get(grade);
    this.node_unlock_card_area.node.active = ofGrade !== undefined;
    if (ofGrade) this.node_unlock_card_area.initData(grade, ofGrade);

    const steps = tab.Data.RankScoreRewardTable.filter(
      ({ FightNum, RewardCount1 }) => FightNum === grade && RewardCount1 > 0,
    );
    for (const [i, item] of this.node_reward.entries()) {
      const step = steps[i];
      item.node.active = step !== undefined;
      if (step) item.showStep(step);
    }
  }

  override GetScoreNode(): Node | null {
    return this.node_current_own_score.active ? this.node_current_own_score : null;
  }
}
