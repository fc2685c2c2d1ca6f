/*
 * Checks that a gift bought twice in one voucher payment is delivered twice and then counts as
 * used up.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { payment } from "../occasions";
import { leftToBuy } from "../players/deliveries";
import { TestPlayer } from "../TestPlayer";

const { CTI_Voucher, CTI_Diamond } = proto.ConstItemID;

test("who pays for two gifts at once gets two", () => {
  const client = new TestPlayer();
  const { player } = client;
  const [gift] = tab.Data.ShenHaoGiftTable;
  const { RechargeID: rechargeId, RewardID, RewardCount } = gift!;
  // Reaches the total at which gifts open; before that none is on sale.
  payment.happen(player, 100);
  player.add({ [CTI_Voucher]: 10_000 });
  const { diamond } = player.role;
  client.send(Ptl.VoucherPayReq, { rechargeId, rechargeTimes: 2 });
  // Compared with the diamonds held just before, so earlier ones don't count.
  expect(player.role.diamond - diamond).toBe(2 * RewardCount[RewardID.indexOf(CTI_Diamond)]!);
  expect(leftToBuy(player, rechargeId)).toBe(0);
});
