/*
 * Plays through the life of the boxes as the client sees it: server replies are fed in, places and
 * buttons are tapped, and then texts, pop-ups and sent requests are checked. Each test starts with
 * a fresh connection, a logged-in player and a row in an empty scene. The small helpers make
 * boxes, deliver them as a reply and read back what the four places show.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { GetPopLayer, getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { noteEvents } from "@/testing/events";
import { logIn } from "@/testing/player";
import { emptyScene, find, run, tap, textOf } from "@/testing/stage";
import { addRankBoxRow } from "./RankBoxRow.part";

const { Lock, Reserve, Unlocking, Unlocked } = proto.RankBoxData.BoxState;
const { Succeed, NotEnoughDiamond } = proto.Msg_ImmediatelyOpenRankBoxRsp.ErrorCode;

/** They take 1, 3 and 12 hours. */
const [WOOD, SILVER, GOLD] = [1, 2, 4];
const HOUR = 3600;

beforeAll(prepareClient);
beforeEach(() => {
  connect();
  logIn();
  addRankBoxRow(emptyScene());
});

/**
 * Without arguments it makes an empty place, with the id -1. The seconds count from the server's
 * present time, so 0 means that the time is up now.
 */
const box = (boxId = -1, state = Lock, seconds = 0) =>
  new proto.RankBoxData({ boxId, state, rankLevel: 3, unlockTime: getServerUtcTime() + seconds });

const show = (...rankBoxList: proto.RankBoxData[]) =>
  receive(Ptl.GetRankPackageInfoRsp, { rankBoxList });

/** What each place shows, an advert's mark as "▶". */
const shown = () =>
  [0, 1, 2, 3].map((i) => {
    const slot = find(`timeboxsnode${i}`);
    const mark = slot.find("adflag", true) ? " ▶" : "";
    // An empty place lies under every box.
    return textOf(slot).split("\n").slice(1).join(" ") + mark;
  });

const isOpen = (name: string) => GetPopLayer(`prefab/${name}`) !== null;

// Prices follow from the time left, one diamond for every ten minutes begun: 5400 seconds cost 9,
// 5401 cost 10 and 600 cost 1.
test.each([
  {
    what: "none unlocks",
    // A function, so that the end of unlocking is reckoned when the test runs and not when the
    // table is built.
    boxes: () => [box(WOOD), box(SILVER), box(GOLD, Unlocked)],
    slots: ["竞技场3 1小时 解锁 ▶", "竞技场3 3小时 解锁", "打开", ""],
  },
  {
    what: "one unlocks",
    boxes: () => [box(SILVER, Unlocking, 5401), box(WOOD), box()],
    slots: ["10 1小时30分", "竞技场3 1小时 ▶", "", ""],
  },
  {
    what: "one unlocks, and another may be reserved",
    hasPass: true,
    boxes: () => [box(SILVER, Unlocking, 5400), box(SILVER)],
    slots: ["9 1小时30分 ▶", "竞技场3 3小时 预约", "", ""],
  },
  {
    what: "one unlocks and one is reserved",
    hasPass: true,
    // One box is reserved already, so the first place no longer offers to reserve, even with the
    // pass.
    boxes: () => [box(SILVER), box(SILVER, Reserve), box(WOOD, Unlocking, 600)],
    slots: ["竞技场3 3小时", "预约中 竞技场3 3小时", "1 10分 ▶", ""],
  },
])("the row of boxes when $what", ({ hasPass = false, boxes, slots }) => {
  // Must be set before the boxes arrive, since the reply is what draws the places.
  Role.Instance.evilData = hasPass;
  show(...boxes());
  expect(shown()).toEqual(slots);
});

