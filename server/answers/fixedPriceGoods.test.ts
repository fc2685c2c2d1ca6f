/*
 * Buys goods of the fixed-price shop with vouchers and checks the answers, the weekly limits and
 * what reaches the player. Expected limits and box contents are read from the tables, so most
 * numbers here follow them when they change.
 */
import { expect, test } from "vitest";
import { getFixedContents } from "@/Logic/Common/items/boxContents";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { TestPlayer } from "../TestPlayer";

const { CTI_Voucher } = proto.ConstItemID;
const { Succeed, Failed } = proto.Msg_VoucherPayRsp.ErrorCode;
const WEEK = 7 * 24 * 3600;

/**
 * Starts without diamonds and gold, so that all found later came from a purchase. The score has to
 * be high enough for the shop to be open, and the vouchers pay for everything bought.
 */
function visitor() {
  const client = new TestPlayer({ diamond: 0, gold: 0 });
  client.player.role.rankData.historyMaxScore = 1000;
  client.player.add({ [CTI_Voucher]: 10_000 });
  return client;
}

test("several at once come in one answer; each week so many are sold", () => {
  const client = visitor();
  const shop = () => {
    client.send(Ptl.GetShopInfoReq);
    return client.received(Ptl.GetShopInfoRsp);
  };
  const index = shop().fixedCashList.findIndex(({ goods }) => goods.rewardId === 4);
  const { rechargeID } = shop().fixedCashList[index]!;
  // Relies on the limits table having its rows in the same order as the list that the shop shows.
  const limit = tab.Data.ShopFixedCashGoodsTable[index]!.LimitBuyTimes;
  const buy = (rechargeTimes: number) => {
    client.send(Ptl.VoucherPayReq, { rechargeId: rechargeID, rechargeTimes });
    return client.received(Ptl.VoucherPayRsp).result;
  };
  // One too many refuses the whole purchase; it isn't cut down to the limit.
  expect(buy(limit + 1)).toBe(Failed);
  // With a best score of 0 the shop is closed, and even a single piece is refused.
  client.player.role.rankData.historyMaxScore = 0;
  expect(buy(1)).toBe(Failed);
  client.player.role.rankData.historyMaxScore = 1000;
  expect(buy(limit - 1)).toBe(Succeed);
  const { goods, boughtNum, ...answer } = client.received(Ptl.BuyShopGoodsRsp);
  expect([answer.index, boughtNum]).toEqual([index, limit - 1]);
  expect(goods[0]).toMatchObject({ rewardType: tab.RewardType.RewardType_BoxType, rewardId: 4 });
  // The one answer has been read above, so a second one would mean that the pieces were delivered
  // one by one.
  expect(client.unread).not.toContain("BuyShopGoodsRsp");

  expect([buy(1), client.received(Ptl.BuyShopGoodsRsp).boughtNum]).toEqual([Succeed, limit]);
  // The record goes by the position in the table, which starts at 1, while the index in the list
  // starts at 0.
  expect([buy(1), shop().fixedCashRecord.get(index + 1)]).toEqual([Failed, limit]);
  pass(WEEK);
  expect([shop().fixedCashRecord.get(index + 1), buy(1)]).toEqual([0, Succeed]);
});

test("a box that always holds the same brings just what is shown of it, each time", () => {
  const client = visitor();
  const { ID: rechargeId } = tab.Data.RechargeTable.find(
    ({ GoodsDesc }) => GoodsDesc === "补给箱",
  )!;
  client.send(Ptl.VoucherPayReq, { rechargeId, rechargeTimes: 2 });
  // The box itself comes first in the answer, followed by what was in it.
  const [box, ...contents] = client.received(Ptl.BuyShopGoodsRsp).goods;
  const counts = (rewards: readonly proto.RewardSimpleInfo[], times = 1) =>
    rewards.map(({ rewardId, rewardCount }) => [rewardId, times * rewardCount]);
  const shown = getFixedContents(tab.Data.BoxTableByBoxID.getValue(box!.rewardId)!);
  // Two boxes have to bring twice the contents shown for one.
  expect(counts(contents)).toEqual(counts(shown, 2));
  // The visitor began with nothing, so each of the two boxes brought 1000 gold and 50 diamonds.
  expect([client.player.role.gold, client.player.role.diamond]).toEqual([2000, 100]);
});
