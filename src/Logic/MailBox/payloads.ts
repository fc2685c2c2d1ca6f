import type { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";

declare module "@/Protocol/LocalPayload" {
  interface LocalPayload {
    /** The id of a mail that was read. */
    [LOCAL_MESSAGE.LocalMsg_NotifyMailStateChange]: number;
  }
}
