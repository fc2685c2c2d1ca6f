import type { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";

declare module "@/Protocol/LocalPayload" {
  interface LocalPayload {
    [LOCAL_MESSAGE.LocalMsg_CardLvGift_ShowButton]: boolean;
    /** The level that the gift is for. */
    [LOCAL_MESSAGE.LocalMsg_CardLvGift_RefreshItem]: number;
  }
}
