/*
 * Plays cooperative fights through the real client and a server in the same process, at moments
 * where the two can disagree: a late answer, a change of day, a player without fights left. Each
 * test begins in the main scene with pop-ups closed and no delay. The server and the player are
 * shared, so what a test changes on them stays for the next.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { runningScene } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { FightInstance } from "@/Logic/Fight/FightScene";
import { LoadScene, openPopup } from "@/Logic/Utils/GameUtils";
import { FightPtl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { prepareClient } from "@/start";
import { tab } from "@/Table/table_gen";
import { clock } from "@/testing/clock";
import { closePopups } from "@/testing/lobby";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, textOf, typeText } from "@/testing/stage";
import { cooperationToday } from "../../server/players/cooperation";
import type { Player } from "../../server/players/Player";
import { robotNear } from "../../server/robots";

let server: ServerInside;
let player: Player;

beforeAll(async () => {
  server = new ServerInside();
  await prepareClient();
  player = await server.logIn("u1");
  for (const { rankData } of [player.role, Role.Instance.RoleData])
    Object.assign(rankData, { score: 3000, historyMaxScore: 3000 });
});

beforeEach(async () => {
  // The first test slows the server down; the others need it prompt again.
  server.delay = 0;
  LoadScene("MainScene");
  // Closes pop-ups once a second, as more may open after the first are gone.
  for (let i = 0; i < 5; i++) {
    await run(1);
    closePopups();
  }
});

test("a slow answer to a room that was given up doesn't end the next search", async () => {
  // The answer to `btnDissolve` takes longer than the 0.4 until `btnMatch` is tapped, so it
  // arrives in the middle of the new search.
  server.delay = 0.6;
  await openPopup("prefab/PveLauncherNew");
  await openPopup("prefab/PveLauncherWithFriend");
  await run(1);
  tap("btnCreate");
  await run(2);
  tap("btnDissolve");
  await run(0.4);
  tap("btnMatch");
  for (let time = 0; time < 20 && !FightInstance?.isReady; time += 0.5) await run(0.5);
  expect([runningScene()?.name, server.world.matches.isFighting(player)]).toEqual([
    "FightPvEScene",
    true,
  ]);
});

test("whoever fights at midnight isn't shown yesterday's waves for a sweep", async () => {
  // Both sides start from 45, so that a 0 later on can only come from the change of day.
  player.role.pveDailyMaxWave = 45;
  Role.Instance.DailyWaveMax = 45;
  FightLoader.Instance.MatchPvP();
  for (let time = 0; time < 20 && !FightInstance?.isReady; time += 0.5) await run(0.5);
  // Puts the wall clock 13 hours on in the middle of the fight. This passes midnight only if less
  // than that is left of the day.
  clock.startOfWallClock += 13 * 3600 * 1000;
  await run(3);
  expect(player.role.pveDailyMaxWave).toBe(0);
  Net.request(FightPtl.FightSurrender);
  await run(3);
  LoadScene("MainScene");
  await run(3);
  expect(Role.Instance.DailyWaveMax).toBe(0);
});

test("whoever has no fight left helps with any deck", async () => {
  const [banned] = tab.Data.PveBannedCardTable;
  // The card has to be owned first: the deck refers to it by the id of the player's item, not by
  // its `CardID`.
  player.add({ [banned!.CardID]: 1 });
  player.role.decks[player.role.deckIndex]!.deckItems[0] = player.item(banned!.CardID)!.id;
  cooperationToday(player).cooperation.used = 9;
  const terms = { type: proto.FightType.WorldChannelPvE, bSenior: false, raidID: 0 };
  // A robot opens the room on the server itself; the client learns its number only by typing it
  // in.
  const { roomID } = server.world.invitations.invite(robotNear(3000, 1), null, terms);
  await openPopup("prefab/PveLauncherZhuZhanRoom");
  await run(1);
  typeText("edit_room", String(roomID));
  tap("btnAssist");
  await run(1);
  expect(textOf(runningScene()!)).not.toContain("错误码");
  await run(3);
  expect(runningScene()?.name).toBe("FightPvEScene");
});
