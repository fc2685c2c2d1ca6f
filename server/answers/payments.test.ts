/*
 * Tests the way from an order to its goods: PayStartReq opens the order, PayEndReq reports the
 * payment, and then come the goods, or vouchers in place of the money. Other tests pay with
 * vouchers, or pay for orders after midnight or after the offer's end. The last one registers a
 * sale of its own, so that it can set the stock by hand and log what is delivered or refused.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { useRows } from "@/testing/tables";
import { sell } from "../players/deliveries";
import { mailsOf } from "../players/mails";
import { TestPlayer } from "../TestPlayer";

const { Ok, Limited } = proto.Msg_PayStartRsp.ErrorCode;
const { Succeed, Failed } = proto.Msg_VoucherPayRsp.ErrorCode;
const { CTI_Voucher } = proto.ConstItemID;
const { TarnAndroid, WeChat_IOS_JSAPI } = proto.GamePublishChannelType;
const { RechargeGoodsType_ShopDiamond } = tab.RechargeGoodsType;
const { RewardType_ItemType } = tab.RewardType;

test("an order brings its goods once, and only to who made it", () => {
  const buyer = new TestPlayer({ diamond: 0 });
  const other = new TestPlayer({ diamond: 0 });
  // The first and the fourth pack, so that a report below can name another pack than the one
  // ordered.
  const [small, , , large] = tab.Data.RechargeTable.filter(
    ({ GoodsType }) => GoodsType === RechargeGoodsType_ShopDiamond,
  );
  buyer.send(Ptl.PayStartReq, { rechargeID: small!.ID });
  const { errCode, orderID } = buyer.received(Ptl.PayStartRsp);
  expect(errCode).toBe(Ok);

  // The order belongs to the buyer, so this report from another player must bring nothing.
  other.send(Ptl.PayEndReq, { orderID, rechargeID: small!.ID });
  // Every plain object inherits a property of this name, so a bare lookup by order id would find
  // something that is no order.
  buyer.send(Ptl.PayEndReq, { orderID: "constructor", rechargeID: small!.ID });
  // Names the large pack, but the order decides: the small one is delivered.
  buyer.send(Ptl.PayEndReq, { orderID, rechargeID: large!.ID, dev: true });
  // The same order again is answered without bringing goods a second time.
  buyer.send(Ptl.PayEndReq, { orderID, rechargeID: small!.ID, dev: true });
  // Each is answered, or the client would go on telling.
  expect(buyer.unread).toEqual([
    "PayEndRsp",
    "SyncRoleDiamond",
    "BuyShopGoodsRsp",
    "ShenHaoGiftInfoRsp",
    "PayEndRsp",
    "PayEndRsp",
  ]);
  // The first of each pack counts double.
  expect(buyer.player.role.diamond).toBe(2 * 10 * small!.Price);
  expect(other.player.role.diamond).toBe(0);
});

test("on iOS a prepayment follows the order; what is paid in an app, the client needn't report", () => {
  const buyer = new TestPlayer({ diamond: 0 });
  const [pack] = tab.Data.RechargeTable.filter(
    ({ GoodsType }) => GoodsType === RechargeGoodsType_ShopDiamond,
  );
  const order = (type: proto.GamePublishChannelType) => {
    buyer.send(Ptl.PayStartReq, { rechargeID: pack!.ID, type });
    return buyer.received(Ptl.PayStartRsp).orderID;
  };
  const orderID = order(WeChat_IOS_JSAPI);
  // The prepayment carries the id of the order itself.
  expect(buyer.received(Ptl.PrePayWechatRsp)).toMatchObject({ prepayID: orderID });
  // The order and its prepayment bring no diamonds as long as no payment is reported.
  expect(buyer.player.role.diamond).toBe(0);
  order(TarnAndroid);
  // The goods are here without a PayEndReq. They count double because the earlier order for the
  // same pack was never paid.
  expect(buyer.player.role.diamond).toBe(2 * 10 * pack!.Price);
});

test("a grade's gift is for sale once, to whoever has reached the grade", () => {
  const buyer = new TestPlayer({ diamond: 0 });
  // The gifts of the grades in one list, in the order of the grade table. A new player can order
  // the first but not the second.
  const [gift, later] = tab.Data.RankScoreRewardTable.flatMap(
    ({ GiftBagID }) => tab.Data.GiftBagTableByGiftBagID.getValue(GiftBagID) ?? [],
  );
  const order = ({ RechargeID }: tab.GiftBagTable) => {
    buyer.send(Ptl.PayStartReq, { rechargeID: RechargeID });
    return buyer.received(Ptl.PayStartRsp);
  };
  expect(order(later!).errCode).toBe(Limited);
  // Both orders are opened before either is paid, so neither is stopped by the other.
  const [{ orderID }, second] = [order(gift!), order(gift!)];
  buyer.send(Ptl.PayEndReq, { orderID });
  const { Rewards, score, boughtNum } = buyer.received(Ptl.BuyRankGiftRsp);
  expect([score, boughtNum]).toEqual([10, 1]);
  expect(Rewards[0]).toMatchObject({ rewardId: gift!.AwardIDSet[0] });
  // In the middle of a list an opened box would look like one more prize.
  expect(Rewards.length).toBeGreaterThan(3);
  for (const { rewardType } of Rewards) expect(rewardType).toBe(RewardType_ItemType);
  expect(buyer.player.role.diamond).toBe(gift!.AwardCountSet[0]);

  // Both orders were opened while it could still be bought.
  buyer.send(Ptl.PayEndReq, { orderID: second!.orderID });
  // The second payment brings no second gift, so the diamonds stay as they were.
  expect(buyer.player.role.diamond).toBe(gift!.AwardCountSet[0]);
  buyer.player.add({ [CTI_Voucher]: 10_000 });
  buyer.send(Ptl.VoucherPayReq, { rechargeId: gift!.RechargeID, rechargeTimes: 1 });
  expect(buyer.received(Ptl.VoucherPayRsp).result).toBe(Failed);
  // A purchase that fails must not take any vouchers.
  expect(buyer.player.item(CTI_Voucher)?.count).toBe(10_000);
  expect(order(gift!).errCode).toBe(Limited);
  // Its money comes back.
  const { Price } = tab.Data.RechargeTableByID.getValue(gift!.RechargeID)!;
  buyer.takeMail();
  // Ten vouchers come back for each unit of the price, so an order at a price of 6 returns 60.
  expect(buyer.player.item(CTI_Voucher)?.count).toBe(10_000 + 10 * Price);
});

test("what was ordered before midnight and paid after it leaves all of the new day", () => {
  const buyer = new TestPlayer();
  const { MaxBuyCnt, RechargeID: rechargeID } = tab.Data.AdCouponReward[0]!;
  // One order more than can be bought in a day. As none of them is paid yet, the limit isn't used
  // up.
  const orders = Array.from({ length: MaxBuyCnt + 1 }, () => {
    buyer.send(Ptl.PayStartReq, { rechargeID });
    return buyer.received(Ptl.PayStartRsp).orderID;
  });
  pass(24 * 3600);
  // The first MaxBuyCnt payments count for the day of their order and leave the new day at 0; the
  // surplus one counts for the new day. With a limit of 3 the counts are 0, 0, 0, 1.
  const boughtToday = orders.map((orderID) => {
    buyer.send(Ptl.PayEndReq, { orderID });
    return buyer.received(Ptl.BuyAdCouponNotice).payCnt;
  });
  // One more than the day before had.
  expect(boughtToday).toEqual([...Array(MaxBuyCnt).fill(0), 1]);
});

test("what the server can't deliver is not for sale", () => {
  const client = new TestPlayer();
  // One is a real offer that hasn't begun for this player, the other an id without a row.
  const { OneYuan, Unknown } = { OneYuan: 4002, Unknown: -1 };
  for (const rechargeID of [OneYuan, Unknown]) {
    client.send(Ptl.PayStartReq, { rechargeID });
    expect(client.received(Ptl.PayStartRsp)).toMatchObject({ errCode: Limited, rechargeID });
  }
});

test("whoever pays for what is sold out gets all of it back, in one mail", () => {
  const client = new TestPlayer();
  const { RechargeGoodsType_FirstRechargeLoginReward: once } = tab.RechargeGoodsType;
  const { ID: rechargeID, Price } = tab.Data.RechargeTable.find((row) => row.GoodsType === once)!;
  // These goods are sold once per player, but none of the forty orders is paid yet while they are
  // opened.
  const orders = Array.from({ length: 40 }, () => {
    client.send(Ptl.PayStartReq, { rechargeID });
    return client.received(Ptl.PayStartRsp).orderID;
  });
  client.takeMail();
  const before = mailsOf(client.player).length;
  for (const orderID of orders) client.send(Ptl.PayEndReq, { orderID });
  // The refunds are gathered in a single mail, where one for each would make 39.
  expect(mailsOf(client.player)).toHaveLength(before + 1);
  client.takeMail();
  // One order is delivered and 39 are paid back: at a price of 6 that is 39 * 60 = 2340 vouchers.
  expect(client.player.item(CTI_Voucher)?.count).toBe(39 * 10 * Price);
});

test("vouchers pay for goods in place of money, any number at once", () => {
  const client = new TestPlayer({ diamond: 0 });
  const small = tab.Data.RechargeTable.find(
    ({ GoodsType }) => GoodsType === RechargeGoodsType_ShopDiamond,
  )!;
  const price = 10 * small.Price;
  // One voucher short of three packs, so that three must fail while two can be paid.
  client.player.add({ [CTI_Voucher]: 3 * price - 1 });
  const buy = (rechargeTimes: number, rechargeId = small.ID) => {
    client.send(Ptl.VoucherPayReq, { rechargeId, rechargeTimes });
    return client.received(Ptl.VoucherPayRsp).result;
  };
  // A count of 0 or below has to fail as well; multiplied with the price, -1 would otherwise add
  // vouchers instead of taking them.
  for (const times of [3, 0, -1]) expect(buy(times)).toBe(Failed);
  expect(buy(1, -1)).toBe(Failed);
  expect(client.player.role.diamond).toBe(0);
  expect(buy(2)).toBe(Succeed);
  const { goods, boughtNum } = client.received(Ptl.BuyShopGoodsRsp);
  // Two packs bring the diamonds of three, because the first counts double.
  expect([goods[0]?.rewardCount, boughtNum]).toEqual([3 * 10 * small.Price, 2]);
  expect(client.player.role.diamond).toBe(3 * 10 * small.Price);
  // From three prices less one, two prices are taken, which leaves one price less one.
  expect(client.player.item(CTI_Voucher)?.count).toBe(price - 1);
  const [vouchers] = tab.Data.VoucherTable;
  client.player.add({ [CTI_Voucher]: 10_000 });
  // Vouchers can't be bought with vouchers, and the 10,000 added above rule out that a lack of
  // them is the reason.
  expect(buy(1, vouchers!.RechargeID)).toBe(Failed);
});

test("what was ordered in time is delivered after the offer's end, but no more than there were", () => {
  const { RechargeGoodsType_WeekengGifgBag: GoodsType } = tab.RechargeGoodsType;
  // This row ties the recharge 1 to the kind of goods for which the test registers its own sale.
  useRows({ RechargeTable: [{ ID: 1, Price: 6, GoodsType }] });
  // The handlers below read this variable, but deliver doesn't lower it: the stock changes just
  // where the test assigns it.
  let left = 2;
  const told: string[] = [];
  sell(GoodsType, {
    left: () => left,
    deliver: (_player, _goods, count) => told.push(`${count} delivered`),
    refuse: () => told.push("refused"),
  });
  const buyer = new TestPlayer();
  const order = () => {
    buyer.send(Ptl.PayStartReq, { rechargeID: 1 });
    return buyer.received(Ptl.PayStartRsp);
  };
  // Three orders are opened while there are two left.
  const orders = [order(), order(), order()];
  // The offer is over: new orders are refused, as the next line shows, while the three from before
  // are still open.
  left = 0;
  expect(order().errCode).toBe(Limited);
  for (const { orderID } of orders) buyer.send(Ptl.PayEndReq, { orderID });
  // The first two orders are covered by the stock at the time of ordering. The third goes beyond
  // it, and as nothing is left now either, it is refused.
  expect(told).toEqual(["1 delivered", "1 delivered", "refused"]);

  // Of two orders for the last one, the second is paid when there is a new one.
  left = 1;
  const [first, second] = [order(), order()];
  buyer.send(Ptl.PayEndReq, { orderID: first.orderID });
  // The first payment has used up the one that there was when both were ordered. The stock still
  // says 1, which counts as a new one, so this order is delivered too.
  buyer.send(Ptl.PayEndReq, { orderID: second.orderID });
  // Skips the three entries logged by the first part of the test.
  expect(told.slice(3)).toEqual(["1 delivered", "1 delivered"]);
});
