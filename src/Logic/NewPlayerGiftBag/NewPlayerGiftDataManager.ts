import { storage } from "@/engine";
import { forEachAccount } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { getTime } from "@/Logic/Main/dayMarks";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

type LoginRewards = proto.Msg_GetFirstRechargeLoginRewardInfoRsp;

/** Which of the first offers still run, and whether there is something to claim or to see. */
class NewPlayerGiftDataManager {
  recharge: LoginRewards | null = null;
  heroes: proto.Msg_FirstRechargeBuyCardInfoRsp | null = null;
  /** All boxes that follow them are bought. */
  newplayerStageEnd = false;
  /** The player has bought one of the two, so that the boxes are for sale. */
  hasBuyGift = false;
  stageGiftInfo: proto.Msg_RookieBoxStagePackInfoRsp | null = null;

  /** Each day's reward of the first recharge is claimed, and the heroes beside it are bought. */
  get chargeEnd(): boolean {
    const { isBuy = false, rewardsInfo = [] } = this.recharge ?? {};
    return isBuy && rewardsInfo.every(({ received }) => received) && this.heroes?.bBuyed === true;
  }

  getGiftInfo(): void {
    Net.request(Ptl.GetFirstRechargeLoginRewardInfoReq);
    Net.request(Ptl.FirstRechargeBuyCardInfoReq);
  }

  getNewPlayerStage(): void {
    Net.request(Ptl.RookieBoxStagePackInfoReq);
  }

  setChargeRed(recharge: LoginRewards): void {
    this.recharge = recharge;
    const { isBuy, rewardsInfo } = recharge;
    this.hasBuyGift ||= isBuy;
    this.setNewPlayerStage_Red();
    const canClaim = rewardsInfo.some(({ canReceive, received }) => canReceive && !received);
    ReddotManager.getInstance().UpdateRedDot(RedDotType.Charge_Red, canClaim);
  }

  onSetFirstCardInfo(heroes: proto.Msg_FirstRechargeBuyCardInfoRsp): void {
    this.heroes = heroes;
    this.hasBuyGift ||= heroes.bBuyed;
    this.setNewPlayerStage_Red();
  }

  setNewPlayerStage_Red(): void {
    if (!this.stageGiftInfo) return;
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
    return getTime();
  }

  newPlayerKey(): string {
    return `${Role.Instance.ID}_NewPlayerGiftNode`;
  }
}

export let newplayerGift: NewPlayerGiftDataManager;
forEachAccount(() => (newplayerGift = new NewPlayerGiftDataManager()));
