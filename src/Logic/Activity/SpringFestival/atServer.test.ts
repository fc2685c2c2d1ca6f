/*
 * Plays the festival page against ServerInside, with the server's clock moved to the dates needed.
 * The tests cover a plain and a doubled claim, a claim whose answer is lost, and unlocking all
 * days after a claim. Each enters the lobby first, then moves the clock, closes what popped up and
 * opens the page itself.
 */
import { beforeAll, expect, test } from "vitest";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { prepareClient } from "@/testing/client";
import { enterLobby } from "@/testing/enterLobby";
import { closePopups } from "@/testing/lobby";
import { ServerInside } from "@/testing/ServerInside";
import { find, run, tap, textOf } from "@/testing/stage";
import { now } from "../../../../server/time";

beforeAll(prepareClient);

const isButtonShown = () => find("BattleLayer").find("btnSpringFestival", true) !== null;

test("a day is claimed, doubled for money, and the next one is chosen", async () => {
  const server = new ServerInside();
  const player = await enterLobby(server, "reveller", 400);
  expect(isButtonShown()).toBe(false);
  // moveClock takes a distance in seconds, so the current time is subtracted from the target, one
  // minute after midnight at UTC+8.
  server.world.moveClock(Date.parse("2027-02-06T00:01:00+08:00") / 1000 - now());
  await run(2);
  closePopups();
  await run(1);
  expect(isButtonShown()).toBe(true);

  const page = (await openPopup("prefab/SpringFestivalPage", { showAction: false }))!;
  await run(1);
  // An index of 1 means that day 1 is lit and day 2 is not.
  expect(page.days.map(({ light }) => light.active).indexOf(false)).toBe(1);
  tap(page.days[1]!.title.node.toWorld(0, 0));
  await run(0.3);
  expect(textOf("BlackTips")).toContain("还没到");
  const { diamond } = player.role;
  tap(page.btn_signin);
  tap(page.btn_signin);
  await run(1);
  expect(player.role.diamond - diamond).toBe(50);
  expect([page.btn_signin.active, page.node_already_signin.active]).toEqual([false, true]);

  page.onClickDoubleReceive();
  await run(2);
  // With doubling unlocked there is nothing left to sell, so both offers go.
  expect(page.chargeNode.active).toBe(false);
  // The next day opens day 2, and leaveClaimed moves the selection there from the claimed day 1.
  // The doubled claim below is therefore for day 2.
  server.world.moveClock(24 * 3600);
  await run(2);
  const { gold } = player.role;
  page.onClickDouble();
  await run(1);
  expect(player.role.gold - gold).toBe(5000);
});

test("a claim shows though its answer was lost with the line", async () => {
  const server = new ServerInside();
  await enterLobby(server, "cut off", 400);
  server.world.moveClock(Date.parse("2027-02-06T00:01:00+08:00") / 1000 - now());
  await run(2);
  closePopups();
  const page = (await openPopup("prefab/SpringFestivalPage", { showAction: false }))!;
  await run(1);
  // Holds the answer back for longer than the 0.5 seconds until the cut, so the page can learn of
  // the claim only after reconnecting.
  server.holdUp(5);
  page.onClickReceive();
  await run(0.5);
  server.cut();
  await run(1);
  tap("btnReconnect");
  await run(5);
  expect([page.btn_signin.active, page.node_already_signin.active]).toEqual([false, true]);
});

test("whoever unlocks all days after a claim can go on claiming", async () => {
  const server = new ServerInside();
  await enterLobby(server, "latecomer", 400);
  server.world.moveClock(Date.parse("2027-02-20T12:00:00+08:00") / 1000 - now());
  await run(2);
  closePopups();
  const page = (await openPopup("prefab/SpringFestivalPage", { showAction: false }))!;
  await run(1);
  page.onClickReceive();
  await run(1);
  // No other reached day is left to claim, or selectNext would have chosen it and kept the button.
  expect(page.btn_signin.active).toBe(false);
  page.onClickUnlockAll();
  await run(2);
  // Unlocking opens further days and doubling together: the selection leaves the claimed day, and
  // the doubled button appears instead of the plain one.
  expect(page.btn_signin_single.active).toBe(true);
});
