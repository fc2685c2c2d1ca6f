/*
 * Drives `FunctionDataManager` with server messages and checks the entries, their red dots and the
 * local events. Each test logs in to a new account, hands the manager a button, and then feeds it
 * responses and pushes as the server would send them. Since several causes can light one dot, the
 * tests first silence those they aren't about.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { addNode, type Node } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { setLocalData } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive, unread } from "@/testing/client";
import { pass } from "@/testing/clock";
import { noteEvents } from "@/testing/events";
import { logIn } from "@/testing/player";
import { emptyScene } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { FunctionDataManager } from "./FunctionDataManager";

const { OpenFunctionName_TreasureDraw, OpenFunctionName_FlyKnife } = tab.OpenFunctionName;
const { Failed } = proto.Msg_GetTreasureDrawDataRsp.ErrorCode;
const TICKET = FunctionDataManager.TreasureDrawId;
const DAY = 24 * 3600;

/**
 * Counted up before each test, so that no test logs in to an account that an earlier one has used:
 * `timed1`, `timed2` and so on.
 */
let accounts = 0;

beforeAll(async () => {
  await prepareClient();
  // The manager asks whether a feature is open before it requests anything, so both features need
  // a row here.
  useRows({
    OpenFunctionLimitTable: [OpenFunctionName_TreasureDraw, OpenFunctionName_FlyKnife].map(
      (FunctionName) => ({
        FunctionName,
        LimitType: tab.OpenFunctionType.OpenFunctionType_SeasonLevel,
      }),
    ),
  });
});
beforeEach(() => {
  emptyScene();
  connect();
  accounts++;
  logIn({ id: `timed${accounts}` });
});

/** A button with an icon and a red dot. */
function entry(): Node {
  // Starts hidden, so an entry that is active later must have been shown by the manager. The order
  // of the two children matters: the manager takes the second one for the dot.
  const button = addNode(emptyScene(), { active: false });
  addNode(button);
  addNode(button);
  return button;
}

const dotOf = (button: Node) => button.children[1]!.active;
const task = (taskId: number, state: number) => new proto.TreasureDrawTaskData({ taskId, state });

test("an entry shows while its feature runs, also on the next battle page", () => {
  const features = FunctionDataManager.Instance;
  const button = entry();
  features.reqTreasureDraw(button);
  expect(unread()).toContain("GetTreasureDrawDataReq");
  // A failed result is dropped before anything is stored, so the entry stays hidden.
  receive(Ptl.GetTreasureDrawDataRsp, { result: Failed });
  expect(button.active).toBe(false);
  receive(Ptl.GetTreasureDrawDataRsp, { seasonId: 3 });
  // Periods count from 0, so season 3 is period 2.
  expect([button.active, features.getTreasureDrawPeriod()]).toEqual([true, 2]);

  // Leaving the page drops only the buttons. The record stays, which lets the next entry show at
  // once.
  features.destroy();
  const next = entry();
  const asked = unread().length;
  features.reqTreasureDraw(next);
  // The same number of messages as before proves that the kept record was used and no second
  // request went out.
  expect([next.active, unread().length]).toEqual([true, asked]);
  receive(Ptl.PushTreasureDrawStatusChange, { open: false });
  // Closing the feature removes the record, and without one the period falls back to 0.
  expect([next.active, features.getTreasureDrawPeriod()]).toEqual([false, 0]);
});

// State 1 means that something can be claimed. In the last row one finished task among others is
// enough.
test.each<[string, Partial<proto.Msg_GetTreasureDrawDataRsp>, boolean]>([
  ["nothing to do", { taskData: [task(1, 0)], rewardData: new Map([[1, 0]]) }, false],
  ["a reward", { rewardData: new Map([[1, 1]]) }, true],
  ["a task that is done", { taskData: [task(1, 0), task(2, 1)] }, true],
])("the treasure draw's dot with %s", (_, data, red) => {
  // Marks the gifts as seen; otherwise they alone would light the dot in every row.
  setLocalData("treasureDrawGiftTime", "1", true);
  const button = entry();
  FunctionDataManager.Instance.reqTreasureDraw(button);
  receive(Ptl.GetTreasureDrawDataRsp, data);
  expect(dotOf(button)).toBe(red);
});

