/*
 * Shows the task window in chosen states for development. Most samples need no server: `showStep`
 * sets the manager's step, opens the window and then plays the server's list of tasks to it. The
 * first sample enters a server instead and offers a button that sends a developer's command.
 */
import type { Samples } from "@/dev/samples";
import { button } from "@/kit";
import { rewardOf } from "@/Logic/Common/items/rewardsOf.rules";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { enterServer } from "@/testing/enterServer";
import { logIn } from "@/testing/player";
import { serverSays } from "@/testing/serverSays";
import { ManagerGroutTaskInfo } from "./ManagerGroutTaskInfo";

const { Open, Reward, HaveReward, UnOpen } = proto.TaskState;

const open = () => openPopup("prefab/GroutTaskLayer", { showAction: false });

/** Its tasks are in these states. */
async function showStep(step: number, ...states: proto.TaskState[]): Promise<void> {
  logIn();
  // Passed as a login, so that nothing is kept as progress for the lobby to tell.
  ManagerGroutTaskInfo.getInstance().saveTaskData(null, step, true, false);
  await open();
  const tasks = tab.Data.GroutTaskTable.filter(({ Step }) => Step === step);
  const taskDataList = tasks.map((task, i) => {
    // Tasks beyond the given states are locked: `showStep(1, HaveReward, Open)` leaves the third
    // and later ones `UnOpen`.
    const state = states[i] ?? UnOpen;
    // The share of the condition that is met. Rounded down below, an open task that asks for 5
    // shows 2, and one that asks for 1 shows 0.
    const done = { [Open]: 0.5, [UnOpen]: 0, [Reward]: 1, [HaveReward]: 1 }[state];
    const score = Math.floor(done * task.FinishCondition);
    const taskData = new proto.GroutTaskData({
      UUId: String(task.ID),
      taskId: task.ID,
      state,
      score,
    });
    return new proto.GroutTaskDBData({ taskData, rewardInfo: rewardOf(task) });
  });
  // Comes after `open` has resolved; the empty `bReceivedList` means that no step's reward has
  // been taken.
  serverSays(Ptl.GroutTaskListRsp, { taskDataList, bReceivedList: [] });
}

export default {
  /** The server takes "task 50" from developers: `DEVELOPER=1 npm run dev`. */
  "with the server": async (scene) => {
    logIn();
    await enterServer("grout");
    await open();
    const place = { x: 320, y: 44, z: 1, width: 220, height: 72 } as const;
    const click = () => Net.request(Ptl.SimpleGmReq, { content: "task 50" });
    button(scene, "task 50", { ...place, click });
  },
  "the first step": () => showStep(1, HaveReward, Open),
  "a task is done": () => showStep(3, HaveReward, HaveReward, Reward),
  "a step is done": () => showStep(4, HaveReward, HaveReward, HaveReward, HaveReward),
  help: async () => {
    await showStep(1, Open);
    // `showStep` hands back no window, so `open` is asked for it.
    (await open())?.node_help_info.toggle();
  },
} satisfies Samples;
