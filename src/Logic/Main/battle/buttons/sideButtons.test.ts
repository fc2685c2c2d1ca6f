/*
 * Opens a lobby with a simulated client, feeds it server answers and local messages, and checks
 * which side buttons show, which have a red dot and which popups open. Most tests follow one path:
 * open the lobby so that the buttons load and listen, deliver a message with receive or Net, let
 * the clock run where something takes time, then read the result through stateOf. That helper also
 * compares the dot on the button with the column's own record, so the two can't drift apart
 * unnoticed. Time is moved by run for seconds and by startOfWallClock for whole days.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { Component, prefab } from "@/engine";
import { RainbowButton } from "@/Logic/RainbowTask/RainbowButton";
import { GetPopLayer, getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { type MessageId, type MessageOf, Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { ChannelType } from "@/Table/enums";
import { addPrefab, connect, prepareClient, receive, unread } from "@/testing/client";
import { runInside } from "@/testing/hosts";
import { openLobby } from "@/testing/lobby";
import { clock, find, run, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { BattleLayer } from "../../BattleLayer";
import { ButtonName_Left, ButtonName_Right, QV_ButtonRedMap } from "../ButtonGroups";
import { SideButton } from "./SideButton";

const DAY = 24 * 3600;
const LIVE_ROOMS = "prefab/BattleLiveLayer";
const ACTIVITIES = "prefab/ActivityLayer";
const ONE_YUAN = "prefab/OneYuanToBuy";

/**
 * An empty screen is enough for these popups, since the tests only ask whether GetPopLayer finds
 * one.
 */
class Screen extends Component {}

beforeAll(async () => {
  await prepareClient();
  for (const path of [LIVE_ROOMS, ACTIVITIES])
    addPrefab(
      path,
      prefab(Screen, {}, () => ({})),
    );
});
beforeEach(connect);

/** With so many cups even what isn't built yet is open. */
const openAll = (id = "player") =>
  openLobby({ id, rankData: { score: 100, historyMaxScore: 99999 } });

type Key = ButtonName_Left | ButtonName_Right;

const isShown = (key: Key): boolean => find("BattleLayer").find(`btn${key}`, true) !== null;
const button = (key: Key): SideButton => find(`btn${key}`).get(SideButton)!;

/** "hidden", "shown", or "red" with a dot, of which the column knows, too. */
function stateOf(key: Key): string {
  // A hidden button must not leave its column marked red. "red, but hidden" is a state that no
  // test expects, so a mark left behind fails the comparison.
  if (!isShown(key)) return QV_ButtonRedMap.get(key) ? "red, but hidden" : "hidden";
  // A button that never had a dot may have no entry in the map, which counts as not red.
  expect(QV_ButtonRedMap.get(key) ?? false).toBe(button(key).dot.node.active);
  return button(key).dot.node.active ? "red" : "shown";
}

test("at 320 cups the first features have their buttons, and nothing that isn't built", async () => {
  await openLobby({ rankData: { score: 320, historyMaxScore: 320 } });
  await run(1);
  const keys = [...Object.values(ButtonName_Left), ...Object.values(ButtonName_Right)];
  // The filter keeps the order of the enums, left before right, so this list fixes the order as
  // well as the choice of buttons.
  expect(keys.filter(isShown)).toEqual([
    "recharge",
    "task",
    "SeasonSign",
    "Rainbow",
    "Achievement",
    "SevenAdvert",
    "HeroIllustrate",
    "mail",
    "BattleLive",
    "RankingList",
    "BoxSpeedUp",
  ]);
});

// --- What the server has to tell of first ---

function answer<Id extends MessageId>(key: Key, id: Id, fields: () => Partial<MessageOf<Id>>) {
  // The fields come from a function because the table of cases is built while the module loads.
  // Times such as now() + 9 have to be counted from the moment when the message is delivered.
  return { key, tell: () => receive(id, fields()) };
}

const now = getServerUtcTime;
const { OneYuanToBuy, Question, heroload, SpringFestival, LimitBagGift, SevenAdvert } =
  ButtonName_Left;
const day = (bReceived: boolean) => new proto.SevenDayAdvertData({ bReceived });

