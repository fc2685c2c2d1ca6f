import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

/** In place of the next gift's id: none is left. */
const NONE = -1;

type Card = Pick<proto.ItemData, "staticId" | "level" | "giftId" | "buyNum">;

/** What a hero is offered next: from which level on, and which gift. */
export function conditionOf({ staticId, giftId }: Card): tab.CardLevelGiftCond | undefined {
  if (giftId === NONE) return undefined;
  const first = tab.Data.CardTableByID.getValue(staticId)?.CardLevelGiftID;
  return tab.Data.CardLevelGiftCondByID.getValue(giftId || (first ?? 0));
}

export const giftOf = (card: Card): tab.GiftBagTable | undefined =>
  tab.Data.GiftBagTableByGiftBagID.getValue(conditionOf(card)?.GiftID ?? 0);

/** Whether the hero has the level for it, and it can still be bought. */
export function isGiftOpen(card: Card): boolean {
  const condition = conditionOf(card);
  const gift = giftOf(card);
  return (
    condition !== undefined &&
    gift !== undefined &&
    condition.CardLevel <= card.level &&
    card.buyNum < gift.LimitBuyTimes
  );
}
