/*
 * Checks both sides of noticing a dead line: one that goes silent has to bring up the reconnect
 * dialog, and one that is merely slow, paused or busy must not. The first tests enter a state,
 * silence the server and follow the way back; the others strain a living connection and expect no
 * offer. Each test starts from a fresh login in an empty lobby, since the server and its matches
 * are shared.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { runningScene } from "@/engine";
import { enterInSteps } from "@/engine/entering";
import { setAppHidden } from "@/engine/host/appState";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { FightInstance, FightStatus } from "@/Logic/Fight/FightScene";
import { LoadingPrefab } from "@/Logic/Loading/LoadingPrefab";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { prepareClient } from "@/start";
import { pass } from "@/testing/clock";
import { ServerInside } from "@/testing/ServerInside";
import { emptyScene, run, tap } from "@/testing/stage";
import type { Player } from "../../../../server/players/Player";
import { Reconnect } from "./Reconnect";

/* Phones lose lines like that: both sides still take them for open. */

let server: ServerInside;
let player: Player;

beforeAll(async () => {
  server = new ServerInside();
  await prepareClient();
});
beforeEach(async () => {
  // Set anew each time, as one of the tests raises it to 3.
  server.delay = 0.1;
  player = await server.logIn("u1");
  // A match left over from the test before would otherwise still belong to this player.
  server.world.matches.leave(player);
  emptyScene("MainScene");
});

/**
 * Undefined while there is no dialog at all, so `toBe(false)` also demands that one exists and is
 * hidden.
 */
const isOffered = () => Reconnect._ins?.node.active;
const isFighting = () => FightInstance?.isReady && FightInstance.status === FightStatus.Running;
const isCovered = () => Boolean(runningScene()?.getBelow(LoadingPrefab));

async function fight(): Promise<void> {
  FightLoader.Instance.MatchPvP();
  await run(10);
  // Keeps the match from being lost during the silence, when nobody defends it.
  server.world.matches.of(player)!.fight.side(0).hearts = 99;
}

async function watch(): Promise<void> {
  const { rooms } = server.world.matches;
  await run(3);
  // Takes the first room the server lists, and fails if three seconds brought none.
  const room = rooms.listFor(player)[0]!;
  FightLoader.Instance.StartWatchLive(proto.BattleLiveFightType.FigthLivePVP, room);
  // The client's scene and the server's list of watchers are set up separately here; the
  // reconnection has to restore both.
  rooms.watch(player, room.roomId);
  await run(5);
}

const isWatching = () => {
  const { rooms } = server.world.matches;
  // A running scene isn't enough: the server must also count a watcher again, or no more of the
  // fight would arrive.
  return isFighting() && rooms.listFor(player).some(({ roomId }) => rooms.watchersOf(roomId) > 0);
};

async function seeResult(): Promise<void> {
  await fight();
  // Ended on the server, so that the result reaches the client the usual way.
  server.world.matches.of(player)!.giveUp();
  await run(2);
}

const seesResult = () => openedPopup("prefab/NewFightEndAfterGuide") !== null;

test.each([
  ["a fight", fight, isFighting],
  ["somebody else's fight", watch, isWatching],
  ["a fight's result", seeResult, seesResult],
  // By then it has found one.
  ["the search for an opponent", async () => FightLoader.Instance.MatchPvP(), isFighting],
])(
  "a line that goes silent during %s offers the reconnection, which leads back",
  async (_, enter, isBack) => {
    await enter();
    server.silence();
    // `watchLine` looks every 4 seconds, asks for an echo three times and lets go at the fourth
    // look. That takes up to 16 seconds, unless a scene is being entered meanwhile.
    await run(20);
    expect(isOffered()).toBe(true);
    tap("btnReconnect");
    await run(8);
    // In this order: the offer is gone, no loading screen is left, and the player is back where
    // they were.
    expect([isOffered(), isCovered(), isBack()]).toEqual([false, false, true]);
  },
);

test("in the lobby it is noticed once the player wants something", async () => {
  await run(60);
  server.silence();
  await run(60);
  // In `MainScene` an echo is asked for only while a request is unheard, so a silent line goes
  // unnoticed until the next one.
  expect(isOffered()).toBe(false);
  Net.request(Ptl.GetRankPackageInfoReq);
  await run(20);
  expect(isOffered()).toBe(true);
});

test("a line that is slow, a device that hangs and a page that was hidden keep their connection", async () => {
  await fight();
  server.delay = 3;
  for (let i = 0; i < 4; i++) {
    // The 8 seconds and the delay of 3 add up to the 11 that run next. Each round takes 58 seconds
    // with the pauses, far more than a dead line gets; it survives because unanswered echoes
    // count, not seconds.
    server.holdUp(8);
    await run(11);
    pass(7);
    setAppHidden(true);
    pass(40);
    setAppHidden(false);
  }
  await run(5);
  expect(isOffered()).toBe(false);
});

test("requests that have no answer don't make a living line look dead", async () => {
  // Any scene but the lobby counts as waiting for the server, so echoes are asked for here.
  emptyScene("FightScene");
  for (let i = 0; i < 200; i++) {
    Net.request(FightPtl.FightGuidePauseReq);
    // 200 times 0.15 are 30 seconds, with a request always just sent. Only the echoes' answers can
    // show that the line lives.
    await run(0.15);
  }
  expect(isOffered()).toBe(false);
});

test("a page that is hidden while it enters a scene keeps its line", async () => {
  const entering = enterInSteps(
    (function* () {
      for (let slice = 0; slice < 30; slice++) yield;
    })(),
  );
  // Leaves something unheard, without which the lobby wouldn't be watched and the test would prove
  // nothing.
  Net.request(Ptl.GetRankPackageInfoReq);
  // Browsers let hidden pages work for a few milliseconds each second.
  while (!entering.next().done) pass(1);
  await run(5);
  expect(Net.isConnected).toBe(true);
});
