import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import { tab } from "@/Table/table_gen";

/** Five cards and a lord. */
const DECK = 6;

/** A deck as it travels through the chat. */
export interface ChatShareCardData {
  readonly Title: string;
  /** The lord's last. */
  readonly CardIDList: readonly number[];
}

/** Takes nothing but a title and a few numbers out of what another player has sent. */
export function readSharedDeck(sent: Partial<Record<keyof ChatShareCardData, unknown>>) {
  const { Title, CardIDList } = sent;
  const ids: readonly unknown[] = Array.isArray(CardIDList) ? CardIDList : [];
  return {
    Title: typeof Title === "string" ? Title : "",
    CardIDList: ids.filter((id): id is number => Number.isInteger(id)).slice(0, DECK),
  } satisfies ChatShareCardData;
}

/** Views without a card of their own hide. */
export function showDeck(views: readonly PlayerCard[], cardIds: readonly number[]): void {
  for (const [i, view] of views.entries()) {
    const id = cardIds[i] ?? 0;
    view.node.active = tab.Data.CardTableByID.containsKey(id);
    view.setVisibleLevel(false);
    if (view.node.active) view.initData(id, 1, false);
  }
}
