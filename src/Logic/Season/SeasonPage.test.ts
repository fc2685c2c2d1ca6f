/*
 * Plays both the person and the server against the season road: a test logs in with a chosen
 * record, opens the pop-up, lets time pass with `run`, taps, and hands in answers with `receive`.
 * Requests read through `sent` no longer count as `unread`, so an empty `unread` shows that a tap
 * asked the server for nothing. What is checked comes from the page's own nodes, from the player's
 * record, or from pop-ups found by name. Scores decide nearly everything, so each test picks one
 * on the right side of a limit.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { Button, type Node, screen } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { GetPopLayer, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { noteEvents } from "@/testing/events";
import { logIn } from "@/testing/player";
import { emptyScene, find, run, tap, textOf } from "@/testing/stage";
import { SeasonMaxQualifier } from "./SeasonMaxQualifier";
import type { SeasonPage } from "./SeasonPage";
import { SeasonQulifierRewardInfo } from "./SeasonQulifierRewardInfo";

const { Succeed, Failed } = proto.Msg_GetRankScoreRewardRsp.ErrorCode;
/**
 * Takes the last row for the highest step, so the table has to stay sorted by score.
 */
const top = () => tab.Data.RankScoreRewardTable.at(-1)!.Score;

beforeAll(prepareClient);
beforeEach(() => {
  emptyScene();
  connect();
});

/** The road, once it has come to rest. */
async function open(rankData: Partial<proto.RankData>): Promise<SeasonPage> {
  // The highest score follows the current one unless a test gives its own; the spread comes last
  // so that it wins.
  logIn({ rankData: { maxScore: rankData.score ?? 0, ...rankData } });
  const page = (await openPopup("prefab/PointsReward", { showAction: false }))!;
  // The road is laid by a scheduled call after the page has started and is uncovered only once it
  // is drawn, so there is nothing to measure before time has passed.
  await run(2.5);
  // With the rankings open, the page asks for the likes as it starts. Reading that request here
  // leaves `unread` with only what the test itself causes.
  if (page.btn_hall.node.active) sent(Ptl.GetPvpRankListLikesInfoReq);
  return page;
}

/**
 * Each cell has a marker, but only the one of the player's grade is active. More than one result
 * would mean that two grades claim the player.
 */
const markers = (page: SeasonPage): Node[] =>
  page.node
    .getAllBelow(SeasonQulifierRewardInfo)
    .map((cell) => cell.node_current_own_score)
    .filter((marker) => marker.activeInTree);

/**
 * Gives undefined if the list holds no such grade, despite the `!`; one test relies on that.
 */
const cellOf = (page: SeasonPage, title: string): SeasonQulifierRewardInfo =>
  page.node
    .getAllBelow(SeasonQulifierRewardInfo)
    .find((cell) => cell.node_unlock_card_area.lbl_title.text === title)!;

/**
 * Counts from the lowest grade up, so the steps of grade 2 include those of grade 1.
 */
const allOf = (grade: number): number[] =>
  tab.Data.RankScoreRewardTable.filter(({ FightNum }) => FightNum <= grade).map(
    ({ Score }) => Score,
  );

test.each([
  ["at the start of a grade", 320],
  ["on a step", 450],
  ["just below the next grade", 599],
  ["in the upper grades", 2400],
])("the road opens with the player %s in the middle of the screen", async (_, score) => {
  const page = await open({ score });
  // 599 is still a score of the lower grade, and 320 already one of the upper, so no neighbour may
  // show a marker as well.
  const [marker, ...others] = markers(page);
  expect(marker?.toWorld().y).toBeCloseTo(screen.height / 2);
  expect(others).toEqual([]);
  expect(textOf(marker!)).toBe(String(score));
});

test("who hasn't reached the first grade sees where the road begins", async () => {
  const page = await open({ score: 5 });
  expect(markers(page)).toEqual([]);
  // No grade is at or below the player's, so the row index ends up behind the last row and the
  // page takes the largest scroll offset instead of measuring a marker.
  expect(page.list.getScrollOffset()).toEqual(page.list.getMaxScrollOffset());
  // The first grade begins at 10, and 10 - 5 leaves 5.
  expect(textOf(page.header.node)).toContain("距离青铜还差5奖杯");
});

