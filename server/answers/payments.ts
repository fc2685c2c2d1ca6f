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
  roundOf,
} from "../players/deliveries";
import { addToMail } from "../players/mails";
import type { Player } from "../players/Player";
import { keep } from "../players/PlayerData";
import { itemReward } from "../players/rewards";
import type { World } from "../World";

const { CTI_Voucher } = proto.ConstItemID;
const { RechargeGoodsType_VocherGift } = tab.RechargeGoodsType;
const { TaskFinishType_RechargeCount, TaskFinishType_RechargeAmount } = tab.TaskFinishType;
const { Ok, Limited } = proto.Msg_PayStartRsp.ErrorCode;
const { Succeed, Failed } = proto.Msg_VoucherPayRsp.ErrorCode;
const { TarnAndroid, WeChat_IOS_JSAPI } = proto.GamePublishChannelType;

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
  /** That of the goods, when it was opened. */
  readonly round?: number;
  readonly contents?: Contents;
}

/** What was ordered and isn't paid, by order id. */
const ordersOf = keep<{ openOrders: Record<string, Order> }>({ openOrders: {} });

function countSale(
  player: Player,
  rechargeID: number,
  count: number,
  world: World,
  round = roundOf(player, rechargeID),
): void {
  // What is gone can't be delivered to the player's other orders.
  for (const order of Object.values(ordersOf(player).openOrders))
    if (order.rechargeID === rechargeID && (order.round ?? round) === round) order.left -= count;
  const goods = tab.Data.RechargeTableByID.getValue(rechargeID);
  if (goods) purchase.happen(player, goods, world);
}

answer(Ptl.PayStartReq, ({ rechargeID, type }, player, world) => {
  const left = leftToBuy(player, rechargeID);
  if (left < 1) {
    player.send(Ptl.PayStartRsp, { errCode: Limited, rechargeID });
    return;
  }
  const { openOrders } = ordersOf(player);
  const orderID = randomUUID();
  const round = roundOf(player, rechargeID);
  openOrders[orderID] = { rechargeID, left, round, contents: contentsOf(player, rechargeID) };
  for (const oldest of Object.keys(openOrders).slice(0, -MOST_ORDERS)) delete openOrders[oldest];
  player.send(Ptl.PayStartRsp, { errCode: Ok, rechargeID, orderID });
  // There the player pays for a prepayment, not for the order itself.
  if (type === WeChat_IOS_JSAPI) player.send(Ptl.PrePayWechatRsp, { type, prepayID: orderID });
  // What is paid in an app, its publisher tells the server, and not the client.
  else if (type === TarnAndroid) closeOrder(orderID, player, world);
});

// Nobody pays at a local server: that the client calls it paid is enough. What was ordered isn't
// the client's to say.
answer(Ptl.PayEndReq, ({ orderID }, player, world) => closeOrder(orderID, player, world));

function closeOrder(orderID: string, player: Player, world: World): void {
  const { openOrders } = ordersOf(player);
  const order = Object.hasOwn(openOrders, orderID) ? openOrders[orderID] : undefined;
  delete openOrders[orderID];
  if (order) complete(player, order, world);
  // Also to a client that lost the first answer, and tells of the order again.
  player.send(Ptl.PayEndRsp);
}

function complete(player: Player, order: Order, world: World): void {
  const { rechargeID, left, contents } = order;
  const yuan = tab.Data.RechargeTableByID.getValue(rechargeID)?.Price ?? 0;
  const now = roundOf(player, rechargeID);
  // If its own round has none left, a new one may have brought more.
  const round = left > 0 ? (order.round ?? now) : now;
  const available = Math.max(left, leftToBuy(player, rechargeID));
  if (deliver(player, rechargeID, 1, available, contents, round !== now))
    countSale(player, rechargeID, 1, world, round);
  else {
    refuse(player, rechargeID);
    returnMoney(player, yuan);
  }
  countDeed(player, TaskFinishType_RechargeCount);
  countDeed(player, TaskFinishType_RechargeAmount, yuan);
  payment.happen(player, yuan);
}

function returnMoney(player: Player, yuan: number): void {
  if (yuan <= 0) return;
  addToMail(player, {
    title: "充值返还",
    content: "你购买的商品已经售完，我们把你支付的金额换成了代金券。",
    rewards: [itemReward(CTI_Voucher, PER_YUAN * yuan)],
  });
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
