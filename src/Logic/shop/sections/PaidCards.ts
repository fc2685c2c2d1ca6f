/*
 * Shows the month card and the advert card from the data of one shared activity. The section asks
 * for nothing itself: when activity data arrives, `showCards` looks it up again and hands each
 * card its own piece.
 */
import { ActivityController } from "@/Logic/Activity/ActivityController";
import type { MonthAndWeekItem } from "@/Logic/Activity/MonthAndWeekCard/MonthAndWeekItem";
import { checkRechargeInterfaceIsOpen } from "@/Logic/Common/CommonInterface";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { ShopSection } from "./ShopSection";

/** The month card, and the one against adverts. */
export class PaidCards extends ShopSection {
  monthCard!: MonthAndWeekItem;
  advertCard!: MonthAndWeekItem;

  override listen(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.Activity_DataReached, this.showCards, this);
  }

  private showCards(): void {
    const { LimitActivityID_MonthAndWeekCard } = tab.LimitActivityID;
    const { cardData } = ActivityController.getInstance().getActivityDataByID(
      LimitActivityID_MonthAndWeekCard,
    );
    // Data alone isn't enough: with payments closed the section stays hidden.
    this.node.active = cardData !== null && checkRechargeInterfaceIsOpen();
    // Either piece may be missing; that card then keeps what it showed before.
    if (cardData?.monthCardData) this.monthCard.initData(cardData.monthCardData);
    if (cardData?.advertCardData) this.advertCard.initData(cardData.advertCardData);
  }
}
