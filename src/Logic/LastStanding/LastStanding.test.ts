/*
 * Drives the launcher, its reward track and the loading screen with played replies: receive
 * delivers one, sent names the request expected, and run lets time pass. The tests compare what
 * the scene tells the player with what is still unread among the requests. They share launch,
 * which open replaces, so a test has to call open before it touches the popup.
 */
import { beforeAll, expect, test } from "vitest";
import { runningScene } from "@/engine";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { PveLauncherNew_RewardItem } from "@/Logic/FightLaunch/PveLauncherNew_RewardItem";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { noteEvents } from "@/testing/events";
import { openLobby } from "@/testing/lobby";
import { run, tap, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import type { PvpLaunchDTS } from "./PvpLaunchDTS";

const { OpenFunctionName_DaTaoSha } = tab.OpenFunctionName;
const { RewardType_SeasonScore, RewardType_ItemType } = tab.RewardType;

let launch: PvpLaunchDTS;

beforeAll(prepareClient);

/**
 * The defaults keep the battle open at all hours and for every grade. The reward steps get IDs 1,
 * 2 and 3 for places 1, 10 and 36, and only the second pays season score. The launcher's first
 * look at the room is accounted for at the end, so that later checks of requests() start from an
 * empty list.
 */
async function open({ hours = [0, 24], grade = 0 } = {}): Promise<void> {
  const [StartHour, EndHour] = hours;
  const { OpenFunctionType_SeasonLevel: LimitType } = tab.OpenFunctionType;
  useRows({
    TaoshaOpenTimeTable: [{ ID: 1, StartHour, EndHour }],
    OpenFunctionLimitTable: [
      { FunctionName: OpenFunctionName_DaTaoSha, LimitType, OpenCondition: grade },
    ],
    TaoshaRankRewardTable: [1, 10, 36].map((EndRank, i) => ({
      ID: i + 1,
      EndRank,
      RewardTypeArr: [i === 1 ? RewardType_SeasonScore : RewardType_ItemType],
      RewardIDArr: [2],
      RewardCountArr: [5],
    })),
  });
  connect();
  await openLobby();
  launch = (await openPopup("prefab/PvpLauncherDST"))!;
  await run(0.5);
  sent(Ptl.GetDaTaoShaInfoReq);
}

/**
 * The reward track's GetDTSBoxRewardStatusReq matches neither pattern, so it can't disturb the
 * lists expected to be empty.
 */
const requests = () => unread().filter((name) => /DaTaoSha|StartMatch/.test(name));
const told = () => textOf(runningScene()!);

test("who can't join hears why, and nothing is asked", async () => {
  await open({ grade: 9 });
  tap("btnFightIn");
  await run(0.2);
  expect(told()).toContain("才可加入");
  // No hour of the day lies between 25 and 26, so the battle is closed whenever the test runs.
  await open({ hours: [25, 26] });
  tap("btnFightIn");
  await run(0.2);
  expect([told().includes("未到开启时间"), requests()]).toEqual([true, []]);
});

test("the battle begins when the room has a seat, and only for who wants one", async () => {
  await open();
  receive(Ptl.GetDaTaoShaInfoRsp, { curPeoplesCnt: 12 });
  expect(requests()).toEqual([]);
  expect(told()).toContain("12/36");
  tap("btnFightIn");
  sent(Ptl.GetDaTaoShaInfoReq);
  // The look at the room every ten seconds may be answered right before.
  for (const curPeoplesCnt of [34, 35]) receive(Ptl.GetDaTaoShaInfoRsp, { curPeoplesCnt });
  // The reply with 34 starts the match and clears the player's wish, so the one with 35 must not
  // start a second.
  expect(sent(Ptl.StartMatchFightReq).type).toBe(proto.FightType.MultiplePvp);
  expect(requests()).toEqual([]);
  await run(1);
});

test("a full room has no button", async () => {
  await open();
  tap("btnFightIn");
  receive(Ptl.GetDaTaoShaInfoRsp, { curPeoplesCnt: 36 });
  await run(0.2);
  expect(told()).toContain("房间人数已满");
  expect([launch.btnFightIn.node.active, launch.node_full.active]).toEqual([false, true]);
  sent(Ptl.GetDaTaoShaInfoReq);
  // Eleven seconds outlast the ten between two looks at the room, so a schedule still running
  // would leave a request here.
  await run(11);
  expect(requests()).toEqual([]);
});

test("the day's best place brings its reward and those of the places behind it, once", async () => {
  await open();
  const scores = noteEvents(LOCAL_MESSAGE.MailGetScore2RefreshBattleScore);
  const isRed = () => ReddotManager.getInstance().GetRedDotVisible(RedDotType.PvpDTS_Reward_Red);
  // Gives one entry per row from top to bottom: "can", "got", or false for a step not reached.
  const steps = () =>
    launch.node
      .getAllBelow(PveLauncherNew_RewardItem)
      .filter(({ node }) => node.valid)
      .map((row) => (row.canReceiveNode.active ? "can" : row.hasGot.active && "got"));
  receive(Ptl.GetDTSBoxRewardStatusRsp, { maxRank: 0, clearRewards: [] });
  await run(0.1);
  expect([steps(), isRed()]).toEqual([[false, false, false], false]);
  // The easiest step comes first, so the rows stand for places 36, 10 and 1. A best place of 10
  // reaches the first two; ID 3, the first row, is taken already, which leaves the second to claim
  // and the red dot lit.
  receive(Ptl.GetDTSBoxRewardStatusRsp, { maxRank: 10, clearRewards: [3] });
  await run(0.1);
  expect([steps(), isRed()]).toEqual([["got", "can", false], true]);

  // Row 1 is the middle one, for place 10, hence the ID 2 expected in the request.
  tap(launch.node.getAllBelow(PveLauncherNew_RewardItem)[1]!.item.ItemsIcon.node);
  const { id } = sent(Ptl.GetDTSBoxRewardReq);
  expect(id).toBe(2);
  const rewards = [new proto.RewardSimpleInfo({ rewardType: RewardType_SeasonScore })];
  receive(Ptl.GetDTSBoxRewardRsp, { id, rewards });
  await run(0.1);
  expect([steps(), isRed(), scores.length]).toEqual([["got", "got", false], false, 1]);
});

test("the loading screen counts down until robots come, and tells how many wait", async () => {
  await open();
  tap("btnFightIn");
  receive(Ptl.GetDaTaoShaInfoRsp, { curPeoplesCnt: 3 });
  await run(1);
  const { DaTaoShaAddRobotSec } = tab.Data.GetKeyValue_ConfigTable();
  // Puts the end of the wait 6 seconds ahead. One second later 5 are left, and the screen shows
  // one less because the second that has begun counts as gone: 4秒. The 7 seconds after that run
  // past the end.
  const createTimestamp = getServerUtcTime() - DaTaoShaAddRobotSec + 6;
  receive(Ptl.GetDaTaoShaInfoRsp, { curPeoplesCnt: 20, createTimestamp });
  await run(1);
  expect(told()).toContain("当前人数: 20/36");
  expect(told()).toContain("4秒");
  await run(7);
  expect(told()).not.toContain("秒");
  // Nobody is sent away when the time is up.
  expect(unread()).not.toContain("CancelMatchFightReq");
});
