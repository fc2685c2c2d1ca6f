/*
 * Sells goods for tournament coins and counts how often a player has bought each of them. The list
 * of goods is fixed here, while the counts are kept with the player, next to the start of the
 * tournament they belong to. Both handlers fetch them through boughtBy, which first drops counts
 * from an earlier tournament, so no timer has to clear them.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { answer } from "../answer";
import type { Player } from "../players/Player";
import { keep } from "../players/PlayerData";
import { itemReward } from "../players/rewards";
import { currentSince } from "../tournament/calendar";

const { CTI_Gold, CTI_Diamond, CTI_AdvertTicket, CTI_SweepTicket, CTI_PeakMatchCoin } =
  proto.ConstItemID;
const { CTI_SummonXingshi, CTI_YuanShi, CTI_WorldBossChallengeTicket } = proto.ConstItemID;
const { Succeed, Failed, NotEnoughMoney, SellOut } = proto.Msg_PeakMatchMarketBuyRsp.ErrorCode;

/** What costs nothing is free; what has no limit can be bought without end. */
const goods = [
  { id: 1, reward: itemReward(CTI_Gold, 500), cost: 0, maxBuyTimes: 1 },
  { id: 2, reward: itemReward(CTI_Diamond, 100), cost: 200, maxBuyTimes: 2 },
  { id: 3, reward: itemReward(CTI_AdvertTicket, 5), cost: 100, maxBuyTimes: 3 },
  { id: 4, reward: itemReward(CTI_Gold, 1000), cost: 40, maxBuyTimes: 5 },
  { id: 5, reward: itemReward(CTI_Diamond, 5), cost: 10, maxBuyTimes: 3 },
  { id: 6, reward: itemReward(CTI_SweepTicket, 2), cost: 40, maxBuyTimes: 5 },
  { id: 7, reward: itemReward(CTI_SummonXingshi, 1), cost: 150, maxBuyTimes: 1 },
  { id: 8, reward: itemReward(CTI_YuanShi, 10), cost: 30, maxBuyTimes: 0 },
  { id: 9, reward: itemReward(CTI_WorldBossChallengeTicket, 1), cost: 20, maxBuyTimes: 5 },
];

interface Purchases {
  /** When the tournament began. */
  readonly since: number;
  /** How often, by goods. */
  readonly bought: Record<number, number>;
}

const marketOf = keep<{ tournamentMarket: Purchases }>({
  tournamentMarket: { since: 0, bought: {} },
});

/** It begins anew when a tournament ends. */
function boughtBy(player: Player): Purchases["bought"] {
  const kept = marketOf(player);
  const since = currentSince();
  // The reset waits until the player next looks at the market or buys. The new start is stored
  // along with the empty counts, so later calls in the same tournament leave them alone.
  if (kept.tournamentMarket.since !== since) kept.tournamentMarket = { since, bought: {} };
  // This is the kept record itself, and the purchase handler writes its new count straight into
  // it.
  return kept.tournamentMarket.bought;
}

answer(Ptl.PeakMatchMarketInfoReq, (_message, player) => {
  const bought = boughtBy(player);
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

answer(Ptl.PeakMatchMarketBuyReq, ({ id }, player) => {
  const bought = boughtBy(player);
  const times = bought[id] ?? 0;
  const refuse = (result: proto.Msg_PeakMatchMarketBuyRsp.ErrorCode) =>
    player.send(Ptl.PeakMatchMarketBuyRsp, { result, id });

  const row = goods.find((other) => other.id === id);
  if (!row) return refuse(Failed);
  // A limit of 0 skips this check, as for goods 8. Goods 1 have a limit of 1, so a second purchase
  // finds 1 >= 1 and is refused.
  if (row.maxBuyTimes > 0 && times >= row.maxBuyTimes) return refuse(SellOut);
  // Payment is the last check, so unknown or sold out goods cost nothing. The count rises and the
  // reward is given only once it has gone through.
  if (!player.pay({ [CTI_PeakMatchCoin]: row.cost })) return refuse(NotEnoughMoney);
  bought[id] = times + 1;
  const rewardList = [row.reward];
  player.give(rewardList);
  player.send(Ptl.PeakMatchMarketBuyRsp, { result: Succeed, id, rewardList });
});
