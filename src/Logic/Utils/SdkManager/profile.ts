import { after, askHost, douyin, type MiniGame, wechat } from "@/engine";
import { askForUserInfo } from "@/Update/wechatUser";
import { isTiKTok, isWechat } from "./channel";

export interface Profile {
  readonly nickName: string;
  readonly avatarUrl: string;
}

const NOBODY: Profile = { nickName: "", avatarUrl: "" };

/** Seconds. */
const LONGEST_WAIT = 5;

/** The name that the player has at WeChat, as far as it was told. */
export let weChatName = "";

/** Never fails: whoever doesn't tell their name has an empty one. */
export async function getWechatName(): Promise<Profile> {
  const profile = await askProfile(isWechat() ? wechat() : null);
  weChatName = profile.nickName || weChatName;
  return profile;
}

export function getTikTokName(): Promise<Profile> {
  return askProfile(isTiKTok() ? douyin() : null);
}

function askProfile(host: MiniGame | null): Promise<Profile> {
  return new Promise((resolve) => {
    if (!host?.getUserInfo) return resolve(NOBODY);
    after(LONGEST_WAIT, () => resolve(NOBODY));
    askHost(() =>
      host.getUserInfo?.({
        success: ({ userInfo }) => resolve(userInfo),
        fail: () => resolve(NOBODY),
      }),
    );
  });
}

/** An invisible button of WeChat's: it may tell the player's name only once they touched one. */
export function CreateAuthorizeBtn(left: number, top: number, width: number, height: number): void {
  askForUserInfo(left, top, width, height, (granted) =>
    console.log(`name and picture ${granted ? "granted" : "refused"}`),
  );
}
