/*
 * Takes in the server's answers about the tournament. What has to last goes into
 * `peakMatchManager` first, then a local message tells the screens, either with the answer itself
 * or just as a sign to read the manager. Refusals end in a tip and change nothing that is kept.
 */
import { peakMatchManager } from "@/Logic/PeakMatch/peakMatchManager";
import { popRewardLayer_Ex, ShowTips, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

const Ready = proto.Msg_PeakMatchReadyRsp.ErrorCode;
const GivenUp = proto.Msg_PeakMatchGiveUpRsp.ErrorCode;
const Bought = proto.Msg_PeakMatchMarketBuyRsp.ErrorCode;
const Found = proto.Msg_PeakMatchPkInfoRsp.ErrorCode;
const Bet = proto.Msg_PeakMatchBetRsp.ErrorCode;

/**
 * Told for bets and for the market alike.
 */
const NO_COINS = "巅峰币不足";

/**
 * The handlers are given no owner, so they are tied to no screen.
 */
export default function listen(): void {
  Net.listen(Ptl.GetPeakMatchInfoRsp, (info) => {
    console.log("个人巅峰赛的基本信息是", JSON.stringify(info));
    // Stored before the two messages go out, so whoever hears them finds the new state in the
    // manager.
    peakMatchManager.setBaseInfo(info);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_PeakMatchResoultNotice_ToCheck);
    Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_After_PeakMatch);
  });

  Net.listen(Ptl.PushPeakMatchResultNotice, (notice) => {
    console.log("收到巅峰赛结果的推送：信息是", JSON.stringify(notice));
    // Kept and not shown here, as it may come when the lobby isn't there to show it. The message
    // asks for a check, and the manager holds the result until one is made.
    peakMatchManager.keepResult(notice);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_PeakMatchResoultNotice_ToCheck);
  });

  Net.listen(Ptl.PeakMatchReadyRsp, ({ result, status }) => {
    if (result === Ready.Failed) ShowTips("Msg_PeakMatchReadRsp_Failed");
    else if (result === Ready.WrongTime) ShowTips("Msg_PeakMatchReadRsp_WrongTime");
    // Leaves before the status is read: that of a refused answer must not replace the player's
    // own.
    if (result !== Ready.Succeed) return;
    peakMatchManager.setRoleStatus(status);
    ShowTipsOfCustomString("准备成功");
  });

  Net.listen(Ptl.PeakMatchGiveUpRsp, ({ result, status }) => {
    if (result === GivenUp.Succeed) peakMatchManager.setRoleStatus(status);
    else if (result === GivenUp.Failed) ShowTips("Msg_PeakMatchGiveUpRsp_Failed");
  });

  // --- Brackets and rankings ---

  Net.listen(Ptl.GetPeakMatchSelectInfoRsp, (answer) => {
    // Passed on without being kept; a screen that isn't listening now has to ask again.
    Net.pushLoaclMessage(LOCAL_MESSAGE.Msg_GetPeakMatchSelectInfoRsp_Success, answer);
  });

  Net.listen(Ptl.GetPeakMatchRanklistRsp, (answer) => {
    Net.pushLoaclMessage(LOCAL_MESSAGE.Msg_GetPeakMatchRanklistRsp_Success, answer);
  });

  Net.listen(Ptl.GetPeakMatchOutInfoRsp, (answer) => {
    // Kept before it is announced, because each group looks up its bet in the manager while it is
    // drawn.
    peakMatchManager.outMsg = answer;
    Net.pushLoaclMessage(LOCAL_MESSAGE.Msg_GetPeakMatchOutInfoRsp_Success, answer);
  });

  Net.listen(Ptl.GetPeakMatchChampionInfoRsp, (answer) => {
    peakMatchManager.championMsg = answer;
    Net.pushLoaclMessage(LOCAL_MESSAGE.Msg_GetPeakMatchChampionInfoRsp_Success, answer);
  });

  // --- Bets ---

  Net.listen(Ptl.PeakMatchPkInfoRsp, (answer) => {
    if (answer.result === Found.Succeed)
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_PeakMatch_BetInfoBack, answer);
    else if (answer.result === Found.Failed) ShowTipsOfCustomString("获取信息失败");
    else if (answer.result === Found.InvalidPkId) ShowTipsOfCustomString("信息错误");
  });

  Net.listen(Ptl.PeakMatchBetRsp, ({ result, topStatus, pkId, roleId }) => {
    if (result === Bet.Failed) ShowTipsOfCustomString("竞猜失败");
    else if (result === Bet.CoinLack) ShowTipsOfCustomString(NO_COINS);
    if (result !== Bet.Succeed) return;
    // The player's own bet is noted first, for the icons in the bracket. Then the pairing is asked
    // for afresh, and its answer reaches the bet view through the handler above.
    peakMatchManager.updateOutBetInfo(topStatus, pkId, roleId);
    peakMatchManager.req_Msg_PeakMatchPkInfoReq(pkId);
    ShowTipsOfCustomString("竞猜成功");
  });

  // --- Market ---

  Net.listen(Ptl.PeakMatchMarketInfoRsp, ({ goodsList }) => {
    // The message carries no goods, so the list has to be in place before it is sent.
    peakMatchManager.goodlist = goodsList;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_PeakMatchStore_GoodsBack);
  });

  Net.listen(Ptl.PeakMatchMarketBuyRsp, ({ result, id, rewardList }) => {
    if (result === Bought.Failed) ShowTipsOfCustomString("购买失败");
    else if (result === Bought.NotEnoughMoney) ShowTipsOfCustomString(NO_COINS);
    else if (result === Bought.SellOut) ShowTipsOfCustomString("商品已售罄");
    // Only a purchase that went through shows a reward and changes the goods in the manager.
    if (result !== Bought.Succeed) return;
    popRewardLayer_Ex(rewardList);
    peakMatchManager.updateGoodInfo(id);
  });
}
