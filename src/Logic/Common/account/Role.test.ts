/*
 * Checks the logged-in player's `Role`: what a login fills in, keeps or drops, and how later
 * changes to score, time, decks, tutorial, skins and tasks are worked out and announced. `logIn`
 * hands back the very record that `Role` reads, so a test can change that record and ask `Role`
 * again. The tables are cut down to a few rows before each test, and many expected numbers rest on
 * those rows. Tests that look at requests call `connect` first.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { ManagerNewCardRedDot } from "@/Logic/Common/redDots/ManagerNewCardRedDot";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { ManagerShareType } from "@/Logic/Common/sharing/ManagerShareType";
import { LoginData } from "@/Logic/Login/LoginData";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { ChannelType, GuideType } from "@/Table/enums";
import { connect, prepareClient, sent, unread } from "@/testing/client";
import { noteEvents } from "@/testing/events";
import { logIn } from "@/testing/player";
import { clock } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { useBuild } from "@/Update/wechat_ver";
import { Role } from "./Role";

const { GuideType_Trunk, GuideType_Branch } = GuideType;

beforeAll(prepareClient);
// The scores 0, 100 and 300 begin the grades 1 to 3. `FinishGuide` takes a step's type from
// `GuideTable`, so a step without a row here is ignored.
beforeEach(() => {
  useRows({
    RankScoreRewardTable: [
      { Score: 0, FightNum: 1 },
      { Score: 100, FightNum: 2 },
      { Score: 300, FightNum: 3 },
    ],
    GuideTable: [
      { GuidID: 100, Type: GuideType_Trunk },
      { GuidID: 200, Type: GuideType_Trunk },
      { GuidID: 10003, Type: GuideType_Branch },
    ],
  });
});

test("a login fills in what the server leaves out, and replaces nothing it sends", () => {
  // `init` takes a `showCardID` of 0 and an empty `emotions` as left out, and gives the alliance
  // entry that it makes a `PostRank` of -1.
  const bare = logIn();
  expect(bare).toMatchObject({
    showCardID: 11010,
    emotions: [1, 2, 3, 4, 13, 14, 15, 16],
    allianceData: { allianceID: "", PostRank: -1 },
  });
  const full = logIn({
    showCardID: 11000,
    emotions: [9],
    allianceData: new proto.RoleAllianceData({ allianceID: "a", PostRank: 2 }),
    tiktokToken: "clue",
  });
  expect(full).toMatchObject({
    showCardID: 11000,
    emotions: [9],
    allianceData: { allianceID: "a", PostRank: 2 },
  });
  // The token ends up in `LoginData`, not in `Role`, so it is checked apart from the record.
  expect(LoginData.Instance.clue_token).toBe("clue");
});

test("a new login starts afresh", () => {
  logIn();
  Role.SendPayFlag = true;
  Role.Instance.AddCup = 12;
  // Without an offset the server's time equals the client's, so this stores 50. Carried into the
  // next login, it would show there instead of 0.
  Role.Instance.makeClientToServerTimeOffset(getServerUtcTime() + 50, true);
  logIn();
  expect([Role.SendPayFlag, Role.Instance.AddCup]).toEqual([false, 0]);
  expect(Role.Instance.getClientToServerTimeOffset()).toBe(0);
});

// A row's score counts as reached: 99 is still grade 1, 100 is grade 2. Below the first row the
// grade is 0, and past the last row it stays at 3.
test.each([
  [-5, 0],
  [99, 1],
  [100, 2],
  [300, 3],
  [5000, 3],
])("a score of %i is grade %i", (score, grade) => {
  logIn();
  expect(Role.Instance.getRoleRankLvByScore(score)).toBe(grade);
});

test("only a new grade and a new best score are told", () => {
  const events = noteEvents(
    LOCAL_MESSAGE.LocalMsg_RoleGradeChanged,
    LOCAL_MESSAGE.LocalMsg_HistoryMaxlvChange,
  );
  // A new `Role` begins at grade 0, so the step to grade 2 is told at login. The score of 100
  // doesn't beat the best of 310, so that message stays out.
  logIn({ rankData: { score: 100, historyMaxScore: 310 } });
  // `splice(0)` empties the list, so that the next look finds only what came since.
  expect(events.splice(0)).toEqual(["LocalMsg_RoleGradeChanged"]);
  expect([Role.Instance.getOldRankLevel(), Role.Instance.RoleHistoryMaxRankLv]).toEqual([2, 3]);

  Role.Instance.RoleCup = 200;
  expect(events.splice(0)).toEqual([]);
  // 320 passes both the row at 300 and the best score of 310, so both messages come, the grade
  // first.
  Role.Instance.RoleCup = 320;
  expect(events.splice(0)).toEqual(["LocalMsg_RoleGradeChanged", "LocalMsg_HistoryMaxlvChange"]);
  // The old grade stays at 2, since only `init` and `setOldRankLevel` write it.
  expect([Role.Instance.RoleGrade, Role.Instance.getOldRankLevel()]).toEqual([3, 2]);
  Role.Instance.RoleCup = 330;
  expect(events).toEqual(["LocalMsg_HistoryMaxlvChange"]);
});

test("of two measurements of the server's time the larger offset counts, unless it is forced", () => {
  logIn();
  const measure = (offset: number, force: boolean): number => {
    Role.Instance.makeClientToServerTimeOffset(Math.round(clock.wall() / 1000) + offset, force);
    return Role.Instance.getClientToServerTimeOffset();
  };
  // The four calls run from left to right on one `Role`. An offset of 0 counts as not measured, so
  // 5 is taken as it is; 3 is smaller and changes nothing, 8 replaces 5, and the forced 2 replaces
  // 8 although it is smaller.
  expect([measure(5, false), measure(3, false), measure(8, false), measure(2, true)]).toEqual([
    5, 5, 8, 2,
  ]);
});

test("the chosen deck; none and no lord when the choice is beyond the decks", () => {
  const { decks } = logIn({ deckIndex: 1, items: [{ id: "own", staticId: 11010, level: 9 }] });
  // Decks name their cards and their lord by the items' own ids, which are looked up in the
  // inventory for the `staticId`.
  decks[1] = new proto.DeckData({ deckItems: ["item-11004", "own"], lord: "item-20001" });
  expect(Role.Instance.getCurrentDeck().map(({ staticId }) => staticId)).toEqual([11004, 11010]);
  expect(Role.Instance.getCurrentLord()).toBe(20001);
  // No item has this id, so the lookup falls back to 0.
  decks[1].lord = "sold";
  expect(Role.Instance.getCurrentLord()).toBe(0);
  // There is no deck at index 5; both getters must bear that without throwing.
  Role.Instance.DeckIndex = 5;
  expect([Role.Instance.getCurrentDeck(), Role.Instance.getCurrentLord()]).toEqual([[], 0]);
});

test("a step of the tutorial is recorded and sent once; the main one never goes back", () => {
  connect();
  const role = logIn({ guideTrunk: 100, guideBranch: [] });
  // Only 200 and the first 10003 change anything: 100 is already reached, the second 10003 is
  // already in the list, and 404 has no row in `GuideTable`.
  for (const step of [100, 200, 10003, 10003, 404]) Role.Instance.FinishGuide(step);
  expect(role).toMatchObject({ guideTrunk: 200, guideBranch: [10003] });
  expect(sent(Ptl.GuideSetStepReq)).toMatchObject({ guideStepID: 200, isTrunk: true });
  expect(sent(Ptl.GuideSetStepReq)).toMatchObject({ guideStepID: 10003, isTrunk: false });
  // Nothing is left after the two requests above, so the three ignored steps sent none.
  expect(unread()).toEqual([]);
});

test("who has just finished the tutorial gets its first branch with the login", () => {
  connect();
  // `init` compares with the last step of the main tutorial for equality. At 400 that step lies
  // behind the player and nothing is added; at 301 the branch step is recorded and sent.
  expect(logIn({ guideTrunk: 400, guideBranch: [] }).guideBranch).toEqual([]);
  expect(logIn({ guideTrunk: 301, guideBranch: [] }).guideBranch).toEqual([10003]);
  expect(sent(Ptl.GuideSetStepReq).guideStepID).toBe(10003);
});

test("how many of the tutorial's fights are over", () => {
  const role = logIn();
  // Writing to the record is enough, because the count is worked out from `guideTrunk` at each
  // call. A fight counts from its own step on: 99 gives 0, 100 gives 1.
  const steps = [0, 99, 100, 200, 299, 301, 400].map((guideTrunk) => {
    role.guideTrunk = guideTrunk;
    return Role.Instance.GetGuideRewardStep();
  });
  expect(steps).toEqual([0, 0, 1, 2, 2, 3, 4]);
});

test("a skin is new until it is seen or worn", () => {
  logIn();
  // The two must agree: `Role` answers from the record and the stored mark, the red dots from what
  // `Role` told its listener.
  const isNew = () => [
    Role.Instance.isCardSkinRed(7),
    ManagerNewCardRedDot.getInstance().checkIsNewCardSkin([3, 7]),
  ];
  Role.Instance.updateCardSkin(7, 0);
  expect(isNew()).toEqual([true, true]);
  // Wearing the skin stores "y", and `updateCardSkin` never overwrites that mark.
  Role.Instance.updateCardSkin(7, 1);
  expect(isNew()).toEqual([false, false]);
  // Taken off, the skin has state 0 again, as when it was gained, but the stored "y" keeps it from
  // being new.
  Role.Instance.updateCardSkin(7, 0);
  Role.Instance.setCardSkinRed(7, "y");
  expect(isNew()).toEqual([false, false]);
  Role.Instance.updateCardSkin(7, 1);
  Role.Instance.updateCardSkin(7, 0);
  expect(isNew()).toEqual([false, false]);
});

test("another account takes over nothing of the last one's marks; a new login keeps them", () => {
  const isShown = (dot: RedDotType) => ReddotManager.getInstance().GetRedDotVisible(dot);
  const state = () => [
    isShown(RedDotType.HasNewCard),
    isShown(RedDotType.HasNewCardSkin),
    ManagerShareType.getInstance().getIsShared(2),
  ];
  // State 0 is a skin that is owned but not worn. Without a stored mark it counts as new at login.
  const ann = { id: "Ann", cardSkin: new Map([[7, 0]]) };
  logIn(ann);
  ManagerNewCardRedDot.getInstance().signCardState(11010, true);
  ManagerShareType.getInstance().saveShareState(2, true);
  // The same id leads `enterAccount` to keep the managers, so the card and share marks outlive the
  // new `Role`.
  logIn(ann);
  expect(state()).toEqual([true, true, true]);
  logIn({ id: "Ben" });
  expect(state()).toEqual([false, false, false]);
  logIn(ann);
  // The card and share marks went when the other account entered. The skin's dot returns because
  // `init` works it out again from the record and the device's storage.
  expect(state()).toEqual([false, true, false]);
});

test("counts what waits among the tasks", () => {
  useRows({ TaskBoxGroupTable: [{ BoxGroupId: 1, Score: 100 }] });
  logIn();
  expect(Role.Instance.bTaskReddot()).toBe(0);
  const { Open, Reward, HaveReward, UnOpen } = proto.TaskState;
  // One gift and one task in each state: the gifts count when `Open` or `Reward`, the tasks only
  // when `Reward`.
  const states = [Open, Reward, HaveReward, UnOpen];
  const taskData = new proto.Msg_TaskInfoRsp({
    boxGroupId: 1,
    goalBoxScore: 100,
    dailyGifts: states.map((state) => new proto.GiftInfo({ state })),
    dailyTasks: states.map((state) => new proto.TaskData({ state })),
  });
  Role.Instance.taskData = taskData;
  // The full box gives 1, as its score of 100 reaches the goal of 100; the gifts give 2 and the
  // tasks 1.
  expect(Role.Instance.bTaskReddot()).toBe(4);
  // No row has this group, so the box has no goal and doesn't count as full.
  taskData.boxGroupId = 2;
  expect(Role.Instance.bTaskReddot()).toBe(3);
});

test("a publisher's app hears of every login, and once that the player is new", () => {
  const call = vi.fn();
  globalThis.nativeBridge = { system: "android", call, pathOf: String };
  useBuild({ channel: ChannelType.ChannelType_TARN });
  LoginData.Instance.tarn_step = 2;
  logIn({ name: "小明" });
  logIn({ name: "小红" });
  // The method's name is the second argument of a bridge call, and its values start at the fourth.
  const told = (method: string) =>
    call.mock.calls.filter(([, name]) => name === method).map(([, , , ...values]) => values);
  expect(told("setRoleName")).toEqual([["小明"], ["小红"]]);
  expect(told("submitExtendData")).toEqual([["", "createrole"]]);
  // `beforeEach` resets only the tables, so the bridge and the build are put back by hand.
  globalThis.nativeBridge = undefined;
  useBuild();
});
