/*
 * Fills a row of up to six items, shared by two lists: the cards' possible rewards and the
 * player's own materials. The row's type decides how an entry becomes a reward and whether a press
 * does something. Entries that yield null hide their slot.
 */
import { Role } from "@/Logic/Common/account/Role";
import { rewardOf } from "@/Logic/Common/items/rewardsOf.rules";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

export const ITEMS_IN_A_ROW = 6;

/** What a pool holds, or ids of materials that the player may have. */
type StudyItems =
  | { readonly type: 0; readonly items: readonly tab.AllianceStudyAwardTable[] }
  | { readonly type: 1; readonly items: readonly number[] };

/** Up to six items side by side. */
export class NewAllianceStudyStageCell extends InfiniteCell<StudyItems> {
  slots!: readonly SimpleItem[];

  UpdateContent(row: StudyItems): void {
    // Runs over the slots, so those past the end of a short row are hidden too.
    for (const [i, slot] of this.slots.entries()) {
      const reward = row.type === 0 ? listed(row.items[i]) : ownedItem(row.items[i]);
      slot.node.active = reward !== null;
      slot.setView(reward);
      // Sends the slot itself, so that the receiver can both read its item id and mark it.
      const select = () =>
        Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_AllianceStudyChangeSelect, slot);
      // Rewards of a pool get null, as there is nothing to pick among them.
      slot.setClickCallback(row.type === 1 ? select : null);
    }
  }
}

const listed = (row?: tab.AllianceStudyAwardTable) => (row ? rewardOf(row) : null);

/**
 * The count is the player's at the time of drawing; a material that has run out gives null and
 * vanishes from the row.
 */
function ownedItem(rewardId = 0): proto.RewardSimpleInfo | null {
  const rewardCount = Role.Instance.RoleItemAtrr.getItemCount(rewardId);
  const { RewardType_ItemType: rewardType } = tab.RewardType;
  if (rewardCount <= 0) return null;
  return new proto.RewardSimpleInfo({ rewardType, rewardId, rewardCount });
}
