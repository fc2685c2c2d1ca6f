/*
 * Shows the windows of both day-task events with made-up data. Each sample logs in, gives the
 * event's manager a list as the server would send it, and only then opens the popup and has it
 * draw that list. `listOf` makes the part that the two events share out of their tables.
 */
import type { Samples } from "@/dev/samples";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { logIn } from "@/testing/player";
import { type DayTaskEvent, heroRoad, mayDay } from "./dayTaskEvents.rules";
import { HeroLoadManager } from "./HeroLoad/HeroLoadManager";
import { WuYiManager } from "./WuYi/WuYiManager";

/** Each day has a task in every state. */
function listOf({ tasks, steps, states }: DayTaskEvent, unlockDay: number) {
  const { open, finished, claimed, claimedTwice } = states;
  return {
    unlockDay,
    score: steps()[2]!.NeedScore + 10,
    alreadyGetIDList: [1],
    tasks: tasks().map(({ ID: taskID, FinishCondition }, i) => {
      // The states repeat every five rows of the table: row 1 is finished, row 3 is open, row 5 is
      // claimed again.
      const state = [claimed, finished, claimedTwice, open, claimed][i % 5]!;
      // An open task is half done, rounded down: 2 of 5. The others are complete.
      const taskProgress = state === open ? Math.floor(FinishCondition / 2) : FinishCondition;
      return { taskID, taskProgress, state };
    }),
  };
}

async function road(unlockDay: number): Promise<void> {
  logIn();
  // The tasks are split off because each must become a message of its own type; the rest goes in
  // as it is.
  const { tasks, ...list } = listOf(heroRoad, unlockDay);
  HeroLoadManager.getInstance().setList(
    new proto.Msg_HeroLoadTaskListRsp({
      ...list,
      endUTC: getServerUtcTime() + 7 * 86400 - 5000,
      tasks: tasks.map((task) => new proto.HeroLoadTaskCell(task)),
    }),
  );
  (await openPopup("prefab/HeroLoadLayer"))?.showList();
}

async function may(unlockDay: number): Promise<void> {
  logIn();
  const { tasks, ...list } = listOf(mayDay, unlockDay);
  WuYiManager.getInstance().setList(
    new proto.Msg_WuYiTaskListRsp({
      ...list,
      tasks: tasks.map((task) => new proto.WuYiTaskCell(task)),
    }),
  );
  (await openPopup("prefab/WuYiLayer01"))?.showList();
}

export default {
  "the hero road": () => road(4),
  "the road's first day": () => road(1),
  "May Day": () => may(3),
} satisfies Samples;
