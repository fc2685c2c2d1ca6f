import { Component, type Node, type Prefab } from "@/engine";
import { heroIllustrateManager } from "@/Logic/HeroIllustrate/HeroIllustrateManager";
import type { HeroillShopNode } from "@/Logic/HeroIllustrate/HeroillShopNode";

/** The lobby's shop. So far it sells nothing but the hero gifts. */
export class ShopLayer extends Component {
  heroGifts!: Node;
  heroGiftsPrefab!: Prefab<HeroillShopNode>;

  override onLoad(): void {
    heroIllustrateManager.addShopNode(this.heroGifts, this.heroGiftsPrefab);
  }
}
