/*
 * Shows the fixed contents of one box, with one item made from the prefab for each reward, and
 * runs an optional callback when the player confirms. `setView` has to come first, then
 * `setOkFunc`.
 */
import type { Label, Node, Prefab, Skeleton } from "@/engine";
import { getFixedContents } from "@/Logic/Common/items/boxContents";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { tab } from "@/Table/table_gen";

/** What is in a box that always holds the same. */
export class shopBoxTipsLayerNorandom extends PopLayer {
  boxspinenode!: Skeleton;
  boxname!: Label;
  awardNode!: Node;
  itemaward!: Prefab<SimpleItem>;

  private OKcallback: (() => void) | null = null;

  setView(boxId: number): void {
    // A callback left from another box must not run for this one; for the same reason `setOkFunc`
    // called before `setView` is lost.
    this.OKcallback = null;
    this.awardNode.destroyAllChildren();
    const box = tab.Data.BoxTableByBoxID.getValue(boxId);
    if (!box) return;
    this.boxspinenode.play(box.BoxSpineActionName);
    this.boxname.text = box.BoxName;
    for (const reward of getFixedContents(box)) {
      const item = this.itemaward.instantiate();
      item.setView(reward, true);
      this.awardNode.addChild(item.node);
    }
  }

  setOkFunc(callback: () => void): void {
    this.OKcallback = callback;
  }

  onOk(): void {
    // A second press while the popup is closing would run the callback again.
    if (this.isClosing) return;
    this.OKcallback?.();
    this.hide();
  }
}
