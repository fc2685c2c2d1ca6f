/*
 * Wraps a pet's ID as an item reward with a count of 1, which is what the icon's setView is given.
 */
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

/** Shows a pet's item. */
export function showPetIcon(icon: SimpleItem, { ID }: tab.PetTable): void {
  const rewardType = tab.RewardType.RewardType_ItemType;
  icon.setView(new proto.RewardSimpleInfo({ rewardType, rewardId: ID, rewardCount: 1 }));
}
