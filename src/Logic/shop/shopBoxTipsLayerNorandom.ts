import { PopLayer } from "@/Logic/Utils/PopLayer";

/** What is in a box that always holds the same. */
export class shopBoxTipsLayerNorandom extends PopLayer {
  setView(_boxId: number): void {}
}
