/*
 * Checks when features, season rewards and sales are open to a player. The tests put small tables
 * in place with useRows, log a player in with the rank data that matter, and then ask the
 * functions. Rows and player have to stand before the question, since both are read at the moment
 * of the call. The total recharge lives in a shared manager, so it goes back to 0 after each test.
 */
import { afterEach, beforeAll, expect, test, vi } from "vitest";
import { shenhaoMrg } from "@/Logic/shop/ShenHaoManager";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { logIn } from "@/testing/player";
import { useRows } from "@/testing/tables";
import {
  CheckFunctionIsOpenWithTip,
  checkFunctionIsOpen,
  checkRechargeInterfaceIsOpen,
  checkSeasonAward,
  getFunctionOpenStringByType,
} from ".";

const { OpenFunctionName: Feature, OpenFunctionType } = tab;
const { OpenFunctionType_SeasonLevel, OpenFunctionType_SeasonScore } = OpenFunctionType;

/** Grade 1 from 100 cups, grade 2 from 300. */
const ladder = {
  RankGradeTable: [{ Grade: 0 }, { Grade: 1 }, { Grade: 2 }],
  RankScoreRewardTable: [
    { Score: -1, FightNum: 0, RewardID1: 1, RewardCount1: 1 },
    { Score: 0, FightNum: 0 },
    { Score: 100, FightNum: 1, RewardID1: 1, RewardCount1: 10 },
    { Score: 300, FightNum: 2, RewardID3: [1], RewardCount3: [50] },
    { Score: 400, FightNum: 2, RewardID1: 1, RewardCount1: 10 },
    { Score: 500, FightNum: 2, RewardID1: 1, RewardCount1: 10 },
  ],
};

beforeAll(prepareClient);
afterEach(() => shenhaoMrg.setTotalRecharge(0));

// Both kinds of gate start from historyMaxScore, but a level gate turns it into a grade first. A
// best score of 299 is still grade 1, so a gate at grade 2 stays shut until 300. A score gate
// compares directly: 250 opens at exactly 250.
test.each([
  ["a grade that is reached", { type: OpenFunctionType_SeasonLevel, from: 2, best: 300 }, true],
  ["a score as high as a grade", { type: OpenFunctionType_SeasonLevel, from: 2, best: 299 }, false],
  ["a score that is reached", { type: OpenFunctionType_SeasonScore, from: 250, best: 250 }, true],
  ["a score out of reach", { type: OpenFunctionType_SeasonScore, from: 250, best: 249 }, false],
])("%s opens a feature or not", (_, { type, from, best }, opens) => {
  useRows({
    ...ladder,
    OpenFunctionLimitTable: [
      { FunctionName: Feature.OpenFunctionName_Farm, LimitType: type, OpenCondition: from },
    ],
  });
  // The score of the day doesn't matter, the best one ever does.
  logIn({ rankData: { score: 0, historyMaxScore: best } });
  expect(checkFunctionIsOpen(Feature.OpenFunctionName_Farm)).toBe(opens);
  expect(CheckFunctionIsOpenWithTip(Feature.OpenFunctionName_Farm).bArrive).toBe(opens);
});

test("who has spent enough comes in early, but is still told what is missing", () => {
  // Both features share this gate of 450 cups. Farm alone gets a price on top, so the two show
  // what spending changes.
  const gate = { LimitType: OpenFunctionType_SeasonScore, OpenCondition: 450 };
  useRows({
    ...ladder,
    OpenFunctionLimitTable: [
      { FunctionName: Feature.OpenFunctionName_Farm, ...gate, RechargeOpenCondition: 300 },
      { FunctionName: Feature.OpenFunctionName_PeakMatch, ...gate },
    ],
  });
  logIn();
  shenhaoMrg.setTotalRecharge(300);
  expect(checkFunctionIsOpen(Feature.OpenFunctionName_Farm)).toBe(true);
  // Without a price above 0 spending isn't looked at, so the same 300 opens nothing here.
  expect(checkFunctionIsOpen(Feature.OpenFunctionName_PeakMatch)).toBe(false);
  expect(CheckFunctionIsOpenWithTip(Feature.OpenFunctionName_Farm)).toEqual({
    bArrive: false,
    tip: "达到奖杯数450后开放",
  });
  // The wording differs from the tip above because it comes from the tips table, while that tip is
  // joined from pieces of the config table.
  expect(getFunctionOpenStringByType(Feature.OpenFunctionName_Farm)).toBe("奖杯数达到450后开放");
});

test("without a gate on the ladder a feature is closed, but nothing is missing", () => {
  // Role level has no entry among the conditions, and PeakMatch has no row at all. Both lead to a
  // null gate, which one function takes as closed and the other as reached.
  const LimitType = OpenFunctionType.OpenFunctionType_RoleLevel;
  useRows({
    OpenFunctionLimitTable: [{ FunctionName: Feature.OpenFunctionName_Farm, LimitType }],
  });
  for (const name of [Feature.OpenFunctionName_Farm, Feature.OpenFunctionName_PeakMatch]) {
    expect(checkFunctionIsOpen(name)).toBe(false);
    expect(CheckFunctionIsOpenWithTip(name)).toEqual({ bArrive: true, tip: "" });
  }
  expect(checkFunctionIsOpen()).toBe(true);
});

// Steps of a grade are looked up in gotSocreExtraRewardId, the others in gotSocreRewardId. At 299
// the grade's step of 300 is out of reach and 100 is taken, so nothing waits. The row with score
// -1 has a reward but never counts, or 99 would give true.
test.each([
  ["below the first reward", { maxScore: 99 }, false],
  ["a step's reward waits", { maxScore: 100 }, true],
  ["it was taken", { maxScore: 299, gotSocreRewardId: [100] }, false],
  ["a grade's reward waits", { maxScore: 300, gotSocreRewardId: [100] }, true],
  [
    "only the top's reward waits",
    { maxScore: 500, gotSocreRewardId: [100, 400], gotSocreExtraRewardId: [300] },
    true,
  ],
  [
    "all were taken",
    { maxScore: 500, gotSocreRewardId: [100, 400, 500], gotSocreExtraRewardId: [300] },
    false,
  ],
])("season rewards: %s", (_, rankData, waits) => {
  useRows(ladder);
  logIn({ rankData });
  expect(checkSeasonAward()).toBe(waits);
});

test("on Apple's devices the host decides whether anything is sold", () => {
  vi.spyOn(SdkManager.Instance, "IsShowPay").mockReturnValue(false);
  expect(checkRechargeInterfaceIsOpen()).toBe(true);
  // The refusal of IsShowPay was in force before as well; it begins to count once the host reports
  // ios.
  globalThis.wx = { getSystemInfoSync: () => ({ platform: "ios", screenHeight: 800 }) };
  expect(checkRechargeInterfaceIsOpen()).toBe(false);
  globalThis.wx = undefined;
});
