/*
 * Plays the lobby as a player would, by taps on tabs, swipes and messages from elsewhere in the
 * game, and checks that the page shown and the tab marked agree. Each test connects anew and opens
 * a lobby with a chosen score, which decides what the gates let through. Most then press tabs and
 * compare the page and the marks in one list. Loading MainScene again stands for the return from a
 * fight.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { loadScene } from "@/engine";
import { MainMessage } from "@/Logic/Common/account/MainMessage";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient } from "@/testing/client";
import { openLobby } from "@/testing/lobby";
import { drag, find, run, tap, textOf } from "@/testing/stage";
import { MainScene } from "./MainScene";
import type { NavigationButton } from "./NavigationButton";
import { NodeLayerName } from "./NodeLayerName";
import { roleInfo } from "./roleInfo";

const { ShopLayer, DeckLayer, BattleLayer, Alliance, ChallengLayer, SummonCard } = NodeLayerName;

beforeAll(prepareClient);
beforeEach(connect);

/** Their best score opens every gate; at 0 none is open. */
async function enter(score: number): Promise<MainScene> {
  const lobby = await openLobby({ rankData: { score, maxScore: score, historyMaxScore: score } });
  await run(0.5);
  return lobby;
}

/**
 * Keyed by page, so that a test can name a tab by the page it leads to.
 */
const toggles = (tabs: NavigationButton) => ({
  [ShopLayer]: tabs.toggleShop,
  [DeckLayer]: tabs.toggleDeck,
  [BattleLayer]: tabs.toggleBattle,
  [Alliance]: tabs.toggleAlliance,
  [ChallengLayer]: tabs.toggleChalleng,
  [SummonCard]: tabs.toggleSummonCard,
});

async function press(page: NodeLayerName): Promise<void> {
  tap(toggles(MainScene.Instance!.navigation)[page].node);
  // The turn slides, so the page has to be given time to arrive before anything is compared.
  await run(1);
}

/** The page that shows and the tabs that are marked. */
function where(): (string | undefined)[] {
  const { pageView, navigation } = MainScene.Instance!;
  const marked = Object.entries(toggles(navigation)).filter(([, { checked }]) => checked);
  // The page comes first, then each marked tab. Two equal names thus also prove that no second tab
  // is marked, since that would make a third entry.
  return [pageView.currentPage?.name, ...marked.map(([page]) => page)];
}

test.each([ShopLayer, DeckLayer, Alliance, ChallengLayer, SummonCard])(
  "the tab %s leads to its page; after a fight the lobby opens with it again",
  async (page) => {
    await enter(9000);
    await press(page);
    expect(where()).toEqual([page, page]);
    // The new lobby has nothing but the remembered page to go by.
    await loadScene("MainScene");
    await run(0.5);
    expect(where()).toEqual([page, page]);
    await press(BattleLayer);
    expect(where()).toEqual([BattleLayer, BattleLayer]);
  },
);

test("nor is the page forgotten when the connection was lost on it", async () => {
  const lobby = await enter(9000);
  await press(ChallengLayer);
  MainMessage.Instance.init();
  // On this message the lobby writes its current page into the memory again, which the next load
  // then reads.
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect);
  await run(1);
  expect(MainScene.Instance).toBe(lobby);
  await loadScene("MainScene");
  await run(0.5);
  expect(where()).toEqual([ChallengLayer, ChallengLayer]);
});

test("a lesson that begins while the pages turn hears where they lead", async () => {
  await enter(9000);
  await press(DeckLayer);
  tap(toggles(MainScene.Instance!.navigation)[BattleLayer].node);
  // Short enough that the turn from the deck to the battle page is still under way.
  await run(0.1);
  const heard: NodeLayerName[] = [];
  const listener = {};
  Net.listenLoaclMessage(LOCAL_MESSAGE.MainScenePage, (page) => heard.push(page), listener);
  Net.pushLoaclMessage(LOCAL_MESSAGE.CheckMainScenePage);
  // The lobby stops the turn before it answers, so the first answer must be the page it led to,
  // not the deck that was being left.
  expect(heard[0]).toBe(BattleLayer);
});

