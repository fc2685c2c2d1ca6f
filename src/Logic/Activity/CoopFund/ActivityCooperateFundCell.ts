/*
 * Draws one row of the fund from a cell's ID, Cnt and Status: the table gives the goal and the
 * rewards, the activity's record tells if the fund was bought. Status picks the state of the row
 * through states, and the clicks either claim or leave for a fight.
 */
import { ActivityController } from "@/Logic/Activity/ActivityController";
import { progress, RewardRow, RowState } from "@/Logic/Activity/window/RewardRow";
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const { NotEnough, CanGet, NotGetPay, AllGet } = proto.CoopFundCell.RewardStatus;

const states: Readonly<Record<proto.CoopFundCell.RewardStatus, RowState>> = {
  [NotEnough]: RowState.Go,
  [CanGet]: RowState.Claim,
  [NotGetPay]: RowState.More,
  [AllGet]: RowState.Done,
};

/** What it brings to hold so many waves, so many times: the first reward for free. */
export class ActivityCooperateFundCell extends RewardRow<proto.CoopFundCell> {
  protected override readonly named = true;

  UpdateContent({ ID, Cnt, Status }: proto.CoopFundCell): void {
    const row = tab.Data.LimitActivityCooperationFundTableByID.getValue(ID);
    const { CoopFund: fund } = ActivityController.getInstance().getActivityDataByID(
      tab.LimitActivityID.LimitActivityID_CoopFund,
    );
    if (!row || !fund) return;
    // The goal is a pair: [20, 3] with a Cnt of 0 gives "达到20层3次(0/3)".
    const [floor = 0, target = 0] = row.NeedRankNum;
    this.lbTitle.text = `达到${floor}层${target}次${progress(Cnt, target)}`;
    const free = rewardsOf([row.LFreeAwardID], [row.LFreeAwardCnt], [row.LFreeAwardType]);
    const paid = rewardsOf(row.PayAwardID, row.PayAwardCnt, row.PayAwardType);
    // Place 0 is the free reward, as free stands before paid. NotGetPay means that the free one
    // was taken and the paid ones weren't, so only place 0 counts as taken; the lock on the paid
    // ones depends on the purchase alone.
    this.setRewards([...free, ...paid], (place) =>
      place === 0
        ? { isTaken: Status === NotGetPay || Status === AllGet }
        : { isTaken: Status === AllGet, isLocked: !fund.UnlockFund },
    );
    this.setState(states[Status]);
  }

  /** It names no row: all that is due comes at once. */
  override onClickClaim(): void {
    Net.requestOnce(Ptl.GetCoopFundRewardReq);
  }

  override onClickGo(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.Activity_CloseLayer);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_EnterCooperationFight);
  }
}
