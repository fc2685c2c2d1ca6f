/*
 * Checks the client's side of a battle of many against messages that the tests make up themselves.
 * Before each test a fight opens and its start is received, so that all faces are seated. Then
 * `receive` and `play` bring in news, `tap` stands for the player, and `sent` or the texts on
 * screen show the outcome. The player is number 1 throughout.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { runningScene } from "@/engine";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { battleOfMany, fighter, openFight, play } from "@/testing/fight";
import { run, tap, textOf } from "@/testing/stage";
import { FightMsgManager } from "../FightMsgManager";
import { type FightScene, FightStatus } from "../FightScene";
import { DSTPlayerNode } from "./DSTPlayerNode";

const Evt = proto.FightEvtNum;
const { Random, SelectTarget } = proto.MultiPvpTargetRule;

let scene: FightScene;

beforeAll(prepareClient);
beforeEach(async () => {
  connect();
  scene = await openFight({ battle: battleOfMany() });
  // Comes before the start message, so that the client is waiting for a match when the answer
  // arrives.
  FightMsgManager.Instance.waitingMatchFight();
  receive(Ptl.StartMatchFightRsp, {
    type: proto.FightType.MultiplePvp,
    myData: FightMsgManager.Instance.myFightData,
    multiPvpBattle: battleOfMany(),
  });
  // Long enough for the last of 35 faces, which starts after 3.4 seconds and takes 0.2 more for
  // its flash.
  await run(4);
});

/** `killer`: who put them out, if somebody did. */
function fall(num: number, rank: number, killer = num): void {
  // Numbers start at 1 and the list at 0, hence `num - 1`. With no `killer` given, the last hit is
  // the fallen player's own, which does not count as a kill of the player.
  const { players } = battleOfMany();
  const player = new proto.MultiPvpPlayer({
    ...players[num - 1]!,
    rank,
    deadTimestamp: 1,
    lastHitPlayerNum: killer,
  });
  receive(FightPtl.PushMultiplePlayerInfo, { player });
}

const faces = () => scene.topDSTPlayersNode!.node.getAllBelow(DSTPlayerNode);
const faceOf = (num: number) => faces().find(({ info }) => info?.num === num)!;

/**
 * The players left come first, then the player's kills, both as the text on screen.
 */
const counts = () => [textOf(scene.DSTLeftPeople!.node), textOf(scene.dtsKillCount!.label.node)];

test("each defeat shows on the face, in the counters and as a word", async () => {
  expect(faces()).toHaveLength(35);
  fall(36, 36, 1);
  fall(35, 35, 1);
  fall(34, 34);
  // Three of 36 are out, which leaves 33; only two of them were last hit by player 1.
  expect(counts()).toEqual(["33", "2"]);
  expect([faceOf(36).KOicon.active, faceOf(2).KOicon.active]).toEqual([true, false]);
  expect(textOf(faceOf(35).rank.node)).toBe("35");

  // Ranks 33 down to 21 fall here, 13 players, so the last message names player 21 and the 20 who
  // remain.
  for (let rank = 33; rank > 20; rank--) fall(rank, rank);
  await run(0.3);
  expect(textOf(runningScene()!)).toContain("玩家21死亡还剩余20人");
});

/** Who has which place on the ranking that shows. */
const ranking = () => textOf(openedPopup("prefab/DSTAfterDead")!.node);

// The player's own defeat ends the fight and clears the enemies, but the battle goes on for the
// others. The ranking lists only who is out, so player 20 is missing until they fall while it is
// open.
test("whoever is out sees the others fall, and leaves by the ranking", async () => {
  play(scene, {
    evt: Evt.AddEnemy,
    addEnemy: new proto.FightEvtAddEnmey({
      enemies: [new proto.EnemyData({ enemyTableID: 1, enemyID: 5, maxHp: 9 })],
    }),
  });
  fall(8, 36);
  fall(1, 35);
  await run(1);
  expect([scene.status, scene.m_EnemyArray.length]).toEqual([FightStatus.End, 0]);
  expect(ranking()).toContain("小明");
  expect(ranking()).toContain("玩家8");
  expect(ranking()).not.toContain("玩家20");
  fall(20, 34);
  await run(0.5);
  expect(ranking()).toContain("玩家20");
  // The server has nothing more to say of it.
  receive(FightPtl.FightEnd, { isSurrender: true });
  // With the ranking open, the end message must not take the scene away; only `btnLeave` does. The
  // same message during a running fight leads to the lobby, as a later test shows.
  expect(runningScene()?.name).toBe("FightScene");
  tap("btnLeave");
  await run(3);
  expect(runningScene()?.name).toBe("MainScene");
});

// After 35 defeats the player stands alone and the banner shows, yet there is no ranking. It opens
// only once the server gives the player rank 1.
test("the last one standing is told so, and has the first place then", async () => {
  for (let num = 36; num > 1; num--) fall(num, num);
  expect(scene.topDSTPlayersNode!.lastestWinnerNode.active).toBe(true);
  expect(openedPopup("prefab/DSTAfterDead")).toBeNull();
  fall(1, 1);
  await run(1);
  expect(ranking()).toContain("小明");
});

// The player is still in when the end arrives and has no ranking to look at, so the client goes
// straight to the main scene.
test("a battle that the server has lost leads to the lobby", async () => {
  receive(FightPtl.FightEnd, { isSurrender: true });
  await run(3);
  expect(runningScene()?.name).toBe("MainScene");
});

