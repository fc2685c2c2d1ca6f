/*
 * Shows the sign-in calendar and counts down to its end. initData draws the days from the shared
 * manager and starts a one-second timer, and a local message has the days drawn again. When the
 * time is up, the page sends that same message itself, so its own days and the side button refresh
 * too.
 */
import type { Label } from "@/engine";
import { getTimeDiffString } from "@/Logic/Alliance/AllianceCommonInterface";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { ManagerSevenSignInData } from "./ManagerSevenSignInData";
import type { SevenSignInRewardInfo } from "./SevenSignInRewardInfo";

/** The calendar of a player's first days, where each day's reward is claimed. */
export class SevenSignInMainPage extends PopLayer {
  lbl_over_time!: Label;
  days!: readonly SevenSignInRewardInfo[];

  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_CheckSevenSignInIsOver, this.showDays, this);
  }

  initData(): void {
    this.showDays();
    // Scheduled before the direct call: if the time is already over, countDown removes the timer
    // at once, while the other order would start it afterwards and send the message twice.
    this.schedule(this.countDown, 1);
    this.countDown();
  }

  private showDays(): void {
    // It may stay open over midnight.
    if (!this.isClosing) ManagerSevenSignInData.getInstance().setTodayShow();
    const records = ManagerSevenSignInData.getInstance().getSevenSignInInfo();
    for (const [i, cell] of this.days.entries()) {
      const record = records[i];
      // Days count from 1, records from 0. A cell without a record is left as it is.
      if (record) cell.initData(i + 1, record);
    }
  }

  private countDown(): void {
    const left = ManagerSevenSignInData.getInstance().getOverTime() - getServerUtcTime();
    if (left > 0) {
      this.lbl_over_time.text = getTimeDiffString(left);
      return;
    }
    this.unschedule(this.countDown);
    this.lbl_over_time.text = tab.Data.GetKeyValue_ConfigTable().ActivityAlreadyOver;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_CheckSevenSignInIsOver);
  }

  /** The lobby's next pop-up waits for it. */
  override hideNotifyLocalMsg(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Checkout_SeasonSign_AutoPop);
  }
}
