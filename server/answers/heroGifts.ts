/*
 * Sells four hero gifts, reports the running ones and hands out the rewards of three of them:
 * Skynet, Treasure and EnergyBox. What a player may still take is derived from the days since the
 * gift began, less the length of its taken list. The reward answers therefore follow one path:
 * find the gift, check what is left, choose a row, then let take record it. The gift ends with its
 * last row, so a running gift has a row to draw.
 */
import { giftDay } from "@/Logic/HeroIllustrate/giftDays.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { draw } from "../draw";
import { endHeroGift, type HeroGift, heroGiftOf, sellHeroGift } from "../players/heroGifts";
import type { Player } from "../players/Player";
import { itemReward } from "../players/rewards";
import { now } from "../time";

const {
  HeroGiftType_Prometheus,
  HeroGiftType_Skynet,
  HeroGiftType_Treasure,
  HeroGiftType_EnergyBox,
} = tab.HeroGiftType;
const {
  RechargeGoodsType_HeroGift,
  RechargeGoodsType_HeroGiftSkynet,
  RechargeGoodsType_Treasure,
  RechargeGoodsType_HeroGiftEneryBox,
} = tab.RechargeGoodsType;

// Ties the goods that are paid for to the gift they start; the answers below look the gift up by
// that same type.
sellHeroGift(RechargeGoodsType_HeroGift, HeroGiftType_Prometheus);
sellHeroGift(RechargeGoodsType_HeroGiftSkynet, HeroGiftType_Skynet);
sellHeroGift(RechargeGoodsType_Treasure, HeroGiftType_Treasure);
sellHeroGift(RechargeGoodsType_HeroGiftEneryBox, HeroGiftType_EnergyBox);

// The client asks after each change of items: the answer must not change any.
answer(Ptl.HeroGiftInfoReq, (_message, player) => {
  // Gifts that the player doesn't have are left out, so the list may be empty.
  const heroGifts = [
    HeroGiftType_Prometheus,
    HeroGiftType_Skynet,
    HeroGiftType_Treasure,
    HeroGiftType_EnergyBox,
  ].flatMap((id) => {
    const gift = heroGiftOf(player, id);
    return gift ? infoOf(id, gift) : [];
  });
  player.send(Ptl.HeroGiftInfoRsp, { heroGifts });
});

function infoOf(id: tab.HeroGiftType, gift: HeroGift): proto.HeroGiftInfo {
  const { startTimestamp, endTimestamp } = gift;
  const info = new proto.HeroGiftInfo({ id, startTimestamp, endTimestamp });
  // A copy, so that the message doesn't share the list that take adds to.
  const rewards = [...gift.taken];
  // One part is filled, the one that belongs to the id. Skynet alone also reports its open draws,
  // which the list of rewards doesn't tell.
  switch (id) {
    case HeroGiftType_Prometheus:
      info.prometheus = new proto.HeroGiftPrometheusInfo({ signInDays: rewards });
      break;
    case HeroGiftType_Skynet:
      info.skynet = new proto.HeroGiftSkynetInfo({ rewards, leftRewardCount: drawsLeft(gift) });
      break;
    case HeroGiftType_Treasure:
      info.treasure = new proto.HeroGiftTreasureInfo({ rewards });
      break;
    case HeroGiftType_EnergyBox:
      info.energy = new proto.HeroGiftEnergyBoxInfo({ rewards });
  }
  return info;
}

/** Gives the row's reward once; with the last row, the gift has ended. */
function take(
  player: Player,
  type: tab.HeroGiftType,
  gift: HeroGift,
  { ID, reward }: { ID: number; reward: proto.RewardSimpleInfo },
  rows: readonly unknown[],
): proto.RewardSimpleInfo[] {
  // The row must be recorded before the lengths are compared, or the gift would outlast its last
  // reward. It also keeps drawRow from choosing that row again.
  gift.taken.push(ID);
  // Comparing lengths is enough because the callers pass no ID that is already in the list.
  if (gift.taken.length === rows.length) endHeroGift(player, type);
  return player.give([reward]);
}

/** Any row that is left: a gift without one has ended. */
const drawRow = <Row extends { ID: number }>(rows: readonly Row[], { taken }: HeroGift): Row =>
  draw(
    rows.filter(({ ID }) => !taken.includes(ID)),
    1,
  )[0]!;

/** Days that have come, and with them keys and draws that haven't been used. */
const unused = (gift: HeroGift): number => giftDay(gift, now()) - gift.taken.length;

// --- Skynet ---

