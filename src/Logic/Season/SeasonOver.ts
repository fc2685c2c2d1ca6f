/*
 * Fills the summary of a finished season from a single server answer. Its button closes it, and
 * closing sends a local message by which others learn that they can go on.
 */
import type { Label, Node, Prefab } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { SeasonRankCommonFunc } from "@/Logic/Common/SeasonRankCommonFunc";
import { ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { StarsNode } from "./StarsNode";

/** Sums up the season that has ended. */
export class SeasonOver extends PopLayer {
  override notCloseWhenClickEmpty = 1;

  node_stars!: StarsNode;
  lbl_score!: Label;
  /** The season that begins. */
  lbl_season!: Label;
  in_rank!: Node;
  not_in_rank!: Node;
  lbl_rank!: Label;
  lbl_desc!: Label;
  rewards!: Node;
  pre_reward!: Prefab<SimpleItem>;

  /**
   * Meant for one call per pop-up, as the items are added to those already there. Without rank
   * data the score counts as 0.
   */
  initData({ rankData, lastSeasonRank, seasonBoxRewards }: proto.Msg_OpenRankRewardRsp): void {
    const { oldScore = 0, fightId = 0 } = rankData ?? {};
    const grade = SeasonRankCommonFunc.getInstance().getRankLevelToScore(oldScore);
    this.lbl_score.text = oldScore;
    this.node_stars.showGrade(grade, oldScore);
    this.lbl_season.text = tab.Data.RankFightTableById.getValue(fightId)?.Name ?? "";
    for (const reward of seasonBoxRewards) {
      const item = this.pre_reward.instantiate();
      this.rewards.addChild(item.node);
      item.setView(reward);
      item.setNameVisible(false);
    }
    // The rewards decide whether the player counts as ranked, not the rank itself. With none,
    // `lastSeasonRank` is still written, but into a label that `in_rank` hides.
    const hasRank = seasonBoxRewards.length > 0;
    this.in_rank.active = hasRank;
    this.lbl_desc.node.active = hasRank;
    this.not_in_rank.active = !hasRank;
    this.lbl_rank.text = lastSeasonRank;
  }

  onNewSeason(): void {
    this.hide();
    ShowTipsOfCustomString("奖励通过邮件发放");
  }

  /** The pop-ups that wait for this one may come. */
  override hide(): void {
    // Hiding again while it closes must not send the message a second time.
    if (this.isClosing) return;
    super.hide();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Checkout_SeasonDataChange);
  }
}
