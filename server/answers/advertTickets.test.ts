/*
 * Buys packs of advert tickets in two ways, by an order that is started and ended and by vouchers,
 * and checks the notice, the tickets gained and the daily limit.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { TestPlayer } from "../TestPlayer";

test("advert tickets are for sale so many times a day", () => {
  const client = new TestPlayer();
  const [offer] = tab.Data.AdCouponReward;
  const buy = () => {
    client.send(Ptl.PayStartReq, { rechargeID: offer!.RechargeID });
    const { errCode, orderID } = client.received(Ptl.PayStartRsp);
    // A refused start is not followed by an end, so the helper can also be used beyond the limit.
    if (errCode === proto.Msg_PayStartRsp.ErrorCode.Ok) client.send(Ptl.PayEndReq, { orderID });
    return errCode;
  };
  const tickets = () => client.player.item(proto.ConstItemID.CTI_AdvertTicket)?.count ?? 0;
  const before = tickets();
  buy();
  expect(client.received(Ptl.BuyAdCouponNotice)).toMatchObject({ payCnt: 1, result: 0 });
  expect(tickets()).toBe(before + 20);
  // Starts at 1 because one pack is already bought. The loop uses up the rest of the limit, and
  // the next attempt must be refused.
  for (let bought = 1; bought < offer!.MaxBuyCnt; bought++) buy();
  expect(buy()).toBe(proto.Msg_PayStartRsp.ErrorCode.Limited);
  client.send(Ptl.AdCouponInfoReq);
  expect(client.received(Ptl.AdCouponInfoRsp).payCnt).toBe(offer!.MaxBuyCnt);
});

test("vouchers pay for several packs at once, and bring them all", () => {
  const client = new TestPlayer();
  const { CTI_AdvertTicket, CTI_Voucher } = proto.ConstItemID;
  client.player.add({ [CTI_Voucher]: 1000 });
  const tickets = () => client.player.item(CTI_AdvertTicket)?.count ?? 0;
  const before = tickets();
  const [offer] = tab.Data.AdCouponReward;
  client.send(Ptl.VoucherPayReq, { rechargeId: offer!.RechargeID, rechargeTimes: 2 });
  expect(client.received(Ptl.BuyAdCouponNotice).payCnt).toBe(2);
  // Two packs of 20 tickets each, though the notice comes with a count of 2.
  expect(tickets()).toBe(before + 40);
});
