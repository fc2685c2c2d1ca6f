import { Role } from "@/Logic/Common/account/Role";
import { GuideStep, THIRD_FIGHT_LESSON } from "@/Logic/Guide/GuideConfig.rules";
import { GuideController } from "@/Logic/Guide/GuideController";
import { FightPtl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import type { FightScene } from "../FightScene";

/** What the tutorial's scripts do with a fight from outside. */
export const tutorial = {
  /** Only the scripted first fight says yes. */
  isPvPRookie(this: FightScene): boolean {
    return false;
  },

  /** The developers' way to win. */
  onGmWin(this: FightScene): void {
    Net.request(FightPtl.FightGmWin);
    // The lesson in it is skipped with it.
    const lesson = GuideController.Instance?.runningGuideData?.GuidID;
    if (lesson === GuideStep.Fight_3) Role.Instance.FinishGuide(THIRD_FIGHT_LESSON);
  },

  /** A newcomer has enough to look at. */
  hideTop(this: FightScene): void {
    this.topInfo.active = false;
    if (this.topMask) this.topMask.active = true;
  },

  hideSurrender(this: FightScene): void {
    this.setSurrenderVisible(false);
  },

  /** Enemies that are held stay so until they are let go. */
  setResumeGame(this: FightScene): void {
    this.enemyPaused = false;
  },

  /** Allows one merge alone. */
  setCanCompoundTowerArea(this: FightScene, source: number, target: number): void {
    this.closeDesignatedSpotCompound = false;
    this._srcCompoundGridIdx = source;
    this._dstCompoundGridIdx = target;
  },
};
