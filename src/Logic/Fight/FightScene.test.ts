/*
 * Plays fights through the real scene and session, with the test standing in for the server.
 * Before each test a fight is opened and made ready; messages then go in by receive, or fight
 * events go straight to the scene by play, and run lets time pass. What the client asks for is
 * taken out by sent, and unread shows which requests are left over, so an empty list proves that
 * nothing else was asked. The variable scene is shared: a test that opens another fight must
 * assign it anew, or it goes on looking at the old one.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { rectsOverlap, runningScene, type Touch } from "@/engine";
import { setAppHidden } from "@/engine/host/appState";
import { Role } from "@/Logic/Common/account/Role";
import { GuideStep, THIRD_FIGHT_LESSON } from "@/Logic/Guide/GuideConfig.rules";
import { GetPopLayer } from "@/Logic/Utils/GameUtils";
import { Waiting } from "@/Logic/Utils/Waiting";
import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { noteEvents } from "@/testing/events";
import { fightEnd, fighter, openFight, opponent, play } from "@/testing/fight";
import { openGuide } from "@/testing/guide";
import { logIn } from "@/testing/player";
import { clock, expectError, run, tap, textOf } from "@/testing/stage";
import { BossForecast } from "./BossForecast";
import { Effect } from "./Effect";
import { FightMsgManager } from "./FightMsgManager";
import { FightInstance, type FightScene, FightStatus } from "./FightScene";
import { FightScenePetNode } from "./FightScenePetNode";

const Evt = proto.FightEvtNum;
const { Succeed, Failed } = proto.CommonErrorCode;

let scene: FightScene;

beforeAll(prepareClient);
// The order counts: the connection has to be there before the scene opens, and the ready answer
// gives the figures that later sums start from, 110 mana and 10 for the next build. Taking the
// ready request out here keeps it from turning up in a test's unread list.
beforeEach(async () => {
  connect();
  scene = await openFight();
  FightMsgManager.Instance.readyFight(1);
  receive(FightPtl.FightReadyRsp, { timestamp: 0, mana: 110, cost: 10, firstBuildLv: 1 });
  sent(FightPtl.FightReadyReq);
  await run();
});

/**
 * Without hp or playerTag in the changes, the enemy is full at 100 and belongs to the lower half.
 * Its 10 mana is what its death brings, before any extra.
 */
const enemy = (enemyID: number, changes: Partial<proto.EnemyData> = {}) =>
  new proto.EnemyData({ enemyID, enemyTableID: 1, maxHp: 100, mana: 10, ...changes });

/**
 * Unlike frame, play needs no run afterwards: the tests look at the scene in the next line.
 */
const addEnemies = (...enemies: proto.EnemyData[]) =>
  play(scene, { evt: Evt.AddEnemy, addEnemy: new proto.FightEvtAddEnmey({ enemies }) });

const hit = (enmeyId: number, damage: number, changes: Partial<proto.FightAttackData> = {}) =>
  new proto.FightAttackData({ enmeyId, damage, ...changes });

const attack = (...attacks: proto.FightAttackData[]) =>
  play(scene, { evt: Evt.AttackEnemy, attackEnemy: new proto.FightEvtAttackEnemy({ attacks }) });

/**
 * A level 1 tower for the player's own half. The towerID is 7 unless changed, so a second tower on
 * the same board needs an ID of its own; a repeated one is taken for the same tower.
 */
const record = (changes: Partial<proto.FightTowerData> = {}) =>
  new proto.FightTowerData({ cardID: 11020, towerCompound: 1, cardLv: 1, towerID: 7, ...changes });

const build = (...tower: proto.FightTowerData[]) =>
  play(scene, { evt: Evt.BuidTower, buildTower: new proto.FightEvtBuildTower({ tower }) });

/**
 * A whole server frame, which goes through the queue and so shows its effect only after run. The
 * mana pair is the player's first, then the opponent's.
 */
const frame = (timestamp: number, data: Partial<proto.FightEvtData>[] = [], mana = [50, 60]) =>
  receive(FightPtl.FightEvent, {
    timestamp,
    mana,
    data: data.map((event) => new proto.FightEvtData(event)),
  });

// --- What the server sends ---

test("one frame is played at a time, and an event that fails keeps no other back", async () => {
  // Has to be announced before the frame is played, because the error is thrown inside run.
  expectError(/fight event BuidTower/);
  const broken = new proto.FightEvtBuildTower({ tower: [record()] });
  // Replaced on this one scene only, so the first event throws while the two behind it in the same
  // frame keep their usual handling.
  scene.buildTower = () => {
    throw new Error("broken");
  };
  const enemies = new proto.FightEvtAddEnmey({ enemies: [enemy(1)] });
  frame(100, [
    { evt: Evt.BuidTower, buildTower: broken },
    { evt: Evt.FlameBurn },
    { evt: Evt.AddEnemy, addEnemy: enemies },
  ]);
  frame(200, [], [70, 80]);
  await run();
  // The enemy came with the third event, after the one that threw. The mana is still 50 and 60,
  // from the first frame: the second frame was already waiting but needs the next run.
  expect(scene.getEnemyByInstanceID(1)).not.toBeNull();
  expect(FightMsgManager.Instance).toMatchObject({ Mana: 50, OtherMana: 60 });
  await run();
  expect(FightMsgManager.Instance).toMatchObject({ Mana: 70, OtherMana: 80 });
});

