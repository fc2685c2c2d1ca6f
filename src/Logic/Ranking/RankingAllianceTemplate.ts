/*
 * Shows the board of alliances and keeps it up to date while it runs. `start` sets up the request,
 * and each answer comes to `show`, which sorts it, stores the places by score and reloads the
 * list. The rows then look up those places in `ManagerRankingLevel`.
 */
import { Component, type Label, type Prefab } from "@/engine";
import { sortAllianceRankingListData } from "@/Logic/Common/CommonInterface";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { ManagerRankingLevel } from "./ManagerRankingLevel";
import type { RankingListAlliancePfb } from "./RankingListAlliancePfb";

/** The alliances, by the cups of their members. */
export class RankingAllianceTemplate extends Component {
  list!: InfiniteList;
  cell!: Prefab<RankingListAlliancePfb>;
  lbl_empty!: Label;

  private alliances: readonly proto.RankingOfAllianceData[] = [];

  override onLoad(): void {
    this.lbl_empty.node.active = false;
    // The list gets a function rather than the array, so it finds the new rows after `show` has
    // replaced them.
    this.list.InitRows(() => this.alliances, this.cell);
    Net.listen(Ptl.GetAllianceRankingListRsp, this.show, this);
  }

  override start(): void {
    Net.keepUpToDate(() => Net.request(Ptl.GetAllianceRankingListReq), this);
  }

  show({ rankingList }: proto.Msg_GetAllianceRankingListRsp): void {
    // Sorted before anything else, because the places below are taken from the order of the rows.
    sortAllianceRankingListData(rankingList);
    this.alliances = rankingList;
    this.lbl_empty.node.active = rankingList.length === 0;
    // The first place stored for a score stays, so scores of 90, 80, 80 and 70 give 1, 2, 2 and 4.
    // This must be done before the reload, as the cells read it while they are filled.
    const places = ManagerRankingLevel.getInstance();
    for (const [i, { rankData }] of rankingList.entries())
      places.saveRankingLvCache(i + 1, rankData.score, false, false);
    this.list.Reload(true);
  }
}
