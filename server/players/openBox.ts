import { gradeOfScore } from "@/Logic/Season/gradeOfScore";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { offerChoices } from "./choices";
import type { Player } from "./Player";
import { itemReward } from "./rewards";

const { RewardType_BoxType } = tab.RewardType;
const { BoxRewardType_DoubleChoose } = tab.BoxRewardType;

/** Cards of this weight are in the box for sure; below, it is their chance. */
const SURE = 1000;

/**
 * A box is opened at once, and followed by what was in it. Of some boxes the player chooses one of
 * two cards each time; they say how many rewards come before those pairs.
 */
export function grant(reward: proto.RewardSimpleInfo, player: Player): proto.RewardSimpleInfo[] {
  if (reward.rewardType !== RewardType_BoxType) {
    player.give([reward]);
    return [reward];
  }
  const { sure, pairs } = openBox(reward.rewardId, player);
  player.give(sure);
  offerChoices(player, pairs);
  const { BoxRewardType } = boxOf(reward.rewardId);
  const rewardCount =
    BoxRewardType === BoxRewardType_DoubleChoose ? sure.length : reward.rewardCount;
  return [new proto.RewardSimpleInfo({ ...reward, rewardCount }), ...sure, ...pairs.flat()];
}

/** What is in a box this time: gold, and for each of its qualities cards of one hero. */
function openBox(boxId: number, { role }: Player) {
  const box = boxOf(boxId);
  const gold = box.GoldCount + Math.floor(Math.random() * (box.GoldMaxCount - box.GoldCount + 1));
  const sure = [itemReward(proto.ConstItemID.CTI_Gold, gold)];
  const pairs: [proto.RewardSimpleInfo, proto.RewardSimpleInfo][] = [];
  for (const [i, quality] of box.CardType.entries()) {
    const count = box.CardCount[i] ?? 0;
    const isIn = count > 0 && Math.random() * SURE < (box.CardWeight[i] ?? 0);
    const heroes = isIn ? heroesToWin(quality, role.rankData.maxScore) : [];
    const hero = drawFrom(heroes);
    const other = box.BoxRewardType === BoxRewardType_DoubleChoose ? drawFrom(heroes) : undefined;
    if (hero && other) pairs.push([itemReward(hero, count), itemReward(other, count)]);
    else if (hero) sure.push(itemReward(hero, count));
  }
  return { sure, pairs };
}

function boxOf(boxId: number): tab.BoxTable {
  const box = tab.Data.BoxTableByBoxID.getValue(boxId);
  if (!box) throw new Error(`There is no box ${boxId}`);
  return box;
}

const drawFrom = (heroes: number[]): number | undefined =>
  heroes.splice(Math.floor(Math.random() * heroes.length), 1)[0];

/** Some heroes come only with a grade of the ladder. */
function heroesToWin(quality: tab.ItemQuality, score: number): number[] {
  const grade = gradeOfScore(score);
  return tab.Data.CardTable.filter(
    ({ ID, Type, UnlockRankLevel }) =>
      Type === tab.CardType.CardType_Hero &&
      UnlockRankLevel >= 0 &&
      UnlockRankLevel <= grade &&
      tab.Data.ItemTableByID.getValue(ID)?.Quality === quality,
  ).map(({ ID }) => ID);
}
