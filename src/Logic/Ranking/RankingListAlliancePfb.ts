/*
 * Shows one alliance, in a board by cups or in one by studies. `UpdateContent` tells the two kinds
 * of row apart and switches the score and the phase accordingly; a study row is filled like a cups
 * row first and then gets its phase. The id kept from the last fill is what a tap opens.
 */
import type { Label, Node, Sprite } from "@/engine";
import { setAllianceBadge } from "@/Logic/Alliance/AllianceCommonInterface";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { openPopup, ShowTips } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { ManagerRankingLevel } from "./ManagerRankingLevel";
import type { RankingPlace } from "./RankingPlace";

/** How far an alliance has come in its studies. */
export interface AllianceStudy {
  readonly rankData: { readonly rankData: proto.RankingOfAllianceData };
  readonly phaseId: number;
}

/** An alliance in a ranking: by its cups or, as the template says, by its studies. */
export class RankingListAlliancePfb extends InfiniteCell<
  proto.RankingOfAllianceData | AllianceStudy
> {
  place!: RankingPlace;
  spr_badge!: Sprite;
  lbl_name!: Label;
  lbl_level!: Label;
  lbl_members!: Label;
  node_score!: Node;
  lbl_score!: Label;
  lbl_phase!: Label;

  private allianceId = "";
  private isStudy = false;

  UpdateContent(row: proto.RankingOfAllianceData | AllianceStudy): void {
    this.isStudy = "phaseId" in row;
    this.lbl_phase.node.active = this.isStudy;
    this.node_score.active = !this.isStudy;
    // Asked again instead of using `isStudy`, because the stored flag would not narrow the type of
    // `row` for the two calls.
    if ("phaseId" in row) this.initStudyData(row);
    else this.initData(row);
  }

  initData({ allianceID, name, icon, level, numberOfMember, score }: proto.RankingOfAllianceData) {
    this.allianceId = allianceID;
    // Equal scores share the place stored for them; an unknown one gives -1 and falls back on the
    // row's index. The third row shows 2 if its score is stored with place 2, and 3 if it isn't
    // stored.
    const known = ManagerRankingLevel.getInstance().getRankingLvToScore(score, false, false);
    this.place.show(known > 0 ? known : this.dataIndex + 1);
    setAllianceBadge(this.spr_badge, icon);
    this.lbl_name.text = name;
    this.lbl_level.text = level;
    // A level below 1 is looked up as 1. A level that the table lacks gives a limit of 0, so 12
    // members read `12/0`.
    const limit = tab.Data.AllianceLevelTableByLevel.getValue(Math.max(1, level))?.MemberCount ?? 0;
    this.lbl_members.text = `${numberOfMember}/${limit}`;
    this.lbl_score.text = score;
  }

  initStudyData({ rankData, phaseId }: AllianceStudy): void {
    // This also writes the score, but its node stays hidden in a study row.
    this.initData(rankData.rankData);
    this.lbl_phase.text = `阶段：${phaseId}`;
  }

  async onClickAllianceDetail(): Promise<void> {
    // Study rows don't open the details.
    if (this.isStudy) return;
    const detail = await openPopup("prefab/AllianceDetailPopLayer");
    if (detail) detail.initData(this.allianceId);
    else ShowTips("FunctionClosedTip");
  }
}
