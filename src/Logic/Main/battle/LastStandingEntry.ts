import { Component, type Skeleton } from "@/engine";
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface";
import type { RedDot } from "@/Logic/Common/redDots/RedDot";
import { RedDotType } from "@/Logic/Common/redDots/RedDotType";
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
    const isOn = getTaoShaOpenTime()?.bopen ?? false;
    this.DTSEffectNode.node.active = isOn;
    if (isOn) this.DTSEffectNode.play("idle1", true);
    this.DTSReddot.watch(RedDotType.PvpDTS_Reward_Red);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_AutoShow_DTS, this.enterDTSFight, this);
  }

  enterDTSFight(): void {
    openPopup("prefab/PvpLauncherDST");
  }
}
