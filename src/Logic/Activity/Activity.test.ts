/*
 * Tests the activity registry from the outside: server messages are fed in with receive, then the
 * registry's data, red dot counts and local events are read back. The table rows set up once at
 * the start supply the thresholds that the expected numbers rest on. Before each test the scene is
 * emptied, the connection made and a new account logged in. Small builders make the message parts,
 * so that a test spells out just the values it is about.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive } from "@/testing/client";
import { noteEvents } from "@/testing/events";
import { logIn } from "@/testing/player";
import { emptyScene, settle } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { ActivityController, ActivityID2OpenFunctionID } from "./ActivityController";
import { GrowFundRechargeID } from "./GrowFund/messages";

const {
  LimitActivityID_GrowFund: GrowFund,
  LimitActivityID_DiamondLottery: DiamondLottery,
  LimitActivityID_StarVip: StarVip,
  LimitActivityID_SevenDayValuePack: ValuePack,
  LimitActivityID_PhoneNumber: Phone,
  LimitActivityID_InvitePve: InvitePve,
  LimitActivityID_WorldBoss: WorldBoss,
  LimitActivityID_SeasonGift: SeasonGift,
  LimitActivityID_LegendGame: LegendGame,
  LimitActivityID_CoopFund: CoopFund,
  LimitActivityID_CumulativeRecharge: Recharge,
} = tab.LimitActivityID;
const { Activity_NewActivityOpen, Activity_ChangeActivityData } = LOCAL_MESSAGE;
const { NotGet, GetFree, GetAll } = proto.GFCellAwardState;
const { ACanReceive, AReceived } = proto.ActivityRewardStatus;

let accounts = 0;
/**
 * A function rather than a constant, because the instance is kept by account and a new one logs in
 * before each test.
 */
const registry = () => ActivityController.getInstance();

beforeAll(async () => {
  await prepareClient();
  // The registry drops activities whose feature is closed, so each feature it may ask about gets a
  // row here. The star levels at 10, 50 and 100 and the grow fund steps at 100, 200 and 900 are
  // used in the sums below.
  useRows({
    OpenFunctionLimitTable: Object.values(ActivityID2OpenFunctionID).map((FunctionName) => ({
      FunctionName,
      LimitType: tab.OpenFunctionType.OpenFunctionType_SeasonLevel,
    })),
    StarVipTable: [
      { ID: 1, Rmb: 10 },
      { ID: 2, Rmb: 50 },
      { ID: 3, Rmb: 100 },
    ],
    LimitActivityGrowFundTable: [
      { ID: 1, NeedRankScore: 100 },
      { ID: 2, NeedRankScore: 200 },
      { ID: 3, NeedRankScore: 900 },
    ],
    LimitActivityHighGrowFundTable: [{ ID: 1, NeedRankScore: 900 }],
  });
});

beforeEach(() => {
  emptyScene();
  connect();
  // Counting up gives the ids active1, active2 and so on, so no two tests share an account.
  accounts++;
  logIn({ id: `active${accounts}` });
});

const activity = (ID: tab.LimitActivityID, data: Partial<proto.ActivityInfo> = {}) =>
  new proto.ActivityInfo({ ID, ...data });

/** All that run, as the server lists them. */
function list(...openingActivities: proto.ActivityInfo[]): void {
  // Called without arguments it sends an empty list, which means that nothing runs any more.
  receive(Ptl.LimitActivityRsp, { openingActivities });
}

test("a full list replaces all, in the order of the window; changes come behind", () => {
  const events = noteEvents(Activity_NewActivityOpen, Activity_ChangeActivityData);
  // Sent out of order on purpose of the check: the gift, the fund and the recharge have fixed
  // places in front, while the boss has none and follows them.
  list(
    activity(Recharge),
    activity(WorldBoss),
    activity(SeasonGift),
    activity(Phone),
    activity(CoopFund),
  );
  const order = () => [...registry().getActivityData().keys()];
  // Only one host binds phone numbers.
  expect(order()).toEqual([SeasonGift, CoopFund, Recharge, WorldBoss]);

  // The fund is already listed, so this replaces its data, keeps its place and raises no event for
  // a new activity. The full list before it raised neither of the two noted events.
  receive(Ptl.ChangeActivityRsp, { changeInfo: activity(CoopFund, { endTimeUTC: 5 }) });
  expect(events).toEqual(["Activity_ChangeActivityData"]);
  // This one wasn't listed, so it goes to the end even though a full list might order it
  // otherwise, and the opening event comes before the change event.
  receive(Ptl.ChangeActivityRsp, { changeInfo: activity(StarVip) });
  expect(order()).toEqual([SeasonGift, CoopFund, Recharge, WorldBoss, StarVip]);
  expect(events.slice(1)).toEqual(["Activity_NewActivityOpen", "Activity_ChangeActivityData"]);
});

