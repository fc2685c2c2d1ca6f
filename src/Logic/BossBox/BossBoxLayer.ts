import { PopLayer } from "@/Logic/Utils/PopLayer";

/** The season pass. */
export class BossBoxLayer extends PopLayer {
  /** Scrolls to a place in the list of rewards. */
  jumpToPosition(_position: number): void {}
}
