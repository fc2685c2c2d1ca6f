import type { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";

declare module "@/Protocol/LocalPayload" {
  interface LocalPayload {
    /** A technology that has grown. */
    [LOCAL_MESSAGE.LocalMsg_UpdateBiochemItem]: string;
  }
}
