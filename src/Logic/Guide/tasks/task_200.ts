/*
 * Directs the second fight, in which stretches of play alternate with lessons. A lesson pauses the
 * fight, shows a text or asks for a click, then clears the screen and resumes; between lessons the
 * touch mask is off and only a delay runs. The setup fixes the towers beforehand, because later
 * steps name their cells.
 */
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import type { GuideTask } from "../GuideTask";
import { mergeStep } from "../mergeStep";
import {
  act,
  build,
  buy,
  direct,
  endOfLesson,
  frame,
  hideDialogue,
  hideFrames,
  inTurn,
  pause,
  remark,
  report,
  resume,
  say,
  setUpFight,
  showFightTips,
  together,
  towers,
} from "../scripting";
import { DisableTouchMask, EnableTouchMask, IsInRookiePvP } from "../waits";

/** Two of a kind: the player merges them, and makes one hero stronger. */
export const task: GuideTask = {
  name: "第2场战斗",
  finish: false,
  condition: IsInRookiePvP,
  steps: [
    {
      onStart: setUpFight((fight, scene) => {
        fight.autoBuildTower = towers([1, 2], [2, 3], [10, 1], [12, 0], [14, 1]);
        fight.AddMana(110);
        Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyAutoBuildTower);
        // Pairs of cell and hero, used in order by the four builds below. The third puts hero 2
        // into cell 3, and cell 1 already holds hero 2 from the list above: mergeStep(1, 3) relies
        // on this pair.
        fight.customBuild = towers([5, 3], [9, 1], [3, 2], [13, 3], [11, 0]);
        fight.customCompound = [3, 0, 1, 1, 1, 1, 1, 1, 1, 1];
        fight.EnableLordSkill(false);
        fight.EnableCompound(false);
        fight.EnableStrength(false);
        fight.SetFightEndDelay(1.5);
        scene.hideTop();
      }),
    },
    {
      desc: "第二场战斗开始的对话",
      onStart: direct((fight, scene) => {
        // Stays paused through the dialogue and the four builds; the next step resumes, and only
        // then does the wave start.
        pause(fight);
        scene.enableWatchCardInfo = false;
      }),
      command: say(200),
    },
    {
      command: together(
        remark(201),
        inTurn(build, build, build, build, report("200_点击4次按钮召唤出伊芙、艾比、露娜、伊芙")),
      ),
      onEnd: direct((fight) => {
        hideDialogue();
        resume(fight);
      }),
    },
    { onEnd: direct((fight) => fight.SendStartWave(200, 0, true, 1)) },
    {
      onStart: act(() => {
        DisableTouchMask();
        showFightTips(true);
      }),
      delayTime: 12.5,
    },
    mergeStep(1, 3, 202, { desc: "第一次合成" }),
    { delayTime: 1 },
    {
      desc: "合成说明",
      onStart: direct((fight) => {
        DisableTouchMask();
        pause(fight);
      }),
      delayTime: 0.2,
      command: together(say(203), frame("bottomBg/field/tiled_0_3")),
      onEnd: direct((fight) => {
        // Cell 3, where the merge took place, loses its frame before the fight moves again.
        hideFrames();
        resume(fight);
      }),
    },
    {
      onStart: direct((_fight, scene) => {
        DisableTouchMask();
        scene.enableStrengthTips = false;
        showFightTips(true);
      }),
      delayTime: 18,
    },
    {
      onStart: act(() => {
        EnableTouchMask();
        showFightTips(false);
      }),
      delayTime: 0.2,
      onEnd: direct((fight) => {
        // Strengthening has been off since the setup. It comes back together with mana, just
        // before the step that asks the player to buy it.
        fight.AddMana(100);
        fight.EnableStrength(true);
      }),
    },
    {
      onStart: direct(pause),
      command: together(remark(208), inTurn(buy("deck_3"), report("200_点击强化升星伊芙"))),
      onEnd: direct((fight) => {
        DisableTouchMask();
        hideDialogue();
        resume(fight);
        showFightTips(true);
      }),
    },
    { onEnd: endOfLesson },
  ],
};
