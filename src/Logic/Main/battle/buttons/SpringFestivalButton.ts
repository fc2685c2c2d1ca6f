/*
 * Shows the festival's calendar button while the server's time lies within the festival, and
 * lights its dot for rewards not yet taken. Nothing is asked here on load: searchSpringFestival
 * sends the request, and the listener set in onLoad turns the answer into visibility and dot.
 */
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { TimedButton } from "./TimedButton";

/** Leads to the calendar of the spring festival. */
export class SpringFestivalButton extends TimedButton {
  override onLoad(): void {
    super.onLoad();
    Net.listen(
      Ptl.SearchSpringFestivalInfoRsp,
      ({ startTime, overTime, rewardInfoList, curLoginDay }) => {
        const now = getServerUtcTime();
        this.show(startTime <= now && now < overTime);
        // Day 2 leaves the first two records, so later days can't light the dot.
        const reached = rewardInfoList.slice(0, curLoginDay);
        this.dot.setFlag(
          "reward",
          reached.some(({ bReceived }) => !bReceived),
        );
      },
      this,
    );
  }
}

export function searchSpringFestival(): void {
  if (checkFunctionIsOpen(tab.OpenFunctionName.OpenFunctionName_SpringFestivalSignIn))
    Net.request(Ptl.SearchSpringFestivalInfoReq);
}
