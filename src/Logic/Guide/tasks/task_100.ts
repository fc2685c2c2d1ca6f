/*
 * Scripts a fight from the first tower to the button that leaves it. A step's onStart waits for or
 * prepares a situation, its command shows texts and frames or asks for a click, and its onEnd
 * clears away what was shown and lets the fight go on. Each pause therefore needs its resume in
 * the same or a later step. While the script only waits for mana or for the fight's end, the touch
 * mask is off, so that the player can play.
 */
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import type { GuideTask } from "../GuideTask";
import {
  act,
  build,
  confirm,
  direct,
  directNow,
  endOfLesson,
  frame,
  hideDialogue,
  hideFrames,
  hideWay,
  inTurn,
  pause,
  remark,
  report,
  resume,
  say,
  setUpFight,
  showFightTips,
  showWay,
  together,
  towers,
} from "../scripting";
import {
  DisableTouchMask,
  EnableTouchMask,
  hasEnemies,
  IsInRookiePvP,
  WaitFightEnd,
  WaitLocalMsg,
  waitInFight,
} from "../waits";

/** Towers, mana and hearts: the player builds, and the enemies come. */
export const task: GuideTask = {
  name: "第1场战斗",
  finish: false,
  condition: IsInRookiePvP,
  steps: [
    {
      onStart: setUpFight((fight, scene) => {
        // Pairs of cell and place in the deck: [7, 1] puts the card at index 1 on cell 7.
        fight.customBuild = towers([7, 1], [14, 0], [5, 2], [1, 1], [3, 1], [4, 0], [9, 2]);
        fight.EnableLordSkill(false);
        fight.SetFightEndDelay(1.5);
        fight.EnableCompound(false);
        fight.EnableStrength(false);
        scene.hideTop();
      }),
    },
    {
      command: together(remark(101), inTurn(build, report("100_点击按钮召唤出艾比"))),
      onEnd: act(hideDialogue),
    },
    {
      delayTime: 1,
      command: together(say(102), frame("GuideManaNode")),
      onEnd: act(hideFrames),
    },
    {
      command: together(
        remark(103),
        inTurn(build, build, build, report("100_点击3次按钮召唤出黑桃、露娜、艾比")),
      ),
      onEnd: act(hideDialogue),
    },
    {
      desc: "出怪战斗开始",
      delayTime: 0.5,
      onEnd: direct((fight) => {
        // Paused before the enemy is ordered, so that it can't walk off while the next step
        // explains it.
        pause(fight);
        fight.addGuideEnemy(true, 8, 100);
      }),
    },
    {
      desc: "提示敌人出现",
      // The order goes out in the step before, so the texts wait until the scene really has an
      // enemy.
      onStart: (done) => waitInFight(hasEnemies, done),
      delayTime: 0.1,
      command: together(say(105), frame("ground/FrameTipsTartget"), showWay, frame("bottomHeart")),
      onEnd: direct((fight) => {
        hideFrames();
        hideWay();
        resume(fight);
      }),
    },
    {
      desc: "提示杀敌得银币",
      // Asks for the state, not for the event of a fall, so an enemy that fell unnoticed counts as
      // well.
      onStart: (done) =>
        waitInFight(
          (scene) => !hasEnemies(scene),
          () => {
            // No enemy is left to hold still, so the game alone is paused, and onEnd resumes just
            // that.
            directNow((fight) => fight.SendPauseGame());
            done();
          },
        ),
      command: together(say(106, 107), frame("GuideManaNode")),
      onEnd: direct((fight) => {
        hideFrames();
        fight.SendResumeGame();
      }),
    },
    {
      delayTime: 0.2,
      onEnd: direct((fight, scene) => {
        fight.SendStartWave(100, 0, true, 1);
        scene.enableStrengthTips = false;
        // setUpFight has turned the fight's own tips off; from the first wave on they may show
        // again.
        showFightTips(true);
      }),
    },
    {
      onStart(done) {
        DisableTouchMask();
        directNow((fight) => fight.StartListenUpdateAddMana());
        // Each enemy that falls brings some, and the fight's end ends the lesson.
        WaitLocalMsg(LOCAL_MESSAGE.UpdateAddMana, () => {
          // Stops the fight at once, where direct might first wait for a board.
          directNow(pause);
          EnableTouchMask();
          done();
        });
      },
      delayTime: 0.1,
      command: together(say(108), frame("bottomBg/field/tiled_2_4")),
      onEnd: direct((fight) => {
        // Ends the listening begun in onStart, before the fight resumes and more mana comes in.
        fight.ClosedListenUpdateAddMana();
        hideFrames();
        resume(fight);
      }),
    },
    {
      onStart(done) {
        DisableTouchMask();
        WaitFightEnd(() => {
          EnableTouchMask();
          done();
        });
      },
      command: inTurn(confirm("yes"), report("100_战斗结束,点击确定按钮,获得新英雄伊芙")),
    },
    {
      onStart: act(DisableTouchMask),
      command: inTurn(confirm("btn_exit_uplv"), report("100_点击确定按钮,进入第二场战斗")),
      onEnd: endOfLesson,
    },
  ],
};
