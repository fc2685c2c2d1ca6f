/*
 * Tests the challenge pages on the client alone: the tests play the server, hand in its answers
 * and look at what was sent. The table of challenges is replaced by four small rows, and answer()
 * makes one of them the running challenge. open() leads from a new lobby into the tab, and
 * openDeck() from there to the deck. The tests then follow the player from the hub through the
 * choice of page and the deck to rewards and defeats.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { type Node, runningScene } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { SmallPortrait } from "@/Logic/Common/portraits/SmallPortrait";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { SeasonRankCommonFunc } from "@/Logic/Common/SeasonRankCommonFunc";
import { LoadingPrefab } from "@/Logic/Loading/LoadingPrefab";
import { MainScene } from "@/Logic/Main/MainScene";
import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils/time";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { pass } from "@/testing/clock";
import { closePopups, openLobby } from "@/testing/lobby";
import { carry, run, tap, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { ChallengeCell } from "./ChallengeCell";
import { ChallengeMain } from "./ChallengeMain";

const {
  ChallengeType_ForbidSpecifiedQualityCard: Forbidden,
  ChallengeType_OutSpecifiedCard: GivenHero,
  ChallengeType_OutSpecifiedLord: GivenLord,
} = tab.ChallengeType;

const Changed = proto.Msg_ChallengeChangeDeckRsp.ErrorCode;
const DAY = 86_400;
const [BLUE, VIOLET, GOLDEN] = [12010, 13010, 14010];
const [LORD, OTHER_LORD] = [20001, 20002];
/**
 * Has to match the IDs of the items in the lobby's test player, since cards in the lists and in
 * the requests are told apart by them.
 */
const idOf = (staticId: number) => `item-${staticId}`;

/**
 * HeroLv is the level that cards must show in the challenge, whatever their own. Three entries in
 * ChalAward mean three victories with a reward.
 */
const challenge = (ID: number, Type: tab.ChallengeType[] = [], TypeParam: number[] = []) => ({
  ID,
  Type,
  TypeParam,
  HeroLv: 9,
  TalentPoint: 8,
  ChalAward: ["0,1,200", "0,2,5", "0,1,300"],
  ChalTitle: `挑战${ID}`,
  ChalIcon: "challenge/1",
  ChalBg: "challenge/ground_1",
});

/**
 * One row without rules and one for each rule, so a test picks its rule by the ID: 2 forbids
 * golden cards, 3 gives a hero, 4 gives a lord.
 */
const rows = [
  challenge(1),
  challenge(2, [Forbidden], [tab.ItemQuality.ItemQuality_Golden]),
  challenge(3, [GivenHero], [VIOLET]),
  challenge(4, [GivenLord], [LORD]),
];

beforeAll(prepareClient);
beforeEach(() => {
  useRows({ ChallengeTable: rows });
  connect();
});

const page = () => MainScene.Instance!.node.getBelow(ChallengeMain)!;
/**
 * Tips can pile up, so the last line is the one to check.
 */
const tips = () => textOf("BlackTips").split("\n").at(-1);

async function press(button: Node | string): Promise<void> {
  tap(button);
  await run(0.5);
}

/**
 * Level 1 differs from the 9 in the rows on purpose of the checks: a 9 on the screen can't come
 * from the card itself.
 */
const card = (staticId: number) => new proto.FightCardData({ staticId, level: 1 });

/** In days from now. */
const info = (challengeId: number, start: number, end: number) =>
  new proto.ChallengeInfo({
    challengeId,
    startUTC: getServerUtcTime() + start * DAY,
    endUTC: getServerUtcTime() + end * DAY,
  });

function answer(challengeId: number, record: Partial<proto.RoleChallengeData> = {}): void {
  // The 0 leaves the fifth place empty, so this deck is not whole. VIOLET comes first because
  // challenge 3 gives that hero.
  const cards = [VIOLET, 11010, 11020, 11004, 0].map(card);
  // The running challenge ends in two days, just when the next begins. Its number wraps: after 1
  // comes 2, after 4 comes 1.
  receive(Ptl.ChallengeGetInfoRsp, {
    challengeInfos: [info(challengeId, -1, 2), info((challengeId % 4) + 1, 2, 5)],
    challengeData: new proto.RoleChallengeData({ challengeId, cards, lord: card(LORD), ...record }),
  });
}

