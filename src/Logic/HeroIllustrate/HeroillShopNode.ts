import { Component, type Node, type Prefab } from "@/engine";
import { getHeroillOpenActivityID } from "./HeroIllustrateUtil";
import type { HeroillShopItem } from "./HeroillShopItem";

/** The hero gifts in the shop. */
export class HeroillShopNode extends Component {
  content!: Node;
  itemPrefab!: Prefab<HeroillShopItem>;

  override onLoad(): void {
    this.content.destroyAllChildren();
  }

  override start(): void {
    for (const type of getHeroillOpenActivityID()) {
      const offer = this.itemPrefab.instantiate();
      this.content.addChild(offer.node);
      offer.setInfo(type);
    }
  }
}
