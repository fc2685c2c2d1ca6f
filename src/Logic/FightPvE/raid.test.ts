/*
 * Tests the fight of two against one boss: falling and coming back, the end of the boss, the
 * return from a snapshot, and the shapes of a strike. Each test gets a freshly opened raid, and
 * the player has tag 0, so bottomFallen belongs to tag 0 and topFallen to tag 1. Most tests play
 * events as the server would send them and then check the status, the panels or the popup.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import { FightStatus } from "@/Logic/Fight/FightScene";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { FightPtl, proto } from "@/Protocol/client_protocol";
import { connect, prepareClient, receive, unread } from "@/testing/client";
import { fightEnd, fighter, play } from "@/testing/fight";
import { run, tap } from "@/testing/stage";
import { openRaid } from "@/testing/teamFight";
import { areasOf } from "./areas";
import type { FightPvEScene_PveBoss } from "./FightPvEScene_PveBoss";

const Evt = proto.FightEvtNum;

let scene: FightPvEScene_PveBoss;

beforeAll(prepareClient);
beforeEach(async () => {
  connect();
  scene = await openRaid();
  await run();
});

/**
 * Damage and death are given apart, so a test can report the boss dead though the damage alone
 * would leave it alive.
 */
const hit = (damage: number, dead = false) =>
  play(scene, {
    evt: Evt.AttackEnemy,
    attackEnemy: new proto.FightEvtAttackEnemy({
      attacks: [new proto.FightAttackData({ enmeyId: 1, damage, dead, playerTag: 1 })],
    }),
  });

test("whoever falls comes back, as long as the partner stands", async () => {
  const { bottomFallen, topFallen } = scene;
  scene.hurtPlayer(0, 1);
  await run(2.1);
  expect([scene.status, bottomFallen.node.active, topFallen.node.active]).toEqual([
    FightStatus.Running,
    true,
    false,
  ]);
  // What comes through meanwhile doesn't hold them up.
  scene.hurtPlayer(0, 1);
  // The countdown has gone on from the first fall. Had the second hit started it anew, it would
  // show the full time again.
  expect(bottomFallen.lblSeconds.text).toBe("13秒");
  const playerReborn = new proto.FightEvtPlayerReborn({ playerTag: 0, playerHp: 1 });
  play(scene, { evt: Evt.PlayerReborn, playerReborn });
  expect([bottomFallen.node.active, scene.playerHp]).toEqual([false, [1, 1]]);

  // The first loss leaves a partner standing; only the second brings all hearts to 0 and ends the
  // fight.
  scene.hurtPlayer(1, 1);
  scene.hurtPlayer(0, 1);
  expect(scene.status).toBe(FightStatus.ShowingEndEffect);
});

test.each([
  ["the last hit", () => hit(1000, true), 0],
  ["a hit that never arrives", () => hit(1, true), 4],
])("the boss falls by %s, and then the result shows", async (_by, strike, seconds) => {
  strike();
  scene.fightEnd(fightEnd({ isWin: true }));
  // The boss takes 2 seconds to fall. One second in, its life is 0 but no result shows; at 2.5
  // seconds it must be there. A death without enough damage is allowed 4 seconds more to take
  // effect.
  await run(seconds + 1);
  expect(scene.pvebossHPPrecent).toBe(0);
  expect(openedPopup("prefab/PvEBossFightEnd")).toBeNull();
  await run(1.5);
  expect(openedPopup("prefab/PvEBossFightEnd")?.pveboss_progress.progress).toBe(0);
});

function comeBack(): void {
  scene.comeBack();
  // Tag 0 has no heart left and 10 seconds to wait. The tower at cell 3 is sent too, as the test
  // built it there before.
  receive(FightPtl.FightSnapshotRsp, {
    playerHeart: [0, 1],
    playerRebornTimeLeft: [10, 0],
    mana: 500,
    tower: [
      new proto.FightTowerData({ gridIndex: 3, cardID: 11020, towerCompound: 1, towerID: 7 }),
    ],
    waveInfo: new proto.FightEvtNewWave(),
  });
}

test.each([
  ["before the player's eyes", () => scene.hurtPlayer(0, 1)],
  ["while they are away", comeBack],
])("whoever falls %s while the lord takes aim can't hit anything", async (_, fall) => {
  const lordData = new proto.FightCardData({ staticId: 20007, level: 1 });
  scene = await openRaid({ my: fighter({ lordData }) });
  await run();
  scene.buildTower(3, 11020, 1, true);
  // From here on a tap on the board would choose a target, unless the fall stops the aiming. Both
  // ways of falling must do so.
  scene.onLordSkill();
  fall();
  await run();
  tap(scene.bottomGridNode.children[3]!.toWorld());
  expect(unread()).not.toContain("FightLordSkillReq");
});

test("a boss that falls after the player has given up brings no second result", async () => {
  scene.fightEnd(fightEnd({ isSurrender: true }));
  // The status is End already, so the death must not set it back to ShowingEndEffect. Three
  // seconds are longer than the fall of the boss, so a late change would be noticed.
  hit(1000, true);
  await run(3);
  expect(scene.status).toBe(FightStatus.End);
});

test("who comes back sees how much life the boss has left, and when they may go on", () => {
  scene.RequestSnapshot();
  // 250 of 1000 life has to give a progress of 0.25.
  const boss = { enemyID: 1, enemyTableID: 109, maxHp: 1000, hp: 250 };
  receive(FightPtl.FightSnapshotRsp, {
    enemies: [new proto.EnemyData(boss)],
    playerHeart: [0, 1],
    playerRebornTimeLeft: [7, 0],
    pveBossGradeIndex: 2,
    waveInfo: new proto.FightEvtNewWave({ waveNum: 1, bossId: 109 }),
  });
  // The expectations below rest on this: the first entries of the two lists are the player's own,
  // so the lower panel shows 7 seconds and the upper one stays hidden.
  expect(FightMsgManager.Instance.PlayerTag).toBe(0);
  expect([scene.pveboss_progress.progress, scene._pveBossHpGradeIndex]).toEqual([0.25, 2]);
  expect(scene.bottomFallen.lblSeconds.text).toBe("7秒");
  expect([scene.topFallen.node.active, scene.pveSurrendNode.active]).toEqual([false, true]);
});

test.each([
  ["a row", [9, 5, 6, 7, 8], ["idle_hang"]],
  ["a column", [2, 12, 7], ["idle_lie"]],
  ["one cell", [4], ["idle"]],
  ["cells that lie apart", [0, 7, 9], ["idle", "idle", "idle"]],
  ["nothing", [], []],
])("a strike at %s is marked as such", (_what, cells, expected) => {
  // The row and the column are given out of order, since areasOf sorts the cells first. Cells 0, 7
  // and 9 are as many as a column has, but their x differs, so each gets its own mark.
  expect(areasOf(cells, scene.bottomGrid).map(({ animation }) => animation)).toEqual(expected);
});
