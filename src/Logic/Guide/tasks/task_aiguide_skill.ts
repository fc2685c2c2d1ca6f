/*
 * Teaches the lord's skill against a boss. The steps run in order: the board is set up with the
 * skill locked, the boss is sent, and the fight stops once its entrance is over. The player is
 * then shown the boss and told to press guide_master, all in the halted fight. After that the
 * fight runs on until the boss has fallen, and a last remark closes the lesson.
 */
import type { GuideTask } from "../GuideTask";
import {
  act,
  buy,
  direct,
  either,
  frame,
  hideDialogue,
  pause,
  remark,
  resume,
  showFightTips,
  together,
  until,
} from "../scripting";
import {
  awaitBoss,
  awaitBossFall,
  fullBoard,
  hideHints,
  letPlay,
  setUpLesson,
  untilBossFalls,
} from "../teaching";
import { hasBoss } from "../waits";

/** While a boss makes its entrance, no lord can do anything. */
const ENTRANCE = 3;

/** The lord's skill is for the boss. */
export const task: GuideTask = {
  name: "引导使用领主",
  finish: false,
  steps: [
    {
      onStart: setUpLesson(fullBoard, (fight) => {
        fight.EnableStrength(false);
        fight.EnableLordSkill(false);
      }),
    },
    {
      desc: "出boss",
      delayTime: 2,
      onEnd: direct((fight) => fight.SendStartWave(3, 101, true, 1)),
    },
    letPlay(),
    {
      onStart: awaitBoss(hasBoss),
      delayTime: ENTRANCE,
      onEnd: direct(pause),
    },
    {
      delayTime: 0.1,
      command: together(remark(711), either(frame("guide_boss"), until(untilBossFalls))),
      onEnd: act(hideHints),
    },
    {
      desc: "点击虎王",
      onStart: direct((fight) => {
        fight.AddMana(200);
        // Unlocked only now, so the skill can't be spent before the boss is there.
        fight.EnableLordSkill(true);
        showFightTips(false);
      }),
      delayTime: 0.1,
      command: together(remark(712), buy("guide_master")),
      onEnd: direct((fight) => {
        // Ends the pause that began two steps earlier, after the boss's entrance.
        resume(fight);
        showFightTips(true);
        hideDialogue();
      }),
    },
    { onStart: awaitBossFall },
    {
      onStart: direct(pause),
      command: remark(713),
      onEnd: direct((fight) => {
        hideDialogue();
        resume(fight);
      }),
    },
  ],
};