test("at the top the road is full, and the marker stands on the last step or above it at the road's end", async () => {
  const heights: number[] = [];
  for (const score of [top(), top() + 50]) {
    const page = await open({ score });
    const {
      node_current_own_score: marker,
      progress_buffer: tail,
      progress_steps,
    } = cellOf(page, "传奇");
    // Measured in heights of the final bar, which keeps pixels out of it: 0 is the bar's own
    // position, where the last step is, and 1 is a full bar above, where any surplus ends up.
    heights.push((marker.y - tail.node.y) / tail.node.height);
    expect([progress_steps[0]?.progress, tail.progress]).toEqual([1, 1]);
    page.node.destroy();
    await run();
  }
  expect(heights).toEqual([0, 1]);
});

test("who scrolls away is left alone, and can return", async () => {
  const page = await open({ score: 60 });
  const place = page.list.getScrollOffset().y;
  page.list.scrollToTop();
  await run(3);
  // Offset 0 is the upper end with the highest grade. The recorded place has a larger offset, so
  // it is the button pointing down that appears.
  expect(page.list.getScrollOffset().y).toBe(0);
  tap(page.btn_down.node);
  // `showPlayer` scrolls for one second unless told otherwise; the rest is time to settle.
  await run(1.5);
  expect(page.list.getScrollOffset().y).toBeCloseTo(place);
  expect(page.btn_down.node.active).toBe(false);
});

test("what is finished stays away from the next time on", async () => {
  const taken = allOf(1);
  // The extra list lacks the lowest step, and the grade still has to count as finished.
  const rankData = { score: 400, gotSocreRewardId: taken, gotSocreExtraRewardId: taken.slice(1) };
  const page = await open(rankData);
  // The lowest grade would lie at this end, so its absence here means that the row was left out
  // and not just out of sight.
  page.list.scrollToBottom();
  await run();
  expect(cellOf(page, "青铜")).toBeUndefined();

  const { rankData: record } = Role.Instance.RoleData;
  // Finishes grade 2 while the page is open. The answer below reloads the cells, but the rows were
  // chosen when the road was laid, so the grade stays until the next opening.
  record.gotSocreRewardId = allOf(2);
  record.gotSocreExtraRewardId = allOf(2);
  receive(Ptl.OpenRankRewardRsp, { rankData: record });
  expect(cellOf(page, "白银").node.activeInTree).toBe(true);
});

test("a grade's presents are taken once the server agrees", async () => {
  const page = await open({ score: 400 });
  // Larger offsets lie further down the road; this brings the presents of the grade that starts at
  // 320 within reach of a tap.
  page.list.scrollToOffset({ y: page.list.getScrollOffset().y + 350 }, 0);
  await run();
  const presents = cellOf(page, "黄金").node_unlock_card_area;
  tap(presents.btn_receive.node);
  // Index 2 stands for the grade's presents; a step's own reward is asked for with 0 or 1.
  expect(sent(Ptl.GetRankScoreRewardReq)).toMatchObject({ rewardId: 320, itemIdx: 2 });

  // After a refusal there must be neither a follow-up request nor a pop-up with rewards.
  receive(Ptl.GetRankScoreRewardRsp, { result: Failed, rewardId: [320] });
  await run();
  expect(unread()).toEqual([]);
  expect(GetPopLayer("prefab/GetOneItem")).toBeNull();

  const reward = new proto.RewardSimpleInfo({ rewardId: 1, rewardCount: 600 });
  const awards = [new proto.VecRewardSimpleInfo({ awards: [reward] })];
  receive(Ptl.GetRankScoreRewardRsp, { result: Succeed, rewardId: [320], awards });
  await run(0.5);
  sent(Ptl.OpenRankRewardReq);
  expect(GetPopLayer("prefab/GetOneItem")).not.toBeNull();
  const { rankData } = Role.Instance.RoleData;
  // The client has entered the step in its own record before the server's next record arrives.
  expect(rankData.gotSocreExtraRewardId).toEqual([320]);
  receive(Ptl.OpenRankRewardRsp, { rankData });
  const refilled = cellOf(page, "黄金").node_unlock_card_area;
  expect([refilled.btn_receive.node.active, refilled.spr_already_received.active]).toEqual([
    false,
    true,
  ]);
});

