import type { CustomBuild, FightPvPRookie } from "@/Logic/Fight/FightPvPRookie";
import { FightInstance, type FightScene } from "@/Logic/Fight/FightScene";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { Command } from "./Command";
import type { CommandRecord, DialogueIds, Hook } from "./GuideTask";
import { GetRookieFight, isBoardAwaited, WaitEnterScene, waitUntil } from "./waits";

/* Short words for the tasks' scripts. */

export const click = (args: string): CommandRecord => ({ cmd: Command.Click, args });
/** The same for what costs mana: until the board has come anew, it can't be had. */
export const buy = (args: string): CommandRecord => ({
  cmd: Command.Click,
  args,
  isHeard: () => !isBoardAwaited(),
});
export const build = buy("uiNode/btnBuild");
/** `click` without darkness, where there is something to admire. */
export const confirm = (args: string): CommandRecord => ({ cmd: Command.ClickNoMask, args });
export const clickFreely = (args: string): CommandRecord => ({
  cmd: Command.ClickNoncoercive,
  args,
});
export const say = (...id: number[]): CommandRecord => ({ cmd: Command.Dialogue, args: { id } });
/** Stays until `hideDialogue`. */
export const remark = (...id: number[]): CommandRecord => ({
  cmd: Command.DialogueNonmodal,
  args: id satisfies DialogueIds,
});
export const frame = (args: string): CommandRecord => ({ cmd: Command.FrameTips, args });
export const report = (args: string): CommandRecord => ({ cmd: Command.ReportedEvent, args });
export const inTurn = (...args: CommandRecord[]): CommandRecord => ({ cmd: Command.Serial, args });
export const together = (...args: CommandRecord[]): CommandRecord => ({
  cmd: Command.Parallel,
  args,
});

/** Whichever of them can be done. */
export const either = (...args: CommandRecord[]): CommandRecord => ({ cmd: Command.Some, args });
export const until = (args: (done: () => void) => void): CommandRecord => ({
  cmd: Command.Custom,
  args,
});
/** Points out the way of the enemies. */
export const showWay: CommandRecord = { cmd: Command.WalkPathTips, args: true };

export const hideWay = () =>
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyGuideWalkPath, false);
export const hideDialogue = () => Net.pushLoaclMessage(LOCAL_MESSAGE.HideDialogue);
export const hideFrames = () => Net.pushLoaclMessage(LOCAL_MESSAGE.HideFrameTips);

/** Whether the lobby's pages can be turned. */
export const allowPaging = (on: boolean) =>
  Net.pushLoaclMessage(LOCAL_MESSAGE.GuideEnablePageViewEvent, on);

/** Whether the fight itself tells a newcomer what could be done next. */
export const showFightTips = (on: boolean) =>
  Net.pushLoaclMessage(LOCAL_MESSAGE.EnableFightTips, on);

/** A hook that does something and goes on at once. */
export const act =
  (work: () => void): Hook =>
  (done) => {
    work();
    done();
  };

/** The same with the directed fight and its scene, once they take orders. */
export const direct =
  (work: (fight: FightPvPRookie, scene: FightScene) => void): Hook =>
  (done) => {
    const order = () => {
      directNow(work);
      done();
    };
    if (isBoardAwaited()) waitUntil(() => !isBoardAwaited(), order);
    else order();
  };

/** How a fight's script begins. */
export const setUpFight =
  (work: (fight: FightPvPRookie, scene: FightScene) => void): Hook =>
  (done) =>
    WaitEnterScene("FightScene", () => {
      showFightTips(false);
      directNow(work);
      done();
    });

export function directNow(work: (fight: FightPvPRookie, scene: FightScene) => void): void {
  const fight = GetRookieFight();
  if (fight && FightInstance) work(fight, FightInstance);
}

/** Cells with the cards that go there, by their place in the deck. */
export const towers = (...builds: [gridIndex: number, deckIndex: number][]): CustomBuild[] =>
  builds.map(([gridIndex, deckIndex]) => ({ gridIndex, deckIndex }));

/** Nothing moves while the player reads. */
export function pause(fight: FightPvPRookie): void {
  fight.SendPauseGame();
  fight.setPauseEnemy(true);
}

export function resume(fight: FightPvPRookie): void {
  fight.SendResumeGame();
  fight.setPauseEnemy(false);
}

/** Ends a task whose progress the server records: nothing else begins in the same fight. */
export const endOfLesson: Hook = (done) => done("fight guide done");
