import { hostSystem, nativeApp } from "@/engine";
import { atStart } from "@/Logic/Common/account/account";
import { Native2JsInterface } from "@/Logic/Common/account/Native2JsInterface";
import { Role } from "@/Logic/Common/account/Role";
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

interface Order extends Pick<proto.Msg_PayStartRsp, "orderID" | "rechargeID"> {
  /** Whose it is, by their role's id. */
  readonly buyer: string;
}

/** The order opened last: what the server says of payments later is about this one. */
let lastOrder: Order = { buyer: "", orderID: "", rechargeID: 0 };

interface Report extends Order, Pick<proto.Msg_PayEndReq, "type" | "dev"> {}

/**
 * Of what was paid, until the server has answered: while a player pays, the line may break, or
 * somebody else log in.
 */
let reports: Report[];
atStart(() => (reports = []));

const isOwn = ({ buyer }: Order): boolean => buyer === Role.Instance.roleData?.id;

/** What costs money is ordered, paid at the host, and then reported as paid. */
export default function listen(): void {
  Net.listen(Ptl.PayStartRsp, ({ errCode, rechargeID, orderID }) => {
    if (errCode === Ok) {
      lastOrder = { buyer: Role.Instance.ID, rechargeID, orderID };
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
    reports.filter(isOwn).forEach(send);
  });

  Net.listen(Ptl.PayEndRsp, () => {
    const answered = reports.find(isOwn);
    reports = reports.filter((report) => report !== answered);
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
  if (!isOwn(report)) return;
  send(report);
  // Whoever taps again before the goods are there would buy twice.
  Waiting.WaitPtl(Ptl.PayEndRsp);
}

const send = ({ orderID, rechargeID, type, dev }: Report): void =>
  Net.request(Ptl.PayEndReq, { orderID, rechargeID, type, dev });
