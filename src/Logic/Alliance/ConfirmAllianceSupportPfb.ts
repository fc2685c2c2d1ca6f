import { PopLayer } from "@/Logic/Utils/PopLayer";

/** Asks whether the alliance is to be asked for copies of a card. */
export class ConfirmAllianceSupportPfb extends PopLayer {
  initData(_uuid: string): void {}
}
