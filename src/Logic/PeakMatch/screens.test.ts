/*
 * Drives the tournament's screens in an empty scene, with a simulated connection and clock.
 * `enter` hands the client the base info, `setTime` puts the clock at a minute of the schedule and
 * `run` lets timers and popups go on, after which texts, marks and requests are checked. In that
 * schedule the selection lasts from minute 0 to 100, the first two rounds start at 200 and 300,
 * the knockout ends at 500, the semi-final starts at 700 and all is over at 900.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { Sprite } from "@/engine";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, find, run, tap, textOf } from "@/testing/stage";
import { START, setTime, times } from "@/testing/tournament";
import { OutNodeScript } from "./bracket/OutNodeScript";
import type { PeakMatch_VSGroup } from "./bracket/PeakMatch_VSGroup";
import { addPeakMatchButton } from "./PeakMatchButton.part";
import { peakMatchManager } from "./peakMatchManager";
import { RankNodeScript } from "./ranking/RankNodeScript";

const { NoCert, NoReady, Already, GiveUp } = proto.PeakMatchPlayerStatus;
const { Top64, Top32, Top8, Top1 } = proto.PeakMatchTopType;
const COIN = proto.ConstItemID.CTI_PeakMatchCoin;

/**
 * The fields given come last, so they replace the defaults and the usual times.
 */
const enter = (fields: Partial<proto.Msg_GetPeakMatchInfoRsp> = {}) =>
  receive(Ptl.GetPeakMatchInfoRsp, { term: 1, ...times(), ...fields });

const player = (roleId: string, playerStatus = NoReady) =>
  new proto.PeakMatchPlayer({ roleId, name: `玩家${roleId}`, playerHeadID: 14050, playerStatus });

/**
 * By default nobody has won yet and the round is the first.
 */
const pairing = (id: string, players: proto.PeakMatchPlayer[], winerId = "", topType = Top64) =>
  new proto.PeakMatchPkInfo({ id, players, winerId, topType });

beforeAll(prepareClient);
// The login as somebody else makes the second one a change of player, not a repeat of the login in
// the test before. The 25 coins are enough for a bet.
beforeEach(() => {
  connect();
  logIn({ id: "somebody else" });
  logIn({ rankData: { historyMaxScore: 99_999 }, items: [{ staticId: COIN, count: 25 }] });
  emptyScene();
});

// --- The button ---

test.each([
  [-5, "选拔赛\n开始\n5分", "选拔赛未开始"],
  [90, "选拔赛\n结束\n10分", null],
  [190, "64进32强\n准备\n0秒", null],
  [191, "64进32强\n开始\n9分", null],
  [200, "32进16强\n准备\n1小时30分", null],
  [400, "淘汰赛\n结束\n1小时40分", null],
  [600, "半决赛\n准备\n1小时30分", null],
  [800, "冠军赛\n结束\n1小时40分", null],
  [900, "未开启", "巅峰赛尚未开启"],
])("at minute %i the button shows what comes, and leads there", async (minute, text, refusal) => {
  // Who has coins would hear of the bets.
  logIn();
  const button = addPeakMatchButton(emptyScene());
  enter();
  // The clock starts a second early and then runs 1.1 seconds, so the button has to pass the
  // minute by itself. At minute 90 that leaves 10 minutes until the selection ends at 100.
  setTime(minute, -1);
  await run(1.1);
  expect(textOf(button.node)).toContain(text);
  tap(button.node);
  await run(0.5);
  if (refusal) expect(textOf("BlackTips")).toContain(refusal);
  else find("prefab_PeakMatchViewNode");
});

test("the button begins with what is known, or with none", () => {
  // Who has coins would hear of the bets.
  logIn();
  // Reads the button right after it is added, with no time to run, so it has to draw itself from
  // what the manager already holds.
  const show = () => {
    const { node } = addPeakMatchButton(emptyScene());
    return [node.getBelow(Sprite)!.node.grey, textOf(node)];
  };
  expect(show()).toEqual([true, "巅峰赛\n未开启"]);
  enter();
  setTime(90);
  expect(show()).toEqual([false, expect.stringContaining("选拔赛\n结束")]);
});

test("a lost line may have swallowed news: the button asks anew", () => {
  addPeakMatchButton(emptyScene());
  // Drops what was sent so far, so that the request found below comes from the reconnect.
  unread();
  sent(Ptl.PeakMatchMarketInfoReq);
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect);
  expect(sent(Ptl.GetPeakMatchInfoReq)).toBeDefined();
});

