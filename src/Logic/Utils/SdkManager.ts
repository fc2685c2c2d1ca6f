import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { Current_ChannelType } from "@/Update/wechat_ver";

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