// The edges matter here. A questionnaire that starts at now() + 1 is hidden, while one that starts
// at now() already shows. For the adverts curDay is an index from 0: with day 1 the second record
// counts, so [false, true] gives no dot and [true, false] gives one. This needs a goal of at most
// 5 in the config table.
test.each([
  { ...answer(OneYuanToBuy, Ptl.GetOneYuanToBuyInfoRsp, () => ({})), becomes: "hidden" },
  {
    ...answer(OneYuanToBuy, Ptl.GetOneYuanToBuyInfoRsp, () => ({ overTimes: now() + 9 })),
    becomes: "shown",
  },
  {
    ...answer(OneYuanToBuy, Ptl.GetOneYuanToBuyInfoRsp, () => ({
      buy: true,
      overTimes: now() + 9,
    })),
    becomes: "hidden",
  },
  {
    ...answer(Question, Ptl.GetQuestionRsp, () => ({ startUTC: now() + 1, overUTC: now() + 9 })),
    becomes: "hidden",
  },
  {
    ...answer(Question, Ptl.GetQuestionRsp, () => ({ startUTC: now(), overUTC: now() + 9 })),
    becomes: "red",
  },
  { ...answer(heroload, Ptl.HeroLoadTaskListRsp, () => ({ endUTC: -1 })), becomes: "shown" },
  { ...answer(heroload, Ptl.HeroLoadTaskListRsp, () => ({})), becomes: "hidden" },
  {
    ...answer(SpringFestival, Ptl.SearchSpringFestivalInfoRsp, () => ({
      startTime: now() - 9,
      overTime: now() + 9,
      curLoginDay: 1,
      rewardInfoList: [new proto.SpringFestivalInfoData()],
    })),
    becomes: "red",
  },
  {
    ...answer(SevenAdvert, Ptl.SevenDayAdvertDataRsp, () => ({
      curProgress: 5,
      curDay: 1,
      actDataList: [day(false), day(true)],
    })),
    becomes: "shown",
  },
  {
    ...answer(SevenAdvert, Ptl.SevenDayAdvertDataRsp, () => ({
      curProgress: 5,
      curDay: 1,
      actDataList: [day(true), day(false)],
    })),
    becomes: "red",
  },
])("$key becomes $becomes", async ({ key, tell, becomes }) => {
  // The lobby comes first, because a button hears only what arrives after its onLoad. The state is
  // read with no run in between, so the listeners have to act at once.
  await openAll();
  tell();
  expect(stateOf(key)).toBe(becomes);
});

test("the one-yuan offer opens by itself a single time, unless it is bought", async () => {
  await openAll("never had it");
  // The same message that the season's calendar sends on when it doesn't open by itself; the offer
  // is told of only after it.
  Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_After_SeasonSign);
  const overTimes = now() + DAY;
  const tell = async (buy: boolean) => {
    receive(Ptl.GetOneYuanToBuyInfoRsp, { buy, overTimes });
    await run(1);
    const popup = GetPopLayer(ONE_YUAN);
    const text = popup && textOf(popup);
    // Closed each time, so that a popup found by the next call is a new one.
    popup?.destroy();
    return text;
  };
  // The bought offer must neither open nor use up the single time: the second answer still opens
  // the popup, and the third, with the same end, doesn't.
  expect(await tell(true)).toBeNull();
  expect(await tell(false)).toContain("1元");
  expect(await tell(false)).toBeNull();
});

test("once all of the newcomers' packs are bought and claimed, their button goes", async () => {
  await openAll("equipped");
  expect(isShown(ButtonName_Left.recharge)).toBe(true);
  const claimed = new proto.FirstRechargeLoginRewardCell({ canReceive: true, received: true });
  receive(Ptl.GetFirstRechargeLoginRewardInfoRsp, { isBuy: true, rewardsInfo: [claimed] });
  receive(Ptl.FirstRechargeBuyCardInfoRsp, { bBuyed: true });
  // Two of the three conditions are met by now, yet the button has to stay until the stage packs
  // end as well.
  expect(isShown(ButtonName_Left.recharge)).toBe(true);
  receive(Ptl.RookieBoxStagePackInfoRsp, { ending: true });
  expect(isShown(ButtonName_Left.recharge)).toBe(false);
});

test("an offer's button goes when its time is over", async () => {
  await openAll("late");
  receive(Ptl.GetOneYuanToBuyInfoRsp, { overTimes: now() + 2 });
  expect(stateOf(OneYuanToBuy)).toBe("shown");
  // Three seconds go past the end, which lies two seconds ahead, without another message from the
  // server.
  await run(3);
  expect(stateOf(OneYuanToBuy)).toBe("hidden");
});

