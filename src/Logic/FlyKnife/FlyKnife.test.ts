/*
 * Plays the knife game through its real window: each case logs in, puts a week of data in place,
 * opens the window and mostly starts a run by tapping a reward row. Time moves on just as far as
 * run() is told, so the waits are fitted to the lengths of flights, bounces and the one-second
 * tick.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { getLoaded, Prefab } from "@/engine";
import { FunctionDataManager } from "@/Logic/Main/FunctionDataManager";
import { getServerUtcTime, openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { connect, prepareClient, receive } from "@/testing/client";
import { logIn } from "@/testing/player";
import { clock, emptyScene, run, tap } from "@/testing/stage";
import { RunStatus } from "./FlyKnifeStage";

const { Running, Bounced } = RunStatus;

beforeAll(prepareClient);
beforeEach(connect);

/**
 * Day 7 is reached and no reward is claimable, so every day can be chosen. The data must be there
 * before the popup opens, as the window hides itself without it.
 */
async function openWindow(closesIn = 86_400) {
  emptyScene();
  logIn();
  FunctionDataManager.Instance.flyKnifeData = new proto.Msg_GetKnifeThrowingDataRsp({
    closeUTC: getServerUtcTime() + closesIn,
    curtDay: 7,
    gateDataList: [1, 2, 3, 4, 5, 6, 7].map(
      (gateId) => new proto.KnifeThrowingGateData({ gateId, awardStatus: [0, 0, 0] }),
    ),
  });
  const window = (await openPopup("prefab/FlyKnifeNode"))!;
  await run(0.5);
  return window;
}

async function startRun(day = 1) {
  const window = await openWindow();
  window.onTouchDay(day);
  // No score has been made yet, so the first row offers to start.
  tap(window.awards[0]!.btnGo);
  return window;
}

test("what ends a run is there before the run, since the line may be cut by then", async () => {
  // A copy left by an earlier test could otherwise satisfy the last line.
  getLoaded(Prefab, "prefab/ConfirmTips")?.whenReleased?.();
  await openWindow();
  expect(getLoaded(Prefab, "prefab/ConfirmTips")).not.toBeNull();
});

test.each([
  [15, Running],
  [-345, Running],
  [180, Running],
  [14, Bounced],
  [-14, Bounced],
  [350, Bounced],
  [-350, Bounced],
])("a knife that comes upon one at %i degrees: %i", async (angle, status) => {
  // With the target at rest, the angle set by hand is still the same when the second knife
  // arrives. The last wait covers flight, bounce and delay: 0.15 + 0.35 + 0.01 seconds.
  const { stage } = await startRun();
  stage.setTargetRotation(0);
  tap(stage.node);
  await run(0.2);
  stage.knifeNodeArr[0]!.angle = angle;
  tap(stage.node);
  await run(0.55);
  expect(stage.status).toBe(status);
});

test("a knife turns with the target from where it has landed, and only one flies at a time", async () => {
  const { stage } = await startRun();
  // The second and third taps fall into the first knife's flight and cost nothing.
  for (let i = 0; i < 3; i++) tap(stage.node);
  await run(0.15);
  expect([stage.knifeNodeArr.length, stage.count]).toEqual([1, 99]);
  const [knife] = stage.knifeNodeArr;
  expect(knife!.position).toEqual({ x: 0, y: -80 });
  const { angle } = stage.targetNode;
  // 45 frames at 2 degrees make 90, a quarter turn from the lowest point of the circle to its
  // rightmost, 180 from the centre at (0, 100).
  await run(45 / 60);
  expect([knife!.angle, stage.targetNode.angle - angle]).toEqual([90, 90]);
  expect(knife!.x).toBeCloseTo(180);
  expect(knife!.y).toBeCloseTo(100);
});

test.each([
  { day: 7, draws: [0.5], speed: 2, what: "stays" },
  { day: 2, draws: [0.4, 0.9], speed: 3, what: "grows" },
  { day: 7, draws: [0.1, 0.6, 0.9], speed: 5, what: "grows a lot" },
  { day: 7, draws: [0.1, 0.4, 0.2], speed: -3, what: "turns back" },
])("every three seconds the speed may change: it $what", async ({ day, draws, speed }) => {
  const { stage } = await startRun(day);
  await run(1.5);
  const left = [...draws];
  // A draw beyond the listed ones gives NaN, which would end up in the speed and fail the case.
  clock.random = () => left.shift() ?? Number.NaN;
  await run(1.6);
  expect(stage.targetRotation).toBe(speed);
});

test("the window closes with the event, also in the middle of a run", async () => {
  for (const end of [
    () => receive(Ptl.KnifeThrowingChangePush, { open: false }),
    () => (FunctionDataManager.Instance.flyKnifeData!.closeUTC = getServerUtcTime()),
  ]) {
    await startRun();
    end();
    await run(1.5);
    expect(openedPopup("prefab/FlyKnifeNode")).toBeNull();
    // The end of a run announced after closing must not bring up the dialog, as the window's
    // listeners should be gone.
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_FLY_KNIFE_OVER);
    await run(0.5);
    expect(openedPopup("prefab/ConfirmTips")).toBeNull();
  }
});
