/*
 * Fills the shop's pet section with an entry for each pet on sale. The message for the selected
 * shop tab runs setView, which makes the entries if needed and then tells them to check again
 * whether their pet is owned.
 */
import { Component, type Node, type Prefab } from "@/engine";
import { checkRechargeInterfaceIsOpen } from "@/Logic/Common/CommonInterface";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { shopMainManager } from "../ShopMainManager";
import { ShopPetNodeItemScript } from "./ShopPetNodeItemScript";

/** The pets that the shop sells. */
export class ShopPetNode extends Component {
  itemNode!: Node;
  itemPrefab!: Prefab<ShopPetNodeItemScript>;

  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Shop_Select_Tog3, this.setView, this);
    this.node.active = checkRechargeInterfaceIsOpen();
  }

  setView(): void {
    const pets = shopMainManager.getPetListToBuy();
    // Only the counts are compared, so a later visit with as many pets keeps its entries.
    if (pets.length !== this.itemNode.getAllBelow(ShopPetNodeItemScript).length) {
      this.itemNode.destroyAllChildren();
      for (const pet of pets) {
        const item = this.itemPrefab.instantiate();
        this.itemNode.addChild(item.node);
        item.setInfo(pet);
      }
    }
    // Sent on each visit, because setInfo draws the icon and price but leaves the bought mark
    // alone.
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ShopPetNode_RefreshItem);
  }
}
