import { Component } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { checkRedDotOfCanSupport } from "./AllianceCommonInterface";

/** Lights a red dot in the lobby once the player may ask their alliance for cards again. */
export class SupportTimer extends Component {
  override onLoad(): void {
    this.restart();
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_NotifyUpdateAllianceSupportCD,
      this.restart,
      this,
    );
  }

  private restart(): void {
    checkRedDotOfCanSupport();
    const next = Role.Instance.RoleData.donateData?.nextCardRequestTime ?? 0;
    const left = next - getServerUtcTime();
    this.unscheduleAll();
    if (left > 0) this.schedule(checkRedDotOfCanSupport, left);
  }
}
