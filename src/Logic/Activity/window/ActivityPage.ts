import { Component, type Label } from "@/engine";
import { ActivityController } from "@/Logic/Activity/ActivityController";
import { Countdown } from "@/Logic/Utils/Countdown";
import { getServerUtcTime, setTimeTXT } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import type { tab } from "@/Table/table_gen";

/**
 * What the activities' window shows for one of its tabs. It keeps nothing of the record itself:
 * `refreshView` reads it anew whenever something has changed, once the player sees the page.
 */
export abstract class ActivityPage extends Component {
  /** Only on pages of activities that end. */
  lbTimeLeft?: Label;

  protected abstract readonly id: tab.LimitActivityID;
  protected abstract refreshView(): void;

  private isStale = true;
  private readonly untilEnd = new Countdown(
    this,
    (left) => {
      if (this.lbTimeLeft) setTimeTXT(this.lbTimeLeft, left);
    },
    () => {
      if (this.lbTimeLeft) this.lbTimeLeft.text = "已结束";
    },
  );

  /** All its fields are missing while the activity doesn't run. */
  protected get record(): proto.ActivityInfo {
    return ActivityController.getInstance().getActivityDataByID(this.id);
  }

  protected get endTime(): number {
    return this.record.endTimeUTC;
  }

  override onLoad(): void {
    const { LocalMsg_Activity_Update, Activity_ChangeActivityData, Activity_RefreshReddotVisible } =
      LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_Activity_Update, this.change, this);
    for (const event of [Activity_ChangeActivityData, Activity_RefreshReddotVisible] as const)
      Net.listenLoaclMessage(
        event,
        (id) => {
          if (id === this.id) this.change();
        },
        this,
      );
  }

  override onEnable(): void {
    if (this.isStale) this.show();
  }

  private change(): void {
    this.isStale = true;
    if (this.node.activeInTree) this.show();
  }

  private show(): void {
    this.isStale = false;
    const { endTime } = this;
    if (this.lbTimeLeft && endTime > getServerUtcTime()) this.untilEnd.start(endTime);
    this.refreshView();
  }
}
