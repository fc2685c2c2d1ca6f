/*
 * Teaches how to strengthen the towers of one card. The fight starts with one tower missing, which
 * the player builds first; then mana is given twice, each time for a purchase at deck_3. Each of
 * these three tasks halts the fight when it starts and lets it run again when it ends.
 */
import type { GuideTask } from "../GuideTask";
import { build, buy, direct, hideDialogue, pause, remark, resume, together } from "../scripting";
import { fullBoard, letPlay, setUpLesson } from "../teaching";

/** The last tower of a full board, and the card that most of them are of. */
const LAST = { gridIndex: 12, deckIndex: 3 };

/** Mana makes all towers of a card stronger at once. */
export const task: GuideTask = {
  name: "引导升星",
  finish: false,
  steps: [
    {
      onStart: setUpLesson(
        fullBoard.filter(({ gridIndex }) => gridIndex !== LAST.gridIndex),
        (fight) => {
          // The filter above leaves 14 of the 15 towers, without cell 12; this one fills the gap.
          fight.customBuild = [LAST];
          fight.EnableStrength(false);
          fight.EnableLordSkill(false);
        },
      ),
    },
    {
      desc: "出怪战斗开始",
      delayTime: 0.5,
      onEnd: direct((fight) => fight.SendStartWave(1, 101, true, 1)),
    },
    letPlay(4),
    {
      onStart: direct((fight) => {
        fight.AddMana(160);
        pause(fight);
      }),
      command: build,
      onEnd: direct(resume),
    },
    { delayTime: 3 },
    {
      onStart: direct((fight) => {
        // Locked until here, so that earlier mana can't go into strength.
        fight.EnableStrength(true);
        fight.AddMana(160);
        pause(fight);
      }),
      command: together(remark(708), buy("deck_3")),
      onEnd: direct((fight) => {
        hideDialogue();
        resume(fight);
      }),
    },
    {
      onStart: direct((fight) => {
        fight.AddMana(100);
        pause(fight);
      }),
      delayTime: 2,
      command: buy("deck_3"),
      onEnd: direct(resume),
    },
  ],
};
