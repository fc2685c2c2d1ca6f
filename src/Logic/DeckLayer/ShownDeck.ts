import { Component, delay, fadeTo, runAction, scaleTo, sequence, type Vec2 } from "@/engine";
import { CardNodeState } from "@/Logic/Common/CommonInterface";
import type { DevilHeadPanel } from "@/Logic/Common/portraits/DevilHeadPanel";
import type { SmallPortrait } from "@/Logic/Common/portraits/SmallPortrait";
import type { proto } from "@/Protocol/client_protocol";
import type { DeckBar } from "./DeckBar";

const { CARD_NODE_STATE_IN_TEAM, CARD_NODE_STATE_READY_CHANGE } = CardNodeState;

/** One of the player's decks: its number among the others, its heroes and its lord. */
export class ShownDeck extends Component {
  /** That of a challenge stands alone. */
  decks?: DeckBar;
  node_card!: readonly SmallPortrait[];
  mowang_node!: SmallPortrait;
  /** Has the lord's talents; the lord itself stands in `mowang_node`. */
  node_devil_info_panel!: DevilHeadPanel;

  private state = CARD_NODE_STATE_IN_TEAM;

  override onLoad(): void {
    this.node_devil_info_panel.setViewName();
    const [first] = this.node_card;
    if (first) first.node.name = "ChangeTeamGuideDst";
  }

  show(deck: proto.DeckData, index: number): void {
    this.decks?.show(index);
    for (const [i, card] of this.node_card.entries()) {
      const uuid = deck.deckItems[i];
      card.node.active = uuid !== undefined;
      if (uuid) card.initData(uuid, this.state);
    }
    this.mowang_node.node.active = deck.lord !== "";
    if (deck.lord === "") return;
    this.mowang_node.initData(deck.lord, this.state);
    this.node_devil_info_panel.initDevilDataOfUUID(deck.lord, index);
  }

  /** One card after the other. */
  fadeIn(): void {
    for (const [i, { node }] of [...this.node_card, this.mowang_node].entries()) {
      node.opacity = 0;
      runAction(node, sequence(delay(0.065 * i), fadeTo(0.1, 255)));
    }
  }

  /** Another lord has come, or none is there. */
  playSwitchDevilEffect(): void {
    runAction(this.mowang_node.node, sequence(scaleTo(0.15, 1.2), scaleTo(0.15, 1)));
  }

  /** Until another card has come, the old ones shake, and there is no way to another deck. */
  awaitCard(waits: boolean, isLord: boolean): void {
    for (const toggle of this.decks?.toggle_team ?? []) toggle.interactable = !waits;
    this.state = waits ? CARD_NODE_STATE_READY_CHANGE : CARD_NODE_STATE_IN_TEAM;
    for (const card of [...this.node_card, this.mowang_node]) card.setCardNodeState(this.state);
    const places = isLord ? [this.mowang_node] : this.exchangeable;
    for (const card of places) card.playExchangeAni(waits);
  }

  /** The heroes that another can take the place of. */
  protected get exchangeable(): readonly SmallPortrait[] {
    return this.node_card;
  }

  /** Which hero's place lies under a point; -1 for none. */
  placeAt(point: Vec2): number {
    return this.node_card.findIndex(({ node }) => node.active && node.contains(point));
  }

  isLordAt(point: Vec2): boolean {
    return this.mowang_node.node.contains(point);
  }
}
