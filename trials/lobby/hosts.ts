import { after, type MiniGame, type NativeApp } from "@/engine";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { ChannelType } from "@/Table/enums";
import { runInside } from "@/testing/hosts";
import { willingApp, willingHost } from "@/testing/willingHosts";

/** Who logs in at the host, and how many seconds it takes them to pay. */
export const customer = { account: "", paysAfter: 0 };

function pay({ success }: { success?(result: object): void }): void {
  after(customer.paysAfter, () => success?.({}));
}

/** The way to the host's page about the game, once its button shows. */
export let visitClub = (): void => {};

function miniGame(platform: "android" | "ios"): MiniGame {
  const { host, clubButton } = willingHost("");
  visitClub = () => {
    if (clubButton.isShown) clubButton.tap();
  };
  return {
    ...host,
    getSystemInfoSync: () => ({ platform, screenHeight: 0, windowWidth: 320, windowHeight: 568 }),
    login: ({ success }) => after(0, () => success?.({ code: customer.account })),
    requestGamePayment: pay,
    requestMidasPayment: pay,
    // On iOS the player pays there.
    openCustomerServiceConversation: pay,
  };
}

/** Elsewhere it is the publisher who tells the server what was paid. */
function app(): NativeApp {
  const call: NativeApp["call"] = (name, method, signature, ...values) => {
    const [orderID, , rechargeID] = values.map(String);
    const tell = () => Net.request(Ptl.PayEndReq, { orderID, rechargeID: Number(rechargeID) });
    if (method === "pay") pay({ success: tell });
    else willingApp(customer.account).call(name, method, signature, ...values);
  };
  return { ...willingApp(""), call };
}

const { ChannelType_WechatGame, ChannelType_TikTok, ChannelType_Shouq, ChannelType_TARN } =
  ChannelType;

/** What may carry the client. */
const hosts = {
  browser: () => runInside({}),
  WeChat: () => runInside({ wx: miniGame("android") }, ChannelType_WechatGame, true),
  "WeChat on iOS": () => runInside({ wx: miniGame("ios") }, ChannelType_WechatGame, true),
  Douyin: () => runInside({ tt: miniGame("android") }, ChannelType_TikTok, true),
  QQ: () => runInside({ qq: miniGame("android") }, ChannelType_Shouq, true),
  "a publisher's app": () => runInside({ nativeBridge: app() }, ChannelType_TARN, true),
};

export type Host = keyof typeof hosts;
export const HOSTS = Object.keys(hosts) as readonly Host[];

export const enterHost = (host: Host): void => hosts[host]();
