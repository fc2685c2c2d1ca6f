/*
 * Takes the server's answer to a claim: it shows the awards, puts the new states of both tracks
 * into the activity's record and updates the red dot last, once the states are in place.
 */
import { ActivityController } from "@/Logic/Activity/ActivityController";
import { popRewardLayer_Ex } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

export default function listen(): void {
  const { Successed } = proto.Msg_GetCumulativeRechargeRewardRsp.ErrorCode;
  Net.listen(Ptl.GetCumulativeRechargeRewardRsp, ({ result, awards, contStatus, cumuStatus }) => {
    if (result !== Successed) return;
    popRewardLayer_Ex(awards);
    const { LimitActivityID_CumulativeRecharge: ID } = tab.LimitActivityID;
    const activities = ActivityController.getInstance();
    const { CumulativeRecharge: days } = activities.getActivityDataByID(ID);
    // Day counts and today's sum aren't taken from this answer and keep their values.
    if (days) Object.assign(days, { contStatus, cumuStatus });
    activities.updateReddot(ID);
  });
}
