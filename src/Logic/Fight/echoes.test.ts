/*
 * Tests how the client notices that its board and the server's have drifted apart, and that it
 * then asks for the whole board with a FightSnapshotReq. The scene shows builds and moves before
 * the server has confirmed them, so an event can name a cell or a tower that no longer fits. Each
 * test sets up such a state, plays the event and looks for the request among the messages sent.
 * Before each test the fight is made ready with the server's messages, so that building works.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { FightPtl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { openFight, play } from "@/testing/fight";
import { run, tap } from "@/testing/stage";
import { AnimationType } from "./Config.rules";
import { FightMsgManager } from "./FightMsgManager";
import type { FightScene } from "./FightScene";

/* What the server tells of the player's towers, while the board shows more than it knows, or less. */

const Evt = proto.FightEvtNum;
const { SkillType_ChangeCard, SkillType_Sniping } = tab.SkillType;

let scene: FightScene;

beforeAll(prepareClient);
beforeEach(async () => {
  connect();
  scene = await openFight({ mana: 500 });
  FightMsgManager.Instance.readyFight(1);
  receive(FightPtl.FightReadyRsp, { timestamp: 0, mana: 500, cost: 10, firstBuildLv: 1 });
  sent(FightPtl.FightReadyReq);
  receive(FightPtl.FightRandomNum, { num: [3, 0, 1, 2, 3] });
  await run();
});

/**
 * One message of the server's with its events; without any it only moves the time on. The first
 * mana is what a build leaves: 500 - 10 = 490.
 */
const frame = (timestamp: number, ...events: Partial<proto.FightEvtData>[]) =>
  receive(FightPtl.FightEvent, {
    timestamp,
    mana: [490, 100],
    data: events.map((event) => new proto.FightEvtData(event)),
  });

const asksForBoard = () => unread().includes("FightSnapshotReq");

/** After a hang everything arrives at once: the answer counts before its outcome is played. */
test.each([
  ["as foretold", {}, false],
  ["in another cell", { gridIndex: 9 }, true],
  ["as another card", { cardID: 11004 }, true],
] as const)(
  "a build that came out %s is checked though it has succeeded",
  async (_what, change, isWrong) => {
    tap(scene.btnBuild.node);
    const { cmdID } = sent(FightPtl.FightBuildReq);
    // The tower stands already, though no answer has come. Its cell, card and level are read from
    // the board, so the test needn't know how they were drawn.
    const gridIndex = scene.bottomTowerGrid.findIndex(Boolean);
    const { CardId: cardID, Level: towerCompound } = scene.bottomTowerGrid[gridIndex]!;
    const foretold = { gridIndex, cardID, towerCompound, towerID: 7, cardLv: 1, cmdId: cmdID };
    // Each case overrides at most one field of what was foretold; the empty change leaves a result
    // that fits the board.
    const tower = [new proto.FightTowerData({ ...foretold, ...change })];
    frame(100);
    frame(200, { evt: Evt.BuidTower, buildTower: new proto.FightEvtBuildTower({ tower }) });
    receive(FightPtl.FightBuildRsp, { result: 0, cmdID });
    await run(0.2);
    // The command has to be settled in all three cases, so none may remain in cmdArray; only a
    // result that differs asks for the board.
    expect([asksForBoard(), scene.cmdArray]).toEqual([isWrong, []]);
  },
);

/**
 * The events with two cells all go from 2 to 9, and both cells are occupied when they are played.
 */
const cells = { srcGridIndex: 2, dstGridIndex: 9 };
const tower = new proto.FightTowerData({
  gridIndex: 2,
  cardID: 11004,
  towerCompound: 1,
  towerID: 9,
});

