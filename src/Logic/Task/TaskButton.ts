import { Role } from "@/Logic/Common/account/Role";
import { checkSeasonLevel } from "@/Logic/Common/CommonInterface";
import { SideButton } from "@/Logic/Main/battle/buttons/SideButton";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** A little later than a gift opens, so that the server sees it open, too. */
const GRACE = 2;

/** Leads to the tasks of the day, and looks again when the next gift opens. */
export class TaskButton extends SideButton {
  override onLoad(): void {
    super.onLoad();
    Net.listen(Ptl.TaskInfoRsp, this.refresh, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_TaskBoxGetAward, this.refresh, this);
    Net.keepUpToDate(this.ask, this);
  }

  protected override isAllowed(): boolean {
    return super.isAllowed() && checkSeasonLevel(1);
  }

  refresh(): void {
    this.dot.setFlag("tasks", Role.Instance.bTaskReddot() > 0);
    const gifts = Role.Instance.taskData?.dailyGifts ?? [];
    const next = gifts.find(({ state, leftSec }) => state === proto.TaskState.Open && leftSec > 0);
    if (next) this.scheduleOnce(this.ask, next.leftSec + GRACE);
    else this.unschedule(this.ask);
  }

  private readonly ask = (): void => Net.request(Ptl.TaskInfoReq);
}
