import type { Button, Label } from "@/engine";
import { openPopup } from "@/Logic/Utils/GameUtils/popups";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { tab } from "@/Table/table_gen";

type Callback = () => void;

/** Asks the player yes or no: `ConfirmTips.show("DeleteFriend", () => remove(friend))`. */
export class ConfirmTips extends PopLayer {
  lblTips!: Label;
  btnCancel!: Button;

  private _confirmFunc?: Callback;
  private _cancelFunc?: Callback;
  private _isHideCall = false;

  /**
   * `text` is a key of the tips table, or with `ready` the text itself. With `closeCancels` every
   * way to close the dialog counts as a no.
   */
  static async show(
    text: string,
    confirm?: Callback,
    cancel?: Callback,
    ready = false,
    closeCancels = false,
    withCancel = true,
  ): Promise<void> {
    const tips = await openPopup("prefab/ConfirmTips");
    if (!tips) return;
    tips.setData(text, confirm, cancel, ready, closeCancels);
    tips.btnCancel.node.active = withCancel;
  }

  setData(
    text: string,
    confirm?: Callback,
    cancel?: Callback,
    ready = false,
    closeCancels = false,
  ): void {
    this._confirmFunc = confirm;
    this._cancelFunc = cancel;
    this._isHideCall = closeCancels;
    const row = tab.Data.TipsTableByKey.getValue(text);
    if (ready) this.lblTips.text = text;
    else if (row) this.lblTips.text = row.Value.replaceAll("\\n", "\n");
  }

  setOkCall(confirm: Callback): void {
    this._confirmFunc = confirm;
  }

  setCancleCall(cancel: Callback): void {
    this._cancelFunc = cancel;
  }

  onClickConfirm(): void {
    this.answer(this._confirmFunc);
  }

  onClickCancel(): void {
    this.answer(this._cancelFunc);
  }

  /** Closing by any other way than the two buttons. */
  override hide(): void {
    if (this.isClosing) return;
    super.hide();
    if (this._isHideCall) this._cancelFunc?.();
  }

  /** One answer a question, however often the buttons are pressed, and whatever the callback closes. */
  private answer(callback?: Callback): void {
    if (this.isClosing) return;
    this._isHideCall = false;
    callback?.();
    this.hide();
  }
}
