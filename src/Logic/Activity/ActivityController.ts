import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

/** The timed activities that run for the player. */
export class ActivityController {
  private static instance: ActivityController | null = null;

  static getInstance(): ActivityController {
    ActivityController.instance ??= new ActivityController();
    return ActivityController.instance;
  }

  readonly Data = new tab.Dictionary<tab.LimitActivityID, proto.ActivityInfo>();

  /** With this card all adverts count as watched. */
  isBuyAdvertCard(): boolean {
    const cards = this.Data.getValue(tab.LimitActivityID.LimitActivityID_MonthAndWeekCard);
    return (cards?.cardData?.advertCardData?.overTimes ?? 0) > 0;
  }
}
