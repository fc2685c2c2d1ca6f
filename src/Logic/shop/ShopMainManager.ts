/*
 * Keeps the shop's state that has to last while its screen comes and goes, in one instance per
 * account. Summon gifts live in `summonGifts`. The screen lends its cells through `setNode` and
 * takes them back with `deleteNode`, and `setView` matches open gifts to cells. The rest decides
 * whether the pack at a special price is offered and remembers on the device that it was seen.
 */
import { storage } from "@/engine";
import { forEachAccount } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { checkFunctionIsOpen, checkRechargeInterfaceIsOpen } from "@/Logic/Common/CommonInterface";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils/time";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { NewSummonGiftNodeItem } from "./offers/NewSummonGiftNodeItem";
import { Pets } from "./pet/Pets";

export { CheckPetInfoFromView, PetDetailViewNode_Step } from "./pet/Pets";

/** What outlives the shop's screen: its summon gifts, the pack at a special price, and the pets. */
class ShopMainManager extends Pets {
  /** The activities that run are known. */
  checkData = false;
  /** The places for summon gifts on the shop's screen, while there is one. */
  items: readonly NewSummonGiftNodeItem[] = [];
  /**
   * Also holds gifts that are bought or have run out; `getOpen` sorts those out when they are
   * needed.
   */
  summonGifts: proto.SummonGift[] = [];

  constructor() {
    super();
    // Registered by the manager and not by the screen, so a gift is also removed while the shop is
    // closed. `setView` then has no cells to go through.
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_ShopSummonGift_Remove,
      (uuid) => {
        this.removeID(uuid);
        this.setView();
      },
      this,
    );
  }

  // --- Summon gifts, each for some time ---

  req_Msg_SummonGiftInfoReq(): void {
    Net.request(Ptl.GetSummonGiftInfoReq);
  }

  setNode(items: readonly NewSummonGiftNodeItem[]): void {
    this.items = items;
    for (const { node } of items) node.active = false;
  }

  deleteNode(): void {
    this.items = [];
  }

  getOpen(): proto.SummonGift[] {
    const now = getServerUtcTime();
    // A gift is open while it has no time of purchase and its end lies ahead. With an end of 1000
    // it is open at 999 and gone at 1000.
    return this.summonGifts.filter((gift) => gift.buyTimeStamp === 0 && now < gift.endTimeStamp);
  }

  /**
   * Open gifts move up to the left. With two gifts and three cells the third cell is hidden; gifts
   * beyond the number of cells aren't shown.
   */
  setView(): void {
    const gifts = this.getOpen();
    for (const [i, item] of this.items.entries()) {
      const gift = gifts[i];
      item.node.active = gift !== undefined;
      if (gift) item.setView(gift);
    }
  }

  removeID(uuid: string): void {
    const index = this.summonGifts.findIndex((gift) => gift.uuid === uuid);
    // The check matters: `splice(-1, 1)` would remove the last gift when the id is unknown.
    if (index >= 0) this.summonGifts.splice(index, 1);
  }

  /**
   * Replaces a known gift and ignores an unknown one. It doesn't redraw, so `setView` has to
   * follow for the change to be seen.
   */
  updateInfo(gift: proto.SummonGift): void {
    const index = this.summonGifts.findIndex(({ uuid }) => uuid === gift.uuid);
    if (index >= 0) this.summonGifts[index] = gift;
  }

  // --- The pack at a special price ---

  req25Info(): void {
    if (this.checkShow25Gold()) Net.request(Ptl.SpecialRateActivityInfoReq);
  }

  checkShow25Gold(): boolean {
    const { OpenFunctionName_SpecialRate25Activity } = tab.OpenFunctionName;
    return (
      checkRechargeInterfaceIsOpen() && checkFunctionIsOpen(OpenFunctionName_SpecialRate25Activity)
    );
  }

  getSpecial25Key(): string {
    // The player's id is part of the key, so accounts on one device don't share the mark.
    return `${Role.Instance.ID}_ShopManager_getSpecial25Key`;
  }

  /** The player has looked at it. */
  getHasShow25(): boolean {
    return storage.get(this.getSpecial25Key()) === "show";
  }

  setShow25(): void {
    storage.set(this.getSpecial25Key(), "show");
    // Sent after the mark is stored, so a listener that asks `getHasShow25` gets the new answer.
    Net.pushLoaclMessage(LOCAL_MESSAGE.Localmsg_SpecialRateActivity_ButtonRed);
  }
}

/**
 * Replaced for each account. Importers see the current instance through the binding, but a copy
 * kept in a variable would stay with the old one.
 */
export let shopMainManager: ShopMainManager;
forEachAccount(() => (shopMainManager = new ShopMainManager()));
