/*
 * Gives the client a made-up `wx` object for each case, holding just the functions that the case
 * needs, and checks what the client asks of it, tells the server or answers its caller. Most of
 * these functions call back at once, so their effects can be checked on the next line; where a
 * callback is held back or never comes, the test is about the waiting. `sdk`, `LoginData` and the
 * open room are shared by the tests, so what one leaves there can reach the next.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import type { MiniGame } from "@/engine";
import { openRoom } from "@/Logic/Cooperation/openRoom";
import { LoginData } from "@/Logic/Login/LoginData";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { ChannelType } from "@/Table/enums";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { FakeVideo, runInside } from "@/testing/hosts";
import { logIn } from "@/testing/player";
import { clock, emptyScene, run, settle, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { SdkManager } from "../SdkManager";

/* The client inside the WeChat host, as far as a stand-in can tell. */

const { WeChat_Android_MIDS, WeChat_IOS_JSAPI } = proto.GamePublishChannelType;
const SMALL_DIAMONDS = 1001;
const sdk = SdkManager.Instance;
const video = new FakeVideo();

/** Puts the client in a host that offers just this. */
const runInWechat = (wx: MiniGame) => runInside({ wx }, ChannelType.ChannelType_WechatGame, true);

/**
 * The platform decides how an order is paid: "android" leads to WeChat_Android_MIDS, "ios" to
 * WeChat_IOS_JSAPI.
 */
const on = (platform: string): MiniGame => ({
  getSystemInfoSync: () => ({ platform, screenHeight: 0 }),
});

beforeAll(prepareClient);
beforeEach(() => {
  // Some tests below put in rows of their own, so each test begins by calling this without any.
  useRows();
  emptyScene();
  connect();
  logIn();
});

test("a login without a code has failed", () => {
  const answers: unknown[] = [];
  // The host reports success both times. The empty code alone turns the second login into a
  // failure.
  for (const code of ["abc", ""]) {
    runInWechat({ login: ({ success }) => success?.({ code }) });
    sdk.Login((...answer) => answers.push(answer));
  }
  expect(answers).toEqual([
    [true, "abc", "wechat", ""],
    [false, "", "", ""],
  ]);
});

test("the player's name is asked for, but never for long", async () => {
  const userInfo = { nickName: "小明", avatarUrl: "picture" };
  runInWechat({ getUserInfo: ({ success }) => success?.({ userInfo }) });
  expect(await sdk.getWechatName()).toEqual(userInfo);

  // This host never calls back, so only the limit of 5 seconds in `askProfile` ends the wait:
  // nothing at 4.9 seconds, an empty name at 5.1.
  runInWechat({ getUserInfo() {} });
  // Null stands for no answer yet, since an empty string is an answer too.
  let name: string | null = null;
  sdk.getWechatName().then(({ nickName }) => {
    name = nickName;
  });
  await run(4.9);
  expect(name).toBeNull();
  await run(0.2);
  expect(name).toBe("");
});

test("whoever comes by a friend's card has been recommended", () => {
  const recommendedBy = (query: Record<string, string>) => {
    runInWechat({ getLaunchOptionsSync: () => ({ query }) });
    sdk.initTiktokQueryInWechat();
    return LoginData.Instance.recommendRoleID;
  };
  // The second start comes without a card and has to clear the friend whom the first one left in
  // `LoginData`.
  expect([recommendedBy({ sharedrid: "friend" }), recommendedBy({})]).toEqual(["friend", ""]);
});

test("trial versions count as in review and sell nothing", () => {
  // A version that `isTrialInWechat` doesn't know gives undefined: `IsShowPay` then answers true,
  // and `IsReview` falls back on `nativeDebugVersion`. Here both come out as for a release.
  const found = ["develop", "trial", "release", "unheard of"].map((envVersion) => {
    runInWechat({ getAccountInfoSync: () => ({ miniProgram: { envVersion } }) });
    return [sdk.IsReview(), sdk.IsShowPay()];
  });
  expect(found).toEqual([
    [true, false],
    [true, false],
    [false, true],
    [false, true],
  ]);
});

test("on Android the host takes the money, ten pieces a yuan", () => {
  const payments: object[] = [];
  runInWechat({
    ...on("android"),
    // Taking the callbacks out leaves only the plain fields of the payment to compare.
    requestMidasPayment({ success, fail, ...payment }) {
      payments.push(payment);
      // The first payment fails and the second succeeds, so one host serves both orders.
      if (payments.length === 1) fail?.({ errCode: 1 });
      else success?.({});
    },
  });
  sdk.sendPayStartMsg(SMALL_DIAMONDS);
  expect(sent(Ptl.PayStartReq).type).toBe(WeChat_Android_MIDS);
  receive(Ptl.PayStartRsp, { rechargeID: SMALL_DIAMONDS, orderID: "canceled" });
  // A payment that failed is not reported, so the server never takes this order for a paid one.
  expect(unread()).toEqual([]);
  receive(Ptl.PayStartRsp, { rechargeID: SMALL_DIAMONDS, orderID: "order" });
  // 60 pieces at ten a yuan are a pack of 6 yuan.
  expect(payments[0]).toMatchObject({ currencyType: "CNY", buyQuantity: 60 });
  expect(sent(Ptl.PayEndReq)).toMatchObject({
    orderID: "order",
    dev: false,
    type: WeChat_Android_MIDS,
  });
});

