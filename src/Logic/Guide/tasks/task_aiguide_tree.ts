/*
 * Shows what to do with the stumps that a boss makes of heroes. The lesson waits for a stump on
 * cell 5, explains it in two texts while the fight stands still, then waits for a second one on
 * cell 10 and has the two merged.
 */
import type { FightScene } from "@/Logic/Fight/FightScene";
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

/** 树桩 */
const STUMP = 15001;

/**
 * An empty cell gives undefined, which is no stump, so the wait goes on.
 */
const isStump =
  (cell: number) =>
  ({ bottomTowerGrid }: FightScene): boolean =>
    bottomTowerGrid[cell]?.CardId === STUMP;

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
    { onStart: awaitBoss(isStump(5)) },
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
    { onStart: awaitBoss(isStump(10)) },
    mergeStep(10, 5, 718),
  ],
};
