/*
 * Tests four small pieces of the season's screens on an otherwise empty scene: the reward at a
 * step, the row of rewards, the badge with stars and the effect for faster boxes. The server is
 * played by hand: `sent` and `unread` look at what the client asked, and `receive` feeds it an
 * answer. The score table is replaced before each test, so the steps at 30, 60 and 90 don't depend
 * on the real tables.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import type { Node } from "@/engine";
import { starsNode } from "@/kit/starsNode";
import { Role } from "@/Logic/Common/account/Role";
import { ItemState } from "@/Logic/Common/SeasonRankCommonFunc";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { noteEvents } from "@/testing/events";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { SeasonGiftGroup, SeasonUnlockCardGroup } from "./SeasonItemRow";
import { seasonItemRow } from "./SeasonItemRow.part";
import { seasonRewardItem } from "./SeasonRewardItem.part";

const { RewardType_ItemType, RewardType_BoxType, RewardType_CoreBoxType } = tab.RewardType;
const { CAN_RECEIVE, ALREADY_RECEIVE, LOCK } = ItemState;

beforeAll(prepareClient);

let scene: Node;
beforeEach(() => {
  // Set afresh along with the scene, so no test sees the rows or nodes of the one before.
  useRows({ RankScoreRewardTable: [{ Score: 30 }, { Score: 60 }, { Score: 90 }] });
  scene = emptyScene();
});

test("a step's reward is taken with a tap, and the server has the last word", async () => {
  connect();
  logIn({ rankData: { maxScore: 60, gotSocreRewardId: [30] } });
  // With a best score of 60 and the reward at 30 taken, the three steps cover the three states:
  // taken, claimable and locked.
  const steps = [30, 60, 90].map((score, i) => {
    const step = seasonRewardItem(scene, { x: 100 + 200 * i, y: 600 });
    step.initData(1, RewardType_ItemType, 10);
    step.setRewardScore(score);
    return step;
  });
  const states = () => steps.map((step) => step.getRewardState());
  expect(states()).toEqual([ALREADY_RECEIVE, CAN_RECEIVE, LOCK]);

  // All three are tapped, but only the claimable one may send a request. The empty `unread` below
  // proves that the other two stayed silent.
  for (const step of steps) tap(step.node_item_center.spr_item_icon.node);
  expect(sent(Ptl.GetRankScoreRewardReq)).toMatchObject({ rewardId: 60, itemIdx: 0 });
  expect(unread()).toEqual([]);

  // Noted from here on, so the list holds just what the two answers cause.
  const events = noteEvents(LOCAL_MESSAGE.LocalMsg_ReceiveSeasonReward);
  const { Succeed, Failed } = proto.Msg_GetRankScoreRewardRsp.ErrorCode;
  // A refusal must leave the states as they were, even though it names the reward.
  receive(Ptl.GetRankScoreRewardRsp, { result: Failed, rewardId: [60] });
  expect(states()).toEqual([ALREADY_RECEIVE, CAN_RECEIVE, LOCK]);
  receive(Ptl.GetRankScoreRewardRsp, { result: Succeed, rewardId: [60] });
  expect(states()).toEqual([ALREADY_RECEIVE, ALREADY_RECEIVE, LOCK]);
  expect(Role.Instance.RoleData.rankData.gotSocreRewardId).toEqual([30, 60]);
  // One event for two answers: the refused one announces nothing.
  expect(events).toEqual(["LocalMsg_ReceiveSeasonReward"]);
  await run();
});

test("a row shows up to four rewards, with the names of those that are items", () => {
  // Both kinds of row get the same data, since they differ in which names they show.
  const [gift, cards] = [SeasonGiftGroup, SeasonUnlockCardGroup].map((type) => {
    const row = seasonItemRow(scene, type, { x: 320, y: 600 });
    // Five ids but three types: the fourth, id 5, has no type and is still named like an item. The
    // fifth has no place in a row of four, so neither its name nor its count of 9 turns up below.
    row.initData(
      [1, 1, 2, 5, 7],
      [RewardType_ItemType, RewardType_BoxType, RewardType_CoreBoxType],
    );
    row.setCount([3, 1, 1, 1, 9]);
    return row;
  });
  // Only the count of 3 is written out; a count of 1 leaves no text.
  expect(textOf(gift!.node)).toBe("x3\n金币\n免广告券");
  expect(textOf(cards!.node)).toBe("x3\n金币\n钻石\n免广告券");
  // Filling a row again must also clear the old count, so "x3" is gone.
  gift!.initData([1]);
  expect(textOf(gift!.node)).toBe("金币");
  gift!.initData([]);
  expect(gift!.node.active).toBe(false);
});

test("a badge has one, three or five places for stars", () => {
  const badge = starsNode(scene);
  // Draws the badge as text: a dash for a place that is hidden, else a full or an empty star. The
  // offset is the number of places left out at each end, so 1 leaves 5 - 2 = 3.
  const stars = (offset: number, lit: number) => {
    badge.setView(offset, lit, "", "", "season/star", false);
    return badge.stars_node
      .map(({ active }, i) => (active ? (badge.stars_node_child[i]?.node.active ? "★" : "☆") : "-"))
      .join("");
  };
  expect([stars(0, 5), stars(1, 2), stars(2, 0)]).toEqual(["★★★★★", "-★★☆-", "--☆--"]);
});

test("the time for which boxes open faster counts up to what was gained", async () => {
  connect();
  const now = getServerUtcTime();
  // The boost ends 9000 seconds from now and used to end 1800 seconds from now. The gain is 7200
  // seconds, or two hours, and the count runs from 30 minutes to two and a half hours.
  logIn({ rankData: { buffEndUTC: now + 2.5 * 3600 } });
  Role.Instance.setOldBufferEndUTC(now + 1800);
  const effect = (await openPopup("prefab/UnlockAccelerateEffect"))!;
  effect.initData(1);
  expect([effect.lbl_accelerate_time.text, effect.lbl_cutdown_time.text]).toEqual([
    "2小时",
    "30分",
  ]);
  // The effect can't be closed while it still counts.
  expect(effect.btn_closed.node.active).toBe(false);
  await run(3);
  expect(effect.lbl_cutdown_time.text).toBe("2小时30分");
  // The old end has caught up with the new one, so the same gain isn't counted again.
  expect(Role.Instance.getOldBufferEndUTC()).toBe(now + 2.5 * 3600);
  tap(effect.btn_closed.node);
  await run(0.5);
  expect(effect.valid).toBe(false);
});
