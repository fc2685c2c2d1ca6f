/*
 * Holds how much the player has paid, which step comes next and when the offer ends. setData takes
 * these from the server, updates the red dot and tells the button and the popup through a local
 * message; they then read the fields and ask getStep how things stand. Taking a reward is a
 * request for the current rewardId.
 */
import { forEachAccount } from "@/Logic/Common/account/account";
import { checkFunctionIsOpen, checkRechargeInterfaceIsOpen } from "@/Logic/Common/CommonInterface";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** How the player stands with the step that comes next. */
export enum CumulativeGiftStatus {
  toCharge = 0,
  canReceive = 1,
  /** All steps were taken. */
  end = 2,
}

/** Gives back some of what is paid for a time, step by step. */
class CumulativeGiftManager {
  /** In yuan. */
  payNum = 0;
  endTimeStamp = 0;
  /** The step that comes next. */
  rewardId = 0;

  req_Msg_PayRebateReq(): void {
    if (checkRechargeInterfaceIsOpen()) Net.request(Ptl.PayRebateReq);
  }

  req_Msg_GetPayRebateRewardReq(): void {
    Net.requestOnce(Ptl.GetPayRebateRewardReq, { rewardId: this.rewardId });
  }

  setData(info: proto.PayRebateInfo | null): void {
    // Without info the earlier values stay, and nobody is told of a change.
    if (!info) return;
    this.payNum = info.payNum;
    this.endTimeStamp = info.endTimeStamp;
    this.rewardId = info.rewardId;
    // Reads the three fields above, so it has to come after them.
    this.checkRed();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_CumulativeGift_Update);
  }

  get step(): tab.PayRebateRewardTable | undefined {
    // An id that isn't in the table gives undefined, on which both ActivityExist and getStep rest.
    return tab.Data.PayRebateRewardTableByID.getValue(this.rewardId);
  }

  ActivityExist(): boolean {
    return this.step !== undefined;
  }

  getStep(): CumulativeGiftStatus {
    const { step } = this;
    if (!step) return CumulativeGiftStatus.end;
    // The exact sum is enough: for a step at 60 yuan, 59 paid means toCharge and 60 means
    // canReceive.
    const isReached = this.payNum >= step.PayNum;
    return isReached ? CumulativeGiftStatus.canReceive : CumulativeGiftStatus.toCharge;
  }

  checkoutOpen(): boolean {
    const { OpenFunctionName_CumulativeGift } = tab.OpenFunctionName;
    const isForPlayer =
      checkRechargeInterfaceIsOpen() && checkFunctionIsOpen(OpenFunctionName_CumulativeGift);
    // endTimeStamp is 0 until data has come, so the offer counts as closed until then.
    return isForPlayer && getServerUtcTime() < this.endTimeStamp;
  }

  checkRed(): void {
    const isRed = this.checkoutOpen() && this.getStep() === CumulativeGiftStatus.canReceive;
    ReddotManager.getInstance().UpdateRedDot(RedDotType.CumulativeGift_Red, isRed);
  }
}

export let cumulativegiftMrg: CumulativeGiftManager;
// Each account gets a manager of its own, so use the exported variable afresh each time; a kept
// reference would still hold the former account's numbers.
forEachAccount(() => (cumulativegiftMrg = new CumulativeGiftManager()));