// Four frames wait at once, the first at 0 and the last at the given time. With 4000 between them
// the client still plays them in order; one millisecond more and it asks for the whole board and
// for new random numbers.
test.each([
  [4000, []],
  [4001, ["FightSnapshotReq", "FightSyncRandomReq"]],
])("frames that lie %i ms back ask for %j", async (late, expected) => {
  for (const time of [0, 100, 200, late]) frame(time);
  await run();
  // Other requests may lie there too, so only the two that belong to catching up are compared.
  expect(unread().filter((name) => /Snapshot|SyncRandom/.test(name))).toEqual(expected);
});

test("shields take the damage first; the mana comes with the death", async () => {
  addEnemies(enemy(1));
  const target = scene.getEnemyByInstanceID(1)!;
  target.AddShield(10, 0.1);
  attack(hit(1, 30));
  // Of 30 damage the shield takes its 10 and is used up; the other 20 go from 100 health to 80.
  expect([target.shield, target.Attr.Hp]).toEqual([0, 80]);
  scene.setMana(0);
  attack(hit(1, 80, { dead: true, extraMana: 5 }));
  expect(target.isAlive()).toBe(false);
  // The enemy's own 10 mana and the 5 extra from the hit. Setting the mana to 0 before makes the
  // sum visible. The object itself outlives the death for a moment and is gone after 1.1 seconds.
  expect(scene.currentMana).toBe(15);
  await run(1.1);
  expect(target.valid).toBe(false);
});

test("an enemy that was reported dead before it came dies at once, or after a while", async () => {
  // Enemy 3 isn't on the board yet, so the death has to be remembered by its ID. When it does come
  // it is alive at first, and the remembered death takes it away within 4.6 seconds.
  attack(hit(3, 1, { dead: true }));
  addEnemies(enemy(3));
  expect(scene.getEnemyByInstanceID(3)?.isAlive()).toBe(true);
  await run(4.6);
  expect(scene.getEnemyByInstanceID(3)).toBeNull();
});

// Enemy 2 is set dying before the bosses come, enemies 1 and 3 are alive. All three leave the
// board, but only the dying one on the player's side pays: 10 mana, not 20.
test("the boss takes the others in; one that is dying brings its mana", async () => {
  addEnemies(enemy(1), enemy(2, { initialPos: 300 }), enemy(3, { playerTag: 1 }));
  scene.getEnemyByInstanceID(2)?.setDying(0);
  scene.setMana(0);
  const enemies = [0, 1].map((playerTag) =>
    enemy(10 + playerTag, { playerTag, enemyTableID: 101, maxHp: 150 }),
  );
  const bossAppear = new proto.FightEvtBossAppear({ enemies, baseHp: 100 });
  play(scene, { evt: Evt.BossAppear, bossAppear });
  expect(scene.m_EnemyArray.map(({ InstanceId }) => InstanceId)).toEqual([10, 11]);
  expect(scene.currentMana).toBe(10);
  await run(0.6);
  // The boss may have 150 health but starts from a base of 100, and the difference of 50 stands as
  // a shield. It is looked at after 0.6 seconds, not right after the event.
  expect(scene.getEnemyByInstanceID(10)).toMatchObject({ shield: 50, Attr: { Hp: 100 } });
  expect(scene.node.parent?.find("guide_boss")).not.toBeNull();
});

/** Of the opponent's tower. They arrive after a second. */
const release = (...enemies: proto.EnemyData[]) => {
  const tower = record({ playerTag: 1, gridIndex: 3 });
  const blackHoleRelease = new proto.FightEvtBlackHoleRelease({ tower, enemies });
  play(scene, { evt: Evt.BlackHoleRelease, blackHoleRelease });
};

test("who flies in from another board can be hit at once, and be taken in by the boss", async () => {
  release(enemy(1, { hp: 100 }), enemy(2, { hp: 100 }));
  // Enemy 1 is killed while still in flight, and enemy 2 stays alive in flight. Half a second
  // later neither has landed, so the boss must find enemy 2 among those on their way, not only
  // among those on the path.
  attack(hit(1, 100, { dead: true }));
  await run(0.5);
  const enemies = [enemy(3, { enemyTableID: 101 })];
  const bossAppear = new proto.FightEvtBossAppear({ baseHp: 100, enemies });
  // A device that lags plays the whole entrance before they arrive.
  play(scene, { evt: Evt.BossAppear, bossAppear }, { evt: Evt.BossWalk });
  // By now the second of flight is over. If the boss had missed enemy 2, it would land here and be
  // counted beside 3.
  await run(1);
  expect(scene.livingEnemies().map(({ InstanceId }) => InstanceId)).toEqual([3]);
});

test("who flies in while a boss makes its entrance waits for it to walk", async () => {
  play(scene, { evt: Evt.BossWarning });
  release(enemy(1, { hp: 100 }));
  // After 1.5 seconds the flight is over: the scale is back at 1 and the enemy stands on the first
  // point of the lower path. It stays there because of the boss warning, and BossWalk is what sets
  // it moving.
  await run(1.5);
  const { node } = scene.getEnemyByInstanceID(1)!;
  const [start] = scene.bottomPath;
  expect([node.scaleX, node.position]).toEqual([1, start]);
  play(scene, { evt: Evt.BossWalk });
  await run(0.5);
  expect(node.position).not.toEqual(start);
});

