/*
 * Plays fighters and watchers against the shared test world, to check who may watch a fight, what
 * watchers are sent and when they are let out. Time moves only through wait, which ticks all
 * matches by hand. A test first brings fighters into a match with inFight, finds their fight with
 * seatOf, and then joins it through the same messages that a client sends. The world is shared, so
 * tests look for the ids of their own fights and don't expect an exact list.
 */
import { expect, test, vi } from "vitest";
import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { Enemy } from "../fight/Enemy";
import { testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";

const { Succeed, Noexist, Failed } = proto.Msg_JoinLiveRoomRsp.ErrorCode;

/**
 * Ten ticks make a second: wait(3) runs 30 of them, and wait(0.1) a single one.
 */
const wait = (seconds: number) => {
  for (let tick = 0; tick < 10 * seconds; tick++) testWorld.matches.tick();
};

/**
 * The three seconds between the request and the ready message let the match begin; without them
 * seatOf would have no fight to give an id for.
 */
function inFight(type = proto.FightType.PvP): TestPlayer {
  const fighter = new TestPlayer();
  fighter.send(Ptl.StartMatchFightReq, { type });
  wait(3);
  fighter.send(FightPtl.FightReadyReq, { fightInstanceId: seatOf(fighter).id });
  return fighter;
}

/**
 * The result is asserted to exist, so this is for players who are in a match, as after inFight.
 */
const seatOf = ({ player }: TestPlayer) => testWorld.matches.of(player)!;

function roomsFor(player: TestPlayer): proto.LiveRoomInfo[] {
  player.send(Ptl.LiveRoomListReq);
  return player.received(Ptl.LiveRoomListRsp).rooms;
}

function join(player: TestPlayer, roomId: number) {
  player.send(Ptl.JoinLiveRoomReq, { roomId });
  return player.received(Ptl.JoinLiveRoomRsp).result;
}

/** As the client does it once its scene stands. */
function watch(player: TestPlayer, roomId: number): void {
  expect(join(player, roomId)).toBe(Succeed);
  player.send(Ptl.LiveRoomReadyReq, { roomId });
  player.send(FightPtl.FightSnapshotReq, { instanceId: roomId, isLiveRoom: true });
  wait(0.1);
  expect(player.received(FightPtl.FightSnapshotRsp).result).toBe(Succeed);
  // What came while joining is dropped, so that later looks at unread find only what the fight
  // itself sent.
  player.inbox.clear();
}

/**
 * The count is asked for by message, as a client would, which tests the answer along with the
 * bookkeeping.
 */
function watchersOf(fighter: TestPlayer): number {
  fighter.send(Ptl.LiveRoomInfoReq, { instanceId: seatOf(fighter).id });
  return fighter.received(Ptl.LiveRoomInfoRsp).watcherCount;
}

test("ranked fights of others who allow it are listed, beside the server's own", () => {
  const [open, hidden, training] = [inFight(), inFight(), inFight(proto.FightType.Training)];
  hidden.send(Ptl.SetLiveFightReq, { liveFlag: false });
  const watcher = new TestPlayer();
  const ids = roomsFor(watcher).map(({ roomId }) => roomId);
  const isListed = [open, hidden, training].map((fighter) => ids.includes(seatOf(fighter).id));
  expect(isListed).toEqual([true, false, false]);
  // A fighter's own fight is missing from their list, though others see it there.
  expect(roomsFor(open).map(({ roomId }) => roomId)).not.toContain(seatOf(open).id);
  // The server's own fights are told apart by the "r" at the start of their first player's role
  // id; four of them are expected at a time.
  expect(
    roomsFor(watcher).filter(({ players }) => players[0]!.roleId.startsWith("r")),
  ).toHaveLength(4);
  // A hidden fight is answered just like an id that no fight has, so the reply doesn't give away
  // that it exists.
  expect([join(watcher, seatOf(hidden).id), join(watcher, 2 ** 30)]).toEqual([Noexist, Noexist]);
  // Their client would take the frames of both fights for one.
  expect(join(hidden, seatOf(open).id)).toBe(Failed);
});

test("watchers see what happens, and the result after the last heart was lost", () => {
  const fighter = inFight();
  const watcher = new TestPlayer();
  watch(watcher, seatOf(fighter).id);
  expect(watchersOf(fighter)).toBe(1);
  const { fight } = seatOf(fighter);
  const side = fight.side(0);
  // With one heart left and an enemy set far along its way, the very next tick takes the last
  // heart and ends the match.
  side.hearts = 1;
  const enemy = new Enemy(fight.newId(), 0, tab.Data.EnemyTable[0]!, 1e6, 0);
  enemy.way = 1e6;
  side.enemies.push(enemy);
  wait(0.1);
  expect(watcher.unread).toContain("FightEvent");
  expect(seatOf(fighter).match.isOver).toBe(true);
  // The result is held back after the end: 0.1 and 2.9 seconds make 30 ticks without it, and two
  // more ticks must bring it.
  wait(2.9);
  expect(watcher.unread).not.toContain("LiveFinishPush");
  wait(0.2);
  const { FightDatas, WinnerRoleID, DamageRecord } = watcher.received(Ptl.LiveFinishPush);
  expect(FightDatas[0]!.roleId).toBe(fighter.player.role.id);
  // Side 0 lost its last heart, so the winner has to be the second player.
  expect(WinnerRoleID).toBe(FightDatas[1]!.roleId);
  expect([...DamageRecord.keys()]).toEqual(FightDatas.map(({ roleId }) => roleId));
});

test("a watcher who lost the line sees the fight again, or is led out when it's over", () => {
  const fighter = inFight();
  const instanceId = seatOf(fighter).id;
  const watcher = new TestPlayer();
  watch(watcher, instanceId);
  testWorld.matches.disconnect(watcher.player);
  expect(watchersOf(fighter)).toBe(0);
  // Their client waits for as many boards as it has asked for.
  for (let i = 0; i < 2; i++)
    watcher.send(FightPtl.FightSnapshotReq, { instanceId, isLiveRoom: true });
  wait(0.1);
  // Each request gets a reply of its own, and received is called once for each; a single shared
  // reply would fail the second round.
  for (let i = 0; i < 2; i++) expect(watcher.received(FightPtl.FightSnapshotRsp).playerTag).toBe(0);
  // The fight ends while the watcher is away. Asking for a snapshot afterwards must lead them out,
  // as there is no board left to send.
  testWorld.matches.disconnect(watcher.player);
  fighter.send(FightPtl.FightSurrender);
  wait(0.2);
  watcher.send(FightPtl.FightSnapshotReq, { instanceId, isLiveRoom: true });
  expect(watcher.unread).toContain("ExitLiveRoomRsp");
});

test("who leaves, joins another fight or begins one watches no longer", () => {
  const [first, second] = [inFight(), inFight()];
  const watcher = new TestPlayer();
  watch(watcher, seatOf(first).id);
  // The watcher doesn't leave the first fight by hand; joining the second has to take them out of
  // it, hence the counts 0 and 1.
  watch(watcher, seatOf(second).id);
  expect([watchersOf(first), watchersOf(second)]).toEqual([0, 1]);
  watcher.send(Ptl.ExitLiveRoomReq, { roomId: seatOf(second).id });
  expect([watcher.unread.includes("ExitLiveRoomRsp"), watchersOf(second)]).toEqual([true, 0]);
  watch(watcher, seatOf(first).id);
  // Asking for a match is enough to end the watching: the count is checked without another tick.
  watcher.send(Ptl.StartMatchFightReq, { type: proto.FightType.PvP });
  expect(watchersOf(first)).toBe(0);
});

test("a fight that breaks off lets its watchers out", () => {
  // The broken fight is expected to be logged, so the console is silenced for this test and
  // restored at its end.
  const error = vi.spyOn(console, "error").mockImplementation(() => {});
  const fighter = inFight();
  const watcher = new TestPlayer();
  watch(watcher, seatOf(fighter).id);
  // Only this one fight gets the throwing tick. The error has to be caught above it, or wait
  // itself would throw and the test would fail.
  seatOf(fighter).fight.tick = () => {
    throw new Error("Broken");
  };
  wait(0.1);
  expect(watcher.unread).toContain("ExitLiveRoomRsp");
  error.mockRestore();
});
