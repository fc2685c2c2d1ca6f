/*
 * Checks where a task's shortcut takes the player. Each test starts in a freshly opened lobby;
 * page turns and the local messages to the features go into one list, `steps`, so their order can
 * be compared as well as their presence. Shortcuts that are refused leave the list empty and show
 * a notice instead.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { AllianceLayer } from "@/Logic/Alliance/AllianceLayer";
import { farmManager } from "@/Logic/Farm/FarmManager";
import { MainScene } from "@/Logic/Main/MainScene";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { openLobby } from "@/testing/lobby";
import { logIn } from "@/testing/player";
import { run, textOf } from "@/testing/stage";
import { taskJump } from ".";

const { TaskFinishType: Task } = tab;

/**
 * Kept from before the spy, for the one test that needs a page to turn for real.
 */
const { showNodeLayer } = MainScene.prototype;

/** The pages that were shown, and what the features were told, in order. */
let steps: string[] = [];

beforeAll(async () => {
  await prepareClient();
  vi.spyOn(MainScene.prototype, "showNodeLayer").mockImplementation((page) => {
    steps.push(page);
  });
  for (const id of [
    LOCAL_MESSAGE.LocalMsg_EnterFight,
    LOCAL_MESSAGE.LocalMsg_EnterCooperationFight,
    LOCAL_MESSAGE.LocalMsg_OpenTalent,
    LOCAL_MESSAGE.Localmsg_Close_Pop,
    LOCAL_MESSAGE.localMsg_Society_SelectItem,
    LOCAL_MESSAGE.LocalMsg_OpenAllianceTog,
  ]) {
    Net.listenLoaclMessage(id, (payload: unknown) => {
      // A message without a payload would end in a blank, since `join` turns undefined into
      // nothing; `trim` removes it. With a payload of 1 the entry ends in " 1".
      steps.push([LOCAL_MESSAGE[id], payload].join(" ").trim());
    });
  }
});
beforeEach(async () => {
  await openLobby();
  await run();
  // Cleared last, so that pages or messages recorded while the lobby opens don't count as part of
  // the jump.
  steps = [];
});

test.each([
  [Task.TaskFinishType_FightWinCount, ["BattleLayer", "LocalMsg_EnterFight"]],
  [Task.TaskFinishType_TeamworkWave, ["BattleLayer", "LocalMsg_EnterCooperationFight"]],
  [Task.TaskFinishType_HeroZhaoHuanChouKa, ["SummonCardLayer"]],
  [Task.TaskFinishType_AddTalentCount, ["DeckLayer", "LocalMsg_OpenTalent"]],
  [Task.TaskFinishType_RechargeCount, ["ShopLayer"]],
  [Task.TaskFinishType_OpenBoxCount, []],
])("a task of kind %i leads to %j", async (type, expected) => {
  await taskJump(type);
  expect(steps).toEqual(expected);
});

test("the social page has turned before one of its parts is chosen", async () => {
  await taskJump(Task.TaskFinishType_AddGameFriendCount);
  // Only the page so far: the message that chooses the part follows within the next 0.3 seconds.
  expect(steps).toEqual(["AllianceLayer"]);
  await run(0.3);
  expect(steps).toEqual(["AllianceLayer", "localMsg_Society_SelectItem 1"]);
});

test("whoever shall find friends comes to them, not to the list that the page opens with", async () => {
  logIn({ rankData: { historyMaxScore: 1000 } });
  // Holds for a single call; later page turns are only recorded again.
  vi.mocked(MainScene.prototype.showNodeLayer).mockImplementationOnce(showNodeLayer);
  await taskJump(Task.TaskFinishType_AddGameFriendCount);
  await run(1);
  const { node_friend_page } = MainScene.Instance!.node.getBelow(AllianceLayer)!;
  expect(node_friend_page.node.activeInTree).toBe(true);
});

test("what an alliance offers needs one", async () => {
  for (const type of [
    Task.TaskFinishType_AllianceHotspringAction,
    Task.TaskFinishType_AllianceDonateTimes,
  ]) {
    await taskJump(type);
    expect(textOf("BlackTips")).toBe("请先加入公会");
    // Both refusals have the same text, so the first notice must be gone before the second jump;
    // otherwise it alone would satisfy the check.
    await run(2.5);
  }
  expect(steps).toEqual([]);

  logIn({ allianceData: new proto.RoleAllianceData({ allianceID: "a1" }) });
  await taskJump(Task.TaskFinishType_AllianceHotspringAction);
  await run(0.3);
  expect(steps).toEqual([
    "AllianceLayer",
    "localMsg_Society_SelectItem 0",
    "LocalMsg_OpenAllianceTog 4",
  ]);
});

test("the farm opens from its score on, with the player's own", async () => {
  // Read from the table, so the two scores below stay right at the limit when the table changes.
  const { OpenCondition } = tab.Data.OpenFunctionLimitTableByFunctionName.getValue(
    tab.OpenFunctionName.OpenFunctionName_Farm,
  )!;
  logIn({ rankData: { historyMaxScore: OpenCondition - 1 } });
  await taskJump(Task.TaskFinishType_FarmHatchCount);
  expect(textOf("BlackTips")).toBe("孵化基地尚未开放");
  expect(steps).toEqual([]);

  // Exactly the required score is enough, while one point less was refused above. The id and name
  // given here are what the farm manager must take over.
  logIn({ id: "7", name: "小红", rankData: { historyMaxScore: OpenCondition } });
  await taskJump(Task.TaskFinishType_FarmHatchCount);
  expect(steps).toEqual(["AllianceLayer", "Localmsg_Close_Pop"]);
  expect(farmManager).toMatchObject({ curFarmerID: "7", roleName: "小红" });
});

test("before the first grade there are no daily tasks", async () => {
  await taskJump(Task.TaskFinishType_DailyTaskCount);
  // Gives the notice time to appear before its text is read.
  await run();
  expect(textOf("BlackTips")).toBe("每日任务未开启");
});
