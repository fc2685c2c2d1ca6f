/*
 * Shows the button for as long as the server's end time allows and hides it when the countdown
 * runs out.
 */
import { getServerUtcTime, setTimeTXT } from "@/Logic/Utils/GameUtils";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { TimedButton } from "./TimedButton";

/** Leads to the tasks of a player's first seven days. */
export class HeroRoadButton extends TimedButton {
  override onLoad(): void {
    super.onLoad();
    Net.listen(
      Ptl.HeroLoadTaskListRsp,
      ({ endUTC }) => {
        // A negative end means no limit, so it must not be compared with the clock.
        const isEndless = endUTC < 0;
        this.show(isEndless || endUTC > getServerUtcTime());
        this.countDown(endUTC, () => this.show(false), setTimeTXT);
      },
      this,
    );
  }
}
