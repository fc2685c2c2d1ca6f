/*
 * Shows the entry if its function is open on load, lets an effect glow during the opening hours
 * and opens the mode's pop-up. The effect's animation loops throughout, while a check every second
 * decides whether it can be seen. The pop-up opens through enterDTSFight, which also answers
 * LocalMsg_AutoShow_DTS.
 */
import { Component, type Skeleton } from "@/engine";
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface";
import type { RedDot } from "@/Logic/Common/redDots/RedDot";
import { RedDotType } from "@/Logic/Common/redDots/RedDotType";
import { pvpLauncherDTSRewardManager } from "@/Logic/LastStanding/pvpLauncherDTSRewardManager";
import { getTaoShaOpenTime, openPopup } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** Leads into the fight of many, of whom one is left. It shines during its hours. */
export class LastStandingEntry extends Component {
  DTSEffectNode!: Skeleton;
  DTSReddot!: RedDot;

  override onLoad(): void {
    this.node.active = checkFunctionIsOpen(tab.OpenFunctionName.OpenFunctionName_DaTaoSha);
    this.DTSEffectNode.play("idle1", true);
    this.schedule(this.shine, 1);
    // Run at once as well, so that the glow is right before the timer's first tick.
    this.shine();
    this.DTSReddot.watch(RedDotType.PvpDTS_Reward_Red);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_AutoShow_DTS, this.enterDTSFight, this);
    const rewards = pvpLauncherDTSRewardManager.getInstance();
    Net.keepUpToDate(() => rewards.req_Msg_GetPvpStatusReq(), this);
  }

  private shine(): void {
    // Hides the effect's node, not the entry, which stays in place outside the hours. Without an
    // opening time there is no glow.
    this.DTSEffectNode.node.active = getTaoShaOpenTime()?.bopen ?? false;
  }

  enterDTSFight(): void {
    openPopup("prefab/PvpLauncherDST");
  }
}
