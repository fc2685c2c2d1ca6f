/*
 * Fills the place of a missing daily task with two ways to get a new one: diamonds or an advert.
 * The owner passes the task data to show, which sets the price, the uses left and the advert's
 * waiting time. Each tap first asks settledTasks and gives up if that returns nothing.
 */
import { type Button, Component, type Label, type Node } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { Countdown } from "@/Logic/Utils/Countdown";
import {
  getServerUtcTime,
  grayButtonButTouchEnable,
  ShowTips,
  setTimeTXT,
} from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { refreshForAdvert, refreshForDiamonds, settledTasks } from "./taskRefresh";

const { TRT_Diamond, TRT_AD } = proto.TaskRefreshType;

/** Where a task is missing, the player may have another one at once. */
export class AddTask extends Component {
  timenode!: Node;
  freshbtn_cost!: Label;
  freshbtn_cost_lefttimes!: Label;
  ADBtn!: Button;
  /** Until an advert brings one again. */
  ADTimeleftnode!: Node;
  ADTimeleft!: Label;

  private readonly coolDown = new Countdown(
    this,
    (left) => {
      // The seconds left go back into the shared task data, so a later show resumes from there:
      // after 20 of 60 seconds it starts again with 40, not 60.
      if (Role.Instance.taskData) Role.Instance.taskData.adRefreshLeftSec = left;
      setTimeTXT(this.ADTimeleft, left);
    },
    () => this.showCoolDown(false),
  );

  show({ adRefreshLeftSec, DemondUseRefreshTimes }: proto.Msg_TaskInfoRsp): void {
    // Switching this node on starts its DayEnd countdown, which switches the node off again when
    // the day is over.
    this.timenode.active = true;
    this.showCoolDown(adRefreshLeftSec > 0);
    if (adRefreshLeftSec > 0) this.coolDown.start(getServerUtcTime() + adRefreshLeftSec);
    else this.coolDown.stop();
    const { ConsumeDiamondMaxAddTaskTimes: most, TaskRefreshCostDiamond } = config();
    this.freshbtn_cost.text = TaskRefreshCostDiamond;
    // With a limit of 5 and 2 uses so far, this reads 3/5.
    this.freshbtn_cost_lefttimes.text = `${most - DemondUseRefreshTimes}/${most}`;
  }

  private showCoolDown(isCooling: boolean): void {
    this.ADTimeleftnode.active = isCooling;
    grayButtonButTouchEnable(this.ADBtn, isCooling);
  }

  timeleft_freshbtnclick(): void {
    const tasks = settledTasks();
    if (!tasks) return;
    const { ConsumeDiamondMaxAddTaskTimes, TaskRefreshCostDiamond } = config();
    if (tasks.DemondUseRefreshTimes >= ConsumeDiamondMaxAddTaskTimes)
      ShowTips("LeftTimesNotEnough");
    else refreshForDiamonds(TaskRefreshCostDiamond, { refreshType: TRT_Diamond });
  }

  videobtnclick(): void {
    if (!settledTasks()) return;
    const { AdvertPosType_ResetEveryDayTask } = tab.AdvertPosType;
    // The waiting text doubles as the flag for the cooldown, so hiding it for another reason would
    // let a tap through to the advert.
    if (this.ADTimeleftnode.active) ShowTips("InCD");
    else refreshForAdvert(AdvertPosType_ResetEveryDayTask, { refreshType: TRT_AD });
  }
}

const config = () => tab.Data.GetKeyValue_ConfigTable();
