/*
 * Builds the popup for the newcomers' tasks: a portrait with a speech bubble on top, the rewards
 * of the steps below it, then a line with step and progress, and the list of tasks. The returned
 * names are the fields of `GroutTaskLayer`.
 */
import { fontSizes } from "@/art/style";
import { addNode } from "@/engine";
import {
  amount,
  caption,
  figure,
  heading,
  helpPanel,
  iconButton,
  inset,
  label,
  list,
  picture,
  popup,
  row,
} from "@/kit";
import { GroutTaskLayer } from "./GroutTaskLayer";
import { groutTaskRow, ROW, stepReward } from "./groutTasks.part";

const STEPS = 5;

const HELP =
  "请挑战新手任务！\n有多样的任务跟丰富的奖励在等你呢。\n*新手任务每个账号只可进行1次，且无时间限制。";

const options = { title: "格古特任务", size: [600, 1060] } as const;

export default popup(GroutTaskLayer, options, (it, body) => {
  const speech = { x: 68, y: 388, width: 404, height: 112 } as const;
  picture(body, "UI/bubble", { ...speech, fit: "sliced" });
  figure(body, "spine/portrait/40010", { x: -212, y: 300, scale: 0.58 }).play("idle", true);
  // The button's lower edge, at 432, reaches into the bubble, which goes up to 444; `z` keeps the
  // button in front.
  const help = { x: 254, y: 458, z: 1, width: 52, height: 52 } as const;

  const steps = row(inset(body, { y: 212, width: ROW.width, height: 152 }), { spacing: 20 });
  const head = row(body, { y: 102, spacing: 8 });
  label(head, { ...heading, text: "阶段" });
  const lbl_step = label(head, { ...amount, fontSize: fontSizes.heading });
  // A spacer: with the row's spacing of 8 on both sides, step and progress stand 40 apart.
  addNode(head, { width: 24 });
  // The click handler reads `it.node_help_info` when pressed, by which time the field is filled.
  return {
    btn_help: iconButton(body, "UI/help", { ...help, click: () => it.node_help_info.toggle() }),
    node_help_info: helpPanel(body, HELP, { y: 428, width: 520 }),
    _step_reward_list: Array.from({ length: STEPS }, (_, i) => stepReward(steps, i + 1)),
    lbl_step,
    lbl_progress: label(head, heading),
    list_view: list(body, { y: -218, width: ROW.width, height: 592, spacing: 0 }),
    pfb_task_info_bar: groutTaskRow,
    lbl_talk_tip: label(body, { ...caption, ...speech, width: 384, height: 84 }),
  };
});
