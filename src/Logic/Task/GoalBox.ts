import { Component, type Label, type Node, type ProgressBar, type Skeleton } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { boxtips } from "@/Logic/Common/items/boxtips";
import { getBoxIDAndCfg, getRoleGradeLvStr } from "@/Logic/Utils/GameUtils";
import { PressGuard } from "@/Logic/Utils/PressGuard";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** The box that the points of tasks and gifts fill. */
export class GoalBox extends Component {
  boxspinenode!: Skeleton;
  boxnode_fromname!: Label;
  boxnode_name!: Label;
  boxnode_progress!: ProgressBar;
  boxnode_progresstxt!: Label;
  boxnode_progresstxtotal!: Label;
  boxnode_progressLeftIcon!: Node;
  /** Once it is full, a glow behind it and a light that sweeps over it. */
  successbackground!: Skeleton;
  successSaoguang!: Skeleton;

  private readonly guard = new PressGuard();

  override onLoad(): void {
    Net.listen(Ptl.TaskInfoRsp, this.setTaskGroupBox, this);
    Net.listen(Ptl.TaskGetGoalBoxRsp, this.onOpened, this);
  }

  private onOpened({ result }: proto.Msg_TaskGetGoalBoxRsp): void {
    if (result === proto.Msg_TaskGetGoalBoxRsp.ErrorCode.Succeed) this.setTaskGroupBox();
  }

  private setTaskGroupBox(): void {
    const { boxGroupId = 0, goalBoxScore = 0 } = Role.Instance.taskData ?? {};
    const { boxCfg } = getBoxIDAndCfg(boxGroupId);
    this.boxnode_fromname.text = getRoleGradeLvStr();
    if (boxCfg) {
      this.boxspinenode.play(boxCfg.BoxSpineActionName);
      this.boxnode_name.text = boxCfg.BoxName;
    }
    const goal = tab.Data.TaskBoxGroupTableByBoxGroupId.getValue(boxGroupId);
    if (goal) {
      this.boxnode_progress.progress = goalBoxScore / goal.Score;
      this.boxnode_progresstxt.text = goalBoxScore;
      this.boxnode_progresstxtotal.text = `/${goal.Score}`;
    }
    for (const light of [this.successbackground, this.successSaoguang]) {
      light.node.active = Role.Instance.isGoalBoxFull();
      light.play("idle2", true);
    }
  }

  /** Opens it, or shows what it will hold. */
  timeboxClick(): void {
    // The second tap on a full one would show what the next will hold.
    if (!this.guard.accepts()) return;
    const { boxGroupId = 0 } = Role.Instance.taskData ?? {};
    if (Role.Instance.isGoalBoxFull()) Net.requestOnce(Ptl.TaskGetGoalBoxReq, { boxGroupId });
    else if (tab.Data.TaskBoxGroupTableByBoxGroupId.containsKey(boxGroupId))
      boxtips.showTips(boxGroupId, this.node);
  }
}
