import type { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";

declare module "@/Protocol/LocalPayload" {
  interface LocalPayload {
    [LOCAL_MESSAGE.LocalMsg_SetPlayEmotionTimer]: boolean;
    /** The place of the emote that plays. */
    [LOCAL_MESSAGE.LocalMsg_PlayEmotionGoods]: number;
    /** The chosen emote's place among the player's. */
    [LOCAL_MESSAGE.LocalMsg_NotifySwitchEmotion]: number;
  }
}
