import { after, askHost, douyin, hostSystem, nativeApp } from "@/engine";
import { DaiJinJuanID, Role } from "@/Logic/Common/account/Role";
import { ConfirmTips } from "@/Logic/Common/dialogs/ConfirmTips";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { ChannelType } from "@/Table/enums";
import { tab } from "@/Table/table_gen";
import { LoadScene, openPopup } from "../GameUtils/popups";
import { getDJQPrice } from "../voucherPrice";
import { Waiting } from "../Waiting";
import { getChannelType } from "./channel";

const {
  ByteDance,
  TarnAndroid,
  WeChat_Android_MIDS,
  WeChat_IOS_JSAPI,
  WeChatMiniProgramPublisher,
} = proto.GamePublishChannelType;

/** Seconds in which a second tap on a button buys nothing. */
const PAUSE = 1;

/**
 * Buys what a row of the recharge table sells, for money or for vouchers. The goods come from the
 * server, as everything does, once it knows that they are paid.
 */
export function sendPayStartMsg(rechargeID: number, withVouchers = false, times = 1): void {
  if (withVouchers) payWithVouchers(rechargeID, times);
  else buyDaiJinJuan(rechargeID);
}

async function payWithVouchers(rechargeID: number, times: number): Promise<void> {
  const goods = findGoods(rechargeID);
  if (!goods) return;
  const price = getDJQPrice(goods.Price) * times;
  const owned = Role.Instance.RoleItemAtrr.getItemCount(DaiJinJuanID);
  if (owned >= price) {
    const question = await openPopup("prefab/VoucherPay");
    question?.setView(price, owned, rechargeID, times);
  } else offerVouchers();
}

/** To whoever has too few. `onGo` runs if the player wants some. */
export async function offerVouchers(onGo?: () => void): Promise<void> {
  const openShop = () => {
    openPopup("prefab/DaiJinJuanView");
    onGo?.();
  };
  ConfirmTips.show("代金券不足,是否跳转到代金券购买?", openShop, undefined, true);
}

/** Buys for money, the vouchers themselves among other things. */
export function buyDaiJinJuan(rechargeID: number): void {
  if (!findGoods(rechargeID)) return;
  if (Role.SendPayFlag) {
    console.log("a purchase began a moment ago");
    return;
  }
  Role.SendPayFlag = true;
  after(PAUSE, () => {
    Role.SendPayFlag = false;
  });
  if (getChannelType() !== ChannelType.ChannelType_TikTok) openOrder(rechargeID, paymentType());
  else
    askHost(() =>
      douyin()?.checkSession?.({
        success: () => openOrder(rechargeID, ByteDance),
        fail: () => LoadScene("LoginScene"),
      }),
    );
}

function findGoods(rechargeID: number): tab.RechargeTable | undefined {
  const goods = tab.Data.RechargeTableByID.getValue(rechargeID);
  if (!goods) console.warn(`cannot find rechargeID: ${rechargeID}`);
  return goods;
}

function paymentType(): proto.GamePublishChannelType {
  if (getChannelType() === ChannelType.ChannelType_WechatGame)
    return hostSystem() === "android" ? WeChat_Android_MIDS : WeChat_IOS_JSAPI;
  return nativeApp() ? TarnAndroid : WeChatMiniProgramPublisher;
}

function openOrder(rechargeID: number, type: proto.GamePublishChannelType): void {
  Net.request(Ptl.PayStartReq, { rechargeID, type });
  Waiting.WaitPtl(Ptl.PayStartRsp);
}
