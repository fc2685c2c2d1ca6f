/*
 * Checks what reaches the app by putting a recorder in place of globalThis.nativeBridge: requests
 * end up in calls, and the app's answers are played by calling methods on native_to_js. System and
 * channel together decide which requests go out, so a test that expects some calls runIn first.
 * The logout test looks at the connection and the local event instead.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import type { NativeApp } from "@/engine";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { connect, disconnect, prepareClient } from "@/testing/client";
import { emptyScene, run } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { useBuild } from "@/Update/wechat_ver";
import { Native2JsInterface, TarnUserExtraData } from "./Native2JsInterface";

const { ChannelType_TarnTest, ChannelType_Tencent_youxuan } = tab.ChannelType;
const bridge = Native2JsInterface.getInstance();

/** What the app was asked: class, method, signature and values. */
let calls: unknown[][];

/**
 * The recorder looks up calls at each request, so the fresh array from beforeEach is the one that
 * fills. With "ios" the channel has no effect, because s_channelType reads it for Android only.
 */
function runIn(system: NativeApp["system"], channel: tab.ChannelType): void {
  useBuild({ channel });
  globalThis.nativeBridge = { system, call: (...call) => calls.push(call), pathOf: (f) => f };
}

beforeAll(prepareClient);
beforeEach(() => {
  calls = [];
  emptyScene();
});
afterEach(() => {
  globalThis.nativeBridge = undefined;
  useBuild();
});

test("an Android app gets each value under its Java type", () => {
  useRows({ RechargeTable: [{ ID: 7, Price: 30, GoodsDesc: "钻石" }] });
  runIn("android", ChannelType_TarnTest);
  bridge.pay("order", "account", 7);
  // No row has the ID 8, so pay returns without asking the app, and calls ends up with two
  // entries.
  bridge.pay("order", "account", 8);
  bridge.TarnLogin();
  const text = "Ljava/lang/String;";
  // The signature stands for four strings, an int and no result: recharge 7 travels as text, the
  // price 30 as a number.
  expect(calls).toEqual([
    [
      expect.stringMatching(/^\w+(\/\w+)*\/AppActivity$/),
      "pay",
      `(${text.repeat(4)}I)V`,
      "order",
      "account",
      "7",
      "钻石",
      30,
    ],
    [expect.any(String), "TarnSDKLogin", "()V"],
  ]);
});

test("a publisher hears of some events only", () => {
  runIn("android", ChannelType_TarnTest);
  // The types exitgame and definedevent stop in submitExtendData, which leaves four of the six.
  for (const type of Object.values(TarnUserExtraData)) bridge.submitExtendData(type);
  expect(calls.map(([, , , extra, type]) => `${extra}|${type}`)).toEqual([
    "|selectserver",
    "|createrole",
    "|entergame",
    "|levelup",
  ]);
});

test("on iOS nothing but a share goes through", () => {
  runIn("ios", ChannelType_TarnTest);
  bridge.TarnLogin();
  bridge.setRoleLevel(3);
  bridge.wxShare("picture", "title", "text", "link", true);
  expect(calls).toEqual([
    ["AppController", "WxShare:", "", "picture", "title", "text", "link", true],
  ]);
});

test("a share is told to its caller and to Tencent, a payment to its caller", () => {
  const heard: string[] = [];
  runIn("android", ChannelType_TarnTest);
  // On this channel pullWxPay returns before it stores the callback, so the success answer finds
  // nobody to call.
  bridge.pullWxPay("id", 5, "nonce", "sign", () => heard.push("never paid"));
  native_to_js.wxPaySuccessCallback();

  runIn("android", ChannelType_Tencent_youxuan);
  bridge.wxShare("picture", "title", "text", "link", false, () => heard.push("shared"));
  // wxShare only stored its callback; ReportedShare runs it, and does so on the Tencent channel
  // only.
  bridge.ReportedShare(true);
  bridge.pullWxPay("id", 5, "nonce", "sign", () => heard.push("paid"));
  native_to_js.wxPaySuccessCallback();
  expect(heard).toEqual(["shared", "paid"]);
  expect(calls.map(([, method]) => method)).toEqual(["WxShare", "ReportedShare", "WxPay"]);
  expect(calls.at(-1)?.slice(3)).toEqual(["id", "5", "nonce", "sign"]);
});

test("logging out in the app ends the connection, except before the game", async () => {
  const closed = vi.spyOn(Net, "Disconnect");
  const loggedOut = vi.fn();
  Net.listenLoaclMessage(LOCAL_MESSAGE.localMsg_TarnSDK_Logout_Success, loggedOut);
  emptyScene("LoginScene");
  // In the login scene leaveGame is skipped, yet the logout is still told to listeners.
  native_to_js.TarnLogoutBack();
  await run();
  expect([closed.mock.calls.length, loggedOut.mock.calls.length]).toEqual([0, 1]);

  emptyScene("MainScene");
  connect();
  native_to_js.TarnLogoutBack();
  await run();
  expect(loggedOut).toHaveBeenCalledTimes(2);
  // The helper throws because the logout has already ended the connection made above.
  expect(disconnect).toThrow("not connected");
});
