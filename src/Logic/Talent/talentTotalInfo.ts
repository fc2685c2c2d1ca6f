import { Role } from "@/Logic/Common/account/Role";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Talent } from "./Talent";
import type { TalentTotals } from "./TalentTotals";
import { pointsPerTalent, type Talents } from "./talent.rules";

/** Sums up what the talents of a deck do. */
export class talentTotalInfo extends PopLayer {
  totals!: TalentTotals;

  /** Of the given talents, or else of the deck that the talent editor shows. */
  setData(given: boolean, talents?: Talents): void {
    if (given) this.setTotalTalentInfo(talents);
    else this.createSelfTalentTotalInfo();
  }

  createSelfTalentTotalInfo(): void {
    const deck = Role.Instance.RoleData.decks[Talent._teamIndex];
    if (deck) this.setTotalTalentInfo(deck.talent.talentItems);
  }

  setTotalTalentInfo(talents: Talents = []): void {
    this.totals.show(pointsPerTalent(talents), true);
  }
}
