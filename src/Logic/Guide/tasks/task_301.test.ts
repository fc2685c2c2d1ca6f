/*
 * Checks that a player who opens the season's road without being told to is led on from there,
 * whether it happens before the lesson or during it. Both cases run the same two actions in
 * opposite order.
 */
import { beforeAll, expect, test } from "vitest";
import { GetPopLayer, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { connect, prepareClient, sent } from "@/testing/client";
import { openGuide } from "@/testing/guide";
import { openLobby } from "@/testing/lobby";
import { run, tap } from "@/testing/stage";

beforeAll(prepareClient);

const openRoad = () => openPopup("prefab/PointsReward", { showAction: false });
const beginLesson = () => Net.pushLoaclMessage(LOCAL_MESSAGE.CheckGuide);

test.each([
  ["before the lesson", [openRoad, beginLesson]],
  ["while it points elsewhere", [beginLesson, openRoad]],
])("who opens the season's road %s is led on from there", async (_when, steps) => {
  const rankData = new proto.RankData({ fightId: 1, score: 40, historyMaxScore: 40 });
  await openLobby({ guideTrunk: 300, guideBranch: [10003], rankData });
  connect();
  const guide = openGuide();
  // Each action gets a second to take effect, so the order of the two really counts.
  for (const step of steps) {
    await step();
    await run(1);
  }
  expect(GetPopLayer("prefab/PointsReward")).not.toBeNull();
  // Taps where the finger points, not a button by name, so a finger left on the lobby would fail
  // the test.
  tap(guide.finger.toWorld());
  expect(sent(Ptl.GetRankScoreRewardReq).rewardId).toBe(30);
});
