/*
 * Answers what limited activities a player sees and lets the player trade an earned pick for a
 * card. The two activities registered here add their own data, read anew for the player each time
 * show is called, and the claim checks the same picks and cards that the first of them shows.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { cardsOf } from "../players/paidCards";
import { itemReward } from "../players/rewards";
import { activitiesFor, timedActivity } from "../players/timedActivities";
import { cardsToPick, picksOf, usePick } from "../players/unpackRebate";

const { LimitActivityID_UnpackRebate, LimitActivityID_MonthAndWeekCard } = tab.LimitActivityID;
const { Succeed, Failed, ReceiveCountNotEnough } = proto.Msg_ReceiveUnpackRebateCardRsp.ErrorCode;

answer(Ptl.LimitActivityReq, (_message, player) => {
  player.send(Ptl.LimitActivityRsp, { openingActivities: activitiesFor(player) });
});

timedActivity(LimitActivityID_UnpackRebate, {
  end: () => 0,
  show: (player) => ({
    unpackRebateInfo: new proto.UnpackRebateData({
      unpackRebateCount: picksOf(player),
      goldCardIDList: cardsToPick(player),
    }),
  }),
});

timedActivity(LimitActivityID_MonthAndWeekCard, {
  end: () => 0,
  show: (player) => ({ cardData: cardsOf(player) }),
});

answer(Ptl.ReceiveUnpackRebateCardReq, ({ selectCardID }, player) => {
  const refuse = (result: number) => player.send(Ptl.ReceiveUnpackRebateCardRsp, { result });
  // Checked before the card, so a player without picks gets this answer even for a card that isn't
  // on the list.
  if (picksOf(player) <= 0) return refuse(ReceiveCountNotEnough);
  if (!cardsToPick(player).includes(selectCardID)) return refuse(Failed);
  // The pick is used up before the card is given.
  usePick(player);
  const Awards = player.give([itemReward(selectCardID, 1)]);
  player.send(Ptl.ReceiveUnpackRebateCardRsp, { result: Succeed, Awards });
});
