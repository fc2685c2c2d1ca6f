import { getCountById, ShowTips } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";

/** A player who is short of gold or diamonds is told so. */
export function canPay(
  cost: Pick<proto.ItemSimpleInfo, "itemId" | "itemCount"> | null | undefined,
): boolean {
  if (!cost || getCountById(cost.itemId) >= cost.itemCount) return true;
  const isGold = cost.itemId === proto.ConstItemID.CTI_Gold;
  ShowTips(isGold ? "OnlyGoldNotEnough" : "DiamondNotEnough");
  return false;
}
