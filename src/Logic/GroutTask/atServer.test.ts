/*
 * Plays the task window against a server run within the test: the helpers tap rewards, let the
 * test clock run, and the tests then read labels, popups and the manager's state. `open` with an
 * id sets the shared `server` and `player`, which later steps work on, so it has to come before
 * `work` or any use of `server`.
 */
import { beforeAll, expect, test } from "vitest";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { prepareClient } from "@/start";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, textOf } from "@/testing/stage";
import { countEachDeed } from "../../../server/players/deeds";
import type { Player } from "../../../server/players/Player";
import { GroutTaskInfo } from "./GroutTaskInfo";
import type { GroutTaskLayer } from "./GroutTaskLayer";
import { ManagerGroutTaskInfo } from "./ManagerGroutTaskInfo";

const WINDOW = "prefab/GroutTaskLayer";

let server: ServerInside;
let player: Player;

beforeAll(prepareClient);

/**
 * Without an id the same player opens the window again, on the server that is already there.
 */
async function open(id?: string): Promise<GroutTaskLayer> {
  if (id) {
    server = new ServerInside();
    player = await server.logIn(id);
  }
  const window = await openPopup(WINDOW);
  await run(2);
  return window!;
}

/**
 * A reward can come up in either of two popups; null means that neither is open.
 */
const reward = () => openedPopup("prefab/GetOneItem") ?? openedPopup("prefab/PullCardResult");

async function closeReward(): Promise<void> {
  expect(reward()).not.toBeNull();
  reward()?.hide();
  await run(2);
}

/**
 * Rows with a negative `dataIndex` are left out. The rest are sorted, so that index 0 is the first
 * task whatever the order in the tree.
 */
const rows = (window: GroutTaskLayer): GroutTaskInfo[] =>
  window.node
    .getAllBelow(GroutTaskInfo)
    .filter(({ dataIndex }) => dataIndex >= 0)
    .sort((one, other) => one.dataIndex - other.dataIndex);

/**
 * Counting 200 of each deed spares the tests from knowing what the running task asks for.
 */
async function work(): Promise<void> {
  countEachDeed(player, 200);
  await run(2);
}

async function claimTask(window: GroutTaskLayer, position: number): Promise<void> {
  await work();
  tap(rows(window)[position]!.node_task_reward.node_item.ItemsIcon.node);
  await run(1);
}

async function claimStep(window: GroutTaskLayer, step: number): Promise<void> {
  // Steps count from 1 and the list from 0: step 1 taps entry 0.
  tap(window._step_reward_list[step - 1]!.node_item.ItemsIcon.node);
  await run(1);
}

test("each task opens the next, and all five steps can be played to the end", async () => {
  const window = await open("newcomer");
  const manager = ManagerGroutTaskInfo.getInstance();
  const [, second] = rows(window);
  expect([window.lbl_progress.text, second!.lbl_lock_tip.active]).toEqual(["0/4", true]);

  for (let step = 1; step <= 5; step++) {
    expect([window.lbl_step.text, manager.checkGroutEntryIsOpen()]).toEqual([String(step), true]);
    for (let position = 0; position < 4; position++) {
      await claimTask(window, position);
      expect(window.lbl_progress.text).toBe(`${position + 1}/4`);
      // After the fourth task there is no `rows[4]`, and `?? false` lets that case pass.
      expect(rows(window)[position + 1]?.lbl_lock_tip.active ?? false).toBe(false);
      await closeReward();
    }
    await claimStep(window, step);
    await closeReward();
  }
  expect(manager.checkGroutEntryIsOpen()).toBe(false);
  const marks = () => window._step_reward_list.map(({ node_item }) => node_item.AleadyGet.active);
  expect(marks()).toEqual(Array(5).fill(true));
});

test("whoever closes the window before the answer comes sees the reward all the same, once", async () => {
  const window = await open("hasty");
  await work();
  // `claimTask` lets the clock run for 1, no longer than the delay, so the window is hidden before
  // the reward shows. The 2 that follow let the answer in.
  server.delay = 1;
  await claimTask(window, 0);
  window.hide();
  await run(2);
  server.delay = 0;
  // Read after the claim but before the popup closes: closing it must not bring a second reward or
  // more gold.
  const { gold } = player.role;
  await closeReward();
  expect([reward(), player.role.gold]).toEqual([null, gold]);

  // A step that is begun goes on.
  const next = await open();
  // The first task is claimed and the second was opened by that; the last two stay locked.
  expect(rows(next).map(({ lbl_lock_tip }) => lbl_lock_tip.active)).toEqual([
    ...[false, false, true, true],
  ]);
});

test("the next step shows though the answer that leads to it was lost with the line", async () => {
  const window = await open("cut off");
  for (let position = 0; position < 4; position++) {
    await claimTask(window, position);
    await closeReward();
  }
  // The answer is held up and the line then cut, so the window has to get to step 2 by what it
  // learns after reconnecting.
  server.holdUp(5);
  await claimStep(window, 1);
  server.cut();
  await run(1);
  tap("btnReconnect");
  await run(6);
  expect([window.lbl_step.text, window.lbl_progress.text]).toEqual(["2", "0/4"]);
  const marks = window._step_reward_list.map(({ node_item }) => node_item.AleadyGet.active);
  expect(marks).toEqual([true, false, false, false, false]);
});

test("a reward that can't be claimed yet tells about itself, and the help closes again", async () => {
  const window = await open("curious");
  await claimStep(window, 1);
  expect(openedPopup("prefab/shopboxTipslayer")).not.toBeNull();
  openedPopup("prefab/shopboxTipslayer")!.hide();
  await run(1);
  // Three taps on the button show, hide and show the help again; the touch after the loop has to
  // hide it from the shown state.
  for (const opacity of [255, 0, 255]) {
    tap(window.btn_help.node);
    await run(1);
    expect(window.node_help_info.node.opacity).toBe(opacity);
  }
  tap(window.lbl_talk_tip.node.parent!);
  expect(window.node_help_info.node.opacity).toBe(0);
  expect(textOf(window.lbl_talk_tip.node)).not.toBe("");
});
