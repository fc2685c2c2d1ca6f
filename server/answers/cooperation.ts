/*
 * Serves the fights that two players hold together: the search for a partner, attempts, rewards
 * for waves, the sweep and the box. Counts of the day come from cooperationToday, while the best
 * wave and the claimed rewards come from cooperationOf. The handlers check first, pay last among
 * the checks and change state only after that, so a refused request costs nothing. A sweep is also
 * reported as held waves, like a fight, so whatever listens to heldOut counts it.
 */
import { COOPERATION_BOX } from "@/Logic/Fight/cooperationReward.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { draw, drawPlace } from "../draw";
import { entrance } from "../entrances";
import { heldOut } from "../occasions";
import { advertsUsed, useAdvert } from "../players/adverts";
import {
  attemptsLeft,
  attemptsUsed,
  cooperationOf,
  cooperationToday,
  takeReward,
} from "../players/cooperation";
import type { Player } from "../players/Player";
import { mayCall } from "../players/partners";

const { Succeed, Failed } = proto.CommonErrorCode;
const { Incomplete, Complete, Received } = proto.PveDailyStatus;
const { CTI_Gold, CTI_Diamond, CTI_SweepTicket } = proto.ConstItemID;
const { AdvertPosType_CooperationAddCount } = tab.AdvertPosType;
const { ItemQuality_White, ItemQuality_Blue, ItemQuality_Violet } = tab.ItemQuality;

entrance(proto.FightType.PvE, (player, { type }, { matches }) => {
  // False means that no search was begun.
  if (!mayCall(player, { type, bSenior: false, raidID: 0 })) return false;
  matches.searchPartner(player);
  return true;
});

function dailyStatus(player: Player): proto.PveDailyStatus {
  // Has to be asked first: the day's best wave stays high after the reward was taken, and would
  // make it look claimable again.
  if (cooperationToday(player).cooperation.hasDailyReward) return Received;
  const { PveDailyClearWave } = tab.Data.GetKeyValue_ConfigTable();
  return player.role.pveDailyMaxWave >= PveDailyClearWave ? Complete : Incomplete;
}

answer(Ptl.GetPveStatusReq, (_message, player) => {
  // The claimed waves go out as a copy, so a later claim doesn't alter a message that was already
  // made.
  const { maxWave, claimed } = cooperationOf(player);
  player.send(Ptl.GetPveStatusRsp, {
    pveCount: attemptsUsed(player),
    pveAdCount: advertsUsed(player, AdvertPosType_CooperationAddCount),
    maxWave,
    clearRewards: [...claimed],
    dailyStatus: dailyStatus(player),
  });
});

// For diamonds or an advert, one of the fights counts as not yet used.
answer(Ptl.BuyPveCountReq, ({ byAd }, player) => {
  const { cooperation } = cooperationToday(player);
  const { PveBuyCountCost } = tab.Data.GetKeyValue_ConfigTable();
  // A used fight is required before the advert or the diamonds are touched, so nothing is spent
  // when there is nothing to win back.
  const isBought =
    attemptsUsed(player) > 0 &&
    (byAd
      ? useAdvert(player, AdvertPosType_CooperationAddCount)
      : player.pay({ [CTI_Diamond]: PveBuyCountCost }));
  // The allowance stays the same; with 5 fights used, 4 count as used afterwards.
  if (isBought) cooperation.used--;
  const result = isBought ? Succeed : Failed;
  player.send(Ptl.BuyPveCountRsp, { result, pveCount: attemptsUsed(player) });
});

