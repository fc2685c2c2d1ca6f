/*
 * Gives every red dot event the payload type RedDotState.
 */
import type { RedDotEvent, RedDotState } from "./RedDotType";

declare module "@/Protocol/LocalPayload" {
  interface LocalPayload extends Record<RedDotEvent, RedDotState> {}
}
