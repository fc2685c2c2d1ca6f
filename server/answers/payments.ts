import { randomUUID } from "node:crypto";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { payment } from "../occasions";
import { countDeed } from "../players/deeds";
import { canBuy, deliver, sell } from "../players/deliveries";
import { keep } from "../players/PlayerData";

const { CTI_Diamond, CTI_Voucher } = proto.ConstItemID;
const { RechargeGoodsType_ShopDiamond, RechargeGoodsType_VocherGift } = tab.RechargeGoodsType;
const { TaskFinishType_RechargeCount, TaskFinishType_RechargeAmount } = tab.TaskFinishType;
const { Ok, Limited } = proto.Msg_PayStartRsp.ErrorCode;
const { Succeed, Failed } = proto.Msg_VoucherPayRsp.ErrorCode;

/** How many diamonds or vouchers a yuan buys, and how many vouchers it takes in its place. */
const PER_YUAN = 10;

/** Many are opened and never paid: the oldest go. */
const MOST_ORDERS = 50;

/** The `RechargeTable` ids of what was ordered and isn't paid, by order id. */
const ordersOf = keep<{ orders: Record<string, number> }>({ orders: {} });

const priceOf = (rechargeID: number): number =>
  tab.Data.RechargeTableByID.getValue(rechargeID)?.Price ?? 0;

sell(RechargeGoodsType_ShopDiamond, {
  deliver: (player, { Price }) => player.add({ [CTI_Diamond]: PER_YUAN * Price }),
});

sell(RechargeGoodsType_VocherGift, {
  deliver: (player, { Price }) => player.add({ [CTI_Voucher]: PER_YUAN * Price }),
});

answer(Ptl.PayStartReq, ({ rechargeID }, player) => {
  if (!canBuy(player, rechargeID)) {
    player.send(Ptl.PayStartRsp, { errCode: Limited, rechargeID });
    return;
  }
  const { orders } = ordersOf(player);
  const orderID = randomUUID();
  orders[orderID] = rechargeID;
  for (const oldest of Object.keys(orders).slice(0, -MOST_ORDERS)) delete orders[oldest];
  player.send(Ptl.PayStartRsp, { errCode: Ok, rechargeID, orderID });
});

// Nobody pays at a local server: that the client calls it paid is enough. What was ordered isn't
// the client's to say.
answer(Ptl.PayEndReq, ({ orderID }, player) => {
  const { orders } = ordersOf(player);
  const rechargeID = orders[orderID];
  if (rechargeID === undefined || !deliver(player, rechargeID)) return;
  delete orders[orderID];
  const yuan = priceOf(rechargeID);
  countDeed(player, TaskFinishType_RechargeCount);
  countDeed(player, TaskFinishType_RechargeAmount, yuan);
  payment.happen(player, yuan);
  player.send(Ptl.PayEndRsp);
});

answer(Ptl.VoucherPayReq, ({ rechargeId, rechargeTimes }, player) => {
  const price = PER_YUAN * priceOf(rechargeId) * rechargeTimes;
  // Who buys none, or fewer, pays nothing, and would get something for it.
  const isPaid =
    price > 0 && canBuy(player, rechargeId, rechargeTimes) && player.pay({ [CTI_Voucher]: price });
  if (isPaid) for (let i = 0; i < rechargeTimes; i++) deliver(player, rechargeId);
  player.send(Ptl.VoucherPayRsp, { result: isPaid ? Succeed : Failed });
});
