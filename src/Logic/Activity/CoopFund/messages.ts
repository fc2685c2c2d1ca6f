/*
 * Brings the server's news about the fund into the activity's record: the answer to a claim, the
 * answer to a purchase and changes pushed in between. They go through change, which hands the
 * fund's data to a small function.
 */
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
      // The answer's list replaces the old one as a whole, order included.
      change((fund) => {
        fund.Cells = Cells;
      });
    } else ShowTips("ActStarVip_Lock");
  });

  Net.listen(Ptl.BuyCoopFundRsp, ({ result, UnlockFund }) => {
    if (result !== proto.Msg_BuyCoopFundRsp.ErrorCode.Successed) return;
    change((fund) => {
      fund.UnlockFund = UnlockFund;
    });
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Recharge_Success);
  });

  Net.listen(Ptl.PushCoopFundChange, (news) => {
    change((fund) => {
      // What doesn't come hasn't changed.
      if (Object.hasOwn(news, "UnlockFund")) fund.UnlockFund = news.UnlockFund;
      // Cells are matched by ID and altered in place, which keeps their order; an ID that the
      // record doesn't have is skipped.
      for (const { ID, Cnt, Status } of news.Cells) {
        const cell = fund.Cells.find((cell) => cell.ID === ID);
        if (cell) Object.assign(cell, { Cnt, Status });
      }
    });
  });
}

const change = (apply: (fund: proto.CoopFundData) => void): boolean =>
  ActivityController.getInstance().change(LimitActivityID_CoopFund, "CoopFund", apply);
