/*
 * Adds to LocalPayload the types that two local messages carry, by declaration merging.
 */
import type { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";

declare module "@/Protocol/LocalPayload" {
  interface LocalPayload {
    /** The new one. */
    [LOCAL_MESSAGE.LocalMsg_ChangeNameSuccess]: string;
    /** The title. */
    [LOCAL_MESSAGE.LocalMsg_TitleSelectClick]: number;
  }
}
