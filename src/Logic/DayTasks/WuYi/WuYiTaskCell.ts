/*
 * Gives the task cell the May Day requests, where `ntype` tells the plain claim from the advert's.
 */
import { ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { DayTaskCell } from "../DayTaskCell";
import { mayDay } from "../dayTaskEvents.rules";

const { WYNormalTaskType, WYADTaskType } = proto.WYAwardType;

export class WuYiTaskCell extends DayTaskCell {
  protected readonly event = mayDay;
  /**
   * Open tasks therefore have a gray button, and a tap on it only brings a hint.
   */
  protected readonly leadsToTasks = false;

  protected claim(taskId: number): void {
    Net.requestOnce(Ptl.ReceiveWuYiTaskRewardReq, { taskId, ntype: WYNormalTaskType });
  }

  protected claimByAdvert(taskId: number): void {
    Net.request(Ptl.ReceiveWuYiTaskRewardReq, { taskId, ntype: WYADTaskType });
  }

  protected pressOpen(): void {
    ShowTipsOfCustomString("请先完成任务");
  }
}
