/*
 * Checks that the voucher question can't make a player pay twice or for the wrong goods. Each test
 * starts with the popup open for order 1001, and plays the server's part itself by way of
 * `receive`, so it decides when an answer comes, or whether one does.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { DaiJinJuanID } from "@/Logic/Common/account/Role";
import { GetPopLayer, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap, textOf } from "@/testing/stage";

const { Failed } = proto.Msg_VoucherPayRsp.ErrorCode;

beforeAll(prepareClient);
beforeEach(async () => {
  emptyScene();
  connect();
  logIn({ items: [{ staticId: DaiJinJuanID, count: 300 }] });
  const question = await openPopup("prefab/VoucherPay");
  // Says 200 vouchers although the player has 300; the first test expects 300 on the screen.
  question?.setView(120, 200, 1001, 2);
  await run(0.3);
});

test("a double tap pays once; after a refusal the player can try again", async () => {
  expect(textOf("prefab_VoucherPay").split("\n")).toEqual(expect.arrayContaining(["x120", "300"]));
  tap("btnOk");
  tap("btnOk");
  expect(sent(Ptl.VoucherPayReq)).toMatchObject({ rechargeId: 1001, rechargeTimes: 2 });
  // The one request has been taken out by `sent`, so nothing may be left from the second tap.
  expect(unread()).toEqual([]);

  receive(Ptl.VoucherPayRsp, { result: Failed });
  await run();
  expect(textOf("BlackTips")).toBe("错误码:1");
  tap("btnOk");
  expect(unread()).toEqual(["VoucherPayReq"]);

  // An answer without a `result` counts as success and closes the popup.
  receive(Ptl.VoucherPayRsp);
  await run(0.2);
  expect(GetPopLayer("prefab/VoucherPay")).toBeNull();
});

test("whoever doesn't know whether they have paid isn't asked to pay again", async () => {
  tap("btnOk");
  // Comes while the payment is still unanswered, which is what makes the popup close.
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect);
  await run(0.2);
  expect(GetPopLayer("prefab/VoucherPay")).toBeNull();
});

test("a new day, which may sell other goods for the same order, takes the question back", async () => {
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NewDay);
  // Pressed before the popup has had time to vanish, so the press itself must be ignored.
  tap("btnOk");
  expect(unread()).not.toContain("VoucherPayReq");
  await run(0.2);
  expect(GetPopLayer("prefab/VoucherPay")).toBeNull();
});
