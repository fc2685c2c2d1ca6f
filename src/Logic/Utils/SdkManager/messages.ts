import { hostSystem, nativeApp } from "@/engine";
import { forEachAccount } from "@/Logic/Common/account/account";
import { Native2JsInterface } from "@/Logic/Common/account/Native2JsInterface";
import { LoginData } from "@/Logic/Login/LoginData";
import { ShowTips } from "@/Logic/Utils/GameUtils/tips";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Sound } from "@/Logic/Utils/Sound";
import { Waiting } from "@/Logic/Utils/Waiting";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { Analytics, CAEvtID, CAEvtName } from "@/Update/Analytics";
import { hasDeveloperPayment } from "@/Update/wechat_ver";
import { refusePayment } from "./hostPayments";

const { ChannelType } = tab;
const { ByteDance, TencentYouLiangHui, WeChat_Android_MIDS, WeChat_IOS_JSAPI } =
  proto.GamePublishChannelType;
const { Ok, Pending, Limited, Forbidden, Other } = proto.Msg_PayStartRsp.ErrorCode;

/** Why there is no order, as keys of the tips table. */
const refusals = {
  [Pending]: "PayOrderPending",
  [Limited]: "UnableToBuy",
  [Forbidden]: "ForbiddenPayOfAccount",
  [Other]: "PayOtherError",
} as const;

const ONE_YUAN_OFFER = 4002;

type Order = Pick<proto.Msg_PayStartRsp, "orderID" | "rechargeID">;

/** The order opened last: what the server says of payments later is about this one. */
let lastOrder: Order = { orderID: "", rechargeID: 0 };

/** Of what was paid, until the server has answered: while the player pays, the line may break. */
let reports: Pick<proto.Msg_PayEndReq, "orderID" | "rechargeID" | "type" | "dev">[];
forEachAccount(() => (reports = []));

/** What costs money is ordered, paid at the host, and then reported as paid. */
export default function listen(): void {
  Net.listen(Ptl.PayStartRsp, ({ errCode, rechargeID, orderID }) => {
    if (errCode === Ok) {
      lastOrder = { rechargeID, orderID };
      pay(lastOrder);
      return;
    }
    ShowTips(refusals[errCode]);
    if (rechargeID === ONE_YUAN_OFFER)
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyClosedOneYuan2Buy);
  });

  Net.listen(Ptl.PrePayWechatRsp, ({ type, prepayID, timestamp, noncestr, sign }) => {
    const order = lastOrder;
    const paid = () => reportPaid(order, type);
    if (type === TencentYouLiangHui)
      Native2JsInterface.getInstance().pullWxPay(prepayID, timestamp, noncestr, sign, paid);
    // Orders from a computer bear the same type, and are paid by then.
    else if (type === WeChat_IOS_JSAPI && hostSystem() === "ios")
      SdkManager.Instance.PayWeChat(timestamp, noncestr, prepayID, sign, order.rechargeID, paid);
  });

  Net.listen(Ptl.LoginRsp, ({ result }) => {
    if (result !== proto.Msg_LoginRsp.ErrorCode.Succeed) return;
    for (const report of reports) Net.request(Ptl.PayEndReq, report);
  });

  Net.listen(Ptl.PayEndRsp, () => {
    reports.shift();
    const goods = tab.Data.RechargeTableByID.getValue(lastOrder.rechargeID);
    if (goods?.GoodsType === tab.RechargeGoodsType.RechargeGoodsType_ShopDiamond)
      Analytics.Instance.EventSuccess(CAEvtID.EventTracking, CAEvtName.RechargeDiamond);
    // Paying may have stopped it.
    Sound.Instance.replayMusic();
  });
}

function pay(order: Order): void {
  const { orderID, rechargeID } = order;
  const { uid, loginGroup } = LoginData.Instance;
  const sdk = SdkManager.Instance;
  switch (sdk.getChannelType()) {
    case ChannelType.ChannelType_TikTok:
      sdk.Pay(rechargeID, orderID, uid, loginGroup, () => reportPaid(order, ByteDance));
      break;
    case ChannelType.ChannelType_TARN:
    case ChannelType.ChannelType_TarnTest:
    case ChannelType.ChannelType_Tarn1ZheTest:
      Native2JsInterface.getInstance().pay(orderID, uid, rechargeID);
      break;
    case ChannelType.ChannelType_WechatGame:
      // On iOS the host needs a prepayment first, which the server sends by itself.
      if (hostSystem() !== "ios")
        sdk.PayWeChat(0, "", orderID, "", rechargeID, () => reportPaid(order, WeChat_Android_MIDS));
      break;
    default:
      if (hasDeveloperPayment) reportPaid(order, TencentYouLiangHui, true);
      // An app may get a prepayment.
      else if (!nativeApp()) refusePayment();
  }
}

function reportPaid(order: Order, type: proto.GamePublishChannelType, dev = false): void {
  const report = { ...order, type, dev };
  reports.push(report);
  Net.request(Ptl.PayEndReq, report);
  // Whoever taps again before the goods are there would buy twice.
  Waiting.WaitPtl(Ptl.PayEndRsp);
}
