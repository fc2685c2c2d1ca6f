/*
 * Shows the way to the activities while some run, and keeps its red dot current. Local messages
 * and the server's answer lead to `setActivityInfo`, which reads the controller anew. The list is
 * asked for again after a recharge message, through `Net.keepUpToDate` and after a press.
 */
import { TimedButton } from "@/Logic/Main/battle/buttons/TimedButton";
import { shopMainManager } from "@/Logic/shop/ShopMainManager";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { ActivityController } from "../ActivityController";

/** Leads to the activities that run. */
export class ActivityButton extends TimedButton {
  override onLoad(): void {
    super.onLoad();
    shopMainManager.checkData = false;
    const { Activity_NewActivityOpen, Activity_RefreshReddotVisible } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(Activity_NewActivityOpen, this.setActivityInfo, this);
    Net.listenLoaclMessage(Activity_RefreshReddotVisible, this.setActivityInfo, this);
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_Refresh_TotalRecharge,
      () => ActivityController.getInstance().reqLimitActivity(),
      this,
    );
    // `setActivityInfo` reads the controller, which the listener in `messages.ts` fills from this
    // same answer, so it relies on that one having run.
    Net.listen(
      Ptl.LimitActivityRsp,
      () => {
        shopMainManager.checkData = true;
        Net.pushLoaclMessage(LOCAL_MESSAGE.Activity_DataReached);
        this.setActivityInfo();
      },
      this,
    );
    Net.keepUpToDate(() => ActivityController.getInstance().reqLimitActivity(), this);
  }

  private setActivityInfo(): void {
    const activities = ActivityController.getInstance();
    this.dot.setFlag("activities", activities.activityHasRed());
    this.show(activities.hasRunningActivity() && !activities.IsActivitiesAllOver());
  }

  /**
   * Asks the controller again, because the button's visibility dates from the last message.
   */
  override press(): void {
    const activities = ActivityController.getInstance();
    if (!activities.hasRunningActivity()) {
      ShowTips("ActivityOver");
      return;
    }
    super.press();
    activities.reqLimitActivity();
  }
}
