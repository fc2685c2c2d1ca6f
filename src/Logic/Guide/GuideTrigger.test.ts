/*
 * Checks which tutorial task the trigger picks for a given scene and progress, and what it does
 * when a task ends. Most tests replace `runTask` by a mock that never reports back, so a task
 * stays open until `endLast` calls its callback. Those about scenes, lessons and waiting restore
 * the real method, since they need a real lesson to be running.
 */
import { beforeAll, expect, type Mock, test, vi } from "vitest";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, sent, unread } from "@/testing/client";
import { noteEvents } from "@/testing/events";
import { openGuide } from "@/testing/guide";
import { logIn } from "@/testing/player";
import { emptyScene } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { GuideController, LEFT_ALONE } from "./GuideController";

/**
 * With these passed as well as 401, the lobby at 301 has nothing left to show.
 */
const features = [10001, 10002, 10003, 10004, 10006, 10007];

const { GuideScene_MainScene } = tab.GuideScene;

let runTask: Mock<GuideController["runTask"]>;

beforeAll(prepareClient);

/** Tells which tasks begin; a test ends them. */
function open(scene: string, guideTrunk: number, guideBranch: number[] = []): void {
  // A copy, so that nothing recorded during a test can reach `features`, which several tests
  // share.
  logIn({ guideTrunk, guideBranch: [...guideBranch] });
  emptyScene(scene);
  connect();
  runTask = vi.spyOn(openGuide(), "runTask").mockImplementation(() => {});
}

/**
 * Set by the trigger just before `runTask`, so it is there with the real method, too.
 */
const openedRow = () => GuideController.Instance?.runningGuideData?.GuidID;
const started = () => runTask.mock.calls.map(([, id]) => id);
/**
 * The third argument is the trigger's callback: nothing means success, anything else is the
 * failure.
 */
const endLast = (failure?: unknown) => runTask.mock.calls.at(-1)?.[2](failure);
const check = () => Net.pushLoaclMessage(LOCAL_MESSAGE.CheckGuide);

test.each([
  ["a newcomer in the lobby is shown the way into the first fight", "MainScene", 0, [], [10005]],
  ["before the third fight, the fight button", "MainScene", 200, [], [10003]],
  ["after it, the first reward", "MainScene", 300, [10003], [301]],
  ["then the name", "MainScene", 301, [10003], [401]],
  ["then the features of the lobby", "MainScene", 301, [401, 10003], [10001]],
  ["and nothing more", "MainScene", 301, [401, ...features], []],
  ["fights of experienced players have no script", "FightScene", 400, [], []],
])("%s", (_, scene, trunk, branch, expected) => {
  open(scene, trunk, branch);
  check();
  expect(started()).toEqual(expected);
});

test("a task that ends well is recorded and makes room for the next; the pages can be turned again", () => {
  open("MainScene", 301, features);
  const turning = noteEvents(LOCAL_MESSAGE.EnablePageViewTouch);
  check();
  // The mock makes no lesson, so `isGuiding` is false here; it is the trigger's own `isRunning`
  // that turns this check away.
  check();
  expect(started()).toEqual([401]);
  endLast();
  expect(sent(Ptl.GuideSetStepReq)).toMatchObject({ guideStepID: 401, isTrunk: false });
  // Once forbidden when the check began, once allowed when the rows were through.
  expect(turning).toHaveLength(2);
  check();
  expect(started()).toEqual([401]);
});

test("one that fails isn't recorded", () => {
  open("MainScene", 301, features);
  check();
  // On a branch a failure only moves on to the next row, and here the rest are passed. As 401
  // wasn't recorded, the next check begins it again.
  endLast("no changeName");
  expect(unread()).toEqual([]);
  check();
  expect(started()).toEqual([401, 401]);
});

test("whoever has left a lesson alone isn't taught the next one at once", () => {
  open("MainScene", 301);
  check();
  // Unlike other failures this one ends the whole pass, so 10001 doesn't follow.
  endLast(LEFT_ALONE);
  expect(started()).toEqual([401]);
  check();
  // 401 was still open to the second check, and its ordinary failure lets 10001 begin in the same
  // pass.
  endLast("another failure");
  expect(started()).toEqual([401, 401, 10001]);
});

test("a task ends with its scene", () => {
  open("MainScene", 0);
  runTask.mockRestore();
  check();
  expect(GuideController.isGuiding()).toBe(true);
  // Any scene but the lobby will do: the task is cancelled, and no new check follows that could
  // start another.
  Net.pushLoaclMessage(LOCAL_MESSAGE.SceneLoaded, "LoadingScene");
  expect(GuideController.isGuiding()).toBe(false);
});

test("a lesson takes the place of all that runs, and lives until the lobby is back", () => {
  const teacher = { GuidID: 2001, Type: tab.GuideType.GuideType_Teacher, PreGuide: [] };
  const rows = tab.Data.GuideTable.map((row) => ({ ...row }));
  useRows({
    GuideTable: [...rows, { ...teacher, Scene: GuideScene_MainScene, ScriptName: "task_201" }],
  });
  open("MainScene", 200);
  runTask.mockRestore();
  check();
  expect(openedRow()).toBe(10003);
  // The trigger raises its pass number before it cancels 10003, so the cancelled row can't carry
  // on with its old list.
  Net.pushLoaclMessage(LOCAL_MESSAGE.CheckTeacherGuide, 2001);
  expect(openedRow()).toBe(2001);
  Net.pushLoaclMessage(LOCAL_MESSAGE.SceneLoaded, "FightScene");
  expect(openedRow()).toBe(2001);
  // Cancelling the lesson calls its callback, which checks the guide again. Just the messages name
  // other scenes: the running one is still the lobby, as 10003 needs.
  Net.pushLoaclMessage(LOCAL_MESSAGE.SceneLoaded, "MainScene");
  expect(openedRow()).toBe(10003);
});

test("a task that waits for its occasion leaves the lobby as it is, and makes room for others", () => {
  // Leaves 10007 as the one task still to be done.
  const others = features.filter((id) => id !== 10007);
  open("MainScene", 301, [401, ...others]);
  runTask.mockRestore();
  check();
  expect([openedRow(), GuideController.isGuiding()]).toEqual([10007, false]);
  expect(GuideController.Instance?.touchMask.node.active).toBe(false);
  // An unseen task doesn't hold off a check: it is cancelled and the rows are gone through anew,
  // which ends at 10007 again.
  check();
  expect(openedRow()).toBe(10007);
});
