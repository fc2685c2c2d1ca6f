/*
 * Sells goods for the farm, for diamonds, for money or for nothing, and lets the farm and its
 * sprites wear the skins that were bought. Both ways of buying meet in one function that hands the
 * goods over and sends the same message. How many are left is worked out from one rule for all:
 * packs by the day's count, skins by whether the farm has them. Wearing a skin only asks what the
 * farm owns, not how it was come by.
 */
import { rewardOf } from "@/Logic/Common/items/rewardsOf.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { brings, worthOf } from "../economy";
import { farmOf, hasFarm, hasFarmAt } from "../farm/Farm";
import { sell } from "../players/deliveries";
import type { Player } from "../players/Player";
import { keepToday } from "../players/PlayerData";
import { times } from "../players/rewards";
import { startOf, today } from "../time";

const { Succeed, Failed, NotEnoughMoney, SellOut } = proto.Msg_FarmBlackMarketBuyRsp.ErrorCode;
const Skin = proto.Msg_FarmSkinChangeRsp.ErrorCode;
const SpriteSkin = proto.Msg_FarmProductSkinChangeRsp.ErrorCode;
const { CTI_Diamond, CTI_Farm_Skin_0, CTI_Farm_Sprite_Skin_Default } = proto.ConstItemID;
const { RewardType_Farm_Skin, RewardType_FarmProductSkin } = tab.RewardType;

/** By goods. */
const marketToday = keepToday<{ farmMarket: Record<number, number> }>({ farmMarket: {} });

/**
 * Both must be 0, as goods sold for money may cost no diamonds.
 */
const isFree = ({ CostDiamond, RechargeID }: tab.FarmBlackMarketTable): boolean =>
  CostDiamond === 0 && RechargeID === 0;

brings("free farm goods", "farm", ({ cups }) =>
  hasFarmAt(cups)
    ? tab.Data.FarmBlackMarketTable.filter(isFree).reduce(
        (sum, row) => sum + worthOf(rewardOf(row)),
        0,
      )
    : 0,
);

/** Skins are sold once, whoever gave the player theirs. */
function boughtBy(player: Player, { ID, RewardType, RewardID }: tab.FarmBlackMarketTable): number {
  // For skins the farm itself is asked, since the day's count would forget them by tomorrow.
  const { skins, spriteSkins } = farmOf(player);
  if (RewardType === RewardType_Farm_Skin) return skins.includes(RewardID) ? 1 : 0;
  if (RewardType === RewardType_FarmProductSkin) return spriteSkins.includes(RewardID) ? 1 : 0;
  return marketToday(player).farmMarket[ID] ?? 0;
}

/**
 * Without a farm nothing is left, which closes the market for diamonds and for money alike.
 */
const leftOf = (player: Player, row: tab.FarmBlackMarketTable): number =>
  hasFarm(player) ? row.MaxBuyTimes - boughtBy(player, row) : 0;

function handOver(
  player: Player,
  row: tab.FarmBlackMarketTable,
  amount: number,
  isLate = false,
): void {
  const { farmMarket } = marketToday(player);
  // A late delivery belongs to an earlier round, so it brings the goods but uses up nothing of
  // today's limit. Skins are counted here as well, though their count isn't read.
  if (!isLate) farmMarket[row.ID] = (farmMarket[row.ID] ?? 0) + amount;
  const rewardList = player.give(times(amount, [rewardOf(row)]));
  player.send(Ptl.FarmBlackMarketBuyRsp, { result: Succeed, id: row.ID, amount, rewardList });
}

answer(Ptl.FarmBlackMarketInfoReq, (_message, player) => {
  // Everything is listed, sold out or not. Goods that aren't renewed daily have 0 as the time of
  // their next refresh.
  const goodsList = tab.Data.FarmBlackMarketTable.map(
    (row) =>
      new proto.BlackMarketGoodsInfo({
        id: row.ID,
        rewards: [rewardOf(row)],
        purchaseType: row.RechargeID > 0 ? 1 : 0,
        rechargeID: row.RechargeID,
        costDiamond: row.CostDiamond,
        buyTimes: boughtBy(player, row),
        maxBuyTimes: row.MaxBuyTimes,
        nextRefreshTime: row.IsDaily ? startOf(today() + 1) : 0,
      }),
  );
  player.send(Ptl.FarmBlackMarketInfoRsp, { goodsList });
});

answer(Ptl.FarmBlackMarketBuyReq, ({ id, amount }, player) => {
  const row = tab.Data.FarmBlackMarketTableByID.getValue(id);
  const refuse = (result: proto.Msg_FarmBlackMarketBuyRsp.ErrorCode) =>
    player.send(Ptl.FarmBlackMarketBuyRsp, { result, id, amount });
  // Goods with a recharge are left to the payment below. An amount under 1 must stop here, as it
  // would pass the check of what is left.
  if (!row || row.RechargeID > 0 || amount < 1) return refuse(Failed);
  // The whole amount must fit: with one left, asking for two gets none.
  if (amount > leftOf(player, row)) return refuse(SellOut);
  if (!player.pay({ [CTI_Diamond]: amount * row.CostDiamond })) return refuse(NotEnoughMoney);
  handOver(player, row, amount);
});

/**
 * The recharge row names its goods by their ID in the market's table.
 */
const goodsFor = ({ GoodsID }: tab.RechargeTable) =>
  tab.Data.FarmBlackMarketTableByID.getValue(GoodsID);

sell(tab.RechargeGoodsType.RechargeGoodsType_FarmBlackMarket, {
  left(player, goods) {
    const row = goodsFor(goods);
    // Goods that the market doesn't know count as sold out.
    return row ? leftOf(player, row) : 0;
  },
  round: today,
  deliver(player, goods, count, _contents, isLate) {
    const row = goodsFor(goods);
    if (row) handOver(player, row, count, isLate);
  },
  refuse: (player, { GoodsID: id }) =>
    player.send(Ptl.FarmBlackMarketBuyRsp, { result: SellOut, id }),
});

// --- What the farm and its sprites wear ---

answer(Ptl.GetFarmSkinInfoReq, (_message, player) => {
  const skinList = farmOf(player).skins.map((id) => new proto.FarmSkinInfo({ id }));
  player.send(Ptl.GetFarmSkinInfoRsp, { skinList });
});

answer(Ptl.FarmSkinChangeReq, ({ id }, player) => {
  const farm = farmOf(player);
  // The usual skin belongs to everybody and needn't be in the farm's list, so a player can always
  // go back to it.
  const isOwned = id === CTI_Farm_Skin_0 || farm.skins.includes(id);
  if (isOwned) farm.skin = id;
  player.send(Ptl.FarmSkinChangeRsp, { result: isOwned ? Skin.Succeed : Skin.NotExist, id });
});

answer(Ptl.GetFarmProductSkinInfoReq, (_message, player) => {
  const skinList = farmOf(player).spriteSkins.map((id) => new proto.FarmProductSkinInfo({ id }));
  player.send(Ptl.GetFarmProductSkinInfoRsp, { skinList });
});

answer(Ptl.FarmProductSkinChangeReq, ({ id }, player) => {
  const farm = farmOf(player);
  // The same rule for the sprites, with a list and a usual skin of their own.
  const isOwned = id === CTI_Farm_Sprite_Skin_Default || farm.spriteSkins.includes(id);
  if (isOwned) farm.spriteSkin = id;
  const result = isOwned ? SpriteSkin.Succeed : SpriteSkin.NotExist;
  player.send(Ptl.FarmProductSkinChangeRsp, { result, id });
});