test("whoever has no opponent isn't called to fight", async () => {
  addPeakMatchButton(emptyScene());
  // Both calls differ only in the opponent's id; an empty id stands for a place nobody has taken.
  const call = async (opponent: string) => {
    enter({ roleStatus: Already, pkInfo: pairing("own", [player("player"), player(opponent)]) });
    Net.pushLoaclMessage(LOCAL_MESSAGE.Msg_PeakMatch_ShowFightWillStart, START);
    await run(0.5);
  };
  await call("");
  expect(() => find("prefab_PeakMatchWillStartViewNode")).toThrow();
  // The popup hides itself once its fight window is over, so the clock has to be near the start
  // that the message names.
  setTime(0);
  await call("rival");
  expect(textOf("prefab_PeakMatchWillStartViewNode")).toContain("玩家rival");
});

// --- The view ---

test.each([
  [50, ["选拔赛", "淘汰赛", "冠军赛"], "选拔赛", { 淘汰赛: "选拔赛结束后开启淘汰赛" }],
  [150, ["淘汰赛", "冠军赛", "排行榜"], "淘汰赛", { 冠军赛: "淘汰赛结束后开启冠军赛" }],
  [650, ["淘汰赛", "冠军赛", "排行榜"], "冠军赛", {}],
])(
  "at minute %i the view has the tabs %s and begins with %s",
  async (minute, tabs, first, refusals) => {
    enter();
    setTime(minute);
    const view = (await openPopup("prefab/PeakMatchViewNode"))!;
    await run(0.5);
    const toggles = [view.toggle_select, view.toggle_out, view.toggle_champion, view.toggle_rank];
    // Which tabs are there depends on the stage: the selection's gives way to the ranking once the
    // knockout has begun.
    const shown = toggles.filter(({ node }) => node.active);
    const chosen = () => shown.filter(({ checked }) => checked).map(({ node }) => textOf(node));
    expect(shown.map(({ node }) => textOf(node))).toEqual(tabs);
    expect(chosen()).toEqual([first]);
    for (const [tab, tip] of Object.entries(refusals)) {
      // The place in `tabs` also serves for `shown`, because both were just found to have the same
      // order.
      tap(shown[tabs.indexOf(tab)]!.node);
      await run(0.1);
      // A refused tap must leave the first tab chosen, besides giving the reason.
      expect([chosen(), textOf("BlackTips")]).toEqual([[first], tip]);
    }
  },
);

test("when the selection ends, the open view goes on with the knockout", async () => {
  enter();
  // Two seconds before the end: after half a second the selection is still on, and three more
  // seconds lead about 1.5 seconds past it.
  setTime(100, -2);
  const view = (await openPopup("prefab/PeakMatchViewNode"))!;
  await run(0.5);
  expect(view.toggle_select.checked).toBe(true);
  await run(3);
  const { toggle_select, toggle_out, toggle_rank } = view;
  const shown = [toggle_select, toggle_rank].map(({ node }) => node.active);
  expect([toggle_out.checked, ...shown]).toEqual([true, false, true]);
});

test("the first three stand on the podium, and the player below, wherever they are", async () => {
  enter();
  setTime(650);
  const view = (await openPopup("prefab/PeakMatchViewNode"))!;
  await run(0.2);
  tap(view.toggle_rank.node);
  await run(0.2);
  const page = view.node.getBelow(RankNodeScript)!;
  // Scores fall by one from 900 in the order of the ids, so the second of a list has 899 and the
  // fifth 896.
  const rows = (...ids: string[]) =>
    ids.map((roleUUID, i) => {
      const roleBaseData = new proto.RankingBaseRoleData({ roleUUID, roleName: roleUUID });
      return new proto.PeakMatchRankCell({ roleBaseData, peakScore: 900 - i });
    });
  // Null stands for a step of the podium that is hidden.
  const podium = () =>
    [page.firstRankNode, page.secondRankNode, page.thirdRankNode].map(({ node, lbName }) =>
      node.active ? lbName.text : null,
    );
  const own = () => [page.selfInfoItem.place.lbl_place.text, page.selfInfoItem.lbtarget.text];
  // The player is second in the current list, so place and score come from that row, 2 and 899,
  // and not from `selfPeakScore`. The last list lacks the player, so there the separate score of 7
  // is shown, without a place.
  receive(Ptl.GetPeakMatchRanklistRsp, {
    ranklist: rows("a", "player", "b", "c", "d"),
    selfPeakScore: 5,
    lastRanklist: rows("d", "c"),
    lastselfPeakScore: 7,
  });
  await run(0.1);
  expect([podium(), own()]).toEqual([
    ["a", "player", "b"],
    ["2", "899"],
  ]);
  // The scrolled list goes on where the podium ends: c is fourth with 897 and d fifth with 896.
  expect(textOf(page.scrollview.node)).toMatch(/^4\n.*\nc\n897\n5\n.*\nd\n896$/);
  tap(page.lastTog.node);
  // Only two were ranked last time, so the third step has to vanish and not keep its name from the
  // current list.
  expect([podium(), own()]).toEqual([
    ["d", "c", null],
    ["未上榜", "7"],
  ]);
  tap(page.curTog.node);
  expect(podium()).toEqual(["a", "player", "b"]);
});

