import { musicMessage } from "@/Logic/BattleMusic/MusicMessage";
import { Role } from "@/Logic/Common/account/Role";
import { checkRewardIsEmotionOrBattleMap } from "@/Logic/Common/CommonInterface/rewards";
import { GetNewCard } from "@/Logic/Common/items/GetNewCard";
import { isItem } from "@/Logic/Utils/GameUtils/items";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

const { RewardType_ItemType, RewardType_Core, RewardType_CardSkinType, RewardType_Music } =
  tab.RewardType;

/** What one cell of the results shows. */
export interface ICardInfo {
  readonly id: number;
  readonly count: number;
  readonly quality: tab.ItemQuality;
  readonly isNew: boolean;
  readonly itemtype: tab.RewardType;
}

export const isCard = (id: number): boolean => tab.Data.CardTableByID.containsKey(id);

/** A card of which the player has none yet. */
export const isMissing = (id: number): boolean =>
  isCard(id) && !Role.Instance.RoleItemAtrr.getItemByStaticID(id);

/** Only items have one; all else counts as white. */
export function qualityOf({ rewardId, rewardType }: proto.RewardSimpleInfo): tab.ItemQuality {
  const item = isItem(rewardType) ? tab.Data.ItemTableByID.getValue(rewardId) : undefined;
  return item?.Quality ?? tab.ItemQuality.ItemQuality_White;
}

export function awardOf(reward: proto.RewardSimpleInfo, isNew = false): ICardInfo {
  const { rewardId: id, rewardCount: count, rewardType } = reward;
  const isCore =
    rewardType === RewardType_ItemType &&
    tab.Data.ItemTableByID.getValue(id)?.Type === tab.ItemType.ItemType_Core;
  const itemtype = isCore ? RewardType_Core : rewardType;
  return { id, count, quality: qualityOf(reward), isNew, itemtype };
}

/** A card counts as new once. */
export function markNew(reward: proto.RewardSimpleInfo): ICardInfo {
  const { rewardId } = reward;
  const isNew = isCard(rewardId) && !GetNewCard.hasCardIds.has(rewardId);
  if (isNew) GetNewCard.hasCardIds.set(rewardId, rewardId);
  return awardOf(reward, isNew);
}

/** What isn't an item isn't told of in any other way. */
export function register({ rewardId, rewardType }: proto.RewardSimpleInfo): void {
  checkRewardIsEmotionOrBattleMap(rewardId, rewardType);
  if (rewardType === RewardType_CardSkinType) Role.Instance.updateCardSkin(rewardId, 0);
  if (rewardType === RewardType_Music) musicMessage.addNewMusic(rewardId);
}

/** One of each, in the order in which they come first. */
export function merge(awards: readonly ICardInfo[]): ICardInfo[] {
  const merged = new Map<string, ICardInfo>();
  for (const award of awards) {
    if (award.count <= 0) continue;
    const key = `${award.itemtype} ${award.id}`;
    const first = merged.get(key);
    merged.set(key, first ? { ...first, count: first.count + award.count } : award);
  }
  return [...merged.values()];
}
