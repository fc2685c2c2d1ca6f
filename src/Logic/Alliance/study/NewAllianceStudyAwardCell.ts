/*
 * Shows one row of the card pool and sends the request when a card is drawn. The row hands each
 * slot its card, or undefined past the row's end; the slot keeps the card's id for the later
 * press.
 */
import { Component, type Label, type Node } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

interface StudyCard {
  /** Its place in the pool. */
  readonly id: number;
  readonly entry: proto.AllianceStudyWeekReward;
}

/** A card of the pool: face down until somebody draws it. */
export class StudyCardSlot extends Component {
  node_cover!: Node;
  node_face!: Node;
  item!: SimpleItem;
  lb_name!: Label;

  private id = 0;

  /**
   * The id must follow the card on each call, because onDraw sends whatever was shown last.
   */
  show(card: StudyCard | undefined): void {
    this.node.active = card !== undefined;
    if (!card) return;
    this.id = card.id;
    const { status, rewards, roleData } = card.entry;
    // A status other than 0 or 1 would show neither side.
    this.node_cover.active = status === 0;
    this.node_face.active = status === 1;
    this.item.setView(rewards[0]);
    this.lb_name.text = roleData?.roleName ?? "";
  }

  /**
   * Turns nothing over by itself; the new look comes with the next show.
   */
  onDraw(): void {
    Net.requestOnce(Ptl.AllianceStudyGetRewardReq, { id: this.id });
  }
}

/** Up to five cards side by side. */
export class NewAllianceStudyAwardCell extends InfiniteCell<readonly StudyCard[]> {
  slots!: readonly StudyCardSlot[];

  UpdateContent(cards: readonly StudyCard[]): void {
    // Goes by slots, not cards, so a short row hides the rest: of 12 cards the third row has two,
    // and slots 2 to 4 get undefined.
    for (const [i, slot] of this.slots.entries()) slot.show(cards[i]);
  }
}
