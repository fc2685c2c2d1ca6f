/*
 * Opens and closes the menu of one nest and carries out its entries. Menus know of each other only
 * through a local message with a slot id: the one that opens sends it, and those with another id
 * close. Owner and visitor get different buttons. An entry closes the menu and asks the manager,
 * or opens a popup, for this slot.
 */
import { Component, changedByTap, type Node } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { openPopup, ShowTips } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { farmManager } from "../FarmManager";

/** What can be done with a nest's egg. */
export class FarmSlotMenu extends Component {
  forOwner!: readonly Node[];
  forVisitor!: readonly Node[];

  /**
   * Set by FarmSlotNode.setSlotID(); messages and requests go by it.
   */
  slotID = 0;

  override onLoad(): void {
    const { LocalMsg_Farm_BG_Button, LocalMsg_Farm_Hide_Function } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(
      LocalMsg_Farm_BG_Button,
      (slotId) => {
        // When slot 5 opens, the menu of 3 closes and that of 5 stays. Unlike close(), this
        // doesn't send LocalMsg_Farm_BG_Button_Hide.
        if (slotId !== this.slotID) this.node.active = false;
      },
      this,
    );
    Net.listenLoaclMessage(
      LocalMsg_Farm_Hide_Function,
      () => {
        this.node.active = false;
      },
      this,
    );
  }

  /** It lies over the nests around its own. */
  override onEnable(): void {
    if (this.node.parent) this.node.parent.zIndex = 1;
  }

  override onDisable(): void {
    if (this.node.parent) this.node.parent.zIndex = 0;
  }

  toggle(): void {
    // The second tap of a double tap doesn't undo the first.
    changedByTap();
    if (this.node.active) {
      this.close();
      return;
    }
    const isOwn = farmManager.isSelfFarm();
    // Chosen at each opening, since the farm that is shown can change.
    for (const node of this.forOwner) node.active = isOwn;
    for (const node of this.forVisitor) node.active = !isOwn;
    this.node.active = true;
    // This menu hears it too, but its own id leaves it open.
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_BG_Button, this.slotID);
  }

  /** Says so only if it was open: another nest's menu may be. */
  close(): void {
    if (!this.node.active) return;
    this.node.active = false;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_BG_Button_Hide);
  }

  onFlip(): void {
    const slot = farmManager.getFarmSlot(farmManager.getCurFarmer(), this.slotID);
    if (slot?.info?.canSpeedUp) farmManager.req_Msg_FarmProductSpeedUpReq(this.slotID);
    else ShowTips("FarmProductSpeedUpRsp_already");
    this.close();
  }

  async onClear(): Promise<void> {
    this.close();
    const { FarmRemoveCost: cost } = tab.Data.GetKeyValue_ConfigTable();
    const question = await openPopup("prefab/HeroIllustrateGiftNode_itemSign_BuQian");
    // The balance is compared when this runs, not when the question opens. With a cost of 50, 50
    // diamonds are enough and 49 give the tip.
    const clear = () => {
      if (cost > Role.Instance.Diamond) ShowTips("DiamondNotEnough");
      else farmManager.req_Msg_FarmClearReq(this.slotID);
    };
    question?.setInfo(cost, clear, "铲除精灵蛋？");
  }

  async onSpeedUp(): Promise<void> {
    this.close();
    const popup = await openPopup("prefab/FarmOwnerSpeedUpViewNode");
    popup?.setView(this.slotID);
  }

  async onDetail(): Promise<void> {
    this.close();
    const popup = await openPopup("prefab/FarmProduceDetailNode");
    popup?.setView(this.slotID);
  }
}
