/*
 * Offers a small random reward after certain ranked victories of a day, to be claimed for an
 * advert. The listener on rankedFight decides after each fight whether a supply is there, and both
 * answers read that decision through leftOf. The count of victories belongs to the day, but the
 * supply itself is kept apart from it and so outlasts midnight.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { draw } from "../draw";
import { brings, worthOf } from "../economy";
import { rankedFight } from "../occasions";
import { hasPaidSkip, takeWatchedAdvert } from "../players/adverts";
import { canUse } from "../players/gates";
import type { Player } from "../players/Player";
import { keep, keepToday } from "../players/PlayerData";
import { itemReward } from "../players/rewards";

const { Succeed, Failed } = proto.Msg_LuckySupplyGetAwardRsp.ErrorCode;
const { AdvertPosType_LuckySupply: PLACE } = tab.AdvertPosType;
const { CTI_Gold, CTI_Diamond, CTI_AdvertTicket, CTI_YuanShi } = proto.ConstItemID;

/** The ranked victories of a day that bring one. */
const VICTORIES = [1, 3, 6];

/** One of them by chance. All are worth the same. */
const supplies = [
  itemReward(CTI_Gold, 1000),
  itemReward(CTI_Diamond, 20),
  itemReward(CTI_AdvertTicket, 2),
  itemReward(CTI_YuanShi, 20),
];

brings("lucky supplies", "activities", ({ fights }) => {
  // Half of the fights are taken as won: 6 a day reach the victories 1 and 3, so two supplies, and
  // 12 reach all three.
  const count = VICTORIES.filter((victories) => 2 * victories <= fights).length;
  const advert = itemReward(CTI_AdvertTicket, 1);
  // The first supply can stand for any of them only while all have the same worth. The ticket for
  // the advert is taken off each.
  return count * (worthOf(supplies[0]!) - worthOf(advert));
});

const today = keepToday({ rankedVictories: 0 });

/** It waits until the next ranked fight. */
const kept = keep({ hasLuckySupply: false });

rankedFight.on((player) => {
  const day = today(player);
  // The streak must already include the fight that has just ended when this event happens.
  const hasWon = player.role.rankData.continuousWin > 0;
  if (hasWon) day.rankedVictories++;
  const isNew = hasWon && VICTORIES.includes(day.rankedVictories);
  const own = kept(player);
  // What was paid for waits on.
  own.hasLuckySupply = isNew || (own.hasLuckySupply && hasPaidSkip(player, PLACE));
});

/** With the one that is offered now; 0 while there is none, whatever the day may still bring. */
function leftOf(player: Player): number {
  if (!kept(player).hasLuckySupply) return 0;
  const toCome = VICTORIES.filter((victories) => victories > today(player).rankedVictories);
  // After the first victory, 3 and 6 are to come: 1 + 2 = 3. A supply kept over midnight would
  // make 1 + 3 = 4, hence the limit.
  return Math.min(VICTORIES.length, 1 + toCome.length);
}

answer(Ptl.LuckySupplyReq, (_message, player) => {
  player.send(Ptl.LuckySupplyRsp, { LeftTimes: leftOf(player) });
});

answer(Ptl.LuckySupplyGetAwardReq, (_message, player) => {
  const left = leftOf(player);
  // The advert is taken only if there is a supply, so a claim that comes too early doesn't cost
  // one.
  if (left === 0 || !takeWatchedAdvert(player, PLACE)) {
    player.send(Ptl.LuckySupplyGetAwardRsp, { result: Failed });
    return;
  }
  // From here on leftOf would return 0, which is why the reply counts down from the value read
  // before.
  kept(player).hasLuckySupply = false;
  // Things the player can't use yet are sorted out before the draw, so chance falls only on the
  // rest.
  const useful = supplies.filter(({ rewardId }) => canUse(player, rewardId));
  player.send(Ptl.LuckySupplyGetAwardRsp, {
    result: Succeed,
    Awards: player.give(draw(useful, 1)),
    leftTimes: left - 1,
  });
});
