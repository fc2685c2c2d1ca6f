/*
 * Plays cooperation through against a real server running inside the test, from taps on the client
 * to the scene of the fight or the gold on the account. Server and player are made once and
 * shared, so the tests depend on each other cleaning up: fights are surrendered, and the delay and
 * the used attempts are set back. Time passes only through run.
 */
import { beforeAll, expect, test } from "vitest";
import { runningScene } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import { GetPopLayer, openPopup } from "@/Logic/Utils/GameUtils";
import { FightPtl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { prepareClient } from "@/start";
import { tab } from "@/Table/table_gen";
import { ServerInside } from "@/testing/ServerInside";
import { emptyScene, run, tap, typeText } from "@/testing/stage";
import { cooperationToday } from "../../../server/players/cooperation";
import type { Player } from "../../../server/players/Player";
import { robotNear } from "../../../server/robots";

const SWEEP_TICKET = 8;

let server: ServerInside;
let player: Player;

beforeAll(async () => {
  server = new ServerInside();
  await prepareClient();
  player = await server.logIn("u1");
  // Set on both sides by hand, because a change made directly in the server's data isn't sent to
  // the client.
  player.role.rankData.historyMaxScore = 5000;
  Role.Instance.RoleData.rankData.historyMaxScore = 5000;
});

test("a room that stays empty is joined by a robot, and the fight for two opens", async () => {
  await openPopup("prefab/PveLauncherWithFriend");
  await run(0.5);
  tap("btnCreate");
  await run(1);
  expect(GetPopLayer("prefab/PveLauncherCreateRoom")).not.toBeNull();
  // Long enough for a robot to come, yet well within the 180 seconds after which the page would
  // give the room up.
  await run(60);
  expect(runningScene()?.name).toBe("FightPvEScene");
  expect(FightMsgManager.Instance.isPve()).toBe(true);
  // Ends the fight, so that the next test doesn't begin inside one.
  Net.request(FightPtl.FightSurrender);
  await run(5);
});

test("the late end of a room that was given up isn't that of the next search", async () => {
  // Each message now takes a while, which makes the answer to a cancellation arrive late.
  server.delay = 0.6;
  await openPopup("prefab/PveLauncherNew");
  await openPopup("prefab/PveLauncherWithFriend");
  await run(1);
  tap("btnCreate");
  await run(2);
  tap("btnDissolve");
  // Shorter than the delay of 0.6, so the new search starts before the end of the old room has
  // been heard of. That late end must not stop the search.
  await run(0.4);
  tap("btnMatch");
  await run(15);
  server.delay = 0;
  expect(runningScene()?.name).toBe("FightPvEScene");
  Net.request(FightPtl.FightSurrender);
  await run(5);
});

test("whoever has no fight left helps with any deck", async () => {
  const [banned] = tab.Data.PveBannedCardTable;
  player.add({ [banned!.CardID]: 1 });
  // The banned card goes into the first place of the deck in use, which would rule out a quick
  // match.
  player.role.decks[player.role.deckIndex]!.deckItems[0] = player.item(banned!.CardID)!.id;
  // More than the day allows, so this player has no attempt left.
  cooperationToday(player).cooperation.used = 9;
  const terms = { type: proto.FightType.WorldChannelPvE, bSenior: false, raidID: 0 };
  // A robot plays the friend: it opens a room on the server, and its number is typed in below.
  const { roomID } = server.world.invitations.invite(robotNear(3000, 1), null, terms);
  await openPopup("prefab/PveLauncherZhuZhanRoom");
  await run(1);
  typeText("edit_room", String(roomID));
  tap("btnAssist");
  await run(4);
  expect(runningScene()?.name).toBe("FightPvEScene");
  // Gives the attempts back to the shared player.
  cooperationToday(player).cooperation.used = 0;
});

test("a sweep takes a ticket, and brings what the day's best fight was worth", async () => {
  emptyScene("MainScene");
  // The record is needed twice: the server works out the reward from its own, and the client
  // checks the one on the role before it sends anything.
  player.role.pveDailyMaxWave = 45;
  player.add({ [SWEEP_TICKET]: 1 });
  Role.Instance.DailyWaveMax = 45;
  await openPopup("prefab/PveLauncherSweep");
  await run(0.5);
  const { gold } = player.role;
  tap("btnSweep");
  await run(1);
  // The exact sum depends on the tables, so the test asks for a gain of more than 100.
  expect(player.role.gold).toBeGreaterThan(gold + 100);
  // The client must have been told of the new gold as well, and not just the server's account
  // changed.
  expect(Role.Instance.RoleData.gold).toBe(player.role.gold);
  expect(Role.Instance.RoleItemAtrr.getItemCount(SWEEP_TICKET)).toBe(0);
  expect(GetPopLayer("prefab/PullCardResult")).not.toBeNull();
});
