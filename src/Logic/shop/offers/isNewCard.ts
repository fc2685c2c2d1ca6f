import { Role } from "@/Logic/Common/account/Role";
import { tab } from "@/Table/table_gen";

/** Whether it would be the player's first of a card. */
export const isNewCard = (itemId: number): boolean =>
  tab.Data.CardTableByID.containsKey(itemId) &&
  Role.Instance.RoleItemAtrr.getItemCount(itemId) <= 0;
