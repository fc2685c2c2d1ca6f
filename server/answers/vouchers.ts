import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { sell } from "../players/deliveries";
import type { Player } from "../players/Player";
import { keep } from "../players/PlayerData";
import { itemReward } from "../players/rewards";
import { now } from "../time";

const DAY = 24 * 3600;

/** The packs that the player has bought before. */
const boughtOf = keep<{ voucherPacks: number[] }>({ voucherPacks: [] });

/** The first of each pack brings more, as long as the account is young. */
function bonusOf(player: Player, { ID, Bonus }: tab.VoucherTable): number {
  const { VoucherTableBonusDuration } = tab.Data.GetKeyValue_ConfigTable();
  const end = player.role.createRoleUTC + VoucherTableBonusDuration * DAY;
  return now() < end && !boughtOf(player).voucherPacks.includes(ID) ? Bonus : 0;
}

answer(Ptl.VoucherInfoReq, (_message, player) => {
  player.send(Ptl.VoucherInfoRsp, {
    bonusBeginTS: player.role.createRoleUTC,
    buyVouchIds: boughtOf(player).voucherPacks,
  });
});

// Vouchers don't pay for vouchers, so that there is always one pack.
sell(tab.RechargeGoodsType.RechargeGoodsType_VocherGift, {
  deliver(player, goods) {
    const pack = tab.Data.VoucherTable.find(({ RechargeID }) => RechargeID === goods.ID);
    if (!pack) throw new Error(`There are no vouchers for ${goods.ID}`);
    const count = pack.AwardCnt + bonusOf(player, pack);
    const { voucherPacks } = boughtOf(player);
    if (!voucherPacks.includes(pack.ID)) voucherPacks.push(pack.ID);
    const items = player.give([itemReward(proto.ConstItemID.CTI_Voucher, count)]);
    player.send(Ptl.BuyVoucherPush, { items, voucherID: pack.ID });
  },
});