test("the first wave isn't announced before the fighters have been presented", async () => {
  // Both lines are needed: the flag marks the presentation as pending and the call starts it. The
  // flag falling back to false is what ends the loop below.
  scene.showPrologue = true;
  scene.playPrologue();
  await run(0.7);
  const newWave = new proto.FightEvtNewWave({ waveNum: 1, countdown: 40, bossId: 101 });
  play(scene, { evt: Evt.NewWave, newWave });
  const isAnnounced = () => scene.node.getBelow(BossForecast) !== null;
  // Steps of a tenth of a second, so that a forecast that shows up too early is caught at the step
  // where it appears and not just at the end.
  while (scene.showPrologue) {
    await run(0.1);
    expect(isAnnounced()).toBe(false);
  }
  await run(1.2);
  expect(isAnnounced()).toBe(true);
});

// At speed 5000 both reach the end of the path within the half second. Only enemy 1 is also
// reported as escaped, so it goes and enemy 2 stays, since arriving alone isn't enough.
test("an enemy goes when it has both escaped and arrived", async () => {
  addEnemies(enemy(1, { speed: 5000 }), enemy(2, { speed: 5000 }));
  const events = noteEvents(LOCAL_MESSAGE.RemoveEnemy);
  play(scene, {
    evt: Evt.EnemyEscape,
    enemyEscape: new proto.FightEvtEnemyEscape({ enemyInstanceId: 1, hurt: 1 }),
  });
  // The heart is lost with the report, 3 to 2 on the player's side, while the enemy is still
  // walking. The removal event follows only once it has arrived.
  expect(scene.playerHp).toEqual([2, 3]);
  expect(events).toEqual([]);
  await run(0.5);
  expect(events).toEqual(["RemoveEnemy"]);
  expect(scene.m_EnemyArray.map(({ InstanceId }) => InstanceId)).toEqual([2]);
});

// --- What the player does ---

test("a build shows before the server has answered; its echo only confirms it", async () => {
  // The first number picks among the free cells, counted from 0, and the second picks the card in
  // the deck: 4 gives cell 4 on an empty board, 1 gives card 11004. A build uses up two numbers;
  // the 9 is left for the next.
  receive(FightPtl.FightRandomNum, { num: [4, 1, 9] });
  tap("btnBuild");
  const { cmdID } = sent(FightPtl.FightBuildReq);
  const tower = scene.bottomTowerGrid[4];
  // An InstanceId of 0 marks a tower that the server hasn't confirmed. The price is already paid:
  // 110 - 10 = 100 mana, and the next build costs 20.
  expect(tower).toMatchObject({ CardId: 11004, InstanceId: 0 });
  expect([scene.currentMana, scene.currentCost]).toEqual([100, 20]);
  build(record({ gridIndex: 4, cardID: 11004, cmdId: cmdID }));
  // The very same object must stay, not an equal one, so that the tower isn't drawn again. The
  // echo finds it by cmdID and only fills in the server's ID.
  expect(scene.bottomTowerGrid[4]).toBe(tower);
  expect(tower?.InstanceId).toBe(7);
  expect(unread()).toEqual([]);
});

test("an echo that differs brings the whole board", () => {
  receive(FightPtl.FightRandomNum, { num: [4, 1] });
  tap("btnBuild");
  const { cmdID } = sent(FightPtl.FightBuildReq);
  // The same numbers foretold card 11004, but the echo names 11010 for that command. The client
  // doesn't patch the one cell; it asks for the whole board and waits in the snapshot state.
  build(record({ gridIndex: 4, cardID: 11010, cmdId: cmdID }));
  sent(FightPtl.FightSnapshotReq);
  expect(scene.status).toBe(FightStatus.RequsetSnapshot);
});

test("what can't be foretold shows when the server says so", () => {
  // One number is too few, since a build needs a cell and a card. The request still goes out, with
  // cmdID 0 to say that nothing was foretold, and the cells stay empty until the server names one.
  receive(FightPtl.FightRandomNum, { num: [4] });
  tap("btnBuild");
  expect(sent(FightPtl.FightBuildReq).cmdID).toBe(0);
  expect(scene.bottomTowerGrid.every((tower) => tower === null)).toBe(true);
  build(record({ gridIndex: 2 }));
  expect(scene.bottomTowerGrid[2]?.InstanceId).toBe(7);
  expect([scene.currentMana, scene.currentCost]).toEqual([100, 20]);
  // The server repeats itself.
  build(record({ gridIndex: 2 }));
  expect(unread()).toEqual([]);
});

// Nothing was foretold, so the price falls due when the tower comes. From 110, plus 20 produced,
// minus 10 for the build, it makes 120, which is also the total the frame carries; paying twice
// would end at 110.
test("a build that wasn't foretold is paid once, whatever else its frame brings", async () => {
  const produce = new proto.FightEvtProduceMana({ towerInstanceID: -1, mana: 20 });
  const buildTower = new proto.FightEvtBuildTower({ tower: [record({ gridIndex: 0 })] });
  frame(
    100,
    [
      { evt: Evt.ProduceMana, produce },
      { evt: Evt.BuidTower, buildTower },
    ],
    [120, 60],
  );
  await run();
  expect(scene.currentMana).toBe(120);
});

