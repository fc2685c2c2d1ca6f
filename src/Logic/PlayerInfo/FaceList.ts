import { Component, type Node, type Prefab, spread } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { type FaceKind, inOrder, isOwned } from "./faces";

/** All heads, or all frames, of which the player picks one that is owned. */
export class FaceList extends Component {
  content!: Node;
  commonItempre!: Prefab<SimpleItem>;

  /** Null until the player has picked one here. */
  picked: SimpleItem | null = null;

  /** `look` hears of each tap, also on what isn't owned. */
  fill(kind: FaceKind, look: (id: number) => void): void {
    if (this.content.children.length > 0) return;
    spread(this, inOrder(kind.ids()), (id) => {
      const item = this.commonItempre.instantiate();
      this.content.addChild(item.node);
      kind.show(item, id);
      item.setExGrowFund();
      item.setGray(!isOwned(id));
      item.setClickCallback(() => {
        look(id);
        if (isOwned(id)) this.pick(item);
        else kind.tellMissing();
      });
    });
  }

  private pick(item: SimpleItem): void {
    this.picked?.setCanSelect(false);
    this.picked = item;
    item.setCanSelect(true);
  }
}