test("gifts of the day have a dot until the player has looked at them that day", async () => {
  // Only condition 1 has a row, so the gift with condition 2 stays hidden below.
  useRows({ OverBagGiftTable: [{ ID: 1 }], OverBagGiftConditionTable: [{ ID: 1 }] });
  await openAll();
  const tell = (conditionId: number) => {
    const gift = new proto.OverBagGift({ overBagGiftId: 1, conditionId, endUTC: now() + 9 * DAY });
    receive(Ptl.OverBagGiftRsp, { bagGifts: [gift] });
    return stateOf(ButtonName_Left.OverBagGift);
  };
  expect([tell(2), tell(1)]).toEqual(["hidden", "red"]);
  button(ButtonName_Left.OverBagGift).press();
  expect(tell(1)).toBe("shown");
  // The wall clock counts in milliseconds, hence the factor. The gift is still on offer, as tell
  // sets its end nine days after the current time.
  clock.startOfWallClock += DAY * 1000;
  expect(tell(1)).toBe("red");
  // The game's day may begin within the device's own.
  button(ButtonName_Left.OverBagGift).press();
  // The clock stands still here: the message alone has to bring the dot back after the press.
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NewDay);
  expect(tell(1)).toBe("red");
});

test("limited gifts count down to the first end, then ask again", async () => {
  await openAll();
  await run();
  const gift = (giftType: number, seconds: number) =>
    new proto.LimitedTimeGiftInfo({ giftType, endTimeUtc: now() + seconds });
  // Of the ends in 3600 and in 3 seconds the nearer one goes below the name, although it comes
  // second in the list.
  receive(Ptl.GetLimitedTimeGiftDataRsp, { data: [gift(1, 3600), gift(2, 3)] });
  expect(textOf(`btn${LimitBagGift}`)).toBe("限时礼包\n00:00:03");
  const asked = () => unread().filter((name) => name === "GetLimitedTimeGiftDataReq").length;
  const before = asked();
  // Half a second is left after this, so the button still shows and nothing has been asked. Two
  // more seconds pass the end, which hides it and sends exactly one request.
  await run(2.5);
  expect([stateOf(LimitBagGift), asked() - before]).toEqual(["shown", 0]);
  await run(2);
  expect([stateOf(LimitBagGift), asked() - before]).toEqual(["hidden", 1]);
});

// --- Tasks and activities ---

test("a daily gift that opens makes the page look again", async () => {
  await openAll();
  await run();
  const { Open } = proto.TaskState;
  const asked = () => unread().filter((name) => name === "TaskInfoReq").length;
  const before = asked();
  receive(Ptl.TaskInfoRsp, { dailyGifts: [new proto.GiftInfo({ state: Open, leftSec: 3 })] });
  expect(stateOf(ButtonName_Left.task)).toBe("red");
  // The gift has 3 seconds left, but the new request is due only between 4.5 and 5.5 seconds after
  // the answer.
  await run(4.5);
  expect(asked() - before).toBe(0);
  await run(1);
  expect(asked() - before).toBe(1);
});

test("the activities open with the answer to the press, not with any other", async () => {
  await openAll();
  const ID = 4;
  const diamondLotteryData = new proto.DiamondLotteryData();
  const openingActivities = [new proto.ActivityInfo({ ID, diamondLotteryData })];
  const tell = async (activities: proto.ActivityInfo[]) => {
    receive(Ptl.LimitActivityRsp, { openingActivities: activities });
    await run(0.3);
    return [isShown(ButtonName_Left.Activity), GetPopLayer(ACTIVITIES) !== null];
  };
  expect(await tell([])).toEqual([false, false]);
  // Activities in an answer that nobody pressed for bring the button but no popup. The same answer
  // after press opens it.
  expect(await tell(openingActivities)).toEqual([true, false]);
  button(ButtonName_Left.Activity).press();
  expect(await tell(openingActivities)).toEqual([true, true]);
});

