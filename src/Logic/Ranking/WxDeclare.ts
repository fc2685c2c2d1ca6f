import { type HostCanvas, wechat } from "@/engine";
import { SdkManager } from "@/Logic/Utils/SdkManager";

/**
 * The way to the part of WeChat that knows the player's friends. It draws them on a canvas of its
 * own, which the game may show but not read.
 */
export const WxDeclare = {
  isWeChatEnv: (): boolean => wechat() !== null,

  getShareCanvas: (): HostCanvas | undefined => SdkManager.getShareCanvas(),

  sendMsgToContext(what: string, args: object): void {
    SdkManager.Instance.PostMsg({ what, arguments: args });
  },
};
