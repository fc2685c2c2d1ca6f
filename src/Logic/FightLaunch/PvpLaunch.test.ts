/*
 * Drives the ranked launch pop-up over a scripted connection: the tests tap nodes by name, look at
 * the requests that went out and hand in the answers themselves. Before each test the lobby opens
 * with a streak of 3 and a table of four reward steps, and `launch` is set to the fresh pop-up.
 * Nothing the server would confirm happens until a test calls `receive`, so the state between a
 * tap and its answer can be checked too.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { runningScene, ScrollView } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { openLobby } from "@/testing/lobby";
import { run, tap, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { PveLauncherNew_RewardItem } from "./PveLauncherNew_RewardItem";
import type { PvpLaunch } from "./PvpLaunch";

const { RewardType_ItemType } = tab.RewardType;

let launch: PvpLaunch;

beforeAll(prepareClient);
beforeEach(async () => {
  // The four steps share this reward and differ in `WinCount`, which is also the id that a claim
  // sends.
  const step = { RewardType: RewardType_ItemType, RewardID: 1, RewardCount: 10 };
  useRows({
    PvpContinuousWinBoxRewardTable: [1, 2, 3, 5].map((WinCount) => ({ WinCount, ...step })),
  });
  connect();
  await openLobby({ rankData: { continuousWin: 3 } });
  const popup = await openPopup("prefab/PvpLauncher");
  launch = popup!;
  await run(0.3);
});

test("another deck shows at once, and is the current one when the server agrees", async () => {
  // Deck 0 is the current one already, so choosing it again sends no request.
  tap("team01");
  expect(unread()).not.toContain("ChangeTeamIndexReq");
  tap("team03");
  expect(textOf(launch.node)).toContain("出战卡组3");
  // Tabs are named from 1 and decks counted from 0: "team03" asks for index 2.
  expect(sent(Ptl.ChangeTeamIndexReq).deckIndex).toBe(2);
  // The label runs ahead of the role, which keeps the old deck until the answer comes.
  expect(Role.Instance.DeckIndex).toBe(0);
  receive(Ptl.ChangeTeamIndexRsp);
  expect(Role.Instance.DeckIndex).toBe(2);
});

/** What each step of the track offers. */
const steps = () =>
  launch.node
    .getAllBelow(PveLauncherNew_RewardItem)
    .filter(({ node }) => node.valid)
    .map(({ canReceiveNode, hasGot }) => (canReceiveNode.active ? "can" : hasGot.active && "got"));

test("a reached reward can be claimed once, and the red dot goes with the last one", async () => {
  const isRed = () => ReddotManager.getInstance().GetRedDotVisible(RedDotType.Pvp_Reward_Red);
  // A streak of 3 reaches steps 1, 2 and 3. Step 1 is taken, so 2 and 3 are open. Step 5 is out of
  // reach but listed as taken, and that counts first.
  receive(Ptl.GetContinuousWinBoxRewardStatusRsp, { maxContinueWin: 3, clearRewards: [1, 5] });
  await run(0.1);
  expect([steps(), isRed()]).toEqual([["got", "can", "can", "got"], true]);

  const claim = async (id: number, result: proto.Msg_GetContinuousWinBoxRewardRsp.ErrorCode) => {
    // Looked up anew for each claim, because an answer makes the track destroy its rows and build
    // others.
    const row = launch.node.getAllBelow(PveLauncherNew_RewardItem)[[1, 2, 3, 5].indexOf(id)];
    tap(row!.item.ItemsIcon.node);
    expect(sent(Ptl.GetContinuousWinBoxRewardReq).id).toBe(id);
    receive(Ptl.GetContinuousWinBoxRewardRsp, { id, result });
    await run(0.1);
  };
  const { Succeed, Failed } = proto.Msg_GetContinuousWinBoxRewardRsp.ErrorCode;
  // A failed answer redraws the track too, but marks nothing, so step 2 can still be claimed.
  await claim(2, Failed);
  expect([steps(), isRed()]).toEqual([["got", "can", "can", "got"], true]);
  await claim(2, Succeed);
  expect([steps(), isRed()]).toEqual([["got", "got", "can", "got"], true]);
  await claim(3, Succeed);
  // With step 3 taken no step is open, and the red dot goes out.
  expect([steps(), isRed()]).toEqual([["got", "got", "got", "got"], false]);
});

test("the track begins with the first reward to be taken", async () => {
  const row = { RewardType: RewardType_ItemType, RewardID: 1 };
  useRows({
    PvpContinuousWinBoxRewardTable: Array.from({ length: 20 }, (_, i) => ({ ...row, WinCount: i })),
  });
  // Steps 0 to 9 are reached and 0 to 2 taken, so the first open one is at index 3.
  receive(Ptl.GetContinuousWinBoxRewardStatusRsp, { maxContinueWin: 9, clearRewards: [0, 1, 2] });
  await run(0.1);
  const rows = launch.node.getAllBelow(PveLauncherNew_RewardItem).map(({ node }) => node);
  const window = launch.node.getBelow(ScrollView)!.node.worldBox();
  // Compares left edges, with 1 unit of tolerance. Rows beyond the right edge pass as well, which
  // does no harm, as the first match is what counts.
  const isSeen = rows.map((node) => node.worldBox().x >= window.x - 1);
  expect(isSeen.indexOf(true)).toBe(3);
});

test("the button looks for an opponent, with the deck that was chosen last", async () => {
  // No answer to this change is handed in, so the fight has to take the deck from the player's
  // choice, not from the role.
  tap("team03");
  tap("btnMatch");
  expect(sent(Ptl.StartMatchFightReq).type).toBe(proto.FightType.PvP);
  await run(1);
  expect(textOf(runningScene()!)).toContain("出战卡组3");
});
