import { ofAccount } from "@/Logic/Common/account/account";

/** The best place of each score on the boards, so that equal ones share it. */
export class ManagerRankingLevel {
  static readonly getInstance = ofAccount(() => new ManagerRankingLevel());

  private readonly roles = new Map<number, number>();
  private readonly history = new Map<number, number>();
  private readonly alliances = new Map<number, number>();

  saveRankingLvCache(place: number, score: number, isRole: boolean, isHistory: boolean): void {
    const places = this.placesOf(isRole, isHistory);
    if (!places.has(score)) places.set(score, place);
  }

  /** -1 for a score that isn't known. */
  getRankingLvToScore(score: number, isRole: boolean, isHistory: boolean): number {
    return this.placesOf(isRole, isHistory).get(score) ?? -1;
  }

  destroy(): void {
    for (const places of [this.roles, this.history, this.alliances]) places.clear();
  }

  private placesOf(isRole: boolean, isHistory: boolean): Map<number, number> {
    if (!isRole) return this.alliances;
    return isHistory ? this.history : this.roles;
  }
}
