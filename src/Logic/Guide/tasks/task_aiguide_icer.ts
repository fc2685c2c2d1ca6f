import type { GuideTask } from "../GuideTask";
import { mergeStep } from "../mergeStep";
import { act, direct, frame, hideFrames, pause, say, together } from "../scripting";
import { awaitBoss, fullBoard, setUpLesson } from "../teaching";

/** A merge thaws a frozen hero. */
export const task: GuideTask = {
  name: "冰冻boss引导",
  finish: false,
  steps: [
    { onStart: setUpLesson(fullBoard, (fight) => fight.EnableStrength(true)) },
    {
      desc: "出boss",
      delayTime: 2,
      onEnd: direct((fight) => fight.SendStartWave(4, 0, true, 1)),
    },
    { onStart: awaitBoss(({ bottomTowerGrid }) => bottomTowerGrid[10]?.isFreezing === true) },
    {
      onStart: direct(pause),
      delayTime: 1,
      command: together(say(714), frame("bottomBg/field/tiled_2_0")),
      onEnd: act(hideFrames),
    },
    mergeStep(11, 10, 715),
  ],
};
