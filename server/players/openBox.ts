import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import type { Player } from "./Player";

const { RewardType_ItemType, RewardType_BoxType } = tab.RewardType;

/** Cards of this weight are in the box for sure; below, it is their chance. */
const SURE = 1000;

/** A box is opened at once, and followed by what was in it. */
export function grant(reward: proto.RewardSimpleInfo, player: Player): proto.RewardSimpleInfo[] {
  const isBox = reward.rewardType === RewardType_BoxType;
  const contents = isBox ? openBox(reward.rewardId, player) : [reward];
  player.give(contents);
  return isBox ? [reward, ...contents] : contents;
}

/** What is in a box this time: gold, and for each of its qualities cards of one hero. */
export function openBox(boxId: number, { role }: Player): proto.RewardSimpleInfo[] {
  const box = tab.Data.BoxTableByBoxID.getValue(boxId);
  if (!box) throw new Error(`There is no box ${boxId}`);
  const gold = box.GoldCount + Math.floor(Math.random() * (box.GoldMaxCount - box.GoldCount + 1));
  const rewards = [item(proto.ConstItemID.CTI_Gold, gold)];
  for (const [i, quality] of box.CardType.entries()) {
    const count = box.CardCount[i] ?? 0;
    const isIn = count > 0 && Math.random() * SURE < (box.CardWeight[i] ?? 0);
    const heroes = isIn ? heroesToWin(quality, role.rankData.maxScore) : [];
    const hero = heroes[Math.floor(Math.random() * heroes.length)];
    if (hero) rewards.push(item(hero, count));
  }
  return rewards;
}

const item = (rewardId: number, rewardCount: number) =>
  new proto.RewardSimpleInfo({ rewardType: RewardType_ItemType, rewardId, rewardCount });

/** Some heroes come only with a grade of the ladder. */
function heroesToWin(quality: tab.ItemQuality, score: number): number[] {
  const grade = tab.Data.RankScoreRewardTable.findLast(({ Score }) => Score <= score)?.FightNum;
  return tab.Data.CardTable.filter(
    ({ ID, Type, UnlockRankLevel }) =>
      Type === tab.CardType.CardType_Hero &&
      UnlockRankLevel >= 0 &&
      UnlockRankLevel <= (grade ?? 0) &&
      tab.Data.ItemTableByID.getValue(ID)?.Quality === quality,
  ).map(({ ID }) => ID);
}
