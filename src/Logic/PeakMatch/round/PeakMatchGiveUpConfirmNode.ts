/*
 * Asks for a confirmation and runs the callback that the opener gave for the chosen answer, then
 * hides.
 */
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** Asks whoever turns away from their fight. */
export class PeakMatchGiveUpConfirmNode extends PopLayer {
  override notCloseWhenClickEmpty = 1;

  private confirmFun: (() => void) | null = null;
  private cancelFun: (() => void) | null = null;

  override onLoad(): void {
    // Once the round's result is being told, the question has no point, so it goes away without
    // running either callback.
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_PeakMatchResoultNotice, () => this.hide(), this);
  }

  setCallBackFunction(confirm: () => void, cancel: (() => void) | null = null): void {
    this.confirmFun = confirm;
    this.cancelFun = cancel;
  }

  onConfirm(): void {
    this.confirmFun?.();
    this.hide();
  }

  onCancel(): void {
    this.cancelFun?.();
    this.hide();
  }
}
