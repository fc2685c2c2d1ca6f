import { runningScene } from "@/engine";
import { ActivityController } from "@/Logic/Activity/ActivityController";
import { DiamondLotteryNode } from "@/Logic/Activity/DiamondLottery/DiamondLotteryNode";
import { Role } from "@/Logic/Common/account/Role";
import {
  popRewardLayer_Ex,
  popRewardLayer_Vec_Recycle,
  ShowTips,
  ShowTipsOfCustomString,
} from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const { LimitActivityID: Id } = tab;
const { Succeed } = proto.CommonErrorCode;
const { AReceived } = proto.ActivityRewardStatus;

/** What opens the paid part of each of the grow fund's tracks. */
export const GrowFundRechargeID = 4001;
export const HighGrowFundRechargeID = 4007;

/** The decks of whoever has no sixth one. */
const USUAL_DECKS = 5;

/** Keeps the registry right, whether or not an activity's page is open. */
export default function listen(): void {
  Net.listen(Ptl.LimitActivityRsp, ({ openingActivities }) => {
    ActivityController.getInstance().activityData = openingActivities;
  });
  Net.listen(Ptl.ChangeActivityRsp, ({ changeInfo }) =>
    ActivityController.getInstance().changeActivity(changeInfo),
  );
  listenToGrowFund();
  listenToStarVip();
  listenToValuePack();
  listenToSeasonGift();
  listenToBosses();
  listenToOthers();
}

/** The record itself, or null while the activity doesn't run. */
const running = (id: tab.LimitActivityID): proto.ActivityInfo | null =>
  ActivityController.getInstance().Data.getValue(id) ?? null;

const updateReddot = (id: tab.LimitActivityID): void =>
  ActivityController.getInstance().updateReddot(id);

function listenToGrowFund(): void {
  const ID = Id.LimitActivityID_GrowFund;
  Net.listen(Ptl.GrowFundGetAwardRsp, (reply) => {
    const { result, info, type, Awards } = reply;
    if (result !== proto.Msg_GrowFundGetAwardRsp.ErrorCode.Succeed) return;
    popRewardLayer_Vec_Recycle(Awards);
    const fund = running(ID)?.GrowFund;
    if (!fund) return;
    const track = type === proto.GFType.Common ? fund.CommonData : fund.HighData;
    const cell = track?.Cell.find((cell) => cell.ID === info.ID);
    if (cell) cell.GetAwardType = info.GetAwardType;
    ActivityController.getInstance().refreshActivityReddotByID(ID);
    Net.pushLoaclMessage(LOCAL_MESSAGE.Activity_GrowFundGetAwardRsp, reply);
    Net.pushLoaclMessage(LOCAL_MESSAGE.Activity_RefreshReddotVisible, ID);
  });

  // Also comes for offers that are no part of the fund.
  Net.listen(Ptl.ActivityRechargeRsp, ({ result, RechargeId }) => {
    const activity = running(ID);
    if (result !== proto.Msg_ActivityRechargeRsp.ErrorCode.Succeed || !activity) return;
    const { CommonData, HighData } = activity.GrowFund ?? {};
    if (RechargeId === GrowFundRechargeID && CommonData) CommonData.UnlockFund = true;
    if (RechargeId === HighGrowFundRechargeID && HighData) HighData.UnlockFund = true;
    ActivityController.getInstance().refreshActivityReddotByID(ID);
    Net.pushLoaclMessage(LOCAL_MESSAGE.Activity_ActivityRechargeRsp);
    Net.pushLoaclMessage(LOCAL_MESSAGE.Activity_RefreshReddotVisible, ID);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Recharge_Success);
  });
}