test("a grade's gift is sold to those who are there, as often as it is for sale", async () => {
  const page = await open({ score: 400 });
  page.list.scrollToOffset({ y: page.list.getScrollOffset().y + 350 }, 0);
  await run();
  // Looked up anew each time, because the purchase reloads the list and a cell kept from before
  // need not show the same grade.
  const gift = () => cellOf(page, "黄金").node_unlock_card_area;
  expect(textOf(gift().node_gift)).toContain("限购:0/1");

  const { rankData } = Role.Instance.RoleData;
  // One below the grade's start at 320. The current score stays at 400, so this proves that the
  // season's highest score decides, and that it is read at the tap, since no cell was refilled.
  rankData.maxScore = 319;
  for (const button of [gift().btn_gift, gift().btn_receive]) tap(button.node);
  expect(unread()).toEqual([]);
  await run();
  expect(textOf(find("BlackTips"))).toContain("还没有达到这个段位");

  rankData.maxScore = 320;
  tap(gift().btn_gift.node);
  expect(sent(Ptl.PayStartReq)).toMatchObject({ rechargeID: 6003 });
  receive(Ptl.PayStartRsp, { errCode: proto.Msg_PayStartRsp.ErrorCode.Limited });
  // The payment itself was answered with `Limited`; the button goes once this message brings the
  // count to 1 of 1.
  receive(Ptl.BuyRankGiftRsp, { score: 320, boughtNum: 1 });
  expect(gift().btn_gift.node.active).toBe(false);
  expect(textOf(gift().node_gift)).toContain("已购买");
});

test("the emote at the top can be tried, and taken by those who get there", async () => {
  const emoteOf = (page: SeasonPage) => page.node.getBelow(SeasonMaxQualifier)!;
  const below = await open({ score: 2900 });
  below.list.scrollToTop();
  await run();
  tap(emoteOf(below).node_emotion.getBelow(Button)!.node);
  await run();
  // At 2900 of 3000 the tap brings only a hint, no request.
  expect(unread()).toEqual([]);
  expect(textOf(find("BlackTips"))).toBe("奖杯数达到3000可领取");
  below.node.destroy();
  await run();

  const page = await open({ score: 3000 });
  tap(emoteOf(page).node_emotion.getBelow(Button)!.node);
  expect(sent(Ptl.GetRankScoreRewardReq)).toMatchObject({ rewardId: 3000, itemIdx: 0 });
});

test("the road stays covered until the player's place is there, and only then the tutorial points at it", async () => {
  // At this point of the tutorial `IsGuideFinished` is still false, so the page shows the guide
  // node.
  logIn({ guideTrunk: 300, rankData: { score: 60, maxScore: 60 } });
  const page = (await openPopup("prefab/PointsReward", { showAction: false }))!;
  const state = () => [page.cover.node.active, page.node_guide.active];
  expect(state()).toEqual([true, false]);
  // Listens before time moves on, as the message goes out during the `run` below. `done` comes
  // last, so the promise stays open unless all the checks before it have held.
  const opened = new Promise<void>((done) =>
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.OpenSeasonPageLayer,
      () => {
        expect(state()).toEqual([false, true]);
        expect(markers(page)[0]?.toWorld().y).toBeCloseTo(screen.height / 2);
        const [reward] = cellOf(page, "青铜").node_reward;
        expect(page.node_guide.toWorld()).toEqual(reward?.node.toWorld());
        done();
      },
      page,
    ),
  );
  await run(0.2);
  await opened;
  // Nothing was made on the way there.
  expect(page.node.getBelow(SeasonMaxQualifier)).toBeNull();
});

test("the tutorial hears that the road is open, and the lobby that it has closed", async () => {
  const { OpenSeasonPageLayer, LocalMsg_RereshMainPageSeasonRewardState } = LOCAL_MESSAGE;
  const events = noteEvents(OpenSeasonPageLayer, LocalMsg_RereshMainPageSeasonRewardState);
  await open({ score: 60 });
  // As a set, since it matters which messages came and not how often.
  expect(new Set(events)).toEqual(new Set(["OpenSeasonPageLayer"]));
  tap("btn_closed");
  expect(events.at(-1)).toBe("LocalMsg_RereshMainPageSeasonRewardState");
});

test("the way to last season's best opens with the leaderboards, and tells who can still be liked", async () => {
  const closed = await open({ score: 60 });
  expect([closed.btn_hall.node.active, unread()]).toEqual([false, []]);
  closed.node.destroy();
  await run();

  const page = await open({ score: 400 });
  const dots = [
    [true, false],
    [true, true],
  ].map((likes) => {
    // One record without a like is enough for the dot: true and false light it, true twice puts it
    // out.
    const preTop3LikesRecord = likes.map((like) => new proto.PrePvpRankListLikesInfo({ like }));
    receive(Ptl.GetPvpRankListLikesInfoRsp, { preTop3LikesRecord });
    return page.dot_likes.active;
  });
  expect(dots).toEqual([true, false]);
  tap(page.btn_hall.node);
  await run(0.3);
  expect(GetPopLayer("prefab/RankListLikePopLayer")).not.toBeNull();
});
