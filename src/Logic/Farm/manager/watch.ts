import { every } from "@/engine";
import { checkRechargeInterfaceIsOpen } from "@/Logic/Common/CommonInterface";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils/time";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { FarmManager } from "../FarmManager";

const { Producing } = proto.FarmProductInfo.FarmProductState;

/** Seconds between two looks at the clock. */
const PAUSE = 5;

/** The last half hour of the lucky cat's time. */
const SOON = 1800;

const setRed = (type: RedDotType, visible: boolean): void =>
  ReddotManager.getInstance().UpdateRedDot(type, visible);

/** Keeps the lobby's red dots right while no farm is open. */
export const watch = {
  /** Whether there is something to harvest. Otherwise it looks again once the next egg hatches. */
  checkSelfFarmRed(this: FarmManager): void {
    const slots = this.getFarmBaseInfo(this.getSelfID())?.farmSlotList ?? [];
    const products = slots.flatMap(({ info }) => info ?? []);
    const hatched = products.findIndex(({ state }) => state !== Producing);
    setRed(RedDotType.Farm_Red, hatched >= 0);
    this.stopWaitingForEgg();
    // The dot is on already for those behind a hatched one.
    const waiting = hatched < 0 ? products : products.slice(0, hatched);
    if (waiting.length === 0) return;
    this.time1 = Math.min(...waiting.map(({ finishTime }) => finishTime));
    this.stopWaitingForEgg = every(PAUSE, () => this.cdFun());
  },

  cdFun(this: FarmManager): void {
    if (getServerUtcTime() < this.time1) return;
    this.stopWaitingForEgg();
    this.req_Msg_GetFarmInfoReq(this.getSelfID());
  },

  // --- The lucky cat ---

  /** `getSprite`: it has just handed over `amount` sprites. */
  setFarmRestoreInfo(
    this: FarmManager,
    info: proto.Msg_GetFarmStoreInfoRsp,
    getSprite = false,
    amount = 0,
  ): void {
    this.FarmRestoreInfo = info;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Msg_GetFarmStoreInfoRsp, { getSprite, amount });
    const left = info.activeTime - getServerUtcTime();
    const isActive = left >= 0;
    this.storeCDEnd();
    if (isActive && left < SOON) this.storeCDBegin();
    const isReady = isActive && info.amount > 0;
    const isCalling = isReady || this.isStoreRedOnce(isActive, info.amount);
    // Where nothing may be sold, the farm has no cat.
    setRed(RedDotType.FarmStoreRed, isCalling && checkRechargeInterfaceIsOpen());
  },

  storeCDBegin(this: FarmManager): void {
    this._qv_store_endTime = this.FarmRestoreInfo?.activeTime ?? 0;
    this.stopWaitingForStore = every(PAUSE, () => this.storeCDFun());
  },

  storeCDFun(this: FarmManager): void {
    if (getServerUtcTime() <= this._qv_store_endTime) return;
    this.storeCDEnd();
    this.req_Msg_GetFarmStoreInfoReq();
  },

  storeCDEnd(this: FarmManager): void {
    this.stopWaitingForStore();
  },

  /** It is full, but doesn't give anything out any more. */
  isStoreRedOnce(this: FarmManager, active: boolean, amount: number): boolean {
    if (active || this.hasCheckStoreRed) return false;
    this.hasCheckStoreRed = amount >= tab.Data.GetKeyValue_ConfigTable().FarmStoreLimitAmount;
    return this.hasCheckStoreRed;
  },

  // --- Other dots ---

  /** Something is free. */
  CheckFarmBlackMarketRed(this: FarmManager): void {
    const isFree = this.goodsList.some(
      ({ purchaseType, costDiamond, buyTimes, maxBuyTimes }) =>
        purchaseType === 0 && costDiamond === 0 && buyTimes < maxBuyTimes,
    );
    setRed(RedDotType.FarmBlackMarketRed, isFree);
  },

  checkFarmLvGiftRed(this: FarmManager): void {
    const level = this.getFarmLevel(this.getSelfID());
    const isWaiting = ({ id, status }: proto.FarmRewardStatusCell): boolean => {
      const gift = tab.Data.FarmRewardByID.getValue(id);
      const isEarned = gift !== undefined && gift.Lv <= level;
      return isEarned && status !== proto.ActivityRewardStatus.AReceived;
    };
    setRed(RedDotType.FarmLvGiftRed, this.farmlvgiftInfo?.list.some(isWaiting) ?? false);
  },

  /** The list of friends itself tells where there is something. */
  checkFriendRed(this: FarmManager): void {
    setRed(RedDotType.Farm_Pick_Other, false);
  },

  /** The lobby has ended; the next news starts both again. */
  clearSetintval(this: FarmManager): void {
    this.storeCDEnd();
    this.stopWaitingForEgg();
  },
};
