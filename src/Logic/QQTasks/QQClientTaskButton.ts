/*
 * Each answer with the task info settles two things: whether the button shows, which takes mobile
 * QQ and a count of claimed tasks other than the table's, and whether the tasks' red dot is lit. A
 * local message hides the button without waiting for another answer.
 */
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { TimedButton } from "@/Logic/Main/battle/buttons/TimedButton";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** Leads to tasks in the app of mobile QQ, until all are done. */
export class QQClientTaskButton extends TimedButton {
  override onLoad(): void {
    super.onLoad();
    Net.listen(
      Ptl.GetQQClientTaskInfoRsp,
      ({ awardIDSet, compeleteIDSet }) => {
        const tasks = tab.Data.QQClientTaskTable;
        this.show(SdkManager.Instance.isShouQ() && awardIDSet.length !== tasks.length);
        // With done [1, 2] and claimed [1], task 2 lights the dot.
        const canClaim = tasks.some(
          ({ ID }) => compeleteIDSet.includes(ID) && !awardIDSet.includes(ID),
        );
        ReddotManager.getInstance().UpdateRedDot(RedDotType.QQClientTask_Red, canClaim);
      },
      this,
    );
    Net.listenLoaclMessage(LOCAL_MESSAGE.hideQQGameClientTaskBtn, () => this.show(false), this);
  }
}