test("what has ended leaves no red dot behind", () => {
  const CumulativeRecharge = new proto.CumulativeRechargeData({ cumuStatus: new Map([[15, 1]]) });
  list(activity(Recharge, { CumulativeRecharge }));
  expect(registry().activityHasRed()).toBe(true);
  // Counts are kept in a map apart from the activities, so clearing the activities is not enough;
  // the counts of those gone must be deleted too.
  list();
  expect([registry().activityHasRed(), registry().hasRunningActivity()]).toEqual([false, false]);
});

/**
 * The states given belong to levels 1, 2, 3 in turn; a level without a state has had nothing
 * taken.
 */
const star = (rmb: number, senior: boolean, ...taken: proto.StarVipAwardStat[]) => ({
  starVipData: new proto.StarVipData({
    rmb,
    senior,
    rewardVips: taken.map((state, i) => new proto.StarVipAwardInfo({ lv: i + 1, state })),
  }),
});
const { NormalReward, SeniorReward } = proto.StarVipAwardStat;
/**
 * The position in the argument list becomes cnt, so the cells of one call have different counts
 * starting at 0.
 */
const steps = (...status: proto.ActivityRewardStatus[]) =>
  status.map((status, cnt) => new proto.ActivityRewardStatusCell({ cnt, status }));
const coop = (UnlockFund: boolean, Status: proto.CoopFundCell.RewardStatus) => ({
  CoopFund: new proto.CoopFundData({
    UnlockFund,
    Cells: [new proto.CoopFundCell({ ID: 1, Status })],
  }),
});
const { NotGetPay, AllGet } = proto.CoopFundCell.RewardStatus;

// For the star VIP, 60 paid reaches the levels at 10 and 50 but not the one at 100. With level 1
// taken, level 2 is left, giving 1; with both taken, 0. A senior who took just the normal reward
// of level 2 still has its senior part, giving 1 again. For the boss, one open step from each list
// makes 2, and the received one adds nothing.
test.each<[string, tab.LimitActivityID, Partial<proto.ActivityInfo>, number]>([
  ["a level of the star VIP", StarVip, star(60, false, NormalReward), 1],
  ["all that was paid for", StarVip, star(60, false, NormalReward, NormalReward), 0],
  ["what seniors get besides", StarVip, star(60, true, SeniorReward, NormalReward), 1],
  [
    "seniors who have it all",
    StarVip,
    star(100, true, SeniorReward, SeniorReward, SeniorReward),
    0,
  ],
  [
    "a draw without a price",
    DiamondLottery,
    { diamondLotteryData: new proto.DiamondLotteryData({ lotteryCount: 99 }) },
    0,
  ],
  [
    "steps of both kinds",
    WorldBoss,
    {
      activityWorldBoss: new proto.ActivityWorldBoss({
        challengeAwardStatus: steps(ACanReceive, AReceived),
        summonAwardStatus: steps(ACanReceive),
      }),
    },
    2,
  ],
  ["the paid part, paid", CoopFund, coop(true, NotGetPay), 1],
  ["the paid part, not paid", CoopFund, coop(false, NotGetPay), 0],
  ["nothing left", CoopFund, coop(true, AllGet), 0],
])("rewards that can be taken: %s", (_, id, data, count) => {
  list(activity(id, data));
  expect(registry().getActivityRedTipCount(id)).toBe(count);
});

/**
 * The score of 500 reaches the common steps at 100 and 200, but neither the common nor the high
 * step at 900. The returned fund shares its parts with the registry, so later messages show up in
 * it without fetching it again.
 */
function listGrowFund(): proto.GrowFundObj {
  const cell = (ID: number, GetAwardType: proto.GFCellAwardState) =>
    new proto.GFCell({ ID, GetAwardType });
  const HistoryRankScore = 500;
  const CommonData = new proto.GrowFundData({ Cell: [cell(1, GetFree)], HistoryRankScore });
  const HighData = new proto.GrowFundData({ Cell: [cell(1, NotGet)], HistoryRankScore });
  list(activity(GrowFund, { GrowFund: new proto.GrowFundObj({ CommonData, HighData }) }));
  return registry().getActivityDataByID(GrowFund).GrowFund!;
}

test("the grow fund's steps: those within reach count, bought ones twice", () => {
  const fund = listGrowFund();
  // The server sent a cell for step 1 alone; the other two table rows have been given cells by the
  // time the list is taken in.
  expect(fund.CommonData?.Cell.map(({ ID }) => ID)).toEqual([1, 2, 3]);
  // The free part of step 1 is taken and step 3 is out of reach, so step 2 alone counts.
  expect(registry().getActivityRedTipCount(GrowFund)).toBe(1);
  // Another offer of the same message.
  receive(Ptl.ActivityRechargeRsp, { RechargeId: 4002 });
  expect(registry().getActivityRedTipCount(GrowFund)).toBe(1);
  // Buying the fund opens paid rewards on steps already reached, and the count goes from 1 to 2.
  receive(Ptl.ActivityRechargeRsp, { RechargeId: GrowFundRechargeID });
  expect(registry().getActivityRedTipCount(GrowFund)).toBe(2);
});

