import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { SideButton } from "@/Logic/Main/battle/buttons/SideButton";
import { openInTurn } from "@/Logic/Main/openInTurn";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { seasonSignMag } from "./SeasonSignDataManager";

/** Leads to the season's calendar, which also opens by itself once a day. */
export class SeasonSignButton extends SideButton {
  override onLoad(): void {
    super.onLoad();
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Season_Sign_Red, this.checkSeasonSignRed, this);
  }

  private checkSeasonSignRed(): void {
    const isDue = () =>
      ReddotManager.getInstance().GetRedDotVisible(RedDotType.Season_Sign_Red) &&
      !seasonSignMag.todayHasShow();
    if (isDue()) openInTurn("prefab/SeasonSignView", { isDue });
    // What comes after the calendar needn't wait for it.
    else if (!seasonSignMag.inview) Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_After_SeasonSign);
  }
}
