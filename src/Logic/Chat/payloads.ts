import type { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import type { PrivateObj } from "./ManagerPrivateChatMsg";

declare module "@/Protocol/LocalPayload" {
  interface LocalPayload {
    /** Whether messages came or went; otherwise only those on the screen have changed. */
    [LOCAL_MESSAGE.LocalMsg_NotifyUpdateChatViewList]: boolean;
    [LOCAL_MESSAGE.LocalMsg_NotifySelectPrivateObjName]: PrivateObj;
    /** The partner's role. */
    [LOCAL_MESSAGE.LocalMsg_NewPrivateMsg]: string;
    [LOCAL_MESSAGE.LocalMsg_ChatNodeReddotVisible]: boolean;
    /** The emote, and the phrase. */
    [LOCAL_MESSAGE.Localmsg_FightChatMsgEmoji]: number;
    [LOCAL_MESSAGE.Localmsg_FightChatMsgEmojiTXT]: number;
  }
}
