/*
 * Plays the ways into a fight against a simulated server: a test starts one through `FightLoader`,
 * hands in the server's answers and lets time run between them. It then checks which scene is
 * running, whether the loading overlay still covers it and what was sent. Every test begins
 * connected, logged in and in an empty "MainScene", so ending up there again means that the way
 * was given up. `search` and `findOpponent` are the two common first steps and have to run in that
 * order.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { runningScene } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { NewFightEndAfterGuide } from "@/Logic/FightEnd/NewFightEndAfterGuide";
import { answerInvitation } from "@/Logic/Friend/pendingInvitation";
import { LoadingPrefab } from "@/Logic/Loading/LoadingPrefab";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { cutLoads } from "@/testing/brokenLoads";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { fightEnd, fighter, opponent } from "@/testing/fight";
import { logIn } from "@/testing/player";
import { emptyScene, expectError, run, tap, textOf } from "@/testing/stage";
import { FightLoader } from "./FightLoader";
import { FightInstance } from "./FightScene";

const { Succeed, Failed } = proto.CommonErrorCode;
const Matched = proto.Msg_StartMatchFightRsp.ErrorCode;

const scene = () => runningScene()?.name;
/**
 * Null once the overlay is gone, which is how the tests tell that the fight is uncovered.
 */
const overlay = () => runningScene()?.getBelow(LoadingPrefab) ?? null;

beforeAll(prepareClient);
beforeEach(() => {
  connect();
  logIn();
  emptyScene("MainScene");
});

async function search(): Promise<void> {
  FightLoader.Instance.MatchPvP();
  expect(sent(Ptl.StartMatchFightReq).type).toBe(proto.FightType.PvP);
  // Gives the loading scene time to open; the match stays unanswered, so the way stops there.
  await run(0.5);
  expect(scene()).toBe("LoadingScene");
}

async function findOpponent(): Promise<void> {
  // No `type` is given here, so the answer carries the message's default; a test that depends on
  // the kind of fight has to send its own.
  receive(Ptl.StartMatchFightRsp, {
    result: Matched.Succeed,
    myData: fighter(),
    otherData: opponent(),
    fightInstanceId: 7,
  });
  await run(0.5);
}

test("once an opponent is found the fight opens, hidden until the server is ready, too", async () => {
  await search();
  expect(overlay()?.cancleBtn.node.active).toBe(true);
  await findOpponent();
  expect(scene()).toBe("FightScene");
  expect(overlay()?.cancleBtn.node.active).toBe(false);
  expect(sent(FightPtl.FightReadyReq).fightInstanceId).toBe(7);
  expect(FightInstance?.isReady).toBe(false);
  // The fight's button exists already, but the overlay above it must catch the tap.
  expect(() => tap("btnBuild")).toThrow("lies on top");
  receive(FightPtl.FightReadyRsp, { result: Succeed, mana: 110, cost: 10 });
  await run();
  expect(overlay()).toBeNull();
  expect(FightInstance).toMatchObject({ isReady: true, currentMana: 110, currentCost: 10 });
});

test("the result shows though the line is cut when the fight ends", async () => {
  await search();
  await findOpponent();
  receive(FightPtl.FightReadyRsp, { result: Succeed, mana: 110, cost: 10 });
  await run();
  // From here on loads fail, so the result screen has to come from what was loaded before the
  // fight ended.
  const mend = cutLoads();
  try {
    receive(FightPtl.FightEnd, fightEnd({ isWin: true, isSurrender: true }));
    await run(1);
    expect(runningScene()?.getBelow(NewFightEndAfterGuide)).not.toBeNull();
  } finally {
    // Restored even when an expectation fails, or the later tests would run with broken loads.
    mend();
  }
});

test("waves count for the day on which a fight together has ended, whenever its result shows", async () => {
  FightLoader.Instance.MatchPvE();
  await run(0.5);
  const [type, myData, otherData] = [proto.FightType.PvE, fighter(), opponent()];
  // The type has to be in the answer: the session takes it from there, and only fights of two
  // against the waves count them.
  receive(Ptl.StartMatchFightRsp, { result: Matched.Succeed, type, myData, otherData });
  await run(0.5);
  receive(FightPtl.FightReadyRsp, { result: Succeed });
  await run();
  receive(FightPtl.FightEnd, fightEnd({ waveNum: 21, isSurrender: true }));
  // 21 is the wave at which the fight ended, so 20 are counted, at once and before any result
  // shows.
  expect(Role.Instance.DailyWaveMax).toBe(20);
  receive(Ptl.PushDailyRefresh);
  await run(5);
  expect(openedPopup("prefab/PvEFightEnd")).not.toBeNull();
  // The refresh has set the count to 0, and the popup that opens after it must not write the 20
  // again.
  expect(Role.Instance.DailyWaveMax).toBe(0);
});

