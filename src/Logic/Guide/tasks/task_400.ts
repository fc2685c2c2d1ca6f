/*
 * Opens the fourth fight with a dialogue, then starts the wave with no arguments and an empty
 * setup, leaving the play undirected.
 */
import type { GuideTask } from "../GuideTask";
import { direct, endOfLesson, say, setUpFight, showFightTips } from "../scripting";
import { IsInRookiePvP } from "../waits";

/** The last directed fight is one like all others. */
export const task: GuideTask = {
  name: "第4场战斗",
  finish: false,
  condition: IsInRookiePvP,
  steps: [
    { desc: "开场对话", onStart: setUpFight(() => {}), command: say(400) },
    {
      onStart: direct((fight) => {
        fight.SendStartWave();
        showFightTips(true);
      }),
    },
    { onEnd: endOfLesson },
  ],
};
