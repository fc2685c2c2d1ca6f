/*
 * Delivers a gift bought for a grade of the ladder: the purchase leads to its gift bag, and the
 * bag to the grade's row. The player's count for that grade goes up, the rewards are granted, and
 * the answer carries both.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { grant } from "./openBox";
import type { Player } from "./Player";

/** What is for sale with a grade of the season ladder. */
export function deliverGradeGift(player: Player, { ID }: tab.RechargeTable): void {
  const gift = tab.Data.GiftBagTable.find(({ RechargeID }) => RechargeID === ID);
  const step = tab.Data.RankScoreRewardTable.find(({ GiftBagID }) => GiftBagID === gift?.GiftBagID);
  // Also stops a missing bag, and comes before anything is counted or granted.
  if (!gift || !step) throw new Error(`No grade has the gift of ${ID}`);
  const rewards = gift.AwardIDSet.map(
    (rewardId, i) =>
      new proto.RewardSimpleInfo({
        rewardId,
        rewardType: gift.AwardTypeSet[i],
        rewardCount: gift.AwardCountSet[i],
      }),
  );
  const { boughtScoreGift } = player.role.rankData;
  // Counts are kept by the grade's score, as text.
  const key = String(step.Score);
  const boughtNum = (boughtScoreGift.get(key) ?? 0) + 1;
  boughtScoreGift.set(key, boughtNum);
  const Rewards = rewards.flatMap((reward) => grant(reward, player));
  player.send(Ptl.BuyRankGiftRsp, { Rewards, score: step.Score, boughtNum });
}
