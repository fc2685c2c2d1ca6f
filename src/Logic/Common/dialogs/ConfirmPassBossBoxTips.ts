import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { ItemState } from "@/Logic/Common/SeasonRankCommonFunc";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";

/** Asks whether the player stays with the card that they chose as a reward. */
export class ConfirmPassBossBoxTips extends PopLayer {
  nodeSimpleItem!: SimpleItem;

  onConfirm: (() => void) | null = null;
  resetSelect: (() => void) | null = null;
  private state = ItemState.NONE;

  setViewData(cardId: number, state: ItemState): void {
    this.state = state;
    this.nodeSimpleItem.setViewByID(cardId, 1);
    this.nodeSimpleItem.setNameVisible(true);
  }

  onClickReceive(): void {
    if (this.state === ItemState.CAN_RECEIVE) this.answer(this.onConfirm);
    else ShowTips("ReceiveAfterBuyEvil");
  }

  onClickReset(): void {
    this.answer(this.resetSelect);
  }

  /** Once, however often the buttons are pressed. */
  private answer(callback: (() => void) | null): void {
    if (this.isClosing) return;
    callback?.();
    this.hide();
  }
}
