/*
 * Shows the May Day button in the lobby between two timestamps of the settings, with a dot when
 * something can be claimed. A single refresh sets both, after a new list, a change of tasks and at
 * the start of a new day. The list is requested only from start on.
 */
import { SideButton } from "@/Logic/Main/battle/buttons/SideButton";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { WuYiManager } from "./WuYiManager";

/** Leads to the tasks around the first of May, in the days that the settings name. */
export class MayDayButton extends SideButton {
  override onLoad(): void {
    super.onLoad();
    const refresh = () => {
      this.node.active = this.isAllowed();
      this.dot.setFlag("reward", WuYiManager.getInstance().getBRedOrNot());
    };
    Net.listen(Ptl.WuYiTaskListRsp, refresh, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyWuYiReddot, refresh, this);
    // The days may begin or end without any message from the server.
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_NewDay, refresh, this);
  }

  /**
   * Both ends count: at exactly `start` or `end` the button is still shown.
   */
  protected override isAllowed(): boolean {
    const { WuyiActivityStartTimestamp: start, WuyiActivityEndTimestamp: end } =
      tab.Data.GetKeyValue_ConfigTable();
    const now = getServerUtcTime();
    return start <= now && now <= end;
  }

  /** Not before it shows. */
  override start(): void {
    Net.keepUpToDate(() => Net.request(Ptl.WuYiTaskListReq), this);
  }
}
