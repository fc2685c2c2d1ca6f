import { Component, type Sprite } from "@/engine";
import { drawCardFace } from "@/Logic/Common/portraits/cardFace";

/** A card without anything written on it. */
export class CardFace extends Component {
  spr_portrait!: Sprite;
  /** The frame. */
  spr_bg!: Sprite;
  /** The ground. */
  spr_card_bg!: Sprite;

  show(cardId: number): void {
    const { spr_portrait, spr_bg: spr_frame, spr_card_bg: spr_bg } = this;
    drawCardFace({ spr_portrait, spr_frame, spr_bg }, cardId, null);
  }
}
