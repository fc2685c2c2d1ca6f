import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import type { Player } from "./Player";

const { RewardType } = tab;

/** Rewards whose id is that of an item. */
const ITEMS: readonly number[] = [RewardType.RewardType_ItemType, RewardType.RewardType_RoleExp];

/** How a player gets the other kinds. Each feature adds its own. */
const others: Readonly<Record<number, (player: Player, id: number, count: number) => void>> = {
  [RewardType.RewardType_Emotion]: ({ role }, id) => {
    if (!role.emotions.includes(id)) role.emotions.push(id);
  },
  [RewardType.RewardType_CardSkinType]: ({ role }, id) => {
    if (!role.cardSkin.has(id)) role.cardSkin.set(id, 0);
  },
};

export const itemReward = (rewardId: number, rewardCount: number): proto.RewardSimpleInfo =>
  new proto.RewardSimpleInfo({
    rewardType: RewardType.RewardType_ItemType,
    rewardId,
    rewardCount,
  });

export function giveRewards(player: Player, rewards: readonly proto.RewardSimpleInfo[]): void {
  const isItem = (rewardType: number) => ITEMS.includes(rewardType);
  const unknown = rewards.find(({ rewardType }) => !isItem(rewardType) && !others[rewardType]);
  if (unknown) throw new Error(`Nothing gives a ${RewardType[unknown.rewardType]} yet`);

  const items: Record<number, number> = {};
  for (const { rewardType, rewardId, rewardCount } of rewards) {
    if (isItem(rewardType)) items[rewardId] = (items[rewardId] ?? 0) + rewardCount;
    else others[rewardType]?.(player, rewardId, rewardCount);
  }
  player.add(items);
}
