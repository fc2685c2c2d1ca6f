import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { sell } from "../players/deliveries";
import { keepToday } from "../players/PlayerData";

const ticketsToday = keepToday<{ ticketPacks: number }>({ ticketPacks: 0 });

answer(Ptl.AdCouponInfoReq, (_message, player) => {
  const { Succeed: result } = proto.CommonErrorCode;
  player.send(Ptl.AdCouponInfoRsp, { result, payCnt: ticketsToday(player).ticketPacks });
});

sell(tab.RechargeGoodsType.RechargeGoodsType_AdCoupon, {
  left: (player, goods) => offerOf(goods).MaxBuyCnt - ticketsToday(player).ticketPacks,

  deliver(player, goods) {
    const { RewardIDArr, RewardTypeArr, RewardCountArr } = offerOf(goods);
    const payCnt = ++ticketsToday(player).ticketPacks;
    const rewards = player.give(
      RewardIDArr.map(
        (rewardId, i) =>
          new proto.RewardSimpleInfo({
            rewardId,
            rewardType: RewardTypeArr[i],
            rewardCount: RewardCountArr[i],
          }),
      ),
    );
    const { Succeed: result } = proto.Msg_BuyAdCouponNotice.ErrorCode;
    player.send(Ptl.BuyAdCouponNotice, { result, payCnt, rewards });
  },
});

function offerOf({ ID }: tab.RechargeTable): tab.AdCouponReward {
  const offer = tab.Data.AdCouponReward.find(({ RechargeID }) => RechargeID === ID);
  if (!offer) throw new Error(`Nothing is offered for ${ID}`);
  return offer;
}
