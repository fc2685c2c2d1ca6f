import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { LoginData } from "./LoginData";

/** Asks the WeChat host who the player is. Both stay empty if nobody tells. */
export async function takeWechatName(): Promise<void> {
  const { nickName, avatarUrl } = await SdkManager.Instance.getWechatName();
  LoginData.Instance.wechatNickname = nickName;
  LoginData.Instance.wechatAvatarUrl = avatarUrl;
}

/** Lets the server know it, too. */
export async function reportWechatUser(): Promise<void> {
  if (!SdkManager.Instance.isWechat()) return;
  await takeWechatName();
  const { wechatNickname, wechatAvatarUrl } = LoginData.Instance;
  const message = new proto.Msg_SetWechatUserInfo({ wechatNickname, wechatAvatarUrl });
  Net.Send(Ptl.SetWechatUserInfo, message);
}
