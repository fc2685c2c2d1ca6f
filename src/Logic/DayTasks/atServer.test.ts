/*
 * Plays the hero road and May Day through with a server running inside the test. Each test enters
 * the lobby as a new player, taps what a player would tap and compares the gold at the server with
 * what the windows show. The run calls between the steps let messages and animations through, and
 * pass moves the time on by whole days, so the order of steps matters throughout.
 */
import { beforeAll, expect, test } from "vitest";
import { DeckLayer } from "@/Logic/DeckLayer/DeckLayer";
import { lobby } from "@/Logic/Main/lobby";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { prepareClient } from "@/start";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { enterLobby } from "@/testing/enterLobby";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, textOf } from "@/testing/stage";
import { countEachDeed } from "../../../server/players/deeds";
import { now } from "../../../server/time";
import { HeroLoadTaskCell } from "./HeroLoad/HeroLoadTaskCell";
import { HeroRoadButton } from "./HeroLoad/HeroRoadButton";
import { MayDayButton } from "./WuYi/MayDayButton";
import { WuYiTaskCell } from "./WuYi/WuYiTaskCell";

beforeAll(prepareClient);

async function closeReward(): Promise<void> {
  // A reward comes in one of two popups. It has to go before the next tap.
  (openedPopup("prefab/GetOneItem") ?? openedPopup("prefab/PullCardResult"))?.hide();
  await run(1);
}

test("a finished task of the road is claimed, then again for an advert, and its score pays", async () => {
  const server = new ServerInside();
  const player = await enterLobby(server, "traveller", 0);
  const button = lobby()!.node.getBelow(HeroRoadButton)!;
  expect([button.node.active, button.dot.node.active]).toEqual([true, false]);
  // Counts every kind of deed, so that the tasks are finished at once.
  countEachDeed(player, 200);
  await run(0.1);
  expect(button.dot.node.active).toBe(true);

  button.press();
  await run(1);
  const window = openedPopup("prefab/HeroLoadLayer")!;
  const rows = () => window.node.getAllBelow(HeroLoadTaskCell);
  expect(rows()).toHaveLength(5);
  const { gold } = player.role;
  tap(rows()[0]!.btnNode);
  // A second tap before the answer must not pay twice: the gold below grows by 500 only.
  tap(rows()[0]!.btnNode);
  await run(1);
  expect([player.role.gold - gold, window.lbl_totalScore.text]).toEqual([500, "15"]);
  await closeReward();

  // It went behind those that are still to claim.
  player.add({ [proto.ConstItemID.CTI_AdvertTicket]: 1 });
  await run(0.1);
  // Five rows: the four unclaimed ones are at 0 to 3, the claimed one is last.
  tap(rows()[4]!.btnNode);
  await run(1);
  openedPopup("prefab/ConfirmAVDCostItems")!.onOK();
  await run(1);
  // The advert brought another 1000 gold and 5 points: 500 + 1000 and 15 + 5.
  expect([player.role.gold - gold, window.lbl_totalScore.text]).toEqual([1500, "20"]);
  await closeReward();
  expect(textOf(rows()[4]!.node)).toContain("已领取");

  for (let i = 0; i < 4; i++) {
    // Each claimed task moves behind the others, so the next one is always first.
    tap(rows()[0]!.btnNode);
    await run(1);
    await closeReward();
  }
  const [step, next] = window.steps;
  // The five tasks have brought enough for the first step, not for the second.
  expect([step!.dot.active, next!.dot.active]).toEqual([true, false]);
  const before = player.role.gold;
  tap(step!.item.ItemsIcon.node);
  await run(1);
  expect([player.role.gold - before, step!.dot.active]).toEqual([2500, false]);
  await closeReward();
  // Rewards by advert don't light the dot, nor do finished tasks of days still locked.
  expect(button.dot.node.active).toBe(false);
});

test("days open one by one, open tasks lead to where they are done, and then the road ends", async () => {
  const server = new ServerInside();
  await enterLobby(server, "newcomer", 0);
  lobby()!.node.getBelow(HeroRoadButton)!.press();
  await run(1);
  const window = openedPopup("prefab/HeroLoadLayer")!;
  // The second day is still locked, so the mark has to return to the first.
  tap(window.days[1]!.toggle.node);
  await run(0.1);
  expect(window.days.map(({ toggle }) => toggle.checked).indexOf(true)).toBe(0);

  pass(24 * 60 * 60);
  await run(3);
  // The new day was selected by itself when the list came.
  expect(window.days.map(({ toggle }) => toggle.checked).indexOf(true)).toBe(1);
  tap(window.days[0]!.toggle.node);
  await run(1.5);
  // Found by its title, as its place depends on the tasks' states.
  const row = window.node
    .getAllBelow(HeroLoadTaskCell)
    .find(({ taskname }) => taskname.text === "精益求精")!;
  tap(row.btnNode);
  await run(1);
  // The open task has closed the window and led to the deck.
  expect(openedPopup("prefab/HeroLoadLayer")).toBeNull();
  expect(lobby()!.node.getBelow(DeckLayer)?.node.activeInTree).toBe(true);

  const button = lobby()!.node.getBelow(HeroRoadButton)!;
  button.press();
  await run(1);
  expect(openedPopup("prefab/HeroLoadLayer")).not.toBeNull();
  // Ten days after the start the road is over: the countdowns close the window and hide the
  // button.
  pass(9 * 24 * 60 * 60);
  await run(3);
  expect([openedPopup("prefab/HeroLoadLayer"), button.node.active]).toEqual([null, false]);
});

test("May Day has its button on its days, and pays for what was done then", async () => {
  const server = new ServerInside();
  const { WuyiActivityStartTimestamp: start } = tab.Data.GetKeyValue_ConfigTable();
  // One hour into the event, set before the player enters.
  server.world.moveClock(start + 3600 - now());
  const player = await enterLobby(server, "worker", 0);
  const button = lobby()!.node.getBelow(MayDayButton)!;
  expect([button.node.active, button.dot.node.active]).toEqual([true, false]);
  button.press();
  await run(1);
  const window = openedPopup("prefab/WuYiLayer01")!;
  const rows = () => window.node.getAllBelow(WuYiTaskCell);
  // Still open, so this tap claims nothing and the window stays.
  tap(rows()[0]!.btnNode);
  countEachDeed(player, 200);
  await run(0.1);
  expect(button.dot.node.active).toBe(true);
  // Selects the first day again, which reloads its list from the top.
  window.onToggleClick(1);
  await run(1.5);
  const { gold } = player.role;
  tap(rows()[0]!.btnNode);
  await run(1);
  expect([player.role.gold - gold, window.lbl_totalScore.text]).toEqual([500, "15"]);

  // Past the end of the event.
  pass(6 * 24 * 60 * 60);
  await run(3);
  const isOpen = window.days.some(({ lock, toggle }) => !lock.active || toggle.checked);
  // The window stays open but empty: every day is locked, none is marked and no hint appears.
  expect([isOpen, rows(), textOf("BlackTips"), button.node.active]).toEqual([false, [], "", false]);
});
