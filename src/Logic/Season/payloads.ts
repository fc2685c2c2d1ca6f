/*
 * Declares, by merging into LocalPayload, that OpenSeasonPageLayer carries a string.
 */
import type { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";

declare module "@/Protocol/LocalPayload" {
  interface LocalPayload {
    [LOCAL_MESSAGE.OpenSeasonPageLayer]: string;
  }
}
