/*
 * Plays adverts through a test client and checks two sides: what the callers were told, gathered
 * in heard, and what was sent to the server. Each test starts with an empty scene, a new
 * connection and a player with 10 diamonds. Items, channel, build and host then decide whether a
 * skip is offered or a video plays. A paid skip goes through a popup, a request and an answer,
 * which the tests drive step by step.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { ActivityController } from "@/Logic/Activity/ActivityController";
import { GetPopLayer } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { connect, disconnect, prepareClient, receive, sent, unread } from "@/testing/client";
import { FakeVideo } from "@/testing/hosts";
import { logIn } from "@/testing/player";
import { emptyScene, find, run, tap, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { useBuild } from "@/Update/wechat_ver";
import { checkCanWatchAdvert, WatchAdvert } from ".";
import { earnByAdvert } from "./adverts";

const { BuyAVDType } = proto;
const { ChannelType } = tab;
const { AdvertPosType_DevilBox, AdvertPosType_LuckySupply } = tab.AdvertPosType;
const { Succeed, Failed } = proto.Msg_CostSomeThingToGetAvdRewardRsp.ErrorCode;
const TICKET = { staticId: proto.ConstItemID.CTI_AdvertTicket, count: 3 };

/** What the callers of adverts were told; "counted" for an advert that counts for the day. */
let heard: string[];

async function watch(caller = "", position = AdvertPosType_DevilBox): Promise<void> {
  WatchAdvert(
    (error) => heard.push(caller + (error?.message ?? "shown")),
    (watched) => heard.push(caller + (watched ? "earned" : "missed")),
    position,
  );
  // WatchAdvert returns before its popup is there, because openPopup is awaited. This gives it
  // time to open, so that a test can press a button next.
  await run(0.3);
}

async function press(button: "btnOk" | "btnCancel"): Promise<void> {
  tap(button);
  await run(0.2);
}

beforeAll(async () => {
  await prepareClient();
  // Registered once for all tests. The closure reads the variable anew, so it writes to the list
  // that beforeEach has just replaced.
  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_TodayAD_Count_Add, () => heard.push("counted"));
});
beforeEach(() => {
  heard = [];
  emptyScene();
  connect();
  logIn({ diamond: 10 });
});
// Build and hosts are global: left in place, they would change which way the next test takes.
afterEach(() => {
  useBuild();
  globalThis.nativeBridge = undefined;
  globalThis.wx = undefined;
});

test("the advert card earns it at once, and it doesn't count for the day", async () => {
  const { Data } = ActivityController.getInstance();
  const advertCardData = new proto.MonthAndWeekCardData({ overTimes: 2e9 });
  const cardData = new proto.MonthAndWeekCardDataGroup({ advertCardData });
  const id = tab.LimitActivityID.LimitActivityID_MonthAndWeekCard;
  Data.setValue(id, new proto.ActivityInfo({ ID: id, cardData }));
  await watch();
  // Cleared before the checks, so that a failing one can't leave the card behind.
  Data.clear();
  expect(heard).toEqual(["shown", "earned"]);
  expect(unread()).toEqual([]);
});

test("a ticket skips it once the server has taken the ticket", async () => {
  logIn({ items: [TICKET] });
  await watch();
  expect(textOf("prefab_ConfirmAVDCostItems")).toContain("3）");
  await press("btnOk");
  expect(sent(Ptl.CostSomeThingToGetAvdRewardReq)).toMatchObject({
    ntype: BuyAVDType.BuyAVDItem,
    advertType: AdvertPosType_DevilBox,
  });
  // The tap alone earns nothing; the callback waits in PaidSkips for the answer.
  expect(heard).toEqual([]);
  receive(Ptl.CostSomeThingToGetAvdRewardRsp);
  expect(heard).toEqual(["shown", "earned"]);
});

test("whoever keeps the ticket can watch it, where there is anything to play it", async () => {
  logIn({ items: [TICKET] });
  await watch();
  expect(textOf("btnCancel")).toBe("取消");
  // With neither an app nor a mini game playVideo does nothing, so heard stays empty.
  await press("btnCancel");
  globalThis.wx = {};
  await watch();
  expect(textOf("btnCancel")).toBe("观看广告");
  expect(heard).toEqual([]);
});

test("diamonds skip it, if there are enough", async () => {
  await watch();
  await press("btnOk");
  expect(sent(Ptl.CostSomeThingToGetAvdRewardReq).ntype).toBe(BuyAVDType.BuyADVDiamond);

  // 10 diamonds were enough and 9 are not, so this relies on a price of 10 in the config table.
  logIn({ diamond: 9 });
  await watch();
  await press("btnOk");
  expect(textOf("BlackTips")).toBe("钻石不足!");
  expect(unread()).toEqual([]);
});

test("two taps on the button pay once", async () => {
  await watch();
  tap("btnOk");
  tap("btnOk");
  // Takes the one request out; a second would still be unread.
  sent(Ptl.CostSomeThingToGetAvdRewardReq);
  expect(unread()).toEqual([]);
});

test("everybody gets what they paid for, in the order of paying", async () => {
  await watch("first ");
  await press("btnOk");
  // Unlike earnByAdvert, WatchAdvert doesn't refuse while a payment is open.
  await watch("second ", AdvertPosType_LuckySupply);
  receive(Ptl.CostSomeThingToGetAvdRewardRsp, { result: Succeed });
  expect(heard).toEqual(["first shown", "first earned"]);
  await press("btnOk");
  // A failure also takes its callback off the queue, so later answers still meet the right one.
  // The second caller hears nothing.
  receive(Ptl.CostSomeThingToGetAvdRewardRsp, { result: Failed });
  await run();
  expect(heard).toHaveLength(2);
  expect(textOf("BlackTips")).toBe("错误码:1");
});