test("two equal towers become one of the next level", async () => {
  build(record({ gridIndex: 0, free: true }), record({ gridIndex: 7, towerID: 8, free: true }));
  // A merge needs just one number, for the card, because the cell is the one merged into. Index 2
  // of the deck is card 11010, which is why the result differs from the two 11020 towers.
  receive(FightPtl.FightRandomNum, { num: [2] });
  await run(0.3);
  // The first tap selects, the second merges the selected tower into the one tapped. So cell 0 is
  // the source and empties at once, before any answer, and cell 7 takes the result.
  tap(scene.bottomGridNode.children[0]!);
  expect(scene.selectedTowerIdx).toBe(0);
  tap(scene.bottomGridNode.children[7]!);
  expect(sent(FightPtl.FightCompoundReq)).toMatchObject({ srcGridIndex: 0, dstGridIndex: 7 });
  expect(scene.bottomTowerGrid[0]).toBeNull();
  expect(scene.bottomTowerGrid[7]).toMatchObject({ CardId: 11010, Level: 2 });
});

test("a tower that only the server can make waits for its own echo", () => {
  const deckData = [11020, 14040].map((staticId) => new proto.FightCardData({ staticId }));
  scene.deckItems = deckData;
  build(record({ gridIndex: 0, free: true }));
  // With cell 0 taken, the free cells begin at 1, so index 3 is cell 4. Then 0 picks card 11020
  // for the build, and 1 picks 14040 for the merge, the card whose tower can't be foretold.
  receive(FightPtl.FightRandomNum, { num: [3, 0, 1] });
  tap("btnBuild");
  const built = sent(FightPtl.FightBuildReq);
  scene.mergeTowers(0, 4);
  const merged = sent(FightPtl.FightCompoundReq);
  const cell = () => scene.bottomTowerGrid[4]?.InstanceId;

  // This echo belongs to the build that the merge has already used up. Its ID 8 must not be
  // written into cell 4, where the merged tower still waits with 0 for the echo of its own
  // command.
  build(record({ gridIndex: 4, towerID: 8, cmdId: built.cmdID }));
  expect(cell()).toBe(0);
  const result = { gridIndex: 4, cardID: 14040, towerCompound: 2, towerID: 9 };
  const compoundTower = record({ ...result, cmdId: merged.cmdID });
  const compound = new proto.FightEvtCompound({ dstGridIndex: 4, compoundTower });
  play(scene, { evt: Evt.Compound, compound });
  expect(cell()).toBe(9);
  expect(unread()).toEqual([]);
});

// The client is two steps ahead here: it has built on cell 4 and merged into it before the first
// echo comes. The server's messages about tower 8 then speak of something that no longer stands on
// the board.
test("what is told of a tower that has been merged meanwhile doesn't fall to the new one", () => {
  build(record({ gridIndex: 0, free: true }));
  receive(FightPtl.FightRandomNum, { num: [3, 0, 1] });
  tap("btnBuild");
  const built = sent(FightPtl.FightBuildReq);
  scene.preCompoundTower(0, 4, 2);
  const merged = sent(FightPtl.FightCompoundReq);
  const tower = scene.bottomTowerGrid[4]!;

  const cardID = scene.deckItems[0]!.staticId;
  build(record({ gridIndex: 4, cardID, towerID: 8, cmdId: built.cmdID }));
  const frost = tab.Data.BuffTable.find(({ Type }) => Type === tab.BuffType.BuffType_Freezing)!;
  const buff = [new proto.SingleBuffData({ buffID: frost.ID })];
  // Tower 8 is gone on the client, so this freezing has no one to go to. If it were given to
  // whatever stands on cell 4, the merged tower would be frozen even after it gets its ID 9.
  scene.updateTowerBuff([new proto.TowerBuffData({ towerInstanceID: 8, buff })]);
  const result = { gridIndex: 4, cardID: tower.CardId, towerCompound: 2, towerID: 9 };
  const compoundTower = record({ ...result, cmdId: merged.cmdID });
  play(scene, { evt: Evt.Compound, compound: new proto.FightEvtCompound({ compoundTower }) });
  expect(scene.bottomTowerGrid[4]).toBe(tower);
  expect(tower).toMatchObject({ InstanceId: 9, isFreezing: false });
  expect(unread()).toEqual([]);
});

test("while a lord summons, no build can be foretold", async () => {
  const lordData = new proto.FightCardData({ staticId: 20003, level: 1 });
  scene = await openFight({ my: fighter({ lordData }) });
  // The new scene starts a fight of its own, so it has to be made ready again; what was done
  // before the test counted for the scene it replaces.
  FightMsgManager.Instance.readyFight(1);
  await run();
  // Four builds at two numbers each need no more than these eight, so a cmdID of 0 below comes
  // from the lord and not from a lack of numbers.
  receive(FightPtl.FightRandomNum, { num: [1, 2, 3, 4, 5, 6, 7, 8] });
  const isForetold = () => {
    tap("btnBuild");
    return sent(FightPtl.FightBuildReq).cmdID > 0;
  };
  scene.onLordSkill();
  expect(isForetold()).toBe(false);
  // A refusal means no tower will come, and foretelling starts again at once. After a success it
  // stays off until the summoned tower has arrived, because until then the client can't know which
  // cell it will take.
  receive(FightPtl.FightLordSkillRsp, { result: Failed });
  expect(isForetold()).toBe(true);
  scene.onLordSkill();
  receive(FightPtl.FightLordSkillRsp, { result: Succeed });
  expect(isForetold()).toBe(false);
  build(record({ gridIndex: 9, free: true }));
  expect(isForetold()).toBe(true);
});

