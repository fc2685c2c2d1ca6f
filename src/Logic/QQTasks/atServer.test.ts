/*
 * Plays the task popup against a server run inside the test, with a fake QQ that either agrees or
 * refuses. The first test goes from the open list to the last claim and watches the row texts, the
 * red dot and the message that hides the button. The second checks that a refusal leaves the task
 * undone, with a tip for two of the four. Answers need time to arrive, so run comes before each
 * look at the result.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import type { MiniGame } from "@/engine";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { prepareClient } from "@/start";
import { ChannelType } from "@/Table/enums";
import { runInside } from "@/testing/hosts";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, textOf } from "@/testing/stage";
import { QQGameClientTaskCell } from "./QQGameClientTaskCell";

let server: ServerInside;
/**
 * Each test gets an account of its own, qq1, qq2 and so on, so claims don't carry over.
 */
let accounts = 0;

beforeAll(async () => {
  server = new ServerInside();
  await prepareClient();
});
beforeEach(async () => {
  await server.logIn(`qq${++accounts}`);
});

/** Mobile QQ, which notes what it is asked, and does it or not. */
function runInQQ(agrees: boolean) {
  const asked: unknown[] = [];
  // The callbacks are taken out, so that asked holds plain options to compare.
  const call =
    (name: string): MiniGame["saveAppToDesktop"] =>
    ({ success, fail, ...options }) => {
      asked.push([name, options]);
      if (agrees) success?.({});
      else fail?.({});
    };
  const names = [
    "subscribeAppMsg",
    "requestSubscribeSystemMessage",
    "addColorSign",
    "openGroupProfile",
  ];
  const qq: MiniGame = Object.fromEntries(names.map((name) => [name, call(name)]));
  runInside({ qq }, ChannelType.ChannelType_Shouq);
  return asked;
}

async function open() {
  const window = (await openPopup("prefab/QQGameClientTask"))!;
  await run(1);
  const rows = window.node.getAllBelow(QQGameClientTaskCell);
  return { window, rows, states: () => rows.map(({ btntxt }) => btntxt.text) };
}

test("each task is done at QQ and claimed once; with the last one the way there goes", async () => {
  const asked = runInQQ(true);
  const hidden = vi.fn();
  Net.listenLoaclMessage(LOCAL_MESSAGE.hideQQGameClientTaskBtn, hidden);
  const isRed = () => ReddotManager.getInstance().GetRedDotVisible(RedDotType.QQClientTask_Red);
  const { window, rows, states } = await open();
  for (const { button } of rows) tap(button.node);
  await run(1);
  expect(asked).toEqual([
    ["subscribeAppMsg", { subscribe: true }],
    ["requestSubscribeSystemMessage", { msgTypeList: ["SYS_MSG_TYPE_INTERACTIVE"] }],
    ["addColorSign", {}],
    ["openGroupProfile", { groupId: "123456" }],
  ]);
  expect([states(), isRed()]).toEqual([["领取", "领取", "领取", "领取"], true]);
  for (const [i, { button }] of rows.entries()) {
    // Holds before the last claim too: three claimed rewards neither clear the dot nor hide the
    // button.
    expect([isRed(), hidden.mock.calls.length]).toEqual([true, 0]);
    tap(button.node);
    await run(1);
    openedPopup("prefab/GetOneItem")!.hide();
    await run(1);
    expect(states()[i]).toBe("已完成");
  }
  // Still four entries in asked: claiming doesn't turn to QQ.
  expect([isRed(), hidden.mock.calls.length, asked.length]).toEqual([false, 1, 4]);
  tap(rows[0]!.button.node);
  window.hide();
  await run(1);
  // A new window has no kept data, so these states come from the server.
  expect((await open()).states()).toEqual(["已完成", "已完成", "已完成", "已完成"]);
});

// The number is the row's place from 0, not the task's ID; an empty tip means that none may show.
test.each([
  [0, "订阅失败"],
  [1, ""],
  [2, "添加失败"],
  [3, ""],
])("when QQ refuses task %i, it stays open", async (task, tip) => {
  runInQQ(false);
  const { rows, states } = await open();
  tap(rows[task]!.button.node);
  await run(0.2);
  expect(states()[task]).toBe("前往完成");
  if (tip) expect(textOf("BlackTips")).toBe(tip);
  else expect(() => textOf("BlackTips")).toThrow();
});
