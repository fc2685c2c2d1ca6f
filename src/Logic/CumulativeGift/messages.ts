/*
 * Hands the recharge rebate data that the server sends to the shared manager. When a claim is
 * refused, a tip appears instead and the manager keeps the data it had.
 */
import { popRewardLayer_Vec_Recycle, ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { cumulativegiftMrg } from "./CumulativeGiftManager";

export default function listen(): void {
  for (const id of [Ptl.PayRebateRsp, Ptl.PushPayRebateInfo] as const)
    Net.listen(id, ({ payRebateInfo }) => cumulativegiftMrg.setData(payRebateInfo));

  Net.listen(Ptl.GetPayRebateRewardRsp, ({ ret, reward, payRebateInfo }) => {
    if (ret !== 0) {
      ShowTips("GetPayRebateRewardRsp_error");
      return;
    }
    popRewardLayer_Vec_Recycle(reward);
    cumulativegiftMrg.setData(payRebateInfo);
  });
}
