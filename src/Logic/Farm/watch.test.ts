/*
 * Checks what the client does about the farm without its screen being open: when red dots light
 * up, when it asks the server again by itself, and what it asks for after a reconnect or a new
 * day. Tests feed server answers in with `receive`, move the time on with `run`, and compare the
 * requests that were sent. The red dots are read from the shared `ReddotManager`, and `me` is the
 * own farm in each test.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { prepareClient, receive, sent, unread } from "@/testing/client";
import { newFarmer, receiveFarm } from "@/testing/farmer";
import { runInside } from "@/testing/hosts";
import { openLobby } from "@/testing/lobby";
import { emptyScene, run, textOf } from "@/testing/stage";
import { farmManager } from "./FarmManager";

const { Protected, ProduceFinish } = proto.FarmProductInfo.FarmProductState;

let me = "";

beforeAll(prepareClient);
beforeEach(async () => {
  me = await newFarmer();
});

const isRed = (type: RedDotType) => ReddotManager.getInstance().GetRedDotVisible(type);

const hatched = { state: ProduceFinish };
const protectedOne = { state: Protected };

/** What the client asked for since the last look. */
function asked(): string[] {
  const names = unread();
  // `sent` takes each request out, so the next call sees newer ones only. The cast merely
  // satisfies the types, since the names may belong to other messages.
  for (const name of names) sent(Ptl[name as keyof typeof Ptl] as Ptl.GetFarmInfoReq);
  return names;
}

// The first row waits for the earliest end, 50. In the third the protected nest lights the dot,
// and the 50 behind it no longer counts, so 100 remains. In the second the finished nest comes
// first, and nothing is waited for.
test.each([
  { nests: [100, 50, null], red: false, asksAfter: 50 },
  { nests: [hatched, 50], red: true, asksAfter: null },
  { nests: [100, protectedOne, 50], red: true, asksAfter: 100 },
  { nests: [], red: false, asksAfter: null },
])("of $nests the dot is on: $red; it looks again after $asksAfter s", async (given) => {
  const start = getServerUtcTime();
  // Numbers become ends counted from `start`; states and null go through as they are.
  const products = given.nests.map((nest) =>
    typeof nest === "number" ? { finishTime: start + nest } : nest,
  );
  receiveFarm(me, { products });
  expect(isRed(RedDotType.Farm_Red)).toBe(given.red);
  asked();
  // Nothing may be asked until 2 seconds before the expected moment, and exactly one request must
  // follow within the next 10. For an end after 50 seconds that means silence up to 48 and a
  // request by 58. Rows without a request are watched for 108 seconds.
  await run((given.asksAfter ?? 100) - 2);
  expect(asked()).toEqual([]);
  await run(10);
  expect(asked()).toEqual(given.asksAfter === null ? [] : ["GetFarmInfoReq"]);
});

test("the lucky cat is asked again once its time is over, if that is soon", async () => {
  const tell = (left: number, amount: number) => {
    const activeTime = getServerUtcTime() + left;
    receive(Ptl.GetFarmStoreInfoRsp, { activeTime, amount });
    return isRed(RedDotType.FarmStoreRed);
  };
  expect([tell(2000, 5), tell(2000, 0)]).toEqual([true, false]);
  // With 2000 seconds left the end isn't soon, so a minute passes without a request.
  await run(60);
  expect(asked()).toEqual([]);
  tell(20, 0);
  await run(18);
  expect(asked()).toEqual([]);
  // With 20 seconds left the request falls between 18 and 26 seconds after the answer.
  await run(8);
  expect(asked()).toEqual(["GetFarmStoreInfoReq"]);
  // A full cat calls once, though it is asleep.
  expect([tell(-10, 999), tell(-10, 1000), tell(-10, 1000)]).toEqual([false, true, false]);
});

test("where nothing may be sold, no dot leads to a cat that isn't there", () => {
  vi.spyOn(SdkManager.Instance, "IsShowPay").mockReturnValue(false);
  runInside({ wx: { getSystemInfoSync: () => ({ platform: "ios", screenHeight: 800 }) } });
  // The same time and an amount above zero light the dot in the test before, so only the forbidden
  // sale can keep it dark here.
  receive(Ptl.GetFarmStoreInfoRsp, { activeTime: getServerUtcTime() + 2000, amount: 5 });
  expect(isRed(RedDotType.FarmStoreRed)).toBe(false);
});

