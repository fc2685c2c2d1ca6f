/*
 * Tests the launch page and the sweep page against a simulated connection: receive plays an answer
 * of the server, sent and unread look at what the client has asked. The tests go through real taps
 * and read the tips and nodes that result. Tables are replaced by small ones with useRows where a
 * case depends on them.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { PveLauncherNew_RewardItem } from "@/Logic/FightLaunch/PveLauncherNew_RewardItem";
import { BattleLayer } from "@/Logic/Main/BattleLayer";
import { GetPopLayer, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { connect, disconnect, prepareClient, receive, sent, unread } from "@/testing/client";
import { openLobby } from "@/testing/lobby";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";

const { Succeed, Failed } = proto.CommonErrorCode;
const { RewardType_ItemType } = tab.RewardType;

beforeAll(prepareClient);
beforeEach(connect);

/**
 * Tips pile up as lines in one node, so the last line is the newest.
 */
const tip = async () => {
  await run(0.1);
  return textOf("BlackTips").split("\n").at(-1);
};

/**
 * The short run lets the page start and register its listeners before a test plays answers to it.
 */
const launch = async () => {
  const popup = await openPopup("prefab/PveLauncherNew");
  await run(0.3);
  return popup!;
};

// --- Rewards of the season ---

test("a wave's reward can be claimed once it was held, also before the next answer", async () => {
  // Three steps, for 10, 20 and 30 waves, each with the same reward.
  const step = { RewardType: RewardType_ItemType, RewardID: 1, RewardCount: 10 };
  useRows({ PveClearRewardTable: [10, 20, 30].map((Wave) => ({ Wave, ...step })) });
  await openLobby();
  const { node } = await launch();
  const isRed = () => ReddotManager.getInstance().GetRedDotVisible(RedDotType.Pve_Reward_Red);
  // A redraw may leave rows behind that are already destroyed; those are filtered out.
  const rows = () => node.getAllBelow(PveLauncherNew_RewardItem).filter((row) => row.node.valid);
  // A row reads "can" when its reward waits to be claimed, else true or false for whether it has
  // been taken.
  const offers = () =>
    rows().map(({ canReceiveNode, hasGot }) => (canReceiveNode.active ? "can" : hasGot.active));
  // Waves 10 and 20 are within the 20 held and unclaimed, so both can be taken. Step 30 shows as
  // taken although it lies beyond 20: a claim counts more than the wave.
  receive(Ptl.GetPveStatusRsp, { maxWave: 20, clearRewards: [30] });
  await run(0.1);
  expect([offers(), isRed()]).toEqual([["can", "can", true], true]);

  tap(rows()[1]!.item.ItemsIcon.node);
  expect(sent(Ptl.GetPveClearRewardReq).waveNum).toBe(20);
  // A refusal has to leave the offers as they were, so that the player can try again.
  receive(Ptl.GetPveClearRewardRsp, { result: Failed });
  expect(await tip()).toBe("操作失败，请稍后再试");
  expect(offers()).toEqual(["can", "can", true]);
  // The answer brings the whole list of claimed waves, not just the new one, and with nothing left
  // to claim the red dot goes out.
  receive(Ptl.GetPveClearRewardRsp, { result: Succeed, clearRewards: [10, 20, 30] });
  await run(0.1);
  expect([offers(), isRed()]).toEqual([[true, true, true], false]);
});

// --- The quick match ---

test("a match needs an attempt and an allowed deck", async () => {
  await openLobby();
  await launch();
  // Five fights use up the day and four leave one, so these two values test both sides of the
  // limit.
  BattleLayer.pveCount = 5;
  tap("btnMatch");
  expect(await tip()).toBe("今日合作次数已用完");
  BattleLayer.pveCount = 4;
  // The player's own lord is put on the list of banned cards, which makes the current deck a
  // forbidden one.
  useRows({ PveBannedCardTable: [{ CardID: Role.Instance.getCurrentLord() }] });
  tap("btnMatch");
  expect(await tip()).toBe("当前卡组含有合作模式禁用的卡牌");
  expect(unread()).not.toContain("StartMatchFightReq");
  useRows();
  tap("btnMatch");
  expect(sent(Ptl.StartMatchFightReq).type).toBe(proto.FightType.PvE);
  await run(1);
});

// --- The sweep ---

const SWEEP = "prefab/PveLauncherSweep";

async function openSweep(wave: number, tickets: number): Promise<void> {
  // Clears away pages of earlier cases, so that a tap by name finds the button of this one.
  emptyScene();
  logIn({ items: [{ staticId: 8, count: tickets }] });
  Role.Instance.DailyWaveMax = wave;
  await openPopup(SWEEP);
  await run(0.3);
}

// The first case is one wave short of 30 with a ticket in hand; the second just reaches 30 and so
// gets as far as the check for tickets.
test.each([
  { wave: 29, tickets: 1, refusal: "合作模式30波才能扫荡" },
  { wave: 30, tickets: 0, refusal: "扫荡劵不足，无法扫荡" },
])("no sweep after $wave waves with $tickets tickets", async ({ wave, tickets, refusal }) => {
  await openSweep(wave, tickets);
  tap("btnSweep");
  expect(await tip()).toBe(refusal);
  expect(unread()).not.toContain("PveSweepReq");
});

test("a hasty second press costs no second ticket, and a lost connection frees the button", async () => {
  await openSweep(30, 2);
  expect(textOf(GetPopLayer(SWEEP)!)).toContain("2/1");
  tap("btnSweep");
  tap("btnSweep");
  // The second press falls while the first request is still unanswered, and must be dropped.
  expect(unread().filter((name) => name === "PveSweepReq")).toHaveLength(1);
  sent(Ptl.PveSweepReq);
  // The answer to the first request can't come any more; the press after the reconnection must
  // send a new one instead of waiting for it.
  disconnect();
  connect();
  tap("btnSweep");
  sent(Ptl.PveSweepReq);

  // Success without a reward counts as a refusal, and the page stays open for the next press.
  receive(Ptl.PveSweepRsp, { result: Succeed });
  expect(await tip()).toBe("今日次数已用完，无法进行扫荡。");
  tap("btnSweep");
  const gold = { rewardType: RewardType_ItemType, rewardId: 1, rewardCount: 100 };
  receive(Ptl.PveSweepRsp, { result: Succeed, reward: [new proto.RewardSimpleInfo(gold)] });
  await run(0.3);
  // With a reward the sweep page has gone and the result page has taken its place.
  expect([GetPopLayer(SWEEP), GetPopLayer("prefab/PullCardResult")]).toEqual([
    null,
    expect.anything(),
  ]);
  // All that a fight for two changes.
  sent(Ptl.GetPveStatusReq);
  sent(Ptl.BossBoxInfoReq);
  sent(Ptl.GetRaidPveBossInfoReq);
});