function listenToStarVip(): void {
  Net.listen(Ptl.StarVipRewardRsp, ({ result, id, Awards }) => {
    if (result !== proto.Msg_StarVipRewardRsp.ErrorCode.Succeed) {
      ShowTips("Msg_DiamondLotteryRsp_error");
      return;
    }
    popRewardLayer_Ex(Awards, undefined, true);
    const vip = running(Id.LimitActivityID_StarVip)?.starVipData;
    if (!vip) return;
    const { SeniorReward, NormalReward } = proto.StarVipAwardStat;
    const taken = vip.rewardVips.find(({ lv }) => lv === id);
    if (taken) taken.state = SeniorReward;
    else {
      const state = vip.senior ? SeniorReward : NormalReward;
      vip.rewardVips.push(new proto.StarVipAwardInfo({ lv: id, state }));
    }
    updateReddot(Id.LimitActivityID_StarVip);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_StarVip_Refresh_List);
  });

  Net.listen(Ptl.BuyStarSeniorVipRsp, ({ decks }) => {
    if (decks.length > USUAL_DECKS) Role.Instance.updateDecks(decks);
    const vip = running(Id.LimitActivityID_StarVip)?.starVipData;
    if (vip) {
      vip.senior = true;
      updateReddot(Id.LimitActivityID_StarVip);
    }
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Recharge_Success);
  });
}

function listenToValuePack(): void {
  const ID = Id.LimitActivityID_SevenDayValuePack;
  Net.listen(Ptl.BuySevenDayValuePackRsp, ({ result, selectCardLeftCount, rewardList }) => {
    if (result !== proto.Msg_BuySevenDayValuePackRsp.ErrorCode.Succeed) {
      ShowTips("BuySevenDayValuePackRsp_Error");
      return;
    }
    const pack = running(ID)?.SevenDayValuePack;
    if (pack) Object.assign(pack, { todayCanBuy: false, selectCardLeftCount });
    popRewardLayer_Vec_Recycle(rewardList, () => {
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_SevenDayValuePack_Refresh_View);
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Recharge_Success);
    });
    if (pack) updateReddot(ID);
  });

  const Picked = proto.Msg_SevenDayValuePackSelectCardRsp.ErrorCode;
  Net.listen(Ptl.SevenDayValuePackSelectCardRsp, ({ result, reward, selectCardID }) => {
    if (result === Picked.TimesNotEnough) ShowTips("SevenDayValuePackSelectCardRsp_TimesNotEnough");
    else if (result === Picked.InvalidCard) ShowTips("SevenDayValuePackSelectCardRsp_InvalidCard");
    else if (result !== Picked.Succeed) ShowTips("SevenDayValuePackSelectCardRsp_OperateFailed");
    if (result !== Picked.Succeed) return;
    popRewardLayer_Ex(reward, undefined, true);
    const pack = running(ID)?.SevenDayValuePack;
    if (!pack) return;
    pack.selectCardLeftCount--;
    pack.todayReceivedCard = true;
    pack.todayReceivedCardID = selectCardID;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_SevenDayValuePack_Refresh_SelectCard);
    updateReddot(ID);
  });
}

function listenToSeasonGift(): void {
  const gift = () => running(Id.LimitActivityID_SeasonGift)?.SeasonGift;
  Net.listen(Ptl.GetSeasonGiftRsp, ({ result, ID, GetAwardType, CardId, Awards }) => {
    if (result !== Succeed) {
      ShowTipsOfCustomString("领取失败");
      return;
    }
    popRewardLayer_Ex(Awards);
    const cells = gift()?.datas;
    const cell = cells?.find((cell) => cell.ID === ID);
    if (cell) Object.assign(cell, { GetAwardType, CardId });
    else cells?.push(new proto.SeasonGiftCell({ ID, GetAwardType, CardId }));
    tellSeasonGift(ID);
  });

  Net.listen(Ptl.NoticeSeasonGiftBuy, ({ result, ID }) => {
    if (result !== Succeed) {
      ShowTipsOfCustomString("购买失败");
      return;
    }
    const cell = gift()?.datas.find((cell) => cell.ID === ID);
    if (cell) cell.isyPaid = true;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Recharge_Success);
    tellSeasonGift(ID);
  });
}

function tellSeasonGift(row: number): void {
  if (!running(Id.LimitActivityID_SeasonGift)) return;
  updateReddot(Id.LimitActivityID_SeasonGift);
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Activity_RefreshSeasonGift, row);
}

