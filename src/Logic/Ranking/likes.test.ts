/*
 * Checks the hall where last season's best are liked, and the list of ending rewards. openHall
 * opens the popup, takes the first request off the record and answers it; from then on, unread
 * lists just what a test itself has caused. The tests on rewards need the hall only for the rank
 * that its answer brings.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { GetPopLayer, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap, textOf } from "@/testing/stage";
import { RankListLikeAwardCell } from "./RankListLikeAwardCell";
import type { RankListLikePopLayer } from "./RankListLikePopLayer";

const { Succeed, Failed } = proto.CommonErrorCode;

beforeAll(prepareClient);
beforeEach(() => {
  emptyScene();
  connect();
});

/** Last season's best, each liked today or not. */
function tellLikes(selfRank: number, ...likes: boolean[]): void {
  receive(Ptl.GetPvpRankListLikesInfoRsp, {
    selfRank,
    preTop3RankingList: likes.map((_, i) => {
      const roleData = new proto.RankingBaseRoleData({ roleUUID: `${i}`, headID: 11010 });
      return new proto.RankingOfRoleData({ roleData });
    }),
    preTop3LikesRecord: likes.map((like) => new proto.PrePvpRankListLikesInfo({ gold: 100, like })),
  });
}

async function openHall(selfRank: number, ...likes: boolean[]): Promise<RankListLikePopLayer> {
  const hall = (await openPopup("prefab/RankListLikePopLayer", { showAction: false }))!;
  await run();
  sent(Ptl.GetPvpRankListLikesInfoReq);
  tellLikes(selfRank, ...likes);
  return hall;
}

test("each of the best can be liked once a day, however impatient the taps", async () => {
  logIn();
  const { cells } = await openHall(8, false, true);
  expect(cells.map(({ node }) => node.active)).toEqual([true, true, false]);
  const [first, second] = cells.map(({ btn_like }) => btn_like.node);

  // Already liked today: no request goes out, and a message asks to come back tomorrow.
  tap(second!);
  expect(unread()).toEqual([]);
  await run();
  expect(textOf("BlackTips")).toContain("请明日再来");

  // Two taps before the answer make one request. The third comes after the answer, but before the
  // list has been renewed, and must not send a like either: the one request left is for the new
  // list.
  tap(first!);
  tap(first!);
  expect(sent(Ptl.PvpRankListLikesReq).idx).toBe(0);
  receive(Ptl.PvpRankListLikesRsp, {
    result: Succeed,
    reward: [new proto.RewardSimpleInfo({ rewardId: 1, rewardCount: 100 })],
  });
  tap(first!);
  expect(unread()).toEqual(["GetPvpRankListLikesInfoReq"]);
  await run(0.3);
  expect(GetPopLayer("prefab/GetOneItem")).not.toBeNull();
  tellLikes(8, true, true);
  // Only the renewed list turns the button grey here.
  expect(first!.grey).toBe(true);
});

test("what a like has brought shows even if the hall has closed meanwhile", async () => {
  logIn();
  const hall = await openHall(8, false);
  tap(hall.cells[0]!.btn_like.node);
  // Closed between request and answer; the reward has been earned all the same and must be shown.
  hall.hide();
  await run(0.3);
  const reward = [new proto.RewardSimpleInfo({ rewardId: 1, rewardCount: 100 })];
  receive(Ptl.PvpRankListLikesRsp, { reward });
  await run(0.3);
  expect(GetPopLayer("prefab/GetOneItem")).not.toBeNull();
});

test("a refused like is told, and one whose answer was lost shows after the connection is back", async () => {
  logIn();
  const { cells } = await openHall(8, false);
  tap(cells[0]!.btn_like.node);
  sent(Ptl.PvpRankListLikesReq);
  receive(Ptl.PvpRankListLikesRsp, { result: Failed });
  await run();
  expect(textOf("BlackTips")).toContain("错误码:1");
  // After a refusal the hall asks for the list again, and once more when the connection is back,
  // so a like whose answer got lost would show up.
  sent(Ptl.GetPvpRankListLikesInfoReq);
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect);
  sent(Ptl.GetPvpRankListLikesInfoReq);
});

/**
 * Read when a test calls it: the module's own code runs before beforeAll has prepared the client.
 * For the same reason the cases below hold a difference to the score and not the score itself.
 */
const last = () => tab.Data.RankListEndingRewardTable.at(-1)!;

// Rank, cups relative to what the last range demands, the view, and the range expected to be
// marked. At rank 150 one cup too few marks nothing, while exactly enough marks the last range.
test.each([
  ["among the first ten", 7, 0, 0, "4~10"],
  ["too few cups for the places at the end", 150, -1, 0, ""],
  ["enough cups for them", 150, 0, 0, ">=101"],
  ["the tournament, whose places are others", 7, 0, 1, ""],
] as const)(
  "the list of rewards marks the player's place: %s",
  async (_, rank, less, view, own) => {
    logIn({ rankData: { score: last().Score + less } });
    await openHall(rank, false);
    const popup = (await openPopup("prefab/RankListLikeAwardPopLayer", { showAction: false }))!;
    popup.setView(tab.Data.RankListEndingRewardTable, view);
    const marked = new Set<string>();
    // Cells are looked at from both ends, as the list may not show all ranges at once. The set
    // keeps a range seen twice from counting twice.
    for (const scroll of [() => popup.list.scrollToTop(), () => popup.list.scrollToBottom()]) {
      scroll();
      await run();
      for (const { node_own, lbl_range } of popup.node.getAllBelow(RankListLikeAwardCell))
        if (node_own.activeInTree) marked.add(lbl_range.text);
    }
    expect([...marked].join()).toBe(own);
  },
);

test("a range that begins with the third place has no badge of its own", async () => {
  logIn();
  const popup = (await openPopup("prefab/RankListLikeAwardPopLayer", { showAction: false }))!;
  // Covers places 3 to 5. The 0 among the rewards leaves the first slot empty, and the second
  // reward keeps its own slot instead of moving up.
  const row = { ...last(), RankingTop: 3, RankingBottom: 5, RewardIDSet: [0, 2] };
  popup.setView([row], 1);
  await run();
  const cell = popup.node.getBelow(RankListLikeAwardCell)!;
  expect([cell.thirdIcon, cell.rankIcon_3, cell.node_score].map(({ active }) => active)).toEqual([
    true,
    false,
    false,
  ]);
  expect(cell.rewards.map(({ node }) => node.active)).toEqual([false, true, false]);
});
