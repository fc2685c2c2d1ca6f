/*
 * Plays the arena against a connection the tests control: receive acts as the server's answer,
 * sent takes out a request the client has made, and unread tells what requests remain. Popups are
 * opened as in the game and judged by their labels, by the requests they cause and by the
 * manager's state. run lets time pass, which popups need to open or close and the refresh time
 * needs to run out. Since the manager is shared by all tests, what one test sets can matter to the
 * next.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { Button } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { FightPveTuoGuanCell } from "@/Logic/FightLaunch/FightPveTuoGuanCell";
import { isComingBack } from "@/Logic/Main/openInTurn";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils/time";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { openLobby } from "@/testing/lobby";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap, tapInHaste, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { ArenaContestLogItem } from "./ArenaContestLogItem";
import { ArenaContestRewardItem } from "./ArenaContestRewardItem";
import { getBuyCost, getDailyReward } from "./arena.rules";
import { arenaContestManager } from "./arenaContestManager";

/** With which the arena is open. */
const rankData = { score: 3000, historyMaxScore: 3000 };

beforeAll(prepareClient);
beforeEach(() => {
  emptyScene();
  connect();
  // Each test begins with a change of player, because arenaContestManager outlives a single test.
  logIn({ id: "somebody else" });
  logIn({ rankData });
});

const row = (roleId: string, curRank: number) =>
  new proto.ArenaContestHomeItem({ roleId, curRank, curScore: 40, name: roleId });

/**
 * By default the player's row stands between two opponents, and rank 101 after 120 is a rise. Pass
 * fields to replace single parts of the answer.
 */
function receiveHome(fields: Partial<proto.Msg_ArenaContestHomeRsp> = {}): void {
  const list = [row("hong", 80), row("player", 101), row("qiang", 90)];
  receive(Ptl.ArenaContestHomeRsp, { list, availCnt: 3, lastRank: 120, ...fields });
}

const tips = (): string[] => textOf("BlackTips").split("\n");

test("the player's row is set apart from the opponents, and a rise is told once after a fight", async () => {
  const view = (await openPopup("prefab/ArenaContestViewNode"))!;
  await run();
  // Set by hand in place of a finished fight; onHome reads it with the next answer and clears it.
  arenaContestManager.autoShowArena = true;
  receiveHome();
  await run(0.5);
  expect([view.lbrank.text, view.lbArenaCoin.text, view.lbCnt.text]).toEqual(["101", "40", "3"]);
  // The s flag lets the pattern run over the line breaks between rows.
  expect(textOf(view.listNode.node)).toMatch(/hong.*qiang/s);
  expect(textOf(view.listNode.node)).not.toContain("player");
  const risen = openedPopup("prefab/ArenaContestUpTipNode")!;
  expect([risen.lblast.text, risen.lbnow.text]).toEqual(["120", "101"]);
  risen.hide();
  // The same answer again still describes a rise from 120 to 101, so only the cleared flag keeps
  // the popup away.
  receiveHome();
  await run(0.5);
  expect(openedPopup("prefab/ArenaContestUpTipNode")).toBeNull();
});

test("whoever leaves the arena before it has filled isn't waited for any longer", async () => {
  arenaContestManager.autoShowArena = true;
  const view = await openPopup("prefab/ArenaContestViewNode");
  await run();
  // The set flag counts as coming back while no answer is there; hiding the view has to end that,
  // since an answer may come late or not at all.
  expect(isComingBack()).toBe(true);
  view?.hide();
  await run(0.5);
  receiveHome();
  expect(isComingBack()).toBe(false);
});

test("others are offered after a while; whoever has moved up is shown so at once", async () => {
  // With 5 seconds to wait, the request after half a second brings a tip and sends nothing. After
  // another 4.5 seconds it is allowed.
  receiveHome({ refreshTime: getServerUtcTime() + 5 });
  arenaContestManager.req_ArenaContestHomeListReq();
  await run(0.5);
  expect([tips(), unread()]).toEqual([["刷新太频繁了"], []]);
  await run(4.5);
  arenaContestManager.req_ArenaContestHomeListReq();
  // Asked twice in a row, but only one request may go out: sent takes that one and unread must
  // then be empty.
  arenaContestManager.req_ArenaContestHomeListReq();
  expect(sent(Ptl.ArenaContestHomeListReq).showRefreshTip).toBe(true);
  expect(unread()).toEqual([]);

  // With refresh set, the answer both opens the popup and makes the client ask for a new list,
  // this time without the tip that a request by the player brings.
  receive(Ptl.ArenaContestGetFightListRsp, { roleID: "hong", roleName: "小红", refresh: true });
  expect(sent(Ptl.ArenaContestHomeListReq).showRefreshTip).toBe(false);
  await run(0.5);
  const look = openedPopup("prefab/ArenaContestFightListNode")!;
  expect(textOf(look.node)).toContain("此刻还没有玩家挑战他");
  // This notice makes the open popup outdated, so it must close by itself.
  receive(Ptl.ArenaContestNoticeRefresh);
  expect(look.isClosing).toBe(true);
});

