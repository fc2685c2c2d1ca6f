import { ActivityController } from "@/Logic/Activity/ActivityController";
import { popRewardLayer_Ex, ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const { LimitActivityID_CoopFund } = tab.LimitActivityID;

export default function listen(): void {
  Net.listen(Ptl.GetCoopFundRewardRsp, ({ result, awards, Cells }) => {
    if (result === proto.Msg_GetCoopFundRewardRsp.ErrorCode.Successed) {
      popRewardLayer_Ex(awards);
      change({ Cells });
    } else ShowTips("ActStarVip_Lock");
  });

  Net.listen(Ptl.BuyCoopFundRsp, ({ result, UnlockFund }) => {
    if (result !== proto.Msg_BuyCoopFundRsp.ErrorCode.Successed) return;
    change({ UnlockFund });
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Recharge_Success);
  });
}

function change(fields: Partial<proto.CoopFundData>): void {
  const activities = ActivityController.getInstance();
  const { CoopFund: fund } = activities.getActivityDataByID(LimitActivityID_CoopFund);
  if (!fund) return;
  Object.assign(fund, fields);
  activities.updateReddot(LimitActivityID_CoopFund);
}
