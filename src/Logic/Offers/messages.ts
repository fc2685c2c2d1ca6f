/*
 * Turns the server's answers about offers into reward pop-ups, tips and local messages. It listens
 * apart from the offers' own windows, so a result arrives whether or not one is open. Where state
 * is kept, in GiftChains, lobbyNews or the hero's card, it is written before the local message
 * goes out, because whoever hears the message may read that state at once. Failures mostly end in
 * a tip and leave the state as it was.
 */
import { Role } from "@/Logic/Common/account/Role";
import { FunctionDataManager } from "@/Logic/Main/FunctionDataManager";
import { lobbyNews } from "@/Logic/Main/lobbyNews";
import {
  getTip,
  popRewardLayer_Ex,
  popRewardLayer_Vec_Recycle,
  ShowTips,
  ShowTipsOfCustomString,
} from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { GiftChains } from "./GiftChains";
import { forgetOverBagGifts, isKnownOverBagGift } from "./overBagGifts";

/**
 * The RechargeId by which a refused payment is recognised as belonging to this offer.
 */
export const ONE_YUAN_OFFER = 4002;

const OneYuan = proto.Msg_ReceiveOneYuanRewardRsp.ErrorCode;
const Discounts = proto.Msg_ReceiveDiscountsGiftBagRewardRsp.ErrorCode;
const OverBag = proto.Msg_BuyOverBagGiftRsp.ErrorCode;
const { ActivityOver } = proto.Msg_ActivityRechargeRsp.ErrorCode;
const { LocalMsg_NotifyClosedOneYuan2Buy, LocalMsg_NotifyClosedDiscountsGiftBag } = LOCAL_MESSAGE;

/**
 * Handed to the reward pop-ups as a callback, so they decide when the success is announced.
 */
const tellRecharge = () => Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Recharge_Success);

/** What was paid for is shown even if its pop-up has closed meanwhile. */
export default function listen(): void {
  Net.listen(Ptl.ReceiveOneYuanRewardRsp, ({ result, rewardList }) => {
    if (result === OneYuan.Succeed) popRewardLayer_Vec_Recycle(rewardList, tellRecharge);
    else if (result === OneYuan.AlreadyReceived) ShowTips("MailRewardReceived");
    else if (result === OneYuan.ActivityOver) ShowTips("ActivityOver");
    // Both a purchase and the end of the activity finish the offer. AlreadyReceived gives only the
    // tip and closes nothing.
    if (result === OneYuan.Succeed || result === OneYuan.ActivityOver)
      Net.pushLoaclMessage(LocalMsg_NotifyClosedOneYuan2Buy);
  });

  Net.listen(Ptl.ReceiveDiscountsGiftBagRewardRsp, ({ result, rewardList }) => {
    if (result === Discounts.Succeed) popRewardLayer_Vec_Recycle(rewardList, tellRecharge);
    else if (result === Discounts.AlreadyReceived) ShowTips("MailRewardReceived");
    else if (result === Discounts.ActivityOver) ShowTips("ActivityOver");
    if (result === Discounts.Succeed || result === Discounts.ActivityOver)
      Net.pushLoaclMessage(LocalMsg_NotifyClosedDiscountsGiftBag);
  });

  Net.listen(Ptl.ActivityRechargeRsp, ({ RechargeId, result }) => {
    // Only a payment refused because the activity is over matters here. Id 4002 closes the
    // one-yuan offer; another id closes the discount pack if the table lists it as such, and an id
    // missing from the table does nothing.
    if (result !== ActivityOver) return;
    const goods = tab.Data.RechargeTableByID.getValue(RechargeId);
    if (RechargeId === ONE_YUAN_OFFER) Net.pushLoaclMessage(LocalMsg_NotifyClosedOneYuan2Buy);
    else if (goods?.GoodsType === tab.RechargeGoodsType.RechargeGoodsType_DiscountGiftBag)
      Net.pushLoaclMessage(LocalMsg_NotifyClosedDiscountsGiftBag);
  });

  Net.listen(Ptl.GetLimitedTimeGiftDataRsp, ({ data }) => GiftChains.getInstance().setAll(data));
  // It may begin with the login or in a fight: the lobby shows it later.
  Net.listen(Ptl.NewLimitedTimeGiftRewardPush, ({ newGift }) => {
    GiftChains.getInstance().put(newGift);
    FunctionDataManager.Instance.isShowLimitGift = true;
  });

  Net.listen(Ptl.GetLimitedTimeGiftRewardRsp, ({ result, rewards, giftStatus }) => {
    if (result !== proto.Msg_GetLimitedTimeGiftRewardRsp.ErrorCode.Successed) return;
    popRewardLayer_Ex(rewards, tellRecharge);
    // The chain's new state is stored before the message below, so its listeners don't find the
    // gift still untaken.
    GiftChains.getInstance().put(giftStatus);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_LimitBagGiftGet);
  });

  Net.listen(Ptl.PushOverBagGift, ({ bagGifts }) => {
    const known = bagGifts.filter(isKnownOverBagGift);
    // When no gift is known to this client, the earlier news stays as it is and nobody is told.
    if (known.length === 0) return;
    lobbyNews.pushOverBagGift = new proto.Msg_PushOverBagGift({ bagGifts: known });
    Net.pushLoaclMessage(LOCAL_MESSAGE.PushOverBagGift);
  });

  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_NewDay, forgetOverBagGifts);

  Net.listen(Ptl.BuyOverBagGiftRsp, ({ result, rewardList }) => {
    // The end of the activity has its own tip; any other failure shows the general error text with
    // the code after it.
    if (result === OverBag.ActivityOver) ShowTips("ActivityOver");
    else if (result !== OverBag.Succeed) {
      ShowTipsOfCustomString(`${getTip("ErrorCodeTxt")}${result}`);
    }
    if (result !== OverBag.Succeed) return;
    popRewardLayer_Vec_Recycle(rewardList, tellRecharge);
    // The list of gifts is asked for again instead of being corrected here, so what remains on
    // offer comes from the server.
    Net.request(Ptl.OverBagGiftReq);
  });

  Net.listen(Ptl.BuyCardLvUpGiftRsp, ({ cardUuid, giftId, buyNum, Rewards }) => {
    const card = Role.Instance.RoleItemAtrr.getItemByUUID(cardUuid);
    // The reward is shown before the card is checked, so it appears even if the card isn't found
    // any more.
    popRewardLayer_Ex(Rewards, tellRecharge);
    if (!card) return;
    // From here on conditionOf in levelGifts.rules finds the next gift by the new giftId, and with
    // -1 it finds none.
    Object.assign(card, { giftId, buyNum });
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateCardGiftInfo);
    // The level itself hasn't changed. Whoever listens for level-ups is told all the same, and so
    // looks at this hero again.
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Card_Level_Upgrade, card.staticId);
  });
}
