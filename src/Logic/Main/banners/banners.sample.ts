/*
 * Lets single banners be looked at without the lobby's own component. Each sample logs in, builds
 * one banner and passes it to again, which shows the same fixed news over and over.
 */
import type { Samples } from "@/dev/samples";
import type { Node } from "@/engine";
import { allianceSupport, allianceTip } from "@/Logic/Alliance/allianceBanners.part";
import { TaskType } from "@/Logic/Task/TaskType";
import { taskTip } from "@/Logic/Task/taskTip.part";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { logIn } from "@/testing/player";
import type { Banner } from "./Banner";

/** Comes back as soon as it has gone. */
function again<B extends Banner>(banner: B, show: (banner: B) => void): void {
  // Set before the first showing; when the clip ends it calls show, which fills the banner and has
  // it come anew.
  banner.setCallback(() => show(banner));
  show(banner);
}

const { PushJoin, PushExpel } = proto.PushJoinOrExpelType;

export default {
  "into an alliance"(scene) {
    logIn();
    again(allianceTip(scene), (it) => it.setView(3, "星火燎原", PushJoin));
  },
  "out of an alliance"(scene) {
    logIn();
    again(allianceTip(scene), (it) => it.setView(5, "星火燎原", PushExpel));
  },
  "a card from a member"(scene) {
    logIn({ rankData: { score: 400 } });
    again(allianceSupport(scene), (it) => it.setView("小红", 11010, 4));
  },
  "a daily task": (scene) => task(scene, TaskType.NORMAL_TASK_TYPE),
  "a chained task": (scene) => task(scene, TaskType.GROUT_TASK_TYPE),
  "a rainbow task": (scene) => task(scene, TaskType.RAINBOW_TASK_TYPE),
} satisfies Samples;

function task(scene: Node, type: TaskType): void {
  logIn();
  const { TaskTable, GroutTaskTable, RainbowTaskTable } = tab.Data;
  // Each kind has its own table, and the daily one names its id TaskId. The first row is enough
  // for a sample.
  const ids = {
    [TaskType.NORMAL_TASK_TYPE]: TaskTable[0]?.TaskId,
    [TaskType.GROUT_TASK_TYPE]: GroutTaskTable[0]?.ID,
    [TaskType.RAINBOW_TASK_TYPE]: RainbowTaskTable[0]?.ID,
  };
  // An empty table gives the id 0, so setView gets a number in any case.
  const taskId = ids[type] ?? 0;
  again(taskTip(scene), (it) => it.setView({ taskId, score: 1 }, type));
}