test("what is unanswered when the connection ends is forgotten", async () => {
  await watch("lost ");
  await press("btnOk");
  // Without forgetting, the one answer below would go to the head of the queue, and heard would
  // hold "lost shown" and "lost earned".
  disconnect();
  connect();
  await watch("new ");
  await press("btnOk");
  receive(Ptl.CostSomeThingToGetAvdRewardRsp);
  expect(heard).toEqual(["new shown", "new earned"]);
});

test("nobody pays for a second skip before the first is answered", async () => {
  // Hides the outer press: this one asks for an advert and tells whether the question opened.
  const press = async () => {
    earnByAdvert(AdvertPosType_DevilBox, () => heard.push("earned"));
    await run(0.3);
    return GetPopLayer("prefab/ConfirmAVDCostDiamond") !== null;
  };
  expect(await press()).toBe(true);
  tap("btnOk");
  // isPaying stops it before WatchAdvert; the answer empties the queue, and the next try gets
  // through.
  expect(await press()).toBe(false);
  receive(Ptl.CostSomeThingToGetAvdRewardRsp);
  expect(heard).toEqual(["earned"]);
  expect(await press()).toBe(true);
});

test("developers needn't watch a video", async () => {
  useBuild({ channel: ChannelType.ChannelType_TARN });
  await watch();
  // The count comes last, as finishVideo tells the caller first.
  expect(heard).toEqual(["shown", "earned", "counted"]);
});

test("nobody earns the same twice before the first claim is answered", () => {
  useBuild({ channel: ChannelType.ChannelType_TARN });
  const claim = () => {
    heard.push("claimed");
    // Stays unanswered until receive below, so Net.awaitsAnswer turns the second round away. After
    // the answer a third claim adds two more entries, which makes four.
    Net.requestOnce(Ptl.AllianceDonateContributeReq);
  };
  for (let i = 0; i < 2; i++) earnByAdvert(AdvertPosType_DevilBox, claim);
  expect(heard).toEqual(["claimed", "counted"]);
  receive(Ptl.AllianceDonateContributeRsp);
  earnByAdvert(AdvertPosType_DevilBox, claim);
  expect(heard).toHaveLength(4);
});

test("an app plays the video and tells how it went; gold helps where it has none", async () => {
  const calls: unknown[] = [];
  globalThis.nativeBridge = {
    system: "android",
    call: (_class, method, signature) => calls.push(method + signature),
    pathOf: (file) => file,
  };
  useBuild({ channel: ChannelType.ChannelType_TARN, published: true });
  await watch();
  expect(calls).toEqual(["WatchAD()V"]);
  // The app reports back through these global functions, which run the callbacks that playInApp
  // saved.
  native_to_js.executeStarFunc();
  native_to_js.executeCompleteFunc();
  expect(heard).toEqual(["shown", "earned", "counted"]);

  // Those callbacks outlive the finished video, so an error still leads to the gold question.
  native_to_js.executeErrorFunc();
  await run(0.3);
  await press("btnOk");
  expect(sent(Ptl.CostSomeThingToGetAvdRewardReq).ntype).toBe(BuyAVDType.BuyAVDGold);
});

test("a host that can't show one says so, and gold is offered", async () => {
  globalThis.wx = {};
  useBuild({ channel: ChannelType.ChannelType_WechatGame, published: true });
  logIn({ gold: 499 });
  await watch();
  expect(heard).toEqual(["ad not supported"]);
  await press("btnOk");
  expect(textOf("BlackTips")).toBe("金币不足");
  // offerGoldSkip doesn't compare gold with a price itself. With too little the question stays
  // open and nothing is sent.
  expect(find("prefab_ConfirmAVDBuy").valid).toBe(true);
  expect(unread()).toEqual([]);
});

test("whoever has begun a fight sees neither a late video nor what it costs to do without", async () => {
  const video = new FakeVideo();
  // The first show fails, so the video has to load, and finishLoading holds that back until the
  // scene has changed.
  const show = vi.spyOn(video, "show").mockRejectedValueOnce(new Error("not loaded"));
  let finishLoading = () => {};
  video.load = () =>
    new Promise((loaded) => {
      finishLoading = loaded;
    });
  globalThis.wx = { createRewardedVideoAd: () => video };
  useBuild({ channel: ChannelType.ChannelType_WechatGame, published: true });
  await watch();
  emptyScene("FightScene");
  finishLoading();
  await run();
  // Still the one failed attempt: loading ended in another scene, so show isn't tried again.
  expect(show).toHaveBeenCalledTimes(1);
  video.fail({ errCode: 1004 });
  // As long as a popup gets in watch; checked sooner, null would prove nothing.
  await run(0.3);
  expect(GetPopLayer("prefab/ConfirmAVDBuy")).toBeNull();
});

test("some adverts can be watched so many times a day", () => {
  useRows({
    AdvertPosTable: [
      { AdvertPos: AdvertPosType_DevilBox, EveryDayAdvertCount: 3 },
      { AdvertPos: AdvertPosType_LuckySupply, EveryDayAdvertCount: -1 },
    ],
  });
  // With a limit of 3, two watched leave room for one more and three don't.
  expect([2, 3].map((watched) => checkCanWatchAdvert(AdvertPosType_DevilBox, watched))).toEqual([
    true,
    false,
  ]);
  expect(checkCanWatchAdvert(AdvertPosType_LuckySupply, 99)).toBe(true);
  // A position without a row falls back to -1, which means no limit.
  expect(checkCanWatchAdvert(tab.AdvertPosType.AdvertPosType_WuYiActivity, 99)).toBe(true);
});
