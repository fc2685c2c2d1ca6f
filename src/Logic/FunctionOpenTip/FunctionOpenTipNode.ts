import {
  type Button,
  call,
  changedByTap,
  type Label,
  type Node,
  runAction,
  scaleTo,
  sequence,
} from "@/engine";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { tab } from "@/Table/table_gen";
import { functiontipmanager } from "./FunctionTipManager";

/** Names the features that have opened, one a press. */
export class FunctionOpenTipNode extends PopLayer {
  bg!: Node;
  textNode!: Node;
  lbName!: Label;
  button!: Button;

  override start(): void {
    this.button.interactable = false;
    this.textNode.active = false;
    this.bg.scaleY = 0;
    const opened = call(() => {
      this.textNode.active = true;
      this.button.interactable = true;
      this.onClick();
    });
    runAction(this.bg, sequence(scaleTo(0.3, 1), opened));
  }

  onClick(): void {
    const name = functiontipmanager.getFunctionName();
    if (name === -1) this.hide();
    else {
      // A hasty second tap must not press it away unread.
      changedByTap();
      const row = tab.Data.OpenFunctionLimitTableByFunctionName.getValue(name);
      this.lbName.text = row?.Name ?? "";
    }
  }

  /** Also when its scene ends. */
  override onDestroy(): void {
    functiontipmanager.hasShowPop = false;
  }
}
