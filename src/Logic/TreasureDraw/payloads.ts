import type { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";

declare module "@/Protocol/LocalPayload" {
  interface LocalPayload {
    /** The id of an item that the treasure draw takes. */
    [LOCAL_MESSAGE.LocalMsg_TreasureDrawItemChange]: number;
  }
}
