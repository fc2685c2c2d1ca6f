/*
 * Plays the server's side of a purchase by hand: `buy` opens an order, `receive` delivers the
 * answers, and `sent` and `unread` show what the client sent in return. An order goes from
 * PayStartReq to PayStartRsp, in some hosts on to PrePayWechatRsp and a payment, then to
 * PayEndReq, which PayEndRsp settles. `sent` takes a message off the list, so an empty `unread()`
 * after it means that nothing else went out.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { DaiJinJuanID } from "@/Logic/Common/account/Role";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { ChannelType } from "@/Table/enums";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { noteEvents } from "@/testing/events";
import { fakeApp, runInside } from "@/testing/hosts";
import { logIn } from "@/testing/player";
import { emptyScene, run, textOf } from "@/testing/stage";
import { SdkManager } from "../SdkManager";

const { Pending, Limited } = proto.Msg_PayStartRsp.ErrorCode;
const { ByteDance, TencentYouLiangHui, TarnAndroid } = proto.GamePublishChannelType;
const SMALL_DIAMONDS = 1001;
const ONE_YUAN_OFFER = 4002;

beforeAll(prepareClient);
beforeEach(() => {
  emptyScene();
  connect();
  logIn();
});

/**
 * Called without its instance, so `sendPayStartMsg` must not come to rely on `this`.
 */
const buy = SdkManager.Instance.sendPayStartMsg;

test("two taps on a button open one order; a second later it sells again", async () => {
  buy(SMALL_DIAMONDS);
  await run(0.5);
  buy(SMALL_DIAMONDS);
  expect(sent(Ptl.PayStartReq).rechargeID).toBe(SMALL_DIAMONDS);
  expect(unread()).toEqual([]);
  // 0.5 and 0.6 make 1.1 seconds since the first tap, just past PAUSE. The tap in between was
  // refused before it could start the pause anew.
  await run(0.6);
  buy(SMALL_DIAMONDS);
  expect(unread()).toEqual(["PayStartReq"]);
});

test("what no table sells can't be ordered", () => {
  buy(-1);
  expect(unread()).toEqual([]);
});

test("the server hears of a payment again after a lost connection, until it has answered", () => {
  // A client that has lost its connection logs in again, and the answer to that login is what
  // makes it repeat an open report.
  const reconnect = () => receive(Ptl.LoginRsp);
  receive(Ptl.PayStartRsp, { rechargeID: SMALL_DIAMONDS, orderID: "order" });
  const report = sent(Ptl.PayEndReq);
  reconnect();
  expect(sent(Ptl.PayEndReq)).toEqual(report);
  receive(Ptl.PayEndRsp);
  reconnect();
  expect(unread()).toEqual([]);
});

test("what a player has paid is reported once they are back, and never by somebody else", () => {
  runInside({ nativeBridge: fakeApp("android") }, ChannelType.ChannelType_Tencent_youxuan, true);
  // The order matters: the player has to be in place before LoginRsp makes the client look for
  // reports that are still owed.
  const enter = (id: string) => {
    logIn({ id });
    receive(Ptl.LoginRsp);
  };
  const order = (orderID: string) => {
    receive(Ptl.PayStartRsp, { rechargeID: SMALL_DIAMONDS, orderID });
    receive(Ptl.PrePayWechatRsp, { type: TencentYouLiangHui });
  };
  const pay = () => native_to_js.wxPaySuccessCallback();
  const reported = () => sent(Ptl.PayEndReq).orderID;

  enter("first");
  order("unheard");
  pay();
  expect(reported()).toBe("unheard");
  order("late");
  // "late" was ordered by the first player but is paid while the second is logged in. It has to
  // wait for its owner instead of going out under the wrong account.
  enter("second");
  pay();
  expect(unread()).toEqual([]);
  order("own");
  pay();
  expect(reported()).toBe("own");
  receive(Ptl.PayEndRsp);
  enter("first");
  // "unheard" was reported but never answered, "late" was never reported at all. Both are still
  // owed and go out in the order in which they were paid.
  expect([reported(), reported()]).toEqual(["unheard", "late"]);
});