// --- The bracket ---

/** Shows the knockout, whose zones are these pairings. */
async function showZones(...zones: proto.PeakMatchPkInfo[][]) {
  enter();
  // Minute 150 lies after the selection and before the first round, when the view begins with the
  // knockout and bets are still open.
  setTime(150);
  const view = (await openPopup("prefab/PeakMatchViewNode"))!;
  await run(0.2);
  // The answer comes once the page is there to hear it. Its one bet, on a in pairing 1, is the
  // same for each test that calls this.
  receive(Ptl.GetPeakMatchOutInfoRsp, {
    zones: zones.map((outSideList) => new proto.PeakMatchZoneInfo({ outSideList })),
    bets: [new proto.PeakMatchBetInfo({ pkId: "1", betRoleId: "a" })],
  });
  await run(0.2);
  return view.node.getBelow(OutNodeScript)!;
}

/**
 * Boils a pairing down to its visible marks, each pair in the order of the players.
 */
const marksOf = ({ players, winerline0, winerline1 }: PeakMatch_VSGroup) => ({
  won: players.map(({ df_liangkuang }) => df_liangkuang.active),
  out: players.map(({ df_tbshibai }) => df_tbshibai.active),
  way: [winerline0.active, winerline1.active],
});

// Being out has several causes: b gave up before there was a winner, c lost to d, the empty place
// never had a player, and f and g both have the status `NoCert`. Only a winner lights a frame and
// a line.
test("a pairing shows who is out, who has won, and the winner's way", async () => {
  const page = await showZones([
    pairing("1", [player("a"), player("b", GiveUp)]),
    pairing("2", [player("c"), player("d")], "d"),
    pairing("3", [player("e"), player("")], "e"),
    pairing("4", [player("f", NoCert), player("g", NoCert)]),
  ]);
  const none = [false, false];
  expect(page.outsideNode.map(marksOf)).toEqual([
    { won: none, out: [false, true], way: none },
    { won: [false, true], out: [true, false], way: [false, true] },
    { won: [true, false], out: [false, true], way: [true, false] },
    { won: none, out: [true, true], way: none },
  ]);
  expect(textOf(page.outsideNode[2]!.node)).toContain("虚位以待");
});

test("the player's zone shows first, and bet marks stay with whom they are on", async () => {
  const page = await showZones(
    [pairing("1", [player("a"), player("b")])],
    [pairing("2", [player("c"), player("player")])],
  );
  // The same group node serves every zone, so marks of one zone would linger in the next if they
  // weren't set anew each time.
  const [group] = page.outsideNode;
  const marked = () => group!.players.map(({ betIcon }) => betIcon.active);
  const takesBets = () => group!.df_jingcai.node.active;
  // The second zone is chosen because the player is in it. The player's own pairing takes no bets,
  // and the only bet belongs to the other zone.
  expect([page.togGroup[1]!.checked, marked(), takesBets()]).toEqual([true, [false, false], false]);
  tap(page.leftDir.node);
  await run(0.4);
  tap(page.togGroup[0]!.node);
  expect([marked(), takesBets()]).toEqual([[true, false], true]);
  tap(page.togGroup[1]!.node);
  expect(marked()).toEqual([false, false]);
});

test("a bet whose answer was lost with the line shows once the line is back, in the same zone", async () => {
  const zones = [[pairing("1", [player("a"), player("b")])], [pairing("2", [player("player")])]];
  const page = await showZones(...zones);
  // Leaves the player's own zone, which the page chose by itself. Otherwise the check at the end
  // couldn't tell a kept choice from a new default.
  page.togGroup[0]!.checked = true;
  const view = (await openPopup("prefab/PeakMatchBetViewNode"))!;
  view.setView(zones[0]![0]!);
  unread();
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect);
  sent(Ptl.GetPeakMatchOutInfoReq);
  // The bet is now on b, where the first answer had a, so both the open popup and the page behind
  // it must move their marks.
  receive(Ptl.GetPeakMatchOutInfoRsp, {
    zones: zones.map((outSideList) => new proto.PeakMatchZoneInfo({ outSideList })),
    bets: [new proto.PeakMatchBetInfo({ pkId: "1", betRoleId: "b" })],
  });
  expect([view.betIcon0.active, view.betIcon1.active]).toEqual([false, true]);
  const marks = page.outsideNode[0]!.players.map(({ betIcon }) => betIcon.active);
  expect([page.togGroup[0]!.checked, marks]).toEqual([true, [false, true]]);
});

