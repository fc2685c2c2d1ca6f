/*
 * Offers alliances to a player who has none. Requests go out through `Net`, and the rows are read
 * from the cache's `allianceList`, which answers to recommendations and to searches both cause to
 * be drawn again. Asking for new recommendations by hand is held back by a pause, and founding by
 * a minimum of cups.
 */
import { Component, type Prefab } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import {
  getFormatString,
  getServerUtcTime,
  getTip,
  ShowTips,
  ShowTipsOfCustomString,
} from "@/Logic/Utils/GameUtils";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { AllianceDataCacheManager } from "./AllianceDataCacheManager";
import type { AllianceInfoBarPfb } from "./AllianceInfoBarPfb";
import { FOUNDERS_CUPS } from "./alliance.rules";

/** Seconds between two looks at other alliances. */
const PAUSE = 10;

/** For who has no alliance: some to join, a search, and a way to found one. */
export class NoneAlliancePagePfb extends Component {
  list_view!: InfiniteList;
  pfb_alliance_info_bar!: Prefab<AllianceInfoBarPfb>;

  private times = 0;

  override onLoad(): void {
    const cache = AllianceDataCacheManager.getInstance();
    this.list_view.InitRows(() => cache.allianceList, this.pfb_alliance_info_bar);
    // The rows read the cache and not the message, so the cache must hold the answer by the time
    // of this reload.
    for (const answer of [Ptl.RecommendAllianceRsp, Ptl.SearchAllianceRsp] as const)
      Net.listen(answer, () => this.list_view.Reload(true), this);
  }

  initData(): void {
    Net.request(Ptl.RecommendAllianceReq);
  }

  onClickRefresh(): void {
    // `times` starts at 0, so the first tap goes through. After a request at second 100, a tap at
    // 104 finds 10 - 4 = 6 seconds left and gets the tip instead.
    const left = PAUSE - (getServerUtcTime() - this.times);
    if (left > 0) {
      ShowTipsOfCustomString(getFormatString(getTip("Alliance_Refresh_tip"), left));
      return;
    }
    this.times = getServerUtcTime();
    Net.request(Ptl.RecommendAllianceReq);
  }

  onBtnCreate(): void {
    if (Role.Instance.RoleData.rankData.maxScore < FOUNDERS_CUPS)
      ShowTips("Alliance_Create_Over_500");
    else AllianceDataCacheManager.getInstance().showCreateAlliance();
  }

  onBtnSearch(): void {
    AllianceDataCacheManager.getInstance().showSearchAlliance();
  }
}
