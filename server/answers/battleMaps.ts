/*
 * Lists a player's battle maps, changes the one in use and sells new ones through the recharge
 * system. All three parts go by the same list of owned maps, which a delivery extends by giving
 * the map as a reward.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { battleMapsOf } from "../players/battleMaps";
import { sell } from "../players/deliveries";

const Change = proto.Msg_ReplaceBattleMapRsp.ErrorCode;
const Purchase = proto.Msg_BuyBattleMapRsp.ErrorCode;
const { RewardType_BattleMap } = tab.RewardType;

answer(Ptl.GetBattleMapReq, (_, player) => {
  const { battleMaps } = battleMapsOf(player);
  const nonHoldMaps = tab.Data.BattleMapTable.map(({ ID }) => ID).filter(
    (id) => !battleMaps.includes(id),
  );
  player.send(Ptl.GetBattleMapRsp, { alreadyHoldMaps: battleMaps, nonHoldMaps });
});

answer(Ptl.ReplaceBattleMapReq, ({ mapID }, player) => {
  const { role } = player;
  let result = Change.Succeed;
  // Ownership is checked first, so a map that isn't held is never reported as already used. In
  // each case the reply carries the map in use after the decision.
  if (!battleMapsOf(player).battleMaps.includes(mapID)) result = Change.NonBattleMapID;
  else if (mapID === role.usedBattleMapID) result = Change.BattleMapAlreadyUsed;
  else role.usedBattleMapID = mapID;
  player.send(Ptl.ReplaceBattleMapRsp, { result, curUsedMapID: role.usedBattleMapID });
});

/** The offer of a season ends with it, and only then the map comes for its full price. */
sell(tab.RechargeGoodsType.RechargeGoodsType_BattleMap, {
  left(player, { ID, GoodsID }) {
    const map = tab.Data.BattleMapTableByID.getValue(GoodsID);
    // An owned map can't be bought again, under either recharge id.
    if (!map || battleMapsOf(player).battleMaps.includes(GoodsID)) return 0;
    const { fightId } = player.role.rankData;
    // A map of season 3 sells under ShopRechargeID while fightId is 3, and under its other id from
    // 4 on. During season 2 neither is offered.
    const isOffered = ID === map.ShopRechargeID ? map.SeasonID === fightId : map.SeasonID < fightId;
    return isOffered ? 1 : 0;
  },

  deliver(player, { GoodsID }) {
    player.give([
      new proto.RewardSimpleInfo({
        rewardType: RewardType_BattleMap,
        rewardId: GoodsID,
        rewardCount: 1,
      }),
    ]);
    player.send(Ptl.BuyBattleMapRsp, { result: Purchase.Succeed, mapId: GoodsID });
  },

  refuse: (player) => player.send(Ptl.BuyBattleMapRsp, { result: Purchase.Failed }),
});