test("a refused strengthening gives the mana back", () => {
  scene.setMana(110);
  scene.onStrength(11020, 0);
  const { cmdID, strengthIndex } = sent(FightPtl.FightStrengthReq);
  // The strengthening costs 100 and is shown before the answer: the level goes from 0 to 1 and the
  // mana from 110 to 10. The refusal carries the same cmdID, by which both are taken back.
  expect([strengthIndex, scene.strengthData[0], scene.currentMana]).toEqual([0, 1, 10]);
  receive(FightPtl.FightStrengthRsp, { result: Failed, cmdID });
  expect([scene.strengthData[0], scene.currentMana]).toEqual([0, 110]);
});

test("a refused lord's skill gives the mana back, too, and can be tried again", async () => {
  scene.setLordSkillCost(50);
  scene.onLordSkill();
  sent(FightPtl.FightLordSkillReq);
  expect(scene.currentMana).toBe(60);
  receive(FightPtl.FightLordSkillRsp, { result: Failed });
  expect(scene.currentMana).toBe(110);
  scene.onLordSkill();
  // The countdown is in milliseconds while run counts seconds: after 27 seconds the digits still
  // show, after 31 they are gone. The next price, 60, comes from this answer too.
  receive(FightPtl.FightLordSkillRsp, { result: Succeed, countdown: 30_000, nextCost: 60 });
  expect(scene.lordSkillCost).toBe(60);
  const digits = scene.bottomMaster.lblCountdown?.node;
  await run(27);
  expect(digits?.activeInTree).toBe(true);
  await run(4);
  expect(digits?.activeInTree).toBe(false);
});

test("nothing is left of the lord's aiming for the result, nor while the server plays", async () => {
  const lordData = new proto.FightCardData({ staticId: 20007, level: 1 });
  const aim = async () => {
    scene = await openFight({ my: fighter({ lordData }), player: { rankData: { score: 5000 } } });
    // This lord's skill needs a tower to aim at, so one is put on cell 3 first. The skill then
    // waits for a choice, and no request leaves before the player has made it.
    scene.buildTower(3, 11020, 1, true);
    scene.onLordSkill();
    expect(scene.isLordSelecting).toBe(true);
  };
  await aim();
  // Aiming has to end when the server takes over; otherwise the tap on cell 3 would count as the
  // choice and send the skill.
  scene.setDeletegateOPStatus(proto.DeletegateOP.Activate);
  tap(scene.bottomGridNode.children[3]!.toWorld());
  expect(unread()).not.toContain("FightLordSkillReq");
  await aim();
  scene.fightEnd(fightEnd({ isSurrender: true }));
  await run(3);
  // The tap only gets through if nothing from the aiming still covers the screen, so the
  // statistics opening is the proof.
  tap("btn_fight_data");
  await run(1);
  expect(GetPopLayer("prefab/FightDataStatistics")).not.toBeNull();
});

// --- The whole board anew ---

const snapshot = (changes: Partial<proto.Msg_FightSnapshotRsp> = {}) =>
  receive(FightPtl.FightSnapshotRsp, {
    tower: [record({ gridIndex: 3 }), record({ gridIndex: 5, playerTag: 1, towerID: 9 })],
    enemies: [enemy(1, { hp: 40 })],
    mana: 70,
    cost: 40,
    firstBuildLv: 1,
    playerHeart: [2, 1],
    strengthData: [
      new proto.TowerStrengthData({ data: [1, 0, 0, 0, 0] }),
      new proto.TowerStrengthData({ data: [0, 0, 2, 0, 0] }),
    ],
    DeletegateStatus: proto.DeletegateOP.DeActivate,
    waveInfo: new proto.FightEvtNewWave({ waveNum: 4, countdown: 20, bossId: 101 }),
    ...changes,
  });

// Everything that was there before must go: enemy 5, the tower on cell 0 and its selection. The
// snapshot's figures differ from those the fight began with, so a match can't be a leftover.
test("the board is built anew from what the server holds", () => {
  addEnemies(enemy(5));
  build(record({ gridIndex: 0, free: true }));
  tap(scene.bottomGridNode.children[0]!);
  scene.RequestSnapshot();
  // Nothing that it would take back can be done meanwhile.
  scene.onStrength(11020, 0);
  expect(unread()).not.toContain("FightStrengthReq");
  snapshot();
  expect(scene).toMatchObject({
    status: FightStatus.Running,
    selectedTowerIdx: -1,
    playerHp: [2, 1],
    currentMana: 70,
    currentCost: 40,
    currentWave: 4,
    strengthData: [1, 0, 0, 0, 0],
    strengthDataOther: [0, 0, 2, 0, 0],
  });
  // Gives the numbers of the occupied cells, which proves at once where towers stand and that no
  // other cell has one. The tower with playerTag 1 belongs in the upper half.
  const standing = (half: typeof scene.bottomTowerGrid) =>
    half.flatMap((tower, cell) => (tower ? [cell] : []));
  expect([standing(scene.bottomTowerGrid), standing(scene.topTowerGrid)]).toEqual([[3], [5]]);
  expect(scene.m_EnemyArray).toHaveLength(1);
  expect(scene.m_EnemyArray[0]?.Attr).toMatchObject({ Hp: 40, MaxHp: 100 });
});

