/*
 * Fills the shop's column of music, one row per goods id in the order given; each setList call
 * replaces the old rows rather than adding to them.
 */
import { Component, type Node, type Prefab } from "@/engine";
import type { ShopBattleMusicItem } from "./ShopBattleMusicItem";

/** The battle music that the shop sells. */
export class ShopBattleMusicNode extends Component {
  listNode!: Node;
  itemPrefab!: Prefab<ShopBattleMusicItem>;

  setList(goods: readonly number[]): void {
    this.listNode.destroyAllChildren();
    for (const id of goods) {
      const item = this.itemPrefab.instantiate();
      this.listNode.addChild(item.node);
      item.setInfo(id);
    }
  }
}
