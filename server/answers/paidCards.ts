import { Ptl } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { newDay } from "../occasions";
import { sell } from "../players/deliveries";
import { isOpen } from "../players/gates";
import { giveInGroups } from "../players/give";
import { sendMail } from "../players/mails";
import type { Player } from "../players/Player";
import {
  advertCard,
  endOf,
  extend,
  goodsOfCard,
  lifelongAwards,
  lifelongCard,
  monthCard,
} from "../players/paidCards";
import { now } from "../time";

const { OpenFunctionName_LongLifeCard, OpenFunctionName_WeekMonthPass } = tab.OpenFunctionName;

for (const card of [monthCard, advertCard]) {
  sell(card.goods, {
    left: (player) => (isOpen(player, OpenFunctionName_WeekMonthPass) ? 1 : 0),
    deliver(player, { ID: rechargeID }) {
      const isFirst = endOf(player, card) <= now();
      const overTimesUTC = extend(player, card);
      const Awards = player.give(card.atOnce);
      player.send(Ptl.ReceiveMonthWeekCardRewardRsp, { rechargeID, overTimesUTC, Awards });
      // Today's come at once; more days don't bring them twice.
      if (isFirst) giveDaily(player, card);
    },
  });
}

sell(lifelongCard.goods, {
  left: (player) =>
    isOpen(player, OpenFunctionName_LongLifeCard) && !player.role.isLifelongPrivilegePass ? 1 : 0,
  deliver(player) {
    player.role.isLifelongPrivilegePass = true;
    player.send(Ptl.BuyLifeLongCardRsp, { Awards: giveInGroups(player, lifelongAwards()) });
    giveDaily(player, lifelongCard);
  },
});

function giveDaily(player: Player, card: typeof monthCard): void {
  const name = goodsOfCard(card).GoodsDesc;
  sendMail(player, {
    title: `${name}每日奖励`,
    content: `今天的${name}奖励到了，别忘了领取。`,
    rewards: card.daily,
  });
}

newDay.on((player) => {
  for (const card of [monthCard, advertCard])
    if (endOf(player, card) > now()) giveDaily(player, card);
  if (player.role.isLifelongPrivilegePass) giveDaily(player, lifelongCard);
});