test("what waited for a tower doesn't fall to it on a new board", () => {
  const frost = tab.Data.BuffTable.find(({ Type }) => Type === tab.BuffType.BuffType_Freezing)!;
  const buff = [new proto.SingleBuffData({ buffID: frost.ID })];
  // Tower 7 isn't on the board yet, so the freezing is kept for it. The snapshot then brings a
  // tower with just that ID, but it is the server's full state and older waiting changes must not
  // be added to it.
  scene.updateTowerBuff([new proto.TowerBuffData({ towerInstanceID: 7, buff })]);
  scene.RequestSnapshot();
  snapshot();
  expect(scene.bottomTowerGrid[3]).toMatchObject({ InstanceId: 7, isFreezing: false });
});

test("of two boards on their way only the later one counts", () => {
  scene.RequestSnapshot();
  scene.RequestSnapshot();
  // The first answer belongs to a request that a later one has overtaken. It is dropped and the
  // scene keeps waiting; only the second ends the wait, with 2 mana.
  snapshot({ mana: 1 });
  expect(scene.status).toBe(FightStatus.RequsetSnapshot);
  snapshot({ mana: 2 });
  expect([scene.status, scene.currentMana]).toEqual([FightStatus.Running, 2]);
});

test.each([
  ["FightScene", proto.FightType.PvP],
  ["FightScene", proto.FightType.Training],
  ["FightPvEScene_WorldBoss", proto.FightType.SinglePve],
])("who comes back to %s %i can give up, however slow the phone is", async (name, type) => {
  scene = await openFight({ scene: name, type });
  await run();
  // The button comes up after a delay, and each new board arrives just 0.6 seconds after the last.
  // If a snapshot started that delay over, the button might not show in these 1.8 seconds.
  for (let i = 0; i < 3; i++) {
    scene.RequestSnapshot();
    snapshot();
    await run(0.6);
  }
  expect(scene.btnSurrender?.active).toBe(true);
});

test("who comes back to the game gets the board anew", async () => {
  setAppHidden(true);
  setAppHidden(false);
  sent(FightPtl.FightSnapshotReq);
  await run();
  // The request goes out in the same step as the return, and one run later the waiting sign is
  // fully opaque.
  expect(Waiting.getWaitingNode()?.child("content")?.opacity).toBe(255);
});

test("so does who has lost about a second by hangs, of which frames count only a part", async () => {
  const hang = async () => {
    // Time jumps ahead by 0.4 seconds with just one run to cover it. Two hangs lose 0.8 seconds
    // and are borne; the third brings it to 1.2, and the board is asked for.
    clock.moveTo(clock.now() + 0.4);
    await run();
  };
  await hang();
  await hang();
  expect(unread()).not.toContain("FightSnapshotReq");
  await hang();
  sent(FightPtl.FightSnapshotReq);
});

test("a phone that draws six frames a second keeps up", async () => {
  for (let i = 1; i <= 20; i++) {
    const produce = new proto.FightEvtProduceMana({ towerInstanceID: -1, mana: 1 });
    frame(100 * i, [{ evt: Evt.ProduceMana, produce }], [i, 0]);
  }
  // Two seconds at six pictures each make twelve, for twenty server frames. More than one frame
  // must be played per picture at times, or eight would be left over and the mana would stop short
  // of 20.
  await run(2, 1 / 6);
  expect(scene.currentMana).toBe(20);
  expect(unread()).toEqual([]);
});

test("a boss that makes its entrance stands until it may walk, whatever comes between", async () => {
  const boss = { enemyTableID: 101, hp: 100 };
  scene.RequestSnapshot();
  // Boss 1 has no initialPos and so is still at its entrance, while boss 2 is already 50 along the
  // path. Only the first has to wait for BossWalk; the second goes on walking after the snapshot.
  snapshot({ enemies: [enemy(1, boss), enemy(2, { ...boss, playerTag: 1, initialPos: 50 })] });
  const places = () => [1, 2].map((id) => scene.getEnemyByInstanceID(id)!.node.y);
  const [start, other] = places();
  await run(0.5);
  expect(places()[0]).toBe(start);
  expect(places()[1]).not.toBe(other);
  // A lesson.
  scene.setPauseEnemy(true);
  scene.setPauseEnemy(false);
  await run(0.5);
  expect(places()[0]).toBe(start);
  play(scene, { evt: Evt.BossWalk });
  await run(0.5);
  expect(places()[0]).not.toBe(start);
});

test("a card can be strengthened while only the server knows what its tower will be", async () => {
  const deckData = [new proto.FightCardData({ staticId: 14040, level: 1 })];
  scene = await openFight({ my: fighter({ deckData }) });
  // A tower of card 14040 already stands there, and it is the deck's only card, so index 0 in the
  // request is its place in the deck and not a default.
  scene.buildTower(3, 14040, 1, true);
  scene.onStrength(14040, 0);
  expect(sent(FightPtl.FightStrengthReq).strengthIndex).toBe(0);
});

// --- The end ---

const end = (changes: Partial<proto.Msg_FightEnd> = {}) =>
  receive(FightPtl.FightEnd, { isWin: true, roleCup: 130, ...changes });

