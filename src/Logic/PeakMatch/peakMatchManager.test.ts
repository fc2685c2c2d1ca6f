/*
 * Tests `peakMatchManager` with a clock set by hand, in minutes from `START`. Answers of the
 * server are fed in with `receive`, and requests are read back with `sent` and `unread`. The calls
 * to the player arrive as local messages, are noted in `calls`, and come out through `lookAt`. The
 * rounds used here start at 200 for Top64, 300 for Top32 and 600 for Top8.
 */
import { beforeEach, expect, test } from "vitest";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { OpenFunctionName, OpenFunctionType } from "@/Table/enums";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { noteEvents } from "@/testing/events";
import { logIn } from "@/testing/player";
import { emptyScene, run, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { MINUTE, START, setTime, times } from "@/testing/tournament";
import { peakMatchManager } from "./peakMatchManager";
import { PeakMatchProgressStep } from "./rounds";

const { NoCert, NoReady, Already, GiveUp } = proto.PeakMatchPlayerStatus;
const { Top64, Top32, Top16, Top8, Top2, Top1 } = proto.PeakMatchTopType;

/**
 * A whole answer each time, not a change to the last one: a pairing that isn't named in `fields`
 * is absent.
 */
function receiveInfo(fields: Partial<proto.Msg_GetPeakMatchInfoRsp>): void {
  receive(Ptl.GetPeakMatchInfoRsp, { term: 1, ...times(), ...fields });
}

/**
 * The id holds the number of the round, so the pairing of Top2 is "duel-5", as the test of the
 * bets expects.
 */
const pairing = (topType: proto.PeakMatchTopType) =>
  new proto.PeakMatchPkInfo({ id: `duel-${topType}`, topType });

/** Looks at the clock at a moment; answers what the player was called to, and for which minute. */
function lookAt(minute: number, second = 0): string[] {
  setTime(minute, second);
  peakMatchManager.checkPopView();
  // Emptied as it is read, so each look answers only for itself.
  return calls.splice(0);
}

const calls: string[] = [];
/**
 * Turns the start back into minutes: one of `START + 300 * MINUTE` is noted as "ready 300".
 */
const note = (call: string) => (start: number) => calls.push(`${call} ${(start - START) / MINUTE}`);
// Registered once for the file. In `beforeEach` another listener would be added for each test, and
// one call noted several times.
Net.listenLoaclMessage(LOCAL_MESSAGE.Msg_PeakMatch_ShowReadyView, note("ready"));
Net.listenLoaclMessage(LOCAL_MESSAGE.Msg_PeakMatch_ShowFightWillStart, note("fight"));

beforeEach(async () => {
  await prepareClient();
  const FunctionName = OpenFunctionName.OpenFunctionName_PeakMatch;
  const LimitType = OpenFunctionType.OpenFunctionType_SeasonScore;
  // The tournament counts as a feature only with a row in this table; the last test takes it away.
  useRows({ OpenFunctionLimitTable: [{ FunctionName, LimitType }] });
  connect();
  // A change of accounts ends what an earlier test left.
  logIn({ id: "somebody else" });
  logIn();
});

test("a stage lasts until the very second in which the next begins", () => {
  const { lock, selectStart, InSelect, outer, champion } = PeakMatchProgressStep;
  const stageAt = (minute: number, second = 0) => {
    setTime(minute, second);
    return peakMatchManager.getMatchStep();
  };
  // Without times from the server all is locked, even at a minute that later lies in the
  // selection.
  expect(stageAt(50)).toBe(lock);
  receiveInfo({});
  // Minute -1 and 59 seconds is one second before the start. The borders are 0, 100, 500 and 900,
  // each looked at one second early and then on the second, which already belongs to the next
  // stage.
  expect([stageAt(-1, 59), stageAt(0)]).toEqual([selectStart, InSelect]);
  expect([stageAt(99, 59), stageAt(100)]).toEqual([InSelect, outer]);
  expect([stageAt(499, 59), stageAt(500)]).toEqual([outer, champion]);
  expect([stageAt(899, 59), stageAt(900)]).toEqual([champion, lock]);
});

test("rounds have their names and starts; there is none for the winner alone", () => {
  receiveInfo({});
  const told = [Top64, Top8, Top1].map((round) => [
    peakMatchManager.getPosString1(round),
    peakMatchManager.getPosString2(round),
    peakMatchManager.getStartTimeByTopType(round),
  ]);
  expect(told).toEqual([
    ["64强", "64进32强", START + 200 * MINUTE],
    ["8强", "8进4强", START + 600 * MINUTE],
    ["", "", 0],
  ]);
});

test("whoever isn't ready is called once in the ten minutes before their own round", () => {
  receiveInfo({ roleStatus: NoReady, pkInfo: pairing(Top32) });
  // Within ten minutes of Top64 at 200, but this player's round is Top32 at 300.
  expect(lookAt(195)).toEqual([]);
  expect(lookAt(289, 59)).toEqual([]);
  // The second itself was skipped.
  expect(lookAt(290, 2)).toEqual(["ready 300"]);
  expect(lookAt(290, 3)).toEqual([]);
  // The same answer once more, as after any new request, must not bring a second call.
  receiveInfo({ roleStatus: NoReady, pkInfo: pairing(Top32) });
  expect(lookAt(291)).toEqual([]);

  peakMatchManager.callAgain();
  // It may hold no longer: the server has to say so first.
  expect(lookAt(292)).toEqual([]);
  receiveInfo({ roleStatus: NoReady, pkInfo: pairing(Top32) });
  expect(lookAt(293)).toEqual(["ready 300"]);
  // An answer without a round in between makes the call due again, and it still comes in the last
  // second before the start.
  receiveInfo({ roleStatus: NoCert });
  receiveInfo({ roleStatus: NoReady, pkInfo: pairing(Top32) });
  expect(lookAt(299, 59)).toEqual(["ready 300"]);
  // Top64 began at 200, so there is nothing left to get ready for.
  receiveInfo({ roleStatus: NoReady, pkInfo: pairing(Top64) });
  expect(lookAt(300)).toEqual([]);
});

test("whoever is ready is called to fight once, and has three minutes to begin", () => {
  receiveInfo({ roleStatus: NoReady, pkInfo: pairing(Top8) });
  // `result` is left out, which counts as success: the status is taken over.
  receive(Ptl.PeakMatchReadyRsp, { status: Already });
  // Ahead of the start the full 180 seconds are told. At 601 one minute is gone and 120 are left;
  // at 604 it stays at 0 and doesn't fall to -60.
  expect(peakMatchManager.getLessTime()).toBe(180);
  expect(lookAt(599, 59)).toEqual([]);
  // The second of the start was skipped, as a clock that ticks unevenly may do, and the call still
  // comes.
  expect(lookAt(600, 2)).toEqual(["fight 600"]);
  expect(lookAt(601)).toEqual([]);
  expect(peakMatchManager.getLessTime()).toBe(120);
  setTime(604);
  expect(peakMatchManager.getLessTime()).toBe(0);
});

// The three minutes after 600 include their last second: 603:00 still brings the call, 603:01
// doesn't.
test.each([
  ["too late for the round", 603, 1],
  ["in its last second", 603, 0],
])("back in the lobby %s", (_, minute, second) => {
  receiveInfo({ roleStatus: Already, pkInfo: pairing(Top8) });
  expect(lookAt(minute, second)).toEqual(second > 0 ? [] : ["fight 600"]);
});

test("all is asked for again when the finals have begun, and when they end", () => {
  receiveInfo({ roleStatus: NoCert });
  for (const minute of [600, 900]) {
    // One second before the border nothing may be asked for; one second after it, the info and the
    // market are, and a second later nothing more.
    lookAt(minute, -1);
    expect(unread()).toEqual([]);
    lookAt(minute, 1);
    for (const id of [Ptl.GetPeakMatchInfoReq, Ptl.PeakMatchMarketInfoReq] as const)
      expect(sent(id)).toBeDefined();
    lookAt(minute, 2);
    expect(unread()).toEqual([]);
  }
});

test("who is ready for a round can begin no other fight, and is told so once each time", async () => {
  emptyScene();
  receiveInfo({ roleStatus: NoReady, pkInfo: pairing(Top64) });
  expect(peakMatchManager.isInPeakMatch()).toBe(false);
  receive(Ptl.PeakMatchReadyRsp, { status: Already });
  await run();
  FightLoader.Instance.MatchPvP();
  await run();
  expect(textOf("BlackTips")).toBe("准备成功\n巅峰赛即将开始，请耐心等待");
  // The other fight was stopped in the client: no request for it went out.
  expect(unread()).toEqual([]);

  receive(Ptl.PeakMatchGiveUpRsp, { status: GiveUp });
  expect(peakMatchManager.isInPeakMatch()).toBe(false);
});

test("another account has nothing to do with the round of the last one", () => {
  receiveInfo({ roleStatus: Already, pkInfo: pairing(Top64) });
  logIn({ id: "another" });
  // Logging in as somebody else has to clear the status, or the new account would be kept from
  // other fights.
  expect(peakMatchManager.isInPeakMatch()).toBe(false);
});

test("a result is kept until the lobby asks; of two the later counts", () => {
  const { LocalMsg_PeakMatchResoultNotice, LocalMsg_PeakMatch_NoticeLose } = LOCAL_MESSAGE;
  const events = noteEvents(LocalMsg_PeakMatchResoultNotice, LocalMsg_PeakMatch_NoticeLose);
  receive(Ptl.PushPeakMatchResultNotice, { winerId: "player", peakScore: 10 });
  // Replaces the win before anyone asked for it, so the check tells of a loss.
  receive(Ptl.PushPeakMatchResultNotice, { winerId: "other" });
  peakMatchManager.checkNoticeResult();
  expect(events.splice(0)).toEqual([
    "LocalMsg_PeakMatchResoultNotice",
    "LocalMsg_PeakMatch_NoticeLose",
  ]);
  expect(sent(Ptl.GetPeakMatchInfoReq)).toBeDefined();
  // The first check used the result up; the second neither tells it nor sends anything.
  peakMatchManager.checkNoticeResult();
  expect([events, unread()]).toEqual([[], []]);
});

test("a win is told with its own round, though the next is known by then", async () => {
  emptyScene();
  const rival = new proto.PeakMatchPlayer({ roleId: "rival", name: "小红" });
  const players = [new proto.PeakMatchPlayer({ roleId: "player", name: "小明" }), rival];
  const pkInfo = new proto.PeakMatchPkInfo({ topType: Top64, players });
  receiveInfo({ roleStatus: Already, pkInfo });
  receive(Ptl.PushPeakMatchResultNotice, { winerId: "player", peakScore: 500 });
  // Replaces the pairing before the result is shown. The text must still name the rival and the
  // round of Top64, so these have to be kept along with the notice.
  receiveInfo({ roleStatus: NoReady, pkInfo: pairing(Top32) });
  peakMatchManager.checkNoticeResult();
  await run();
  expect(textOf("prefab_PeakMatchNoticeWinViewNode")).toContain(
    "由于您的对手\n小红\n没有参与战斗，\n恭喜您获得\n64进32强",
  );
});

test("who only watches and can pay hears once a round that it takes bets", () => {
  const offers: number[] = [];
  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_PeakMatch_AutoShowBetTip, (round) =>
    offers.push(round),
  );
  const offersAt = (minute: number) => {
    lookAt(minute);
    return offers.splice(0);
  };
  // The one difference between "poor" and "fan": without coins no bet is offered.
  const items = [{ staticId: proto.ConstItemID.CTI_PeakMatchCoin, count: 10 }];
  logIn({ id: "poor" });
  receiveInfo({});
  expect(offersAt(150)).toEqual([]);
  logIn({ id: "player in it", items });
  receiveInfo({ pkInfo: pairing(Top64) });
  expect(offersAt(150)).toEqual([]);

  logIn({ id: "fan", items });
  receiveInfo({});
  // At 50 the selection is still running. At 150 the bets on Top64 are offered, and at 151 they
  // have been already.
  expect([offersAt(50), offersAt(150), offersAt(151)]).toEqual([[], [Top64], []]);
  // Nobody knows yet who meets.
  expect([offersAt(202), offersAt(204), offersAt(205)]).toEqual([[], [Top32], []]);
});

