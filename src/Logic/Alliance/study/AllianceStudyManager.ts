import { ofAccount } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

/** Of a task or of the day's reward. */
export enum StudyState {
  open = 0,
  claimable = 1,
  claimed = 2,
}

/** What the alliance studies this week, and the player's part in it. */
export class AllianceStudyManager {
  static readonly getInstance = ofAccount(() => new AllianceStudyManager());

  allianceStudyData: proto.Msg_AllianceStudyRoleGetInfoRsp | null = null;
  /** When the player has last offered a material, in seconds of the device's clock. */
  studySendTime = 0;

  get commonData(): proto.AllianceStudyCommonData | null {
    return this.allianceStudyData?.commonData ?? null;
  }

  get roleData(): proto.AllianceStudyRoleData | null {
    return this.allianceStudyData?.roleData ?? null;
  }

  reqAllianceStudyInfo(): void {
    Net.request(Ptl.AllianceStudyRoleGetInfoReq);
  }

  /** Others may have taken the player's offers. */
  reqAllianceStudyExchange(): void {
    Net.request(Ptl.AllianceStudySelectExchangeResultReq);
  }

  /** A task waits to be claimed. */
  get hasTaskReward(): boolean {
    const tasks = this.roleData?.todayTaskList ?? [];
    return tasks.some(({ state }) => state === StudyState.claimable);
  }

  /** The player took part last week and hasn't drawn a card yet. */
  get hasCard(): boolean {
    const { lastWeekPlayers = [], lastWeekRewards = [] } = this.commonData ?? {};
    const { ID } = Role.Instance;
    return lastWeekPlayers.includes(ID) && !lastWeekRewards.some(({ roleId }) => roleId === ID);
  }

  updateAllianceStudyRed(): void {
    const isOn = this.hasTaskReward || this.hasCard;
    const marks = ReddotManager.getInstance();
    if (marks.GetRedDotVisible(RedDotType.AllianceStudyRed) !== isOn)
      marks.UpdateRedDot(RedDotType.AllianceStudyRed, isOn);
  }
}
