/*
 * Checks how many goods vouchers pay for and which way a purchase takes: the box for several with
 * vouchers, or a payment in money. Each test starts with a new scene and connection, and sets the
 * player's vouchers by logging in.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { DaiJinJuanID } from "@/Logic/Common/account/Role";
import { GiftBatBuyBox } from "@/Logic/DaiJinJuan/GiftBatBuyBox";
import { Ptl } from "@/Protocol/client_protocol";
import { connect, prepareClient, sent, unread } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, run } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { batchBuyGift, getDJQMaxBuy } from ".";

const have = (count: number) => logIn({ items: [{ staticId: DaiJinJuanID, count }] });

beforeAll(async () => {
  await prepareClient();
  useRows({ RechargeTable: [{ ID: 7, Price: 6 }], ItemTable: [{ ID: DaiJinJuanID }] });
});
beforeEach(() => {
  emptyScene();
  connect();
});

// 59 vouchers are too few for one good and 250 are enough for four; 100000 would pay for far more,
// but the cap of 100 holds.
test.each([
  [0, 0],
  [59, 0],
  [250, 4],
  [100000, 100],
])("%i vouchers pay for %i goods of 6 yuan", (count, goods) => {
  have(count);
  expect(getDJQMaxBuy(6)).toBe(goods);
});

test("with vouchers several gift bags can be bought, but no more than are left", async () => {
  const setGiftView = vi.spyOn(GiftBatBuyBox.prototype, "setGiftView");
  have(250);
  await batchBuyGift(10, 7, 3);
  await batchBuyGift(2, 7, 3);
  // The second number is the smaller of what 250 vouchers pay for, 4, and what is left, 10 or 2.
  expect(setGiftView.mock.calls).toEqual([
    [7, 4, 3, 10],
    [7, 2, 3, 2],
  ]);
  expect(unread()).toEqual([]);
});

test("without vouchers money pays; what can't be bought is only logged", async () => {
  const warned = vi.spyOn(console, "warn").mockImplementation(() => {});
  have(0);
  await batchBuyGift(10, 7, 3);
  expect(sent(Ptl.PayStartReq).rechargeID).toBe(7);
  have(250);
  // No recharge row has ID 8, so there is no price and nothing counts as affordable: in spite of
  // 250 vouchers this goes the way of money.
  await batchBuyGift(10, 8, 3);
  await run();
  expect(warned).toHaveBeenCalledWith("cannot find rechargeID: 8");
  expect(unread()).toEqual([]);
});
