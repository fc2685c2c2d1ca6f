import { Component, moveBy, type Prefab, runAction } from "@/engine";
import type { BlackTipsItem } from "./BlackTipsItem";

const MOST = 6;
const GAP = 20;

/** A column of short notices; each new one pushes the older ones up. */
export class BlackTips extends Component {
  prefabItem!: Prefab<BlackTipsItem>;

  AddTips(text: string): void {
    const toasts = this.node.children.filter((toast) => toast.valid);
    if (toasts.length >= MOST) toasts.shift()?.destroy();
    for (const toast of toasts) runAction(toast, moveBy(0.2, { y: toast.height + GAP }));
    const item = this.prefabItem.instantiate();
    item.SetString(text);
    this.node.addChild(item.node);
  }
}