test("bets are counted by round, and a second one on a pairing changes sides", () => {
  const zone = new proto.PeakMatchZoneInfo({
    outSideList: [1, 2, 3, 4].map((id) => new proto.PeakMatchPkInfo({ id: `first${id}` })),
    innerMatch: new proto.PeakMatchPkInfo({ id: "last" }),
  });
  const bet = (pkId: string, roleId: string, topStatus: proto.PeakMatchTopType) => {
    receive(Ptl.PeakMatchBetRsp, { pkId, roleId, topStatus });
    // Each bet that went through has to ask for its pairing again.
    expect(sent(Ptl.PeakMatchPkInfoReq).pkId).toBe(pkId);
  };
  receive(Ptl.GetPeakMatchOutInfoRsp, {
    zones: [zone],
    bets: [new proto.PeakMatchBetInfo({ pkId: "first1", betRoleId: "a" })],
  });
  receive(Ptl.GetPeakMatchChampionInfoRsp, {
    zone: new proto.PeakMatchZoneInfo({ innerMatch: pairing(Top2) }),
  });
  // Moves the bet from "a" to "b" and adds none. With "first3" the round of Top64 comes to two,
  // not three.
  bet("first1", "b", Top64);
  bet("first3", "c", Top64);
  bet("duel-5", "d", Top2);
  const rounds = [Top64, Top32, Top16, Top8, Top2, Top1];
  expect(rounds.map((round) => peakMatchManager.getBetTime(round))).toEqual([2, 0, 0, 0, 1, 0]);
  // One id from each kind: a bet that changed sides, a pairing without one, and one from the
  // champion bracket, which came in a separate answer.
  const backed = ["first1", "first2", "duel-5"].map((id) =>
    peakMatchManager.getBetRoleIDByPkId(id),
  );
  expect(backed).toEqual(["b", "", "d"]);
});

test("without the feature nothing is asked for, and the lobby's pop-ups needn't wait", () => {
  useRows();
  const events = noteEvents(LOCAL_MESSAGE.localMsg_After_PeakMatch);
  peakMatchManager.reqAllInfo();
  // Otherwise this message follows the server's answer. As nothing is asked for here, it has to be
  // sent at once, or whoever waits for it would wait for good.
  expect([events, unread()]).toEqual([["localMsg_After_PeakMatch"], []]);
});
