/*
 * Gives the task cell the hero road's requests and lets open tasks lead to where they are done.
 * Both claims send the same message; only `ntype` tells the plain reward from the advert's.
 */
import { taskJump } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { DayTaskCell } from "../DayTaskCell";
import { type DayTaskRow, heroRoad } from "../dayTaskEvents.rules";

const { NormalTaskType, ADTaskType } = proto.HLAwardType;

export class HeroLoadTaskCell extends DayTaskCell {
  protected readonly event = heroRoad;
  protected readonly leadsToTasks = true;

  protected claim(taskId: number): void {
    Net.requestOnce(Ptl.ReceiveHeroLoadTaskRewardReq, { taskId, ntype: NormalTaskType });
  }

  protected claimByAdvert(taskId: number): void {
    Net.request(Ptl.ReceiveHeroLoadTaskRewardReq, { taskId, ntype: ADTaskType });
  }

  protected pressOpen({ Type }: DayTaskRow): void {
    // The window closes first; closing after the jump could hit what the jump has opened.
    Net.pushLoaclMessage(LOCAL_MESSAGE.Localmsg_Close_Pop);
    taskJump(Type);
  }
}