/** All about the tower in the cell 2, or the one with the id 7. */
const events: Readonly<Record<string, Partial<proto.FightEvtData>>> = {
  "turns into another": {
    evt: Evt.ChangeTower,
    changeTower: new proto.FightEvtChangeTower({ tower }),
  },
  "is turned into another by a boss": {
    evt: Evt.BossSkillHit,
    bossSkillHit: new proto.FightEvtBossSkillHit({
      skillType: SkillType_ChangeCard,
      tower: [tower],
    }),
  },
  "loses a level to a boss": {
    evt: Evt.BossSkillHit,
    bossSkillHit: new proto.FightEvtBossSkillHit({
      skillType: SkillType_Sniping,
      tower: [new proto.FightTowerData({ ...tower, towerID: 7 })],
    }),
  },
  "is shot at": {
    evt: Evt.SnipeHit,
    snipeHit: new proto.FightEvtSnipeHit({ dstGridIdx: 2, towerInsID: 7, compoundLv: 1 }),
  },
  "charges itself up": {
    evt: Evt.SuperModeFlag,
    superModeFlag: new proto.FightEvtSuperModeFlag({ gridIdx: 2, superMode: true }),
  },
  "is merged by the server": {
    evt: Evt.Compound,
    compound: new proto.FightEvtCompound({ ...cells, compoundTower: tower }),
  },
  "is fed to another": { evt: Evt.Consume, consume: new proto.FightEvtConsume(cells) },
  "lifts another": {
    evt: Evt.AddCompoundLv,
    addCompoundLv: new proto.FightEvtAddCompoundLv({ ...cells, addLv: 1 }),
  },
  "changes places": { evt: Evt.SwitchTower, switch: new proto.FightEvtSwitchTower(cells) },
};

test.each(Object.entries(events))(
  "a tower that %s, and has been moved ahead of the server, brings the whole board",
  (_what, event) => {
    // Same card and same level everywhere, so only the instance ids tell the towers apart.
    for (const [cell, instanceId] of [
      [2, 7],
      [5, 8],
      [9, 10],
    ] as const)
      scene.buildTower(cell, 12041, 2, true, { instanceId });
    // Swaps the two on the client's board alone: 8 now stands in the cell 2 and 7 in the cell 5.
    // An event about the cell 2 thus meets the wrong tower, and one about the id 7 names a cell
    // where it no longer is.
    scene.preSwitchTower(2, 5);
    play(scene, event);
    expect(asksForBoard()).toBe(true);
  },
);

test("a tower that is lifted while it transforms brings the whole board", async () => {
  scene.buildTower(2, 11020, 1, false, { instanceId: 7 });
  scene.buildTower(9, 14090, 1, false, { instanceId: 8 });
  await run(0.5);
  // Tag 1 is the opponent, whose towers were built with false above and stand in topTowerGrid.
  const changed = { playerTag: 1, gridIndex: 9, cardID: 14091, towerCompound: 1, towerID: 9 };
  const changeTower = new proto.FightEvtChangeTower({ tower: new proto.FightTowerData(changed) });
  play(scene, { evt: Evt.ChangeTower, changeTower });
  expect(scene.topTowerGrid[9]?.AnimType).toBe(AnimationType.Transform);
  // The change from 14090 to 14091 fits the board, so by itself it is no reason to ask.
  expect(asksForBoard()).toBe(false);
  const addCompoundLv = new proto.FightEvtAddCompoundLv({ PlayerTag: 1, ...cells, addLv: 1 });
  // No time has run since the change, so the tower in the cell 9 is still transforming when the
  // lift reaches it.
  play(scene, { evt: Evt.AddCompoundLv, addCompoundLv });
  expect(asksForBoard()).toBe(true);
});

test("a shot takes the tower that it hit, wherever that stands by now", () => {
  scene.buildTower(2, 12041, 1, true, { instanceId: 7 });
  scene.buildTower(5, 11020, 1, true, { instanceId: 8 });
  // After this 7 stands in the cell 5 and 8 in the cell 2, while the event below still places 8 in
  // the cell 5.
  scene.switchTower(2, 5, true);
  const snipeHit = { dstTag: 0, dstGridIdx: 5, towerInsID: 8, compoundLv: 0 };
  play(scene, { evt: Evt.SnipeHit, snipeHit: new proto.FightEvtSnipeHit(snipeHit) });
  // The id decides and not the cell: 8 is gone, with no level left, and 7 remains although it
  // stands in the cell that the event names. Empty cells drop out through the empty list.
  expect(scene.bottomTowerGrid.flatMap((tower) => tower?.InstanceId ?? [])).toEqual([7]);
});