test("a second tap on the way there changes nothing", async () => {
  FightLoader.Instance.MatchPvP();
  FightLoader.Instance.MatchTraining();
  // The first call has put the loading scene on its way, so `makeRoom` refuses the second before
  // it can send anything.
  expect(unread()).toEqual(["StartMatchFightReq"]);
  await run(0.5);
  await findOpponent();
  // Only two sides are known.
  receive(FightPtl.FightReadyRsp, { result: Succeed, mana: 110, cost: 10, playerTag: 7 });
  await run();
  expect(scene()).toBe("FightScene");
  expect(FightInstance?.isReady).toBe(true);
  // Tag 7 is stored as 0, so the fight still finds its own entry in lists of two.
  expect(FightInstance?.playerHp).toEqual([3, 3]);
});

test("who has accepted an invitation goes into that fight, whatever else is tapped", async () => {
  answerInvitation(new proto.FriendFightInvitationData({ roomID: 1 }), true);
  // Refused because the answer to the invitation is still awaited, though no scene is on its way
  // yet.
  FightLoader.Instance.MatchPvP();
  expect(unread()).toEqual(["OperatorFriendFightInvitationReq"]);
  receive(Ptl.OperatorFriendFightInvitationRsp, { bAgree: true, type: proto.FightType.FriendPvp });
  await run(0.5);
  expect(scene()).toBe("LoadingScene");
});

test("a search that is cancelled leads back when the server has ended it", async () => {
  await search();
  tap(overlay()!.cancleBtn.node);
  sent(Ptl.CancelMatchFightReq);
  // The confirmation alone moves nothing. It has to come before the failed match, because a
  // failure that arrives while the cancellation is still awaited is ignored.
  receive(Ptl.CancelMatchFightRsp);
  await run(0.5);
  expect(scene()).toBe("LoadingScene");
  receive(Ptl.StartMatchFightRsp, { result: Matched.Failed });
  await run(0.5);
  expect(scene()).toBe("MainScene");
});

test("a fight that the server no longer knows leads back, too", async () => {
  await search();
  await findOpponent();
  // The fight scene is open by now, so this refusal takes the way back from `ready`, not the one
  // for a failed match.
  receive(FightPtl.FightReadyRsp, { result: Failed });
  await run(0.5);
  expect(scene()).toBe("MainScene");
  expect(overlay()).toBeNull();
});

test("a scene that can't be loaded leads back, too", async () => {
  expectError(/no resource "scene\/Nowhere"/);
  const opening = new proto.Msg_StartMatchFightRsp({ myData: fighter(), otherData: opponent() });
  const { PvP } = proto.FightType;
  // The answer is handed in directly, so no request is needed and only the scene is at fault.
  FightLoader.Instance.LoadFightScene("Nowhere", Promise.resolve(opening), PvP);
  await run(1);
  expect(scene()).toBe("MainScene");
  expect(overlay()).toBeNull();
});

test("who comes too late to watch a fight is told so in the lobby", async () => {
  const room = new proto.LiveRoomInfo({ roomId: 3, players: [fighter(), opponent()] });
  FightLoader.Instance.StartWatchLive(proto.BattleLiveFightType.FigthLivePVP, room);
  await run(1);
  expect(sent(Ptl.LiveRoomReadyReq).roomId).toBe(3);
  receive(Ptl.LiveRoomReadyRsp, { result: proto.Msg_LiveRoomReadyRsp.ErrorCode.Failed });
  // Long enough for the tip, which is shown two seconds after the refusal.
  await run(2.2);
  expect(sent(Ptl.ExitLiveRoomReq).roomId).toBe(3);
  expect(scene()).toBe("MainScene");
  expect(textOf("BlackTips")).toContain("战斗已结束");
});
