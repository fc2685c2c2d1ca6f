import { every } from "@/engine";
import { forEachAccount } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface/gates";
import { RedDotType } from "@/Logic/Common/redDots/RedDotType";
import { ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils/time";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

export enum WorldBossStep {
  /** Nobody can summon one. That never happens. */
  step_lock = 0,
  /** There is no boss now: one can be summoned. */
  step_open = 1,
  step_challenge = 2,
  /** It has gone, and its boxes are left. */
  step_end = 3,
}

/** Seconds between two looks at what has become of it. */
const PAUSE = 3;

/** The boss that stands for everybody, and what the player has done with it. */
class WorldBossDataManager {
  worldBossInfo: proto.WorldBossInfo | null = null;
  roleInfo: proto.RoleWorldBossInfo | null = null;
  /** The player comes from a fight against it, and its view is about to open. */
  isComingBack = false;

  private cancelTimer = () => {};

  getCurStep(): WorldBossStep {
    const { challengeEndTimestamp = 0, rewardEndTimestamp = 0 } = this.worldBossInfo ?? {};
    const now = getServerUtcTime();
    if (now < challengeEndTimestamp) return WorldBossStep.step_challenge;
    return now < rewardEndTimestamp ? WorldBossStep.step_end : WorldBossStep.step_open;
  }

  /** In seconds, until the boss goes, or its boxes. */
  get timeLeft(): number {
    const { challengeEndTimestamp = 0, rewardEndTimestamp = 0 } = this.worldBossInfo ?? {};
    const isStanding = this.getCurStep() === WorldBossStep.step_challenge;
    const end = isStanding ? challengeEndTimestamp : rewardEndTimestamp;
    return Math.max(0, end - getServerUtcTime());
  }

  getTicketCount(itemId: number): number {
    return Role.Instance.RoleItemAtrr.getItemCount(itemId);
  }

  getFreeCount(): number {
    const { WorldBossFreeChallengeTimes } = tab.Data.GetKeyValue_ConfigTable();
    return Math.max(0, WorldBossFreeChallengeTimes - (this.roleInfo?.FightCount ?? 0));
  }

  checkFunctionIsOpen(): boolean {
    return checkFunctionIsOpen(tab.OpenFunctionName.OpenFunctionName_WorldBossOpen);
  }

  /** What is told unasked says nothing of the player's own part in a new one. */
  tellOf(boss: proto.WorldBossInfo | null): void {
    if (boss && boss.term !== this.worldBossInfo?.term) this.req_Msg_WorldBossInfoReq();
    this.updateBoss(boss);
  }

  updateBoss(boss: proto.WorldBossInfo | null): void {
    this.worldBossInfo = boss;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Refresh_WorldBoss_View);
    this.isExist();
  }

  /** The mark at its button goes with its boxes. */
  isExist(): void {
    const step = this.getCurStep();
    const exists = step !== WorldBossStep.step_open;
    ReddotManager.getInstance().UpdateRedDot(RedDotType.Has_World_Boss, exists);
    this.cancelTimer();
    if (exists) this.cancelTimer = every(PAUSE, () => this.lookAgain(step));
  }

  private lookAgain(step: WorldBossStep): void {
    // Somebody else may have logged in.
    if (this !== worldBossDataManager) this.cancelTimer();
    else if (step !== this.getCurStep()) this.isExist();
  }

  // --- Requests ---

  req_Msg_WorldBossInfoReq(): void {
    if (this.checkFunctionIsOpen()) Net.request(Ptl.WorldBossInfoReq);
  }

  req_Msg_WorldBossDamageRanklistReq(): void {
    const { term } = this.worldBossInfo ?? {};
    if (term !== undefined) Net.request(Ptl.WorldBossDamageRanklistReq, { term });
  }

  req_Msg_WorldBossSummonReq(): void {
    Net.requestOnce(Ptl.WorldBossSummonReq);
  }

  req_Msg_GetWorldBossBoxReq(boxType: proto.WorldBossBoxType): void {
    Net.requestOnce(Ptl.GetWorldBossBoxReq, { boxType });
  }

  req_Msg_WorldBossCompassLotteryReq(): void {
    Net.requestOnce(Ptl.WorldBossCompassLotteryReq);
  }
}

export let worldBossDataManager: WorldBossDataManager;
forEachAccount(() => {
  worldBossDataManager = new WorldBossDataManager();
  return worldBossDataManager;
});
