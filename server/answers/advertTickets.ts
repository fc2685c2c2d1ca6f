/*
 * Sells packs of advert tickets and tells the client how many a player has bought today. The day's
 * count is shared: the request handler reports it, `left` subtracts it from the table's MaxBuyCnt,
 * and `deliver` raises it before the goods are given and the notice is sent. Each sale finds its
 * limit and contents through offerOf.
 */
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { sell } from "../players/deliveries";
import { keepToday } from "../players/PlayerData";
import { times } from "../players/rewards";
import { today } from "../time";

const ticketsToday = keepToday<{ ticketPacks: number }>({ ticketPacks: 0 });

answer(Ptl.AdCouponInfoReq, (_message, player) => {
  const { Succeed: result } = proto.CommonErrorCode;
  player.send(Ptl.AdCouponInfoRsp, { result, payCnt: ticketsToday(player).ticketPacks });
});

sell(tab.RechargeGoodsType.RechargeGoodsType_AdCoupon, {
  left: (player, goods) => offerOf(goods).MaxBuyCnt - ticketsToday(player).ticketPacks,

  round: today,

  deliver(player, goods, count, _contents, isLate) {
    const { RewardIDArr, RewardTypeArr, RewardCountArr } = offerOf(goods);
    const packs = ticketsToday(player);
    // A late delivery is given in full but leaves today's count alone, so it uses up none of
    // today's MaxBuyCnt.
    if (!isLate) packs.ticketPacks += count;
    const pack = rewardsOf(RewardIDArr, RewardCountArr, RewardTypeArr);
    const rewards = player.give(times(count, pack));
    const { Succeed: result } = proto.Msg_BuyAdCouponNotice.ErrorCode;
    player.send(Ptl.BuyAdCouponNotice, { result, payCnt: packs.ticketPacks, rewards });
  },
});

function offerOf({ ID }: tab.RechargeTable): tab.AdCouponReward {
  const offer = tab.Data.AdCouponReward.find(({ RechargeID }) => RechargeID === ID);
  // Throwing here stops a delivery before anything is counted or given.
  if (!offer) throw new Error(`Nothing is offered for ${ID}`);
  return offer;
}
