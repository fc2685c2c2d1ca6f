import { Component } from "@/engine";

/** The lobby's page of heroes and decks. */
export class DeckLayer extends Component {
  /** The player wants an owned card in the deck, and chooses its place next. */
  onSelectCard(_uuid: string): void {}

  /** Shows the current deck anew. */
  refreshTeam(): void {}
}
