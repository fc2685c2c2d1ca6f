import type { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";

declare module "@/Protocol/LocalPayload" {
  interface LocalPayload {
    /** The row of a level that was bought. */
    [LOCAL_MESSAGE.LocalMsg_BossboxOpenNow]: number;
    /** The level to scroll to. */
    [LOCAL_MESSAGE.LocalMsg_BossboxPreviewtips]: number;
  }
}
