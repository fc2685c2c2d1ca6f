/*
 * Passes the server's answers about the newcomer packs on to newplayerGift, the reward popups and
 * the local messages. Info answers are handed over as they come. Answers to claims and purchases
 * show what was won and then make newplayerGift look again, so what is on display follows the
 * server and not a guess of the client.
 */
import { ConfirmTips } from "@/Logic/Common/dialogs/ConfirmTips";
import { GuideController } from "@/Logic/Guide/GuideController";
import { lobby } from "@/Logic/Main/lobby";
import {
  popRewardLayer_Ex,
  popRewardLayer_Vec_Recycle,
  ShowTips,
  ShowTipsOfCustomString,
} from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { newplayerGift } from "./NewPlayerGiftDataManager";

/**
 * Each answer has an ErrorCode of its own, so a result is compared only with the codes of its own
 * message.
 */
const Claimed = proto.Msg_GetFirstRechargeLoginRewardRsp.ErrorCode;
const CardsBought = proto.Msg_FirstRechargeBuyCardRsp.ErrorCode;
const BoxBought = proto.Msg_BuyRookieBoxStagePackRsp.ErrorCode;

const tellRecharge = () => Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Recharge_Success);

/** What was paid for is shown even if the window has closed meanwhile. */
export default function listen(): void {
  Net.listen(Ptl.GetFirstRechargeLoginRewardInfoRsp, (info) => newplayerGift.setChargeRed(info));

  Net.listen(Ptl.FirstRechargeBuyCardInfoRsp, (info) => {
    // Stored before the message goes out, so its listeners find the new cards.
    newplayerGift.onSetFirstCardInfo(info);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ClickNewplayerGiftBag);
  });

  Net.listen(Ptl.RookieBoxStagePackInfoRsp, (info) => {
    newplayerGift.stageGiftInfo = info;
    newplayerGift.setNewPlayerStage_Red();
  });

  Net.listen(Ptl.GetFirstRechargeLoginRewardRsp, ({ result, rewards }) => {
    if (result === Claimed.Succeed) popRewardLayer_Ex(rewards);
    else ShowTipsOfCustomString(`错误码${result}`);
    // Asked after a failure too, so the client returns to what the server holds.
    newplayerGift.getGiftInfo();
  });

  // No reward is shown here: the purchase only opens the daily rewards, which are claimed one by
  // one.
  Net.listen(Ptl.BuyFirstRechargeLoginRewardRsp, () => {
    newplayerGift.getGiftInfo();
    newplayerGift.hasBuyGift = true;
    newplayerGift.getNewPlayerStage();
    tellRecharge();
  });

  Net.listen(Ptl.FirstRechargeBuyCardRsp, ({ result, Rewards }) => {
    if (result !== CardsBought.Succeed) return;
    // The recharge message and the question about the deck wait for the popup's callback, while
    // the requests below go out at once.
    popRewardLayer_Ex(Rewards, () => {
      tellRecharge();
      offerDeck(Rewards.map(({ rewardId }) => rewardId));
    });
    Net.request(Ptl.FirstRechargeBuyCardInfoReq);
    newplayerGift.hasBuyGift = true;
    newplayerGift.getNewPlayerStage();
  });

  Net.listen(Ptl.BuyRookieBoxStagePackRsp, ({ result, rewardList }) => {
    if (result === BoxBought.Succeed) popRewardLayer_Vec_Recycle(rewardList, tellRecharge);
    else ShowTips("BuySevenDayValuePackRsp_Error");
    // Looked up after a failed purchase as well.
    newplayerGift.getNewPlayerStage();
  });
}

function offerDeck(cardIds: number[]): void {
  // The reward may have ended with its lobby, or lain over a lesson.
  if (!lobby() || GuideController.isGuiding()) return;
  // Nothing is sent unless the player agrees. The ids are those of the rewards just paid out.
  const agree = () => Net.request(Ptl.ChangeDecksByCardReq, { cardIds });
  ConfirmTips.show("是否上阵英雄", agree, undefined, true);
}
