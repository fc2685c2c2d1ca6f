import { Component } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { CardNodeState } from "@/Logic/Common/CommonInterface";
import type { SmallPortrait } from "./SmallPortrait";

const { CARD_NODE_STATE_OWN, CARD_NODE_STATE_UNOWN, CARD_NODE_STATE_LOCKED } = CardNodeState;

/** The id of an item that the player has, or that of any card. */
type CardId = string | number;

/** Up to five cards side by side; deck pages show long lists as rows of these. */
export class charactor_four extends Component {
  cards!: readonly SmallPortrait[];

  /** `level` is the most that the player's own cards show, and that of the others. */
  initData(
    cards: readonly CardId[],
    state: CardNodeState | null,
    level?: number,
    challenge = false,
  ): void {
    this.eachSlot(cards, (slot, card) => {
      if (typeof card === "string") {
        slot.initData(card, state, level);
        if (challenge) slot.setChallengeFlag(true);
      } else slot.initWithStaticId(card, state, level);
    });
  }

  /** Lords by their own ids, whether or not the player has them. */
  initDevilData(
    lords: readonly number[],
    state = CARD_NODE_STATE_OWN,
    limitLv?: number,
    challenge = false,
    locked: readonly number[] = [],
  ): void {
    this.eachSlot(lords, (slot, lord) => {
      const own = Role.Instance.RoleItemAtrr.getItemByStaticID(lord);
      if (!own) {
        slot.initWithStaticId(lord, CARD_NODE_STATE_UNOWN);
        return;
      }
      slot.initData(own.id, locked.includes(lord) ? CARD_NODE_STATE_LOCKED : state, limitLv);
      if (challenge) slot.setChallengeFlag(true);
    });
  }

  /** Draws cards anew that have changed; the others stay as they are. */
  resetCardData(cards: readonly CardId[]): void {
    for (const [i, card] of cards.entries()) {
      if (typeof card === "string") this.cards[i]?.resetDataOfUUID(card);
      else this.cards[i]?.resetDataOfStaticId(card);
    }
  }

  private eachSlot<T>(cards: readonly T[], fill: (slot: SmallPortrait, card: T) => void): void {
    for (const [i, slot] of this.cards.entries()) {
      const card = cards[i];
      slot.node.active = card !== undefined;
      if (card !== undefined) fill(slot, card);
    }
  }
}
