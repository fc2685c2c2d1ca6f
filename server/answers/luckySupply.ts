import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { draw } from "../draw";
import { brings, worthOf } from "../economy";
import { rankedFight } from "../occasions";
import { takeWatchedAdvert } from "../players/adverts";
import { canUse } from "../players/gates";
import type { Player } from "../players/Player";
import { keepToday } from "../players/PlayerData";
import { itemReward } from "../players/rewards";

const { Succeed, Failed } = proto.Msg_LuckySupplyGetAwardRsp.ErrorCode;
const { AdvertPosType_LuckySupply } = tab.AdvertPosType;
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
  const count = VICTORIES.filter((victories) => 2 * victories <= fights).length;
  const advert = itemReward(CTI_AdvertTicket, 1);
  return count * (worthOf(supplies[0]!) - worthOf(advert));
});

const today = keepToday({ rankedVictories: 0, hasSupply: false });

rankedFight.on((player) => {
  const kept = today(player);
  const hasWon = player.role.rankData.continuousWin > 0;
  if (hasWon) kept.rankedVictories++;
  kept.hasSupply = hasWon && VICTORIES.includes(kept.rankedVictories);
});

/** With the one that is offered now; 0 while there is none, whatever the day may still bring. */
function leftOf(player: Player): number {
  const { rankedVictories, hasSupply } = today(player);
  return hasSupply ? VICTORIES.length - VICTORIES.indexOf(rankedVictories) : 0;
}

answer(Ptl.LuckySupplyReq, (_message, player) => {
  player.send(Ptl.LuckySupplyRsp, { LeftTimes: leftOf(player) });
});

answer(Ptl.LuckySupplyGetAwardReq, (_message, player) => {
  const left = leftOf(player);
  if (left === 0 || !takeWatchedAdvert(player, AdvertPosType_LuckySupply)) {
    player.send(Ptl.LuckySupplyGetAwardRsp, { result: Failed });
    return;
  }
  today(player).hasSupply = false;
  const useful = supplies.filter(({ rewardId }) => canUse(player, rewardId));
  player.send(Ptl.LuckySupplyGetAwardRsp, {
    result: Succeed,
    Awards: player.give(draw(useful, 1)),
    leftTimes: left - 1,
  });
});