const tip = () => textOf("BlackTips");
/**
 * Looked up when a test asks, after prepareClient has run, and not while the file is being read.
 */
const gradeTip = () => tab.Data.TipsTableByKey.getValue("OpenConditionOfRankLv")!.Value;

test.each([ShopLayer, Alliance, SummonCard, ChallengLayer])(
  "below the first grade the tab %s says when it opens, and nothing moves",
  async (page) => {
    await enter(0);
    await press(page);
    // The challenge tab has a gate of its own, with its own text; the other three share the one
    // for the first grade.
    expect(tip()).toBe(page === ChallengLayer ? "达到竞技场1后开放" : gradeTip());
    expect(where()).toEqual([BattleLayer, BattleLayer]);
    // After a fight the lobby tries the page once more, where it remembers it.
    await loadScene("MainScene");
    // Alliance and SummonCard are remembered even when refused, so here their gates refuse a
    // second time, without a tap.
    await run(0.5);
    expect(where()).toEqual([BattleLayer, BattleLayer]);
  },
);

test("a page reached by a swipe is marked, whatever its gate says", async () => {
  const lobby = await enter(0);
  // Challenges lie right of the battle page and the alliance right of them, so each drag to the
  // left goes one page on.
  await drag(lobby.pageView.node, -500, 0);
  await run(1);
  expect(where()).toEqual([ChallengLayer, ChallengLayer]);
  await drag(lobby.pageView.node, -500, 0);
  await run(1);
  expect(where()).toEqual([Alliance, Alliance]);
});

test("the panel with more buttons closes when its page is left", async () => {
  await enter(0);
  tap("morebutton");
  expect(textOf("gametipsnode")).toContain("设置");
  await press(DeckLayer);
  await press(BattleLayer);
  // It must be closed even after the return to the battle page, not just out of sight with it.
  expect(find("morebutton").parent?.child("gametipsnode")?.active).toBe(false);
});

test("something in the game leads to a part of the shop, past the same gate", async () => {
  const parts: unknown[] = [];
  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_AutoScrollAssignPos, (part) => parts.push(part));
  const jump = { shopItem: 0, bPlayEffect: false };
  for (const [score, page] of [
    [0, BattleLayer],
    [9000, ShopLayer],
  ] as const) {
    await enter(score);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_JumpShop, jump);
    await run(1);
    expect(where()).toEqual([page, page]);
  }
  // The part is announced both times, also at score 0, where the shop itself stays shut.
  expect(parts).toEqual([jump, jump]);
});

test("a tab's red dot shows while any of its marks is on", async () => {
  const { spr_alliance_reddot: dot } = (await enter(9000)).navigation;
  const marks = ReddotManager.getInstance();
  const shows = (type: RedDotType, on: boolean) => {
    marks.UpdateRedDot(type, on);
    return dot.node.active;
  };
  // The fourth value is the telling one: the friend mark is off again, but the farm mark still
  // holds the dot.
  expect([
    dot.node.active,
    shows(RedDotType.NewFriendApply, true),
    shows(RedDotType.Farm_Red, true),
    shows(RedDotType.NewFriendApply, false),
    shows(RedDotType.Farm_Red, false),
  ]).toEqual([false, true, true, true, false]);
});

test("a defeat at the start of a season closes no veteran's way", async () => {
  // The score is 0 now, but 3000 was reached once, and that has to keep the gates open.
  const { roleinfo } = await openLobby({
    rankData: { score: 0, maxScore: 10, historyMaxScore: 3000 },
  });
  await run(0.5);
  for (const page of [Alliance, SummonCard, ShopLayer]) {
    await press(page);
    expect(where()).toEqual([page, page]);
  }
  // Away from the shop first, or the coin button would have nothing to prove.
  await press(BattleLayer);
  tap(roleinfo.get(roleInfo)!.node_btn_gold_coin);
  await run(1);
  expect(where()).toEqual([ShopLayer, ShopLayer]);
});
