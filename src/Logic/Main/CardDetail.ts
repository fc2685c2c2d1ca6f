import { PopLayer } from "@/Logic/Utils/PopLayer";

/** All about a card. */
export class CardDetail extends PopLayer {
  /** A number names any card, a text one that the player has. */
  async setCardData(_card: number | string): Promise<void> {}
}
