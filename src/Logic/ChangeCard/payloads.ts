import type { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";

declare module "@/Protocol/LocalPayload" {
  interface LocalPayload {
    [LOCAL_MESSAGE.LocalMsg_SelectCard]: { costcount: number; uuid: string };
    /** The id of an owned card whose offered copy comes back. */
    [LOCAL_MESSAGE.LocalMsg_CancleSelect]: string;
  }
}
