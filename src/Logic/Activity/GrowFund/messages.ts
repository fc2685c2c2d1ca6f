/*
 * Brings the server's replies about the fund into the activity's record. One listener handles
 * claimed rewards, the other purchases. Both change the record first, then have the red dot worked
 * out again, and send the local messages last; in another order, whoever listens could still read
 * the old state. A reply that reports a failure changes nothing.
 */
import { ActivityController } from "@/Logic/Activity/ActivityController";
import { popRewardLayer_Vec_Recycle } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const { LimitActivityID_GrowFund: ID } = tab.LimitActivityID;

/** What opens the paid part of each of the fund's tracks. */
export const GrowFundRechargeID = 4001;
export const HighGrowFundRechargeID = 4007;

export default function listen(): void {
  Net.listen(Ptl.GrowFundGetAwardRsp, (reply) => {
    const { result, info, type, Awards } = reply;
    if (result !== proto.Msg_GrowFundGetAwardRsp.ErrorCode.Succeed) return;
    // Shown before the record is looked up, so the rewards appear even if there is no fund data to
    // update.
    popRewardLayer_Vec_Recycle(Awards);
    const activities = ActivityController.getInstance();
    const { GrowFund: fund } = activities.getActivityDataByID(ID);
    if (!fund) return;
    // The track comes from the reply and not from the open tab, which may have changed since the
    // claim.
    const track = type === proto.GFType.Common ? fund.CommonData : fund.HighData;
    const cell = track?.Cell.find((cell) => cell.ID === info.ID);
    // Changes the cell in place, for example from nothing taken to the free reward taken, so the
    // record needn't be loaded again.
    if (cell) cell.GetAwardType = info.GetAwardType;
    activities.refreshActivityReddotByID(ID);
    Net.pushLoaclMessage(LOCAL_MESSAGE.Activity_GrowFundGetAwardRsp, reply);
    Net.pushLoaclMessage(LOCAL_MESSAGE.Activity_RefreshReddotVisible, ID);
  });

  // Also comes for offers that are no part of the fund.
  Net.listen(Ptl.ActivityRechargeRsp, ({ result, RechargeId }) => {
    if (result !== proto.Msg_ActivityRechargeRsp.ErrorCode.Succeed) return;
    const activities = ActivityController.getInstance();
    const { GrowFund: fund } = activities.getActivityDataByID(ID);
    if (!fund) return;
    const { CommonData, HighData } = fund;
    // Each of the two offers opens its own track. Another offer matches neither line, yet the
    // messages below still go out for it if the fund has data.
    if (RechargeId === GrowFundRechargeID && CommonData) CommonData.UnlockFund = true;
    if (RechargeId === HighGrowFundRechargeID && HighData) HighData.UnlockFund = true;
    activities.refreshActivityReddotByID(ID);
    Net.pushLoaclMessage(LOCAL_MESSAGE.Activity_ActivityRechargeRsp);
    Net.pushLoaclMessage(LOCAL_MESSAGE.Activity_RefreshReddotVisible, ID);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Recharge_Success);
  });
}