/** The lobby's tab; `comesBack`: from a fight in the challenge. */
async function open(
  id: number,
  record?: Partial<proto.RoleChallengeData>,
  comesBack = false,
): Promise<void> {
  await openLobby({
    level: 3,
    rankData: { score: 3000, historyMaxScore: 3000 },
    items: [BLUE, VIOLET, GOLDEN, OTHER_LORD].map((staticId) => ({ staticId })),
  });
  await run(1);
  closePopups();
  // The field is static and outlives the lobby, so it is set in either case; a value left by an
  // earlier test would choose the page.
  ChallengeMain.cancleFight = comesBack;
  await press("toggleChalleng");
  // Answered after the tap, because the arrival of the data is what settles which page shows.
  answer(id, record);
  await run(0.5);
}

test.each([
  [0, [false, false, false, false]],
  [1, [true, false, false, false]],
  [4, [true, true, false, false]],
  [5, [true, true, true, true]],
])("at grade %i the hub leads to what is open", async (grade, entries) => {
  // Turns the grade into the score at which it starts, so each row tests the lowest score that
  // should do.
  const score = SeasonRankCommonFunc.getInstance().getRankStartScoreToLevel(grade);
  await openLobby({ rankData: { score, historyMaxScore: score } });
  await run(1);
  answer(1);
  const { node, challenges, placeholder } = page().listnode;
  const isShown = (name: string) => node.find(name)?.active ?? false;
  expect([
    isShown("btnChapters"),
    challenges.active,
    isShown("btnArena"),
    isShown("btnRaid"),
  ]).toEqual(entries);
  expect(placeholder.active).toBe(grade === 0);
});

// --- The hub ---

test("the hub shows what runs and what is to come, and asks once when another has begun", async () => {
  // Wins and rewards taken are equal; with a reward waiting, the tab would open on the page for
  // fights.
  await open(1, { winCount: 2, awardCount: 2, failCount: 1 });
  const { listnode } = page();
  const shown = () =>
    [listnode.runningNode, ...listnode.listnode.getAllBelow(ChallengeCell)].map(
      ({ title }) => title.text,
    );
  expect(shown()).toEqual(["挑战1", "挑战2"]);
  const { winlosenode } = listnode.runningNode;
  expect([winlosenode.winCnt.text, winlosenode.losesprvec.map(({ active }) => active)]).toEqual([
    "2",
    [true, false, false],
  ]);
  const asked = () => unread().filter((name) => name === "ChallengeGetInfoReq").length;
  // Opening the lobby and the tab may have asked already, so only the difference counts.
  const before = asked();

  // The first challenge ends and the second begins at this moment. The view is then set twice with
  // no answer in between, and only one request may go out.
  pass(2 * DAY);
  listnode.setView();
  listnode.setView();
  expect(shown()).toEqual(["挑战2"]);
  expect(asked()).toBe(before + 1);
});

test("the first tap on a device tells about the challenge, later ones lead into it", async () => {
  await open(1);
  const { runningNode } = page().listnode;
  await run(1);
  await press(runningNode.node);
  const detail = openedPopup("prefab/ChanllengeDeatilLayer")!;
  // The row has three rewards, and the popup names the last of them as the one to win.
  expect([detail.wintimes.text, detail.openNode.active]).toEqual(["第3胜奖励", true]);
  await press("btnEnter");
  expect(page().tofightnode.title.text).toBe("挑战1");
  await press("btnBack");
  // The popup has been seen by now, so the same tap goes straight to the page for fights.
  await press(runningNode.node);
  expect(page().tofightnode.node.active).toBe(true);
  await press("btnBack");

  // One to come can be read about, until it has ended.
  await press(page().listnode.listnode.getBelow(ChallengeCell)!.node);
  const next = openedPopup("prefab/ChanllengeDeatilLayer")!;
  expect([next.timenode.active, next.openNode.active]).toEqual([true, false]);
  // The next challenge runs from day 2 to day 5, so it is over while its popup is still open.
  pass(5 * DAY);
  await run(1.5);
  await press("btnEnter");
  expect(tips()).toBe("本次挑战已经结束");
  expect(page().listnode.node.active).toBe(true);
});

