import { ofAccount } from "@/Logic/Common/account";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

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
    return this.days.slice(0, this.reachedDay).some(({ bReceived }) => !bReceived);
  }
}