test("on iOS the player pays in a conversation, once the server has prepared it", () => {
  useRows({ ConfigTable: { ...tab.Data.GetKeyValue_ConfigTable(), wechatOpenId: "A" } });
  // Both values return in the text that opens the conversation. Its parts are split by "(": "A"
  // from the table, "77" from the server's preparation, then this uid and this login group.
  Object.assign(LoginData.Instance, { uid: "1_abc", loginGroup: "3" });
  let opened = "";
  runInWechat({
    ...on("ios"),
    openCustomerServiceConversation({ sessionFrom, success }) {
      opened = sessionFrom;
      success?.({});
    },
  });
  receive(Ptl.PayStartRsp, { rechargeID: SMALL_DIAMONDS, orderID: "order" });
  // The conversation needs the prepayID, which comes only with the next answer, so the order alone
  // must not open it.
  expect(opened).toBe("");
  receive(Ptl.PrePayWechatRsp, { type: WeChat_IOS_JSAPI, prepayID: "77" });
  expect(JSON.parse(opened)).toEqual({ params: "&state=A(77(1_abc(3(relese88" });
  expect(sent(Ptl.PayEndReq)).toMatchObject({ orderID: "order", type: WeChat_IOS_JSAPI });
});

test("a shared card carries who shares it; a room that waits for company names itself", async () => {
  const cards: unknown[] = [];
  useRows({ WeChatShareConfigTable: [{ Title: ["a", "b", "never taken"], Url: ["picture"] }] });
  runInWechat({
    // Asks for the card as soon as the client registers, so `initShare` itself yields the first of
    // the three cards.
    onShareAppMessage: (card) => cards.push(card()),
    shareAppMessage: ({ title, imageUrl, query }) => cards.push({ title, imageUrl, query }),
  });
  // Has to come before `initShare`, because this host builds its first card during that call.
  sdk.setMenuShareRid("me");
  // Near the top of the range, yet the title is "b": floor((3 - 1) * 0.99) is 1, and the last
  // entry stays out of reach. The single picture gets index 0.
  clock.random = () => 0.99;
  sdk.initShare();
  const share = () => sdk.ShareToFriend(() => {}, "me", "小明", 5, 0, "its own", "title");
  await share();
  // A room number above 0 replaces the title that the caller gave with the invitation.
  openRoom().shareRoomId = 123;
  await share();
  const { ShareGameTxtteam } = tab.Data.GetKeyValue_ConfigTable();
  expect(cards).toEqual(
    ["b", "title", `${ShareGameTxtteam}123`].map((title) => ({
      title,
      imageUrl: "picture",
      query: "sharedrid=me",
    })),
  );
});

test("the friends' ranking gets the player's score under both names", async () => {
  let told: unknown;
  runInWechat({
    getUserInfo: ({ success }) => success?.({ userInfo: { nickName: "Ming", avatarUrl: "" } }),
    setUserCloudStorage: ({ KVDataList }) => {
      told = KVDataList;
    },
  });
  // Must come first: the name told here is kept and becomes the "Ming" in the reported value.
  await sdk.getWechatName();
  sdk.ReportedScore2WeChat(1200, 99, "小明", "pvpRanking");
  expect(told).toEqual([{ key: "pvpRanking", value: "1200;99;Ming;小明" }]);
});

test("a new version starts once the player has read of it", () => {
  let restarted = 0;
  let close = () => {};
  runInWechat({
    getUpdateManager: () => ({
      onCheckForUpdate() {},
      onUpdateFailed() {},
      onUpdateReady: (ready) => ready(),
      applyUpdate: () => restarted++,
    }),
    showModal: ({ success }) => {
      // Keeps the callback instead of calling it, so the test decides when the player closes the
      // message.
      close = success;
    },
  });
  new SdkManager().Init();
  expect(restarted).toBe(0);
  close();
  expect(restarted).toBe(1);
});

test("adverts are loaded when there is none, and tell their caller how they went", async () => {
  const heard: unknown[] = [];
  const show = async () => {
    const { AdvertPosType_DevilBox } = tab.AdvertPosType;
    // Both callbacks write to one list: texts tell how showing went, booleans whether the advert
    // was watched to its end.
    const shown = (error?: Error) => heard.push(error?.message ?? "shown");
    sdk.ShowAd(AdvertPosType_DevilBox, shown, (watched) => heard.push(watched));
    await settle();
  };
  runInWechat({ createRewardedVideoAd: () => video });
  // Makes the first advert go through loading before it can be shown.
  video.isLoaded = false;
  await show();
  video.end();
  await show();
  // The next one that the host gets ready is none of the caller's business.
  video.fail({ errCode: 1004 });
  // Closed too early: the advert was shown, but the caller hears false and must give no reward.
  video.end({ isEnded: false });
  expect(heard).toEqual(["shown", true, "shown", false]);
  await run();
  expect(textOf("BlackTips")).toBe("无适合的广告");

  heard.length = 0;
  // Showing never settles now, so the error that the host reports is the only thing that can
  // answer the caller.
  video.show = () => new Promise(() => {});
  await show();
  video.fail({ errCode: 1004 });
  expect(heard).toEqual(["ad error"]);
});
