import { FightInstance } from "@/Logic/Fight/FightScene";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { GuideController } from "../GuideController";
import { GuideSlide } from "../GuideSlide";
import type { GuideTask } from "../GuideTask";
import {
  act,
  click,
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
  report,
  resume,
  say,
  setUpFight,
  showFightTips,
  together,
  towers,
  until,
} from "../scripting";
import { DisableTouchMask, EnableTouchMask, IsInRookiePvP, Occurrence } from "../waits";

const build = click("uiNode/btnBuild");

const merge = new Occurrence(LOCAL_MESSAGE.CompoundEnemy);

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
      onEnd: direct(pause),
    },
    {
      desc: "第一次合成",
      onStart(done) {
        merge.watch();
        showFightTips(false);
        directNow((fight) => fight.EnableCompound(true));
        const [from, to] = [1, 3].map((cell) => FightInstance?.getbottomGridBoundingbox(cell));
        if (!from || !to) return done("no board");
        GuideController.Instance?.touchMask.open(from);
        GuideSlide.show(from, to).then(() => done());
      },
      command: either(
        remark(202),
        until((done) => merge.await(done)),
      ),
      onEnd: (done) =>
        merge.await(() => {
          Net.pushLoaclMessage(LOCAL_MESSAGE.HideGuideSlide);
          hideDialogue();
          directNow(resume);
          done();
        }),
    },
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
        fight.AddMana(100);
        fight.EnableStrength(true);
      }),
    },
    {
      onStart: direct(pause),
      command: together(remark(208), inTurn(click("deck_3"), report("200_点击强化升星伊芙"))),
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