test("the rainbow tasks show their star level, and a dot once a reward waits", async () => {
  useRows({ RainbowTaskTable: [{ ID: 1, FinishCondition: 5 }] });
  const { nodeBattle } = await openAll();
  const rainbow = nodeBattle.getBelow(RainbowButton)!;
  // Turned on by hand, since stateOf tells nothing of the dot while the button is hidden.
  rainbow.node.active = true;
  const progress = (score: number, taskStarLv: number) => ({
    data: new proto.RainbowTaskData({ taskId: 1, score }),
    taskStarLv,
  });
  const state = () => [rainbow.title.text, stateOf(ButtonName_Left.Rainbow)];
  // A score of 4 is below the 5 that the row demands, so the level changes and no dot appears.
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyRainbowTaskProgress, progress(4, 2));
  expect(state()).toEqual(["彩虹2星", "shown"]);
  // Of a level that the player has left.
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyRefreshRainbowTask, progress(5, 1));
  expect(state()).toEqual(["彩虹2星", "shown"]);
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyRefreshRainbowTask, progress(5, 2));
  expect(state()).toEqual(["彩虹2星", "red"]);
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_RefreshRainbowRedDot, false);
  expect(state()).toEqual(["彩虹2星", "shown"]);
});

// --- The season's calendar ---

test("the season's calendar opens by itself once a day; otherwise what comes after it goes on", async () => {
  await openLobby({ rankData: { score: 320, historyMaxScore: 320 } });
  let goesOn = 0;
  Net.listenLoaclMessage(LOCAL_MESSAGE.localMsg_After_SeasonSign, () => goesOn++);
  const tell = async () => {
    const rewardInfoList = [new proto.SeasonSignInInfoData()];
    receive(Ptl.GetSeasonSignInInfoRsp, { curDay: 1, rewardInfoList, stageDay: 10 });
    await run(1);
    return GetPopLayer("prefab/SeasonSignView");
  };
  const view = await tell();
  // The counter stays at 0 while the calendar is open: what comes after has to wait for it.
  expect([view !== null, stateOf(ButtonName_Left.SeasonSign), goesOn]).toEqual([true, "red", 0]);
  view?.destroy();
  await run();
  // Drops what closing the view may have counted, so that the 1 below comes from the second answer
  // alone.
  goesOn = 0;
  expect([await tell(), goesOn]).toEqual([null, 1]);
  clock.startOfWallClock += DAY * 1000;
  expect(await tell()).not.toBeNull();
});

// --- Fights to watch ---

test("the live rooms have a red dot for new ones until the player has looked that day", async () => {
  const { BattleLive } = ButtonName_Right;
  // A static list outlives a test. Emptied here, it makes rooms 1 and 2 count as new.
  BattleLayer.battleLiveTotalData = [];
  await openAll();
  const list = (...ids: number[]) => {
    const rooms = ids.map((roomId) => new proto.LiveRoomInfo({ roomId }));
    receive(Ptl.LiveRoomListRsp, { rooms });
    return stateOf(BattleLive);
  };
  // The same rooms in another order are nothing new; room 3 is.
  expect([list(1, 2), list(2, 1), list(2, 3)]).toEqual(["red", "shown", "red"]);
  button(BattleLive).press();
  await run(0.3);
  expect(GetPopLayer(LIVE_ROOMS)).not.toBeNull();
  // Room 4 is new, but the player has looked today, so the dot stays away until the clock moves on
  // a day.
  expect([stateOf(BattleLive), list(4)]).toEqual(["shown", "shown"]);
  clock.startOfWallClock += DAY * 1000;
  expect(list(5)).toBe("red");
});

// --- Channels ---

test("invitations show on WeChat alone", async () => {
  const invited = async () => {
    await openAll();
    receive(Ptl.DailyShareInviteRsp, { sharedFriends: [new proto.SharedFriends()] });
    return stateOf(ButtonName_Right.InviteEveryDay);
  };
  expect(await invited()).toBe("hidden");
  // The host changes before the second lobby opens, so its buttons load inside WeChat.
  runInside({ wx: {} }, ChannelType.ChannelType_WechatGame);
  expect(await invited()).toBe("red");
  // Takes the dot away and leaves the button.
  receive(Ptl.PushDailyShareInviteTips, { bHave: false });
  expect(stateOf(ButtonName_Right.InviteEveryDay)).toBe("shown");
});

test.each([
  [0, "shown"],
  [1, "red"],
  [2, "hidden"],
])("the reward for the game among one's apps, at step %i: %s", async (step, state) => {
  await openAll();
  receive(Ptl.GetDoQQSaveAppRsp, { aleadyGetQQSaveAward: step });
  expect(stateOf(ButtonName_Right.QQSaveToDesktop)).toBe(state);
});
