import { askHost, douyin, type HostPayment, hostSystem, wechat } from "@/engine";
import { LoginData } from "@/Logic/Login/LoginData";
import { tab } from "@/Table/table_gen";
import { operator } from "@/Update/operator";
import { ShowTipsOfCustomString } from "../GameUtils/tips";
import { reportTikTok } from "./hooks";
import { IsReview } from "./review";

const PAID = 2;

/** What the player hears where there is no way to pay. */
export function refusePayment(): void {
  ShowTipsOfCustomString("当前环境无法支付");
}

/** Lets the player pay an order in the Douyin host. On iOS nothing may be sold there. */
export function Pay(
  rechargeID: number,
  orderID: string,
  account: string,
  group: string,
  paid: () => void,
): void {
  const goods = tab.Data.RechargeTableByID.getValue(rechargeID);
  if (!goods) {
    console.error(`cannot find rechargeID: ${rechargeID}`);
    return;
  }
  if (hostSystem() !== "android") {
    refusePayment();
    return;
  }
  const extra = {
    openid: account.slice(account.indexOf("_") + 1),
    svc_group: group,
    price: goods.Price,
    order_id: orderID,
  };
  askHost(() =>
    douyin()?.requestGamePayment?.({
      ...paymentOf(goods, group),
      customId: orderID,
      extraInfo: JSON.stringify(extra),
      success() {
        reportTikTok(PAID, goods.Price);
        paid();
      },
      fail: ({ errCode }) => console.log("not paid: ", errCode),
    }),
  );
}

/** The same in the WeChat host. `id` is that of the order, or on iOS of its prepayment. */
export function PayWeChat(
  _timestamp: number,
  _nonce: string,
  id: string,
  _sign: string,
  rechargeID: number,
  paid: () => void,
): void {
  const goods = tab.Data.RechargeTableByID.getValue(rechargeID);
  if (!goods) return;
  const answers = {
    success() {
      paid();
      reportTikTok(PAID, goods.Price);
    },
    fail: (error: unknown) => console.log("not paid: ", error),
  };
  const { loginGroup } = LoginData.Instance;
  switch (hostSystem()) {
    case "android":
    case "windows": {
      const payment = { ...paymentOf(goods, loginGroup), offerId: operator.wechatOffer };
      askHost(() => wechat()?.requestMidasPayment?.({ ...payment, ...answers }));
      break;
    }
    case "ios": {
      // There the player pays in a conversation with the customer service.
      const conversation = {
        sessionFrom: JSON.stringify({ params: describePayment(id) }),
        showMessageCard: true,
        sendMessageImg: operator.paymentPicture,
      };
      askHost(() => wechat()?.openCustomerServiceConversation?.({ ...conversation, ...answers }));
      break;
    }
    default:
      refusePayment();
  }
}

const paymentOf = ({ Price }: tab.RechargeTable, zoneId: string): HostPayment => ({
  mode: "game",
  env: 0,
  currencyType: "CNY",
  platform: "android",
  buyQuantity: 10 * Price,
  zoneId,
});

/** What the customer service's page reads. */
function describePayment(id: string): string {
  const { uid, loginGroup } = LoginData.Instance;
  const { wechatOpenId } = tab.Data.GetKeyValue_ConfigTable();
  const version = IsReview() ? "debug" : "relese";
  return `&state=${[wechatOpenId, id, uid, loginGroup, version].join("(")}88`;
}
