/*
 * Turns the game's events and logins into reports, which go one of two ways. The public methods
 * hand `send` a closure for the analytics client and, beside it, a method name with flat values
 * for an installed app; `send` then uses one of the two. Events pass through `sendEvent` first,
 * which builds both forms from the same data. Without a client nothing is sent, not even to the
 * app. `Init` is the exception: it goes to the client on every host, installed apps included.
 */
import {
  type AnalyticsClient,
  analytics,
  askHost,
  douyin,
  hostSystem,
  nativeApp,
  wechat,
} from "@/engine";
import { ofDevice } from "@/Logic/Common/account/account";
import { callAndroid, type Value } from "./callAndroid";

export enum CAEvtID {
  /** Of all events of the game, which differ by their names. */
  EventTracking = "evt_tracking",
}

/**
 * The strings are what is reported, not the keys, and the two can differ: `LoginSuccess` goes out
 * as "login_wechat". Renaming a key is harmless to the reports, changing a string is not.
 */
export enum CAEvtName {
  // Start-up
  LoadFirstRes = "load_first_res",
  LoginSuccess = "login_wechat",
  ClickEnter = "click_enter_game",
  LoadTable = "load_table",
  Connect = "connect",
  LoadRes = "load_res",
  EnterGame = "enter_game",
  LoadLoginScene = "load_login",
  WechatAccountInfo = "wechat_account_info",

  // Tutorial
  Guide = "guide",
  GuideStep = "guide_step",

  // Fights
  PvpParticipation = "pvp_participation",
  PveParticipation = "pve_participation",
  FightSelfCardInfoPage = "fight_self_card_info_page",
  ClickFriendlyMatch = "click_friendly_match",
  ClickInfiniteInvitation = "click_infinite_invitation",
  onClickRaidPveBossInvite = "onClickRaidPveBossInvite",

  // Lobby
  ClickBossBox = "click_boss_box",
  ClickSeasonWindow = "click_season_window",
  ClickActivity = "click_activity",
  ClickRequestSupport = "click_request_support",
  ClickRankingList = "click_ranking_list",
  ClickRecommend = "click_recommend",
  ClickTeacher = "ClickTeacher",
  ClickShareFirst = "share_first",

  // Shop and adverts
  ClickShop = "click_shop",
  ClickFreeGoods = "click_free_goods",
  RechargeDiamond = "recharge_diam",
  RechargeGold = "recharge_gold",
  RechargeBox = "recharge_box",
  JumpToBossBox = "JumpToBossBox",
  PickedGiftBagADRefresh = "PickedGiftBagADRefresh",
  rechargeNewGiftBag = "rechargeNewGiftBag",
  firstrechargeBigGift = "firstrechargeBigGift",
  BuyFixedCash = "BuyFixedCash",
  AdShow = "ad_show",
  AdEnd = "ad_end",
}

interface EventData {
  readonly name: CAEvtName;
  readonly guide_id?: string;
  readonly desc?: string;
}

/** By system: the store that the client came from, as the analytics client numbers them. */
const stores = {
  wechat: { android: "160186", ios: "111267", other: "160186" },
  douyin: { android: "160519", ios: "160520", other: "160519" },
  elsewhere: { android: "0", ios: "500026", other: "unkown" },
};

/**
 * An installed app comes first, whatever its system. Otherwise the host picks the row and the
 * system the column: WeChat on iOS gives "111267", while WeChat on Windows falls to `other` and
 * gives "160186".
 */
function storeOf(system: string): string {
  if (nativeApp()) return "tencent";
  const host = wechat() ? stores.wechat : douyin() ? stores.douyin : stores.elsewhere;
  return system === "android" || system === "ios" ? host[system] : host.other;
}

/**
 * Callers may pass a bare name: `CAEvtName.AdShow` becomes `{ name: "ad_show" }`.
 */
const asData = (event: CAEvtName | EventData): EventData =>
  typeof event === "string" ? { name: event } : event;

/** By the report to the analytics client: the app's method that passes it on. */
const appMethods = {
  eventStarted: "AnalyticsEventStarted",
  eventSucceeded: "AnalyticsEventSuccess",
  eventFailed: "AnalyticsEventFailed",
  eventCancelled: "AnalyticsEventCancel",
};

/**
 * Tells the operator what players do, where a client for that is present:
 *
 *     Analytics.Instance.EventSuccess(CAEvtID.EventTracking, CAEvtName.ClickShop);
 */
export class Analytics {
  private static readonly current = ofDevice(() => new Analytics());

  static get Instance(): Analytics {
    return Analytics.current();
  }

  /**
   * Looked up once, at construction; this instance doesn't notice a client that turns up later.
   */
  private readonly client = analytics();

  /** Without a `storeID` the host's own is taken. */
  Init(options: Parameters<AnalyticsClient["init"]>[0]): void {
    // With `||` instead of `??`, an empty `storeID` counts as none, too.
    const storeID = options.storeID || storeOf(hostSystem());
    askHost(() => this.client?.init({ ...options, storeID }));
  }

  EventStart(id: CAEvtID, event: CAEvtName | EventData): void {
    this.sendEvent("eventStarted", id, event);
  }

  EventSuccess(id: CAEvtID, event: CAEvtName | EventData): void {
    if (this.client) console.log(id, JSON.stringify(asData(event)));
    this.sendEvent("eventSucceeded", id, event);
  }

  EventFailed(id: CAEvtID, event: CAEvtName | EventData, reason: string): void {
    this.sendEvent("eventFailed", id, event, reason);
  }

  EventCancelled(id: CAEvtID, event: CAEvtName | EventData): void {
    this.sendEvent("eventCancelled", id, event);
  }

  LoginStart(login: { channel: string }): void {
    this.send((client) => client.loginStarted(login), "AnalyticsLoginStart", login.channel);
  }

  LoginSuccess(login: { age: number; sex: number; userID: string; channel: string }): void {
    const { age, sex, userID, channel } = login;
    const tell = (client: AnalyticsClient) => client.loginSucceeded(login);
    // The order matters: `callAndroid` derives the Java signature from the values, here
    // `(IILjava/lang/String;Ljava/lang/String;)V`, and the app's method is found by it.
    this.send(tell, "AnalyticsLoginSuccess", age, sex, userID, channel);
  }

  LoginFailed(login: { reason: string }): void {
    this.send((client) => client.loginFailed(login), "AnalyticsLoginFailed", login.reason);
  }

  private sendEvent(
    report: keyof typeof appMethods,
    id: CAEvtID,
    event: CAEvtName | EventData,
    ...reason: string[]
  ): void {
    const data = asData(event);
    // Every host but WeChat counts as "tiktok", a plain browser included.
    const channel = wechat() ? "wechat" : "tiktok";
    // Only the client gets the channel; the app's JSON is made from `data` without it. `reason` is
    // empty except for failures, so the app's method takes three strings for a failure and two for
    // the other reports.
    const tell = (client: AnalyticsClient) => client[report](id, { ...data, channel }, ...reason);
    this.send(tell, appMethods[report], id, JSON.stringify(data), ...reason);
  }

  /** Installed apps for Android report by themselves; those for iOS don't report at all. */
  private send(
    tell: (client: AnalyticsClient) => void,
    appMethod: string,
    ...values: Value[]
  ): void {
    const { client } = this;
    if (!client) return;
    // `callAndroid` drops the call unless the system is Android, which is what keeps iOS apps
    // silent. `askHost` keeps a client that throws from disturbing the caller.
    askHost(() => (nativeApp() ? callAndroid(appMethod, ...values) : tell(client)));
  }
}
