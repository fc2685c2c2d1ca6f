import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import type { GuideTask } from "../GuideTask";
import { mergeStep } from "../mergeStep";
import {
  act,
  direct,
  frame,
  hideDialogue,
  hideFrames,
  pause,
  remark,
  resume,
  say,
  together,
} from "../scripting";
import { awaitBoss, fullBoard, setUpLesson } from "../teaching";

/** Two stumps make a hero again. */
export const task: GuideTask = {
  name: "树桩boss引导",
  finish: false,
  steps: [
    { onStart: setUpLesson(fullBoard, (fight) => fight.EnableStrength(true)) },
    {
      desc: "出boss",
      delayTime: 2,
      onEnd: direct((fight) => fight.SendStartWave(5, 0, true, 1)),
    },
    { onStart: awaitBoss(LOCAL_MESSAGE.Localmsg_BossSkillHit) },
    {
      onStart: direct(pause),
      delayTime: 1,
      command: together(say(716), frame("bottomBg/field/tiled_1_0")),
      onEnd: act(hideFrames),
    },
    {
      command: remark(717),
      onEnd: direct((fight) => {
        hideDialogue();
        resume(fight);
      }),
    },
    { onStart: awaitBoss(LOCAL_MESSAGE.Localmsg_BossSkillHit) },
    mergeStep(10, 5, 718),
  ],
};
