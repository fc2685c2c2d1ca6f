import type { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";

declare module "@/Protocol/LocalPayload" {
  interface LocalPayload {
    /** The id of a card: another skin of it is worn, or one was looked at. */
    [LOCAL_MESSAGE.LocalMsg_UpdateSkinRed]: number;
  }
}
