import { randomUUID } from "node:crypto";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { deliveries, PER_YUAN } from "../players/deliveries";
import type { Player } from "../players/Player";

const { Ok, Limited } = proto.Msg_PayStartRsp.ErrorCode;
const { Succeed, Failed } = proto.Msg_VoucherPayRsp.ErrorCode;

answer(Ptl.PayStartReq, ({ rechargeID }, player) => {
  if (!deliveryOf(rechargeID)) {
    player.send(Ptl.PayStartRsp, { errCode: Limited, rechargeID });
    return;
  }
  const orderID = randomUUID();
  player.data.orders[orderID] = rechargeID;
  player.send(Ptl.PayStartRsp, { errCode: Ok, rechargeID, orderID });
});

// Nobody pays at a local server: that the client calls it paid is enough. What was ordered isn't
// the client's to say.
answer(Ptl.PayEndReq, ({ orderID }, player) => {
  const { orders } = player.data;
  const deliver = deliveryOf(orders[orderID] ?? 0);
  if (!deliver) return;
  delete orders[orderID];
  deliver(player);
  player.send(Ptl.PayEndRsp);
});

answer(Ptl.VoucherPayReq, ({ rechargeId, rechargeTimes }, player) => {
  const deliver = deliveryOf(rechargeId);
  const yuan = tab.Data.RechargeTableByID.getValue(rechargeId)?.Price ?? 0;
  const price = PER_YUAN * yuan * rechargeTimes;
  // Who buys none, or fewer, pays nothing, and would get something for it.
  const isPaid = deliver && price > 0 && player.pay({ [proto.ConstItemID.CTI_Voucher]: price });
  if (isPaid) for (let i = 0; i < rechargeTimes; i++) deliver(player);
  player.send(Ptl.VoucherPayRsp, { result: isPaid ? Succeed : Failed });
});

function deliveryOf(rechargeID: number): ((player: Player) => void) | null {
  const goods = tab.Data.RechargeTableByID.getValue(rechargeID);
  const deliver = goods && deliveries[goods.GoodsType];
  return deliver ? (player) => deliver(player, goods) : null;
}
