import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { LoginData } from "./LoginData";

/** Takes the player's name and picture in WeChat along; both stay empty where there are none. */
export async function takeWechatName(): Promise<void> {
  const { nickName, avatarUrl } = await SdkManager.Instance.getWechatName();
  LoginData.Instance.wechatNickname = nickName;
  LoginData.Instance.wechatAvatarUrl = avatarUrl;
}

/** The same, and the server gets them. */
export async function reportWechatUser(): Promise<void> {
  await takeWechatName();
  const { wechatNickname, wechatAvatarUrl } = LoginData.Instance;
  Net.request(Ptl.SetWechatUserInfo, { wechatNickname, wechatAvatarUrl });
}
