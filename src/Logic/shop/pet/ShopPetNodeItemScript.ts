/*
 * Shows one pet with either its price or a bought mark, and leads to its details and payment.
 * setInfo has to come first, since without a pet both showDetail and onBtnBuy do nothing.
 * Ownership is not stored here: it is read from the player's items whenever the refresh message or
 * an item update arrives.
 */
import { Component, type Label } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { getFormatPrice, openPopup } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { CheckPetInfoFromView } from "../ShopMainManager";
import { showPetIcon } from "./petIcon";

/** A pet in the shop. */
export class ShopPetNodeItemScript extends Component {
  icon!: SimpleItem;
  lbprice!: Label;
  lbhasbuy!: Label;

  private qv_data: tab.PetTable | null = null;

  override onLoad(): void {
    const { LocalMsg_ShopPetNode_RefreshItem, LocalMsg_UpdateItemData } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_ShopPetNode_RefreshItem, this.setBought, this);
    Net.listenLoaclMessage(LocalMsg_UpdateItemData, this.setBought, this);
  }

  setInfo(pet: tab.PetTable): void {
    this.qv_data = pet;
    showPetIcon(this.icon, pet);
    const price = tab.Data.RechargeTableByID.getValue(pet.RechargeID)?.Price ?? 0;
    this.lbprice.text = `¥ ${getFormatPrice(price)}`;
  }

  private get isOwned(): boolean {
    return Role.Instance.RoleItemAtrr.getItemByStaticID(this.qv_data?.ID ?? 0) !== undefined;
  }

  /**
   * Both labels lie on the same tag, so exactly one of them may be visible.
   */
  private setBought(): void {
    this.lbhasbuy.node.active = this.isOwned;
    this.lbprice.node.active = !this.isOwned;
  }

  async showDetail(): Promise<void> {
    const { qv_data: pet } = this;
    if (!pet) return;
    const detail = await openPopup("prefab/PetDetailViewNode");
    // The popup gets the purchase as a callback, so buying from there passes through the same
    // ownership check.
    detail?.setView(pet, CheckPetInfoFromView.shop, () => this.onBtnBuy());
  }

  onBtnBuy(): void {
    // Asked again at the click, as the pet may have become owned since the popup opened.
    if (this.qv_data && !this.isOwned) SdkManager.Instance.sendPayStartMsg(this.qv_data.RechargeID);
  }
}
