import { beforeAll, expect, test } from "vitest";
import { runningScene } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import { GetPopLayer, openPopup } from "@/Logic/Utils/GameUtils";
import { FightPtl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { prepareClient } from "@/start";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap } from "@/testing/stage";
import type { Player } from "../../../server/players/Player";

const SWEEP_TICKET = 8;

let player: Player;

beforeAll(async () => {
  const server = new ServerInside();
  await prepareClient();
  player = await server.logIn("u1");
  player.role.rankData.historyMaxScore = 5000;
  Role.Instance.RoleData.rankData.historyMaxScore = 5000;
});

test("a room that stays empty is joined by a robot, and the fight for two opens", async () => {
  await openPopup("prefab/PveLauncherWithFriend");
  await run(0.5);
  tap("btnCreate");
  await run(1);
  expect(GetPopLayer("prefab/PveLauncherCreateRoom")).not.toBeNull();
  await run(60);
  expect(runningScene()?.name).toBe("FightPvEScene");
  expect(FightMsgManager.Instance.isPve()).toBe(true);
  Net.request(FightPtl.FightSurrender);
  await run(5);
});

test("a sweep takes a ticket, and brings what the day's best fight was worth", async () => {
  player.role.pveDailyMaxWave = 45;
  player.add({ [SWEEP_TICKET]: 1 });
  Role.Instance.DailyWaveMax = 45;
  await openPopup("prefab/PveLauncherSweep");
  await run(0.5);
  const { gold } = player.role;
  tap("btnSweep");
  await run(1);
  expect(player.role.gold).toBeGreaterThan(gold + 300);
  expect(Role.Instance.RoleData.gold).toBe(player.role.gold);
  expect(Role.Instance.RoleItemAtrr.getItemCount(SWEEP_TICKET)).toBe(0);
  expect(GetPopLayer("prefab/PullCardResult")).not.toBeNull();
});