test("a claim from the grow fund is booked on its own track, whichever shows", () => {
  const fund = listGrowFund();
  // The page shows the common track while the answer names the high one. Both have a cell with ID
  // 1, so booking by the shown track would change the wrong cell.
  registry().growFundType = proto.GFType.Common;
  const info = new proto.GFCell({ ID: 1, GetAwardType: GetAll });
  receive(Ptl.GrowFundGetAwardRsp, { info, type: proto.GFType.High });
  const stateOf = (track: proto.GrowFundData | null) => track?.Cell[0]?.GetAwardType;
  expect([stateOf(fund.CommonData), stateOf(fund.HighData)]).toEqual([GetFree, GetAll]);
});

// Each answer is checked through the registry, not through the objects built here. Where a message
// leaves out its result, it is handled as a success.
test("answers patch what they are about; refused ones leave it", async () => {
  const awardStatus = [new proto.ActivityInvitePveHomeCell({ cnt: 3, bget: 1 })];
  const datas = [new proto.SeasonGiftCell({ ID: 1 })];
  const task = new proto.ActivityTaskStatusCell({ id: 1 });
  const pack = { todayCanBuy: true, selectCardLeftCount: 2 };
  list(
    activity(InvitePve, { invitePveInfo: new proto.InvitePve({ awardStatus }) }),
    activity(SeasonGift, { SeasonGift: new proto.SeasonGiftData({ datas }) }),
    activity(LegendGame, { LegendGame: new proto.LegendGameData({ rewardStatus: [task] }) }),
    activity(ValuePack, { SevenDayValuePack: new proto.SevenDayValuePackInfo(pack) }),
    activity(CoopFund, coop(false, NotGetPay)),
  );
  const { Failed } = proto.CommonErrorCode;
  // Looked up anew at each call, so it reads the state after the latest message.
  const invited = () => registry().getActivityDataByID(InvitePve).invitePveInfo?.awardStatus[0];
  receive(Ptl.ReceiveActivityInvitePveTaskRsp, { result: Failed, playerCnt: 3 });
  expect(invited()?.bget).toBe(1);
  receive(Ptl.ReceiveActivityInvitePveTaskRsp, { playerCnt: 3 });
  expect([invited()?.bget, registry().getActivityRedTipCount(InvitePve)]).toEqual([2, 0]);

  receive(Ptl.NoticeSeasonGiftBuy, { result: Failed, ID: 1 });
  expect(registry().getSeasonGiftCellByID(1).isyPaid).toBe(false);
  receive(Ptl.NoticeSeasonGiftBuy, { ID: 1 });
  // No cell with ID 2 was listed. Asking for it yields a fresh, unpaid cell, so the result is
  // false and not an error.
  receive(Ptl.NoticeSeasonGiftBuy, { ID: 2 });
  expect([1, 2].map((id) => registry().getSeasonGiftCellByID(id).isyPaid)).toEqual([true, false]);

  const changeTasks = [new proto.ActivityTaskStatusCell({ id: 1, status: ACanReceive })];
  // The task is matched by its id; its new status makes it claimable, which brings the count to 1.
  receive(Ptl.LegendChangeRsp, { cardCnt: 4, changeTasks });
  expect(registry().getActivityRedTipCount(LegendGame)).toBe(1);

  // Picking a card uses up one choice, from 2 to 1, and records the card as today's.
  receive(Ptl.SevenDayValuePackSelectCardRsp, { selectCardID: 14010 });
  const { SevenDayValuePack } = registry().getActivityDataByID(ValuePack);
  expect(SevenDayValuePack).toMatchObject({ selectCardLeftCount: 1, todayReceivedCardID: 14010 });

  const isUnlocked = () => registry().getActivityDataByID(CoopFund).CoopFund?.UnlockFund;
  receive(Ptl.PushCoopFundChange, { UnlockFund: true });
  // A push that carries no UnlockFund must not lock a fund that has been unlocked.
  receive(Ptl.PushCoopFundChange);
  expect(isUnlocked()).toBe(true);
  await settle();
});

test("levels of the star VIP by what was paid", () => {
  // The result is the first level that costs more than was paid: 0 gives level 1, exactly 10
  // already gives level 2, and 60 gives level 3. From 100 on no level costs more, so the last one
  // stays.
  expect([0, 10, 60, 100, 999].map((paid) => registry().getStarLevel(paid))).toEqual([
    1, 2, 3, 3, 3,
  ]);
  // Level 1 has nothing left and moves to the end. Level 2, at 50, is covered by the 60 paid and
  // untaken, so the search stops at index 0 of the reordered list.
  list(activity(StarVip, star(60, false, SeniorReward)));
  const levels = registry().getStarVipDataArr();
  expect(levels.map(({ ID }) => ID)).toEqual([2, 3, 1]);
  expect(registry().findTopIdx(levels)).toBe(0);
});
