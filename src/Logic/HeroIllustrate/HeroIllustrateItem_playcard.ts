/*
 * Draws a hero's portrait from the player's own card if there is one, and from the static id
 * otherwise.
 */
import { Component } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { CardNodeState } from "@/Logic/Common/CommonInterface";
import type { SmallPortrait } from "@/Logic/Common/portraits/SmallPortrait";

/** A hero of an entry, grey until the player has them. */
export class HeroIllustrateItem_playcard extends Component {
  portrait!: SmallPortrait;

  setCardInfo(cardId: number): void {
    const { portrait } = this;
    const card = Role.Instance.RoleItemAtrr.getItemByStaticID(cardId);
    // Set on both paths, because the same cell is later reused for other heroes.
    portrait.hideProgressNode(!card);
    if (!card) {
      portrait.initWithStaticId(cardId, CardNodeState.CARD_NODE_STATE_UNOWN);
      return;
    }
    // Takes the id of the player's card, not the static one.
    portrait.initData(card.id, CardNodeState.CARD_NODE_STATE_OWN);
    portrait.hideUse();
  }
}
