/*
 * Fills a row of card slots from a list and hides the slots that the list does not reach. The
 * public methods differ only in what they tell each slot; the walk over slots and entries is
 * shared in fill. Cards, places and rays belong together by index, so the three lists must keep
 * the same order and length.
 */
import { Component, type Node } from "@/engine";
import { unpackType } from "@/Logic/Activity/UnpackRebate/unpackType";
import { tab } from "@/Table/table_gen";
import { FromView, type UnpackRebateCard } from "./UnpackRebateCard";

/** Up to four cards side by side. */
export class UnpackRebateCardGroup extends Component {
  cards!: readonly UnpackRebateCard[];
  /** Behind each of them, with its rays. */
  places!: readonly Node[];
  rays!: readonly Node[];

  initData(
    cardIds: readonly number[],
    openDetail: boolean,
    showProgress = true,
    mode = unpackType.Rebate,
    showCount = false,
    count = 0,
    from = FromView.none,
  ): void {
    this.fill(cardIds, (slot, cardId) => {
      slot.initData(cardId, openDetail, showProgress, mode, from);
      // Must follow the slot's initData, which hides the count and brings the level back.
      if (showCount) slot.setCardCount(count);
    });
  }

  /** What was won, each with a count of its own; the best shine. */
  initData2(
    entries: readonly { readonly cardid: number; readonly count: number }[],
    openDetail: boolean,
    showProgress = true,
    mode = unpackType.Rebate,
  ): void {
    this.fill(entries, (slot, { cardid, count }) => {
      slot.initData(cardid, openDetail, showProgress, mode);
      slot.setCardCount(count);
    });
    for (const [i, rays] of this.rays.entries()) {
      // A slot without an entry looks up 0; its rays hang in a place that fill has already hidden.
      const item = tab.Data.ItemTableByID.getValue(entries[i]?.cardid ?? 0);
      rays.active = item?.Quality === tab.ItemQuality.ItemQuality_Golden;
    }
  }

  initNotLimitData(cardIds: readonly number[], openDetail: boolean, showProgress = true): void {
    this.fill(cardIds, (slot, cardId) => slot.initNotLimitData(cardId, openDetail, showProgress));
  }

  /**
   * Gives one count to the slots in use, so the row has to be filled first.
   */
  initCount(count: number): void {
    for (const slot of this.cards) if (slot.node.active) slot.setCardCount(count);
  }

  /**
   * Goes by the slots, not the entries: two entries show slots 0 and 1 and hide 2 and 3, and
   * entries beyond the last slot are dropped. Card and place switch together, which keeps the two
   * lines aligned.
   */
  private fill<T>(entries: readonly T[], show: (slot: UnpackRebateCard, entry: T) => void): void {
    for (const [i, slot] of this.cards.entries()) {
      const entry = entries[i];
      for (const node of [slot.node, this.places[i]!]) node.active = entry !== undefined;
      if (entry !== undefined) show(slot, entry);
    }
  }
}