test("an attack needs a deck for defence and a fight that is left; more are sold one at a time", async () => {
  // The same call is made three times and ends differently: first in the defence popup, then in
  // the sale, and at last in a request to the server.
  const attack = async () => {
    arenaContestManager.req_Msg_ArenaContestGetFightListReq("hong", 0, 80);
    await run(0.5);
  };
  receiveHome({ availCnt: 0 });
  await attack();
  const defence = openedPopup("prefab/ArenaContestSetDefencePop")!;
  const { deckItems, lord } = Role.Instance.RoleData.decks[0]!;
  defence.onBtnUse();
  expect(sent(Ptl.ChangeDefendDecksReq).data).toMatchObject({ deckItems, lord });
  const deckData = [11000, 11001, 11002, 11003, 11004].map(
    (staticId) => new proto.FightCardData({ staticId }),
  );
  const lordData = new proto.FightCardData({ staticId: 20001 });
  // Only this answer gives the player a defence, so the next attack gets as far as the missing
  // fights.
  receive(Ptl.ChangeDefendDecksRsp, { deckData, lordData });
  await attack();
  const sale = openedPopup("prefab/ArenaContestBuyCntNode")!;
  const buy = sale.node.getAllBelow(Button).find(({ node }) => textOf(node) === "购 买")!.node;
  tapInHaste(buy);
  // A tap and a direct call before the answer must lead to one request, or the player would pay
  // twice.
  sale.onBtnBuy();
  expect(sent(Ptl.BuyArenaContestFightCntReq)).toBeDefined();
  expect(unread()).toEqual([]);
  receive(Ptl.BuyArenaContestFightCntRsp, { availCnt: 1, buyCnt: 1 });
  // A tap this soon after the last sends nothing, even though the answer has arrived.
  tapInHaste(buy);
  expect(unread()).toEqual([]);
  // getBuyCost takes the number already bought, so after one purchase the label shows the price of
  // the second.
  expect([sale.lbcurCnt.text, sale.lbdiamond.text]).toEqual(["1", String(getBuyCost(1))]);
  // The answer to the next one is lost.
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect);
  expect(sent(Ptl.ArenaContestHomeReq)).toBeDefined();
  expect(sent(Ptl.ArenaContestShopInfoReq)).toBeDefined();
  // The fresh home data must also reach the sale popup that is still open: 2 fights left, and the
  // price after two purchases.
  receiveHome({ availCnt: 2, buyCnt: 2 });
  expect([sale.lbcurCnt.text, sale.lbdiamond.text]).toEqual(["2", String(getBuyCost(2))]);
  await attack();
  expect(sent(Ptl.ArenaContestGetFightListReq)).toMatchObject({ roleID: "hong", rank: 80 });
});

test("a deck is chosen for defence without a change of the one in use", async () => {
  const lobby = await openLobby({ rankData });
  const defence = (await openPopup("prefab/ArenaContestSetDefencePop"))!;
  await run(0.5);
  const { decks } = Role.Instance.RoleData;
  // Reversed in place, so the check at the end shows that the request follows the deck's current
  // order.
  decks[2]!.deckItems.reverse();
  const shown = lobby.deck_script.getTeamIdx();
  tap("team03");
  await run(0.5);
  // Picking the third deck, index 2, concerns the defence alone: the server isn't told of a new
  // deck in use, and the lobby goes on showing the old one.
  expect(unread()).not.toContain("ChangeTeamIndexReq");
  expect(lobby.deck_script.getTeamIdx()).toBe(shown);
  defence.onBtnUse();
  expect(sent(Ptl.ChangeDefendDecksReq).data?.deckItems).toEqual(decks[2]!.deckItems);
});

test("a ready-made defence keeps its order, and shows as chosen afterwards", async () => {
  const [whole] = tab.Data.DelegateRobot;
  const ids = [...whole!.CardID, whole!.LordID];
  // The player owns exactly what the first ready-made deck needs, so the second one is incomplete.
  logIn({ items: ids.map((staticId) => ({ staticId })) });
  const list = (await openPopup("prefab/ArenaContestSetDefenceNode"))!;
  await run(0.5);
  const [first, second] = list.node.getAllBelow(FightPveTuoGuanCell);
  // The incomplete deck only brings a tip; the request checked below comes from the first one.
  second!.onClickToFight();
  first!.onClickToFight();
  expect(sent(Ptl.ChangeDefendDecksReq).data?.deckItems).toEqual(
    whole!.CardID.map((id) => `item-${id}`),
  );
  expect(unread()).toEqual([]);
  // The answer lists the cards backwards. The lord is last in ids and so comes first after the
  // reversal, where it is split off. The first deck must be recognised as the chosen one despite
  // the changed order.
  const [lordData, ...deckData] = ids
    .toReversed()
    .map((staticId) => new proto.FightCardData({ staticId }));
  receive(Ptl.ChangeDefendDecksRsp, { deckData, lordData });
  await run(0.5);
  expect(tips()).toEqual(["卡牌不全无法上阵", "上阵成功"]);
  expect(first!.btnDeploy.interactable).toBe(false);
  expect(list.isClosing).toBe(true);
});