/** The server announces the end of fights that the client was led into. */
async function match(): Promise<void> {
  // The session must be waiting before the message with both fighters comes. The variable scene
  // isn't assigned here, so the tests go on with the scene they have.
  const session = FightMsgManager.Instance;
  session.waitingMatchFight();
  receive(11001, { myData: fighter(), otherData: opponent(), fightInstanceId: 1 });
  await run();
}

test("the result waits until the last heart has gone", async () => {
  await match();
  const shown: proto.Msg_FightEnd[] = [];
  // Collects the results instead of showing them, so the tests can count how often and when one
  // comes.
  scene.showFightEnd = async (result) => {
    shown.push(result);
  };
  end();
  expect(shown).toHaveLength(0);
  // Takes all three hearts of the opponent, which is what the waiting result needs to go on. The
  // end effect then plays for at most 1.6 seconds before the result is handed over.
  scene.hurtPlayer(1, 3);
  expect(scene.status).toBe(FightStatus.ShowingEndEffect);
  // An answer to an earlier request for the board can still arrive now. Even a failed one must
  // leave the end effect alone, or the result would never be shown.
  scene.onSnapshotRsp(new proto.Msg_FightSnapshotRsp({ result: Failed }));
  expect(scene.status).toBe(FightStatus.ShowingEndEffect);
  await run(1.6);
  expect([scene.status, shown.length]).toEqual([FightStatus.End, 1]);
  end();
  expect(shown).toHaveLength(1);
});

test("developers can win at once, and needn't take the lesson in it", () => {
  tap("gmNode");
  sent(FightPtl.FightGmWin);
  // No lesson is running yet, so winning sends nothing else. With the third fight's lesson
  // running, the same tap also reports that lesson as done.
  expect(unread()).toEqual([]);
  logIn({ guideTrunk: GuideStep.Fight_2, guideBranch: [] });
  openGuide().runningGuideData = tab.Data.GuideTableByGuidID.getValue(GuideStep.Fight_3)!;
  tap("gmNode");
  expect(sent(Ptl.GuideSetStepReq).guideStepID).toBe(THIRD_FIGHT_LESSON);
});

test("a fight that was given up ends at once", async () => {
  await match();
  const shown: boolean[] = [];
  scene.showFightEnd = async ({ isWin }) => {
    shown.push(isWin);
  };
  end({ isSurrender: true, isWin: false });
  // No run in between: giving up doesn't wait for hearts to go, though both sides still have all
  // of theirs.
  expect(shown).toEqual([false]);
  // A board that was asked for before doesn't revive it.
  snapshot();
  expect(scene.status).toBe(FightStatus.End);
});

test("a question that loads while the fight ends doesn't stay", async () => {
  // The question is still loading when the fight ends in the next line. A second later it would
  // have opened over the result, so its loading has to be given up as well.
  scene.Surrender();
  scene.fightEnd(fightEnd({ isSurrender: true }));
  await run(1);
  expect(GetPopLayer("prefab/Surrender")).toBeNull();
  expect(GetPopLayer("prefab/NewFightEndAfterGuide")).not.toBeNull();
});

test("a fight that the server has lost leads to the lobby, without a result", async () => {
  // This message names no winner and no fighters, only the cups. They are still taken over as 130,
  // although the tip says that the broken-off fight counts neither as won nor as lost.
  scene.fightEnd(new proto.Msg_FightEnd({ isSurrender: true, roleCup: 130 }));
  await run(1);
  expect(runningScene()?.name).toBe("MainScene");
  expect(textOf("BlackTips")).toContain("对战中断，不计胜负");
  expect(Role.Instance.RoleCup).toBe(130);
});

test("the end of somebody else's fight leaves the player's own cups alone", () => {
  const { RoleCup } = Role.Instance;
  FightMsgManager.Instance.battleLiveFightType = proto.BattleLiveFightType.FigthLivePVP;
  const FightDatas = [fighter(), opponent()];
  // The winner's ID isn't the player's, so the result reads as lost. The scene still reaches its
  // end state, but the cups are compared with what they were before.
  scene.liveFightEnd(new proto.Msg_LiveFinishPush({ FightDatas, WinnerRoleID: "other" }));
  expect(scene).toMatchObject({ status: FightStatus.End, fightEndData: { isWin: false } });
  expect(Role.Instance.RoleCup).toBe(RoleCup);
});

test("the server plays for the player from its answer on; when it stops, the board comes anew", () => {
  const { Activate, DeActivate } = proto.DeletegateOP;
  const { DeletegateCDNotRunOut } = proto.Msg_DeletegateOperateRsp.ErrorCode;
  const { tuoGuanNode, tuoGuanOK, tuoGuanCancle, tuoGuanTouchCover } = scene;
  const shown = () => [tuoGuanOK, tuoGuanCancle, tuoGuanTouchCover].map((node) => node?.active);
  tuoGuanNode!.active = true;
  // The second tap comes before the answer and must not send a second request. The buttons don't
  // change yet either, since only the server's answer says who plays.
  tap(tuoGuanOK!);
  tap(tuoGuanOK!);
  expect(sent(FightPtl.DeletegateOperateReq)).toMatchObject({ op: Activate });
  expect(unread()).not.toContain("DeletegateOperateReq");
  expect(shown()).toEqual([true, false, false]);
  receive(FightPtl.DeletegateOperateRsp, { op: Activate });
  expect(shown()).toEqual([false, true, true]);

  tap(tuoGuanCancle!);
  expect(sent(FightPtl.DeletegateOperateReq)).toMatchObject({ op: DeActivate });
  // A refused stop changes nothing: the server plays on. Once it agrees, the client asks for the
  // board, because it can't know exactly what was played in its place.
  receive(FightPtl.DeletegateOperateRsp, { result: DeletegateCDNotRunOut, op: DeActivate });
  expect(scene.inDeletegateOP()).toBe(true);
  receive(FightPtl.DeletegateOperateRsp, { op: DeActivate });
  expect(shown()).toEqual([true, false, false]);
  expect(unread()).toContain("FightSnapshotReq");
});