// --- Which page shows ---

test.each<[string, Partial<proto.RoleChallengeData>, boolean, "listnode" | "tofightnode"]>([
  ["nothing waits", { winCount: 2, awardCount: 2 }, false, "listnode"],
  ["a reward waits", { winCount: 2, awardCount: 1 }, false, "tofightnode"],
  ["the player comes from a fight", {}, true, "tofightnode"],
])("when %s, the tab opens with the right page", async (_, record, comesBack, expected) => {
  // The second case comes to the page for fights by its waiting reward alone, the third by the
  // flag alone.
  await open(1, record, comesBack);
  expect(page()[expected].node.active).toBe(true);
  // Opening the page uses the flag up, or later visits would skip the hub as well.
  expect(ChallengeMain.cancleFight).toBe(false);
});

test("what is new goes out with the first visit", async () => {
  const isMarked = () =>
    ReddotManager.getInstance().GetRedDotVisible(RedDotType.ChanllgeActive_Refresh_Red);
  await openLobby({ level: 2 });
  await run();
  expect(isMarked()).toBe(true);
  // Turns the page without a tap on the tab, so the visit itself must clear the mark.
  MainScene.Instance!.pageView.turnTo(NodeLayerName.ChallengLayer);
  await run(1);
  expect([isMarked(), Role.Instance.RoleData.isEnterChallenge]).toEqual([false, true]);
});

test("the tab alone doesn't use up the way back into the challenge", async () => {
  await open(1);
  ChallengeMain.cancleFight = true;
  // The message alone chooses the tab but brings no data; the flag has to last until the answer
  // below, which is when the page is chosen.
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_SelecetNavigationBtn, NodeLayerName.ChallengLayer);
  expect(ChallengeMain.cancleFight).toBe(true);
  answer(1);
  expect(page().tofightnode.node.active).toBe(true);
});

/** Whether the tabs show, and whether pages can be turned. */
function isFree(): boolean[] {
  const { navigation, pageView } = MainScene.Instance!;
  // The tabs are judged by their zIndex here, as they can lie behind the page without being
  // inactive.
  return [navigation.node.zIndex > 0, pageView.draggable];
}

test("whoever puts together a deck stays there until another challenge runs", async () => {
  await open(1);
  page().changeTeam();
  expect(isFree()).toEqual([false, false]);
  // A new answer about the same challenge must not throw the player out of the deck; one with
  // another ID does.
  answer(1);
  expect([...isFree(), page().decknode.node.active]).toEqual([false, false, true]);
  answer(2);
  await run();
  expect([...isFree(), page().decknode.node.active]).toEqual([true, true, false]);
  expect(tips()).toBe("本次挑战已经结束");
});

test.each([NodeLayerName.ShopLayer, NodeLayerName.DeckLayer])(
  "whoever is led from there to %s finds the way on",
  async (name) => {
    await open(1);
    page().changeTeam();
    // Goes to the other page directly, without confirming or cancelling, so leaving must free the
    // tabs and the turning of pages by itself.
    MainScene.Instance!.showNodeLayer(name);
    await run(1);
    expect(isFree()).toEqual([true, true]);
  },
);

// --- The deck ---

const shownIn = (area: Node) =>
  area.getAllBelow(SmallPortrait).filter(({ node }) => node.activeInTree);
/**
 * These are the IDs of the items, not static IDs, so expectations go through idOf().
 */
const idsIn = (area: Node) => shownIn(area).map((card) => card.getUUID());

async function openDeck(id: number, record?: Partial<proto.RoleChallengeData>) {
  // Coming back from a fight opens the page with btnTeam on it, which saves the way through the
  // hub.
  await open(id, record, true);
  await press("btnTeam");
  return page().decknode;
}