/** Their rewards are told by the count that each of them takes. */
function listenToBosses(): void {
  Net.listen(Ptl.ReceiveActivityWorldBossTaskRsp, ({ result, awardType, awardCnt, rewards }) => {
    if (result !== Succeed) return;
    popRewardLayer_Ex(rewards);
    const activity = running(Id.LimitActivityID_WorldBoss);
    if (!activity) return;
    const isChallenge = awardType === proto.ActivityWorldBossAwardType.challengeType;
    const steps =
      activity.activityWorldBoss?.[isChallenge ? "challengeAwardStatus" : "summonAwardStatus"];
    const step = steps?.find(({ cnt }) => cnt === awardCnt);
    if (step) step.status++;
    updateReddot(Id.LimitActivityID_WorldBoss);
  });

  Net.listen(Ptl.ReceiveActivityRaidPveBossTaskRsp, ({ result, rewardCnt, rewards }) => {
    if (result !== Succeed) {
      ShowTipsOfCustomString("领取失败");
      return;
    }
    popRewardLayer_Ex(rewards);
    const activity = running(Id.LimitActivityID_RaidPveBoss);
    if (!activity) return;
    const step = activity.RaidPveBoss?.rewardStatus.find(({ cnt }) => cnt === rewardCnt);
    if (step) step.status = AReceived;
    updateReddot(Id.LimitActivityID_RaidPveBoss);
  });
}

function listenToOthers(): void {
  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_unboundPhoneMsg, () => {
    const phone = running(Id.LimitActivityID_PhoneNumber)?.boundphoneinfo;
    if (phone) phone.bbound = false;
  });

  Net.listen(Ptl.DiamondLotteryRsp, (reply) => {
    if (reply.result !== proto.Msg_DiamondLotteryRsp.ErrorCode.Succeed) {
      ShowTips("Msg_DiamondLotteryRsp_error");
      return;
    }
    const lottery = running(Id.LimitActivityID_DiamondLottery)?.diamondLotteryData;
    if (!lottery) return;
    lottery.lotteryCount = reply.lotteryCount;
    Net.pushLoaclMessage(LOCAL_MESSAGE.Localmsg_DiamondLottery_Success, reply);
    // The page shows them once its wheel has stopped.
    if (!runningScene()?.getBelow(DiamondLotteryNode))
      popRewardLayer_Ex(reply.reward, undefined, true);
    updateReddot(Id.LimitActivityID_DiamondLottery);
  });

  Net.listen(Ptl.ReceiveActivityInvitePveTaskRsp, ({ result, playerCnt, rewards }) => {
    if (result !== Succeed) return;
    popRewardLayer_Ex(rewards);
    const activity = running(Id.LimitActivityID_InvitePve);
    if (!activity) return;
    const step = activity.invitePveInfo?.awardStatus.find(({ cnt }) => cnt === playerCnt);
    if (step) step.bget++;
    updateReddot(Id.LimitActivityID_InvitePve);
  });

  Net.listen(Ptl.LegendChangeRsp, ({ cardCnt, changeTasks }) => {
    const activity = running(Id.LimitActivityID_LegendGame);
    if (!activity) return;
    if (activity.LegendGame) activity.LegendGame.cardCnt = cardCnt;
    for (const { id, cnt, status } of changeTasks) {
      const task = activity.LegendGame?.rewardStatus.find((task) => task.id === id);
      if (task) Object.assign(task, { cnt, status });
    }
    updateReddot(Id.LimitActivityID_LegendGame);
  });

  Net.listen(Ptl.PushCoopFundChange, (change) => {
    const activity = running(Id.LimitActivityID_CoopFund);
    if (!activity) return;
    const { CoopFund: fund } = activity;
    // What doesn't come hasn't changed.
    if (fund && Object.hasOwn(change, "UnlockFund")) fund.UnlockFund = change.UnlockFund;
    for (const { ID, Cnt, Status } of change.Cells) {
      const cell = fund?.Cells.find((cell) => cell.ID === ID);
      if (cell) Object.assign(cell, { Cnt, Status });
    }
    updateReddot(Id.LimitActivityID_CoopFund);
  });
}
