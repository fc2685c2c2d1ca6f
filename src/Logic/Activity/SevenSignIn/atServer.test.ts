/*
 * Plays the calendar against ServerInside with a clock that the tests control. The first test
 * follows a new player through the automatic opening, a tap that is too early, a claim and the
 * next day; the second keeps the page open across midnight. The helper cell works only while the
 * page is open.
 */
import { beforeAll, expect, test } from "vitest";
import { loadScene, runningScene } from "@/engine";
import { ButtonName_Left } from "@/Logic/Main/battle/ButtonGroups";
import { GetPopLayer } from "@/Logic/Utils/GameUtils";
import { prepareClient } from "@/testing/client";
import { pass } from "@/testing/clock";
import { closePopups } from "@/testing/lobby";
import { ServerInside } from "@/testing/ServerInside";
import { clock, find, run, tap, textOf } from "@/testing/stage";
import { SevenSignInMainPage } from "./SevenSignInMainPage";

beforeAll(prepareClient);

const PAGE = "prefab/SevenSignInMainPage";
const DAY = 24 * 3600;

/** Closes what the lobby opens by itself until it is the calendar. */
async function waitForPage(): Promise<boolean> {
  // At most eight rounds, so a false result means that the page stayed away for all of them.
  for (let i = 0; i < 8 && !GetPopLayer(PAGE); i++) {
    closePopups();
    await run(1);
  }
  return GetPopLayer(PAGE) !== null;
}

const cell = (day: number) => runningScene()!.getBelow(SevenSignInMainPage)!.days[day - 1]!;
const isButtonShown = () =>
  find("BattleLayer").find(`btn${ButtonName_Left.SevenSignIn}`, true) !== null;

test("it opens by itself once a day; a reached day is claimed once, later ones wait", async () => {
  const player = await new ServerInside().logIn("newcomer");
  await loadScene("MainScene");
  expect(await waitForPage()).toBe(true);
  const { diamond } = player.role;
  tap(cell(2).title.node.toWorld(0, 0));
  await run(0.3);
  expect(textOf("BlackTips")).toContain("还没到");
  // Two taps without a pause between them: the diamonds may still rise by 50 only once.
  tap(cell(1).item.ItemsIcon.node);
  tap(cell(1).item.ItemsIcon.node);
  await run(1);
  expect(player.role.diamond - diamond).toBe(50);
  expect([cell(1).light.active, cell(1).item.AleadyGet.active]).toEqual([false, true]);

  // After midnight it opens again, in the lobby that is still open.
  closePopups();
  pass(DAY);
  expect(await waitForPage()).toBe(true);
  expect([cell(2).light.active, cell(3).light.active]).toEqual([true, false]);
  closePopups();
  await loadScene("MainScene");
  // The day's automatic opening is used up, yet the button stays as the way in.
  expect([await waitForPage(), isButtonShown()]).toEqual([false, true]);
});

test("one that is open at midnight doesn't come again once it is closed", async () => {
  // One minute before midnight at UTC+8, so the 70 seconds run below end on the second day.
  clock.startOfWallClock = Date.parse("2030-01-02T23:59:00+08:00");
  await new ServerInside().logIn("night owl");
  await loadScene("MainScene");
  expect(await waitForPage()).toBe(true);
  await run(70);
  expect(cell(2).light.active).toBe(true);
  closePopups();
  // The open page marked the new day as shown when it redrew, so the lobby has no reason to open
  // it again.
  expect(await waitForPage()).toBe(false);
});
