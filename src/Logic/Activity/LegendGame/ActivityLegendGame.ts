/*
 * Runs the page with tasks, ranking and gifts. The count and the tasks come from the activity's
 * record at each refresh, the ranking from a request of its own, and the gifts from the activity's
 * table row, read once at loading. The tabs just change what is visible: both lists are refreshed
 * even while hidden, so a switch asks for no new data.
 */
import type { Label, Node, Prefab, Toggle } from "@/engine";
import { ActivityPage } from "@/Logic/Activity/window/ActivityPage";
import type { ActivityRanking } from "@/Logic/Activity/window/ActivityRanking";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { openPopup, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { textRule } from "@/Logic/Utils/TextRule";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { ActivityLegendGameCell } from "./ActivityLegendGameCell";
import type { ActivityLegendGiftItem } from "./ActivityLegendGiftItem";

const { AIncomplete, ACanReceive, AReceived } = proto.ActivityRewardStatus;

/**
 * What can be claimed comes first, then what is still open, then what is done. A status missing
 * here would get the index -1 and land before the rest.
 */
const ORDER = [ACanReceive, AIncomplete, AReceived];

/** Who collects most heroes in three weeks: rewards on the way, a ranking, and gifts for money. */
export class ActivityLegendGame extends ActivityPage {
  togTasks!: Toggle;
  togRanking!: Toggle;
  togGifts!: Toggle;
  countLine!: Node;
  lbCount!: Label;
  btnRewards!: Node;
  taskList!: InfiniteList;
  taskCell!: Prefab<ActivityLegendGameCell>;
  ranking!: ActivityRanking;
  giftList!: InfiniteList;
  giftCell!: Prefab<ActivityLegendGiftItem>;

  protected readonly id = tab.LimitActivityID.LimitActivityID_LegendGame;

  private tasks: readonly proto.ActivityTaskStatusCell[] = [];

  override onLoad(): void {
    super.onLoad();
    this.taskList.InitRows(() => this.tasks, this.taskCell);
    // An activity without a table row has no gifts. How often each gift was bought isn't part of
    // this list; the rows look that up themselves.
    const gifts = tab.Data.LimitActivityTableByID.getValue(this.id)?.ActivityParam ?? [];
    this.giftList.InitRows(() => gifts, this.giftCell);
    // Listening starts before the first request can go out, so that its reply isn't missed.
    Net.listen(Ptl.GetLegendRankRsp, this.showRanking, this);
    Net.keepUpToDate(() => Net.request(Ptl.GetLegendRankReq), this);
    this.togTasks.checked = true;
    // Called by hand, so that the views of the other two tabs are hidden from the start.
    this.onClickTab();
  }

  /**
   * The end comes with the activity's own data and is 0 as long as there is none.
   */
  protected override get endTime(): number {
    return this.record.LegendGame?.endTime ?? 0;
  }

  onClickTab(): void {
    this.taskList.node.active = this.togTasks.checked;
    this.ranking.node.active = this.togRanking.checked;
    this.btnRewards.active = this.togRanking.checked;
    this.giftList.node.active = this.togGifts.checked;
    // The number of heroes belongs to the tasks and the ranking, so it goes away with the gifts.
    this.countLine.active = !this.togGifts.checked;
  }

  protected refreshView(): void {
    const { cardCnt = 0, rewardStatus = [] } = this.record.LegendGame ?? {};
    this.lbCount.text = cardCnt;
    // Sorts a copy, and tasks of the same status keep their order from the record, as the sort is
    // stable. Open, claimable, done, claimable becomes the two claimable ones, then the open one,
    // then the done one.
    this.tasks = rewardStatus.toSorted(
      (one, other) => ORDER.indexOf(one.status) - ORDER.indexOf(other.status),
    );
    this.taskList.Reload(true);
    // The gifts stay the same, but a purchase changes what their rows show.
    this.giftList.Reload(true);
  }

  /**
   * A failed request leaves the ranking as it was and shows a tip.
   */
  private showRanking({ result, rankData, selfRank, score }: proto.Msg_GetLegendRankRsp): void {
    if (result === proto.CommonErrorCode.Succeed) this.ranking.show(rankData, selfRank, score);
    else ShowTipsOfCustomString("排行信息请求失败");
  }

  async onClickRank(): Promise<void> {
    (await openPopup("prefab/ArenaContestRewardViewNode"))?.setLegendList();
  }

  onBtnHelp(): void {
    textRule.showRule(tab.HelpTitleName.HelpTitleName_LegendGame);
  }
}
