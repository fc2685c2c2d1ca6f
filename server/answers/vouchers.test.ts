/*
 * Buys voucher packs through the payment messages and checks when the bonus is added and when it
 * is not.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { TestPlayer } from "../TestPlayer";

test("the first of each pack brings more, as long as the account is young", () => {
  const buyer = new TestPlayer();
  const [small, large] = tab.Data.VoucherTable;
  const buy = ({ RechargeID }: tab.VoucherTable) => {
    buyer.send(Ptl.PayStartReq, { rechargeID: RechargeID });
    buyer.send(Ptl.PayEndReq, { orderID: buyer.received(Ptl.PayStartRsp).orderID });
    return buyer.received(Ptl.BuyVoucherPush).items[0]?.rewardCount;
  };
  // If a pack awards 60 with a bonus of 30, the two purchases bring 90 and 60.
  expect([buy(small!), buy(small!)]).toEqual([small!.AwardCnt + small!.Bonus, small!.AwardCnt]);
  buyer.send(Ptl.VoucherInfoReq);
  const { bonusBeginTS, buyVouchIds } = buyer.received(Ptl.VoucherInfoRsp);
  expect([bonusBeginTS, buyVouchIds]).toEqual([buyer.player.role.createRoleUTC, [small!.ID]]);

  // The duration is in days, the clock moves in seconds. The large pack hasn't been bought yet, so
  // only the age of the account can cost it the bonus.
  pass(tab.Data.GetKeyValue_ConfigTable().VoucherTableBonusDuration * 24 * 3600);
  expect(buy(large!)).toBe(large!.AwardCnt);
  const bought = 2 * small!.AwardCnt + small!.Bonus + large!.AwardCnt;
  expect(buyer.player.item(proto.ConstItemID.CTI_Voucher)?.count).toBe(bought);
});