test("who watches can't drag towers", () => {
  build(record({ gridIndex: 0 }));
  // Only where the drag began and where it is now: from cell 0, where the tower stands, to cell 7.
  // The same drag is used twice, so the only difference is the watching mode.
  const drag = { start: scene.bottomGrid[0]!, point: scene.bottomGrid[7]! } as Touch;
  scene.onDrag(drag);
  expect(scene.selectedTowerIdx).toBe(0);
  scene.clearTowerSelect();
  scene.setLookModeUIElementVisible();
  scene.onDrag(drag);
  expect(scene.selectedTowerIdx).toBe(-1);
});

test("who watches sees who plays below, and no prices", async () => {
  scene = await openFight({ isWatched: true });
  await run();
  expect(scene.lookFight_bottomPlayer_Name?.text).toBe(fighter().name);
  const portraits = [...scene.bottomPortraits, scene.bottomMaster];
  // Asks whether the label can be seen in the tree, so a price under a hidden parent counts as
  // hidden too.
  expect(portraits.filter(({ lblCost }) => lblCost?.node.activeInTree)).toEqual([]);
});

test("the result of a watched fight stays, with nothing over it, though the room is gone", async () => {
  scene = await openFight({ isWatched: true });
  // Opens the question whether to leave, and the request after it brings up the waiting sign. Both
  // must really be open before the end comes, or finding them gone afterwards would prove nothing.
  await scene.backLookLive();
  scene.RequestSnapshot();
  await run(0.5);
  const isOpen = () => [Waiting.getWaitingNode(), GetPopLayer("prefab/SurrenderWatchLive")];
  expect(isOpen()).not.toContain(null);
  scene.liveFightEnd(new proto.Msg_LiveFinishPush({ FightDatas: [fighter(), opponent()] }));
  // Leaving the room would normally lead away from the fight, but after the end the scene has to
  // stay for the result.
  receive(Ptl.ExitLiveRoomRsp);
  await run(1);
  expect(isOpen()).toEqual([null, null]);
  expect(runningScene()?.name).toBe("FightScene");
});

test("a player sees how many others look on at this fight", () => {
  FightMsgManager.Instance.FightInstanceID = 7;
  const shown = () => scene.lookFight_WatchingNode?.active && scene.lookFight_WatchingNumber?.text;
  // The message for fight 8 must not change the number, so "2" stays. With no watchers left the
  // whole node is hidden, and the expression gives false instead of a text.
  for (const [instanceId, watcherCount, expected] of [
    [7, 2, "2"],
    [8, 5, "2"],
    [7, 0, false],
  ] as const) {
    receive(Ptl.LiveRoomInfoRsp, { instanceId, watcherCount });
    expect(shown()).toBe(expected);
  }
});

test("nothing lies over the player's pet, and emotes can be chosen while the server plays", async () => {
  const pet = scene.touchRoot.getAllBelow(FightScenePetNode).find(({ side }) => side === 0)!;
  const land = pet.zd_zc_bj1.node.worldBox();
  // Boxes are compared in world coordinates because the pet and the buttons hang under different
  // parents.
  for (const node of [scene.btnEmoji!, scene.btnBuild.node, scene.lblMana.node.parent!]) {
    expect(rectsOverlap(land, node.worldBox())).toBe(false);
  }
  scene.setDeletegateOPStatus(proto.DeletegateOP.Activate);
  tap("btnEmoji");
  expect(scene.emojiSelector?.node.active).toBe(true);
});

test("a lesson's sign stands still on its cell until it is taken away", async () => {
  const signs = () =>
    scene.touchRoot.getAllBelow(Effect).filter(({ table }) => table?.ID === 20_013);
  // Index 15 puts up no sign at all; index 3 puts one on the cell's own point.
  scene.addAiGuideEffectByGridIndex(15, 20_013);
  expect(signs()).toEqual([]);
  scene.addAiGuideEffectByGridIndex(3, 20_013);
  await run(1);
  const [sign] = signs();
  expect(sign?.node.position).toEqual(scene.bottomGrid[3]);
  // The animation is slowed almost to a stop, not removed, so the sign is there but doesn't move.
  // A second has passed, so it doesn't vanish by itself either.
  expect(sign?.spine?.timeScale).toBeLessThan(0.01);
  scene.removeAiGuideEffect();
  expect(signs()).toEqual([]);
});

test("nothing is left of a fight that was left", async () => {
  const old = scene;
  scene = await openFight();
  // The shared reference must point to the new scene, and the old one must be torn down, or code
  // that goes through FightInstance would work on a fight that is over.
  expect(FightInstance).toBe(scene);
  expect(old.valid).toBe(false);
});