test("bets end with the start of the round", async () => {
  const page = await showZones([pairing("1", [player("a"), player("b")])]);
  const view = (await openPopup("prefab/PeakMatchBetViewNode"))!;
  view.setView(pairing("1", [player("a"), player("b")]));
  // The check runs once on either side of minute 200, when the first round starts, so the second
  // run meets the change.
  peakMatchManager.checkPopView();
  setTime(200);
  peakMatchManager.checkPopView();
  await run(0.5);
  expect([view.valid, textOf("BlackTips")]).toEqual([false, "本场竞猜时间结束"]);
  expect(page.outsideNode[0]!.df_jingcai.node.active).toBe(false);
});

// --- Bets ---

test("the bet view compares both sides, in whatever order they come", async () => {
  const view = (await openPopup("prefab/PeakMatchBetViewNode"))!;
  view.setView(pairing("1", [player("a"), player("b")]));
  expect(sent(Ptl.PeakMatchPkInfoReq).pkId).toBe("1");
  const known = (roleId: string, supportCount: number, bestTop: proto.PeakMatchTopType) =>
    new proto.PeakMatchBetPlayerInfo({ roleId, supportCount, bestTop, winRate: 50 });
  // The answer names b first although the view has a on the left, so the sides must be matched by
  // role id.
  const player0 = known("b", 2, Top1);
  // An answer about another pairing must change nothing: the support stays at 0 in spite of the 9
  // it brings.
  receive(Ptl.PeakMatchPkInfoRsp, { pkId: "other", player0, player1: known("a", 9, Top8) });
  expect(view.lbsupport0.text).toBe("0");
  receive(Ptl.PeakMatchPkInfoRsp, { pkId: "1", player0, player1: known("a", 1, Top8) });
  // Support is shown as a share of both counts, rounded down: 1 of 3 gives 33 and 2 of 3 gives 66.
  // The two needn't add up to 100.
  expect([view.lbsupport0.text, view.lbsupport1.text]).toEqual(["33", "66"]);
  expect([view.df_jiantou0.active, view.df_jiantou1.active]).toEqual([false, true]);
  const { label0, label1, df_jiantou1 } = view.bestTopGroup;
  // `Top1` beats `Top8`, so the arrow is on b's side, although the label for `Top1` is empty.
  expect([label0.text, label1.text, df_jiantou1.active]).toEqual(["8强", "", true]);
  expect(view.winRateGroup.label0.text).toBe("50%");

  view.onClickBet1();
  expect(sent(Ptl.PeakMatchBetReq)).toMatchObject({ pkId: "1", roleId: "b", isSwitch: false });
  // With 9 coins the bet is refused on the client: a tip appears and no request is sent. The same
  // tap went through with 25.
  logIn({ items: [{ staticId: COIN, count: 9 }] });
  view.onClickBet1();
  await run(0.2);
  expect([unread(), textOf("BlackTips")]).toEqual([[], "巅峰币不足"]);
});

// `Top1` has no entry in the table of rounds, and its tip names neither the players nor the stage.
test.each([
  [Top64, "巅峰赛64强淘汰赛已开启，快去竞猜支持"],
  [Top8, "巅峰赛8强冠军赛已开启，快去竞猜支持"],
  [Top1, "巅峰赛已开启，快去竞猜支持"],
])("the tip names the round %i", async (round, text) => {
  const tip = (await openPopup("prefab/PeakMatchBetTipNode"))!;
  tip.setView(round);
  expect(tip.lbcontent.text).toBe(text);
});

// --- The way into the fight ---

test("who waits for the opponent sees how long, and then gives up", async () => {
  enter({
    roleStatus: Already,
    pkInfo: pairing("own", [player("player"), player("b")], "", Top32),
  });
  // The round of the last 32 starts at minute 300, so the player comes two minutes into it.
  setTime(302);
  peakMatchManager.checkPopView();
  FightLoader.Instance.MatchPeakMatch("own");
  await run(1);
  expect(textOf("node_cutdown_time")).toBe("58秒");
  unread();
  // With 58 seconds on display, another 60 lead past the end of the wait, and the search is
  // cancelled without a tap.
  await run(60);
  expect(sent(Ptl.CancelMatchFightReq)).toBeDefined();
  // A result that comes meanwhile leads back.
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_PeakMatch_NoticeResoult);
  await run(1);
  find("BattleLayer");
});
