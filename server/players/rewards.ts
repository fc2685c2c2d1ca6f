/*
 * Builds the reward records that other code hands out, one small function for each kind, and
 * combines lists of them. `eachOnce` merges entries of the same thing, `sumUp` does so after
 * dropping boxes, and `times` multiplies counts. They return new records and leave the given ones
 * as they were.
 */
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

const { RewardType_ItemType, RewardType_RoleExp, RewardType_BoxType, RewardType_CardSkinType } =
  tab.RewardType;

export const itemReward = (rewardId: number, rewardCount: number): proto.RewardSimpleInfo =>
  new proto.RewardSimpleInfo({ rewardType: RewardType_ItemType, rewardId, rewardCount });

export const expReward = (rewardCount: number): proto.RewardSimpleInfo =>
  new proto.RewardSimpleInfo({
    rewardType: RewardType_RoleExp,
    rewardId: proto.ConstItemID.CTI_RoleExp,
    rewardCount,
  });

/** Of opened boxes: what was in them stands beside them. */
export const sumUp = (rewards: readonly proto.RewardSimpleInfo[]): proto.RewardSimpleInfo[] =>
  eachOnce(rewards.filter(({ rewardType }) => rewardType !== RewardType_BoxType));

/**
 * Gold 500, diamonds 20 and gold 300 become gold 800 and diamonds 20, in the order of first
 * appearance. An empty list stays empty.
 */
export function eachOnce(rewards: readonly proto.RewardSimpleInfo[]): proto.RewardSimpleInfo[] {
  const sums = new Map<string, proto.RewardSimpleInfo>();
  for (const reward of rewards) {
    // The type belongs to the key because the same id under another type is a different reward.
    const kind = `${reward.rewardType} ${reward.rewardId}`;
    const before = sums.get(kind)?.rewardCount ?? 0;
    const rewardCount = before + reward.rewardCount;
    // A new record is made so that adding up never changes a shared one, such as a card's daily
    // rewards.
    sums.set(kind, new proto.RewardSimpleInfo({ ...reward, rewardCount }));
  }
  return [...sums.values()];
}

export const boxReward = (rewardId: number): proto.RewardSimpleInfo =>
  new proto.RewardSimpleInfo({ rewardType: RewardType_BoxType, rewardId, rewardCount: 1 });

export const skinReward = (rewardId: number): proto.RewardSimpleInfo =>
  new proto.RewardSimpleInfo({ rewardType: RewardType_CardSkinType, rewardId, rewardCount: 1 });

/** What several purchases of the same bring. */
export const times = (
  count: number,
  rewards: readonly proto.RewardSimpleInfo[],
): proto.RewardSimpleInfo[] =>
  rewards.map(
    (reward) => new proto.RewardSimpleInfo({ ...reward, rewardCount: count * reward.rewardCount }),
  );
