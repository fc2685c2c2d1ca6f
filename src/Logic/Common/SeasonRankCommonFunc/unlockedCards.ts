/*
 * Groups card IDs by unlock grade once, on construction, leaving out special cards and negative
 * grades; lookups then read that map.
 */
import { ofAccount } from "@/Logic/Common/account/account";
import { tab } from "@/Table/table_gen";

/** Knows with which grade each card comes into the game. */
export class SeasonRankCardClass {
  static readonly getInstance = ofAccount(() => new SeasonRankCardClass());

  private readonly cards = new Map<number, number[]>();

  constructor() {
    for (const { ID, Type, UnlockRankLevel: grade } of tab.Data.CardTable) {
      if (grade < 0 || Type === tab.CardType.CardType_Special) continue;
      this.cards.set(grade, [...(this.cards.get(grade) ?? []), ID]);
    }
  }

  Destroy(): void {
    this.cards.clear();
  }

  /**
   * Gives undefined, not an empty list, for a grade that unlocks no card.
   */
  getUnlockCardListsFromRankLevel(grade: number): readonly number[] | undefined {
    return this.cards.get(grade);
  }
}
