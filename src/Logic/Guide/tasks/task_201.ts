/*
 * Waits for the main scene, then points at the fight button, with a remark that goes once it is
 * clicked.
 */
import type { GuideTask } from "../GuideTask";
import { act, click, hideDialogue, remark, together } from "../scripting";
import { WaitEnterScene } from "../waits";

/** It comes again until the fight is won. */
export const task: GuideTask = {
  name: "引导点击对战，进入第三场战斗",
  finish: false,
  steps: [
    {
      desc: "点击对战按钮",
      onStart: (done) => WaitEnterScene("MainScene", done),
      command: together(remark(373), click("btnFight")),
      onEnd: act(hideDialogue),
    },
  ],
};
