import { PopLayer } from "@/Logic/Utils/PopLayer";

/** Spends the talent points of a deck. */
export class Talent extends PopLayer {
  initView(_deckIndex: number, _challenge = false): void {}

  setTipShow(_visible: boolean): void {}
}
