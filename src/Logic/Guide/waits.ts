import { runningScene } from "@/engine";
import type { Enemy } from "@/Logic/Fight/Enemy";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import { FightPvPRookie } from "@/Logic/Fight/FightPvPRookie";
import { FightInstance, type FightScene, FightStatus } from "@/Logic/Fight/FightScene";
import { isComingBack } from "@/Logic/Main/openInTurn";
import { isPopupOpen } from "@/Logic/Utils/GameUtils/popups";
import { type MessageId, type MessageOf, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import type { PayloadOf } from "@/Protocol/LocalPayload";
import { Net } from "@/Protocol/Net";
import { GuideController } from "./GuideController";
import type { Done, GuideStepRecord } from "./GuideTask";

/* What the tasks' hooks wait for. Whatever still waits when a task ends is dropped. */

/** Calls back with what the next event of a kind carries. */
export function WaitLocalMsg<Id extends LOCAL_MESSAGE>(
  id: Id,
  callback: (payload: PayloadOf<Id>) => void,
): void {
  const waiter = GuideController.Instance?.waiter;
  if (waiter) Net.listenLoaclMessage(id, callback, waiter, true);
}

/** The same for what the server answers. */
function waitAnswer<Id extends MessageId>(id: Id, callback: (answer: MessageOf<Id>) => void): void {
  const waiter = GuideController.Instance?.waiter;
  if (waiter) Net.listen(id, callback, waiter);
}

/** The same for the first event that fits. */
function waitFor<Id extends LOCAL_MESSAGE>(
  id: Id,
  fitting: readonly PayloadOf<Id>[],
  callback: () => void,
): void {
  WaitLocalMsg(id, (payload) => {
    if (fitting.includes(payload)) callback();
    else waitFor(id, fitting, callback);
  });
}

export function WaitEnterScene(name: string, callback: () => void): void {
  if (runningScene()?.name === name) callback();
  else waitFor(LOCAL_MESSAGE.SceneLoaded, [name], callback);
}

/** `name`: the path of its prefab with "_" for "/". */
export function WaitPopLayer(name: string, callback: () => void): void {
  waitFor(LOCAL_MESSAGE.PopLayer, [name], callback);
}

/** Until one of several pop-ups has closed. */
export function waitClosed(names: readonly string[], callback: () => void): void {
  waitFor(LOCAL_MESSAGE.DestroyPopLayer, names, callback);
}

/** Calls back once something is the case, whatever brings it about. */
export function waitUntil(isSo: () => boolean, callback: () => void): void {
  const guide = GuideController.Instance;
  const wait = () => guide?.scheduleOnce(() => look?.(), 0.1);
  const look = guide?.waiter?.whileItLasts(() => {
    if (isSo()) callback();
    else wait();
  });
  // A scene that has just loaded isn't complete yet.
  wait();
}

/**
 * The same in a fight. Its events get lost when the device hangs, since the board is built anew
 * then: what counts is how it looks.
 */
export const waitInFight = (isSo: (scene: FightScene) => boolean, callback: () => void): void =>
  waitUntil(() => FightInstance !== null && isSo(FightInstance), callback);

/** Until the server has sent the board anew, the fight takes no orders. */
export const isBoardAwaited = (): boolean =>
  FightInstance?.node.activeInTree === true && FightInstance.status === FightStatus.RequsetSnapshot;

export const hasEnemies = (scene: FightScene): boolean => scene.livingEnemies().length > 0;
export const hasBoss = (scene: FightScene): boolean =>
  scene.livingEnemies().some(({ IsBoss }) => IsBoss);

/** Until the towers of two cells can't be merged, which is so once they are. */
export const waitMerged = (source: number, target: number, callback: () => void): void =>
  waitInFight((scene) => {
    const { [source]: dragged = null, [target]: other = null } = scene.bottomTowerGrid;
    return !scene.canCompound(dragged, other);
  }, callback);

/** With the line the answer may get lost for which a lesson waits: then it comes another time. */
export const failWithLine = (done: Done): void =>
  WaitLocalMsg(LOCAL_MESSAGE.LocalMsg_Reconnect, () => done("line lost"));

/** The same once no pop-up is in the way, nor will be in a moment. */
export const waitFree = (callback: () => void): void =>
  waitUntil(() => !isPopupOpen() && !isComingBack(), callback);

/** What shows a reward: one, or several. */
const reveals = ["prefab_GetOneItem", "prefab_PullCardResult"];

/** Until the player has seen the reward that an answer brings, or it can't come any more. */
export function waitReward<Id extends MessageId>(
  id: Id,
  hasCome: (answer: MessageOf<Id>) => boolean,
  callback: () => void,
): void {
  waitAnswer(id, (answer) => {
    if (hasCome(answer)) waitClosed(reveals, callback);
    else callback();
  });
  // With a connection both the request and the answer may be lost.
  WaitLocalMsg(LOCAL_MESSAGE.LocalMsg_Reconnect, callback);
}

/** A script that doesn't wait for its fight's end is over with it. */
export function WaitFightEnd(callback: (isWin: boolean) => void): void {
  const guide = GuideController.Instance;
  if (guide) guide.awaitsFightEnd = true;
  WaitLocalMsg(LOCAL_MESSAGE.FightEnd, callback);
}

/** For lessons within a fight, as are those that follow. */
export const WaitAddEnemy = (callback: (enemy: Enemy) => void) =>
  WaitLocalMsg(LOCAL_MESSAGE.AddEnemy, callback);
export const WaitRemoveEnemy = (callback: (enemy: Enemy) => void) =>
  WaitLocalMsg(LOCAL_MESSAGE.RemoveEnemy, callback);
export const WaitRemoveBossEnemy = (callback: (enemy: Enemy) => void) =>
  WaitLocalMsg(LOCAL_MESSAGE.RemoveEnemyBoss, callback);
export const WaitRebornEnemy = (callback: (enemy: Enemy) => void) =>
  WaitLocalMsg(LOCAL_MESSAGE.RebornEnemy, callback);

/** What directs the fight that runs, if a script does. */
export function GetRookieFight(): FightPvPRookie | null {
  return FightInstance?.node.get(FightPvPRookie) ?? null;
}

/** Leaves the delay and the command out of this run of a step. */
export function SkipCommand(step: GuideStepRecord): void {
  step.skip_cmd = true;
}

export function EnableTouchMask(): void {
  GuideController.Instance?.touchMask.close();
}

export function DisableTouchMask(): void {
  GuideController.Instance?.touchMask.hide();
}

/** One of a newcomer's first fights. Lessons about single heroes follow scripts of their own. */
export function IsInRookiePvP(): boolean {
  const isFirstFight = FightMsgManager.Instance.fightType === proto.FightType.RookiePvP;
  const isDirected = GetRookieFight()?.enabled ?? false;
  return runningScene()?.name === "FightScene" && isDirected && isFirstFight;
}

export const SkipIfNotScene = (name: string) => (): boolean => runningScene()?.name !== name;
