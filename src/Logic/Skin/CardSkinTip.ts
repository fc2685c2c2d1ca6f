import { PopLayer } from "@/Logic/Utils/PopLayer";

/** Tells about a card's skin. */
export class CardSkinTip extends PopLayer {
  setView(_skinId: number): void {}
}
