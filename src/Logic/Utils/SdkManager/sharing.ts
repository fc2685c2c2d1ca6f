import { askHost, douyin, mobileQQ, nativeApp, random, wechat } from "@/engine";
import { Native2JsInterface } from "@/Logic/Common/account/Native2JsInterface";
import { openRoom } from "@/Logic/Cooperation/openRoom";
import { ChannelType } from "@/Table/enums";
import { tab } from "@/Table/table_gen";
import { operator } from "@/Update/operator";
import { getChannelType, isTiKTok, isWechat } from "./channel";
import { createContactButton } from "./hostServices";
import { initRecorder } from "./recording";

/** The player's own, which the cards that they share carry. */
let _menuShareRid = "";

export function setMenuShareRid(roleID: string): void {
  _menuShareRid = roleID;
}

/** The last of several is never taken. */
const anyOf = (entries: readonly string[] = []): string | undefined =>
  entries[Math.floor((entries.length - 1) * random())];

export function getRandomShareTitle(): string | undefined {
  return anyOf(tab.Data.WeChatShareConfigTable[0]?.Title);
}

export function getRandomShareImageURL(): string | undefined {
  return anyOf(tab.Data.WeChatShareConfigTable[0]?.Url);
}

/** Whoever opens the card, comes with it: see `initTiktokQueryInWechat`. */
const wechatCard = (title = getRandomShareTitle()) => ({
  title,
  imageUrl: getRandomShareImageURL(),
  ...(_menuShareRid && { query: `sharedrid=${_menuShareRid}` }),
});

/** Fills the host's own menus for sharing. */
export function initShare(): void {
  if (isWechat()) {
    const menus = ["shareAppMessage", "shareTimeline"];
    askHost(() => wechat()?.showShareMenu?.({ withShareTicket: true, menus }));
    askHost(() => wechat()?.onShareAppMessage?.(() => wechatCard()));
    askHost(() => wechat()?.onShareTimeline?.(() => wechatCard()));
  } else if (isTiKTok()) {
    const card = { title: operator.gameName, imageUrl: operator.sharePicture, query: "" };
    createContactButton();
    askHost(() => douyin()?.showShareMenu?.({}));
    askHost(() => douyin()?.onShareAppMessage?.(() => card));
    initRecorder();
  }
}

/** Whether the player's friends can be reached from here. */
export function canShare(): boolean {
  if (getChannelType() === ChannelType.ChannelType_Tencent_youxuan) return nativeApp() !== null;
  return isWechat() || isTiKTok() || mobileQQ()?.shareAppMessage !== undefined;
}

/** The card's picture is always one of the shared ones. WeChat doesn't tell whether it was sent. */
export async function ShareToFriend(
  shared: () => void,
  _roleID: string,
  _name: string,
  _level: number,
  _createdUTC: number,
  _picture: string,
  title: string,
  description = "",
  extra = "",
  flag = false,
): Promise<void> {
  const imageUrl = getRandomShareImageURL();
  const fail = (error: unknown) => console.log("not shared: ", error);
  const card = { title, desc: description, imageUrl, query: "", success: shared, fail };
  switch (getChannelType()) {
    case ChannelType.ChannelType_TikTok:
      askHost(() => douyin()?.shareAppMessage?.(card));
      break;
    case ChannelType.ChannelType_WechatGame:
      askHost(() => wechat()?.shareAppMessage?.(wechatCard(invitationToRoom() ?? title)));
      break;
    case ChannelType.ChannelType_Tencent_youxuan:
      Native2JsInterface.getInstance().wxShare(
        imageUrl ?? "",
        title,
        description,
        extra,
        flag,
        shared,
      );
      break;
    default:
      if (mobileQQ()?.shareAppMessage) askHost(() => mobileQQ()?.shareAppMessage?.(card));
      else shared();
  }
}

/** The title while the player has a room open and waits for somebody to join. */
function invitationToRoom(): string | null {
  const { shareRoomId } = openRoom();
  return shareRoomId > 0 ? tab.Data.GetKeyValue_ConfigTable().ShareGameTxtteam + shareRoomId : null;
}
