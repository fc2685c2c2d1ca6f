/*
 * Plays the daily tasks from the lobby's button to the reward, with the client talking to a server
 * inside the test. The tests open the window and tap what a player would tap; where tasks have to
 * be done, countEachDeed does them. Because answers, popups and flying points take time, run moves
 * the game on between a tap and its check. Those lengths matter wherever a test wants to act
 * before an answer has come.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { runningScene } from "@/engine";
import { lobby } from "@/Logic/Main/lobby";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { prepareClient } from "@/start";
import { pass } from "@/testing/clock";
import { enterLobby } from "@/testing/enterLobby";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, textOf } from "@/testing/stage";
import { countEachDeed } from "../../../server/players/deeds";
import type { Player } from "../../../server/players/Player";
import { BuychangeTasklayer } from "./BuychangeTasklayer";
import { DayGifts } from "./DayGifts";
import { TaskButton } from "./TaskButton";
import type { TaskDetailLayer } from "./TaskDetailLayer";
import { Tasknode } from "./Tasknode";

const WINDOW = "prefab/TaskDetailLayer";

let server: ServerInside;
let player: Player;

beforeAll(prepareClient);
// A new server and player for each test, so that no points, claims or used-up replacements carry
// over.
beforeEach(async () => {
  server = new ServerInside();
  player = await enterLobby(server, "worker", 100);
  player.add({ 2: 1000 });
  await run(0.1);
});

const button = () => lobby()!.node.getBelow(TaskButton)!;

async function open(): Promise<TaskDetailLayer> {
  button().press();
  await run(1);
  return openedPopup(WINDOW)!;
}

/**
 * A claimed row is only hidden and stays below the window, so it is filtered out; row 0 is then
 * the first one left.
 */
const rows = () =>
  openedPopup(WINDOW)!
    .node.getAllBelow(Tasknode)
    .filter(({ node }) => node.active);
const names = () => rows().map(({ taskname }) => taskname.text);

const isRewardShown = () =>
  openedPopup("prefab/GetOneItem") !== null || openedPopup("prefab/PullCardResult") !== null;

/**
 * Also checks that a reward was there. Either popup may have shown it, so both are closed if open.
 */
async function closeReward(): Promise<void> {
  expect(isRewardShown()).toBe(true);
  openedPopup("prefab/GetOneItem")?.onclose();
  openedPopup("prefab/PullCardResult")?.hide();
  await run(0.6);
}

test("tasks that are done pay, their points fill the box, and only then it has to be opened", async () => {
  expect(button().dot.node.active).toBe(true);
  const window = await open();
  expect(rows()).toHaveLength(3);
  expect(window.lefttimenode.node.active).toBe(false);
  countEachDeed(player, 100);
  await run(2);
  expect(rows().map(({ refreshBtn }) => refreshBtn.active)).toEqual([false, false, false]);

  // Each of the three tasks gives 20 points, which fills the box at 60.
  for (const points of [20, 40, 60]) {
    const [row] = rows();
    tap(row!.taskitemshow.node);
    await run(1);
    // The row stays until the reward is closed, and only then hides.
    expect(row!.node.active).toBe(true);
    await closeReward();
    expect(runningScene()!.child("flyScore")).not.toBeNull();
    await run(1.5);
    expect(textOf(window.boxnode.boxnode_progress.node)).toBe(`${points}\n/60`);
  }
  expect(names()).toEqual([]);
  expect(window.boxnode.successSaoguang.node.active).toBe(true);

  window.lefttimenode.timeleft_freshbtnclick();
  await run(1);
  countEachDeed(player, 100);
  await run(2);
  tap(rows()[0]!.taskitemshow.node);
  await run(0.5);
  expect(textOf("BlackTips")).toContain("请先领取上方的宝箱");
  tap(window.boxnode.node);
  await run(0.2);
  // A second tap, before the reward shows.
  window.boxnode.timeboxClick();
  await run(0.8);
  await closeReward();
  // The second tap must not count as one on an unfilled box, which opens this popup, as the last
  // tap below does.
  expect(openedPopup("prefab/shopboxTipslayer")).toBeNull();
  expect(textOf(window.boxnode.boxnode_progress.node)).toBe("0\n/80");
  tap(window.boxnode.node);
  await run(1);
  expect(openedPopup("prefab/shopboxTipslayer")).not.toBeNull();
});

test("points fly also for those who claim one task right after the other", async () => {
  await open();
  countEachDeed(player, 100);
  await run(2);
  // The task info asked for after one claim can arrive during the next one; the short waits are
  // there to let them overlap.
  for (let i = 0; i < 3; i++) {
    tap(rows()[0]!.taskitemshow.node);
    await run(0.9);
    await closeReward();
    expect(runningScene()!.child("flyScore")).not.toBeNull();
  }
});