answer(Ptl.GetPveClearRewardReq, ({ waveNum }, player) => {
  const season = cooperationOf(player);
  const row = tab.Data.PveClearRewardTableByWave.getValue(waveNum);
  // Refuses a wave that has no reward, one that the player hasn't reached, and one that was
  // already claimed. The number comes from the client, so the row may be missing.
  if (!row || season.maxWave < waveNum || season.claimed.includes(waveNum)) {
    player.send(Ptl.GetPveClearRewardRsp, { result: Failed });
    return;
  }
  season.claimed.push(waveNum);
  const { RewardType: rewardType, RewardID: rewardId, RewardCount: rewardCount } = row;
  const reward = player.give([new proto.RewardSimpleInfo({ rewardType, rewardId, rewardCount })]);
  // Only tells the client how much of the reward is gold, which player.give has already added. A
  // row of 500 gold gives 500, a row of diamonds 0.
  const addGold = rewardId === CTI_Gold ? rewardCount : 0;
  const clearRewards = [...season.claimed];
  player.send(Ptl.GetPveClearRewardRsp, { result: Succeed, clearRewards, reward, addGold });
});

answer(Ptl.GetPveDailyRewardReq, (_message, player) => {
  // Covers both a day that isn't won yet and a reward that was already taken.
  if (dailyStatus(player) !== Complete) {
    player.send(Ptl.GetPveDailyRewardRsp, { result: Failed });
    return;
  }
  cooperationToday(player).cooperation.hasDailyReward = true;
  const { PveDailyClearGold: addGold } = tab.Data.GetKeyValue_ConfigTable();
  player.add({ [CTI_Gold]: addGold });
  player.send(Ptl.GetPveDailyRewardRsp, { result: Succeed, addGold });
});

/** What the day's best fight brought, once more. */
answer(Ptl.PveSweepReq, (_message, player) => {
  const { PveSweepMinWaves } = tab.Data.GetKeyValue_ConfigTable();
  const { pveDailyMaxWave } = player.role;
  // The check against 0 matters if the configured minimum is 0: without a fight today there is
  // nothing to repeat.
  const isPossible =
    pveDailyMaxWave > 0 && pveDailyMaxWave >= PveSweepMinWaves && attemptsLeft(player) > 0;
  // The ticket is paid only once the rest is fine, so a sweep that isn't possible doesn't use it
  // up.
  if (!isPossible || !player.pay({ [CTI_SweepTicket]: 1 })) {
    player.send(Ptl.PveSweepRsp, { result: Failed });
    return;
  }
  // takeReward also uses up one of the day's attempts. It gets one more than the best wave, while
  // heldOut below gets the wave itself: for a best of 12 these are 13 and 12.
  player.send(Ptl.PveSweepRsp, {
    result: Succeed,
    reward: takeReward(player, pveDailyMaxWave + 1),
  });
  // Comes after the answer, so pushes that listeners send, such as that of the co-op fund, follow
  // it.
  heldOut.happen(player, pveDailyMaxWave, null);
});

/** One of these, a copy or two each. */
const CONTENTS = [
  { quality: ItemQuality_White, count: 2, weight: 6 },
  { quality: ItemQuality_Blue, count: 1, weight: 3 },
  { quality: ItemQuality_Violet, count: 1, weight: 1 },
];

answer(Ptl.GetCooperateBoxRewardReq, (_message, player) => {
  if (!player.pay({ [COOPERATION_BOX]: 1 })) {
    player.send(Ptl.GetCooperateBoxRewardRsp, { result: Failed });
    return;
  }
  // The weights add up to 10, so white comes in 6 boxes of 10, blue in 3 and violet in 1. The
  // place drawn is an index into CONTENTS.
  const { quality, count } = CONTENTS[drawPlace(CONTENTS.map(({ weight }) => weight))]!;
  // A card's quality stands in the item table under the same number; cards without an item there
  // drop out.
  const heroes = tab.Data.CardTable.filter(
    ({ ID, Type }) =>
      Type === tab.CardType.CardType_Hero &&
      tab.Data.ItemTableByID.getValue(ID)?.Quality === quality,
  );
  // One hero is drawn and the count applies to it, so a white box holds two copies of the same
  // hero and not two heroes.
  const rewards = draw(heroes, 1).map(
    ({ ID: itemId }) => new proto.CooperateBoxReward({ itemId, itemCount: count }),
  );
  for (const { itemId, itemCount } of rewards) player.add({ [itemId]: itemCount });
  player.send(Ptl.GetCooperateBoxRewardRsp, { result: 0, rewards });
});
