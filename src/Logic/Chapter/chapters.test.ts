/*
 * Checks the chapter screens with a client whose server answers are written by hand. Before each
 * test the chapter table is replaced by four small chapters and a lobby is opened for a player
 * with 100 cups. `openList` and `openMap` lead from there to the list and to the map of chapter 2;
 * the tests then look at marks, tips and sent requests.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { fightEnd, fighter } from "@/testing/fight";
import { openLobby } from "@/testing/lobby";
import { emptyScene, run, tap, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { ChapterMapShortNode } from "./ChapterMapShortNode";
import { ChapterProgress } from "./ChapterProgress";

const { ChapterPassNormal } = proto.FightType;

/**
 * Each chapter follows the one numbered before it. Chapter 1 names chapter 0, which has no row, so
 * nothing has to be cleared for it.
 */
const chapter = (ChapterID: number, RankScore: number, ...ChapterPassSet: number[]) => ({
  ChapterID,
  BeforeID: ChapterID - 1,
  RankScore,
  ChapterPassSet,
  ChapterMapPrefabUrl: "prefab/ChapterMap",
});

beforeAll(prepareClient);
beforeEach(async () => {
  // With 100 cups the player just meets chapter 2 and misses chapter 3 by one. Chapter 3 has no
  // passes, so it counts as cleared as soon as it is open. Chapter 4 is out of reach.
  useRows({
    ChapterTable: [
      chapter(1, 0, 101, 102),
      chapter(2, 100, 201, 202, 203, 204, 205),
      chapter(3, 101),
      chapter(4, 9_999_999),
    ],
  });
  connect();
  // The progress can outlast a test, and one that left its map open would make the next list open
  // it again.
  ChapterProgress.getInstance().bNoramlClose = true;
  // Once the player had more.
  await openLobby({ rankData: { score: 100, historyMaxScore: 200 } });
});

/**
 * Opens the list and answers its request with these wins; `openChapterIDs` are open whatever else
 * they ask for.
 */
async function openList(winPass: number[], openChapterIDs: number[] = []) {
  const list = (await openPopup("prefab/ChapterMapList"))!;
  await run(0.3);
  sent(Ptl.GetChapterPassInfoReq);
  receive(Ptl.GetChapterPassInfoRsp, { winPass, openChapterIDs });
  await run(0.3);
  return list.node.getAllBelow(ChapterMapShortNode);
}

const openMap = async (winPass: number[]) => {
  const rows = await openList(winPass);
  // The second row is chapter 2, so `winPass` needs 101 and 102, or the row is locked.
  tap(rows[1]!.node);
  await run(0.3);
  return openedPopup("prefab/ChapterMap")!;
};

/**
 * Joins the marks that are shown, so a row with two at once would fail the comparison too.
 */
const markOf = ({ locknode, runningNode, passedChapter }: ChapterMapShortNode): string =>
  [locknode.active && "locked", runningNode.active && "running", passedChapter.active && "won"]
    .filter(Boolean)
    .join(" ");

test.each([
  ["nothing won", [], [], ["running", "locked", "locked", "locked"]],
  ["cups enough", [101, 102], [], ["won", "running", "locked", "locked"]],
  ["cups lost", [101, 102, 201, 202, 203, 204, 205], [], ["won", "won", "locked", "locked"]],
  ["open whatever the cups", [101], [3], ["running", "locked", "won", "locked"]],
])("chapters open in turn: %s", async (_what, won, open, marks) => {
  // In "cups lost" chapter 2 is cleared, yet chapter 3 stays locked: it asks for 101, and the
  // present 100 count, not the 200 of old.
  expect((await openList(won, open)).map(markOf)).toEqual(marks);
});

test("a second answer replaces the list, and locked chapters tell what they ask for", async () => {
  await openList([]);
  const rows = () => openedPopup("prefab/ChapterMapList")!.node.getAllBelow(ChapterMapShortNode);
  receive(Ptl.GetChapterPassInfoRsp);
  await run(0.1);
  // Still four rows: the second answer must not add its own below the first.
  expect(rows()).toHaveLength(4);
  const tips = [];
  // Chapters 3 and 4, both locked.
  for (const row of rows().slice(2)) {
    await row.onClick();
    await run(0.1);
    // Earlier tips may still be on the screen; the newest is the last line.
    tips.push(textOf("BlackTips").split("\n").at(-1));
  }
  // Chapter 3 names its 101 cups and the chapter before it, while the huge number of chapter 4
  // reads as "coming soon".
  expect(tips).toEqual(["当前竞技积分达到101分且通关上一章节开启", "敬请期待"]);
  expect(openedPopup("prefab/ChapterMap")).toBeNull();
});

test.each([
  [0, "> x x x x"],
  [3, "v v v > x"],
  [5, "v v v v v>"],
])("after %i victories the way leads on", async (count, expected) => {
  const won = [201, 202, 203, 204, 205].slice(0, count);
  const { passnodes, pathNodes } = await openMap([101, 102, ...won]);
  // Chapter 2 has five passes; nodes beyond these are hidden and left out here.
  const shown = passnodes.filter(({ node }) => node.active);
  const marks = shown.map(
    ({ aleadyPassedNode, selectNode, lockNode }) =>
      (aleadyPassedNode.active ? "v" : "") +
      (selectNode.active ? ">" : "") +
      (lockNode.active ? "x" : ""),
  );
  // After 3 wins the fourth pass is chosen and the fifth locked. After 5 there is no next one, so
  // the choice stays on the last, which is won as well: "v>".
  expect(marks.join(" ")).toBe(expected);
  expect(pathNodes.filter(({ node }) => !node.grey)).toHaveLength(count);
});

