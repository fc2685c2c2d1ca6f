/*
 * Drives a real client against a server inside the same process, to see that both agree on the
 * time and on when a day ends. The first test crosses midnight twice, once by waiting and once by
 * a command that moves the clock, and compares clocks, new-day messages and the adverts used. The
 * second leaves a payment dialog open while the line is cut and looks whether it is still there
 * after the reconnection.
 */
import { afterEach, expect, test } from "vitest";
import { getServerUtcTime, openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { pass } from "@/testing/clock";
import { enterLobby } from "@/testing/enterLobby";
import { noteEvents } from "@/testing/events";
import { ServerInside } from "@/testing/ServerInside";
import { clock, run, tap } from "@/testing/stage";
import { advertsUsed, useAdvert } from "../../../../server/players/adverts";
import { settings } from "../../../../server/settings";
import { now } from "../../../../server/time";

const { AdvertPosType_AccelerateOpenBox: PLACE } = tab.AdvertPosType;

afterEach(() => {
  // The settings belong to the whole module, so a test that fails halfway must not leave the next
  // one in developer mode.
  settings.developer = false;
});

test("client and server have one clock, and begin each day together", async () => {
  await prepareClient();
  // Five minutes before midnight at UTC+8. The 600 seconds below therefore end at about 00:05 of
  // the next day.
  clock.startOfWallClock = Date.parse("2030-01-02T23:55:00+08:00");
  const player = await new ServerInside().logIn("early");
  const events = noteEvents(LOCAL_MESSAGE.LocalMsg_NewDay);
  const before = now();
  // Uses one up beforehand, so that the 0 further down proves a reset and not just an untouched
  // count.
  useAdvert(player, PLACE);
  await run(600);
  expect([now(), getServerUtcTime()]).toEqual([before + 600, before + 600]);
  expect([events.length, advertsUsed(player, PLACE)]).toEqual([1, 0]);

  useAdvert(player, PLACE);
  settings.developer = true;
  Net.request(Ptl.SimpleGmReq, { content: "0 1440" });
  await run(1);
  // 1440 minutes are the 24 * 3600 seconds here; the 601 are the 600 from before and the one
  // second that just ran.
  const tomorrow = before + 601 + 24 * 3600;
  expect([now(), getServerUtcTime()]).toEqual([tomorrow, tomorrow]);
  expect([events.length, advertsUsed(player, PLACE)]).toEqual([2, 0]);
});

test.each([
  ["within a day", 3600, true],
  ["over midnight", 24 * 3600, false],
])("a purchase that waits for a yes, and a line cut %s", async (_when, seconds, waits) => {
  await prepareClient();
  const server = new ServerInside();
  await enterLobby(server, "buyer", 600);
  await openPopup("prefab/VoucherPay");
  server.cut();
  // The time passes while the line is cut, so the client can learn of a new day only when it is
  // back. A whole day crosses a midnight whatever the hour it starts at.
  pass(seconds);
  await run(1);
  tap("btnReconnect");
  await run(2);
  expect(openedPopup("prefab/VoucherPay") !== null).toBe(waits);
});