test("developers' orders are closed unpaid, players' never", async () => {
  receive(Ptl.PayStartRsp, { rechargeID: SMALL_DIAMONDS, orderID: "order" });
  expect(sent(Ptl.PayEndReq)).toEqual(
    new proto.Msg_PayEndReq({
      rechargeID: SMALL_DIAMONDS,
      orderID: "order",
      dev: true,
      type: TencentYouLiangHui,
    }),
  );
  // The same answer of the server as above, but now for a player with no way to pay: a tip appears
  // and no report may leave, or the goods would come for nothing.
  runInside({}, ChannelType.ChannelType_None, true);
  receive(Ptl.PayStartRsp, { rechargeID: SMALL_DIAMONDS, orderID: "other" });
  expect(unread()).toEqual([]);
  await run();
  expect(textOf("BlackTips")).toBe("当前环境无法支付");
});

// Each row holds the server's refusal, the tip for the player and the local messages that must
// follow. Limited also announces that the offer is closed, Pending announces nothing.
test.each([
  [{ errCode: Pending, rechargeID: SMALL_DIAMONDS }, "上一笔订单还在处理中，请稍后再试", []],
  [
    { errCode: Limited, rechargeID: ONE_YUAN_OFFER },
    "暂时无法购买",
    ["LocalMsg_NotifyClosedOneYuan2Buy"],
  ],
])("a refused order says why and is not paid", async (refusal, tip, expected) => {
  const events = noteEvents(LOCAL_MESSAGE.LocalMsg_NotifyClosedOneYuan2Buy);
  receive(Ptl.PayStartRsp, refusal);
  await run();
  expect(textOf("BlackTips")).toBe(tip);
  expect(events).toEqual(expected);
  expect(unread()).toEqual([]);
});

test("vouchers pay ten a yuan; who has too few is offered more", async () => {
  // Exactly enough: a pack costs 60 vouchers, two of them 120, and `owned >= price` lets equality
  // pass.
  logIn({ items: [{ staticId: DaiJinJuanID, count: 120 }] });
  buy(SMALL_DIAMONDS, true, 2);
  await run();
  expect(textOf("prefab_VoucherPay")).toContain("x120");

  emptyScene();
  // One voucher short of 120, so the offer to get more takes the place of the payment popup.
  logIn({ items: [{ staticId: DaiJinJuanID, count: 119 }] });
  buy(SMALL_DIAMONDS, true, 2);
  await run();
  expect(textOf("prefab_ConfirmTips")).toContain("代金券不足,是否跳转到代金券购买?");
  expect(unread()).toEqual([]);
});

test("a publisher's app is paid in itself, and tells the server itself", () => {
  const app = fakeApp("android");
  runInside({ nativeBridge: app }, ChannelType.ChannelType_TARN);
  buy(SMALL_DIAMONDS);
  expect(sent(Ptl.PayStartReq).type).toBe(TarnAndroid);
  receive(Ptl.PayStartRsp, { rechargeID: SMALL_DIAMONDS, orderID: "order" });
  // A recorded call has its method at index 1 and the order at index 3; the other entries don't
  // matter here.
  expect(app.calls.map(([, method, , order]) => [method, order])).toEqual([["pay", "order"]]);
  expect(unread()).toEqual([]);
});

test("a prepaid order is reported once the app was paid, even after another was opened", () => {
  runInside({ nativeBridge: fakeApp("android") }, ChannelType.ChannelType_Tencent_youxuan, true);
  receive(Ptl.PayStartRsp, { rechargeID: SMALL_DIAMONDS, orderID: "first" });
  // Prepared for another kind of payment than this app's, so it must not count: the report below
  // carries the type of the next answer.
  receive(Ptl.PrePayWechatRsp, { type: ByteDance });
  receive(Ptl.PrePayWechatRsp, { type: TencentYouLiangHui });
  // This order is opened but not prepared. The payment that follows therefore belongs to "first",
  // though "second" is the newer one.
  receive(Ptl.PayStartRsp, { rechargeID: SMALL_DIAMONDS, orderID: "second" });
  expect(unread()).toEqual([]);
  native_to_js.wxPaySuccessCallback();
  expect(sent(Ptl.PayEndReq)).toMatchObject({
    orderID: "first",
    dev: false,
    type: TencentYouLiangHui,
  });
});