// A snapshot replaces what the client knew, so kills and players left have to be worked out from
// the ranks in it: 36 less three defeats is 33. If the player's own rank is among them, the fight
// counts as ended and the ranking opens.
test("whoever comes back finds the battle as it stands", async () => {
  const comeBack = async (ranks: Record<number, number>) => {
    const multiPvpBattle = battleOfMany(ranks);
    receive(FightPtl.FightSnapshotRsp, { playerHeart: [3], multiPvpBattle });
    await run(4);
  };
  await comeBack({ 30: 36, 31: 35, 32: 34 });
  // The 36th was the player's victim.
  expect(counts()).toEqual(["33", "1"]);
  expect([30, 31, 2].map((num) => faceOf(num).KOicon.active)).toEqual([true, true, false]);
  expect(scene.status).toBe(FightStatus.Running);
  await comeBack({ 30: 36, 31: 35, 32: 34, 1: 33 });
  expect(scene.status).toBe(FightStatus.End);
  expect(ranking()).toContain("小明");
});

// A tap or a choice only sends a request. The aim follows the server's answer, which `tell` plays;
// it hides when the target falls or another rule comes into force.
test("a touched face becomes the target only under the rule for it", async () => {
  const tell = (targetRule: proto.MultiPvpTargetRule, targetNumber = -1) =>
    receive(FightPtl.FightMultiPvpSetTargetRuleRsp, { targetRule, targetNumber });
  const aim = scene.DTSMiaoZhunEffect!;
  tap(faceOf(9).headNode.node);
  // No rule for a chosen player is in force yet, so the tap on a face stays without a request.
  expect(unread()).not.toContain("FightMultiPvpSetTargetRuleReq");

  tap("btnRule");
  tap(scene.DTSMoudle!.toggles[SelectTarget]!.node);
  // Nobody has been picked yet, so the client proposes a target of its own along with the rule,
  // here player 2.
  const first = { targetRule: SelectTarget, targetNumber: 2 };
  expect(sent(FightPtl.FightMultiPvpSetTargetRuleReq)).toMatchObject(first);
  tell(SelectTarget, 2);
  tap(faceOf(9).headNode.node);
  expect(sent(FightPtl.FightMultiPvpSetTargetRuleReq).targetNumber).toBe(9);
  tell(SelectTarget, 9);
  await run(0.6);
  // An inactive aim makes the left side `false`, so one comparison checks both that it shows and
  // where it lies.
  expect(aim.active && aim.position).toEqual(faceOf(9).node.toWorld());
  fall(9, 36);
  expect(aim.active).toBe(false);
  tell(SelectTarget, 3);
  expect(aim.active).toBe(true);
  tell(Random);
  expect(aim.active).toBe(false);
});

/** By numbers; the player's is 1. */
test.each([
  { source: 4, target: 1, enemies: 2, struck: [] },
  { source: 1, target: 4, enemies: 0, struck: [4, 4] },
  { source: 4, target: 7, enemies: 0, struck: [7, 7] },
])("energy flies from player $source to player $target", async (flight) => {
  const struck: number[] = [];
  // Collects a number for each hit on an opponent's face. Two enemies sent to player 4 give [4,
  // 4], while those sent to the player walk onto the own board and give no hit.
  Net.listenLoaclMessage(LOCAL_MESSAGE.DST_PlayerDamageMsg, (num) => struck.push(num), scene);
  const energyRelease = new proto.FightEvtEnergyRelease({
    srcMultiPvpPlayerNum: flight.source,
    dstMultiPvpPlayerNum: flight.target,
    enemies: [5, 6].map(
      (enemyID) => new proto.EnemyData({ enemyTableID: 1, enemyID, hp: 9, initialPos: 90 }),
    ),
  });
  play(scene, { evt: Evt.EnergyRelease, energyRelease });
  await run(1.2);
  expect([scene.m_EnemyArray.length, struck]).toEqual([flight.enemies, flight.struck]);
});

// The event names a cell and a tower ID that match the player's own tower, though both count on
// another player's board. Only with the player as target may the cell be marked, which raises
// `Ref` from 0 to 1; the tower itself stays either way.
test("what snipers of others do leaves the own towers alone", async () => {
  scene.buildTower(3, 11020, 2, true, { instanceId: 7 });
  const snipe = (source: number, target: number) =>
    play(scene, {
      evt: Evt.SnipePrepare,
      snipePrepare: new proto.FightEvtSnipePrepare({
        srcGridIdx: 3,
        dstGridIdx: 3,
        comsumedTowerID: 7,
        srcMultiPvpPlayerNum: source,
        dstMultiPvpPlayerNum: target,
      }),
    });
  snipe(5, 6);
  expect([scene.bottomTowerGrid[3]?.InstanceId, scene.enablePreArray[3]!.Ref]).toEqual([7, 0]);
  snipe(5, 1);
  expect([scene.bottomTowerGrid[3]?.InstanceId, scene.enablePreArray[3]!.Ref]).toEqual([7, 1]);
});

// Opens a second fight, since the lord has to be among the fighter's data from the start. Leaving
// must end the lord's selection, or the first tap would go to it instead of `btnLeave`.
test("whoever falls while the lord takes aim leaves with the first tap", async () => {
  const lordData = new proto.FightCardData({ staticId: 20007, level: 1 });
  scene = await openFight({ battle: battleOfMany(), my: fighter({ lordData }) });
  scene.appearDSTPlayers(battleOfMany());
  scene.onLordSkill();
  expect(scene.isLordSelecting).toBe(true);
  await scene.leaveBattle();
  await run(1.5);
  tap("btnLeave");
  await run(3);
  expect(runningScene()?.name).toBe("MainScene");
});
