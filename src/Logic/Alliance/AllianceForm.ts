/*
 * Holds the three choices of the form and draws them anew after each change. They start at zero or
 * come from setRules; the arrows then step through the tables, and the badge arrives as a message
 * from the window that onClickBadge opens. Subclasses read icon, joinType and minScore when they
 * send the result.
 */
import type { Label, Sprite } from "@/engine";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { setAllianceBadge, wrapped } from "./AllianceCommonInterface";

/** What founding an alliance and changing it have in common: badge, and who may join. */
export class AllianceForm extends PopLayer {
  spr_badge!: Sprite;
  lbl_join_type!: Label;
  lbl_min_score!: Label;

  protected icon = 0;
  protected joinType = 0;
  /**
   * A position in the table of minimum scores, not a score; minScore translates it.
   */
  private scoreIndex = 0;

  override onLoad(): void {
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_UpdateSelectAllianceIconIdx,
      (icon) => {
        this.icon = icon;
        this.showRules();
      },
      this,
    );
    this.showRules();
  }

  protected setRules(icon: number, joinType: number, minScore: number): void {
    const scores = tab.Data.AllianceJoinMinScoreTable;
    this.icon = icon;
    this.joinType = joinType;
    // A score that the table lacks gives -1, which becomes the first entry.
    this.scoreIndex = Math.max(
      0,
      scores.findIndex(({ MinSeasonScore }) => MinSeasonScore === minScore),
    );
    this.showRules();
  }

  protected get minScore(): number {
    return tab.Data.AllianceJoinMinScoreTable[this.scoreIndex]?.MinSeasonScore ?? 0;
  }

  private showRules(): void {
    setAllianceBadge(this.spr_badge, this.icon);
    const { AllianceJoinConditonTableByID } = tab.Data;
    this.lbl_join_type.text =
      AllianceJoinConditonTableByID.getValue(this.joinType)?.JoinConditionDes ?? "";
    this.lbl_min_score.text = this.minScore;
  }

  turnJoinType(step: 1 | -1): void {
    // Steps count from 0 to the number of rows less one, while showRules looks the result up as an
    // id, so the ids must run from 0 without gaps. With three rows, a step back from 0 gives (-1 +
    // 3) % 3 = 2.
    this.joinType = wrapped(this.joinType + step, tab.Data.AllianceJoinConditonTable.length);
    this.showRules();
  }

  turnMinScore(step: 1 | -1): void {
    this.scoreIndex = wrapped(this.scoreIndex + step, tab.Data.AllianceJoinMinScoreTable.length);
    this.showRules();
  }

  onClickBadge(): void {
    openPopup("prefab/SelectAllianceIconPopLayer");
  }
}
