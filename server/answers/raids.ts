/*
 * Tells the client about raid stamina and about the help given in raids today; both answers only
 * read state that is kept elsewhere.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { STAMINA, staminaThisWeek } from "../players/cooperation";
import { helpToday, MOST_HELP } from "../players/raids";
import { nextWeek } from "../time";

const { CTI_PveBossPowerId } = proto.ConstItemID;

answer(Ptl.GetRaidPveBossInfoReq, (_message, player) => {
  // A player without the item has 0 power. The cost is that of the cheapest raid: with rows at 10,
  // 20 and 30 it would be 10, the least with which any raid can be entered.
  player.send(Ptl.GetRaidPveBossInfoRsp, {
    ownPower: player.item(CTI_PveBossPowerId)?.count ?? 0,
    costPowerOnecTime: Math.min(...tab.Data.RaidPveTable.map(({ CostPower }) => CostPower)),
    curWeekPower: staminaThisWeek(player).stamina,
    weekMaxPower: STAMINA.week,
    nextWeekRefreshTime: nextWeek(),
  });
});

answer(Ptl.GetRaidPveBossStatusReq, (_message, player) => {
  // Renamed while unpacking, so that it fits the message's field.
  const { raidsHelped: pveBossCount } = helpToday(player);
  player.send(Ptl.GetRaidPveBossStatusRsp, { pveBossCount, pveBossCountMax: MOST_HELP });
});
