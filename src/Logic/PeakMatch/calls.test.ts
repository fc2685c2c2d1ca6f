/*
 * Plays the calls to a tournament round through the whole client, against a server that runs
 * inside the test. Each test logs a new player in, sets up a new tournament and loads the lobby;
 * then it moves the clock to a moment near the first round, disturbs the line or the screen, and
 * looks whether the call is there.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from "vitest";
import { loadScene, runningScene } from "@/engine";
import { Reconnect } from "@/Logic/Common/account/Reconnect";
import { Role } from "@/Logic/Common/account/Role";
import { openedPopup } from "@/Logic/Utils/GameUtils/popups";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { prepareClient } from "@/start";
import { pass } from "@/testing/clock";
import { closeNews } from "@/testing/news";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, textOf } from "@/testing/stage";
import type { Player } from "../../../server/players/Player";
import { now } from "../../../server/time";
import { hurry, roundsOf, runningSince, takeTime } from "../../../server/tournament/calendar";
import { Tournament } from "../../../server/tournament/Tournament";

/* Whoever misses a call is out of the tournament. */

const { Top64 } = proto.PeakMatchTopType;

let server: ServerInside;
let player: Player;
/**
 * Gives each test a name of its own, so no account carries anything over from the test before.
 */
let count = 0;

beforeAll(async () => {
  server = new ServerInside();
  await prepareClient();
});
beforeEach(async () => {
  server.delay = 0;
  player = await server.logIn(`finalist${++count}`);
  // The score is set on the server's role and on the client's, which had its data at the login.
  for (const { rankData } of [player.role, Role.Instance.RoleData])
    Object.assign(rankData, { score: 5000, historyMaxScore: 5000 });
  hurry();
  server.world.tournament = new Tournament(server.world);
  await loadScene("MainScene");
  await closeNews();
});
afterAll(takeTime);

/** To so many seconds after the start of the first round. */
async function waitFor(seconds: number): Promise<void> {
  // `pass` jumps to two seconds before the moment and `run` plays the next three, so the client
  // lives through the moment itself. With 1000 seconds left, it jumps 998 and ends at about 1001.
  // A moment already gone by gives no jump back, only the three seconds.
  const left = (roundsOf(runningSince())[Top64] ?? 0) + seconds - now();
  pass(Math.max(0, left - 2));
  await run(3);
}

async function reconnect(): Promise<void> {
  await run(2);
  Reconnect._ins!.onClickReconnet();
  // Gives the lobby up to 60 times half a second to come back.
  for (let i = 0; i < 60 && runningScene()?.name !== "MainScene"; i++) await run(0.5);
  await run(5);
}

const call = () => openedPopup("prefab/PeakMatchWillStartViewNode");

async function getCalled(): Promise<void> {
  await waitFor(-300);
  tap("btnReady");
  await run(1);
  await waitFor(1);
  expect(call()).not.toBeNull();
}

test("who got ready as the line broke is called once more", async () => {
  await waitFor(-300);
  // Cut before the button is pressed, so the server doesn't learn that the player is ready.
  server.cut();
  openedPopup("prefab/PeakMatchReadyViewNode")!.onBtnReady();
  await reconnect();
  expect(openedPopup("prefab/PeakMatchReadyViewNode")).not.toBeNull();
});

test("whose way to the fight was lost with the line is called once more", async () => {
  await getCalled();
  server.cut();
  call()!.onClickBtnFight();
  await reconnect();
  expect(call()).not.toBeNull();
});

test("whose call was closed by another screen finds it at the tournament", async () => {
  await getCalled();
  Net.pushLoaclMessage(LOCAL_MESSAGE.Localmsg_Close_Pop);
  await run(2);
  expect(call()).toBeNull();
  tap("peakMatch");
  await run(2);
  expect(call()).not.toBeNull();
});

test("on a slow line, a fight that is over isn't called to again", async () => {
  await getCalled();
  server.delay = 1.6;
  const { pkInfo } = server.world.tournament.infoFor(player);
  // Done on the server directly: the client has sent no request of its own from which it could
  // know.
  server.world.tournament.giveUp(player, pkInfo!.id);
  await loadScene("MainScene");
  await run(1.5);
  expect(call()).toBeNull();
});

test("between two tournaments the button tells when the next begins, and then that it has", async () => {
  pass(95 * 60);
  await run(3);
  expect(textOf("peakMatch")).toContain("选拔赛\n开始");
  // Together 100.1 minutes: the start lies between the two looks, and the button changes from
  // counting to the start to counting to the end.
  pass(5.1 * 60);
  await run(3);
  expect(textOf("peakMatch")).toContain("选拔赛\n结束");
});