/** So many a day that the last day brings the last one. */
function drawsLeft(gift: HeroGift): number {
  const { HeroGiftValidPeriod } = tab.Data.GetKeyValue_ConfigTable();
  // Seldom a whole number, depending on the table. With 20 rows for 14 days it would be about 1.43
  // a day.
  const perDay = tab.Data.HeroGiftSkynetActiveTable.length / HeroGiftValidPeriod;
  // Rounding up the running total, not each day's share, keeps the sum right: with 20 rows in 14
  // days, day 1 allows 2 draws, day 7 allows 10 and day 14 allows 20. Draws that weren't used stay
  // available.
  return Math.ceil(giftDay(gift, now()) * perDay) - gift.taken.length;
}

answer(Ptl.HeroGiftSkynetRewardReq, (_message, player) => {
  const { Succeed, Failed, NoLeftRewardCount } = proto.Msg_HeroGiftSkynetRewardRsp.ErrorCode;
  const gift = heroGiftOf(player, HeroGiftType_Skynet);
  // The client can tell the two refusals apart: Failed without a gift, NoLeftRewardCount when
  // today's draws are used up.
  if (!gift || drawsLeft(gift) < 1) {
    player.send(Ptl.HeroGiftSkynetRewardRsp, { result: gift ? NoLeftRewardCount : Failed });
    return;
  }
  const rows = tab.Data.HeroGiftSkynetActiveTable;
  // The check above is about days, not rows; that a row is left follows from take ending the gift
  // with the last one.
  const { ID, ActiveRewardId, ActiveRewardCount } = drawRow(rows, gift);
  const reward = itemReward(ActiveRewardId, ActiveRewardCount);
  const awards = take(player, HeroGiftType_Skynet, gift, { ID, reward }, rows);
  // The count of draws left is reckoned after take, so it already leaves out this one.
  player.send(Ptl.HeroGiftSkynetRewardRsp, {
    result: Succeed,
    rewardId: ID,
    leftRewardCount: drawsLeft(gift),
    awards,
  });
});

// --- Treasure ---

answer(Ptl.HeroGiftTreasureRewardReq, ({ rewardId }, player) => {
  const { Succeed, Failed } = proto.Msg_HeroGiftTreasureRewardRsp.ErrorCode;
  const gift = heroGiftOf(player, HeroGiftType_Treasure);
  const rows = tab.Data.HeroGiftTreasureAwardTable;
  const row = rows.find(({ ID }) => ID === rewardId);
  // All checks come before anything is recorded, so an unknown or opened box costs no key. On day
  // 3 with one box opened, 3 - 1 = 2 keys are unused.
  if (!gift || !row || unused(gift) < 1 || gift.taken.includes(rewardId)) {
    player.send(Ptl.HeroGiftTreasureRewardRsp, { result: Failed, rewardId });
    return;
  }
  // The reward's type comes from the row too, so a box may hold something other than an item.
  const reward = new proto.RewardSimpleInfo({
    rewardType: row.TreasureRewardType,
    rewardId: row.TreasureRewardId,
    rewardCount: row.TreasureRewardCount,
  });
  // Adding the box to the taken list is also what uses up the key; no key count is stored.
  const awards = take(player, HeroGiftType_Treasure, gift, { ID: rewardId, reward }, rows);
  player.send(Ptl.HeroGiftTreasureRewardRsp, { result: Succeed, rewardId, awards });
});

// --- Energy box ---

answer(Ptl.HeroGiftEnergyBoxRewardReq, (_message, player) => {
  const { Succeed, Failed } = proto.Msg_HeroGiftEnergyBoxRewardRsp.ErrorCode;
  const gift = heroGiftOf(player, HeroGiftType_EnergyBox);
  // One draw comes with each day. Missed ones add up, so a player who first looks on day 4 has
  // four.
  if (!gift || unused(gift) < 1) {
    player.send(Ptl.HeroGiftEnergyBoxRewardRsp, { result: Failed });
    return;
  }
  const rows = tab.Data.HeroGiftEnergyBoxTable;
  // The player doesn't choose: the row is drawn from those not taken yet, and its ID goes back in
  // the answer.
  const { ID, RewardType, RewardId, RewardCount } = drawRow(rows, gift);
  const reward = new proto.RewardSimpleInfo({
    rewardType: RewardType,
    rewardId: RewardId,
    rewardCount: RewardCount,
  });
  const awards = take(player, HeroGiftType_EnergyBox, gift, { ID, reward }, rows);
  player.send(Ptl.HeroGiftEnergyBoxRewardRsp, { result: Succeed, rewardId: ID, awards });
});