test("after a lost line and at midnight the client asks for what it may have missed", async () => {
  // Makes another farm the current one, so that both it and the own farm have to be asked for.
  farmManager.setFarmer("neighbour");
  const { LocalMsg_Reconnect, LocalMsg_NewDay } = LOCAL_MESSAGE;
  for (const event of [LocalMsg_Reconnect, LocalMsg_NewDay] as const) {
    Net.pushLoaclMessage(event);
    const hubs = ["GetFarmInfoReq", "FarmBlackMarketInfoReq", "GetFarmStoreInfoReq"];
    const farms = unread().filter((name) => name.includes("Farm"));
    expect(farms).toEqual([...hubs, "GetFarmInfoReq"]);
    expect([sent(Ptl.GetFarmInfoReq), sent(Ptl.GetFarmInfoReq)]).toMatchObject([
      { roleID: me },
      { roleID: "neighbour" },
    ]);
    // Takes out the remaining farm requests, or the second event would find those of the first
    // among its own.
    sent(Ptl.FarmBlackMarketInfoReq);
    sent(Ptl.GetFarmStoreInfoReq);
  }

  await newFarmer(799);
  const before = unread().length;
  Net.pushLoaclMessage(LocalMsg_NewDay);
  // A farmer made with 799 gets no farm request on a new day. Only what follows `before` is looked
  // at, as `unread` keeps older names.
  expect(unread().slice(before)).not.toContain("GetFarmInfoReq");
});

test("a gift for the farm's own level waits, whichever farm was seen last", () => {
  const { AIncomplete, ACanReceive, AReceived } = proto.ActivityRewardStatus;
  const gift = (id: number, status: proto.ActivityRewardStatus) =>
    new proto.FarmRewardStatusCell({ id, status });
  receiveFarm(me, { farmLevel: 2 });
  // The neighbour's level 9 arrives last and must not be taken for the own level, which stays 2.
  receiveFarm("neighbour", { farmLevel: 9 });
  expect(farmManager.checklvGiftEnd()).toBe(true);
  receive(Ptl.FarmRewardHomeRsp, { list: [gift(1, AReceived), gift(3, AIncomplete)] });
  expect(isRed(RedDotType.FarmLvGiftRed)).toBe(false);
  const list = [
    ...[gift(1, AReceived), gift(3, AIncomplete), gift(2, ACanReceive)],
    ...[gift(4, AReceived), gift(5, ACanReceive)],
  ];
  receive(Ptl.FarmRewardHomeRsp, { list });
  // Gifts that can be received come first, then incomplete ones, then those already received.
  expect(farmManager.getFarmlvGiftList().map(({ id }) => id)).toEqual([2, 5, 3, 1, 4]);
  expect([isRed(RedDotType.FarmLvGiftRed), farmManager.checklvGiftEnd()]).toEqual([true, false]);
  receive(Ptl.ReceiveFarmRewardRsp, { id: 2 });
  // Gift 5 is still marked ACanReceive, yet the dot goes out once 2 is taken. If the neighbour's
  // level 9 counted, it would stay lit.
  expect(isRed(RedDotType.FarmLvGiftRed)).toBe(false);
});

test("the lobby tells who was there, and no egg is waited for once it has ended", async () => {
  await openLobby({ id: me, rankData: { historyMaxScore: 1000 } });
  await run(0.5);
  receive(Ptl.PushFarmStatusNotify, { targetName: "小红", pickUpAmount: 7 });
  receiveFarm(me, { products: [{ finishTime: getServerUtcTime() + 10 }] });
  await run(0.1);
  expect(textOf("BlackTips")).toBe("小红捡走了您7个精灵");
  // Removes the lobby while the egg has 10 seconds to go. The 20 seconds below pass its end, and
  // no request may come.
  emptyScene();
  await run(0.1);
  const asksForFarm = () => unread().filter((name) => name === "GetFarmInfoReq").length;
  const before = asksForFarm();
  await run(20);
  expect(asksForFarm()).toBe(before);
});
