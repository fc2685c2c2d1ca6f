/*
 * Shows the player's pets and all others in two lists, along with the count of pet food. initView
 * fills both lists from one pool of cells and then reports the height of the first by message. A
 * change of items renews only the count here, so a newly won pet changes lists when initView runs
 * again.
 */
import { Component, type Label, LayoutBox, type Node, type Prefab } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { shopMainManager } from "@/Logic/shop/ShopMainManager";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import type { tab } from "@/Table/table_gen";
import { Decklayer_PetItem } from "./Decklayer_PetItem";

/** The deck page's tab of pets. */
export class Decklayer_Petlist extends Component {
  OwnNode!: Node;
  UnownNode!: Node;
  Owncontent!: Node;
  Unowncontent!: Node;
  itemPrefab!: Prefab<Decklayer_PetItem>;
  lbCnt!: Label;

  override onLoad(): void {
    const { LocalMsg_HideCriticalAtk_Tip, LocalMsg_UpdateItemData } = LOCAL_MESSAGE;
    // Listening in the capture phase catches the touch before the cells below get it.
    this.node.on(
      "capture:touch-start",
      () => Net.pushLoaclMessage(LocalMsg_HideCriticalAtk_Tip),
      this,
    );
    Net.listenLoaclMessage(LocalMsg_UpdateItemData, this.setCnt, this);
  }

  initView(): void {
    this.setCnt();
    const owned = shopMainManager.getOwnPets();
    const others = shopMainManager.getUnownPets();
    this.OwnNode.active = owned.length > 0;
    this.UnownNode.active = others.length > 0;
    // Cells are used again, whichever pet they showed.
    const cells = [this.Owncontent, this.Unowncontent].flatMap((content) =>
      content.getAllBelow(Decklayer_PetItem),
    );
    // All cells leave both lists before any is filled, so that a cell can change lists and the
    // children follow the order of the pets.
    for (const { node } of cells) node.detach();
    const show = (pet: tab.PetTable, isOwned: boolean) => {
      const cell = cells.shift() ?? this.itemPrefab.instantiate();
      (isOwned ? this.Owncontent : this.Unowncontent).addChild(cell.node);
      cell.setInfo(pet, isOwned);
    };
    for (const pet of owned) show(pet, true);
    for (const pet of others) show(pet, false);
    // The layout is refreshed before its height is read; otherwise the message could carry the
    // height of the former list.
    this.scheduleOnce(() => {
      this.Owncontent.get(LayoutBox)?.refresh();
      Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_PetList_Height, this.Owncontent.height);
    });
  }

  setCnt(): void {
    this.lbCnt.text = Role.Instance.RoleItemAtrr.getItemCount(proto.ConstItemID.CTI_PetFood);
  }
}
