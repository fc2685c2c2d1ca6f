/*
 * Keeps the player's gift offer and the sum spent, and passes changes on by local messages.
 * setInfo takes the server's news, buyPack starts a payment for the current gift, and onBought
 * moves on to the next gift once the server confirms.
 */
import { forEachAccount } from "@/Logic/Common/account/account";
import { checkRechargeInterfaceIsOpen } from "@/Logic/Common/CommonInterface";
import { openInTurn } from "@/Logic/Main/openInTurn";
import { popRewardLayer_Ex, ShowTips } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { spending } from "./spending";

/** What the player has spent, and the gift for those who have spent much. */
class ShenHaoManager {
  /** Whether there was a gift when the server last told. */
  isOpen = true;
  leftBuyTimes = 0;
  /** 0 for none. */
  giftId = 0;

  req_Msg_ShenHaoGiftInfoReq(): void {
    if (checkRechargeInterfaceIsOpen()) Net.request(Ptl.ShenHaoGiftInfoReq);
  }

  setInfo(info: proto.Msg_ShenHaoGiftInfoRsp): void {
    // Read before isOpen changes: the popup is queued when a gift appears after none. As isOpen
    // starts true, the first news doesn't open it.
    const wasOpen = this.isOpen;
    this.giftId = info.giftId;
    this.leftBuyTimes = info.leftBuyTimes;
    this.isOpen = info.giftId > 0;
    // Stands before the return, so the sum is updated even when there is no gift.
    this.setTotalRecharge(info.totalRecharge);
    if (!this.isOpen) return;
    if (!wasOpen) openInTurn("prefab/shenhaoTipPop", { isDue: () => this.isOpen });
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Show_ShenHaoGift);
  }

  getTotalRecharge(): number {
    return spending().yuan;
  }

  setTotalRecharge(amount: number): void {
    spending().yuan = amount;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Refresh_TotalRecharge);
    Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_CheckNewFunction);
  }

  getRechargeData(): tab.ShenHaoGiftTable | null {
    return tab.Data.ShenHaoGiftTableByID.getValue(this.giftId) ?? null;
  }

  buyPack(): void {
    const gift = this.getRechargeData();
    if (gift) SdkManager.Instance.sendPayStartMsg(gift.RechargeID, false);
  }

  onBought(answer: proto.Msg_BuyShenHaoGiftRsp): void {
    const { result, reward, leftBuyTimes, nextGiftId } = answer;
    if (result !== proto.Msg_BuyShenHaoGiftRsp.ErrorCode.Succeed) {
      ShowTips("Msg_BuyShenHaoGiftRsp_error");
      return;
    }
    this.leftBuyTimes = leftBuyTimes;
    this.giftId = nextGiftId;
    popRewardLayer_Ex(reward, undefined, true);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Refresh_ShenHaoView);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Recharge_Success);
  }
}

/**
 * Importers see the new object after it is replaced, as an exported let is a live binding; a copy
 * kept elsewhere would still be the old one.
 */
export let shenhaoMrg: ShenHaoManager;
forEachAccount(() => (shenhaoMrg = new ShenHaoManager()));
