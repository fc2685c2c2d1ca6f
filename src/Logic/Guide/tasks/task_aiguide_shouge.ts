import type { FightScene } from "@/Logic/Fight/FightScene";
import type { GuideStepRecord, GuideTask } from "../GuideTask";
import { mergeStep } from "../mergeStep";
import {
  act,
  buy,
  direct,
  directNow,
  frame,
  hideDialogue,
  pause,
  remark,
  resume,
  say,
  showFightTips,
  together,
} from "../scripting";
import { awaitBoss, fullBoard, hideHints, setUpLesson } from "../teaching";
import { DisableTouchMask } from "../waits";

/** Stands on a cell at which the boss aims: its own mark goes while the fight waits. */
const MARK = 20061;

/** A hero without a level left to lose. */
const isGone =
  (cell: number) =>
  ({ bottomTowerGrid }: FightScene): boolean =>
    !bottomTowerGrid[cell];

/** The boss takes aim at a cell, or has struck there while the device hung. */
const awaitAim = (cell: number) =>
  awaitBoss(
    (scene) => scene.aims.includes(cell) || isGone(cell)(scene),
    () =>
      directNow((fight) => {
        pause(fight);
        fight.setGridEffect(cell, MARK);
      }),
  );

const unmark = () => directNow((fight) => fight.removeGridEffect());

const show = (text: number, cell: string): GuideStepRecord => ({
  onStart: act(DisableTouchMask),
  delayTime: 1,
  command: together(say(text), frame(`bottomBg/field/${cell}`)),
  onEnd: act(hideHints),
});

/** The boss tells at whom it aims: two merges and the lord's shield come before its scythe. */
export const task: GuideTask = {
  name: "收割boss引导",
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
      onEnd: direct((fight) => fight.SendStartWave(6, 0, true, 1)),
    },
    { onStart: awaitBoss(isGone(4)), delayTime: 1 },
    {
      onStart: direct((fight) => {
        DisableTouchMask();
        pause(fight);
      }),
      command: together(say(725), frame("bottomBg/field/tiled_0_4")),
      onEnd: direct((fight) => {
        hideHints();
        resume(fight);
      }),
    },
    { onStart: awaitAim(10) },
    show(719, "tiled_2_0"),
    mergeStep(10, 11, 720, { whenMerged: unmark }),
    { onStart: awaitAim(3) },
    show(721, "tiled_0_3"),
    mergeStep(3, 8, 722, { whenMerged: unmark }),
    { onStart: awaitAim(1) },
    {
      desc: "点击堡垒",
      onStart: direct((fight) => {
        fight.AddMana(200);
        fight.EnableLordSkill(true);
        showFightTips(false);
      }),
      delayTime: 0.1,
      command: together(remark(723), buy("guide_master")),
      onEnd: direct((fight) => {
        resume(fight);
        unmark();
        showFightTips(true);
        hideDialogue();
      }),
    },
    { delayTime: 1 },
    {
      onStart: direct(pause),
      command: together(say(724), frame("bottomBg/field/tiled_0_1")),
      onEnd: direct((fight) => {
        resume(fight);
        hideHints();
      }),
    },
  ],
};
