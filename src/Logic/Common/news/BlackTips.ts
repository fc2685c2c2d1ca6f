import { Component, moveBy, type Prefab, runAction } from "@/engine";
import { BlackTipsItem } from "./BlackTipsItem";

const MOST = 6;
const GAP = 20;

/** A column of short notices, each text once; a new one pushes the older ones up. */
export class BlackTips extends Component {
  prefabItem!: Prefab<BlackTipsItem>;

  AddTips(text: string): void {
    const toasts = this.node.children.filter((toast) => toast.valid);
    // Impatient taps on the same thing tell the same again.
    const same = toasts.findIndex((toast) => toast.get(BlackTipsItem)?.lblTips.text === text);
    const leaving = same < 0 && toasts.length >= MOST ? 0 : same;
    toasts[leaving]?.destroy();
    // Those above it stay where they are.
    for (const toast of toasts.slice(leaving + 1))
      runAction(toast, moveBy(0.2, { y: toast.height + GAP }));
    const item = this.prefabItem.instantiate();
    item.SetString(text);
    this.node.addChild(item.node);
  }
}
