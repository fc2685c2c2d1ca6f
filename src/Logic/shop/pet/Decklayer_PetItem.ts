import { Component, type Label, type Node } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import {
  CheckPetInfoFromView,
  PetDetailViewNode_Step,
  shopMainManager,
} from "@/Logic/shop/ShopMainManager";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import type { tab } from "@/Table/table_gen";
import { showPetIcon } from "./petIcon";

const { CTI_PetFood } = proto.ConstItemID;

/** A pet on the deck page. */
export class Decklayer_PetItem extends Component {
  icon!: SimpleItem;
  lbNode!: Node;
  lblevel!: Label;
  /** It fights, it is the player's, or it isn't. */
  zcpf_zasy!: Node;
  zcpf_yyy!: Node;
  zcyy_weiyongyou!: Node;
  itemRed!: Node;

  private qv_table: tab.PetTable | null = null;
  private qv_own = false;
  private qv_food = 0;

  override onLoad(): void {
    const { LocalMsg_Pet_SetPetRsp, LocalMsg_Reconnect, LocalMsg_UpdateItemData } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_Pet_SetPetRsp, this.setState, this);
    Net.listenLoaclMessage(LocalMsg_UpdateItemData, this.checkFood, this);
    // An answer may have got lost with the line.
    Net.listenLoaclMessage(LocalMsg_Reconnect, this.setState, this);
    Net.listenLoaclMessage(LocalMsg_Reconnect, this.setGrowth, this);
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.localMsg_PetEvent_PetUpgrade_Success,
      (uuid) => {
        const item = Role.Instance.RoleItemAtrr.getItemByUUID(uuid);
        if (item?.staticId === this.qv_table?.ID) this.setGrowth();
      },
      this,
    );
  }

  setInfo(pet: tab.PetTable, owned: boolean): void {
    this.qv_table = pet;
    this.qv_own = owned;
    showPetIcon(this.icon, pet);
    this.icon.setClickCallback(() => this.showDetail(pet));
    this.setState();
    this.lbNode.active = owned;
    if (owned) shopMainManager.setCache(pet.ID);
    this.qv_food = Role.Instance.RoleItemAtrr.getItemCount(CTI_PetFood);
    this.setGrowth();
  }

  private setState(): void {
    if (!this.qv_table) return;
    const { using } = PetDetailViewNode_Step;
    const fights = this.qv_own && shopMainManager.getPetStep(this.qv_table) === using;
    this.zcpf_zasy.active = fights;
    this.zcpf_yyy.active = this.qv_own && !fights;
    this.zcyy_weiyongyou.active = !this.qv_own;
  }

  private setGrowth(): void {
    if (!this.qv_table) return;
    this.lblevel.text = `等级${Role.Instance.RoleItemAtrr.getCardLevel(this.qv_table.ID)}`;
    this.itemRed.active = shopMainManager.getPetCanUpgrade(this.qv_table);
  }

  private checkFood(): void {
    const food = Role.Instance.RoleItemAtrr.getItemCount(CTI_PetFood);
    if (food === this.qv_food) return;
    this.qv_food = food;
    this.setGrowth();
  }

  private async showDetail(pet: tab.PetTable): Promise<void> {
    const detail = await openPopup("prefab/PetDetailViewNode");
    detail?.setView(pet, CheckPetInfoFromView.decklayer);
  }
}
