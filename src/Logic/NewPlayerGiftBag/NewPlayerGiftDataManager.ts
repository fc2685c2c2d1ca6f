import { storage } from "@/engine";
import { forEachAccount } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { serverDate } from "@/Logic/Utils/GameUtils/time";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

type LoginRewards = proto.Msg_GetFirstRechargeLoginRewardInfoRsp;

/** Which of the first offers still run, and whether there is something to claim or to see. */
class NewPlayerGiftDataManager {
  /** All of the first recharge is bought and claimed. */
  chargeEnd = false;
  /** So are the boxes that follow it. */
  newplayerStageEnd = false;
  hasBuyGift = false;
  stageGiftInfo: proto.Msg_RookieBoxStagePackInfoRsp | null = null;

  /** Both answers have come since the last request. */
  private rechargeBack = false;
  private rechargeCardBack = false;

  getGiftInfo(): void {
    this.hasBuyGift = false;
    this.rechargeBack = false;
    this.rechargeCardBack = false;
    Net.request(Ptl.GetFirstRechargeLoginRewardInfoReq);
    Net.request(Ptl.FirstRechargeBuyCardInfoReq);
  }

  getNewPlayerStage(): void {
    Net.request(Ptl.RookieBoxStagePackInfoReq);
  }

  setChargeRed(info: LoginRewards): void {
    const canClaim = this.canBuyCharge(info);
    this.hasBuyGift ||= info.isBuy;
    this.rechargeBack = true;
    this.setNewPlayerStage_Red();
    ReddotManager.getInstance().UpdateRedDot(RedDotType.Charge_Red, canClaim);
  }

  canBuyCharge({ isBuy, rewardsInfo }: LoginRewards): boolean {
    if (isBuy) this.chargeEnd = rewardsInfo.every(({ received }) => received);
    return rewardsInfo.some(({ canReceive, received }) => canReceive && !received);
  }

  onSetFirstCardInfo({ bBuyed }: proto.Msg_FirstRechargeBuyCardInfoRsp): void {
    this.chargeEnd &&= bBuyed;
    this.hasBuyGift ||= bBuyed;
    this.rechargeCardBack = true;
    this.setNewPlayerStage_Red();
  }

  setNewPlayerStage_Red(): void {
    if (!this.stageGiftInfo || !this.rechargeBack || !this.rechargeCardBack) return;
    this.newplayerStageEnd = this.stageGiftInfo.ending;
    const isNew = !this.newplayerStageEnd && !this.getHasShowNewPlayer() && this.hasBuyGift;
    ReddotManager.getInstance().UpdateRedDot(RedDotType.NewPlayerStageNode_Red, isNew);
  }

  buyNewPlayerStageNodePack(rechargeId: number): void {
    SdkManager.Instance.sendPayStartMsg(rechargeId);
  }

  // --- The player has looked at the boxes today ---

  getHasShowNewPlayer(): boolean {
    return storage.get(this.newPlayerKey()) === this.getToday();
  }

  setNewPlayerHasShow(): void {
    storage.set(this.newPlayerKey(), this.getToday());
    ReddotManager.getInstance().UpdateRedDot(RedDotType.NewPlayerStageNode_Red, false);
  }

  getToday(): string {
    const date = serverDate();
    return [date.getFullYear(), date.getMonth() + 1, date.getDate()].join("_");
  }

  newPlayerKey(): string {
    return `${Role.Instance.ID}_NewPlayerGiftNode`;
  }
}

export let newplayerGift: NewPlayerGiftDataManager;
forEachAccount(() => (newplayerGift = new NewPlayerGiftDataManager()));
