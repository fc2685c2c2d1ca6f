import { ActivityPage } from "@/Logic/Activity/window/ActivityPage";
import { tab } from "@/Table/table_gen";
import type { MonthAndWeekItem } from "./MonthAndWeekItem";

/** The cards of the shop, for activities that begin while the window is open. */
export class MonthAndWeekLayer extends ActivityPage {
  monthCard!: MonthAndWeekItem;
  advertCard!: MonthAndWeekItem;

  protected readonly id = tab.LimitActivityID.LimitActivityID_MonthAndWeekCard;

  protected refreshView(): void {
    const { monthCardData, advertCardData } = this.record.cardData ?? {};
    if (monthCardData) this.monthCard.initData(monthCardData);
    if (advertCardData) this.advertCard.initData(advertCardData);
  }
}
