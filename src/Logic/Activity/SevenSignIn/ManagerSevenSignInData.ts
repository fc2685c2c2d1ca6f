/*
 * Keeps the login calendar that the server sent and decides from it whether the entry shows and
 * whether the window should open by itself. Saving new data and marking a day as received both
 * announce a local message, so that listeners can check again. The mark that the window was shown
 * today lives in local storage, apart from the server's data.
 */
import { storage } from "@/engine";
import { ofAccount } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface";
import { getTodayString } from "@/Logic/Main/dayMarks";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const DAYS = 7;

/** The calendar of seven rewards for logging in. */
export class ManagerSevenSignInData {
  static readonly getInstance = ofAccount(() => new ManagerSevenSignInData());

  private days: proto.SevenDaySignInData[] = [];
  private endTime = 0;
  private reachedDay = 0;

  saveSevenSignInInfo(
    days: proto.SevenDaySignInData[],
    _startTime: number,
    endTime: number,
    reachedDay: number,
  ): void {
    this.days = days;
    this.endTime = endTime;
    this.reachedDay = reachedDay;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_CheckSevenSignInIsOver);
  }

  /** The first day is 1. */
  setCurrDayReceived(day: number): void {
    // Day 1 is at index 0. A day outside the calendar changes nothing, though the message is still
    // sent.
    const record = this.days[day - 1];
    if (record) record.bReceived = true;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_CheckSevenSignInIsOver);
  }

  getSevenSignInInfo(): proto.SevenDaySignInData[] {
    return this.days;
  }

  /** In seconds since the epoch. */
  getOverTime(): number {
    return this.endTime;
  }

  /** The first day is 1. */
  getCurrLoginDay(): number {
    return this.reachedDay;
  }

  checkIsHaveCanReceiveReward(): boolean {
    // Looks at the days reached so far: on day 3 these are indexes 0 to 2. Missed days count too,
    // and on day 0 there is nothing to receive.
    return this.days.slice(0, this.reachedDay).some(({ bReceived }) => !bReceived);
  }

  checkEntryIsOpen(): boolean {
    // Before day 7 something is always left, even if all reached days are taken, since more will
    // come. From day 7 on, the entry stays until the last reward is received.
    const isSomethingLeft = this.reachedDay < DAYS || this.days.some(({ bReceived }) => !bReceived);
    return Role.Instance.IsGuideFinished() && this.endTime > getServerUtcTime() && isSomethingLeft;
  }

  // --- It opens by itself once a day ---

  isDueToday(): boolean {
    // This only asks. Whoever opens the window has to call setTodayShow, or it stays due until the
    // reward is taken.
    return (
      checkFunctionIsOpen(tab.OpenFunctionName.OpenFunctionName_SevenSignIn) &&
      this.checkEntryIsOpen() &&
      this.checkIsHaveCanReceiveReward() &&
      !this.todayHasShow()
    );
  }

  getSeasonSignKey(): string {
    // The player's ID is part of the key, so players on the same device have separate marks.
    return `ManagerSevenSignInData_${Role.Instance.ID}`;
  }

  todayHasShow(): boolean {
    // The stored day is compared with today's, so yesterday's mark stops counting without being
    // removed.
    return storage.get(this.getSeasonSignKey()) === getTodayString();
  }

  setTodayShow(): void {
    storage.set(this.getSeasonSignKey(), getTodayString());
  }
}
