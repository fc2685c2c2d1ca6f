import { nativeApp, runningScene } from "@/engine";
import { IOS_CLASS_NAME } from "@/Logic/Common/CommonInterface/constants.rules";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { callAndroid, type Value } from "@/Update/callAndroid";
import { Current_ChannelType } from "@/Update/wechat_ver";
import { ofDevice } from "./account";
import { Role } from "./Role";

const { ChannelType } = tab;

/** What a publisher may hear of a player's way through the game. */
export enum TarnUserExtraData {
  TYPE_SELECT_SERVER = "selectserver",
  TYPE_CREATE_ROLE = "createrole",
  TYPE_ENTER_GAME = "entergame",
  TYPE_LEVEL_UP = "levelup",
  TYPE_EXIT_GAME = "exitgame",
  TYPE_DEFINED_EVENT = "definedevent",
}

/** These are reported by their callers and go no further. */
const untold = [TarnUserExtraData.TYPE_EXIT_GAME, TarnUserExtraData.TYPE_DEFINED_EVENT];

declare global {
  /** Where the app finds the methods to answer with. */
  var native_to_js: Native2JsInterface;
}

/**
 * The way to the app that carries the client on a phone. What is asked of it returns nothing: the
 * app answers later, by a call to `native_to_js`. On channels that a request isn't made for, and
 * in a browser, it does nothing.
 */
export class Native2JsInterface {
  static readonly getInstance = ofDevice(() => new Native2JsInterface());

  /** Only apps for Android are made for a channel. */
  static get s_channelType(): tab.ChannelType {
    return nativeApp()?.system === "android" ? Current_ChannelType : ChannelType.ChannelType_None;
  }

  /** What becomes of the game when the player logs out in the app. */
  static leaveGame = (): void => {};

  // Who waits for an answer: always the last one to ask.
  private _startFunc?: () => void;
  private _completeFunc?: (watched: boolean) => void;
  private _errorFunc?: () => void;
  private _payFinishFunc?: () => void;
  private _shareCallbackFunc?: () => void;

  // --- Adverts ---

  /** Right before the app is asked for an advert. */
  saveAdvertCBEvent(
    onStart: () => void,
    onComplete: (watched: boolean) => void,
    onError: () => void,
  ): void {
    this._startFunc = onStart;
    this._completeFunc = onComplete;
    this._errorFunc = onError;
  }

  executeStarFunc(): void {
    this._startFunc?.();
  }

  executeCompleteFunc(): void {
    this._completeFunc?.(true);
  }

  executeErrorFunc(): void {
    this._errorFunc?.();
  }

  // --- WeChat inside an app ---

  /** The picture's address comes first. The app answers with `wxShareRet`. */
  wxShare(
    image: string,
    title: string,
    description: string,
    link: string,
    flag: boolean,
    onShared?: () => void,
  ): void {
    this._shareCallbackFunc = onShared;
    const card = [image, title, description, link, flag] as const;
    const app = nativeApp();
    if (app?.system === "ios") app.call(IOS_CLASS_NAME, "WxShare:", "", ...card);
    else callAndroid("WxShare", ...card);
  }

