/*
 * Draws an activity's tab with its icons and red dot, and passes taps on to the window. `setView`
 * has to come first, as taps and red dots do nothing without an id. The window owns the selection
 * and reports it through `setSelected`, which keeps a copy for taps that are refused.
 */
import { Component, type Node, type Sprite, type Toggle } from "@/engine";
import { ActivityController } from "@/Logic/Activity/ActivityController";
import { getServerUtcTime, ShowTips, setTexture } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** An activity's tab in their window. */
export class ActivityToggle extends Component {
  toggle!: Toggle;
  reddotNode!: Node;
  actIcon!: Sprite;
  checkIcon!: Sprite;

  ID: tab.LimitActivityID | 0 = 0;

  private isSelected = false;
  private callback: (id: tab.LimitActivityID) => void = () => {};

  override onLoad(): void {
    const { Activity_RefreshReddotVisible, Activity_ChangeActivityData, LocalMsg_Activity_Update } =
      LOCAL_MESSAGE;
    // Whatever id a message carries, the tab counts its own red dots anew.
    Net.listenLoaclMessage(Activity_RefreshReddotVisible, this.refreshReddot, this);
    Net.listenLoaclMessage(Activity_ChangeActivityData, this.refreshReddot, this);
    Net.listenLoaclMessage(LocalMsg_Activity_Update, this.refreshReddot, this);
  }

  setView(id: tab.LimitActivityID, callback: (id: tab.LimitActivityID) => void): void {
    this.ID = id;
    this.callback = callback;
    const row = tab.Data.LimitActivityTableByID.getValue(id);
    setTexture(this.actIcon, row?.Icon);
    setTexture(this.checkIcon, row?.SelectIcon);
    this.refreshReddot();
  }

  refreshReddot(): void {
    if (this.ID === 0) return;
    this.reddotNode.active = ActivityController.getInstance().getActivityRedTipCount(this.ID) > 0;
  }

  setSelected(isSelected: boolean): void {
    this.isSelected = isSelected;
    this.toggle.checked = isSelected;
  }

  onClick(): void {
    if (this.ID === 0) return;
    const { endTimeUTC } = ActivityController.getInstance().getActivityDataByID(this.ID);
    // Zero or less passes as having no end, while an end equal to the server's time is already
    // over. An undefined end time fails both comparisons, so it gets the tip as well.
    if (endTimeUTC <= 0 || endTimeUTC > getServerUtcTime()) {
      this.callback(this.ID);
      return;
    }
    ShowTips("ChallengeActiveEnds");
    // The tap has changed the mark.
    this.toggle.checked = this.isSelected;
  }
}