test("a hero goes into the deck by a drag or by a tap, as soon as the server agrees", async () => {
  const { lists, team } = await openDeck(2);
  // Golden heroes are forbidden here; those in the deck aren't offered.
  expect(idsIn(lists.layout_own_area)).toContain(idOf(BLUE));
  expect(idsIn(lists.layout_own_area)).not.toContain(idOf(VIOLET));
  expect(idsIn(lists.layout_unown_area)).toEqual([idOf(GOLDEN)]);

  // Searched anew on each use, since the lists may have been drawn again after an answer.
  const hero = () => shownIn(lists.layout_own_area).find((it) => it.getUUID() === idOf(BLUE))!;
  await carry(hero().node, team.node_card[4]!.node);
  const change = { cardIndex: 4, cardUuid: idOf(BLUE) };
  expect(sent(Ptl.ChallengeChangeDeckReq)).toMatchObject(change);
  // A refusal must leave the record as it was, with 0 in the fifth place.
  receive(Ptl.ChallengeChangeDeckRsp, { ...change, result: Changed.ForbidQuality });
  expect(ChallengeMain.record?.cards[4]?.staticId).toBe(0);

  // The second way: choose the hero, press the button to use it, then tap the place. It must send
  // the same request as the drag.
  await press(hero().node);
  await press("btn_use");
  expect(textOf("node_use")).toContain("点击上方卡牌来更换");
  await press(team.node_card[4]!.node);
  expect(sent(Ptl.ChallengeChangeDeckReq)).toMatchObject(change);
  receive(Ptl.ChallengeChangeDeckRsp, change);
  await run();
  expect(ChallengeMain.record?.cards[4]?.staticId).toBe(BLUE);
  expect(idsIn(lists.layout_own_area)).not.toContain(idOf(BLUE));
  // The cards in the record have level 1; the 9 is the HeroLv of the row.
  expect(team.node_card.map(({ lbl_lv }) => lbl_lv.text)).toEqual(["9", "9", "9", "9", "9"]);
});

test("the hero that a challenge gives keeps its place", async () => {
  const { lists, team } = await openDeck(3);
  expect(team.node_card.map(({ spr_lock }) => spr_lock.active)).toEqual([
    true,
    false,
    false,
    false,
    false,
  ]);
  // The client refuses this by itself, so there is a tip but no request.
  await carry(shownIn(lists.layout_own_area)[0]!.node, team.node_card[0]!.node);
  expect(tips()).toBe("这个位置的英雄已经指定");
  expect(unread()).not.toContain("ChallengeChangeDeckReq");
});

test("another lord takes over, unless the challenge gives one", async () => {
  const { lists, team } = await openDeck(1);
  await carry(shownIn(lists.layout_devil_area)[0]!.node, team.mowang_node.node);
  expect(sent(Ptl.ChallengeSetLordReq).cardUuid).toBe(idOf(OTHER_LORD));
  receive(Ptl.ChallengeSetLordRsp, { cardUuid: idOf(OTHER_LORD) });
  // Waits just long enough to catch the lord while it is still enlarged, before the effect is
  // over.
  await run(0.1);
  expect(team.mowang_node.node.scaleX).toBeGreaterThan(1);
  expect(idsIn(lists.layout_devil_area)).toEqual([idOf(LORD)]);
  expect(page().decknode.lordPanel.getCurLordStaticID()).toBe(OTHER_LORD);
  // The player's own decks have lords of their own.
  expect(Role.Instance.RoleData.decks[0]?.lord).toBe(idOf(LORD));

  // Another challenge closes the deck's page, so it has to be opened again before the lord is
  // tapped.
  answer(4);
  page().changeTeam();
  await run();
  await press(team.mowang_node.node);
  expect(tips()).toBe(tab.Data.TipsTableByKey.getValue("TheChallengeNotChangeEvil")?.Value);
});

