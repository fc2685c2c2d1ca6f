import { askHost, douyin, wechat } from "@/engine";
import { Native2JsInterface } from "@/Logic/Common/account/Native2JsInterface";
import { LoginData } from "@/Logic/Login/LoginData";
import { ChannelType } from "@/Table/enums";
import { getChannelType, isTiKTok, isWechat } from "./channel";

/** `kind` names the host, `anonymousCode` is only Douyin's. */
type LoginAnswer = (success: boolean, code: string, kind: string, anonymousCode: string) => void;

/** Players of other channels have an account at the game itself. */
export const hasLogin = (): boolean =>
  isWechat() || isTiKTok() || Native2JsInterface.getInstance().isTarn();

/**
 * Starts the channel's own login. A publisher's app answers with a local event instead, and a
 * channel without a login doesn't answer at all.
 */
export function Login(answered: LoginAnswer): void {
  switch (getChannelType()) {
    case ChannelType.ChannelType_WechatGame:
      askHost(() =>
        wechat()?.login?.({
          success({ code }) {
            if (code) answered(true, code, "wechat", "");
            else answered(false, "", "", "");
          },
        }),
      );
      break;
    case ChannelType.ChannelType_TikTok:
      askHost(() =>
        douyin()?.login?.({
          force: true,
          success: ({ code = "", anonymousCode = "" }) =>
            answered(true, code, "tiktok", anonymousCode),
          fail: (error) => console.log("login: ", error),
        }),
      );
      break;
    default:
      Native2JsInterface.getInstance().TarnLogin();
  }
}

/** Finds out who shared the card that brought the player here. */
export function initTiktokQueryInWechat(): void {
  if (!isWechat()) return;
  const query = askHost(() => wechat()?.getLaunchOptionsSync?.().query);
  if (query) LoginData.Instance.recommendRoleID = query.sharedrid ?? "";
}
