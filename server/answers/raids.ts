import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { helpToday, MOST_HELP } from "../players/raids";

const { CTI_PveBossPowerId } = proto.ConstItemID;

answer(Ptl.GetRaidPveBossInfoReq, (_message, player) => {
  player.send(Ptl.GetRaidPveBossInfoRsp, {
    ownPower: player.item(CTI_PveBossPowerId)?.count ?? 0,
    costPowerOnecTime: Math.min(...tab.Data.RaidPveTable.map(({ CostPower }) => CostPower)),
  });
});

answer(Ptl.GetRaidPveBossStatusReq, (_message, player) => {
  const { raidsHelped: pveBossCount } = helpToday(player);
  player.send(Ptl.GetRaidPveBossStatusRsp, { pveBossCount, pveBossCountMax: MOST_HELP });
});