  /** 0: shared. */
  wxShareRet(result: number): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyWxShareResult, result);
  }

  pullWxPay(
    prepayId: string,
    timestamp: number,
    nonce: string,
    sign: string,
    onPaid: () => void,
  ): void {
    if (!this.isTencent()) return;
    this._payFinishFunc = onPaid;
    callAndroid("WxPay", prepayId, String(timestamp), nonce, sign);
  }

  wxPaySuccessCallback(): void {
    this._payFinishFunc?.();
  }

  // --- Reports to Tencent's store ---

  private isTencent(): boolean {
    return Native2JsInterface.s_channelType === ChannelType.ChannelType_Tencent_youxuan;
  }

  private callTencent(method: string, ...values: Value[]): void {
    if (this.isTencent()) callAndroid(method, ...values);
  }

  initTencentSDK(): void {
    this.callTencent("InitSDK");
  }

  ReportedShare(success: boolean): void {
    if (!this.isTencent()) return;
    this._shareCallbackFunc?.();
    callAndroid("ReportedShare", success);
  }

  ReportedRegister(flag: boolean): void {
    this.callTencent("ReportedRegister", flag);
  }

  ReportedLogin(flag: boolean): void {
    this.callTencent("ReportedLogin", flag);
  }

  ReportedNewerGuide(
    ...report: [a: string, b: string, c: string, d: string, value: number, flag: boolean]
  ): void {
    this.callTencent("ReportedNewerGuide", ...report);
  }

  ReportedCreateRole(): void {
    if (this.isTencent()) callAndroid("ReportedCreateRole", Role.Instance.Name);
  }

  ReportedUpdateLevel(): void {
    if (this.isTencent()) callAndroid("ReportedUpdateLevel", Role.Instance.RoleData.level);
  }

  reportedPayEvent(rechargeId: number): void {
    const row = tab.Data.RechargeTableByID.getValue(rechargeId);
    if (!row) return;
    const { GoodsDesc, Price, GoodsType, GoodsID } = row;
    this.callTencent("ReportedPayEvent", GoodsDesc, rechargeId, Price, GoodsType, GoodsID);
  }

  reportedCheckout(
    ...report: [
      ...texts: [string, string, string, string, string],
      value: number,
      flag: boolean,
      otherFlag: boolean,
    ]
  ): void {
    this.callTencent("ReportedCheckout", ...report);
  }

  // --- The publisher's login, payment and reports ---

  isTarn(): boolean {
    return [
      ChannelType.ChannelType_TARN,
      ChannelType.ChannelType_TarnTest,
      ChannelType.ChannelType_Tarn1ZheTest,
    ].includes(Native2JsInterface.s_channelType);
  }

  private callTarn(method: string, ...values: Value[]): void {
    if (this.isTarn()) callAndroid(method, ...values);
  }

  TarnLogin(): void {
    this.callTarn("TarnSDKLogin");
  }

  TarnLoginBack(userID: string, _unused: unknown, token: string): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_TarnSDK_lOGIN_Success, { userID, token });
  }

  TarnGamePkg(pkgValue: string): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_TarnSDK_PKG, { pkgValue });
  }

  TarnLogout(): void {
    this.callTarn("TarnLogout");
  }

  /** Players can log out in the app's own menu, too, in the middle of the game. */
  TarnLogoutBack(): void {
    if (runningScene()?.name !== "LoginScene") Native2JsInterface.leaveGame();
    Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_TarnSDK_Logout_Success);
  }

  deleteAccount(): void {
    this.callTarn("deleteAccount");
  }

  /** The privacy policy. */
  showAgreementDialog(): void {
    this.callTarn("showAgreement");
  }

  /** The terms of use. */
  showUserDialog(): void {
    this.callTarn("showUserAgreement");
  }

  /** The server tells how it ended. */
  pay(orderId: string, accountId: string, rechargeId: number): void {
    const row = tab.Data.RechargeTableByID.getValue(rechargeId);
    if (row) this.callTarn("pay", orderId, accountId, String(row.ID), row.GoodsDesc, row.Price);
  }

  payBack(): void {}

  setServerID(id: string): void {
    this.callTarn("setServerID", id);
  }

  setServerName(name: string): void {
    this.callTarn("setServerName", name);
  }

  setRoleID(id: string): void {
    this.callTarn("setRoleID", id);
  }

  setRoleName(name: string): void {
    this.callTarn("setRoleName", name);
  }

  setRoleLevel(level: number): void {
    this.callTarn("setRoleLevel", level);
  }

  submitExtendData(type: TarnUserExtraData, extra = ""): void {
    if (!untold.includes(type)) this.callTarn("submitExtendData", extra, type);
  }

  destroy(): void {}
}
