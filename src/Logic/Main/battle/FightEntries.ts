/*
 * Decides where the large fight button leads: into the scripted fight until the tutorial is
 * finished, to the ranked launcher after that. A press and LocalMsg_EnterFight both go through
 * enterFight and so obey the same rule. The component also asks for the ranked status and holds
 * the two buttons from which the gains of a fight fly.
 */
import { Component, type Node, type Skeleton } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { RedDot } from "@/Logic/Common/redDots/RedDot";
import { RedDotType } from "@/Logic/Common/redDots/RedDotType";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { pvpLauncherRewardManager } from "@/Logic/FightLaunch/pvpLauncherRewardManager";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** The buttons that lead into fights. */
export class FightEntries extends Component {
  /** Out of these two flies what a fight has brought: see "sk_flash_light" and "sk_cup_light". */
  bt_fight!: Node;
  bt_more!: Node;
  node_pvp_effect!: Skeleton;
  reddot_pvp_award!: RedDot;

  override onLoad(): void {
    this.reddot_pvp_award.watch(RedDotType.Pvp_Reward_Red);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_EnterFight, this.enterFight, this);
    Net.keepUpToDate(() => pvpLauncherRewardManager.getInstance().req_Msg_GetPvpStatusReq(), this);
  }

  override start(): void {
    this.node_pvp_effect.play("duizhan_idle1", true);
    this.node_pvp_effect.queue("duizhan_idle2", true);
  }

  enterFight(): void {
    if (Role.Instance.IsGuideFinished()) openPopup("prefab/PvpLauncher");
    else this.enterRookieFight();
  }

  /**
   * The guide block calls this directly, without the question whether the tutorial is finished.
   */
  enterRookieFight(): void {
    FightLoader.Instance.StartPvPGuide();
  }
}
