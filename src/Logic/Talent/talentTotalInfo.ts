import { PopLayer } from "@/Logic/Utils/PopLayer";
import type { proto } from "@/Protocol/client_protocol";

/** Sums up what the talents of a deck do. */
export class talentTotalInfo extends PopLayer {
  /** Of the given talents, or else of the deck that the talent editor shows. */
  setData(_given: boolean, _talents: readonly proto.TalenItem[]): void {}
}