/** Presses the button of a row; answers what it asks, if it does. */
async function askToReplace(row: number) {
  tap(rows()[row]!.refreshBtn);
  await run(0.5);
  return openedPopup("prefab/changeTasklayer") ?? openedPopup("prefab/BuychangeTasklayer");
}

test("a replacement is free once; before that is answered, nobody is asked for another one", async () => {
  await open();
  const [first, ...others] = names();
  const { diamond } = player.role;
  // The answer takes 2 from the tap on btn_confirm: the second question is checked at 1, the new
  // name at 2.5.
  server.delay = 2;
  await askToReplace(0);
  tap("btn_confirm");
  await run(0.5);
  expect(await askToReplace(1)).toBeNull();
  await run(1.5);
  expect(names()[0]).not.toBe(first);
  expect(names().slice(1)).toEqual(others);

  const offer = (await askToReplace(1)) as BuychangeTasklayer;
  expect([offer.demondcost.text, offer.avdbtn.active]).toEqual(["10", true]);
  offer.onCostClick();
  // The answer is lost with the line.
  await run(1);
  server.cut();
  await run(1);
  tap("btnReconnect");
  await run(2.5);
  expect(openedPopup("prefab/Reconnet")).toBeNull();
  // The connection is back, but the replacement isn't settled yet: the button still asks nothing
  // and the old task still stands.
  expect([await askToReplace(2), names()[1]]).toEqual([null, others[0]]);
  await run(3);
  expect(names()[1]).not.toBe(others[0]);
  // The free replacement cost nothing and the paid one was charged once, in spite of the cut.
  expect(diamond - player.role.diamond).toBe(10);
  expect(await askToReplace(2)).toBeInstanceOf(BuychangeTasklayer);
});

test("where a task is missing, an advert or diamonds bring another one", async () => {
  const { lefttimenode: more } = await open();
  const finishOne = async () => {
    countEachDeed(player, 100);
    await run(2);
    tap(rows()[0]!.taskitemshow.node);
    await run(1);
    await closeReward();
    await run(2);
  };
  await finishOne();
  await finishOne();
  expect([more.freshbtn_cost.text, more.freshbtn_cost_lefttimes.text]).toEqual(["30", "3/3"]);
  tap(more.ADBtn.node);
  await run(0.5);
  tap("btnOk");
  await run(0.5);
  // The 3/3 counts what diamonds may still buy, so the advert leaves it alone; it falls to 2/3
  // after the purchase below.
  expect([rows().length, more.freshbtn_cost_lefttimes.text]).toEqual([2, "3/3"]);
  tap(more.ADBtn.node);
  await run(0.5);
  expect(textOf("BlackTips")).toContain("冷却中");

  const { diamond } = player.role;
  // Of two taps in a row only one may be charged: 30 diamonds, not 60.
  for (let i = 0; i < 2; i++) tap(more.freshbtn_cost.node);
  await run(0.5);
  expect([rows().length, more.node.active]).toEqual([3, false]);
  expect(diamond - player.role.diamond).toBe(30);

  await finishOne();
  expect(more.freshbtn_cost_lefttimes.text).toBe("2/3");
  // Leaves 29 diamonds, one less than the price of 30.
  player.pay({ [proto.ConstItemID.CTI_Diamond]: player.role.diamond - 29 });
  await run(0.1);
  tap(more.freshbtn_cost.node);
  await run(0.5);
  expect(openedPopup("prefab/gotoshoplayer")).not.toBeNull();
});

test("gifts come for adverts, also to those who don't wait for them", async () => {
  const window = await open();
  player.add({ [proto.ConstItemID.CTI_AdvertTicket]: 3 });
  await run(0.1);
  const gifts = window.node.getBelow(DayGifts)!;
  const watch = async () => {
    tap(gifts.GiftADBtn.node);
    await run(0.5);
    tap("btnOk");
    await run(0.5);
  };
  await watch();
  expect(gifts.daygift_ADTimeleft.text).toBe("2/3");
  await closeReward();
  expect(runningScene()!.child("flyScore")).not.toBeNull();
  await run(1);
  expect(textOf(window.boxnode.boxnode_progress.node)).toBe("10\n/60");
  await watch();
  await closeReward();
  // The window is closed before this answer comes; the reward has to appear all the same.
  server.delay = 1;
  await watch();
  window.hide();
  await run(2);
  await closeReward();
  await run(3);
  expect(button().dot.node.active).toBe(false);
});

test("midnight brings new tasks and gifts to whoever is still there", async () => {
  const window = await open();
  countEachDeed(player, 100);
  await run(2);
  tap(rows()[0]!.taskitemshow.node);
  await run(1);
  await closeReward();
  await run(2);
  // With the first of three claimed, this is the second of the two left; it has to keep its place
  // after midnight.
  const [, left] = names();
  expect(rows()).toHaveLength(2);
  pass(24 * 60 * 60);
  await run(3);
  expect([names().length, names()[1], window.isClosing]).toEqual([3, left, false]);
});
