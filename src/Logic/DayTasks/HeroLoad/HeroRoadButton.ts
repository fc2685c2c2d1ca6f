/*
 * Shows the hero road's button in the lobby while the event lasts, with a dot when something can
 * be claimed. The list's answer decides whether it shows and starts the countdown that hides it;
 * later changes only renew the dot.
 */
import { TimedButton } from "@/Logic/Main/battle/buttons/TimedButton";
import { getServerUtcTime, setTimeTXT } from "@/Logic/Utils/GameUtils";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { HeroLoadManager } from "./HeroLoadManager";

/** Leads to the tasks of a player's first seven days. */
export class HeroRoadButton extends TimedButton {
  override onLoad(): void {
    super.onLoad();
    Net.listen(
      Ptl.HeroLoadTaskListRsp,
      ({ endUTC }) => {
        // A negative end stands for a road without one.
        const isEndless = endUTC < 0;
        this.show(isEndless || endUTC > getServerUtcTime());
        this.countDown(endUTC, () => this.show(false), setTimeTXT);
        this.showDot();
      },
      this,
    );
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyHeroLoadReddot, this.showDot, this);
    Net.keepUpToDate(() => Net.request(Ptl.HeroLoadTaskListReq), this);
  }

  private showDot(): void {
    this.dot.setFlag("reward", HeroLoadManager.getInstance().getBRedOrNot());
  }
}
