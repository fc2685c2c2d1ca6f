import { ofAccount } from "@/Logic/Common/account/account";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";

/** When fights bring twice the energy: the time that runs, or else the next. */
export class ManagerDoubleEnergy {
  static readonly getInstance = ofAccount(() => new ManagerDoubleEnergy());

  private startUTC = 0;
  private overUTC = 0;

  setData(startUTC: number, overUTC: number): void {
    this.startUTC = startUTC;
    this.overUTC = overUTC;
  }

  getStartUTC(): number {
    return this.startUTC;
  }

  getOverUTC(): number {
    return this.overUTC;
  }

  /** 0 while it doesn't run. */
  secondsLeft(): number {
    const now = getServerUtcTime();
    return this.startUTC <= now ? Math.max(0, this.overUTC - now) : 0;
  }
}
