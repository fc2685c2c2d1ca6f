/*
 * Gives the name of the item that a draw costs and the number of them that the player has.
 */
import { Role } from "@/Logic/Common/account/Role";
import { FunctionDataManager } from "@/Logic/Main/FunctionDataManager";
import { tab } from "@/Table/table_gen";

const { TreasureDrawId } = FunctionDataManager;

export const ticketName = (): string => tab.Data.ItemTableByID.getValue(TreasureDrawId)?.Name ?? "";

export const countTickets = (): number => Role.Instance.RoleItemAtrr.getItemCount(TreasureDrawId);
