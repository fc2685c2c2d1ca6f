/*
 * Runs the callback given beforehand, if there is one, and then tells the server that the player
 * surrenders.
 */
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { FightPtl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

/** Asks whether the player gives the fight up. */
export class Surrender extends PopLayer {
  private confirmed: (() => void) | null = null;

  setOKFunction(confirmed: () => void): void {
    this.confirmed = confirmed;
  }

  onClickCancel(): void {
    this.setVisible(false);
  }

  /**
   * The callback runs before the request is sent and before the layer hides.
   */
  onClickCanfirm(): void {
    this.confirmed?.();
    Net.request(FightPtl.FightSurrender);
    this.hide();
  }
}
