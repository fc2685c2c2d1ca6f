import { storage } from "@/engine";
import { getTimeText } from "@/Logic/Utils/GameUtils/time";
import { ShowTips } from "@/Logic/Utils/GameUtils/tips";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { FarmManager } from "../FarmManager";

const { Locked, Unlock } = proto.FarmSlot.FarmSlotState;
const { Producing } = proto.FarmProductInfo.FarmProductState;

interface Nest {
  readonly slotID: number;
  readonly info: proto.FarmProductInfo;
}

/** The nests of the farms, and what can be done with their eggs. */
export const nests = {
  getFarmSlot(this: FarmManager, roleId: string, slotId: number): proto.FarmSlot | undefined {
    const slots = this.getFarmBaseInfo(roleId)?.farmSlotList;
    const slot = slots?.find(({ slotID }) => slotID === slotId);
    if (slot) this.setStatus(roleId, slotId, slot);
    return slot;
  },

  /** The farm's level opens its nests. */
  setStatus(this: FarmManager, roleId: string, slotId: number, slot: proto.FarmSlot): void {
    const row = tab.Data.FarmSlotTableByID.getValue(slotId);
    slot.state = row && this.getFarmLevel(roleId) >= row.UnlockRankScore ? Unlock : Locked;
  },

  /** Puts a new record in place: a nest on the screen still has the old one to compare it with. */
  setFarmSlots(
    this: FarmManager,
    roleId: string,
    slotId: number,
    info: proto.FarmProductInfo | null,
  ): void {
    const slots = this.getFarmBaseInfo(roleId)?.farmSlotList ?? [];
    const place = slots.findIndex(({ slotID }) => slotID === slotId);
    const old = slots[place];
    if (old) slots[place] = new proto.FarmSlot({ slotID: slotId, state: old.state, info });
  },

  /** The nests of the shown farm that hold something. */
  getFullNests(this: FarmManager): Nest[] {
    const { curFarmerID } = this;
    const slots = this.getFarmBaseInfo(curFarmerID)?.farmSlotList ?? [];
    return slots.flatMap(({ slotID }) => {
      const slot = this.getFarmSlot(curFarmerID, slotID);
      return slot?.info && slot.state === Unlock ? { slotID, info: slot.info } : [];
    });
  },

  // --- The owner's ---

  /** The product that was laid last. */
  getLastSelect(this: FarmManager): number {
    return Math.max(1, Number.parseInt(storage.get(choiceKey(this)) ?? "", 10) || 0);
  },

  setLastSelect(this: FarmManager, productId: number): void {
    storage.set(choiceKey(this), String(productId));
  },

  req_Msg_FarmProduceReq(this: FarmManager, slotID: number, productID: number): void {
    Net.request(Ptl.FarmProduceReq, { slotID, productID });
  },

  req_Msg_FarmClearReq(this: FarmManager, slotID: number): void {
    Net.requestOnce(Ptl.FarmClearReq, { slotID });
  },

  /** `amount`: the diamonds that were shown. */
  req_Msg_FarmOwnerSpeedUpReq(this: FarmManager, slotID: number, amount: number): void {
    if (!isSettled(this, slotID)) Net.requestOnce(Ptl.FarmOwnerSpeedUpReq, { slotID, amount });
  },

  req_Msg_FarmOwnerAccelerateItemReq(
    this: FarmManager,
    slotID: number,
    itemID: number,
    amount: number,
  ): void {
    if (isSettled(this, slotID)) return;
    Net.requestOnce(Ptl.FarmOwnerAccelerateItemReq, { slotID, itemID, amount });
  },

  // --- A visitor's ---

  /** Flips an egg. */
  req_Msg_FarmProductSpeedUpReq(this: FarmManager, slotID: number, count = 1): void {
    const info = this.getFarmSlot(this.curFarmerID, slotID)?.info;
    if (!info || this.settled.has(info)) return;
    this.settled.add(info);
    Net.request(Ptl.FarmProductSpeedUpReq, { roleID: this.curFarmerID, slotID, count });
  },

  autoSpeedAllSlots(this: FarmManager): void {
    if (this.isSelfFarm()) {
      ShowTips("Farm_AutoSpeedAll_Self");
      return;
    }
    const eggs = this.getFullNests().filter(({ info }) => canFlip(info));
    if (eggs.length === 0) ShowTips("Farm_AutoSpeedAll_None");
    for (const { slotID } of eggs) this.req_Msg_FarmProductSpeedUpReq(slotID, eggs.length);
  },

  // --- Everybody's ---

  /** All sprites in the nests for their owner, all those outside for others. */
  req_Msg_FarmAutoPickUpReq(this: FarmManager): void {
    const isOwn = this.isSelfFarm();
    const full = this.getFullNests().filter(({ info }) => {
      const sprites = isOwn ? info.innerProductCount : info.outProductCount;
      return info.state !== Producing && sprites > 0;
    });
    if (full.length === 0) ShowTips("FarmAutoPickUpReq_NoSprite");
    else if (full.some(({ info }) => !this.settled.has(info)))
      Net.requestOnce(Ptl.FarmAutoPickUpReq, { roleID: this.curFarmerID });
  },

  /** How sprites are collected. */
  showPickTip(this: FarmManager): void {
    ShowTips(this.isSelfFarm() ? "Farm_Pick_Tip0" : "Farm_Pick_Tip1");
  },

  setTimeTXTString(this: FarmManager, seconds: number): string {
    return seconds < 0 ? "" : getTimeText(seconds);
  },
};

const choiceKey = (farms: FarmManager): string => `FarmProduce_${farms.getSelfID()}`;

/** Whether the player has just paid for it, and the server hasn't told yet how it stands now. */
function isSettled(farms: FarmManager, slotId: number): boolean {
  const info = farms.getFarmSlot(farms.getSelfID(), slotId)?.info;
  return info ? farms.settled.has(info) : false;
}

function canFlip({ state, canSpeedUp, speedUpTimes, productID }: proto.FarmProductInfo): boolean {
  const limit = tab.Data.FarmProductTableByID.getValue(productID)?.SpeedUpTopLimit ?? 0;
  return state === Producing && canSpeedUp && speedUpTimes < limit;
}
