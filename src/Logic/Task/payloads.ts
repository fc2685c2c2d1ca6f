import type { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";

declare module "@/Protocol/LocalPayload" {
  interface LocalPayload {
    /** The `taskId` of a daily task. */
    [LOCAL_MESSAGE.LocalMsg_TaskFlyScore]: number;
    [LOCAL_MESSAGE.LocalMsg_TaskNodeToHide]: number;
    /** The gift's `UUId`. */
    [LOCAL_MESSAGE.LocalMsg_TaskGiftFlyScore]: string;
  }
}
