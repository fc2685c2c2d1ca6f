/*
 * Puts a shared deck's title in its label and leaves it to showDeck to bring the card IDs into the
 * views.
 */
import { Component, type Label } from "@/engine";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import { type ChatShareCardData, showDeck } from "./sharedDeck";

export class ChatShareCardsInfoPfb extends Component {
  lbl_title!: Label;
  /** The lord's last. */
  node_cards!: readonly PlayerCard[];

  initData({ Title, CardIDList }: ChatShareCardData): void {
    this.lbl_title.text = Title;
    showDeck(this.node_cards, CardIDList);
  }
}
