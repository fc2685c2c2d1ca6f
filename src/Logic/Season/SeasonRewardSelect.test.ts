/*
 * Opens the choice from a real reward item, as a player would, and follows it through to success,
 * refusal or the end of the season. The set-up before each test ends with the pop-up on screen and
 * nothing chosen. From there the tests tap a card, check the request, and answer for the server.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { GetNewCard } from "@/Logic/Common/items/GetNewCard";
import { GetPopLayer } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap, textOf } from "@/testing/stage";
import { seasonRewardItem } from "./SeasonRewardItem.part";
import { SeasonRewardSelect } from "./SeasonRewardSelect";

const { RewardType_ItemType } = tab.RewardType;
const { Succeed, Failed } = proto.Msg_GetRankScoreRewardRsp.ErrorCode;

const CHOICE = "prefab/SeasonRewardSelect";
/** A step of the season ladder that gives cards of one of two heroes. */
const STEP = 100;
const [OWNED, NEW] = [11010, 11000] as const;

beforeAll(prepareClient);
beforeEach(async () => {
  const scene = emptyScene();
  connect();
  // Reaching the step exactly is enough to take it; below that the tap would only show tips.
  logIn({ rankData: { maxScore: STEP } });
  // A static set outlives a single test, so it is emptied for the heroes to be new again.
  GetNewCard.hasCardIds.clear();
  const step = seasonRewardItem(scene, { x: 300, y: 600 });
  // Filled by hand, so the test needs no table row with such a pair.
  step.initData(OWNED, RewardType_ItemType, 10, NEW, RewardType_ItemType, 5);
  step.setRewardScore(STEP);
  // This only opens the choice. Both halves share one tap handler, so the right one picks nothing
  // yet.
  tap(step.node_item_right.spr_item_icon.node);
  await run(1);
});

/**
 * False while the button is hidden, undefined once the pop-up is gone.
 */
const canClose = () => GetPopLayer(CHOICE)?.get(SeasonRewardSelect)?.btn_close.node.activeInTree;

test("the choice is made before the pop-up can be closed, and counts once", async () => {
  tap("mask");
  await run(0.5);
  expect([canClose(), unread()]).toEqual([false, []]);

  tap("node_select/left/card");
  expect(sent(Ptl.GetRankScoreRewardReq)).toMatchObject({ rewardId: STEP, itemIdx: 0 });
  // Longer than the 0.9 seconds in which the chosen card travels.
  await run(1);
  expect([canClose(), unread()]).toEqual([true, []]);
  // Nothing has been granted yet, so the bar stands at 0 of 3; after the answer it reaches 10.
  expect(textOf("node_result")).toBe("普通\n1级\n露娜\n0\n/3\n可以升级了！");

  const awards = [new proto.RewardSimpleInfo({ rewardId: OWNED, rewardCount: 10 })];
  receive(Ptl.GetRankScoreRewardRsp, {
    result: Succeed,
    awards: [new proto.VecRewardSimpleInfo({ awards })],
  });
  await run(2);
  expect(textOf("result_bar")).toBe("10\n/3");
  tap("btn_close");
  await run(0.3);
  expect(GetPopLayer(CHOICE)).toBeNull();
});

test("a new hero is presented, and what the server refuses doesn't stay on the screen", async () => {
  tap("node_select/right/card");
  expect(sent(Ptl.GetRankScoreRewardReq).itemIdx).toBe(1);
  await run(0.3);
  const name = tab.Data.CardTableByID.getValue(NEW)!.Name;
  // The hero is presented before the server has answered, which is why a refusal must clear the
  // choice away again.
  expect(GetPopLayer("prefab/GetNewCard")?.get(GetNewCard)?.heroname.text).toBe(name);

  receive(Ptl.GetRankScoreRewardRsp, { result: Failed });
  await run(0.3);
  expect(GetPopLayer(CHOICE)).toBeNull();
});

test("the choice goes with the season that it belongs to", async () => {
  // `fightId` names the season that ended, while the new record already belongs to the next one.
  receive(Ptl.OpenRankRewardRsp, { fightId: 1, rankData: new proto.RankData({ fightId: 2 }) });
  await run(0.5);
  expect(GetPopLayer(CHOICE)).toBeNull();
});
