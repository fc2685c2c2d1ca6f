import { Component, type Prefab } from "@/engine";
import type { PeakMatchStoreNode } from "./PeakMatchStoreNode";

/** The shop's page for the tournament's store. */
export class ShopPeakMatchNode extends Component {
  viewPrefab!: Prefab<PeakMatchStoreNode>;

  private store: PeakMatchStoreNode | null = null;

  /** Each time that the page is chosen. */
  setView(): void {
    if (!this.store) {
      this.store = this.viewPrefab.instantiate();
      this.node.addChild(this.store.node);
    }
    this.store.setInfo();
  }
}
