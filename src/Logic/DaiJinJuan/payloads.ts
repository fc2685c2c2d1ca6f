import type { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";

declare module "@/Protocol/LocalPayload" {
  interface LocalPayload {
    /** The pack that was bought. */
    [LOCAL_MESSAGE.LocalMsg_BuyVoucherPush]: number;
  }
}