test("the log shows the latest fight first, and only a victory adds points", async () => {
  const log = (await openPopup("prefab/ArenaContestLogViewNode"))!;
  await run(0.5);
  // ago counts seconds back from now; a negative value lies in the future.
  const fight = (ago: number, IsWin: boolean, curScore: number) =>
    new proto.ArenaContestFightLogItem({
      time: getServerUtcTime() - ago,
      IsWin,
      lastScore: 50,
      curScore,
    });
  // The notice marks the log with a red dot, and receiving the log has to clear it.
  receive(Ptl.ArenaContestNoticeRankDown);
  const isMarked = () =>
    ReddotManager.getInstance().GetRedDotVisible(RedDotType.ArenaContest_LogRed);
  expect(isMarked()).toBe(true);
  // Sent oldest first and expected newest first. 7200 seconds read as 2 hours, 60 as 1 minute, and
  // a time 9 seconds ahead as 0 seconds instead of a negative number. Starting from 50 points, a
  // victory with 60 shows 10 more, while a defeat with 60 and a victory with 50 both show no
  // change.
  const list = [fight(7200, true, 60), fight(60, false, 60), fight(-9, true, 50)];
  receive(Ptl.ArenaContestFightLogRsp, { list });
  await run(0.5);
  const seen = log.node
    .getAllBelow(ArenaContestLogItem)
    .map((it) => [it.lbtime.text, it.shtj_sheng.active, it.lbScoretxt.text, it.lbScore.text]);
  expect(seen).toEqual([
    ["0秒", true, "积分不变", ""],
    ["1分", false, "积分不变", ""],
    ["2小时", true, "积分增加", "10"],
  ]);
  expect(isMarked()).toBe(false);
});

test("rewards are told by day and by week, or for another ranking", async () => {
  const view = (await openPopup("prefab/ArenaContestRewardViewNode"))!;
  await run(0.5);
  view.setList_ARenaContestRewardView();
  await run(0.5);
  // A function, because the rows are filled anew with each tab. It gives the place and the first
  // item's count for the first four rows.
  const places = () =>
    view.node
      .getAllBelow(ArenaContestRewardItem)
      .slice(0, 4)
      .map(({ lbl_rank_lv, items }) => [lbl_rank_lv.text, items[0]!.ItemsCn.text]);
  const daily = places();
  expect(daily.map(([place]) => place)).toEqual(["1", "2", "3", "4-10"]);
  tap(view.togWeekly.node);
  await run(0.5);
  // The first place stays the same in both tabs, so a different count proves that the weekly rows
  // are shown.
  expect(places()[0]![1]).not.toBe(daily[0]![1]);
  expect(view.lbnote.text).toBe("每周日24:00按名次发放");
  view.setListDST();
  await run(0.5);
  // This ranking has no daily rewards, so the daily tab must be hidden.
  expect([view.togDaily.node.active, places()[1]![0]]).toEqual([false, "1-3"]);
});

test("places beyond all rows bring nothing, and the last price holds for all further fights", () => {
  useRows({
    ArenaContestBuyCntCost: [20, 30].map((DiamondCount, i) => ({ ID: i + 1, DiamondCount })),
    ArenaContestDailyRankReward: [
      { ID: 1, Rank: [1, 1] },
      { ID: 2, Rank: [2, 9] },
    ],
  });
  // Both ends of a range belong to it: 9 is still in the second row, 10 is in none.
  expect([1, 9, 10].map((place) => getDailyReward(place)?.ID)).toEqual([1, 2, undefined]);
  // With 0 bought, the row with ID 1 gives 20; with 1 bought, ID 2 gives 30; with 7 bought, there
  // is no ID 8 and the last row's 30 holds.
  expect([0, 1, 7].map(getBuyCost)).toEqual([20, 30, 30]);
});

test("the way to the arena's pet leads into its shop", async () => {
  const lobby = await openLobby({ rankData });
  await run(1);
  const pet = tab.Data.PetTable.find(({ GetWay }) => GetWay === tab.PetGetWay.PetGetWay_ArenaShop);
  const detail = (await openPopup("prefab/PetDetailViewNode"))!;
  detail.setView(pet!, 2);
  detail.onBtnBuy();
  await run(1);
  expect(lobby.pageView.currentPage?.name).toBe("ChallengLayer");
  expect(openedPopup("prefab/ArenaContestShopNode")).not.toBeNull();
  // The arena's start opens the shop because of this flag and then clears it, so the next visit
  // begins in the arena itself.
  expect(arenaContestManager.autoShowShop).toBe(false);
});