test("only a whole deck with all its talents is confirmed, and fights", async () => {
  const talent = (points: number) =>
    new proto.TalentData({ talentItems: [new proto.TalenItem({ points: [points] })] });
  const cards = [VIOLET, 11010, 11020, 11004, BLUE].map(card);
  // Each attempt mends what the one before lacked, so that it gets as far as the next check: five
  // heroes, then a lord, then talents.
  const attempts: [Partial<proto.RoleChallengeData>, string][] = [
    [{}, "请先选满五名英雄"],
    [{ cards, lord: card(0) }, "请先选择领主"],
    [{ cards, talent: talent(1) }, "还有天赋点没有分配"],
  ];
  // Starts from a new lobby each time, so no attempt inherits a deck or a tip from the last.
  for (const [record, refusal] of attempts) {
    await openDeck(1, record);
    await press("rightBtn");
    expect([tips(), page().decknode.node.active]).toEqual([refusal, true]);
  }
  // The lord comes from the defaults in answer(), and the talent now has the points that were
  // missing.
  await openDeck(1, { cards, talent: talent(2) });
  await press("rightBtn");
  expect(page().tofightnode.node.active).toBe(true);

  // While the player waits, the challenge's own deck shows, and giving up leads back to it.
  await press("btnToFight");
  const loading = runningScene()!.getBelow(LoadingPrefab)!;
  // Five heroes and the lord make six labels, which show the challenge's level and not that of the
  // player's own cards.
  expect([...loading.cards, loading.lord].map(({ lbl_lv }) => lbl_lv.text)).toEqual(
    Array.from({ length: 6 }, () => "9"),
  );
  // Nothing reopens the page here; the flag is what makes the next opening lead to the page for
  // fights.
  receive(Ptl.CancelMatchFightRsp);
  expect(ChallengeMain.cancleFight).toBe(true);
});

// --- Rewards and defeats ---

test("rewards are claimed in turn, and the way back stays free meanwhile", async () => {
  // Two wins and no reward taken: the tab opens on the page for fights without the flag.
  await open(1, { winCount: 2 });
  const { getawardMaskNode, tofightBtnnode, preAwardSprVec } = page().tofightnode;
  // Positions in the request count from 1, while the slots checked below count from 0.
  for (const awardPosition of [1, 2]) {
    expect(getawardMaskNode.active).toBe(true);
    await press("btnClaim");
    expect(sent(Ptl.ChallengeDoRewardReq).awardPosition).toBe(awardPosition);
    // Each answer opens a popup with the reward; it is closed, and time passes, before the next
    // one can be claimed.
    receive(Ptl.ChallengeDoRewardRsp, { reward: [new proto.RewardSimpleInfo({ rewardId: 1 })] });
    await run(1);
    closePopups();
    await run(1);
  }
  expect(getawardMaskNode.active).toBe(false);
  expect(preAwardSprVec.slice(0, 3).map(({ AleadyGet }) => AleadyGet.active)).toEqual([
    true,
    true,
    false,
  ]);
  // With nothing left to claim, the player can fight again.
  expect(tofightBtnnode.active).toBe(true);
  await press("btnBack");
  expect(page().listnode.node.active).toBe(true);
});

test("after three defeats gold leads on, if there is enough", async () => {
  // No reward waits here, so the flag is needed to open the page for fights.
  await open(1, { failCount: 3 }, true);
  const { buytimesnode, tofightBtnnode } = page().tofightnode;
  expect([buytimesnode.active, tofightBtnnode.active]).toEqual([true, false]);
  await press("btnGold");
  const { CostGold } = proto.Msg_ChallengeCountResetReq.ResetType;
  expect(sent(Ptl.ChallengeCountResetReq).resetType).toBe(CostGold);
  // After a refusal the choice to pay has to stay, together with a tip that says why.
  receive(Ptl.ChallengeCountResetRsp, { result: proto.CommonErrorCode.Failed });
  await run();
  expect([tips(), buytimesnode.active]).toEqual(["金币不足", true]);
  // An answer without a result counts as success and brings the buttons for fights back.
  receive(Ptl.ChallengeCountResetRsp);
  expect([buytimesnode.active, tofightBtnnode.active]).toEqual([false, true]);
});
