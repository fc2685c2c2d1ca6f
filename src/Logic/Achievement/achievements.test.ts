/*
 * Checks claiming, red dots, the player's own place and the partly filled bars. The first three
 * tests play against a server within the process, so requests get real answers after some running
 * time. The later ones hand the manager their answers directly, which lets them choose rank,
 * victories and claimed steps freely.
 */
import { beforeAll, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { logIn } from "@/testing/player";
import { ServerInside } from "@/testing/ServerInside";
import { emptyScene, run, tap, textOf } from "@/testing/stage";
import { fightsOf } from "../../../server/matches/result";
import type { AchievementProgressNode } from "./AchievementProgressNode";
import { AchievementRewardItem, BAR_LENGTH } from "./AchievementRewardItem";
import { achieventManager } from "./achieventManager";

beforeAll(prepareClient);

const isRed = () => ReddotManager.getInstance().GetRedDotVisible(RedDotType.Achievement_Red);

/** The cell of a threshold. */
const stepOf = ({ node }: AchievementProgressNode, target: number) =>
  node.getAllBelow(AchievementRewardItem).find((step) => step.target.text === String(target))!;

/**
 * The best score is set on both sides, since the client got its own copy of the role at login and
 * wouldn't learn of the later change.
 */
async function logInWith(won: number) {
  const server = new ServerInside();
  const player = await server.logIn("winner");
  fightsOf(player).fights.won = won;
  player.role.rankData.historyMaxScore = 150;
  Role.Instance.RoleData.rankData.historyMaxScore = 150;
  return { server, player };
}

test("a step is claimed once, however often it is tapped", async () => {
  await logInWith(12);
  achieventManager.req_Msg_GetAchievementInfoReq();
  await run(0.1);
  // The dot needs no pop-up, and the board is still empty: its hundred rows are there only after
  // the pop-up has opened.
  expect([isRed(), achieventManager.getBoard().ranklist]).toEqual([true, []]);

  const view = (await openPopup("prefab/AchievementViewNode"))!;
  await run(0.5);
  expect(achieventManager.getBoard().ranklist).toHaveLength(100);
  expect([textOf(view.progress.count.node), view.tog_farm.node.active]).toEqual([
    "胜利场数：12",
    false,
  ]);
  const before = Role.Instance.Diamond;
  const step = stepOf(view.progress, 10).node;
  // Both taps come before any answer, while the step still looks claimable. The 10 diamonds must
  // arrive only once.
  tap(step);
  tap(step);
  await run(0.5);
  expect(Role.Instance.Diamond).toBe(before + 10);
  // With 12 victories, the step at 10 was the only one to claim, so no dot may remain.
  expect(view.dots.map(({ active }) => active)).toEqual([false, false, false, false]);
  expect([isRed(), stepOf(view.progress, 10).item.AleadyGet.active]).toEqual([false, true]);

  view.hide();
  expect(achieventManager.qv_inView).toBe(false);
});

test("a battle map that a step brings is told of on the deck page at once", async () => {
  const { player } = await logInWith(0);
  // Raised on the server only, which is where the claim is decided.
  player.role.level = 15;
  const { AchievementTable } = tab.Data;
  const isMap = ({ AchievementAwardType }: tab.AchievementTable) =>
    AchievementAwardType === tab.RewardType.RewardType_BattleMap;
  achieventManager.req_Msg_GetAchievementAwardReq(AchievementTable.find(isMap)!.ID);
  await run(0.5);
  expect(ReddotManager.getInstance().GetRedDotVisible(RedDotType.HasNewMap)).toBe(true);
});

test("a claim whose answer is lost shows as claimed once the line is back", async () => {
  const { server } = await logInWith(10);
  await openPopup("prefab/AchievementViewNode");
  await run(0.5);
  // The answer is held up long enough for the line to be cut first. The claim has reached the
  // server by then, so the client can learn of it only after reconnecting.
  server.holdUp(1);
  achieventManager.req_Msg_GetAchievementAwardReq(1);
  await run(0.1);
  server.cut();
  await run(4);
  tap("btnReconnect");
  await run(2);
  expect(achieventManager.getAchievementInfo()?.haveAwardAchievements).toEqual([1]);
  expect(isRed()).toBe(false);
});

// A rank of 0 with no list leaves the player without a place, while 1500 lies far below the rows
// of a board and must still be shown as a number.
test.each([
  [0, "未上榜"],
  [1500, "1500"],
])("the player's own place, %d, is told as %s", async (roleRank, text) => {
  logIn();
  emptyScene();
  const view = (await openPopup("prefab/AchievementViewNode"))!;
  const fightAchievement = new proto.AchievementFightInfo({ winCount: 1, roleRank });
  achieventManager.onInfo(
    new proto.Msg_GetAchievementInfoRsp({ isWithRankInfo: true, fightAchievement }),
  );
  await run(0.1);
  expect(textOf(view.self.node).split("\n")).toContain(text);
});

// The bars are those of the first visible step and the one after it. With 4 victories and a first
// target of 10, the first is 0.5 * 4 / 10 = 0.2. At 30, the second is 0.5, as the count stands
// exactly on its target.
test.each([
  { won: 4, claimed: 0, first: 0, bars: [0.2, 0] },
  { won: 18, claimed: 1, first: 1, bars: [0.3, 0] },
  { won: 30, claimed: 1, first: 1, bars: [1, 0.5] },
  { won: 9999, claimed: 99, first: 0, bars: [1, 1] },
])("$won victories, with $claimed steps claimed, begin at step $first", async (state) => {
  logIn();
  emptyScene();
  const view = (await openPopup("prefab/AchievementViewNode"))!;
  achieventManager.req_Msg_GetAchievementInfoReq();
  achieventManager.onInfo(
    new proto.Msg_GetAchievementInfoRsp({
      isWithRankInfo: true,
      haveAwardAchievements: Array.from({ length: state.claimed }, (_, i) => i + 1),
      fightAchievement: new proto.AchievementFightInfo({ winCount: state.won }),
    }),
  );
  await run(0.5);
  const { steps } = view.progress;
  // Scrolling moves the content to the left, so the offset is negative: one step on is -104.
  expect(steps.getScrollOffset().x).toBeCloseTo(-state.first * BAR_LENGTH);
  const cells = state.bars.map((_, i) => steps.findCellOfIdx(state.first + i));
  const bars = cells.map((cell) => (cell as AchievementRewardItem).bar.progress);
  expect(bars).toEqual(state.bars.map((progress) => expect.closeTo(progress)));
});