test("a box is unlocked in its pop-up, counts down and is opened", async () => {
  show(box(WOOD));
  // The background has no button; the one of the place around it answers the tap.
  tap("timeboxsnode0/emptynode/background");
  await run(0.5);
  expect(textOf("prefab_timeboxdetail")).toContain("木宝箱\n竞技场3\nx\n6");
  tap("openunlock");
  expect(sent(Ptl.UnlockRankBoxReq).boxPosIndex).toBe(0);
  receive(Ptl.UnlockRankBoxRsp);
  // Ticks off the request that the reply has caused, or it would still turn up among the unread
  // ones below.
  sent(Ptl.GetRankPackageInfoReq);
  show(box(WOOD, Unlocking, 2));
  await run(0.5);
  expect(isOpen("timeboxdetail")).toBe(false);
  expect(shown()[0]).toBe("1 2秒 ▶");

  // Long enough for the 2 seconds to run out. The client then doesn't open the box by itself but
  // asks the server for the new state, once.
  await run(3);
  expect(unread()).toEqual(["GetRankPackageInfoReq"]);
  sent(Ptl.GetRankPackageInfoReq);
  // Noted from here on, so the list holds just what the unlocked box and its opening bring about.
  const events = noteEvents(LOCAL_MESSAGE.RankBoxUnlocked, LOCAL_MESSAGE.RankBoxOpen);
  show(box(WOOD, Unlocked));
  tap("timeboxsnode0");
  expect(sent(Ptl.OpenRankBoxReq).boxPosIndex).toBe(0);
  receive(Ptl.OpenRankBoxRsp, {
    result: proto.CommonErrorCode.Succeed,
    boxPosIndex: 0,
    rewards: [gold],
  });
  expect(events).toEqual(["RankBoxUnlocked", "RankBoxOpen"]);
  sent(Ptl.GetRankPackageInfoReq);
  await run(0.5);
  expect(isOpen("GetOneItem")).toBe(true);
});

/**
 * Used in tests above it, which works because their bodies run after the whole module has been
 * loaded.
 */
const gold = new proto.RewardSimpleInfo({
  rewardType: tab.RewardType.RewardType_ItemType,
  rewardId: proto.ConstItemID.CTI_Gold,
  rewardCount: 70,
});

test("a box opened for diamonds shows its rewards, whatever else is open by then", async () => {
  show(box(SILVER, Unlocking, 2 * HOUR));
  tap("timeboxsnode0");
  await run(0.5);
  // Two hours cost 7200 / 600 = 12 diamonds, so 11 is one too few and brings a tip instead of the
  // confirmation.
  Role.Instance.RoleData.diamond = 11;
  tap("opennow");
  await run(0.5);
  expect([isOpen("TimeBoxOpenNow"), textOf("BlackTips")]).toEqual([false, "钻石不足"]);
  Role.Instance.RoleData.diamond = 12;
  tap("opennow");
  await run(0.5);
  tap("btnOk");
  expect(sent(Ptl.ImmediatelyOpenRankBoxReq)).toMatchObject({ boxPosIndex: 0, openType: 0 });
  // Only a change of the box itself closes its pop-up.
  show(box(SILVER, Unlocking, 2 * HOUR), box(GOLD));
  await run(0.5);
  expect([isOpen("TimeBoxOpenNow"), isOpen("timeboxdetail")]).toEqual([false, true]);
  // Now the first box is gone, while its neighbour stays the same.
  show(box(), box(GOLD));
  await run(0.5);
  expect(isOpen("timeboxdetail")).toBe(false);

  receive(Ptl.ImmediatelyOpenRankBoxRsp, { result: NotEnoughDiamond });
  receive(Ptl.ImmediatelyOpenRankBoxRsp, { result: Succeed, rewards: [gold] });
  // The refusal and the success together lead to two requests for the boxes, and the rewards still
  // appear although the pop-up has closed.
  expect(unread()).toEqual(["GetRankPackageInfoReq", "GetRankPackageInfoReq"]);
  await run(0.5);
  expect(isOpen("GetOneItem")).toBe(true);
});

test("with the season pass the next box is reserved", async () => {
  show(box(WOOD, Unlocking, HOUR), box(GOLD));
  tap("timeboxsnode1");
  await run(0.5);
  expect(textOf("prefab_timeboxdetail")).not.toContain("预约解锁");
  // Arrives while the pop-up is open, which has to offer the reservation without being opened
  // again.
  receive(Ptl.BuyDemonPassRsp);
  tap("nextopen");
  expect(sent(Ptl.ReserveRankBoxReq).boxPosIndex).toBe(1);
});

test("when the speed-up ends, the boxes are asked for once", async () => {
  const { rankData } = Role.Instance.RoleData;
  // The speed-up halves the time: a wooden box takes 30 minutes instead of an hour until these 2
  // seconds are over.
  rankData.buffEndUTC = getServerUtcTime() + 2;
  show(box(WOOD));
  expect(shown()[0]).toContain("30分");
  // Starts the watch, which looks once a second whether the speed-up still lasts.
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_RefreshBoxSpeedUpTimeLeft);
  const timesAsked = () => unread().filter((name) => name === "GetRankPackageInfoReq").length;
  await run(1.9);
  expect(timesAsked()).toBe(0);
  // Leaves room for several more ticks; a watch that failed to stop itself would ask more than
  // once.
  await run(3);
  expect(timesAsked()).toBe(1);
  show(box(WOOD));
  expect(shown()[0]).toContain("1小时");
});
