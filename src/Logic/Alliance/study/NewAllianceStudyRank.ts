/*
 * Fetches the study ranking of the alliances and lists it in the order in which it arrives. The
 * request goes out from start; the answer reaches showRanking, which swaps the data, reloads the
 * list and decides on the remark.
 */
import type { Node, Prefab } from "@/engine";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import type { RankingListAlliancePfb } from "@/Logic/Ranking/RankingListAlliancePfb";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

/** How far the alliances have come in this week's study. */
export class NewAllianceStudyRank extends PopLayer {
  list!: InfiniteList;
  cell!: Prefab<RankingListAlliancePfb>;
  node_empty!: Node;

  private ranking: readonly proto.AllianceStudyRankingInfo[] = [];

  override onLoad(): void {
    // Stays hidden until an answer proves the ranking empty, so that waiting does not look like an
    // empty board.
    this.node_empty.active = false;
    // Set up ahead of the listener, as showRanking reloads this list.
    this.list.InitRows(() => this.ranking, this.cell);
    Net.listen(Ptl.AllianceStudyRankingRsp, ({ infoList }) => this.showRanking(infoList), this);
  }

  override start(): void {
    Net.keepUpToDate(() => Net.request(Ptl.AllianceStudyRankingReq), this);
  }

  showRanking(ranking: readonly proto.AllianceStudyRankingInfo[]): void {
    this.ranking = ranking;
    this.list.Reload();
    this.node_empty.active = ranking.length === 0;
  }

  async onRewards(): Promise<void> {
    // The popup may come back as nothing; then there is no view to switch to the alliance ranks.
    (await openPopup("prefab/ArenaContestRewardViewNode"))?.setAllianceRankList();
  }
}