test("tasks of the treasure draw move on; when all begins anew, its gifts count as unseen", () => {
  const features = FunctionDataManager.Instance;
  const events = noteEvents(LOCAL_MESSAGE.LocalMsg_TreasureDrawChange);
  setLocalData("treasureDrawGiftTime", "1", true);
  const button = entry();
  features.reqTreasureDraw(button);
  receive(Ptl.GetTreasureDrawDataRsp, { taskData: [task(1, 0)], giftData: new Map([[1, 1]]) });
  const giftData = new Map([[2, 1]]);
  // Task 9 isn't in the record, task 1 is.
  receive(Ptl.RoleTreasureDrawChangePush, { taskData: [task(9, 1), task(1, 1)], giftData });
  // Only known tasks are updated, so task 9 must not turn up in the list.
  expect(features.treasureDrawData).toMatchObject({ taskData: [{ taskId: 1, state: 1 }] });
  // An ordinary push merges its gifts into the record: 1 stays and 2 is added.
  expect([...features.treasureDrawData!.giftData.keys()]).toEqual([1, 2]);
  // One event comes from the response and one from the push; the request itself raises none.
  expect([dotOf(button), events.length]).toEqual([true, 2]);

  // With `isZero` the lists are replaced instead of merged, so a push that brings no gifts leaves
  // none.
  receive(Ptl.RoleTreasureDrawChangePush, { isZero: true, taskData: [task(1, 0)] });
  expect(features.treasureDrawData?.giftData.size).toBe(0);
  // Task 1 is back at state 0, so it is the cleared gift mark that lights the dot.
  expect([dotOf(button), features.getTreasureDrawGiftRed(), events.length]).toEqual([
    true,
    true,
    3,
  ]);
});

test("a ticket for the treasure draw lights its dot", () => {
  const features = FunctionDataManager.Instance;
  setLocalData("treasureDrawGiftTime", "1", true);
  const button = entry();
  features.reqTreasureDraw(button);
  receive(Ptl.GetTreasureDrawDataRsp);
  // Dark before the ticket arrives, which shows that the ticket is what lights it below.
  expect(dotOf(button)).toBe(false);
  const updateItems = [new proto.ItemData({ id: "ticket", staticId: TICKET, count: 1 })];
  receive(Ptl.UpdateItemData, { updateItems });
  expect([Role.Instance.RoleItemAtrr.getItemCount(TICKET), dotOf(button)]).toEqual([1, true]);
});

test("the knife game's dot shows until the player has looked at it that day", () => {
  const features = FunctionDataManager.Instance;
  const button = entry();
  features.reqFlyKnife(button);
  receive(Ptl.GetKnifeThrowingDataRsp);
  expect([button.active, dotOf(button)]).toEqual([true, true]);
  // The mark holds a weekday as text, so it has to equal the weekday of the test's server time.
  const today = new Date(Date.UTC(2030, 0, 2, 3, 4, 5)).getDay();
  setLocalData("flyKnifeGiftTime", String(today), true);
  features.updateFlyKnifeRed();
  expect(dotOf(button)).toBe(false);
  // A claimable award lights the dot even though the game was already looked at today.
  const awardStatus = [0, 1];
  features.flyKnifeData!.gateDataList.push(new proto.KnifeThrowingGateData({ awardStatus }));
  features.updateFlyKnifeRed();
  expect(dotOf(button)).toBe(true);
  // That award would still light the dot a day later, so the check below asks for the daily mark
  // alone.
  pass(DAY);
  expect(features.getFlyKnifeGiftRed()).toBe(true);
});
