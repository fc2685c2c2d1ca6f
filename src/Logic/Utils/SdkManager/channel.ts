import { douyin, type MiniGame, mobileQQ, wechat } from "@/engine";
import { ChannelType } from "@/Table/enums";
import { Current_ChannelType } from "@/Update/wechat_ver";

/** The publisher that the build is made for. */
export function getChannelType(): ChannelType {
  return Current_ChannelType;
}

/** Whether the build is made for anybody. Not all of them have a login of their own. */
export function isSDK(): boolean {
  return Current_ChannelType !== ChannelType.ChannelType_None;
}

export function isWechat(): boolean {
  return wechat() !== null && Current_ChannelType === ChannelType.ChannelType_WechatGame;
}

export function isTiKTok(): boolean {
  return douyin() !== null && Current_ChannelType === ChannelType.ChannelType_TikTok;
}

export function isShouQ(): boolean {
  return mobileQQ() !== null && Current_ChannelType === ChannelType.ChannelType_Shouq;
}

export function getWX(): MiniGame | null {
  return wechat();
}
