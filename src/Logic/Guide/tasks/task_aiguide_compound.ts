/*
 * Teaches filling the board and then merging. The fight stays paused while the player builds four
 * towers, then a wave starts, and after a short stretch of play the merge of cells 9 and 8 is
 * asked for.
 */
import type { GuideTask } from "../GuideTask";
import { mergeStep } from "../mergeStep";
import {
  build,
  direct,
  hideDialogue,
  inTurn,
  pause,
  remark,
  resume,
  together,
  towers,
} from "../scripting";
import { letPlay, setUpLesson } from "../teaching";

/** First the board is filled, then two of a kind are merged. */
export const task: GuideTask = {
  name: "铺满与合成",
  finish: false,
  steps: [
    {
      onStart: setUpLesson(
        towers(
          [0, 0],
          [1, 1],
          [2, 0],
          [4, 4],
          [5, 2],
          [7, 3],
          [8, 2],
          [10, 1],
          [12, 4],
          [13, 3],
          [14, 2],
        ),
        (fight) => {
          // Eleven towers stand already; these four take the cells left, 3, 6, 9 and 11. Cell 9
          // gets hero 2, the same as in cell 8, which makes the pair for the merge.
          fight.customBuild = towers([3, 3], [6, 3], [9, 2], [11, 1]);
          fight.customCompound = [3, 0, 1, 1, 1, 1, 1, 1, 1, 1];
          fight.EnableStrength(false);
        },
      ),
      onEnd: direct(pause),
    },
    {
      command: together(remark(709), inTurn(build, build, build, build)),
      onEnd: direct((fight) => {
        hideDialogue();
        resume(fight);
      }),
    },
    {
      desc: "出怪战斗开始",
      delayTime: 0.5,
      onEnd: direct((fight) => fight.SendStartWave(2, 101, true, 1)),
    },
    letPlay(4.5),
    mergeStep(9, 8, 710, { desc: "第一次合成" }),
  ],
};
