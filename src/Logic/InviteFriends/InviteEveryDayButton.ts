/*
 * Shows the daily invitation button once the day's data has arrived, and keeps one dot flag for
 * it. The day's answer, a pushed hint and a local message all go through setRed, so the last of
 * them to arrive decides.
 */
import { Role } from "@/Logic/Common/account/Role";
import { TimedButton } from "@/Logic/Main/battle/buttons/TimedButton";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** Leads players on WeChat to the day's reward for bringing friends. */
export class InviteEveryDayButton extends TimedButton {
  override onLoad(): void {
    super.onLoad();
    Net.listen(
      Ptl.DailyShareInviteRsp,
      (today) => {
        this.show(true);
        this.setRed(today.sharedFriends.length > 0);
      },
      this,
    );
    Net.listen(Ptl.PushDailyShareInviteTips, ({ bHave }) => this.setRed(bHave), this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.HideInviteReddot, () => this.setRed(false), this);
    // Outside WeChat no request is sent from here, although the listeners are in place.
    if (SdkManager.Instance.isWechat())
      Net.keepUpToDate(() => Net.request(Ptl.DailyShareInviteReq), this);
  }

  protected override isAllowed(): boolean {
    return SdkManager.Instance.isWechat() && super.isAllowed();
  }

  /**
   * A finished day overrules whoever asks for red: the flag stays off even if friends are present.
   */
  private setRed(red: boolean): void {
    this.dot.setFlag("friends", red && !Role.Instance.everyDaySharedData?.todayFinish);
  }
}
