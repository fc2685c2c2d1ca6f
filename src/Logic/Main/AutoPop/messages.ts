/*
 * Ties messages to `autoPop`, which decides what pops up next. Some local messages only start a
 * check; others first set a flag and then start one, in that order, so that the check finds the
 * flag set. The two server replies keep `payCnt`, and a successful purchase also shows its
 * rewards.
 */
import { autoPop } from "@/Logic/Main/AutoPop/AutoPop";
import { popRewardLayer_Ex, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const Bought = proto.Msg_BuyAdCouponNotice.ErrorCode;

export default function listen(): void {
  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Checkout_SeasonDataChange, () => {
    autoPop.seasonTipEnd = true;
    autoPop.checkSevenSignInMainPage();
  });
  Net.listenLoaclMessage(LOCAL_MESSAGE.Localmsg_SevenSignIn_AutoPop, () => {
    autoPop.receivedSevenSignData = true;
    autoPop.checkSevenSignInMainPage();
  });
  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Checkout_SeasonSign_AutoPop, () =>
    autoPop.checkSeasonSign(),
  );
  // This message and the one after the tournament may come in either order: each sets a flag of
  // its own, then calls `waitForData`.
  Net.listenLoaclMessage(LOCAL_MESSAGE.localMsg_After_SeasonSign, () => {
    autoPop.seasonBack = true;
    autoPop.waitForData();
  });
  Net.listenLoaclMessage(LOCAL_MESSAGE.localMsg_After_PeakMatch, () => {
    autoPop.peakMatchBack = true;
    autoPop.waitForData();
  });
  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_CheckNext_AutoPop, () =>
    autoPop.checkNextAutoPop(),
  );

  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_TodayAD_Count_Add, () => autoPop.countAdvert());
  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_TodayAD_Check_ADTicket, () =>
    autoPop.offerTickets(),
  );
  Net.listen(Ptl.AdCouponInfoRsp, ({ result, payCnt }) => {
    // As long as nothing is known, nothing is offered.
    const most = tab.Data.AdCouponReward[0]?.MaxBuyCnt ?? 0;
    // A failed reply counts as if the limit were used up: with a MaxBuyCnt of 5, `payCnt` becomes
    // 5.
    autoPop.payCnt = result === proto.CommonErrorCode.Succeed ? payCnt : most;
  });
  Net.listen(Ptl.BuyAdCouponNotice, ({ result, payCnt, rewards }) => {
    if (result === Bought.Failed) ShowTipsOfCustomString("广告券购买失败");
    else if (result === Bought.NOAvailCnt) ShowTipsOfCustomString("无广告券购买次数");
    // Only a success gets past here, so a failed purchase leaves the count as it was.
    if (result !== Bought.Succeed) return;
    autoPop.payCnt = payCnt;
    popRewardLayer_Ex(rewards);
  });
}
