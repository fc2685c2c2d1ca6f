/*
 * Waits for the main scene, then points at the button of the training fight until it is clicked.
 */
import type { GuideTask } from "../GuideTask";
import { act, click, hideDialogue, remark, together } from "../scripting";
import { WaitEnterScene } from "../waits";

export const task: GuideTask = {
  name: "引导训练",
  steps: [
    {
      onStart: (done) => WaitEnterScene("MainScene", done),
      command: together(remark(200), click("btnGuideFight")),
      onEnd: act(hideDialogue),
    },
  ],
};
