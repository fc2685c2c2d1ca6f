import { douyin, wechat } from "@/engine";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { processValues } from "@/Update/processValues";
import { Current_ChannelType } from "@/Update/wechat_ver";

export interface Profile {
  readonly nickName: string;
  readonly avatarUrl: string;
}

/** `kind` names the host, `anonymousCode` is only Douyin's. */
type LoginAnswer = (success: boolean, code: string, kind: string, anonymousCode: string) => void;

/** What stands between the game and the platform that runs it. So far it knows browsers alone. */
export class SdkManager {
  private static instance: SdkManager | null = null;

  static get Instance(): SdkManager {
    SdkManager.instance ??= new SdkManager();
    return SdkManager.instance;
  }

  getChannelType(): tab.ChannelType {
    return Current_ChannelType;
  }

  /** Whether the channel has a login of its own. */
  isSDK(): boolean {
    return this.getChannelType() !== tab.ChannelType.ChannelType_None;
  }

  isWechat(): boolean {
    return wechat() !== null && this.getChannelType() === tab.ChannelType.ChannelType_WechatGame;
  }

  isTiKTok(): boolean {
    return douyin() !== null && this.getChannelType() === tab.ChannelType.ChannelType_TikTok;
  }

  /** Takes who shared the link from the host. */
  initTiktokQueryInWechat(): void {}

  /** Starts the channel's own login; where there is none, nobody answers. */
  Login(_answered: LoginAnswer): void {}

  /** Never fails: without a name both are empty. */
  async getWechatName(): Promise<Profile> {
    return { nickName: "", avatarUrl: "" };
  }

  /** Whether this version is in review, or a developer's. */
  IsReview(): boolean {
    return processValues.nativeDebugVersion;
  }

  /** After every role record. */
  Init(): void {
    Net.unlistenTarget(this);
    Net.listenProtocol(Ptl.KickOff, this.onKickOff, this);
  }

  private onKickOff(): void {
    processValues.kick_off = true;
    Net.Disconnect();
  }

  /** Clears what the host keeps of the game, and leaves it. */
  CleanCache(): void {}

  setMenuShareRid(_roleID: string): void {}
  InitAd(): void {}

  // Called at fixed points; no channel wants to know.
  CheckClientUpdate(): void {}
  reportTikTok(_event: number, _value = 0): void {}
  reportEnterGame(
    _roleID: string,
    _name: string,
    _level: number,
    _group: string,
    _server: string,
    _createdUTC: number,
  ): void {}

  /** Whether things may be sold for money. */
  IsShowPay(): boolean {
    return true;
  }

  /** `onShown` gets an error if no advert can be shown, `onClosed` whether it was watched to its end. */
  ShowAd(
    _position: tab.AdvertPosType,
    onShown: (error?: Error) => void,
    _onClosed: (watched: boolean) => void,
  ): void {
    onShown(new Error("ad not supported"));
  }

  /** Starts a purchase for money. The goods come once the server knows that it is paid. */
  sendPayStartMsg(rechargeID: number): void {
    if (!tab.Data.RechargeTableByID.containsKey(rechargeID)) {
      console.warn(`cannot find rechargeID: ${rechargeID}`);
      return;
    }
    const type = proto.GamePublishChannelType.WeChatMiniProgramPublisher;
    Net.Send(Ptl.PayStartReq, new proto.Msg_PayStartReq({ rechargeID, type }));
  }
}
