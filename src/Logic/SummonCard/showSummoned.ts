/*
 * Opens the result popup for a finished summon, fills it with the cards, and lets its three repeat
 * buttons call back into the page that summoned.
 */
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { SummonCardDiamondResult } from "./SummonCardDiamondResult";
import type { SummonPageTog } from "./SummonCardManager";

const { SummonOne, SummonTen, SummonHundred } = proto.SummonCardType;

/** Shows what a page has summoned, and then presents those who are new to the player. */
export async function showSummoned(
  cards: readonly proto.CardInfo[],
  type: proto.SummonCardType,
  page: SummonPageTog,
  again?: (type: proto.SummonCardType) => void,
): Promise<SummonCardDiamondResult | null> {
  // The list is static, so an earlier summon's ids are dropped before this summon's cards are
  // registered one by one.
  SummonCardDiamondResult.newCardId = [];
  for (const { cardid } of cards) SummonCardDiamondResult.setNewCard(cardid);
  const result = await openPopup("prefab/SummonCardDiamondResult", { showAction: false });
  // Without a popup nothing is wired, and callers must expect null.
  if (!result) return null;
  result.initCardData(cards, type, page);
  if (again) {
    result.oneSunmonCardContinue = () => again(SummonOne);
    result.tenSunmonCardContinue = () => again(SummonTen);
    result.hundredSunmonCardContinue = () => again(SummonHundred);
  }
  return result;
}
