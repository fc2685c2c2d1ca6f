/*
 * Lets a player trade a free pick for a golden card of the current season. The request names the
 * card; it is refused unless a pick is left and the card is in the season's golden pool. Either
 * way the answer tells how many picks remain.
 */
import { cardsOfSeason } from "@/Logic/cardpool/cardsOfSeason.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { addFreePicks, freePicksOf } from "../players/freePicks";
import { itemReward } from "../players/rewards";

const { Succeed, Error: Refused } = proto.Msg_SelectCardBySelfRsp.ErrorCode;
const { ItemQuality_Golden } = tab.ItemQuality;

answer(Ptl.SelectCardBySelfReq, ({ cardStaticId }, player) => {
  const { freePicks } = freePicksOf(player);
  // The pool follows the player's own season, so the client can't choose a card from another one.
  const pool = cardsOfSeason(player.role.rankData.fightId, ItemQuality_Golden);
  if (freePicks <= 0 || !pool.includes(cardStaticId)) {
    player.send(Ptl.SelectCardBySelfRsp, { result: Refused, leftTimes: freePicks });
    return;
  }
  const Awards = player.give([itemReward(cardStaticId, 1)]);
  addFreePicks(player, -1);
  // The number was read before the pick was taken off, so one is subtracted here: of 2 picks, the
  // answer says 1.
  player.send(Ptl.SelectCardBySelfRsp, { result: Succeed, Awards, leftTimes: freePicks - 1 });
});
