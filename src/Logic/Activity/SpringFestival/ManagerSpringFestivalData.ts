/*
 * Holds the festival calendar of an account and tells what can be claimed and whether the entry is
 * open. Server data comes in through three methods, each of which changes info and then sends one
 * local message, on which the button and the page read the new state from here.
 */
import { ofAccount } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

const { UnlockAll } = proto.Msg_PushSpringFestivalCharge.PayType;

/** The calendar of the spring festival. Its days count from 1. */
export class ManagerSpringFestivalData {
  static readonly getInstance = ofAccount(() => new ManagerSpringFestivalData());

  info = new proto.Msg_SearchSpringFestivalInfoRsp();

  saveInfo(info: proto.Msg_SearchSpringFestivalInfoRsp): void {
    this.info = info;
    this.tell();
  }

  setCharge({ unLockDouble, type, curLoginDay }: proto.Msg_PushSpringFestivalCharge): void {
    this.info.unLockDouble = unLockDouble;
    // The day moves only when all days were unlocked; with another type the known day stays.
    if (type === UnlockAll) this.info.curLoginDay = curLoginDay;
    this.tell();
  }

  setCurrDayReceived(day: number): void {
    const record = this.info.rewardInfoList[day - 1];
    if (record) record.bReceived = true;
    this.tell();
  }

  private tell(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_CheckSpringFestivalSignInIsOver);
  }

  canClaim(day: number): boolean {
    const { curLoginDay, rewardInfoList } = this.info;
    // Day 3 reads index 2. A day without a record gives undefined rather than false and so can't
    // be claimed.
    return day <= curLoginDay && rewardInfoList[day - 1]?.bReceived === false;
  }

  /** The first day that can be claimed, 0 for none. */
  nextDay(): number {
    // findIndex gives -1 when nothing matches, which becomes 0; a match at index 3 becomes day 4.
    return this.info.rewardInfoList.findIndex((_, i) => this.canClaim(i + 1)) + 1;
  }

  checkIsHaveCanReceiveReward(): boolean {
    return this.nextDay() > 0;
  }

  checkEntryIsOpen(): boolean {
    const { startTime, overTime, rewardInfoList } = this.info;
    const now = getServerUtcTime();
    const isRunning = startTime <= now && now < overTime;
    // False for an empty list too, so the entry stays closed until a calendar has arrived.
    const isSomethingLeft = rewardInfoList.some(({ bReceived }) => !bReceived);
    return Role.Instance.IsGuideFinished() && isRunning && isSomethingLeft;
  }
}
