import { randomUUID } from "node:crypto";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { payment, purchase } from "../occasions";
import { countDeed } from "../players/deeds";
import {
  type Contents,
  canBuy,
  contentsOf,
  deliver,
  leftToBuy,
  refuse,
} from "../players/deliveries";
import type { Player } from "../players/Player";
import { keep } from "../players/PlayerData";
import type { World } from "../World";

const { CTI_Voucher } = proto.ConstItemID;
const { RechargeGoodsType_VocherGift } = tab.RechargeGoodsType;
const { TaskFinishType_RechargeCount, TaskFinishType_RechargeAmount } = tab.TaskFinishType;
const { Ok, Limited } = proto.Msg_PayStartRsp.ErrorCode;
const { Succeed, Failed } = proto.Msg_VoucherPayRsp.ErrorCode;

/** How many vouchers it takes in the place of a yuan. */
const PER_YUAN = 10;

/** Many are opened and never paid: the oldest go. */
const MOST_ORDERS = 50;

interface Order {
  readonly rechargeID: number;
  /**
   * How many could be bought when it was opened, less what was bought since: who ordered in time
   * gets the goods, though their offer may have ended before they were paid.
   */
  left: number;
  readonly contents?: Contents;
}

/** What was ordered and isn't paid, by order id. */
const ordersOf = keep<{ openOrders: Record<string, Order> }>({ openOrders: {} });

function countSale(player: Player, rechargeID: number, count: number, world: World): void {
  // What is gone can't be delivered to the player's other orders.
  for (const order of Object.values(ordersOf(player).openOrders))
    if (order.rechargeID === rechargeID) order.left -= count;
  const goods = tab.Data.RechargeTableByID.getValue(rechargeID);
  if (goods) purchase.happen(player, goods, world);
}

answer(Ptl.PayStartReq, ({ rechargeID }, player) => {
  const left = leftToBuy(player, rechargeID);
  if (left < 1) {
    player.send(Ptl.PayStartRsp, { errCode: Limited, rechargeID });
    return;
  }
  const { openOrders } = ordersOf(player);
  const orderID = randomUUID();
  openOrders[orderID] = { rechargeID, left, contents: contentsOf(player, rechargeID) };
  for (const oldest of Object.keys(openOrders).slice(0, -MOST_ORDERS)) delete openOrders[oldest];
  player.send(Ptl.PayStartRsp, { errCode: Ok, rechargeID, orderID });
});

// Nobody pays at a local server: that the client calls it paid is enough. What was ordered isn't
// the client's to say.
answer(Ptl.PayEndReq, ({ orderID }, player, world) => {
  const { openOrders } = ordersOf(player);
  const order = openOrders[orderID];
  delete openOrders[orderID];
  if (order) complete(player, order, world);
  // Also to a client that lost the first answer, and tells of the order again.
  player.send(Ptl.PayEndRsp);
});

function complete(player: Player, { rechargeID, left, contents }: Order, world: World): void {
  // A new day may have brought more.
  const available = Math.max(left, leftToBuy(player, rechargeID));
  if (!deliver(player, rechargeID, 1, available, contents)) {
    refuse(player, rechargeID);
    return;
  }
  countSale(player, rechargeID, 1, world);
  const yuan = tab.Data.RechargeTableByID.getValue(rechargeID)?.Price ?? 0;
  countDeed(player, TaskFinishType_RechargeCount);
  countDeed(player, TaskFinishType_RechargeAmount, yuan);
  payment.happen(player, yuan);
}

answer(Ptl.VoucherPayReq, ({ rechargeId, rechargeTimes }, player, world) => {
  const goods = tab.Data.RechargeTableByID.getValue(rechargeId);
  const price = PER_YUAN * (goods?.Price ?? 0) * rechargeTimes;
  // Who buys none, or fewer, pays nothing, and would get something for it.
  const isPaid =
    price > 0 &&
    goods?.GoodsType !== RechargeGoodsType_VocherGift &&
    canBuy(player, rechargeId, rechargeTimes) &&
    player.pay({ [CTI_Voucher]: price }) &&
    deliver(player, rechargeId, rechargeTimes);
  if (isPaid) countSale(player, rechargeId, rechargeTimes, world);
  player.send(Ptl.VoucherPayRsp, { result: isPaid ? Succeed : Failed });
});
