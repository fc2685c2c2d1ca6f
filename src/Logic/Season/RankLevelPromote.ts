/*
 * Announces a change of grade, with texts, animation and sound chosen by its direction. The button
 * that closes the pop-up is held back until the first animation has ended.
 */
import type { Button, Label, Skeleton } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { PlaySound } from "@/Logic/Utils/Sound";
import { tab } from "@/Table/table_gen";
import type { StarsNode } from "./StarsNode";

/** Tells that the player has reached another grade of the ladder, or has fallen back to one. */
export class RankLevelPromote extends PopLayer {
  override notCloseWhenClickEmpty = 1;

  lbl_title!: Label;
  lbl_grade!: Label;
  lbl_tip!: Label;
  node_spine!: Skeleton;
  node_stars!: StarsNode;
  btn_close!: Button;

  playRankLevelChangeAnim(isPromotion: boolean, grade: number): void {
    const { RankLevelPromoteTip, RankLevelDecreaseTip } = tab.Data.GetKeyValue_ConfigTable();
    this.lbl_title.text = isPromotion ? RankLevelPromoteTip : RankLevelDecreaseTip;
    this.lbl_grade.text = tab.Data.RankGradeTableByGrade.getValue(grade)?.Title ?? "";
    this.lbl_tip.node.active = isPromotion;
    // Takes the player's cups as they are now, so Role must have the new score before this is
    // called.
    this.node_stars.showGrade(grade, Role.Instance.RoleCup);

    this.btn_close.node.active = false;
    // Set before `play`, so that no end is missed. It removes itself at the first one, because the
    // looping animation queued below would otherwise call it again.
    this.node_spine.whenCompleted = () => {
      this.node_spine.whenCompleted = null;
      this.btn_close.node.active = true;
    };
    this.node_spine.play(isPromotion ? "idle1" : "idle2");
    this.node_spine.queue(isPromotion ? "idle1_2" : "idle2_2", true);
    PlaySound(isPromotion ? "GradeUp" : "GradeDown");
  }
}
