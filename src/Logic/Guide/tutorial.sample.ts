/*
 * Shows single hints of the tutorial by themselves. Each sample opens a fight or a lobby and then
 * runs one command there as a task with a single step, so no lesson has to be played up to that
 * point.
 */
import type { Samples } from "@/dev/samples";
import { FightInstance } from "@/Logic/Fight/FightScene";
import { openFight } from "@/testing/fight";
import { openGuide } from "@/testing/guide";
import { openLobby } from "@/testing/lobby";
import { Command } from "./Command";
import { GuideSlide } from "./GuideSlide";
import type { CommandRecord } from "./GuideTask";
import { click, frame, remark, say, showFightTips, showWay, together } from "./scripting";

const inFight = async (command: CommandRecord) => {
  await openFight();
  showFightTips(false);
  openGuide().runTask({ name: "sample", steps: [{ command }] }, undefined, () => {});
};

const inLobby = async (command: CommandRecord) => {
  await openLobby({ guideTrunk: 300, rankData: { score: 30 } });
  openGuide().runTask({ name: "sample", steps: [{ command }] }, undefined, () => {});
};

/**
 * Each entry is a function, so nothing opens until a sample is called.
 */
export default {
  "a button to press": () => inFight(together(remark(101), click("uiNode/btnBuild"))),
  "the enemies' way": () => inFight(together(say(105), showWay, frame("bottomHeart"))),
  "two towers to merge": async () => {
    await inFight(remark(202));
    // Without a fight both boxes are undefined, and the check below then leaves the slide out.
    const [from, to] = [1, 3].map((cell) => FightInstance?.getbottomGridBoundingbox(cell));
    if (from && to) await GuideSlide.show(from, to);
  },
  "two towers to swap": () =>
    inFight(together(remark(303), { cmd: Command.ExchangeTips, args: "bottomBg/field/tiled_1_3" })),
  "a boss": () => inFight(say(304)),
  "the first reward": () => inLobby(together(remark(700), click("starsbg"))),
} satisfies Samples;
