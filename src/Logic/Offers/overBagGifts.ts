import { storage } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

/* Gifts that are offered for a while once the player meets their condition. */

/** With the player's id after it: when they last looked at these gifts. */
export const OverBagGiftLayer_key = "OverBagGiftLayer_key";

/** After a gift's id and before the player's: when they last looked at that one. */
export const toggleclickflaglocal_key = "overbaggifttogglered";

/** The server may have offers that this client is too old for. */
export const isKnownOverBagGift = ({ overBagGiftId, conditionId }: proto.OverBagGift): boolean =>
  tab.Data.OverBagGiftTableByID.containsKey(overBagGiftId) &&
  tab.Data.OverBagGiftConditionTableByID.containsKey(conditionId);

/** Each day all of them count as new. */
export function forgetOverBagGifts(): void {
  const { ID: player } = Role.Instance;
  for (const { ID } of tab.Data.OverBagGiftTable)
    storage.remove(`${ID}${toggleclickflaglocal_key}${player}`);
  storage.remove(`${OverBagGiftLayer_key}${player}`);
}
