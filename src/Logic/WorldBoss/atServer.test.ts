/*
 * Plays the world boss through the client's screens against a server that runs inside the test.
 * One player, given tickets for both tests in beforeAll, first summons a boss, fights it, takes a
 * box and sees it go, then turns the wheel. Time moves in two ways: run lets the stage go on so
 * that answers and animations arrive, and moveClock shifts the server's clock past the ends of the
 * fight and the boxes.
 */
import { beforeAll, expect, test } from "vitest";
import { loadScene, runningScene } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { FightStatus } from "@/Logic/Fight/FightScene";
import { GuideController } from "@/Logic/Guide/GuideController";
import { untilFree } from "@/Logic/Guide/lobbySteps";
import { say } from "@/Logic/Guide/scripting";
import { openInTurn } from "@/Logic/Main/openInTurn";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { prepareClient } from "@/start";
import { Duel } from "@/testing/Duel";
import { openGuide } from "@/testing/guide";
import { closeNews } from "@/testing/news";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, textOf } from "@/testing/stage";
import type { Player } from "../../../server/players/Player";

const [SUMMON, COMPASS] = [12, 101];
const HOUR = 3600;

let server: ServerInside;
let player: Player;

beforeAll(async () => {
  server = new ServerInside();
  await prepareClient();
  player = await server.logIn("u1");
  // The score is set on the server's player and on the client's own data, so both sides agree.
  for (const { rankData } of [player.role, Role.Instance.RoleData]) rankData.historyMaxScore = 3000;
  player.add({ [SUMMON]: 1, [COMPASS]: 2 });
});

const view = () => openedPopup("prefab/WorldBossView")!;
const hasMark = () => ReddotManager.getInstance().GetRedDotVisible(RedDotType.Has_World_Boss);

/**
 * A reward may show in either popup; one that isn't open is skipped.
 */
async function closeRewards(): Promise<void> {
  for (const path of ["prefab/GetOneItem", "prefab/PullCardResult"] as const)
    openedPopup(path)?.hide();
  await run(0.5);
}

test("one is summoned and fought; the player comes back to it, and takes a box once it has gone", async () => {
  await loadScene("MainScene");
  await closeNews();
  await openPopup("prefab/WorldBossView");
  await run(0.5);
  expect([view().zhaohuan_Node.active, hasMark()]).toEqual([true, false]);
  const ranking = await openPopup("prefab/WorldBoss_DamageRankView");
  // With no boss the view shows this tip from onLoad.
  expect(textOf(ranking!.node)).toContain("还没有人挑战首领");
  ranking?.hide();
  await run(0.5);
  tap("btnSummon");
  await run(1);
  await closeRewards();
  expect([view().ketiaozhan_Node.active, hasMark()]).toEqual([true, true]);
  expect(textOf(view().lbFightCount.node)).toBe("3/3");

  const duel = await Duel.begin(server, player, 3, () => tap("btnChallenge"));
  while (!duel.match.end) await duel.run(1);
  await run(4);
  expect(duel.scene.status).toBe(FightStatus.End);
  tap("btnConfirm");
  while (runningScene()?.name !== "MainScene") await run();
  // Neither the offer nor the lesson may come up over the boss's view, to which the player returns
  // after the fight; both are checked below.
  const offer = openInTurn("prefab/ExchangeCode");
  const lesson = { name: "test", steps: [untilFree, { command: say(420) }] };
  openGuide().runTask(lesson, 1, () => {});
  await run(4);
  expect(textOf(view().lbFightCount.node)).toBe("2/3");
  expect([openedPopup("prefab/ExchangeCode"), GuideController.isGuiding()]).toEqual([null, false]);
  GuideController.Release();

  // The first hour ends the fight and opens the boxes; the second one, further down, ends the
  // boxes too.
  server.world.moveClock(HOUR);
  await run(4);
  expect([view().tiaozhanjieshu_Node.active, hasMark()]).toEqual([true, true]);
  const { gold } = player.role;
  // The second tap must bring nothing: the gold grows by 100 once.
  for (let i = 0; i < 2; i++) tap(view().FreeNode.node);
  await run(1);
  await closeRewards();
  expect(player.role.gold - gold).toBe(100);
  expect(textOf(view().FreeNode.lbhasDrop.node)).toBe("宝箱已领取");

  server.world.moveClock(HOUR);
  await run(4);
  expect([view().zhaohuan_Node.active, hasMark()]).toEqual([true, false]);
  view().hide();
  await run(1);
  // Awaited this late because the offer is held back while the boss's view is open.
  (await offer)?.hide();
  await closeNews();
});

test("the wheel stops at what the server has drawn; impatient taps cost nothing more, and closing it skips the wait", async () => {
  const tickets = player.item(COMPASS)!.count;
  const wheel = (await openPopup("prefab/WorldBossCompassViewNode"))!;
  await run(0.5);
  for (let i = 0; i < 3; i++) tap("btn_ten");
  await run(1);
  expect(textOf(wheel.lbAmount.node)).toBe(String(tickets - 1));
  await run(4);
  const lit = wheel.places.filter(({ zp_xuanzhong }) => zp_xuanzhong.active);
  expect(lit).toHaveLength(1);
  // The place's own angle and the turn of the wheel must cancel out: a place at 90 needs the wheel
  // at 270, for instance.
  const at = wheel.itemNode.angle + lit[0]!.node.angle;
  expect(Math.round(at) % 360).toBe(0);
  expect(player.item(COMPASS)?.count).toBe(tickets - 1);
  await closeRewards();
  wheel.hide();
  await run(0.5);

  player.add({ [COMPASS]: 2 });
  // With 0 the wheel closes right after the tap, with 1 while it would still be turning; the
  // rewards must show either way.
  for (const seconds of [0, 1]) {
    const again = await openPopup("prefab/WorldBossCompassViewNode");
    await run(0.5);
    tap("btn_ten");
    if (seconds > 0) await run(seconds);
    again?.hide();
    await run(1);
    expect(openedPopup("prefab/GetOneItem") ?? openedPopup("prefab/PullCardResult")).toBeTruthy();
    await closeRewards();
  }
});
