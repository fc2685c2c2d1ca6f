/*
 * Shows the festival's button while its calendar is open, with a dot when a day can be claimed.
 * The request and the display are apart: askForCalendar only sends, the answer is saved in the
 * manager, and the manager's local message then runs refresh.
 */
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface";
import { TimedButton } from "@/Logic/Main/battle/buttons/TimedButton";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { ManagerSpringFestivalData } from "./ManagerSpringFestivalData";

/** Leads to the calendar of the spring festival. */
export class SpringFestivalButton extends TimedButton {
  override onLoad(): void {
    super.onLoad();
    const { LocalMsg_CheckSpringFestivalSignInIsOver } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_CheckSpringFestivalSignInIsOver, this.refresh, this);
    Net.keepUpToDate(askForCalendar, this);
  }

  private refresh(): void {
    const calendar = ManagerSpringFestivalData.getInstance();
    this.show(calendar.checkEntryIsOpen());
    this.dot.setFlag("reward", calendar.checkIsHaveCanReceiveReward());
  }
}

function askForCalendar(): void {
  // While the function is closed nothing is requested.
  if (checkFunctionIsOpen(tab.OpenFunctionName.OpenFunctionName_SpringFestivalSignIn))
    Net.request(Ptl.SearchSpringFestivalInfoReq);
}
