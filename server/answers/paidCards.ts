/*
 * Sells the cards that pay a daily reward and sends those rewards by mail. The month and advert
 * cards can be bought again and are prolonged; the lifelong card is sold once, which a flag on the
 * role records. Purchases and new days both end in sendDaily, which asks takeDays how many days
 * are due.
 */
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
  extend,
  goodsOfCard,
  lifelongAwards,
  lifelongCard,
  monthCard,
  takeDays,
} from "../players/paidCards";
import { times } from "../players/rewards";

const { OpenFunctionName_LongLifeCard, OpenFunctionName_WeekMonthPass } = tab.OpenFunctionName;

for (const card of [monthCard, advertCard]) {
  sell(card.goods, {
    // Stays 1 after a purchase, as another one adds to the card's time.
    left: (player) => (isOpen(player, OpenFunctionName_WeekMonthPass) ? 1 : 0),
    deliver(player, { ID: rechargeID }) {
      // The card is extended first, because sendDaily below counts the days due on it.
      const overTimesUTC = extend(player, card);
      const Awards = player.give(card.atOnce);
      player.send(Ptl.ReceiveMonthWeekCardRewardRsp, { rechargeID, overTimesUTC, Awards });
      sendDaily(player, card);
    },
  });
}

sell(lifelongCard.goods, {
  left: (player) =>
    isOpen(player, OpenFunctionName_LongLifeCard) && !player.role.isLifelongPrivilegePass ? 1 : 0,
  deliver(player) {
    // left reads this flag, so the card can't be bought a second time.
    player.role.isLifelongPrivilegePass = true;
    player.send(Ptl.BuyLifeLongCardRsp, { Awards: giveInGroups(player, lifelongAwards()) });
    sendDaily(player, lifelongCard);
  },
});

/** Also for days on which the player was away: they are paid for. */
function sendDaily(player: Player, card: typeof monthCard): void {
  const days = takeDays(player, card);
  if (days === 0) return;
  const name = goodsOfCard(card).GoodsDesc;
  // The days due share one mail: three of them bring three times the daily reward.
  sendMail(player, {
    title: `${name}每日奖励`,
    content: `你的${name}每日奖励到了，别忘了领取。`,
    rewards: times(days, card.daily),
  });
}

newDay.on((player) => {
  for (const card of [monthCard, advertCard, lifelongCard]) sendDaily(player, card);
});
