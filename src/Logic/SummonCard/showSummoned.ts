import { openPopup } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { SummonCardDiamondResult } from "./SummonCardDiamondResult";
import type { SummonPageTog } from "./SummonCardManager";

/** Shows what a page has summoned, and then presents those who are new to the player. */
export async function showSummoned(
  cards: readonly proto.CardInfo[],
  type: proto.SummonCardType,
  page: SummonPageTog,
): Promise<SummonCardDiamondResult | null> {
  SummonCardDiamondResult.newCardId = [];
  for (const { cardid } of cards) SummonCardDiamondResult.setNewCard(cardid);
  const result = await openPopup("prefab/SummonCardDiamondResult", { showAction: false });
  result?.initCardData(cards, type, page);
  return result;
}
