import type { Samples } from "@/dev/samples";
import type { Node } from "@/engine";
import { allianceSupport, allianceTip } from "@/Logic/Alliance/allianceBanners.part";
import { TaskType } from "@/Logic/Task/TaskType";
import { taskTip } from "@/Logic/Task/taskTip.part";
import { proto } from "@/Protocol/client_protocol";
import { logIn } from "@/testing/player";
import { useRows } from "@/testing/tables";
import type { Banner } from "./Banner";

/** Comes back as soon as it has gone. */
function again<B extends Banner>(banner: B, show: (banner: B) => void): void {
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
  const row = { ID: 1, Title: "守塔达人", Desc: "赢得5场对战", FinishCondition: 5 };
  useRows({
    TaskTable: [{ TaskId: 1, Title: row.Title, Describe: row.Desc, Param: 5 }],
    GroutTaskTable: [row],
    RainbowTaskTable: [row],
  });
  logIn();
  again(taskTip(scene), (it) => it.setView({ taskId: 1, score: 3 }, type));
}
