import type { CustomBuild, FightPvPRookie } from "@/Logic/Fight/FightPvPRookie";
import { FightInstance, type FightScene } from "@/Logic/Fight/FightScene";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { GuideController } from "./GuideController";
import type { GuideStepRecord, Hook } from "./GuideTask";
import { act, directNow, hideDialogue, hideFrames, showFightTips, towers } from "./scripting";
import { DisableTouchMask, hasBoss, WaitLocalMsg, waitInFight } from "./waits";

/* What the lessons have in common that the player can choose in the lobby. */

/** Where the towers stand with which the boss lessons begin. */
export const fullBoard = towers(
  [0, 0],
  [1, 1],
  [2, 0],
  [3, 3],
  [4, 4],
  [5, 2],
  [6, 3],
  [7, 3],
  [8, 3],
  [9, 3],
  [10, 1],
  [11, 1],
  [12, 4],
  [13, 3],
  [14, 2],
);

/** The lesson begins in the lobby: it waits until the fight takes orders. */
export const setUpLesson =
  (board: readonly CustomBuild[], work: (fight: FightPvPRookie) => void): Hook =>
  (done) => {
    const begin = () => {
      showFightTips(false);
      directNow((fight, scene) => {
        fight.autoBuildTower = [...board];
        Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyAutoBuildTower);
        fight.SetFightEndDelay(1.5);
        fight.EnableCompound(false);
        scene.hideTop();
        fight.setSurrenderVisible(true);
        work(fight);
      });
      done();
    };
    WaitLocalMsg(LOCAL_MESSAGE.FightPvPRookieOnEnable, () =>
      WaitLocalMsg(LOCAL_MESSAGE.LocalMsg_FightReady, begin),
    );
  };

/** The player can only look on, or leave. */
function openWayOut(): void {
  const wayOut = FightInstance?.btnSurrenderForAiGuide;
  if (wayOut) GuideController.Instance?.touchMask.open(wayOut.worldBox());
}

/** Until the boss has come so far. */
export const awaitBoss =
  (hasCome: (scene: FightScene) => boolean, then: () => void = () => {}): Hook =>
  (done) => {
    openWayOut();
    waitInFight(hasCome, () => {
      then();
      done();
    });
  };

/** While the device hangs, the heroes may be done with him before the lesson is. */
export const untilBossFalls = (done: () => void): void =>
  waitInFight((scene) => !hasBoss(scene), done);

export const awaitBossFall: Hook = (done) => {
  openWayOut();
  untilBossFalls(done);
};

/** The fight goes on, and the player may do whatever there is to do. */
export const letPlay = (delayTime = 0): GuideStepRecord => ({
  onStart: act(() => {
    showFightTips(true);
    DisableTouchMask();
  }),
  delayTime,
});

export function hideHints(): void {
  hideDialogue();
  hideFrames();
}