test("a fight asks for the pass before, and for nothing after it", async () => {
  // 204 is won without those before it. So 203 is refused for want of 202, while 201, the first of
  // its chapter, may start.
  await openMap([101, 102, 204]);
  const detail = (await openPopup("prefab/ChapterPassDetail"))!;
  detail.setView(2, 203);
  detail.onClickPass();
  await run(0.1);
  expect(textOf("BlackTips")).toContain("请先通关前置关卡");
  // A refusal must stay on the client.
  expect(unread()).not.toContain("StartMatchFightReq");
  detail.setView(2, 201);
  detail.onClickPass();
  expect(sent(Ptl.StartMatchFightReq)).toMatchObject({ type: ChapterPassNormal, passId: 201 });
  await run(1);
});

test("what is won already has its ticks, and those who wait there have levels", async () => {
  await openList([101]);
  const detail = (await openPopup("prefab/ChapterPassDetail"))!;
  const show = async (pass: number) => {
    detail.setView(1, pass);
    await run(0.1);
    return detail.awardNode.children.map(({ children }) => children.length);
  };
  const open = await show(102);
  // Each award of the won pass has one part more than those of the open one: its tick.
  expect(await show(101)).toEqual(open.map((parts) => parts + 1));
  expect(textOf(detail.enemyNode)).not.toContain("等级");
  // 101 is met by waves, which show no level, and 105 by a deck, which does.
  await show(105);
  expect(textOf(detail.enemyNode)).toContain("等级2");
});

test("nobody comes back to a chapter for which they have lost the cups", async () => {
  await openMap([101, 102]);
  // Clears the scene without closing the map, as a fight would, so the progress still says that a
  // map is open.
  emptyScene();
  // Chapter 2 asks for 100 cups, so it is locked again and its map must stay away.
  Role.Instance.RoleCup = 0;
  await openList([101, 102]);
  expect(openedPopup("prefab/ChapterMap")).toBeNull();
});

test("whoever leaves a map for a fight comes back to it, until they close it", async () => {
  await openMap([101, 102]);
  emptyScene();
  await openList([101, 102, 201]);
  const map = openedPopup("prefab/ChapterMap")!;
  // The map has come back with the new answer: 201 is won now, so 202 is chosen.
  expect(map.passnodes[1]!.selectNode.active).toBe(true);
  tap(map.node.find("close", true)!);
  await run(0.3);
  emptyScene();
  await openList([101, 102, 201]);
  expect(openedPopup("prefab/ChapterMap")).toBeNull();

  emptyScene();
  await openMap([101, 102]);
  // A message that closes the popups counts as closing the map, just like the button.
  Net.pushLoaclMessage(LOCAL_MESSAGE.Localmsg_Close_Pop);
  emptyScene();
  await openList([]);
  expect(openedPopup("prefab/ChapterMap")).toBeNull();
});

test("records show the deck with its lord, and the way to the player", async () => {
  const records = (await openPopup("prefab/ChapterPvePassRankLayer"))!;
  records.setView(101);
  expect(sent(Ptl.ChapterPassBossLastRecordReq).passID).toBe(101);
  // An answer without records brings up the note.
  receive(Ptl.ChapterPassBossLastRecordRsp);
  expect(records.noplayerPassed.active).toBe(true);
  const { deckData, lordData } = fighter();
  const record = { roleId: "hong", name: "小红", deckData, lordData, passTimeTotal: 96 };
  receive(Ptl.ChapterPassBossLastRecordRsp, { FightDatas: [new proto.ChapterPassRecord(record)] });
  // The failure comes last on purpose: the record before it has to stay, and the note has to stay
  // hidden.
  receive(Ptl.ChapterPassBossLastRecordRsp, { result: proto.CommonErrorCode.Failed });
  await run(0.3);
  expect(records.noplayerPassed.active).toBe(false);
  expect(textOf(records.list.node)).toContain("1分36秒");
  // The record names no alliance, so the row says that there is none.
  expect(textOf(records.list.node)).toContain("暂无公会");
  tap("btnTalents");
  await run(0.3);
  expect(openedPopup("prefab/talentTotalInfo")).not.toBeNull();
});

test("a victory shows the pass, its time and its rewards, and leads out once", async () => {
  FightMsgManager.Instance.ChapterPassId = 101;
  const result = (await openPopup("prefab/ChapterFightEndWin"))!;
  const { RewardType_ItemType: rewardType } = tab.RewardType;
  const rewards = [new proto.RewardSimpleInfo({ rewardType, rewardId: 1, rewardCount: 250 })];
  let exits = 0;
  result.setFightEndData(fightEnd({ isWin: true, rewards }), () => exits++);
  result.setFightInfo(3725);
  const texts = textOf(result.node).split("\n");
  // 3725 seconds are 1 hour, 2 minutes and 5 seconds; the clock shows minutes and seconds alone,
  // without the hour.
  expect(texts).toEqual(expect.arrayContaining(["1-1", "02:05", "x250"]));
  expect(texts).not.toContain("首次通关奖励已经领取");
  // A victory without rewards says that those for the first win have been collected.
  result.setFightEndData(fightEnd({ isWin: true }), () => exits++);
  expect(textOf(result.node)).toContain("首次通关奖励已经领取");
  await run(1.1);
  tap("btnOk");
  await run(0.3);
  // The way out was handed over twice, but is taken once, and the popup is gone.
  expect([exits, openedPopup("prefab/ChapterFightEndWin")]).toEqual([1, null]);
});
