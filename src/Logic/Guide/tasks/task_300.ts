/*
 * Directs the third fight, against an opponent who builds towers of its own. After four builds the
 * wave starts, and timed stretches of play lead to three lessons: the hearts, the swap of two
 * towers, and the lord's skill once a boss is there. Each lesson pauses the fight and must resume
 * it before play goes on. The end is awaited too, since only a win records the lesson.
 */
import { Role } from "@/Logic/Common/account/Role";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { Command } from "../Command";
import { THIRD_FIGHT_LESSON } from "../GuideConfig.rules";
import type { GuideTask } from "../GuideTask";
import {
  act,
  build,
  buy,
  confirm,
  direct,
  directNow,
  either,
  endOfLesson,
  frame,
  hideDialogue,
  hideFrames,
  inTurn,
  pause,
  remark,
  resume,
  say,
  setUpFight,
  showFightTips,
  together,
  towers,
  until,
} from "../scripting";
import {
  DisableTouchMask,
  EnableTouchMask,
  hasBoss,
  IsInRookiePvP,
  WaitFightEnd,
  waitInFight,
  waitMerged,
} from "../waits";

/** The cells of the towers that change places. */
const SWAP = [8, 3] as const;
/**
 * Used twice by the swap step: to end its command, and to hold back its clean-up.
 */
const swapped = (done: () => void) => waitMerged(...SWAP, done);

/** An opponent who builds, too: the player swaps towers, meets a boss and casts the lord's skill. */
export const task: GuideTask = {
  name: "第3场战斗",
  finish: false,
  condition: IsInRookiePvP,
  steps: [
    {
      onStart: setUpFight((fight) => {
        fight.EnableLordSkill(false);
        // Names each of the fifteen cells once, so the board can be filled completely. The first
        // four builds take cells 6, 13, 8 and 3, which gives both cells of SWAP a tower, hero 4 in
        // cell 8 and hero 3 in cell 3.
        fight.customBuild = towers(
          [6, 1],
          [13, 3],
          [8, 4],
          [3, 3],
          [2, 2],
          [9, 2],
          [4, 0],
          [10, 0],
          [0, 3],
          [14, 2],
          [11, 1],
          [5, 3],
          [7, 1],
          [1, 2],
          [12, 0],
        );
      }),
      onEnd: direct((fight) => fight.StartBuildNpcTower(towers([7, 0], [1, 3]), 0.3)),
    },
    {
      desc: "npc建造4个塔",
      delayTime: 1,
      command: together(remark(300), inTurn(build, build, build, build)),
      onEnd: act(hideDialogue),
    },
    {
      onStart: direct((fight, scene) => {
        fight.SendStartWave(300, 101);
        showFightTips(true);
        // Off until the swap step, which needs the towers of cells 8 and 3 where they were built.
        scene.enableCompound = false;
        fight.StartBuildNpcTower(
          towers([7, 0], [10, 0], [14, 1], [9, 3], [2, 4], [4, 0], [8, 1], [5, 0]),
        );
      }),
    },
    { delayTime: 5 },
    {
      onStart: direct((fight) => {
        showFightTips(false);
        pause(fight);
      }),
      delayTime: 0.1,
      command: together(say(301), frame("bottomHeart")),
      onEnd: direct((fight) => {
        hideFrames();
        resume(fight);
      }),
    },
    {
      onStart: act(() => {
        DisableTouchMask();
        showFightTips(true);
      }),
      delayTime: 15,
    },
    {
      desc: "拖动拉斯特和伊芙替换",
      onStart: direct((fight, scene) => {
        DisableTouchMask();
        pause(fight);
        scene.enableCompound = true;
        // Narrows the move to the two cells of SWAP, so that the player can't drag another tower
        // instead. With five cells to a row, the hint on tiled_1_3 stands at 1 * 5 + 3 = 8, the
        // first of them.
        scene.setCanCompoundTowerArea(...SWAP);
        showFightTips(false);
      }),
      delayTime: 0.1,
      command: together(
        { cmd: Command.ExchangeTips, args: "bottomBg/field/tiled_1_3" },
        either(remark(303), until(swapped)),
      ),
      // The command may also end with the remark, so the swap itself is awaited here before the
      // fight resumes.
      onEnd: (done) =>
        swapped(() => {
          Net.pushLoaclMessage(LOCAL_MESSAGE.HideExchangeTips);
          hideDialogue();
          directNow((fight, scene) => {
            resume(fight);
            scene.closeDesignatedSpotCompound = true;
          });
          // Comes last: the next step counts its time of play from a fight that already runs.
          done();
        }),
    },
    {
      onStart: direct((_fight, scene) => {
        DisableTouchMask();
        scene.enableStrengthTips = false;
        showFightTips(true);
      }),
      delayTime: 10,
    },
    {
      desc: "提示boss出现",
      onStart(done) {
        DisableTouchMask();
        // The player goes on playing until the boss is there. Only then do mask and pause come,
        // ahead of done, so that the text appears over a fight that stands still.
        waitInFight(hasBoss, () => {
          EnableTouchMask();
          directNow(pause);
          showFightTips(false);
          done();
        });
      },
      delayTime: 0.1,
      command: say(304),
    },
    {
      onStart: direct((fight) => {
        resume(fight);
        showFightTips(true);
        DisableTouchMask();
      }),
      delayTime: 15,
    },
    {
      desc: "点击虎王",
      onStart: direct((fight) => {
        EnableTouchMask();
        pause(fight);
        // The skill has been off since the setup; mana and skill arrive together, so the click on
        // guide_master can be carried out at once.
        fight.AddMana(200);
        fight.EnableLordSkill(true);
        showFightTips(false);
      }),
      delayTime: 0.1,
      command: together(remark(305), buy("guide_master")),
      onEnd: direct((fight) => {
        resume(fight);
        showFightTips(true);
        hideDialogue();
      }),
    },
    {
      desc: "点击确定结束战斗",
      onStart(done) {
        DisableTouchMask();
        WaitFightEnd((isWin) => {
          // A lost fight goes on to the exit button as well, but leaves the lesson open.
          if (isWin) Role.Instance.FinishGuide(THIRD_FIGHT_LESSON);
          EnableTouchMask();
          done();
        });
      },
      // A lost fight has a result of its own.
      command: either(confirm("btn_exit_uplv"), confirm("yes")),
      onEnd: endOfLesson,
    },
  ],
};
