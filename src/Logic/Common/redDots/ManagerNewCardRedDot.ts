import { storage } from "@/engine";
import { ofAccount } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { RedDotType, ReddotManager } from "./ReddotManager";

/** Knows which cards and skins the player hasn't looked at yet, and which decks have talents left. */
export class ManagerNewCardRedDot {
  static readonly getInstance = ofAccount(() => new ManagerNewCardRedDot());

  /** By the cards that somebody asked about. */
  private readonly newCards = new Map<number, boolean>();
  private cardDot = false;
  private readonly newSkins = new Set<number>();
  private readonly leftTalents = new Map<number, boolean>();

  private cardKey(staticId: number): string {
    return `${Role.Instance.ID}_${staticId}`;
  }

  /** A card that was never marked is new. */
  checkIsNewCard(staticId: number): boolean {
    const known = this.newCards.get(staticId);
    if (known !== undefined) return known;
    const isNew = ["true", "", null].includes(storage.get(this.cardKey(staticId)));
    this.signCardState(staticId, isNew);
    return isNew;
  }

  signCardState(staticId: number, isNew: boolean): void {
    this.newCards.set(staticId, isNew);
    storage.set(this.cardKey(staticId), String(isNew));
    const anyNew = this.findHasNewCard();
    if (anyNew === this.cardDot) return;
    this.cardDot = anyNew;
    ReddotManager.getInstance().UpdateRedDot(RedDotType.HasNewCard, anyNew);
  }

  findHasNewCard(): boolean {
    return [...this.newCards.values()].includes(true);
  }

  /** `Role` keeps the marks of the skins and passes them on. */
  setCardSkinRed(skinId: number, isNew: boolean): void {
    if (isNew) this.newSkins.add(skinId);
    else this.newSkins.delete(skinId);
    ReddotManager.getInstance().UpdateRedDot(RedDotType.HasNewCardSkin, this.newSkins.size > 0);
  }

  /** Whether any of a card's skins is new. */
  checkIsNewCardSkin(skinIds: readonly number[]): boolean {
    return skinIds.some((id) => this.newSkins.has(id));
  }

  saveTeamTalent(deckIndex: number, left: boolean): void {
    this.leftTalents.set(deckIndex, left);
  }

  /** Whether the current deck has talent points to spend. */
  findHasLeftTalent(): boolean {
    return this.leftTalents.get(Role.Instance.DeckIndex) ?? false;
  }
}
