/*
 * Gathers the functions of the platform modules in one object, so that callers reach login,
 * payment, sharing and adverts through `SdkManager.Instance`. The members are plain references to
 * module functions, which keep their own state; the only state here is whether `Init` has run.
 * Each function decides for itself, by the build's channel and the host it finds, whether there is
 * anything to do.
 */
import type { HostCanvas } from "@/engine";
import { ofDevice } from "@/Logic/Common/account/account";
import * as adverts from "./SdkManager/adverts";
import * as channel from "./SdkManager/channel";
import * as hooks from "./SdkManager/hooks";
import * as hostPayments from "./SdkManager/hostPayments";
import * as services from "./SdkManager/hostServices";
import * as login from "./SdkManager/login";
import * as phone from "./SdkManager/phone";
import * as profile from "./SdkManager/profile";
import * as purchases from "./SdkManager/purchases";
import * as recording from "./SdkManager/recording";
import * as review from "./SdkManager/review";
import * as sharing from "./SdkManager/sharing";

/**
 * What stands between the game and the platform that runs it: a mini-game host, an installed app
 * or a browser. What a platform doesn't offer, does nothing there.
 */
export class SdkManager {
  private static readonly current = ofDevice(() => new SdkManager());

  /**
   * Asks `current` on every access instead of keeping the object.
   */
  static get Instance(): SdkManager {
    return SdkManager.current();
  }

  readonly getChannelType = channel.getChannelType;
  readonly isSDK = channel.isSDK;
  /**
   * True only if the host is there and the build is made for its channel as well; `getWX` below
   * asks for the host alone.
   */
  readonly isWechat = channel.isWechat;
  readonly isTiKTok = channel.isTiKTok;
  readonly isShouQ = channel.isShouQ;
  readonly getWX = channel.getWX;
  readonly IsReview = review.IsReview;

  // The player
  readonly hasLogin = login.hasLogin;
  /**
   * Channels other than WeChat and TikTok end up at the native bridge's login, which gets no
   * callback from here.
   */
  readonly Login = login.Login;
  /**
   * Despite the name it acts only in WeChat, where it stores the `sharedrid` of the launch query
   * as the recommending role.
   */
  readonly initTiktokQueryInWechat = login.initTiktokQueryInWechat;
  readonly getWechatName = profile.getWechatName;
  readonly getTikTokName = profile.getTikTokName;
  readonly CreateAuthorizeBtn = profile.CreateAuthorizeBtn;
  readonly sendPhoneSMS = phone.sendPhoneSMS;
  readonly bindPhone = phone.bindPhone;
  readonly unbindPhone = phone.unbindPhone;

  // Payment
  readonly IsShowPay = review.IsShowPay;
  readonly sendPayStartMsg = purchases.sendPayStartMsg;
  readonly buyDaiJinJuan = purchases.buyDaiJinJuan;
  /**
   * For the Douyin host, while `PayWeChat` serves WeChat. Both call `paid` only when the host
   * reports success; a failed payment is just logged.
   */
  readonly Pay = hostPayments.Pay;
  readonly PayWeChat = hostPayments.PayWeChat;

  // Sharing
  readonly setMenuShareRid = sharing.setMenuShareRid;
  readonly getRandomShareTitle = sharing.getRandomShareTitle;
  readonly getRandomShareImageURL = sharing.getRandomShareImageURL;
  readonly initShare = sharing.initShare;
  readonly canShare = sharing.canShare;
  readonly ShareToFriend = sharing.ShareToFriend;
  readonly BeginRecoreVideo = recording.BeginRecoreVideo;
  readonly StopRecoreVideo = recording.StopRecoreVideo;
  readonly getRecoreVideoFlag = recording.getRecoreVideoFlag;
  readonly setRecoreVideoFlag = recording.setRecoreVideoFlag;
  readonly GetRecoreVideoPath = recording.GetRecoreVideoPath;
  readonly ShareVideo = recording.ShareVideo;

  // Adverts
  readonly InitAd = adverts.InitAd;
  readonly ShowAd = adverts.ShowAd;

  // Other services of hosts
  readonly initWxUpdateManager = services.initWxUpdateManager;
  readonly CleanCache = services.CleanCache;
  /**
   * Works on the button that `createContactButton` has made; before that it only logs.
   */
  readonly setTikTokKFVisible = services.setTikTokKFVisible;
  readonly ReportedScore2WeChat = services.ReportedScore2WeChat;

  static getShareCanvas(): HostCanvas | undefined {
    return services.getShareCanvas();
  }

  // What nobody listens to yet
  readonly CheckClientUpdate = hooks.CheckClientUpdate;
  readonly reportTikTok = hooks.reportTikTok;
  readonly reportCreateRole = hooks.reportCreateRole;
  readonly reportEnterGame = hooks.reportEnterGame;
  readonly PostSubContextMsg = hooks.PostSubContextMsg;
  readonly PostMsg = hooks.PostMsg;

  private isPrepared = false;

  /** After every role record. Hosts remember what they are told, so once is enough. */
  Init(): void {
    if (this.isPrepared) return;
    // Set before the calls, so the listeners of the update manager aren't registered a second
    // time, even if one of the calls throws.
    this.isPrepared = true;
    this.initWxUpdateManager();
    this.initShare();
  }
}
