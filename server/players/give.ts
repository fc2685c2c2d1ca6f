import { boxOfGroup } from "@/Logic/PullCard/boxOfGroup.rules";
import { gradeOfScore } from "@/Logic/Season/gradeOfScore.rules";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { farmOf } from "../farm/Farm";
import { now } from "../time";
import { battleMapsOf } from "./battleMaps";
import { offerChoices } from "./choices";
import { addFreePicks } from "./freePicks";
import { musicOf } from "./music";
import { hasChoice, openBox } from "./openBox";
import type { Player } from "./Player";
import { boxReward, sumUp } from "./rewards";
import { titlesOf } from "./titles";

const { RewardType } = tab;

/** Rewards whose id is that of an item. */
const ITEMS: readonly number[] = [
  RewardType.RewardType_ItemType,
  RewardType.RewardType_RoleExp,
  RewardType.RewardType_Core,
  RewardType.RewardType_Biochemical,
  RewardType.RewardType_Farm_JiaSu,
];

/** How a player gets the other kinds. */
const others: Readonly<Record<number, (player: Player, id: number, count: number) => void>> = {
  [RewardType.RewardType_Emotion]: ({ role }, id) => {
    if (!role.emotions.includes(id)) role.emotions.push(id);
  },
  [RewardType.RewardType_SelectCardBySelf]: (player, _id, count) => addFreePicks(player, count),
  [RewardType.RewardType_CardSkinType]: ({ role }, id) => {
    if (!role.cardSkin.has(id)) role.cardSkin.set(id, 0);
  },
  [RewardType.RewardType_Title]: (player, id) => {
    const { titles } = titlesOf(player);
    if (!titles.includes(id)) titles.push(id);
  },
  [RewardType.RewardType_AvatarFrame]: (player, id) => {
    if (!player.item(id)) player.add({ [id]: 1 });
  },
  [RewardType.RewardType_BagSpeedUp]: ({ role: { rankData } }, id, count) => {
    const seconds = tab.Data.BagSpeedUpTableByID.getValue(id)?.BagSpeedUpTime ?? 0;
    rankData.buffEndUTC = Math.max(now(), rankData.buffEndUTC) + count * seconds;
  },
  [RewardType.RewardType_BattleMap]: (player, id) => {
    const { battleMaps } = battleMapsOf(player);
    if (!battleMaps.includes(id)) battleMaps.push(id);
  },
  [RewardType.RewardType_Music]: (player, id) => {
    const { music } = musicOf(player);
    if (!music.includes(id)) music.push(id);
  },
  [RewardType.RewardType_Farm_Skin]: (player, id) => {
    const { skins } = farmOf(player);
    if (!skins.includes(id)) skins.push(id);
  },
  [RewardType.RewardType_FarmProductSkin]: (player, id) => {
    const { spriteSkins } = farmOf(player);
    if (!spriteSkins.includes(id)) spriteSkins.push(id);
  },
};

const isBox = ({ rewardType }: proto.RewardSimpleInfo) =>
  rewardType === RewardType.RewardType_BoxType;

/** A group stands for a better box as the player's grade rises. */
function withoutGroups(
  { role }: Player,
  rewards: readonly proto.RewardSimpleInfo[],
): proto.RewardSimpleInfo[] {
  return rewards.map((reward) => {
    if (reward.rewardType !== RewardType.RewardType_BoxGroupType) return reward;
    const rewardId = boxOfGroup(reward.rewardId, gradeOfScore(role.rankData.score));
    const { rewardCount } = reward;
    return new proto.RewardSimpleInfo({ ...boxReward(rewardId), rewardCount });
  });
}

/**
 * Boxes are opened at once. Answers what to show: a box that comes alone, or several of a kind,
 * stands before what was in it, and the client then shows how it opens; of others there is only
 * what was in them.
 */
export function give(
  player: Player,
  given: readonly proto.RewardSimpleInfo[],
): proto.RewardSimpleInfo[] {
  const rewards = withoutGroups(player, given);
  const [first] = rewards;
  if (first && isBox(first) && rewards.length === 1) return giveBox(player, first);
  return giveContents(
    player,
    rewards.flatMap((reward) => (isBox(reward) ? contentsOf(player, reward) : reward)),
  );
}

/** The same in groups, which are shown one after the other: each kind of box opens by itself. */
export function giveInGroups(
  player: Player,
  given: readonly proto.RewardSimpleInfo[],
): proto.VecRewardSimpleInfo[] {
  const rewards = withoutGroups(player, given);
  const others = rewards.filter((reward) => !isBox(reward));
  const groups = [others, ...rewards.filter(isBox).map((box) => [box])];
  return groups
    .filter((group) => group.length > 0)
    .map((group) => new proto.VecRewardSimpleInfo({ awards: give(player, group) }));
}

/** Of some boxes the player chooses; they say how many rewards come before the pairs. */
function giveBox(player: Player, box: proto.RewardSimpleInfo): proto.RewardSimpleInfo[] {
  const opened = Array.from({ length: box.rewardCount }, () => openBox(player, box.rewardId));
  const sure = sumUp(opened.flatMap(({ sure }) => sure));
  const pairs = opened.flatMap(({ pairs }) => pairs);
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
