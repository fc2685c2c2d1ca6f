import type { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";

declare module "@/Protocol/LocalPayload" {
  interface LocalPayload {
    /** The id of its text. */
    [LOCAL_MESSAGE.DialogueStart]: number;
    [LOCAL_MESSAGE.CheckTeacherGuide]: number;
    /** Whether the hint shows. */
    [LOCAL_MESSAGE.LocalMsg_NotifyGuideWalkPath]: boolean;
    [LOCAL_MESSAGE.LocalMsg_NotifyGuideTransferArrow]: boolean;
  }
}
