import { Ptl, proto } from "@/Protocol/client_protocol";
import { answer } from "../answer";
import type { Player } from "../players/Player";
import { keep } from "../players/PlayerData";
import { itemReward } from "../players/rewards";
import type { World } from "../World";

const { CTI_Gold, CTI_Diamond, CTI_AdvertTicket, CTI_PeakMatchCoin } = proto.ConstItemID;
const { Succeed, Failed, NotEnoughMoney, SellOut } = proto.Msg_PeakMatchMarketBuyRsp.ErrorCode;

/** What costs nothing is free; what has no limit can be bought without end. */
const goods = [
  { id: 1, reward: itemReward(CTI_Gold, 500), cost: 0, maxBuyTimes: 1 },
  { id: 2, reward: itemReward(CTI_Diamond, 100), cost: 200, maxBuyTimes: 3 },
  { id: 3, reward: itemReward(CTI_AdvertTicket, 5), cost: 100, maxBuyTimes: 5 },
  { id: 4, reward: itemReward(CTI_Gold, 1000), cost: 50, maxBuyTimes: 0 },
];

interface Purchases {
  readonly term: number;
  /** How often, by goods. */
  readonly bought: Record<number, number>;
}

const marketOf = keep<{ tournamentMarket: Purchases }>({
  tournamentMarket: { term: 0, bought: {} },
});

/** It begins anew with every tournament. */
function boughtBy(player: Player, { tournament: { term } }: World): Purchases["bought"] {
  const kept = marketOf(player);
  if (kept.tournamentMarket.term !== term) kept.tournamentMarket = { term, bought: {} };
  return kept.tournamentMarket.bought;
}

answer(Ptl.PeakMatchMarketInfoReq, (_message, player, world) => {
  const bought = boughtBy(player, world);
  const goodsList = goods.map(
    ({ reward, ...row }) =>
      new proto.PeakMatchMarketGoodsInfo({
        ...row,
        rewards: [reward],
        buyTimes: bought[row.id] ?? 0,
      }),
  );
  player.send(Ptl.PeakMatchMarketInfoRsp, { goodsList });
});

answer(Ptl.PeakMatchMarketBuyReq, ({ id }, player, world) => {
  const bought = boughtBy(player, world);
  const times = bought[id] ?? 0;
  const refuse = (result: proto.Msg_PeakMatchMarketBuyRsp.ErrorCode) =>
    player.send(Ptl.PeakMatchMarketBuyRsp, { result, id });

  const row = goods.find((other) => other.id === id);
  if (!row) return refuse(Failed);
  if (row.maxBuyTimes > 0 && times >= row.maxBuyTimes) return refuse(SellOut);
  if (!player.pay({ [CTI_PeakMatchCoin]: row.cost })) return refuse(NotEnoughMoney);
  bought[id] = times + 1;
  const rewardList = [row.reward];
  player.give(rewardList);
  player.send(Ptl.PeakMatchMarketBuyRsp, { result: Succeed, id, rewardList });
});
