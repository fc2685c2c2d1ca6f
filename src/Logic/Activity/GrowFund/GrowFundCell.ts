/*
 * Shows one step of the fund and claims its rewards. The page's list hands over a cell, whose
 * state tells what has been taken; the table row gives the score needed and the rewards, and the
 * track's data the best score and whether it is bought. From these follow the marks on the rewards
 * and the state of the row. The track is read from the controller each time, so it has to be set
 * before the list reloads.
 */
import { ActivityController } from "@/Logic/Activity/ActivityController";
import { RewardRow, RowState } from "@/Logic/Activity/window/RewardRow";
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const { NotGet, GetFree, GetAll } = proto.GFCellAwardState;

/** What so many cups bring: the first reward for free. */
export class GrowFundCell extends RewardRow<proto.GFCell> {
  private readonly activities = ActivityController.getInstance();
  private cell = new proto.GFCell();

  private get fund(): proto.GrowFundData | null | undefined {
    const { GrowFund } = this.activities.getActivityDataByID(
      tab.LimitActivityID.LimitActivityID_GrowFund,
    );
    const isCommon = this.activities.growFundType === proto.GFType.Common;
    return isCommon ? GrowFund?.CommonData : GrowFund?.HighData;
  }

  UpdateContent(cell: proto.GFCell): void {
    this.cell = cell;
    const { GetAwardType: taken } = cell;
    const row = this.activities.getTableInfo(cell.ID, this.activities.growFundType);
    const { fund } = this;
    // Without a table row or data for the track, the row keeps the look it had.
    if (!row || !fund) return;
    this.lbTitle.text = `积分到达<color=#ffe14d>${row.NeedRankScore}</color>`;
    const free = rewardsOf([row.LFreeAwardID], [row.LFreeAwardCnt], [row.LFreeAwardType]);
    const paid = rewardsOf(row.PayAwardID, row.PayAwardCnt, row.PayAwardType);
    // Place 0 is the free reward, put first above, and counts as taken as soon as anything was.
    // The others are taken at `GetAll` and locked until the purchase: at `GetFree` without it, the
    // first is marked taken and the rest locked.
    this.setRewards([...free, ...paid], (place) =>
      place === 0
        ? { isTaken: taken !== NotGet }
        : { isTaken: taken === GetAll, isLocked: !fund.UnlockFund },
    );
    this.setState(this.stateOf(row.NeedRankScore <= fund.HistoryRankScore));
  }

  /**
   * The score is checked first, then what was taken. A step at 150 gives `Go` with a best score of
   * 120 and `Claim` with 150; after the free reward it gives `More`, and after the rest `Done`.
   */
  private stateOf(isReached: boolean): RowState {
    if (!isReached) return RowState.Go;
    const { GetAwardType: taken } = this.cell;
    if (taken === GetAll) return RowState.Done;
    return taken === GetFree ? RowState.More : RowState.Claim;
  }

  override onClickClaim(): void {
    const { ID, GetAwardType } = this.cell;
    // What is left after the free reward needs the purchase, so without it a tip appears and no
    // request goes out. A step of which nothing was taken can be claimed either way.
    if (GetAwardType === GetFree && !this.fund?.UnlockFund) ShowTips("ShouldUnlockGrowFund");
    else Net.requestOnce(Ptl.GrowFundGetAwardReq, { ID, type: this.activities.growFundType });
  }

  override onClickGo(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.Activity_CloseLayer);
  }
}
