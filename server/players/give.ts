import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { offerChoices } from "./choices";
import { addFreePicks } from "./freePicks";
import { hasChoice, openBox } from "./openBox";
import type { Player } from "./Player";

const { RewardType } = tab;

/** Rewards whose id is that of an item. */
const ITEMS: readonly number[] = [RewardType.RewardType_ItemType, RewardType.RewardType_RoleExp];

/** How a player gets the other kinds. Each feature adds its own. */
const others: Readonly<Record<number, (player: Player, id: number, count: number) => void>> = {
  [RewardType.RewardType_Emotion]: ({ role }, id) => {
    if (!role.emotions.includes(id)) role.emotions.push(id);
  },
  [RewardType.RewardType_SelectCardBySelf]: (player, _id, count) => addFreePicks(player, count),
  [RewardType.RewardType_CardSkinType]: ({ role }, id) => {
    if (!role.cardSkin.has(id)) role.cardSkin.set(id, 0);
  },
};

const isBox = ({ rewardType }: proto.RewardSimpleInfo) =>
  rewardType === RewardType.RewardType_BoxType;

/**
 * Boxes are opened at once. Answers what to show: a box that comes alone stands before what was in
 * it, and the client then shows how it opens; of others there is only what was in them.
 */
export function give(
  player: Player,
  rewards: readonly proto.RewardSimpleInfo[],
): proto.RewardSimpleInfo[] {
  const [first] = rewards;
  if (first && isBox(first) && first.rewardCount === 1 && rewards.length === 1)
    return giveBox(player, first);
  return giveContents(
    player,
    rewards.flatMap((reward) => (isBox(reward) ? contentsOf(player, reward) : reward)),
  );
}

/** Of some boxes the player chooses; they say how many rewards come before the pairs. */
function giveBox(player: Player, box: proto.RewardSimpleInfo): proto.RewardSimpleInfo[] {
  const { sure, pairs } = openBox(player, box.rewardId);
  giveContents(player, sure);
  offerChoices(player, pairs);
  const rewardCount = hasChoice(box.rewardId) ? sure.length : 1;
  return [new proto.RewardSimpleInfo({ ...box, rewardCount }), ...sure, ...pairs.flat()];
}

/** Among other rewards there is nothing to choose: of each pair it's the first. */
function contentsOf(player: Player, box: proto.RewardSimpleInfo): proto.RewardSimpleInfo[] {
  return Array.from({ length: box.rewardCount }, () => openBox(player, box.rewardId)).flatMap(
    ({ sure, pairs }) => [...sure, ...pairs.map(([one]) => one)],
  );
}

/** All of it or, if nothing gives one of the kinds, none. */
function giveContents(player: Player, rewards: proto.RewardSimpleInfo[]): proto.RewardSimpleInfo[] {
  const isItem = (rewardType: number) => ITEMS.includes(rewardType);
  const unknown = rewards.find(({ rewardType }) => !isItem(rewardType) && !others[rewardType]);
  if (unknown) throw new Error(`Nothing gives a ${RewardType[unknown.rewardType]} yet`);

  const items: Record<number, number> = {};
  for (const { rewardType, rewardId, rewardCount } of rewards) {
    if (isItem(rewardType)) items[rewardId] = (items[rewardId] ?? 0) + rewardCount;
    else others[rewardType]?.(player, rewardId, rewardCount);
  }
  player.add(items);
  return rewards;
}
